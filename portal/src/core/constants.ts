/**
 * Holds the fixed names that the front page shares with its navigator, the servers' records and
 * the tracking services. They are matched as plain text, so a changed spelling breaks the match
 * without an error. `as const` keeps the exact texts as types, which lets the compiler check them
 * where they are used.
 */
export const STACKS = { HOME: 'HomeScreen', WEB_VIEW: 'WebView' } as const;
/**
 * Names the drawer's only screen, inside the stack's `HomeScreen`.
 */
export const PORTAL_SCREEN = 'portal_module.PortalScreen';

/**
 * The keys must equal the values of `STACKS`, as the navigator is typed by them.
 */
export type PortalScreens = {
  HomeScreen: undefined;
  WebView: { uri?: string | null; title?: string };
};

export const TALLY_STATUS = {
  waitingForPickup: 'waiting_for_pickup',
  onSchedule: 'on_schedule',
  early: 'early',
  late: 'late',
  remaining: 'remaining',
  overTime: 'over_time',
  now: 'now',
} as const;

/** Unlike the booking form's table, this one has "immediate" beside the servers' "now". */
export const FTL_TIME_TYPE = {
  SCHEDULE: 'schedule',
  IMMEDIATE: 'immediate',
  FULL_DAY: 'full_day',
  LONG_HAUL: 'long_haul',
} as const;

/** What a main service leads to: a whole vehicle, the host's part loads, sea freight, a web page. */
export const DATA_TYPE = { FTL: 'FTL', RAZ: 'RAZ', LCL: 'LCL', URL: 'URL' } as const;

/**
 * Also decides the rows of news: an `image_only` piece at the start of a row has it to itself, so
 * `image_only, top` gives two rows of one.
 */
export const IMAGE_POSITION = { TOP: 'top', BOTTOM: 'bottom', IMAGE_ONLY: 'image_only' } as const;

/** A piece of news in the first or the second place of its row. */
export const BANNER_SIZE = { FULL: 0, HALF: 1 } as const;

export const APPSFLYER_EVT = {
  NEW_BOOKING_MAIN_SERVICES_BOOK_VEHICLE: 'New_Booking_Main_Services_Book_Vehicle',
} as const;

/**
 * Choose by key, since some texts are nearly alike: `SELECT_A_BOOKING` says "Recent Bookings"
 * where `SELECT_BOOKING_ON_RECENT_BOOKINGS_FRONT_PAGE` says "Recent Booking".
 */
export const MOENGAGE_EVT = {
  SELECT_FTL_ON_FRONT_PAGE: 'Select FTL On Front Page',
  SELECT_LTL_ON_FRONT_PAGE: 'Select LTL On Front Page',
  SELECT_LCL_ON_FRONT_PAGE: 'Select LCL On Front Page',
  SELECT_SEE_ALL_ON_FRONT_PAGE: 'Select See All On Recent Bookings Front Page',
  SELECT_BOOKING_ON_RECENT_BOOKINGS_FRONT_PAGE: 'Select Booking On Recent Booking Front Page',
  SELECT_COPY_BOOKING_ID_ON_RECENT_BOOKINGS_FRONT_PAGE:
    'Select Copy Booking ID On Recent Booking Front Page',
  SELECT_WALLET_ON_FRONT_PAGE: 'Select Wallet On Front Page',
  SELECT_CS_CHAT_ON_FRONT_PAGE: 'Select CS Chat On Front Page',
  SELECT_ON_SERVICE_BANNER: 'Select On 3 Services Banner',
  SELECT_ON_SAVER_VS_STANDARD_BANNER: 'Select on Saver vs Standard Banner',
  SELECT_ON_LCL_SERVICE_BANNER: 'Select On LCL Service Banner',
  SELECT_ON_HELLO_MEDAN_BANNER: 'Select On Hello Medan Banner',
  SELECT_A_BOOKING: 'Select A Booking On Recent Bookings Front Page',
  SELECT_HAMBURGER_ICON: 'Select Hamburger Icon',
  SELECT_VIEW_PROFILE: 'Select View Profile',
  SELECT_HOME_NEW_BOOKING: 'Select Home/New Booking',
  SELECT_MY_BOOKINGS: 'Select My Bookings',
  SELECT_MY_LOCATION: 'Select My Location',
  SELECT_WALLET: 'Select Wallet',
  SELECT_DRIVER_PREFERENCES: 'Select Driver Preferences',
  SELECT_REFER_FRIENDS: 'Select Refer Friends',
  SELECT_SETTINGS: 'Select Settings',
  SELECT_ABOUT: 'Select About',
  SELECT_NOTIFICATIONS: 'Select Notifications',
} as const;
