/** Root routes, which are also the modules' ids and text groups. `CUSTOMER_APP` is no route. */
export const Modules = {
  PORTAL_MODULE: 'portal_module',
  MARITIME_MODULE: 'maritime_module',
  GENERAL_MODULE: 'general_module',
  USER_PROFILE_MODULE: 'user_profile_module',
  WHOLE_VEHICLE_MODULE: 'whole_vehicle_module',
  CUSTOMER_APP: 'customer_app',
  CREATION_STACK: 'creation_stack',
  LOCATION_PROVIDER: 'location_provider',
  WEB_VIEW: 'web_view',
  DOCUMENT_RETURN: 'document_return',
  NOTIFICATION_CENTER: 'notification_center',
  FRESH_CHAT: 'fresh_chat',
  CUSTOMER_SERVICE: 'customer_service',
  WALLET: 'wallet',
} as const;

/**
 * `as const` keeps each value as a literal type, so a mistyped screen name fails to compile where
 * a stack's own names are expected.
 */
export const MY_BOOKING_STACK = {
  MY_BOOKINGS_SCREEN: 'MyBookingsScreen',
  SEARCH_BOOKINGS_SCREEN: 'SearchBookingsScreen',
  BATCH_BOOKING_DETAIL: 'BatchBookingDetailScreen',
  SELECT_SUB_ACCOUNT_TAG_SCREEN: 'SelectSubAccountTagScreen',
  REPLACEMENT_SCREEN: 'ReplacementScreen',
} as const;

/**
 * `WebViewScreen` is also a name in `COMMON_STACK`, `VEHICLE_SCREENS` and `CREATE_STACK`. The name
 * alone doesn't tell which stack is meant; the navigator that gets the action decides.
 */
export const PROFILE_STACK = {
  PROFILE_SCREEN: 'ProfileScreen',
  PROFILE_OPTIONS_SCREEN: 'ProfileOptionsScreen',
  EDIT_PROFILE_SCREEN: 'EditProfileScreen',
  DELETE_ACCOUNT_SCREEN: 'DeleteAccountScreen',
  DELETE_POLICY_SCREEN: 'DeletePolicyScreen',
  CHANGE_PASSWORD_SCREEN: 'ChangePasswordScreen',
  WEB_VIEW_SCREEN: 'WebViewScreen',
} as const;

export const MY_LOCATION_STACK = {
  MY_LOCATION_SCREEN: 'MyLocationScreen',
  ADD_EDIT_SCREEN: 'AddEditScreen',
} as const;

/**
 * The key and the value of the second entry differ in word order, so take the constant and don't
 * spell the name by hand.
 */
export const DRIVER_PREFERENCE_STACK = {
  DRIVER_PREFERENCE: 'DriverPreference',
  DRIVER_RECENT: 'RecentDriver',
} as const;

/**
 * `WALLET` here is a screen name, `ListWalletScreen`, unlike `Modules.WALLET`, which is the root
 * route `wallet`.
 */
export const COMMON_STACK = {
  FRESHCHAT_SCREEN: 'FreshChatScreen',
  SETTING_SCREEN: 'SettingScreen',
  ABOUT_SCREEN: 'AboutScreen',
  WEBVIEW_SCREEN: 'WebViewScreen',
  NETWORKING: 'Networking',
  WALLET: 'ListWalletScreen',
} as const;

/**
 * These values follow no single pattern: `BOOKING_DETAIL` is `Full_receipt`, and `WEB_VIEW` is
 * `WebView`, neither the `WebViewScreen` of other stacks nor the root route `web_view`.
 */
export const MARITIME_STACK = {
  BOOKING_STEP_1: 'BookingStep1',
  BOOKING_STEP_2: 'BookingStep2',
  BOOKING_STEP_3: 'BookingStep3',
  BOOKING_DETAIL: 'Full_receipt',
  WEB_VIEW: 'WebView',
  PAYMENT: 'Payment',
  LIVE_TRACKING: 'LiveTracking',
  REVIEW_REIMBURSEMENT: 'Review_Reimbursement',
} as const;

/**
 * `SubAccountScreen` is in `CREATE_STACK` too, so a check by `innerScreen` should name the root
 * route when it matters which of them is open.
 */
export const VEHICLE_SCREENS = {
  LIVE_MAP_SCREEN: 'LiveMapScreen',
  BOOKING_DETAIL_SCREEN: 'BookingDetailScreen',
  WEB_VIEW_SCREEN: 'WebViewScreen',
  DOCUMENT_RETURN_SCREEN: 'DocumentReturnScreen',
  SUB_ACCOUNT_SCREEN: 'SubAccountScreen',
  PAYMENT_DETAIL_SCREEN: 'PaymentDetailScreen',
  REVIEW_REIMBURSEMENT_SCREEN: 'ReviewReimbursementScreen',
  CUSTOMER_SERVICE_SCREEN: 'CustomerServiceScreen',
  PAYMENT_2C2P_SCREEN: 'Payment2c2pScreen',
} as const;

/**
 * One of these can go along as `stack` when the root route `creation_stack` is opened: copying a
 * booking passes `FIRST_STEP_SCREEN`, that is `FirstStepScreen`. The order of the keys is not the
 * order of the steps.
 */
export const CREATE_STACK = {
  LOCATION_SEARCHING_SCREEN: 'LocationSearchingScreen',
  FIRST_STEP_SCREEN: 'FirstStepScreen',
  BOOKING_STEP_THREE: 'BookingStepThreeScreen',
  BOOKING_STEP_TWO: 'BookingStepTwoScreen',
  EXTRA_PER_LOCATION: 'ExtraPerLocation',
  FAVORITE_OR_ASSIGNED_DRIVER: 'FavoriteOrAssignedDriverScreen',
  WEB_VIEW_SCREEN: 'WebViewScreen',
  SUB_ACCOUNT_SCREEN: 'SubAccountScreen',
} as const;

/** How a maritime booking form was entered; no route. */
export const MARITIME_FLOW = {
  CREATE: 'create',
  EDIT: 'edit',
  DUPLICATE: 'duplicate',
  WEB_MKT: 'web_marketing',
} as const;
