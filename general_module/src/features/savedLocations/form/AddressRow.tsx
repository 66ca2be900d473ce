/*
 * Shows the address of a record as a read-only row that opens the location picker, with a warning
 * below it when there is one. The row keeps no address of its own: it draws what the record holds,
 * so a picked address shows once the parent passes a changed record.
 */
import { Icons } from '@common/icons/Icons';
import { openOnTop } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { NormalText } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { MOENGAGE_EVT, MOENGAGE_VALUE } from '@general/core/events';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { LOCATION_STACK } from '@general/core/navigation';
import { translate } from '@general/translate';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useOpener, useProduct } from '../hooks';
import { componentsOf, positionOf } from '../records';
import type { SavedLocationRecord } from '../types';
import { InfoItem } from './InfoItem';

/**
 * An empty `warning` means none. `isMarked` is separate and only adds the error icon to the row.
 */
type AddressRowProps = { record: SavedLocationRecord; warning: string; isMarked: boolean };

/** The address is never typed: the row opens the picker. */
export const AddressRow = ({ record, warning, isMarked }: AddressRowProps) => {
  const product = useProduct();
  const { navigateFrom, stack } = useOpener();
  // Where the form was opened straight from a booking's detail, the address is fixed and the row
  // can't be pressed.
  const isOfStop = navigateFrom === 'FTLBookingDetail' && stack === LOCATION_STACK.ADD_EDIT_SCREEN;

  // The picker gets the record's present address to start from. The zeros stand only where the
  // record has no position, since `positionOf` is spread after them and then adds nothing; putting
  // them later would wipe a real position. The event is tracked on each press, whatever is picked
  // afterwards.
  const handleChangeAddress = () => {
    Keyboard.dismiss();
    openOnTop(Modules.LOCATION_PROVIDER, {
      from: 'MY_LOCATION_SCREEN',
      location: {
        address: record.address ?? '',
        latitude: 0,
        longitude: 0,
        ...positionOf(record),
        addressComponents: componentsOf(record),
      },
    });
    GeneralHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_LOCATION_FIELD, {
      'Booking location': MOENGAGE_VALUE.VALUE_BOOKING_LOCATION_MY_LOCATION,
      Product: product,
    });
  };

  // The spoken label joins the field's name and its value, as in "Address: 1 Main Street", and is
  // the name alone while the address is empty. The warning is an alert, so that screen readers can
  // announce it.
  return (
    <View style={Boolean(warning) && styles.vague}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={[translate('address'), record.address].filter(Boolean).join(': ')}
        disabled={isOfStop}
        onPress={handleChangeAddress}
        testID="btn_address"
      >
        <InfoItem
          isReadOnly
          icon={<Icons.LocationV2 />}
          value={record.address}
          placeholder={translate('address')}
          isMarked={isMarked}
          testID="txt_address"
        />
      </TouchableOpacity>
      {warning ? (
        <View style={styles.warning} accessibilityRole="alert" testID="address_warning">
          <Icons.ErrorIcon width={20} height={20} />
          <NormalText size={13} color={Colors.tomato} style={styles.text}>
            {warning}
          </NormalText>
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  vague: { backgroundColor: Colors.lightRed },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  text: { flex: 1 },
});
