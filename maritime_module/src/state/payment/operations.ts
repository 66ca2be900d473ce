import { answer } from '@common/api/read';
import { createUuid } from '@common/platform/uuid';
import type { AppDispatch, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { ADDITIONAL_PAYMENT, MARITIME_COUNTRY } from '../../core/constants';
import type { Answered } from '../bookingDetail/actionTypes';
import { createVAApi } from '../bookingDetail/api';
import { setIsExistedVirtualAccount } from '../bookingDetail/bookingDetailSlice';
import {
  answered,
  beginWork,
  createLoad,
  latestDetail,
  type Work,
} from '../bookingDetail/operations/bookingThunks';
import { bankOf } from '../bookingDetail/rules/progress';
import type { LclBookingDetail } from '../bookingDetail/types';
import { GENERATE_VIRTUAL_ACCOUNT_ID, GET_PAYMENT_INSTRUCTION } from './actionTypes';
import { gatewayReply } from './answers';
import { generateVirtualAccountIdApi, getPaymentInstructionApi, postToGateway } from './api';
import type { GatewayAccount, VaPresignRequest } from './types';

export const HTML_RESPONSE_REJECTION = 'HTML_RESPONSE_REJECTION';
const NOT_CREATED = 'Failed to create va';

const bankCodeOf = (booking: LclBookingDetail) => bankOf(booking)?.bankCode ?? '';

const presignRequest = ({ booking, getState }: Work, isPartialPaid?: boolean): VaPresignRequest => {
  const { user, maritime } = getState();
  const { totalPrice, totalPaid } = booking.detail ?? {};
  const number = booking.providerRelation?.bookingNumber ?? '';
  return {
    customerId: user.id,
    countryCode: maritime.app.country_code || MARITIME_COUNTRY,
    bookingId: booking.id ?? '',
    amount: (Number(totalPrice) || 0) - (Number(totalPaid) || 0),
    bankCode: bankCodeOf(booking),
    customerName: encodeURIComponent(user.name ?? ''),
    paymentInfo: `${isPartialPaid ? 'Add' : 'Payment'}-${number}`,
    transactionId: createUuid().slice(0, 16),
  };
};

const chargesOf = ({ detail }: LclBookingDetail) =>
  (detail?.additionalServices ?? []).flatMap((charge) =>
    charge?.status === ADDITIONAL_PAYMENT.CONFIRMED ? (charge.id ?? []) : [],
  );

/** Fails with a bare text only when that is the gateway's rejection page. */
const openAccount = async (work: Work, isPartialPaid?: boolean): Promise<GatewayAccount> => {
  const request = presignRequest(work, isPartialPaid);
  const reply = await postToGateway(await generateVirtualAccountIdApi(request));
  if (typeof reply === 'string' && reply.includes('html')) throw reply;
  const account =
    typeof reply === 'string' ? undefined : answer('sea account', gatewayReply)(reply)?.data?.[0];
  if (!account?.payment_number) throw new Error(NOT_CREATED);

  await createVAApi(request.bookingId, {
    transactionId: request.transactionId,
    virtualAccountNumber: account.payment_number,
    paymentAmount: account.payment_amount,
    bankName: account.bank_name,
    customerName: account.customer_name,
    paymentInfo: account.payment_info,
    expireAt: account.expire_on,
    additionalServiceIds: chargesOf(work.booking),
  }).catch(() => {
    throw new Error(NOT_CREATED);
  });
  latestDetail.cancel();
  return account;
};

const atBank = createShared<GatewayAccount>();
const forBooking = createShared<GatewayAccount>();

/** A second call shares the account that is being opened. After a change of bank it waits its turn. */
const openOneAccount = (work: Work, isPartialPaid?: boolean) => {
  const { booking } = work;
  const open = () => openAccount(work, isPartialPaid);
  return atBank.join(
    () => forBooking.queue(open, booking.id),
    `${booking.id} ${bankCodeOf(booking)}`,
  );
};

type Generation = {
  /** With the second argument, the first is the page with which the gateway has refused. */
  onFailure?: (failure: unknown, kind?: typeof HTML_RESPONSE_REJECTION) => void;
  isPartialPaid?: boolean;
};

/** Opens an account at the booking's bank for what is left to pay, and registers it with the booking. */
export const generateVirtualAccountId = createAsyncThunk<
  GatewayAccount | undefined,
  Generation,
  {
    state: RootState;
    dispatch: AppDispatch;
    rejectValue: null;
    fulfilledMeta: Answered;
    rejectedMeta: Answered;
  }
>(GENERATE_VIRTUAL_ACCOUNT_ID, async ({ onFailure, isPartialPaid }, thunk) => {
  const work = beginWork(thunk);
  const { booking, dispatch, getState, isOpen } = work;
  const isWanted = () =>
    isOpen() && bankCodeOf(booking) === bankCodeOf(getState().maritime.bookingDetail);
  try {
    const account = await openOneAccount(work, isPartialPaid);
    if (isWanted()) dispatch(setIsExistedVirtualAccount(true));
    return thunk.fulfillWithValue(isWanted() ? account : undefined, answered(work));
  } catch (failure) {
    // The caller leaves its screen on a failure, which by now may show another booking or bank.
    if (isWanted()) {
      if (typeof failure === 'string') onFailure?.(failure, HTML_RESPONSE_REJECTION);
      else onFailure?.(failure);
    }
    return thunk.rejectWithValue(null, answered(work));
  }
});

export const getPaymentInstruction = createLoad<string[], string>(
  GET_PAYMENT_INSTRUCTION,
  async (accountNumber, { booking, getState }) => {
    try {
      const bankCode = bankCodeOf(booking);
      if (!bankCode) throw 'Invalid payment method';
      const sections = await getPaymentInstructionApi(accountNumber, bankCode);
      if (bankCode !== bankCodeOf(getState().maritime.bookingDetail))
        throw 'Invalid payment method';
      return Array.isArray(sections) ? sections.filter((text) => typeof text === 'string') : [];
    } catch (failure) {
      console.log(failure);
      throw failure;
    }
  },
);
