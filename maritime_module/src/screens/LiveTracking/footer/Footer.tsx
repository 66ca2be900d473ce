/*
 * Draws the band under the map: a row with the service and the booking code, one block about who
 * carries the goods now, and a button to the booking's details. The row and the button stay, while
 * footerBlockOf picks the block from the booking and so changes it as the shipment moves on.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { Touchable } from '@common/ui/Touchable';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { HEADER_STATUS, SERVICE_TYPE } from '@maritime/core/constants';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import {
  useBookingCode,
  useFromBooking,
  useHeaderStatusId,
  useServiceType,
} from '@maritime/state/bookingDetail/hooks';
import { hasTruckUnloaded } from '@maritime/state/bookingDetail/rules/progress';
import { translate } from '@maritime/translate';
import { GroundBlock, VesselComponent } from '@maritime/ui/band/carrier';
import { DepotBlock } from '@maritime/ui/band/DepotBlock';
import { BandButton, BandText, commonStyle } from '@maritime/ui/band/parts';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DriverComponent } from './DriverComponent';
import { footerBlockOf } from './rules';

const ServiceRow = () => {
  // Any type other than P2D reads as door to door, a missing one included.
  const isFromPort = useServiceType() === SERVICE_TYPE.P2D;
  // A missing code becomes an empty text; String alone would show "undefined".
  const number = String(useBookingCode() ?? '');
  const copy = () => {
    // The press is tracked first, whatever comes of the copying.
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.COPY_BOOKING_ID);
    copyAndTell(number, translate('copied'));
  };

  return (
    <View style={styles.service}>
      <BandText medium>{`LCL - ${translate(isFromPort ? 'portToDoor' : 'doorToDoor')}`}</BandText>
      <Touchable
        accessibilityLabel={`${spoken('copy')} ID ${number}`}
        hitSlop={12}
        onPress={copy}
        style={styles.copy}
      >
        <BandText>{`ID: ${number}`}</BandText>
        <View testID="copyIcon">
          <Icons.CopyIcon fill={Colors.sunflowerYellow} />
        </View>
      </Touchable>
    </View>
  );
};

const Ground = () => {
  // Once the booking is completed, the remark that tracking is not available has no more use and
  // is left out.
  const isCompleted = useHeaderStatusId() === HEADER_STATUS.COMPLETED;
  return <GroundBlock remark={isCompleted ? undefined : translate('trackingIsNotAvailable')} />;
};

export const Footer = () => {
  const navigation = useBookingNavigation();
  // The button is the lowest part of the band, so it gets the inset of the screen's bottom edge.
  const { bottom } = useSafeAreaInsets();
  const block = useFromBooking(footerBlockOf);
  // After unloading, the driver block stays but loses its contact part.
  const isUnloaded = useFromBooking(hasTruckUnloaded);

  return (
    <View style={commonStyle.container} testID="shipment_footer">
      <ServiceRow />
      {block === 'depot' && <DepotBlock />}
      {block === 'driver' && <DriverComponent disableCallandChat={isUnloaded} />}
      {block === 'vessel' && <VesselComponent />}
      {block === 'ground' && <Ground />}
      <BandButton
        title={translate('details')}
        onPress={() => navigation.navigate(BOOKING_STACK.BOOKING_DETAIL)}
        inset={bottom}
        testID="btn_shipment_details"
      />
    </View>
  );
};

/**
 * The service row wraps: when name and code do not fit side by side, as with large text, the code
 * moves to a second line, 4 below the first.
 */
const styles = StyleSheet.create({
  service: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    rowGap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.tealBlueTwo,
  },
  copy: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
