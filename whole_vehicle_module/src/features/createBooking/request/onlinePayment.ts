/*
 * Checks the chosen online payment method with the gateway and, once a booking exists, asks for
 * its payment to be presigned. The check resolves to a PAYMENT_VALIDATION outcome that tells the
 * caller how to go on, and rejects only when the request itself fails. The two presign thunks take
 * the booking id and the payment from their argument, so the booking has to be made first. They
 * share toRequest and differ in the content they add.
 */
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { PAYMENT_VALIDATION } from '@vehicle/core/enums';
import { handleError } from '@vehicle/core/errors';
import {
  type PresignPaymentRequest,
  presignPayment2c2pApi,
  presignPaymentVaApi,
  validPaymentMethodApi,
} from '../api';
import { COUNTRY_CODE } from '../state/enums';
import {
  checkNormalEdit,
  getPayment,
  getPriceRecord,
  isPaidOnline,
  type VehicleState,
} from '../state/selectors';
import type { PaymentToPresign } from '../state/types';

export type PaymentValidation = keyof typeof PAYMENT_VALIDATION;

/**
 * Only an explicit increase counts. Without a price record the answer is false, so an edit is then
 * treated as costing no more.
 */
const costsMore = (vehicle: VehicleState) =>
  getPriceRecord(vehicle)?.payment_changed_price_status === 'increase';

/**
 * The flags are compared with true and false exactly, so a missing answer isn't taken for a
 * refusal. For a new booking, valid fees and status mean paying, changed fees alone mean a new
 * price, a bad status alone means a gateway issue, and the rest, both false included, is an
 * unknown error.
 */
const judge = (
  vehicle: VehicleState,
  isValidPricing?: boolean | null,
  isValidStatus?: boolean | null,
): PaymentValidation => {
  const isEdit = checkNormalEdit(vehicle);
  const isValid = isValidPricing === true && isValidStatus === true;
  // An edit that costs no more has nothing to pay.
  if (isEdit && (isValid || !costsMore(vehicle))) {
    // This has to come first: it also lets through an edit whose check failed or gave no clear
    // answer, as long as its price hasn't risen.
    return PAYMENT_VALIDATION.CREATE_BOOKING_ONLINE_IN_EDIT_MODE;
  }
  if (isValid) return PAYMENT_VALIDATION.CREATE_BOOKING_ONLINE_PAYMENT;
  if (isValidPricing === false && isValidStatus === true) {
    // A new booking can be priced again at the new fees; an edit that costs more is told of a
    // gateway issue instead.
    return isEdit
      ? PAYMENT_VALIDATION.PAYMENT_GAYWAY_ISSUE_IN_EDIT_MODE
      : PAYMENT_VALIDATION.FORCE_REFRESH_PRICING;
  }
  return isValidPricing === true && isValidStatus === false
    ? PAYMENT_VALIDATION.PAYMENT_GAYWAY_ISSUE
    : PAYMENT_VALIDATION.UNKNOWN_ERROR;
};

/** Asks the gateway whether the chosen method still works, at the fees that were priced. */
export const validPaymentMethodThunk = createAppThunk<PaymentValidation, undefined>(
  'VEHICLE/VALID_PAYMENT_METHOD',
  async (_, { getState, rejectWithValue }) => {
    // The state is read once, before the request, so the reply is judged against the price that
    // was current when the gateway was asked.
    const { vehicle } = getState();
    const isEdit = checkNormalEdit(vehicle);
    const method = getPayment(vehicle);
    const { id, settings } = method ?? {};
    // An edited booking keeps its method, also when the gateway no longer lists it.
    const methodId = isEdit ? vehicle.createBooking.paymentMethodSelected : id;
    // Without a method id, or when nothing is paid online, the gateway isn't asked at all.
    if (!methodId || !isPaidOnline(vehicle)) {
      // Priced without its method, which the gateway has given up: nobody would pay what it adds.
      const isUnpayable = isEdit && methodId && !method && costsMore(vehicle);
      return isUnpayable
        ? PAYMENT_VALIDATION.PAYMENT_GAYWAY_ISSUE_IN_EDIT_MODE
        : PAYMENT_VALIDATION.CREATE_BOOKING_WITH_NO_PAYMENT;
    }
    try {
      // The settings are those of the method as it was priced, which lets the gateway notice
      // changed fees. For an edit whose method is no longer listed they are undefined, and only
      // the id and the edit flag say what is meant.
      const reply = await validPaymentMethodApi(methodId, {
        ceb: isEdit || undefined,
        minimumAmountValue: settings?.minimumAmountValue,
        allowChargeFee: settings?.allowChargeFee,
        serviceFeeType: settings?.serviceFeeType,
        serviceFeeValue: settings?.serviceFeeValue,
        minChargeValueForPercentType: settings?.minChargeValueForPercentType,
        maxChargeValueForPercentType: settings?.maxChargeValueForPercentType,
      });
      return judge(vehicle, reply?.isValidPricing, reply?.isValidStatus);
    } catch (error) {
      // The error is passed to handleError here and also rejected, so a caller that unwraps the
      // thunk receives it too.
      const { status, message } = error as ApiError;
      handleError(status, message);
      return rejectWithValue(error as ApiError);
    }
  },
);

/** Of an open booking the country is told: the form's is another one's. */
type Presign = { payment: PaymentToPresign; bookingId: Id; countryCode?: string | null };

/**
 * The amount is the payment's own, not the total that the form shows at that moment.
 */
const toRequest = (
  { payment, bookingId }: Presign,
  content: PresignPaymentRequest['content'],
): PresignPaymentRequest => ({
  action: 'payment',
  streamId: bookingId,
  transactionId: payment.id,
  content: { amount: payment.amount, ...content },
});

export const presignPaymentVA = createAppThunk(
  'VEHICLE/GET_PRESIGN_PAYMENT_VA',
  (presign: Presign, { getState, rejectWithValue }) => {
    const { user } = getState();
    // The booking id is part of the payment text: booking 12 gives "Payment-12".
    const request = toRequest(presign, {
      bankCode: presign.payment.bank_code,
      customerName: user.name,
      paymentInfo: `Payment-${presign.bookingId}`,
    });
    return presignPaymentVaApi(request, user.id ?? undefined).catch((error: ApiError) =>
      rejectWithValue(error),
    );
  },
);

export const presignPayment2c2p = createAppThunk(
  'VEHICLE/GET_PRESIGN_PAYMENT_2C2P',
  (presign: Presign, { getState, rejectWithValue }) => {
    const { user, vehicle } = getState();
    // The default stands in only for undefined. A caller that passes null says that the country is
    // unknown, and the form's country isn't used.
    const { countryCode = vehicle.firstStep.serviceSetting?.country_code } = presign;
    const country = countryCode?.toLowerCase() ?? '';
    const isThai = country === COUNTRY_CODE.TH_CODE.toLowerCase();
    const companyId = selectCompanyId({ user });
    // The company id and the account type go together or not at all; a customer without a company
    // sends neither.
    const request = toRequest(presign, {
      remark: isThai ? 'Payment to Karvellon' : 'Payment to 2C2P',
      ...(companyId !== undefined && { companyId, typeAccount: 'BP' }),
    });
    return presignPayment2c2pApi(request, user.id ?? undefined, country).catch((error: ApiError) =>
      rejectWithValue(error),
    );
  },
);
