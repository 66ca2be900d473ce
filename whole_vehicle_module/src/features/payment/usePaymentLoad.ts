import { useAppDispatch } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { useRoute } from '@react-navigation/native';
import { getIsPayBy2c2p } from '@vehicle/booking/hooks/payment';
import {
  getIsEditToPay,
  getIsPayingOver,
  isDue,
  isPaid,
  isUnsigned,
  type PaymentPurpose,
} from '@vehicle/booking/payments';
import { isAccountMissing } from '@vehicle/booking/realtime/presigned';
import { paymentSlot, tippingSlot } from '@vehicle/booking/realtime/slots';
import type { TrackingScreens } from '@vehicle/booking/routes';
import { SOMETHING_WRONG } from '@vehicle/booking/state/failures';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import {
  fetchCustomerPayment,
  fetchCustomerQuotePayment,
} from '@vehicle/booking/state/paymentLoads';
import type { BookingPaymentRecord } from '@vehicle/booking/state/types';
import {
  presignPayment2c2p,
  presignPaymentVA,
} from '@vehicle/features/createBooking/request/onlinePayment';
import { fetchTippingInfo, presignPayment } from '@vehicle/features/vendorTipping/operations';
import { useEffect, useState } from 'react';

type Due = { purpose: PaymentPurpose; payment?: BookingPaymentRecord | null };

const fetchPayment =
  (purpose: PaymentPurpose): AppThunk<Promise<Due>> =>
  async (dispatch) => {
    const payments = {
      booking: async () => (await dispatch(fetchCustomerPayment('')).unwrap()).object.payment,
      edit: () => dispatch(fetchCustomerQuotePayment()).unwrap(),
      tip: async () => (await dispatch(fetchTippingInfo('')).unwrap())?.tipping_payment,
    };
    return { purpose, payment: await payments[purpose]() };
  };

/** Nobody has said what is to be paid: a booking, an edit, a tip, or nothing any more. */
const findDue: AppThunk<Promise<Due>> = async (dispatch, getState) => {
  const load = (purpose: PaymentPurpose) => dispatch(fetchPayment(purpose));
  const toldEdit = getIsEditToPay(getState().vehicle) ? await load('edit') : undefined;
  if (toldEdit?.payment) return toldEdit;
  // The host may have meant the booking itself.
  const ofBooking = await load('booking');
  if (!isPaid(ofBooking.payment)) return ofBooking;
  if (toldEdit) return toldEdit;
  const ofEdit = await load('edit');
  if (isDue(ofEdit.payment)) return ofEdit;
  if (getIsPayingOver(getState().vehicle, 'tip')) return ofBooking;
  const ofTip = await load('tip');
  return isDue(ofTip.payment) ? ofTip : ofBooking;
};

/** Gives false where a tip's has failed, of which the customer has been told. */
const presign =
  ({ purpose, payment }: Due): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    if (purpose === 'tip') return dispatch(presignPayment);
    const { vehicle } = getState();
    const { id: bookingId, country_code: countryCode } = vehicle.booking.detail ?? {};
    if (!bookingId || !payment) return;
    const send = getIsPayBy2c2p(vehicle) ? presignPayment2c2p : presignPaymentVA;
    return dispatch(send({ payment, bookingId, countryCode })).unwrap();
  };

const loadPayment =
  (purpose?: PaymentPurpose): AppThunk<Promise<Due>> =>
  async (dispatch) => {
    const due = await dispatch(purpose ? fetchPayment(purpose) : findDue);
    // Its listener asks the bank again.
    if (isAccountMissing(due.payment)) {
      (due.purpose === 'tip' ? tippingSlot : paymentSlot).restart();
    }
    if (!isUnsigned(due.payment, due.purpose)) return due;
    const hasFailed = (await dispatch(presign(due))) === false;
    const now = await dispatch(fetchPayment(due.purpose));
    // Where only the answer got lost, it is presigned all the same.
    if (hasFailed && isUnsigned(now.payment, now.purpose)) throw SOMETHING_WRONG;
    return now;
  };

/** Payments can be asked for only once their booking is known. */
const loadMissingBooking: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { detail, failedLoad } = getState().vehicle.booking;
  if (!detail && failedLoad) await dispatch(getBookingDetail(failedLoad.request));
};

/**
 * Loads the payment that the screen is to serve, as it opens, and again with `retry`. Where it has
 * yet to be presigned, or that failed, it is now. Until the load has ended there is no `purpose`.
 */
export const usePaymentLoad = () => {
  const dispatch = useAppDispatch();
  const purpose = (useRoute().params as TrackingScreens['PaymentDetailScreen'])?.purpose;
  const [load, setLoad] = useState<Partial<Due> & { failure?: ApiError }>({});
  const [tries, setTries] = useState(0);

  useEffect(() => {
    let isWanted = true;
    const end = (result: typeof load) => isWanted && setLoad(result);
    dispatch(loadPayment(purpose)).then(end, (failure: ApiError) => end({ purpose, failure }));
    return () => {
      isWanted = false;
    };
  }, [purpose, tries]);

  const retry = async () => {
    setLoad({});
    await dispatch(loadMissingBooking);
    setTries(tries + 1);
  };
  return { ...load, retry };
};
