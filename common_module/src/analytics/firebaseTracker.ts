/*
 * Sends booking events through the native bridge, tagged 'firebase'. Tracker methods pick a name
 * from the event table and hand it to `send`, which supplies an empty record when an event has no
 * data.
 */
import { NativeFunction } from '@common/host/NativeFunction';
import type { EventData } from './events';

export const FIREBASE_TRACKER_EVENT = {
  CREATE_NEW_BOOKING: 'create_new_booking',
  SELECT_FTL_FRONT_PAGE: 'select_ftl_front_page',
  STEP_1_TO_STEP_2_SUCCESS: 'step_1_to_step_2_success',
  STEP_2_TO_STEP_3_SUCCESS: 'step_2_to_step_3_success',
} as const;

const CURRENCIES: Record<string, string | undefined> = { VN: 'VND', PH: 'PHP', TH: 'THB' };

const send = (eventName: string, data: EventData = {}) =>
  NativeFunction.trackMoengageEvent(eventName, data, 'firebase');

type NewBooking = {
  booking_id?: unknown;
  booking_price?: unknown;
  vehicle_type_name?: string;
  vehicle_type_id?: unknown;
  country_code: string;
};

export const FirebaseTracker = {
  // The country code is split off and isn't sent: it only selects the currency. 'th' is
  // upper-cased to 'TH' and gives 'THB', while a code outside the table, such as '', falls back to
  // 'IDR'.
  trackCreateNewBooking: ({ country_code, ...booking }: NewBooking) =>
    send(FIREBASE_TRACKER_EVENT.CREATE_NEW_BOOKING, {
      ...booking,
      price_currency: CURRENCIES[country_code.toUpperCase()] ?? 'IDR',
    }),
  trackSelectFTLFrontPage: () => send(FIREBASE_TRACKER_EVENT.SELECT_FTL_FRONT_PAGE),
  trackingStep1ToStep2Success: () => send(FIREBASE_TRACKER_EVENT.STEP_1_TO_STEP_2_SUCCESS),
  trackingStep2ToStep3Success: () => send(FIREBASE_TRACKER_EVENT.STEP_2_TO_STEP_3_SUCCESS),
};
