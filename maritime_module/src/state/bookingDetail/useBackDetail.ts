/*
 * Leaves a booking screen and empties the store behind it. The ways back run through leave, which
 * lets only the first call pass, schedules the clearing if the screen is the last route of its
 * stack, and then navigates. The scheduled thunk waits and clears only if the booking detail is
 * still the same object as on leaving. clearBookingData skips the guard and the delay and clears
 * at once.
 */
import { MY_BOOKING_TAB } from '@common/booking/enums';
import { replaceRoute } from '@common/navigation/navigation';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useBookingNavigation } from '@maritime/core/navigation';
import { setShowMapStepOne } from '@maritime/state/app/appSlice';
import { useNavigationFromModule } from '@maritime/state/app/hooks';
import { useNavigationState } from '@react-navigation/native';
import { useRef } from 'react';
import { resetForm } from '../createBooking/createBookingSlice';
import { clearPaymentSession } from '../payment/paymentSlice';
import { clearData } from './bookingDetailSlice';

/** The departing screen keeps its content until it is out of sight. */
const CLEARING_DELAY = 300;

const clearSession: AppThunk = (dispatch) => {
  dispatch(setShowMapStepOne(false));
  dispatch(clearPaymentSession());
};

const clearAll: AppThunk = (dispatch) => {
  dispatch(clearData());
  dispatch(resetForm());
  dispatch(clearSession);
};

const later =
  (clear: AppThunk): AppThunk =>
  (dispatch, getState) => {
    // Kept for a comparison by reference. A change to the slice produces a new object, so even a
    // reload of the same booking calls off the clearing.
    const left = getState().maritime.bookingDetail;
    setTimeout(() => {
      // Another booking, or the same one, may have been opened meanwhile.
      if (getState().maritime.bookingDetail === left) dispatch(clear);
    }, CLEARING_DELAY);
  };

/** The ways back, for a screen of the module's stack. Each user of the hook goes back only once. */
export const useBackDetail = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const opener = useNavigationFromModule();
  const routeLength = useNavigationState(({ routes }) => routes.length);
  // A ref changes at once, where state would wait for the next render and let a quick second press
  // through. It is not reset while the screen stays mounted.
  const isHandled = useRef(false);

  const leave = (clear: AppThunk, go: () => void) => {
    if (isHandled.current) return;
    isHandled.current = true;
    // With two or more routes the screen beneath may still need the data, so nothing is cleared.
    // Dispatching before go takes the snapshot from the state that is being left.
    if (routeLength === 1) dispatch(later(clear));
    go();
  };

  const backOrOut = () =>
    navigation.canGoBack() ? navigation.goBack() : MaritimeHostBridge.handleBackButtonNavigation();

  const backOrToList = () =>
    opener
      ? navigation.goBack()
      : replaceRoute(Modules.GENERAL_MODULE, {
          stack: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN,
          tabSelected: MY_BOOKING_TAB.ON_GOING,
        });

  return {
    onBack: () => leave(clearAll, backOrOut),
    // The booking detail and the form survive this way back; only the map flag and the payment
    // session are cleared.
    onBackDuplicateFlow: () => leave(clearSession, backOrOut),
    handleGoBackFromDetailScreen: () => leave(clearAll, backOrToList),
    clearBookingData: () => dispatch(clearAll),
    routeLength,
  };
};
