/*
 * Holds the account opened in this visit, its payment steps and whether a request is running.
 * Outcomes of the thunks are matched by action type and let in by key: the request id for an
 * account, the account number for steps. Events of the booking, such as a reload, a new bank or a
 * logout, remove what no longer fits.
 */
import { logoutAction } from '@common/state/actions';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { detailLoaded, paymentMethodUpdated } from '../bookingDetail/actionTypes';
import { clearData } from '../bookingDetail/bookingDetailSlice';
import { GENERATE_VIRTUAL_ACCOUNT_ID as GENERATE, GET_PAYMENT_INSTRUCTION } from './actionTypes';
import type { ConfirmationContent, GatewayAccount, PaymentState } from './types';

type Asked<Arg> = { requestId: string; arg: Arg };
/**
 * Builds a typed action creator for a thunk's action type, so that reducers know its payload and
 * meta without importing the thunk.
 */
const outcome = <Result, Arg = unknown>(type: string) =>
  createAction(type, (payload: Result, meta: Asked<Arg>) => ({ payload, meta }));

const accountAsked = outcome<undefined>(`${GENERATE}/pending`);
const accountOpened = outcome<GatewayAccount>(`${GENERATE}/fulfilled`);
const accountRefused = outcome<null>(`${GENERATE}/rejected`);
const instructionsAsked = outcome<undefined, string>(`${GET_PAYMENT_INSTRUCTION}/pending`);
const instructionsLoaded = outcome<string[], string>(`${GET_PAYMENT_INSTRUCTION}/fulfilled`);

const initialState: PaymentState = { paymentInstruction: [], requesting: false };

/** The bank transfer for the open booking. */
export const paymentSlice = createSlice({
  name: 'payment',
  initialState,
  reducers: {
    // This also forgets the request id and the instructed account, so answers still on their way
    // match nothing and are ignored.
    clearPaymentSession: () => initialState,
    // Only the account goes. The request id stays, so an opening under way can still deliver its
    // result.
    renewPaymentSession: (state) => {
      delete state.confirmationContent;
    },
    setConfirmationContent: (state, { payload }: PayloadAction<ConfirmationContent>) => {
      state.confirmationContent = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(accountAsked, (state, { meta }) => {
        state.requesting = true;
        // The latest request wins. If r2 starts before r1 has answered, r1's outcome is ignored
        // and requesting stays true until r2 ends.
        state.requestId = meta.requestId;
      })
      .addCase(accountOpened, (state, { payload: account, meta }) => {
        if (meta.requestId !== state.requestId) return;
        state.requesting = false;
        state.confirmationContent = {
          virtualAccountNumber: account.payment_number,
          paymentAmount: account.payment_amount,
          paymentInfo: account.payment_info,
          customerName: account.customer_name,
          bankCode: account.bank_code,
          referalNumber: account.reference_number,
        };
      })
      .addCase(accountRefused, (state, { meta }) => {
        if (meta.requestId !== state.requestId) return;
        state.requesting = false;
        // A refused request also takes away an account opened earlier in the visit.
        delete state.confirmationContent;
      })
      // The steps spell out their account's number, so they must not outlast it.
      .addCase(instructionsAsked, (state, { meta }) => {
        // Asking again for the same account keeps its steps in place until the new ones arrive.
        if (state.instructedAccount !== meta.arg) state.paymentInstruction = [];
        state.instructedAccount = meta.arg;
      })
      .addCase(instructionsLoaded, (state, { payload, meta }) => {
        // Steps for an account that is no longer the one asked for are dropped.
        if (state.instructedAccount === meta.arg) state.paymentInstruction = payload;
      })
      // Another one may have been opened elsewhere, for another bank or price.
      .addCase(detailLoaded, (state, { payload, meta }) => {
        const { currentVirtualAccountNumber: number, currentPaymentAmount: amount } =
          payload.detail ?? {};
        const own = state.confirmationContent;
        const isOwn = number === own?.virtualAccountNumber && amount === own?.paymentAmount;
        // Number and amount must both match. An opened 8808 for 98000 is dropped when the booking
        // comes with 8808 for 120000, and the selectors then show the stored one. A booking
        // lacking either value drops nothing, nor does one that is not open.
        if (number && amount && !isOwn && meta.isOpen) delete state.confirmationContent;
      })
      // The account, and the steps that name it, were the other bank's.
      .addCase(paymentMethodUpdated, (state, { meta }) => (meta.isOpen ? initialState : state))
      .addCase(clearData, () => initialState)
      .addCase(logoutAction, () => initialState),
});

export const { clearPaymentSession, renewPaymentSession, setConfirmationContent } =
  paymentSlice.actions;
