// Apart from the slice, so that the operations to which it reacts can send them.
import type { Id } from '@common/state/types';
import { createAction } from '@reduxjs/toolkit';
import type { SubAccountTag } from '@vehicle/core/types';
import type {
  BookingPaymentRecord,
  Dispute,
  ReimbursementInfoRecord,
  ReimbursementSummary,
  SearchTimeouts,
  UnreadChatCounts,
  VirtualAccountInstruction,
} from './types';

export const clearBooking = createAction('vehicle/booking/clearBooking');
export const setFollowToken = createAction<string>('vehicle/booking/setFollowToken');
export const setFirebaseData = createAction<SearchTimeouts>('vehicle/booking/setFirebaseData');
export const setTabIndex = createAction<number>('vehicle/booking/setTabIndex');
export const setForceReload = createAction<boolean>('vehicle/booking/setForceReload');

export const setNeedPayMore = createAction<boolean>('vehicle/booking/setNeedPayMore');
/** An edit has been submitted, and waits for this payment. */
export const setQuotePayment = createAction<BookingPaymentRecord>(
  'vehicle/booking/setQuotePayment',
);
export const clearQuotePayment = createAction('vehicle/booking/clearQuotePayment');
/** Of the edit's payment when there is one, else of the booking's. */
export const updatePaymentStatus = createAction<string>('vehicle/booking/updatePaymentStatus');

export const setNeedConfirmation = createAction<boolean>('vehicle/booking/setNeedConfirmation');
export const hideReimbursement = createAction('vehicle/booking/hideReimbursement');
export const onDisputeReimbursement = createAction<Dispute>(
  'vehicle/booking/onDisputeReimbursement',
);
export const updateFreeFeeReimbursement = createAction<number>(
  'vehicle/booking/updateFreeFeeReimbursement',
);

export const setTotalUnread = createAction<number>('vehicle/booking/setTotalUnread');
export const setfleetAndDriverMsg = createAction<unknown>('vehicle/booking/setfleetAndDriverMsg');
/** The host sends this one by its type. */
export const updateUnreadMessages = createAction<UnreadChatCounts | null | undefined>(
  'VEHICLE/UPDATE_CHAT_UNREAD/NUMBER_OF_UNREAD',
);

/** An operation of a feature, which the slice may not import: known by its type and its result. */
const operation = <Result>(type: string) => ({
  type,
  fulfilled: createAction(`${type}/fulfilled`, (payload: Result, bookingId?: Id) => ({
    payload,
    meta: { bookingId },
  })),
});

export const CANCEL_CHECK = operation<{ payment_refund_fee?: number | null } | null | undefined>(
  'VEHICLE/ON_CANCEL_BUTTON_PRESSED',
);
export const TAG_UPDATE = operation<SubAccountTag>('VEHICLE/UPDATE_SUB_ACCOUNT_TAG');
export const TAG_REMOVAL = operation<unknown>('VEHICLE/DELETE_SUB_ACCOUNT');
export const TIPPING_INSTRUCTION = operation<VirtualAccountInstruction | null>(
  'VEHICLE/FETCH_TIPPING_INSTRUCTION',
);
export const REIMBURSEMENT_INFO = operation<
  | { reimbursement: ReimbursementInfoRecord; summaryReimbursement?: ReimbursementSummary }
  | undefined
>('VEHICLE/FETCH_REIMBURSEMENT_INFO');
