import { isUnknown, makeSure, unlessDone } from '@common/api/unheard';
import { PAYMENT_TYPE } from '@common/booking/payment';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { Toast } from '@common/ui/Toast';
import { getIsPayBy2c2p } from '@vehicle/booking/hooks/payment';
import { isUnsigned } from '@vehicle/booking/payments';
import { type PresignedRequest, postPresigned } from '@vehicle/booking/realtime/presigned';
import { TIPPING_INSTRUCTION } from '@vehicle/booking/state/actions';
import { getVendorTippingSetting } from '@vehicle/booking/state/api';
import { createBookingCommand } from '@vehicle/booking/state/createBookingCommand';
import { createBookingLoad } from '@vehicle/booking/state/createBookingLoad';
import { describeFailure, objectOf, reportStatus } from '@vehicle/booking/state/failures';
import type { VehicleState } from '@vehicle/booking/state/getters';
import { fetchInstructionsOf } from '@vehicle/booking/state/paymentLoads';
import { isBookingPayByOnlinePayment } from '@vehicle/booking/stops';
import { ADD_TIP_ERROR_STATUS } from '@vehicle/core/enums';
import { ERROR_CODE, handleError } from '@vehicle/core/errors';
import {
  addTipApi,
  presignPaymentTipping2C2PApi,
  presignPaymentTippingApi,
  verifyTippingApi,
} from './api';

/** The terms on which the tip is paid online; none for a tip in cash or credit. */
export const paramsPaymentAttributes = ({ booking: { detail, paymentSetting } }: VehicleState) => {
  if (!detail || !isBookingPayByOnlinePayment(detail)) return undefined;
  const tipping = paymentSetting?.tippingSettings;
  // The server knows the card's type only for the method that also takes credit.
  const isCard = detail.payment_method_for_non_bp?.includes(
    'pay_by_credit_and_online_payment_2c2p',
  );
  return {
    payment_type: isCard ? PAYMENT_TYPE.online_payment_2c2p : PAYMENT_TYPE.virtual_account,
    virtual_account_attributes: {
      bank_name: paymentSetting?.bankName ?? '',
      bank_code: paymentSetting?.bankCode ?? '',
      expiry_time: tipping?.expireTime ?? 0,
      minimum_amount: tipping?.minimumAmountValue ?? 0,
      payment_service_setting_fee: tipping?.serviceFeeValue ?? 0,
      payment_service_setting_fee_type: tipping?.serviceFeeType ?? '',
      payment_service_setting_min_fee: tipping?.minChargeValueForPercentType ?? 0,
      payment_service_setting_max_fee: tipping?.maxChargeValueForPercentType ?? 0,
      provider: paymentSetting?.providerName?.toUpperCase() ?? '',
      charge_payment_service_fee: tipping?.allowChargeFee ?? false,
    },
  };
};

const report = (error: ApiError) => {
  const { status, message } = error;
  const isTold = status && status !== ERROR_CODE.NETWORK_ERROR;
  if (isTold) handleError(status, message || describeFailure(error));
  else Toast.show(describeFailure(error));
  return undefined;
};

/** Shows nothing: who asks tells the customer to add the tip again. */
export const verifyTippingAsyncThunk = createBookingCommand(
  'VEHICLE/VERIFY_TIPPING',
  async (_, { getState }) => {
    const { payment, paymentSetting } = getState().vehicle.booking;
    const uuid = payment?.payment_method_setting_uuid;
    if (!uuid || !paymentSetting?.tippingSettings) {
      throw { message: 'payment_method_setting_uuid or paymentSetting are missing' };
    }
    return verifyTippingApi(uuid, paymentSetting.tippingSettings);
  },
  (error) => {
    throw error;
  },
);

/** The amount is too small, or the credit: the popup says so beside it. */
export const isTipRefused = (error?: ApiError) =>
  error?.status === ADD_TIP_ERROR_STATUS.minimum_amount ||
  error?.status === ADD_TIP_ERROR_STATUS.not_enough_credit;

const TIP_FAILED: ApiError = { message: 'Unexpected error occurred while adding tip' };

export const addTip = createBookingCommand(
  'VEHICLE/SUBMIT_VENDOR_TIPPING',
  async ({ amount }: { amount: number }, { bookingId, getState }) => {
    const { vehicle } = getState();
    const held = vehicle.vendorTipping;
    const vendor_tipping_id = held.vendor_tipping_setting?.id;
    if (!vendor_tipping_id) throw TIP_FAILED;
    const payment_attributes = paramsPaymentAttributes(vehicle);
    // The same amount is another tip once she has seen the one before.
    const content = [amount, held.tipping_times, held.tipping_payment?.id].join(' ');
    const add = () => addTipApi(bookingId, { amount, vendor_tipping_id, payment_attributes });
    const find = async () => {
      const found = objectOf(await getVendorTippingSetting(bookingId));
      const { tipping_times: times, tipping_payment: payment } = found;
      // One that is paid online counts only once it has been paid.
      const isAdded = payment_attributes
        ? payment && payment.id !== held.tipping_payment?.id
        : (times ?? 0) > (held.tipping_times ?? 0);
      return isAdded ? { payment } : undefined;
    };
    return makeSure(() => unlessDone(add, find), find, { subject: `tip ${bookingId}`, content });
  },
  (error) => {
    if (isTipRefused(error)) throw error;
    report(error);
    throw isUnknown(error) ? error : TIP_FAILED;
  },
);

/** Gives nothing after a failure, and when there is no tip to pay. */
export const presignPaymentTippingAsyncThunk = createBookingCommand(
  'VEHICLE/PRESIGN_PAYMENT_TIPPING',
  async (_, { bookingId, getState }) => {
    const { user, vehicle } = getState();
    const { id, amount, bank_code } = vehicle.vendorTipping.tipping_payment ?? {};
    if (!id || !amount || !bank_code || !user.id) return undefined;
    const content = {
      amount,
      bankCode: bank_code,
      paymentInfo: `Payment-${bookingId}`,
      customerName: user.name,
    };
    const body = { action: 'payment', streamId: bookingId, transactionId: id, content };
    return presignPaymentTippingApi(body, user.id);
  },
  report,
);

/** As above; its answer names the card page. */
export const presignPaymentTipping2C2PAsyncThunk = createBookingCommand(
  'VEHICLE/PRESIGN_PAYMENT_TIPPING_2C2P',
  async (_, { booking: { country_code }, bookingId, getState }) => {
    const { user, vehicle } = getState();
    const { id, amount } = vehicle.vendorTipping.tipping_payment ?? {};
    if (!id || !amount || !country_code || !user.id) return undefined;
    const content = { amount, remark: 'Payment to Karvellon' };
    const body = { action: 'payment', streamId: bookingId, transactionId: id, content };
    return presignPaymentTipping2C2PApi(body, user.id, country_code.toLowerCase());
  },
  report,
);

const presigns = createShared<{ payload?: unknown }>();

/**
 * Presigns the tip in the way in which the booking is paid. Its listener, the popup and the payment's
 * page may all ask for that; one that is presigned already says so. Gives whether it is presigned.
 */
export const presignPayment: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  const { vehicle } = getState();
  const tip = vehicle.vendorTipping.tipping_payment;
  if (tip?.status && !isUnsigned(tip, 'tip')) return true;
  const presign = getIsPayBy2c2p(vehicle)
    ? presignPaymentTipping2C2PAsyncThunk
    : presignPaymentTippingAsyncThunk;
  const { payload } = await presigns.join(() => dispatch(presign()), tip?.id);
  return Boolean(payload);
};

// Actions reach the logs, so the signed request stays out of the operation's argument.
const createAccount = createAppThunk(
  'VEHICLE/CREATE_PAYMENT_TIPPING_VA',
  (post: () => Promise<unknown>, { rejectWithValue }) => post().catch(rejectWithValue),
);

/** Has the bank open the tip's virtual account. */
export const createPaymentTippingAsyncThunk = (request: PresignedRequest) =>
  createAccount(() => postPresigned(request));

/** How the tip's payment stands. An empty id means the open booking. */
export const fetchTippingInfo = createBookingLoad('VEHICLE/FETCH_TIPPING_INFO', {
  idOf: (bookingId: Id) => bookingId,
  ask: async (_, { bookingId }) => (await getVendorTippingSetting(bookingId))?.object,
});

export const fetchTippingInstruction = createBookingLoad(TIPPING_INSTRUCTION.type, {
  ask: async (_, { getState }) =>
    fetchInstructionsOf(getState().vehicle.vendorTipping.tipping_payment),
  fail: reportStatus,
});
