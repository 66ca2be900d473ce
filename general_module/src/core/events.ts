/**
 * Holds the event names and fixed values used for tracking, as literal texts. Code refers to the
 * keys, and the texts are free to differ from them: WALLET_ADD_FUND stands for 'Add_Funds_Press'.
 * Changing a text therefore changes the event name for whoever uses the key, though nothing fails
 * to compile.
 */
export const MOENGAGE_EVT = {
  SELECT_LOCATION_FIELD: 'Select Location Field',
  SELECT_ONGOING_TAB_ON_MY_BOOKINGS: 'Select Ongoing Tab On My Bookings',
  SELECT_PAST_TAB_ON_MY_BOOKINGS: 'Select Past Tab On My Bookings',
  SELECT_SAVED_TAB_ON_MY_BOOKINGS: 'Select Saved Tab On My Bookings',
  FILTER_BOOKINGS_ON_MY_BOOKINGS: 'Filter Bookings On My Bookings',
  SELECT_DUPLICATE_ON_MY_BOOKINGS: 'Select Duplicate On My Bookings',
  SELECT_PROGRESS_ON_MY_BOOKINGS: 'Select Progress On My Bookings',
  SELECT_DETAILS_ON_MY_BOOKINGS: 'Select Details On My Bookings',
  PAY_FOR_BOOKING_BUTTON_CLICK: 'Pay For Booking Button Click',
  SELECT_BOOKING_CARD_ON_MY_BOOKINGS: 'Select Booking Card On My Bookings',
  SELECT_REIMBURSEMENT_ON_MY_BOOKINGS: 'Select Reimbursement On My Bookings',
  SELECT_COPY_BOOKING_ID_ON_MY_BOOKINGS: 'Select Copy Booking ID On My Bookings',
  SELECT_CALL_ON_MY_BOOKINGS: 'Select Call On My Bookings',
  SELECT_CHAT_ON_MY_BOOKINGS: 'Select Chat On My Bookings',
  WALLET_FEATURE_OPENDED: 'Wallet feature opened',
  WALLET_ADD_FUND: 'Add_Funds_Press',
  WALLET_ADD_FUND_CONFIRM: 'Add_Funds_Confirm',
  WALLET_ADD_FUND_FAIL: 'Wallet - Top up via online payment failed',
  WALLET_BANK_DEPOSIT_OPENED: 'Wallet - Bank deposit pop up opened',
  WALLET_ONLINE_TOPUP_OPENED: 'Wallet - Online top up screen opened',
  NOTIFICATION_TAB_CLICKED: 'Notifications - Tab Clicked',
  SELECT_NOTIFICATIONS: 'Select Notifications',
  NOTIFICATIONS_CTA_BUTTON_CLICKED: 'Notification - CTA Button Clicked',
} as const;
/**
 * A union of the texts, not of the keys. It depends on the `as const` above, without which it
 * would widen to plain string and accept a misspelt name.
 */
export type MoengageEvent = (typeof MOENGAGE_EVT)[keyof typeof MOENGAGE_EVT];

/**
 * Two of these texts, 'Select Dates' and 'Booking ID', are what the core test expects as Type when
 * bookings are filtered.
 */
export const MOENGAGE_VALUE = {
  VALUE_BOOKING_LOCATION_MY_LOCATION: 'my location',
  SELECT_DATES: 'Select Dates',
  ALL_TIME: 'All Time',
  BOOKING_ID: 'Booking ID',
} as const;
