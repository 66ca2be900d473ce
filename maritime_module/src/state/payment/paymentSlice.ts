import { logoutAction } from '@common/state/actions';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  detailLoaded,
  isAboutOpenBooking,
  paymentMethodUpdated,
} from '../bookingDetail/actionTypes';
import { clearData } from '../bookingDetail/bookingDetailSlice';
import { GENERATE_VIRTUAL_ACCOUNT_ID as GENERATE, GET_PAYMENT_INSTRUCTION } from './actionTypes';
import type { ConfirmationContent, GatewayAccount, PaymentState } from './types';

const accountAsked = createAction(`${GENERATE}/pending`);
const accountOpened = createAction<GatewayAccount | undefined>(`${GENERATE}/fulfilled`);
const accountRefused = createAction(`${GENERATE}/rejected`);
const instructionsAsked = createAction(
  `${GET_PAYMENT_INSTRUCTION}/pending`,
  (meta: { arg: string }) => ({ payload: undefined, meta }),
);
const instructionsLoaded = createAction<string[]>(`${GET_PAYMENT_INSTRUCTION}/fulfilled`);

const initialState: PaymentState = { paymentInstruction: [], requesting: false };

/** The bank transfer for the open booking. */
export const paymentSlice = createSlice({
  name: 'payment',
  initialState,
  reducers: {
    clearPaymentSession: () => initialState,
    renewPaymentSession: (state) => {
      delete state.confirmationContent;
    },
    setConfirmationContent: (state, { payload }: PayloadAction<ConfirmationContent>) => {
      state.confirmationContent = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(accountAsked, (state) => {
        state.requesting = true;
      })
      .addCase(accountOpened, (state, action) => {
        if (!isAboutOpenBooking(action)) return;
        state.requesting = false;
        const account = action.payload;
        if (!account) return;
        state.confirmationContent = {
          virtualAccountNumber: account.payment_number,
          paymentAmount: account.payment_amount,
          paymentInfo: account.payment_info,
          customerName: account.customer_name,
          bankCode: account.bank_code,
          referalNumber: account.reference_number,
        };
      })
      .addCase(accountRefused, (state, action) => {
        if (!isAboutOpenBooking(action)) return;
        state.requesting = false;
        delete state.confirmationContent;
      })
      // The steps spell out their account's number, so they must not outlast it.
      .addCase(instructionsAsked, (state, { meta }) => {
        if (state.instructedAccount !== meta.arg) state.paymentInstruction = [];
        state.instructedAccount = meta.arg;
      })
      .addCase(instructionsLoaded, (state, action) => {
        if (isAboutOpenBooking(action)) state.paymentInstruction = action.payload;
      })
      // Another one may have been opened elsewhere, for another bank or price.
      .addCase(detailLoaded, (state, action) => {
        const { currentVirtualAccountNumber: number, currentPaymentAmount: amount } =
          action.payload.detail ?? {};
        const own = state.confirmationContent;
        const isOwn = number === own?.virtualAccountNumber && amount === own?.paymentAmount;
        if (number && amount && !isOwn && isAboutOpenBooking(action)) {
          delete state.confirmationContent;
        }
      })
      // The account, and the steps that name it, were the other bank's.
      .addCase(paymentMethodUpdated, (state, action) =>
        isAboutOpenBooking(action) ? { ...initialState, requesting: state.requesting } : state,
      )
      .addCase(clearData, () => initialState)
      .addCase(logoutAction, () => initialState),
});

export const { clearPaymentSession, renewPaymentSession, setConfirmationContent } =
  paymentSlice.actions;
