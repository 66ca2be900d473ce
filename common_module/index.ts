// The common module's public surface, listed in one place. Nothing of ours imports this list:
// a file is imported by its own path, so that start-up loads only what it needs.

export {
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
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
export { Accordion } from './src/ui/Accordion';
export { AlphabetList } from './src/ui/AlphabetList';
export { AppLoading } from './src/ui/AppLoading';
export { AppModal } from './src/ui/AppModal';
export { Avatar } from './src/ui/Avatar';
export { BottomSheet } from './src/ui/BottomSheet';
export { Button } from './src/ui/Button';
export { ButtonGroup } from './src/ui/ButtonGroup';
export { Calendar } from './src/ui/Calendar';
export { CheckBox } from './src/ui/CheckBox';
export { ContactDialog } from './src/ui/ContactDialog';
export { CountryPicker } from './src/ui/CountryPicker';
export { CustomIOSDatePicker } from './src/ui/CustomIOSDatePicker';
export { Colors, ftlColor, razColor } from './src/ui/colors';
export { getDialCodeInfo, getFlagFromCountryCode, isAlphabetCharacter } from './src/ui/countryList';
export { DashedLine } from './src/ui/DashedLine';
export { DateTimePicker } from './src/ui/DateTimePicker';
export { DialogV1 } from './src/ui/DialogV1';
export { DialogV2 } from './src/ui/DialogV2';
export { DialogV3 } from './src/ui/DialogV3';
export { Dropdown } from './src/ui/Dropdown';
export { ErrorHandler } from './src/ui/ErrorHandler';
export { EyePopup } from './src/ui/EyePopup';
export { FilePicker, FileTypes } from './src/ui/FilePicker';
export { FlexBox } from './src/ui/FlexBox';
export { FONTS } from './src/ui/fonts';
export { frontPageDefault } from './src/ui/frontPageDefault';
export { Header } from './src/ui/Header';
export { Image } from './src/ui/Image';
export { ImagePicker } from './src/ui/ImagePicker';
export { ImagePickerModal } from './src/ui/ImagePickerModal';
export { InfoItem } from './src/ui/InfoItem';
export { Input } from './src/ui/Input';
export { Images } from './src/ui/images';
export { KeyboardAvoidingView } from './src/ui/KeyboardAvoidingView';
export {
  KeyboardAwareFlatList,
  KeyboardAwareScrollView,
  KeyboardAwareSectionList,
} from './src/ui/KeyboardAwareScrollView';
export { LoadingFullScreen } from './src/ui/LoadingFullScreen';
export { Modal } from './src/ui/Modal';
export { NotificationReminderBar } from './src/ui/NotificationReminderBar';
export { PhotoList } from './src/ui/PhotoList';
export { RadioButton } from './src/ui/RadioButton';
export { SafeAreaView } from './src/ui/SafeAreaView';
export { SizedBox } from './src/ui/SizedBox';
export { Switch } from './src/ui/Switch';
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
export { Tab } from './src/ui/Tab';
export { NormalText, Text } from './src/ui/Text';
export { Toast } from './src/ui/Toast';
export { Touchable } from './src/ui/Touchable';
export {
  fontSize,
  ftlTextTheme,
  ftlTheme,
  maritimeTextTheme,
  razTextTheme,
  razTheme,
} from './src/ui/theme';
export { WebViewModal } from './src/ui/WebViewModal';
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
export { recentStore } from './src/utils/recentStore';
export { useAppChange } from './src/utils/useAppChange';
