import { isRefused } from '@common/api/replies';
import { FTL_STATUS, type FtlStatus } from '@common/booking/enums';
import { isUnassigned, oneOf } from '@common/booking/statusGroups';
import { isBpBooking } from '@common/state/business';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { Toast } from '@common/ui/Toast';
import { TIPPING_STATUS } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { isBookingPayByOnlinePayment } from '../stops';
import { getBookingDetailApi } from './api';
import { withClientFields } from './clientFields';
import { createBookingLoad, type Tools } from './createBookingLoad';
import { isDropped, reportMessage } from './failures';
import { ensureFollowToken } from './followToken';
import {
  fetchCustomerBriselStageInfo,
  fetchDriverAndFleetInfo,
  fetchVendorTippingSetting,
} from './loads';
import { fetchCustomerPayment } from './paymentLoads';
import { forThisBooking } from './timers';

export type BookingRequest = {
  /** Without it, the held record's. */
  bookingId?: Id;
  /** Shared with the customer by its sender. */
  isInbound?: boolean;
  /** Whether the screens show that they wait. */
  loading?: boolean;
  /** Loads the online payment, whatever the record says of it. */
  shouldCallCustomerPayment?: boolean;
  /** Asked again after a failure, of which the customer has been told. */
  isRepeated?: boolean;
};

const isTippingStatus = oneOf<FtlStatus>(...TIPPING_STATUS);

const hasPaymentToLoad = (booking: VehicleBookingRecord, { getState }: Tools) => {
  if (isBpBooking(booking)) return false;
  return getState().vehicle.vendorTipping.tipping_payment
    ? Boolean(booking.paid_at)
    : isBookingPayByOnlinePayment(booking);
};

const PAUSE_MS = 3000;
/** After a long outage, a cancellation or an open payment shall not stay unseen for as long again. */
const LONGEST_PAUSE_MS = 30_000;

/**
 * Repeats a load that failed, ever later, until it comes, is refused, or the booking is left. Each
 * question asks anew: of those that failed, only the newest goes on.
 */
const createInsistent = () => {
  const latest = createLatest();
  const ask = async (load: (isRepeated: boolean) => Promise<unknown>, pause = PAUSE_MS) => {
    const isNewest = latest.begin();
    const askAgain = forThisBooking(
      () => isNewest() && ask(load, Math.min(2 * pause, LONGEST_PAUSE_MS)),
    );
    try {
      await load(pause > PAUSE_MS);
    } catch (error) {
      if (!isDropped(error) && !isRefused(error as ApiError)) setTimeout(askAgain, pause);
    }
  };
  return ask;
};

const insistOnPayment = createInsistent();
const insistOnBooking = createInsistent();

/** Overtakes what was read of the booking before it: that would take the change back. */
export const latestStopChange = createLatest();

/** Loads the booking that is shown, and tells the customer when that fails. */
export const getBookingDetail = createBookingLoad<
  { object: VehicleBookingRecord } | undefined,
  BookingRequest
>('VEHICLE/GET_BOOKING_DETAIL', {
  opens: true,
  idOf: ({ bookingId }) => bookingId,
  ask: async ({ isInbound }, { bookingId, dispatch, getState }) => {
    const token = await dispatch(ensureFollowToken(bookingId, isInbound || undefined));
    const read = async (): ReturnType<typeof getBookingDetailApi> => {
      const isUnchanged = latestStopChange.watch();
      const found = await getBookingDetailApi(bookingId, token);
      return isUnchanged() ? found : read();
    };
    const reply = await read();
    if (!reply?.object?.id) return undefined;
    return { ...reply, object: withClientFields(reply.object, Boolean(token), getState().user) };
  },
  follow: (reply, { shouldCallCustomerPayment }, tools) => {
    if (!reply || reply.object.isInbound) return;
    const { bookingId, dispatch } = tools;
    const { status } = reply.object;
    if (isTippingStatus(status)) dispatch(fetchVendorTippingSetting({ bookingId }));
    if (!isUnassigned(status)) dispatch(fetchDriverAndFleetInfo(bookingId));
    if (status === FTL_STATUS.cs_finding_driver) dispatch(fetchCustomerBriselStageInfo(bookingId));
    if (shouldCallCustomerPayment || hasPaymentToLoad(reply.object, tools)) {
      // Without its payment a booking seems to need none, and would expire.
      insistOnPayment(() => dispatch(fetchCustomerPayment(bookingId)).unwrap());
    }
  },
  fail: (error, { isRepeated }) => {
    if (isRepeated && !isRefused(error)) throw error;
    if (error.status === 403 && error.message) Toast.show(error.message);
    return reportMessage(error);
  },
});

/**
 * Loads the open booking anew, and then does what follows. News comes once: without the load that
 * it asks for, a cancelled booking would seem to go on.
 */
export const reloadBooking =
  (follow: (booking?: VehicleBookingRecord) => void): AppThunk<Promise<void>> =>
  (dispatch) =>
    insistOnBooking(async (isRepeated) => {
      const reply = await dispatch(getBookingDetail({ isRepeated })).unwrap();
      follow(reply?.object);
    });
