// From the cancel button to the reason that ends a cancellation.
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FTL_STATUS, type FtlStatus, MY_BOOKING_TAB } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { customerCancelFtlBooking } from '@common/state/actions';
import { isBpBooking } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { getReasonAudience, updateFavoriteBooking } from '@vehicle/booking/commands/marks';
import { trackingMoEngage } from '@vehicle/booking/commands/trackingMoEngage';
import { unSubscribeFirebaseForBooking } from '@vehicle/booking/realtime/bookingListener';
import { CANCEL_CHECK } from '@vehicle/booking/state/actions';
import {
  actionReasonsApi,
  type Cancelability,
  cancelBookingApi,
  checkCancelApi,
  finePaymentApi,
  finePaymentEntryApi,
} from '@vehicle/booking/state/api';
import { createBookingCommand } from '@vehicle/booking/state/createBookingCommand';
import { createBookingLoad } from '@vehicle/booking/state/createBookingLoad';
import { reportStatus } from '@vehicle/booking/state/failures';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { openLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { OpenLayerRequest } from '@vehicle/core/layers';
import { navigateToMyBookings } from '@vehicle/core/myBookings';
import type { Known, VehicleBookingRecord } from '@vehicle/core/types';
import { isDispatching, isStillOpen, NO_COLLAPSE as modalProps } from './shared';

type Status = { bookingStatus?: Known<FtlStatus> };

/**
 * Only asks the server and changes nothing: onPressCancelBooking turns the payload into a popup.
 */
export const onCancelButtonPressed = createBookingCommand(
  CANCEL_CHECK.type,
  (_, { bookingId, getState }) => checkCancelApi(bookingId, isDispatching(getState())),
);

/**
 * Without childProps the CancelBooking popup offers a chat with support. cancelQuestion opens the
 * same layer, and its isCancelAndSave turns it into the real question.
 */
const ASK_SUPPORT: OpenLayerRequest = { name: LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL, modalProps };

/** "Are you sure?" */
export const cancelQuestion = (paymentRefundFee?: number): OpenLayerRequest => ({
  name: LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL,
  childProps: { isCancelAndSave: true, paymentRefundFee },
  modalProps,
});

export const feeWarning = (penaltyFee: number): OpenLayerRequest => ({
  name: LAYER_NAME.LAST_MINUTE_CANCEL_FEE,
  childProps: { penaltyFee },
  modalProps,
});

/**
 * The order of the checks decides. With a fee of 50,000 and recovery allowed, a booking without a
 * carrier still gets help or a tip offered; once a fleet or a driver is on it, the same terms lead
 * to the fee warning.
 */
const firstLayer = (
  terms: Cancelability,
  { driver, fleet_partner }: VehicleBookingRecord,
  isAllowTipping?: boolean,
): OpenLayerRequest => {
  const paymentRefundFee = terms.payment_refund_fee ?? undefined;
  // Null or missing counts as a refusal, so the empty terms used for a reply without payload end
  // at customer service.
  if (!terms.allowed_cancel) return ASK_SUPPORT;
  // A fleet without a driver is enough to skip this branch, since a carrier has then been found.
  if (terms.allowed_recovery && !fleet_partner && !driver) {
    return isAllowTipping
      ? { name: LAYER_NAME.BOOKING_CANCELLATION, modalProps: { allowCollapse: true } }
      : { name: LAYER_NAME.LET_US_HELP, childProps: { paymentRefundFee }, modalProps };
  }
  // A null fee becomes 0 and a missing one NaN. Both are falsy and lead to the plain question.
  const penaltyFee = Number(terms.penalty_fee);
  return penaltyFee ? feeWarning(penaltyFee) : cancelQuestion(paymentRefundFee);
};

/** Asks the server what cancelling would mean now, and tells the customer. */
export const onPressCancelBooking =
  (isAllowTipping?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const booking = getState().vehicle.booking.detail;
    if (!booking) return;
    dispatch(trackingMoEngage(MOENGAGE_EVT.CUSTOMER_CANCEL));
    // Goods on their way can't be cancelled from here, so the server isn't even asked.
    if (booking.status === FTL_STATUS.delivery_in_progress) {
      return void dispatch(openLayer(ASK_SUPPORT));
    }
    const check = await dispatch(onCancelButtonPressed());
    if (!onCancelButtonPressed.fulfilled.match(check)) return;
    // The customer may have left the booking during the request; the popup would then cover
    // something it doesn't belong to.
    if (!isStillOpen(getState(), booking.id)) return;
    // Read again after the wait: a driver who accepted in the meantime rules out the search for
    // help, and the older record wouldn't show him.
    const current = getState().vehicle.booking.detail ?? booking;
    dispatch(openLayer(firstLayer(check.payload ?? {}, current, isAllowTipping)));
  };

/** Left by the back button, such a popup uncovers a booking that nobody may be listening to. */
const openAfterCancel =
  (request: OpenLayerRequest): AppThunk =>
  (dispatch) => {
    const onClose = () => {
      dispatch(resetLayer());
      dispatch(getBookingDetail({}));
    };
    // Replaces the modalProps of the request altogether, so a caller can't pass its own through
    // here.
    dispatch(openLayer({ ...request, modalProps: { ...modalProps, onClose } }));
  };

export const askForReason = (childProps: Status) =>
  openAfterCancel({ name: LAYER_NAME.CANCEL_REASON, childProps });

/**
 * Keyed by booking id. A second press during the request joins the first instead of sending
 * another, and isCustomerCancelling looks here to see whether one is out.
 */
const cancellations = createShared<Awaited<ReturnType<typeof cancelBookingApi>>>();

/** The news of a cancellation may overtake its answer, and must not cut off the fee or the reason. */
export const isCustomerCancelling: AppThunk<boolean> = (_dispatch, getState) => {
  // The conditions cover the stages in turn: the request is out, the fee is shown, the reason is
  // asked. A new popup in that chain needs its name added here.
  const { app, booking } = getState().vehicle;
  const { name } = app.layerFullScreen;
  return (
    Boolean(cancellations.underWay(booking.detail?.id)) ||
    name === LAYER_NAME.PAY_CANCEL_FEE ||
    name === LAYER_NAME.CANCEL_REASON
  );
};

export const cancelBooking = createBookingCommand(
  'VEHICLE/CANCEL_BOOKING',
  async (penaltyFee: number, { booking, bookingId, dispatch, getState, makeSure }) => {
    const body = { booking_id: bookingId, save_booking: true };
    const cancel = () => cancelBookingApi(bookingId, isDispatching(getState()), body);
    // If the answer is lost, the callback judges the booking's record instead. A customer who was
    // told 50,000 gets customer_pay_cancel_fee true and goes on to the fee; for a fee of 0, or a
    // company's booking, it is false and the reason follows. Undefined means that the cancellation
    // wasn't hers.
    const reply = await cancellations.join(
      () =>
        makeSure(cancel, ({ status, canceled_by_customer }) => {
          // One that somebody else has cancelled meanwhile costs nothing.
          if (status !== FTL_STATUS.canceled || !canceled_by_customer) return undefined;
          // She has been told the fee. A company finds it on its invoice.
          return { customer_pay_cancel_fee: penaltyFee > 0 && !isBpBooking(booking) };
        }),
      bookingId,
    );

    const { user } = getState();
    const track = booking.driver?.id
      ? AppFlyerUtils.trackCancelBookingPressAfterDriverAccept
      : AppFlyerUtils.trackCancelBookingPressBeforeDriverAccept;
    track({
      customer_id: String(user.id ?? ''),
      booking_type: booking.time_type ?? '',
      company_id: String(user.company?.id ?? ''),
    });
    // Leaving the screen withholds only the popups. The command still succeeds, so callers must
    // check for themselves whether the booking is open.
    if (!isStillOpen(getState(), bookingId)) return reply;

    // The status from the record this command was given, not the one after cancelling:
    // cancelReasonByArea needs it to choose the list.
    const bookingStatus = booking.status ?? undefined;
    if (reply?.customer_pay_cancel_fee) {
      const cancelLogId = reply.cancel_log_id ?? undefined;
      const childProps = { penaltyFee, bookingStatus, cancelLogId };
      dispatch(openAfterCancel({ name: LAYER_NAME.PAY_CANCEL_FEE, childProps }));
    } else {
      dispatch(askForReason({ bookingStatus }));
    }
    return reply;
  },
);

/** The customer says that the driver has been paid. */
export const confirmFinePayment = createBookingCommand(
  'VEHICLE/CONFIRM_FINE_PAYMENT',
  async ({ cancelLogId }: { cancelLogId: Id }, { bookingId, getState }) =>
    isDispatching(getState())
      ? finePaymentEntryApi(cancelLogId, bookingId)
      : finePaymentApi(cancelLogId),
);

const isAccepted = oneOf<FtlStatus>(
  'driver_accept_booking',
  'delivery_in_progress',
  'fleet_accept_booking',
  'fleet_timeout',
);

/**
 * The status handed in goes before the one in the state, which may say canceled by now. With
 * driver_accept_booking the scope is customer_cancelation; canceled isn't among the accepted ones
 * and would fetch the list for bookings nobody had taken.
 */
export const cancelReasonByArea = createBookingLoad('VEHICLE/CANCEL_REASON_BY_AREA', {
  ask: async ({ bookingStatus }: Status, { bookingId, getState }) => {
    const booking = getState().vehicle.booking.detail;
    return actionReasonsApi(booking?.service_type?.area_id ?? 0, {
      scope: isAccepted(bookingStatus || booking?.status)
        ? 'customer_cancelation'
        : 'customer_cancelation_before_acceptance',
      ...getReasonAudience(getState()),
      status: bookingStatus,
      booking_id: bookingId,
    });
  },
  fail: reportStatus,
});

/**
 * The same call as the cancellation, told apart by its body. It doesn't pass through the shared
 * cancellations, so while it runs isCustomerCancelling relies on the reason popup still being
 * open.
 */
export const updateCancelationReasonBooking = createBookingCommand(
  'VEHICLE/UPDATE_CANCELATION_REASON_BOOKING',
  (reasonId: Id, { bookingId, getState }) =>
    cancelBookingApi(bookingId, isDispatching(getState()), { cancelation_reason_ids: [reasonId] }),
);

/** Where every cancellation ends: among the saved bookings, which say that it is done. */
export const showSavedBookings: AppThunk = (dispatch) => {
  dispatch(navigateToMyBookings(MY_BOOKING_TAB.SAVED));
  dispatch(customerCancelFtlBooking());
};

/**
 * A booking that is cancelled already only needs the mark; any other is cancelled with
 * save_booking set, and the popups of cancelBooking take over.
 */
const saveBooking: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const booking = getState().vehicle.booking.detail;
  if (!booking?.id) return;
  const { id, status } = booking;
  if (status === FTL_STATUS.canceled) {
    const mark = { markedAsFavorite: true, isLastBriselStageCancel: true };
    const isSaved = updateFavoriteBooking.fulfilled.match(
      await dispatch(updateFavoriteBooking(mark)),
    );
    if (isSaved && isStillOpen(getState(), id)) dispatch(showSavedBookings);
    return;
  }
  // No fee has been named on this way, hence 0. Should the server ask for one, the fee popup opens
  // with 0.
  const isCanceled = cancelBooking.fulfilled.match(await dispatch(cancelBooking(0)));
  // Stopping the listener names no booking, so it must not happen once another one is open.
  if (!isCanceled || !isStillOpen(getState(), id)) return;
  unSubscribeFirebaseForBooking();
  dispatch(trackingMoEngage(MOENGAGE_EVT.CUSTOMER_CANCEL_AND_SAVE));
};

/** Keeps the booking among the saved ones, cancelled. Nobody waits for it. */
export const cancelAndSave = createAppThunk<object, void>(
  'VEHICLE/CANCEL_AND_SAVE',
  (_, { dispatch }) => {
    // Not awaited: the command is fulfilled at once, which says nothing about how the cancellation
    // went.
    dispatch(saveBooking);
    return {};
  },
);
