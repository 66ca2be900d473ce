/*
 * Shows one checkbox for the booking's requireSignature and writes a press back through
 * onSelectSignature. A booking that has no value yet gets the server's default when the card
 * mounts, so the choice is put into the state even if the customer never touches the box.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { onSelectSignature } from '@vehicle/features/createBooking/state/createBookingSlice';
import { translate } from '@vehicle/translate';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

/** Whether the driver collects a signature at every stop. */
export const SignatureCard = () => {
  const dispatch = useAppDispatch();
  const isRequired = useVehicleSelector(({ createBooking }) => createBooking.requireSignature);
  const byDefault = useAppSelector(({ setting }) =>
    Boolean(setting.serverConfig.booking_previous_require_signatures),
  );
  // Runs once, on mount. Only undefined counts as not chosen: a stored false is kept when the
  // customer comes back to this step, even where the default is true.
  useEffect(() => {
    if (isRequired === undefined) dispatch(onSelectSignature(byDefault));
  }, []);

  // Until the effect has run the value can be undefined, which is drawn as unchecked.
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <NormalText size={15}>{translate('requireSignatures')}</NormalText>
        <NormalText size={13} color={Colors.dimGray}>
          {translate('appliesToAllLocations')}
        </NormalText>
      </View>
      <CheckBox
        checked={Boolean(isRequired)}
        iconRight
        accessibilityLabel={translate('requireSignatures')}
        onPress={() => dispatch(onSelectSignature(!isRequired))}
        testID="cb_signature_waiver"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 15,
    marginBottom: 15,
    paddingVertical: 15,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  texts: { flex: 1, gap: 2 },
});
