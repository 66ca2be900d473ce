import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { useAppDispatch } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { useRoute } from '@react-navigation/native';
import { getIsPayBy2c2p } from '@vehicle/booking/hooks/payment';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import {
  getDuePurpose,
  getIsPayingOver,
  isPaid,
  type PaymentPurpose,
} from '@vehicle/booking/payments';
import { isAccountMissing } from '@vehicle/booking/realtime/presigned';
import { paymentSlot } from '@vehicle/booking/realtime/slots';
import type { TrackingScreens } from '@vehicle/booking/routes';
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
import type { PaymentToPresign } from '@vehicle/features/createBooking/state/types';
import {
  fetchTippingInfo,
  presignTipAgainIfFailed,
} from '@vehicle/features/vendorTipping/operations';
import { useEffect, useState } from 'react';

type Payment = BookingPaymentRecord | null | undefined;

const fetchPayment =
  (purpose: PaymentPurpose): AppThunk<Promise<Payment>> =>
  async (dispatch) => {
    if (purpose === 'tip') return (await dispatch(fetchTippingInfo('')).unwrap())?.tipping_payment;
    if (purpose === 'edit') return dispatch(fetchCustomerQuotePayment()).unwrap();
    return (await dispatch(fetchCustomerPayment('')).unwrap()).object.payment;
  };

/** After a failed presign there is neither an account nor a card page. An edit may be only quoted. */
const isUnsigned = (payment: Payment, purpose: PaymentPurpose): payment is PaymentToPresign =>
  payment?.status === PAYMENT_STATUS_ENUM.created ||
  (payment?.status === PAYMENT_STATUS_ENUM.initiated && purpose === 'booking');

const loadPayment =
  (purpose: PaymentPurpose, isSaid: boolean): AppThunk<Promise<Payment>> =>
  async (dispatch, getState) => {
    if (purpose === 'tip') await dispatch(presignTipAgainIfFailed);
    const payment = await dispatch(fetchPayment(purpose));
    // Nobody has said what is to be paid: an edit, a tip, or nothing any more.
    if (purpose === 'booking' && !isSaid && isPaid(payment)) {
      const loadEdit = () => dispatch(fetchPayment('edit'));
      const loadTip = () => dispatch(fetchPayment('tip'));
      const isTipOver = getIsPayingOver(getState().vehicle, 'tip');
      // A failure must not pass for "nothing to pay".
      await Promise.all([loadEdit().catch(loadEdit), isTipOver || loadTip().catch(loadTip)]);
    }
    // Its listener asks the bank again.
    if (purpose !== 'tip' && isAccountMissing(payment)) paymentSlot.restart();
    const { vehicle } = getState();
    const { id: bookingId, country_code: countryCode } = vehicle.booking.detail ?? {};
    if (purpose === 'tip' || !bookingId || !isUnsigned(payment, purpose)) return payment;
    const presign = getIsPayBy2c2p(vehicle) ? presignPayment2c2p : presignPaymentVA;
    await dispatch(presign({ payment, bookingId, countryCode })).unwrap();
    return dispatch(fetchPayment(purpose));
  };

/** Payments can be asked for only once their booking is known. */
const loadMissingBooking: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { detail, failedLoad } = getState().vehicle.booking;
  if (!detail && failedLoad) {
    await dispatch(getBookingDetail({ ...failedLoad.request, isRepeated: true }));
  }
};

/** What the screen was opened for. That stays, also when the payment has ended. */
const usePurpose = () => {
  const params = useRoute().params as TrackingScreens['PaymentDetailScreen'];
  const due = useVehicleSelector(getDuePurpose);
  const [found, setFound] = useState(due);
  // On a booking's first screen, a tip or an edit becomes known only after the screen has opened.
  if (found === 'booking' && due !== 'booking') setFound(due);
  return { purpose: params?.purpose ?? found, isSaid: Boolean(params?.purpose) };
};

type Load = {
  of?: PaymentPurpose;
  outcome?: 'loaded' | 'failed';
  payment?: Payment;
  failure?: ApiError;
};
const NOT_YET: Load = {};

/** Loads the payment that the screen is to serve, as it opens, and again with `retry`. */
export const usePaymentLoad = () => {
  const dispatch = useAppDispatch();
  const { purpose, isSaid } = usePurpose();
  const [load, setLoad] = useState(NOT_YET);
  const [tries, setTries] = useState(0);

  useEffect(() => {
    let isWanted = true;
    const end = (result: Load) => isWanted && setLoad({ of: purpose, ...result });
    dispatch(loadPayment(purpose, isSaid)).then(
      (payment) => end({ outcome: 'loaded', payment }),
      (failure: ApiError) => end({ outcome: 'failed', failure }),
    );
    return () => {
      isWanted = false;
    };
  }, [purpose, tries]);

  const retry = async () => {
    setLoad(NOT_YET);
    await dispatch(loadMissingBooking);
    setTries(tries + 1);
  };
  // Another one's answer may come just as it becomes known what is to be paid.
  const { of: _, ...result } = load.of === purpose ? load : NOT_YET;
  return { ...result, purpose, retry };
};
