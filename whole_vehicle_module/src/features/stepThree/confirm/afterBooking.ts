// Where Confirm leads once the server has the booking. Every way takes the loading view down and
// leaves step three: another Confirm there would book again.
import { openRoute } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import type { AppThunk, Id } from '@common/state/types';
import { setForceReload, setQuotePayment } from '@vehicle/booking/state/actions';
import { fetchInitData } from '@vehicle/booking/state/fetchInitData';
import { openLayer, setBookingMode, setScrollToTopDetail } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { openChangeMinorMybookingThunk } from '@vehicle/features/createBooking/again/minorChange';
import { endLoading } from '@vehicle/features/createBooking/confirm/endings';
import {
  handleAfterPresignPaymentFor2c2p,
  handleAfterPresignPaymentForVA,
} from '@vehicle/features/createBooking/confirm/presign';
import type { BookingCreatedInfo } from '@vehicle/features/createBooking/confirm/types';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';

const { BOOKING_DETAIL_SCREEN } = VEHICLE_SCREENS;

/**
 * Payment types that are settled through a gateway, and the kind of gateway. A type that is not
 * listed has no payment step after booking, whatever else the server has sent.
 */
const GATEWAYS = new Map<BookingCreatedInfo['paymentType'], 'virtualAccount' | 'card'>([
  ['pay_by_online_payment', 'virtualAccount'],
  ['pay_by_credit_and_online_payment', 'virtualAccount'],
  ['pay_by_online_payment_2c2p', 'card'],
  ['pay_by_credit_and_online_payment_2c2p', 'card'],
]);

/** Opens a screen of the booking, also when its route lies under the creation screens. */
export const goToBookingScreen =
  (stack: string, bookingId: Id, isEditFlow = false): AppThunk =>
  (dispatch) => {
    // Restores the mode for creating before the route opens. `endLoading` comes last, so the
    // loading view is still up while the app is told to leave the step.
    dispatch(setBookingMode(BOOKING_MODE.CREATE));
    openRoute(Modules.WHOLE_VEHICLE_MODULE, {
      stack,
      booking: {
        bookingId,
        isInbound: false,
        ...(stack === BOOKING_DETAIL_SCREEN && { isEditFlow }),
      },
    });
    dispatch(endLoading);
  };

/**
 * Both are needed. An edit can have a gateway type with no `payment` to hand over, and
 * `afterBooking` treats that case separately.
 */
const isToBePaid = ({ payment, paymentType }: BookingCreatedInfo) =>
  Boolean(payment) && GATEWAYS.has(paymentType);

/**
 * Hands the payment to the gateway's own handler together with two callbacks, one that loads the
 * booking and one that opens a screen. When they run is up to the handler.
 */
const goToPayment =
  ({ payment, paymentType, bookingId, isNormalEdit }: BookingCreatedInfo): AppThunk =>
  (dispatch) => {
    // The callers have checked this through `isToBePaid`, but the compiler cannot see that; from
    // here on `payment` has a value.
    if (!payment) return;
    // For example, `pay_by_credit_and_online_payment` gives 'virtualAccount' and goes to the VA
    // handler, while the same type ending in `_2c2p` gives 'card' and goes to the other.
    const isVirtualAccount = GATEWAYS.get(paymentType) === 'virtualAccount';
    const handOver = isVirtualAccount
      ? handleAfterPresignPaymentForVA
      : handleAfterPresignPaymentFor2c2p;
    const getBookingDetailParams = {
      bookingId,
      loading: true,
      isInbound: false,
      shouldCallCustomerPayment: true,
    };
    // Wrapped in a function so that the fetch starts when the handler asks for it, not when the
    // payment is handed over.
    const initBookingDetail = () => dispatch(fetchInitData({ getBookingDetailParams }));
    const goToScreen = (screen: string) => {
      // Not before: its listener would take the place of the one that waits for the account.
      if (isNormalEdit) dispatch(setQuotePayment(payment));
      dispatch(goToBookingScreen(screen, bookingId, isNormalEdit));
    };
    dispatch(handOver(payment, bookingId, initBookingDetail, goToScreen, isVirtualAccount));
  };

/** After a change that the driver has to agree to. */
export const afterMajorEdit =
  (info: BookingCreatedInfo): AppThunk =>
  (dispatch) => {
    // Set before the paths part, so that the reload is requested whether the customer goes on to
    // pay or straight to the booking.
    dispatch(setForceReload(true));
    if (isToBePaid(info)) return dispatch(goToPayment(info));
    dispatch(setScrollToTopDetail(true));
    dispatch(goToBookingScreen(BOOKING_DETAIL_SCREEN, info.bookingId, true));
  };

export const afterBooking =
  (info: BookingCreatedInfo): AppThunk =>
  (dispatch) => {
    // The order of the checks matters. A major edit leaves first, because it also needs the forced
    // reload. Next comes whatever has to be paid, new or edited, and then a new booking with
    // nothing to pay. What is left below is a minor edit with nothing to pay.
    const { bookingId, paymentType, isNormalEdit, isMajor } = info;
    if (isNormalEdit && isMajor) return dispatch(afterMajorEdit(info));
    if (isToBePaid(info)) return dispatch(goToPayment(info));
    if (!isNormalEdit) return dispatch(goToBookingScreen(BOOKING_DETAIL_SCREEN, bookingId));

    // A minor edit of a booking with a gateway type but no `payment`: the customer lands on the
    // booking and is told there that the changes are confirmed.
    if (GATEWAYS.has(paymentType)) {
      dispatch(setScrollToTopDetail(true));
      dispatch(goToBookingScreen(BOOKING_DETAIL_SCREEN, bookingId, true));
      // `goToBookingScreen` has just ended the loading view. The layer waits for the closing time
      // so that it does not open while that view is still going away.
      setTimeout(() => {
        dispatch(
          openLayer({ name: LAYER_NAME.CHANGES_CONFIRMED, modalProps: { allowCollapse: false } }),
        );
      }, CLOSING_MS);
    } else {
      // No gateway is involved, so the loading view is ended here directly: this branch does not
      // pass through `goToBookingScreen`, which would have done it.
      dispatch(endLoading);
      dispatch(openChangeMinorMybookingThunk);
      dispatch(setBookingMode(BOOKING_MODE.CREATE));
    }
  };
