/*
 * Opens virtual accounts and loads the steps for paying into them. An opening runs in a fixed
 * order: presign at the service, post to the gateway, check the reply, then register the account
 * with the booking. Openings for one booking are queued, and the payment slice takes the outcome
 * only if it belongs to the latest request.
 */
import { answer } from '@common/api/read';
import { createUuid } from '@common/platform/uuid';
import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { ADDITIONAL_PAYMENT, MARITIME_COUNTRY } from '@maritime/core/constants';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { createVAApi } from '../bookingDetail/api';
import { setIsExistedVirtualAccount } from '../bookingDetail/bookingDetailSlice';
import { bankOf } from '../bookingDetail/rules/progress';
import type { LclBookingDetail } from '../bookingDetail/types';
import { GENERATE_VIRTUAL_ACCOUNT_ID, GET_PAYMENT_INSTRUCTION } from './actionTypes';
import { gatewayReply } from './answers';
import { generateVirtualAccountIdApi, getPaymentInstructionApi, postToGateway } from './api';
import type { GatewayAccount, VaPresignRequest } from './types';

export const HTML_RESPONSE_REJECTION = 'HTML_RESPONSE_REJECTION';
const NOT_CREATED = 'Failed to create va';

const bankCodeOf = (booking: LclBookingDetail) => bankOf(booking)?.bankCode ?? '';

const presignRequest = (
  { user, maritime }: RootState,
  isPartialPaid?: boolean,
): VaPresignRequest => {
  const booking = maritime.bookingDetail;
  const { totalPrice, totalPaid } = booking.detail ?? {};
  const number = booking.providerRelation?.bookingNumber ?? '';
  // The amount is what is left to pay: a price of 150000 with 50000 paid asks for 100000, and a
  // missing or unreadable figure counts as 0. The transaction id is the first 16 characters of a
  // UUID and is used again when the account is registered, so it must be made once per opening.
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

/**
 * Picks the ids of the confirmed charges. A charge without an id yields an empty list, which
 * flatMap drops.
 */
const chargesOf = ({ detail }: LclBookingDetail) =>
  (detail?.additionalServices ?? []).flatMap((charge) =>
    charge?.status === ADDITIONAL_PAYMENT.CONFIRMED ? (charge.id ?? []) : [],
  );

/** Fails with a bare text only when that is the gateway's rejection page. */
const openAccount = async (state: RootState, isPartialPaid?: boolean): Promise<GatewayAccount> => {
  // Everything below works on the state as it was when the caller asked, so a booking opened
  // meanwhile cannot mix into this one.
  const booking = state.maritime.bookingDetail;
  const request = presignRequest(state, isPartialPaid);
  const reply = await postToGateway(await generateVirtualAccountIdApi(request));
  // The string is thrown as it is, because the thunk tells the rejection page from other failures
  // by its type. Any other string leaves the account undefined and ends in the error below.
  if (typeof reply === 'string' && reply.includes('html')) throw reply;
  const account =
    typeof reply === 'string' ? undefined : answer('sea account', gatewayReply)(reply)?.data?.[0];
  if (!account?.payment_number) throw new Error(NOT_CREATED);

  // Awaited before the account is returned: one that the booking does not know of counts as not
  // created.
  await createVAApi(request.bookingId, {
    transactionId: request.transactionId,
    virtualAccountNumber: account.payment_number,
    paymentAmount: account.payment_amount,
    bankName: account.bank_name,
    customerName: account.customer_name,
    paymentInfo: account.payment_info,
    expireAt: account.expire_on,
    additionalServiceIds: chargesOf(booking),
  }).catch(() => {
    throw new Error(NOT_CREATED);
  });
  return account;
};

const openings = createShared<{ bankCode: string; account: GatewayAccount }>();

/** One at a time for a booking: whoever comes while it is opened gets it, unless the bank changed. */
const openOneAccount = async (state: RootState, isPartialPaid?: boolean) => {
  const booking = state.maritime.bookingDetail;
  const bankCode = bankCodeOf(booking);
  // With banks A, A, B asked in a row, the first opens an account, the second gets that same one,
  // and the third waits and then opens its own at B.
  const opening = await openings.queue(
    async (previous) =>
      previous?.bankCode === bankCode
        ? previous
        : { bankCode, account: await openAccount(state, isPartialPaid) },
    booking.id,
  );
  return opening.account;
};

type Generation = {
  /** With the second argument, the first is the page with which the gateway has refused. */
  onFailure?: (failure: unknown, kind?: typeof HTML_RESPONSE_REJECTION) => void;
  isPartialPaid?: boolean;
};

/** Opens an account at the booking's bank for what is left to pay, and registers it with the booking. */
export const generateVirtualAccountId = createAsyncThunk<
  GatewayAccount,
  Generation,
  { state: RootState; rejectValue: null }
>(
  GENERATE_VIRTUAL_ACCOUNT_ID,
  async ({ onFailure, isPartialPaid }, { dispatch, getState, requestId, rejectWithValue }) => {
    try {
      const account = await openOneAccount(getState(), isPartialPaid);
      // The id differs once a newer request has started or the session was cleared, for instance
      // by opening another booking. The flag would then land on the wrong booking.
      if (getState().maritime.payment.requestId === requestId) {
        dispatch(setIsExistedVirtualAccount(true));
      }
      return account;
    } catch (failure) {
      if (typeof failure === 'string') onFailure?.(failure, HTML_RESPONSE_REJECTION);
      else onFailure?.(failure);
      // The failure itself goes to onFailure alone; the store only learns that the request was
      // refused.
      return rejectWithValue(null);
    }
  },
);

export const getPaymentInstruction = createAppThunk<string[], string>(
  GET_PAYMENT_INSTRUCTION,
  async (accountNumber, { getState, rejectWithValue }) => {
    try {
      const bankCode = bankCodeOf(getState().maritime.bookingDetail);
      // Caught just below, so no request goes out without a bank.
      if (!bankCode) throw 'Invalid payment method';
      const sections = await getPaymentInstructionApi(accountNumber, bankCode);
      // A reply that is no list gives no steps, and entries that are not text are dropped: ['a',
      // null, 'b'] becomes ['a', 'b'].
      return Array.isArray(sections) ? sections.filter((text) => typeof text === 'string') : [];
    } catch (failure) {
      console.log(failure);
      return rejectWithValue(failure as ApiError);
    }
  },
);
