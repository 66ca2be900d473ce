/*
 * Shows a sheet for a cancelled booking and lets the customer close it or start a new booking from
 * it. On mount it fetches the booking, plus the driver assignment where the booking is flagged for
 * one, and draws the sheet from both at once. Both buttons run the same save, which marks the
 * booking as a favourite and then closes, stays or moves on. The view it closes is a single store
 * entry shared with other modals, so a ref guards against answers that arrive after this sheet has
 * unmounted.
 */
import { Icons } from '@common/icons/Icons';
import { duplicateFTLBooking } from '@common/navigation/home';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { BottomSheet } from '@common/ui/BottomSheet';
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { FORMAT_TYPE, formatDate } from '@vehicle/booking/dates';
import {
  fetchBooking,
  getDriverAssignmentApi,
  updateFavoriteBookingApi,
} from '@vehicle/booking/state/api';
import type { DriverAssignment } from '@vehicle/booking/state/types';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalSheet } from './ModalSheet';

/**
 * The assigned-driver flag is tested first, so such a booking gets the driver text even when it
 * also carries a credit, say 2500.
 */
const reasonOf = (booking: VehicleBookingRecord) => {
  if (booking.is_assign_driver_booking) return translate('sorryButYourAssignedDriverCanceled');
  const { customer_sorry_credit_amount: credit, country_code } = booking;
  // Null, 0 and "0" become 0, and a missing or non-numeric credit becomes NaN. All of these end
  // here, while a numeric string such as "1234.6" goes on to be formatted.
  if (!Number(credit)) return translate('bookingCanceledByDriverPleaseBookAgain');
  const value = formatPriceByCountryV2(credit, country_code, false);
  return translate('bookingCanceledByDriverSorryWeHaveAdd', { value });
};

/**
 * Both parts are set in one go, so the sheet never appears first without the driver's name and
 * then grows by a line.
 */
type Loaded = { booking: VehicleBookingRecord; assignment?: DriverAssignment };

/** Tells the customer that the driver cancelled, and helps to book again. */
export const BookingCancel = ({ bookingId }: { bookingId: Id }) => {
  const dispatch = useAppDispatch();
  const [loaded, setLoaded] = useState<Loaded>();
  // Names the button whose save is under way: that one shows the spinner and the other is
  // disabled.
  const [saving, setSaving] = useState<'close' | 'newBooking'>();

  // An answer that comes after the sheet has gone must not close what stands in its place.
  const isOpen = useRef(false);
  const close = () => {
    if (isOpen.current) dispatch(toggleFullScreenView({ name: '' }));
  };

  // The id is read once, on mount. ModalCustomize keys this component by the id, so another
  // booking mounts a new one and loads afresh.
  useEffect(() => {
    isOpen.current = true;
    const load = async () => {
      const booking = await fetchBooking(bookingId);
      if (!booking) return close();
      // A failure here is swallowed, because the sheet is still useful without the driver's name.
      // A failure of the booking request itself reaches the outer catch and closes the sheet.
      const assignment = booking.is_assign_driver_booking
        ? await getDriverAssignmentApi(bookingId).catch(() => null)
        : null;
      if (isOpen.current) setLoaded({ booking, assignment });
    };
    load().catch(close);
    return () => {
      isOpen.current = false;
    };
  }, []);

  // Empty until then, but the back button closes it already.
  if (!loaded) return <BottomSheet visible onClose={close} />;

  const { booking, assignment } = loaded;
  const save = async (then: 'close' | 'newBooking') => {
    setSaving(then);
    // Both outcomes become a boolean, so a failed request can't throw past the line that clears
    // the loading state.
    const isSaved = await updateFavoriteBookingApi({
      id: bookingId,
      marked_as_favorite: true,
    }).then(
      () => true,
      () => false,
    );
    // Must be read before close(), which can unmount the sheet and so reset the ref. Read
    // afterwards it could be false, and the new booking would not open.
    const wasOpen = isOpen.current;
    setSaving(undefined);
    // The sheet stays so that the customer can press again. With "close" a failed save doesn't
    // hold anybody back.
    if (then === 'newBooking' && !isSaved) return;
    close();
    // Navigation starts 150 ms after the close is dispatched, and not at all if the customer had
    // already left while the save was running.
    if (then === 'newBooking' && wasOpen) setTimeout(() => duplicateFTLBooking(bookingId), 150);
  };

  return (
    <ModalSheet
      onClose={close}
      icon={<Icons.PxCancel />}
      title={translate('bookingCanceled')}
      subtitle={reasonOf(booking)}
      testID="popup_view"
      buttons={
        <>
          <Button
            btnType="secondary"
            size="md"
            title={translate('saveAndClose')}
            onPress={() => save('close')}
            loading={saving === 'close'}
            disabled={saving === 'newBooking'}
            containerStyle={styles.button}
            buttonStyle={styles.panel}
            testID="btn_save_and_close"
          />
          <Button
            btnType="primary"
            size="md"
            title={translate('newBooking')}
            onPress={() => save('newBooking')}
            loading={saving === 'newBooking'}
            disabled={saving === 'close'}
            containerStyle={styles.button}
            buttonStyle={styles.panel}
            testID="btn_new_booking"
          />
        </>
      }
    >
      <View style={styles.details}>
        <Image
          source={{ uri: booking.service_type?.active_icon_url }}
          resizeMode="contain"
          caching="immutable"
          style={styles.service}
        />
        <View style={styles.lines}>
          <Text h5 medium>
            #{bookingId}
          </Text>
          <Text h6>{booking.vehicle_type?.name}</Text>
          {booking.pickup_time ? (
            <Text h6>{formatDate(booking.pickup_time, FORMAT_TYPE.HOUR_DATE_FORMAT)}</Text>
          ) : null}
          {assignment?.driver_name ? <Text h6>{assignment.driver_name}</Text> : null}
        </View>
      </View>
    </ModalSheet>
  );
};

const styles = StyleSheet.create({
  button: { flex: 1 },
  panel: { flexGrow: 1 },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: Colors.whiteSmoke,
  },
  service: { width: 73, height: 40 },
  lines: { flex: 1, gap: 2 },
});
