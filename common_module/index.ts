// The common module's public surface: feature modules take what they need from here by name.
// Each name is evaluated when first used.
export { APPFLYER_EVENTS, AppFlyerUtils } from './src/analytics/appsflyer';
export { FirebaseTracker } from './src/analytics/firebaseTracker';
export { CommonMoengage } from './src/analytics/moengage';
export { OpenPanelUtils } from './src/analytics/openPanel';
export { PINPOINT_EVENT, PinpointUtils } from './src/analytics/pinpoint';
export { Axios } from './src/api/httpClient';
export { OldAxios } from './src/api/OldAxios';
export { onCall, onDialCall } from './src/host/calls';
export { NativeFunction } from './src/host/NativeFunction';
export { commonTranslate, i18nInstance } from './src/i18n/translate';
export { Icons } from './src/icons/Icons';
export {
  backToRoot,
  getNavigationRef,
  navigationRef,
  useBackRN,
} from './src/navigation/navigation';
export {
  COMMON_STACK,
  CREATE_STACK,
  DRIVER_PREFERENCE_STACK,
  MARITIME_FLOW,
  MARITIME_STACK,
  Modules,
  MY_BOOKING_STACK,
  MY_LOCATION_STACK,
  PROFILE_STACK,
  VEHICLE_SCREENS,
} from './src/navigation/routes';
export { isIOS } from './src/platform/os';
export {
  CommonReduxActions,
  changeUserAtStepOne,
  closeNetWorkingPopup,
  customerCancelFtlBooking,
  forceReloadBookings,
  fullViewScreenAction,
  getFreshChatBadgeNumber,
  logoutAction,
  openNetWorkingPopup,
  refreshPreferenceDriverAction,
  saveLocation,
  setCreditInfo,
  setDefaultTabMyBooking,
  setDidBlockedNotificationPermissionPopup,
  setDidShowLocationPermissionPopup,
  setDidShowNotificationPermissionPopup,
  setForgotPasswordCallback,
  setLCLLocationContacts,
  setNotificationForFeesReceived,
  toggleFullScreenView,
  updateAppCountryCode,
  updateAppCurrentAreaId,
  updateContactFromMyLocationsToDocumentReturn,
  updateContactFromMyLocationsToStepTwo,
  updateFeeReciveThunk,
  updateFirstStepLocation,
  updatePaymentFromWholeVehicle,
  vehicleClearBooking,
} from './src/state/actions';
export { checkBpUser, useIsBpUser } from './src/state/business';
export { customMiddleware } from './src/state/customMiddleware';
export { globalVariableService } from './src/state/globalVariables';
export { useAppSelector } from './src/state/store';
export { FONTS } from './src/ui/fonts';
export { NotificationReminderBar } from './src/ui/NotificationReminderBar';
export {
  BorderDimension,
  Dimension,
  responsiveFontSize,
  responsiveHeight,
  responsiveWidth,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
  Screen,
  shadowStyle,
} from './src/ui/sizes';
export { isProd, isQuelvantropeApp } from './src/utils/application';
export { convertJSON } from './src/utils/convertJSON';
export { countryDialCode } from './src/utils/countries';
export { getCountryName } from './src/utils/getCountryName';
export {
  checkNotificationPermission,
  PERMISSION_REQUEST_ACTIONS,
  showNotificationPermissionPopup,
} from './src/utils/notificationPermission';
export { debounceFormatThePhone, parseDialCodePhone, phoneUtils } from './src/utils/phone';
export { useAppChange } from './src/utils/useAppChange';
