import { FTL_STATUS } from '@common/booking/enums';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useIsFocused, useNavigation, useNavigationState } from '@react-navigation/native';
import { useBackDetail } from '@vehicle/booking/hooks/useBackDetail';
import type { TrackingScreens } from '@vehicle/booking/routes';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { getMyCurrentDestinationLocation } from '@vehicle/booking/stops';
import { openLayer } from '@vehicle/core/appSlice';
import { USER_ROLE } from '@vehicle/core/enums';
import { navigateToCreateNewBooking } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect, useRef } from 'react';
import { getDirectionSagaAction } from '../mapWatcher';
import { BACKDROP } from '../popups/backdrop';
import { selectPreDriverId } from '../selectors';

const { BOOKING_DETAIL_SCREEN } = VEHICLE_SCREENS;

const getCarrierId = ({ driver, fleet_partner }: VehicleBookingRecord) =>
  String(driver?.id || fleet_partner?.id || '');

/** Where the customer belongs once the map has nothing more to show them. */
export const getWayOut = (booking: VehicleBookingRecord) => {
  const { status, isInbound, locations } = booking;
  if (locations?.at(-1)?.has_signature || status === FTL_STATUS.delivery_completed) {
    return isInbound || booking.need_confirmation ? 'detail' : 'newBooking';
  }
  if (status === FTL_STATUS.canceled || !getCarrierId(booking)) return 'canceled';
  if (!isInbound) return;
  if (!booking.recipient_dropoffs?.length) return 'newBooking';
  const isServed =
    booking.userRole !== USER_ROLE.SENDER && !getMyCurrentDestinationLocation(booking);
  return isServed ? 'detail' : undefined;
};

/** Leads away from the map when the booking has ended, and tells of a new driver. */
export const useHandleBooking = (booking: VehicleBookingRecord) => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation<TrackingScreens>();
  const stack = useNavigation();
  const { onBack } = useBackDetail();
  const isFocused = useIsFocused();
  const isUnderDetail = useNavigationState(
    ({ routes }) => routes.at(-1)?.name === BOOKING_DETAIL_SCREEN,
  );
  const preDriverId = useAppSelector(selectPreDriverId);
  const wasUnderDetail = useRef(false);
  const announcedId = useRef('');

  const announceNewDriver = () => {
    const id = getCarrierId(booking);
    if (booking.isInbound || !preDriverId || preDriverId === id) return;
    if (announcedId.current === id) return;
    if (stack.getState()?.routes.some(({ name }) => name === BOOKING_DETAIL_SCREEN)) return;
    announcedId.current = id;
    dispatch(
      openLayer({
        name: LAYER_NAME.NEW_DRIVER_ASSIGNED,
        modalProps: { ...BACKDROP, allowCollapse: false },
        childProps: { booking },
      }),
    );
  };

  useEffect(() => {
    if (isUnderDetail) wasUnderDetail.current = true;
  }, [isUnderDetail]);

  useEffect(() => {
    if (!isFocused) return;
    const isBackFromDetail = wasUnderDetail.current;
    wasUnderDetail.current = false;

    const wayOut = getWayOut(booking);
    if (!wayOut) {
      if (booking.isInbound) dispatch(getDirectionSagaAction());
      return announceNewDriver();
    }
    if (wayOut === 'newBooking') return navigateToCreateNewBooking();
    // Sent to the detail once more, the customer could never go back.
    if (isBackFromDetail) return onBack();

    navigate(BOOKING_DETAIL_SCREEN);
    if (wayOut !== 'canceled') return;
    const modalProps = { allowCollapse: false };
    laterForBooking(
      () => dispatch(openLayer({ name: LAYER_NAME.CANCELED_BOOKING, modalProps })),
      300,
    );
  }, [booking, isFocused]);
};
