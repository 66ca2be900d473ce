/*
 * Reports the customer's steps through booking, map and funds to AppsFlyer by way of the native
 * side. A function of `AppFlyerUtils` is made once from a key of the event table; when called, it
 * looks up the name and passes it to `send`. Nothing is stored or queued here.
 */
import { NativeFunction } from '@common/host/NativeFunction';
import type { EventData } from './events';

/**
 * The values are what gets reported, so changing one starts a different event, while a key can be
 * renamed freely along with its uses. `as const` keeps the names as literal types.
 */
export const APPFLYER_EVENTS = {
  ADD_DROP_OFF_PRESS: 'AddDropoffPress',
  BOOKING1_IMMEDIATE_PRESS: 'Booking1_ImmediatePress',
  BOOKING1_NEXT_PRESS: 'Booking1_NextPress',
  BOOKING1_ROUTE_PRESS: 'Booking1_RoutePress',
  BOOKING1_SCHEDULED_PRESS: 'Booking1_ScheduledPress',
  BOOKING2_SERVICE_PRESS: 'Booking2_ServicePress',
  BOOKING2_SERVICE_SHOWS_UP: 'Booking2_ServiceShowsUp',
  BOOKING3_CONFIRM_PRESS: 'Booking3_ConfirmPress',
  BOOKING3_CONFIRM_PRESS_BEFORE_SIGNED_IN: 'Booking3_ConfirmPressBeforeSignedIn',
  BOOKING3_CONFIRM_PRESS_FAILED: 'Booking3_ConfirmPressFailed',
  BOOKING3_CONFIRM_SHOWS_UP: 'Booking3_ConfirmShowsUp',
  DROPOFF_PRESS: 'DropoffPress',
  MAP_SHOWS_UP: 'MapShowsUp',
  PICKUP_PRESS: 'PickupPress',
  SEARCH_DRIVER_BY_REFERRAL_ID_CLICK: 'SearchDriverByReferralID_Click',
  CANCEL_BOOKING_PRESS_AFTER_DRIVER_ACCEPT: 'CancelBookingPressAfterDriverAccept',
  CANCEL_BOOKING_PRESS_BEFORE_DRIVER_ACCEPT: 'CancelBookingPressBeforeDriverAccept',
  DRIVER_FOUND: 'DriverFound',
  LOCATING_DRIVER: 'LocatingDriver',
  RATING_DRIVER_SUBMIT: 'RatingDriverSubmit',
  SIGN_OUT: 'SignOut',
  ADD_FUNDS_PRESS: 'Add_Funds_Press',
  ADD_FUNDS_CONFIRM: 'Add_Funds_Confirm',
} as const;

/**
 * The native method is shared, whatever its name says; the third argument marks the event as one
 * for AppsFlyer.
 */
const send = (eventName: string, data: EventData) =>
  NativeFunction.trackMoengageEvent(eventName, data, 'appsflyer');
/**
 * The first call fixes the event and the second sends it: `event('PICKUP_PRESS')(data)` reports
 * 'PickupPress' with that data. A key missing from the table doesn't compile.
 */
const event = (key: keyof typeof APPFLYER_EVENTS) => (data: EventData) =>
  send(APPFLYER_EVENTS[key], data);
/**
 * Sends an empty object and ignores what it is called with, so such a function can serve directly
 * as a press handler without the press event ending up in the data.
 */
const bareEvent = (key: keyof typeof APPFLYER_EVENTS) => () => send(APPFLYER_EVENTS[key], {});

export const AppFlyerUtils = {
  trackAddDropOffPress: event('ADD_DROP_OFF_PRESS'),
  trackBooking1ImmediatePress: bareEvent('BOOKING1_IMMEDIATE_PRESS'),
  trackBooking1NextPress: event('BOOKING1_NEXT_PRESS'),
  trackBooking1RoutePress: event('BOOKING1_ROUTE_PRESS'),
  trackBooking1ScheduledPress: event('BOOKING1_SCHEDULED_PRESS'),
  trackBooking2ServicePress: event('BOOKING2_SERVICE_PRESS'),
  trackBooking2ServiceShowsUp: event('BOOKING2_SERVICE_SHOWS_UP'),
  trackBooking3ConfirmPress: event('BOOKING3_CONFIRM_PRESS'),
  trackBooking3ConfirmPressBeforeSignedIn: event('BOOKING3_CONFIRM_PRESS_BEFORE_SIGNED_IN'),
  trackBooking3ConfirmPressFailed: event('BOOKING3_CONFIRM_PRESS_FAILED'),
  trackBooking3ConfirmShowsUp: bareEvent('BOOKING3_CONFIRM_SHOWS_UP'),
  trackDropoffPress: event('DROPOFF_PRESS'),
  trackMapShowsUp: event('MAP_SHOWS_UP'),
  trackPickupPress: event('PICKUP_PRESS'),
  trackSearchDriverByReferralIdClick: event('SEARCH_DRIVER_BY_REFERRAL_ID_CLICK'),
  trackCancelBookingPressAfterDriverAccept: event('CANCEL_BOOKING_PRESS_AFTER_DRIVER_ACCEPT'),
  trackCancelBookingPressBeforeDriverAccept: event('CANCEL_BOOKING_PRESS_BEFORE_DRIVER_ACCEPT'),
  trackDriverFound: event('DRIVER_FOUND'),
  trackRatingDriverSubmit: event('RATING_DRIVER_SUBMIT'),
  trackFundsPress: event('ADD_FUNDS_PRESS'),
  trackFundsConfirm: event('ADD_FUNDS_CONFIRM'),
};
