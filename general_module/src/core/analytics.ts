/*
 * Reports what the user does in bookings, the wallet and notifications as named events with
 * properties. Every function here ends in `track`, which hands the event to the host bridge;
 * nothing is awaited or returned for the caller to check. Functions that need no more than the
 * product are made by `byProduct`, and the others put their properties together themselves.
 */
import type { Id } from '@common/state/types';
import { MOENGAGE_EVT, MOENGAGE_VALUE, type MoengageEvent } from './events';
import { GeneralHostBridge } from './GeneralHostBridge';
import type { Product } from './types';

/**
 * The one way out to the host, so a change for all events belongs here.
 */
const track = (event: MoengageEvent, properties?: Record<string, unknown>) =>
  GeneralHostBridge.trackMoengageEvent(event, properties);

/**
 * Fixes the event now and takes the product later: `trackingSelectProgressBtn('LCL')` sends its
 * event with `{ Product: 'LCL' }`.
 */
const byProduct = (event: MoengageEvent) => (product: Product) =>
  track(event, { Product: product });

/**
 * The position is the tab's number: 0 ongoing, 1 past, 2 saved. A new tab in between has to be
 * added at the same place here.
 */
const TAB_EVENTS = [
  MOENGAGE_EVT.SELECT_ONGOING_TAB_ON_MY_BOOKINGS,
  MOENGAGE_EVT.SELECT_PAST_TAB_ON_MY_BOOKINGS,
  MOENGAGE_EVT.SELECT_SAVED_TAB_ON_MY_BOOKINGS,
];

type CustomerId = Id | null | undefined;

export const GeneralTracking = {
  trackingSelectMyBookingTab: (tab: number) => {
    // A number beyond the list, such as 3, finds no event, and nothing is sent.
    const event = TAB_EVENTS[tab];
    if (event) track(event);
  },
  // The two checks are independent: a filter with both a date range and the option 'booking_id'
  // sends two events, and one with neither sends none.
  trackingFilterBookings: (
    filter?: { option?: string | null; dateRange?: object | null } | null,
  ) => {
    const event = MOENGAGE_EVT.FILTER_BOOKINGS_ON_MY_BOOKINGS;
    if (filter?.dateRange) track(event, { Type: MOENGAGE_VALUE.SELECT_DATES });
    if (filter?.option === 'booking_id') track(event, { Type: MOENGAGE_VALUE.BOOKING_ID });
  },
  // A missing id is sent as an empty text, while an id of 0 stays, because `??` replaces only null
  // and undefined.
  trackingSelectDuplicateBtn: (bookingId: Id | null | undefined, product: Product) =>
    track(MOENGAGE_EVT.SELECT_DUPLICATE_ON_MY_BOOKINGS, {
      'From Booking ID': bookingId ?? '',
      Product: product,
    }),
  trackingSelectProgressBtn: byProduct(MOENGAGE_EVT.SELECT_PROGRESS_ON_MY_BOOKINGS),
  trackingSelectDetailsBtn: byProduct(MOENGAGE_EVT.SELECT_DETAILS_ON_MY_BOOKINGS),
  // Not made by `byProduct`, as this event also names the screen.
  trackingPayForBooking: (product: Product) =>
    track(MOENGAGE_EVT.PAY_FOR_BOOKING_BUTTON_CLICK, { Product: product, Screen: 'My Bookings' }),
  trackingSelectBookingCard: byProduct(MOENGAGE_EVT.SELECT_BOOKING_CARD_ON_MY_BOOKINGS),
  trackingSelectReimbursement: byProduct(MOENGAGE_EVT.SELECT_REIMBURSEMENT_ON_MY_BOOKINGS),
  trackingCopyBookingID: byProduct(MOENGAGE_EVT.SELECT_COPY_BOOKING_ID_ON_MY_BOOKINGS),
  // Only calls know a depot admin; the chat below is with a driver or a fleet.
  trackingCallOnMyBookings: (product: Product, type: 'Driver' | 'Fleet' | 'Depot Admin') =>
    track(MOENGAGE_EVT.SELECT_CALL_ON_MY_BOOKINGS, { Product: product, 'Call Type': type }),
  trackingChatOnMyBookings: (product: Product, type: 'Driver' | 'Fleet') =>
    track(MOENGAGE_EVT.SELECT_CHAT_ON_MY_BOOKINGS, { Product: product, 'Chat Type': type }),

  trackOpenWalletDetail: () => track(MOENGAGE_EVT.WALLET_FEATURE_OPENDED),
  // Here and in the next two, a missing customer id is passed on as it is, without a replacement.
  trackWalletDetailClickAddFund: (customerId: CustomerId) =>
    track(MOENGAGE_EVT.WALLET_ADD_FUND, { customer_id: customerId }),
  // The price goes out in the form it came in, number or text, so the caller decides on its
  // format.
  trackWalletAddFundConfirm: (customerId: CustomerId, price?: number | string | null) =>
    track(MOENGAGE_EVT.WALLET_ADD_FUND_CONFIRM, { customer_id: customerId, af_price: price }),
  trackWalletAddFundFail: (
    customerId: CustomerId,
    transactionId?: Id | null,
    amount?: number | string | null,
    currency?: string | null,
  ) =>
    track(MOENGAGE_EVT.WALLET_ADD_FUND_FAIL, {
      customer_id: customerId,
      'Transaction ID': transactionId,
      Amount: amount,
      Currency: currency,
    }),
  trackOpenWalletDepositPopup: () => track(MOENGAGE_EVT.WALLET_BANK_DEPOSIT_OPENED),
  trackOpenWalletOnlineTopupPopup: () => track(MOENGAGE_EVT.WALLET_ONLINE_TOPUP_OPENED),

  trackingSelectNotificationTab: (tabName?: string | null) =>
    track(MOENGAGE_EVT.NOTIFICATION_TAB_CLICKED, { 'Tab name': tabName }),
  // Both texts are those the caller hands over. If they are translated, the same button is
  // reported under several names.
  trackingNotificationCTAButtonClicked: (title?: string | null, label?: string | null) =>
    track(MOENGAGE_EVT.NOTIFICATIONS_CTA_BUTTON_CLICKED, {
      'Notification Title': title,
      'Button content': label,
    }),
};
