/*
 * Defines the Redux actions that the modules share, for the account, bookings, locations and
 * popups. A creator only wraps its payload in a plain object with a fixed type string; nothing
 * changes until that object is dispatched and something matches the type. The strings are
 * therefore the contract, and changing one cuts off whoever matches it by text. One thunk at the
 * end differs: it reads the state first and may dispatch nothing.
 */
import type { LclGeoPayload, Port } from '@common/booking/seaPlaces';
import { createAction } from '@reduxjs/toolkit';
import type {
  AppHeader,
  FullScreenLayout,
  FullScreenViewName,
  Id,
  RootState,
  UserInfo,
} from './types';

/**
 * The strings for signing in, logging out and switching accounts are written again in the creators
 * below, so each pair has to change together. `as const` keeps them as literal types, which lets a
 * comparison narrow an action.
 */
export const CommonReduxActions = {
  AUTH: {
    SET_USER_INFO: 'COMMON/SET_USER_INFO',
    LOG_OUT: 'COMMON/LOG_OUT',
    TYPE_SWITCH_ACCOUNT: 'COMMON/SWITCH_ACCOUNT',
    UPDATE_USER_INFO_FROM_MY_BOOKING: 'COMMON/UPDATE_USER_INFO_FROM_MY_BOOKING',
  },
  PUSH_NOTIFICATION: { LCL_BOOKING: 'NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING' },
  ON_TAP_NOTIFICATION: 'ON_TAP_NOTIFICATION',
  SET_DATA_FOR_SUB_ACCOUNT_SCREEN: 'SET_DATA_FOR_SUB_ACCOUNT_SCREEN',
  SET_INITITAL_SCREEN_ON_GENERAL_MODULE: 'SET_INITITAL_SCREEN_ON_GENERAL_MODULE',
  FORCE_RELOAD_FRONT_PAGE: 'COMMON/FORCE_RELOAD_FRONT_PAGE',
} as const;

export type AddressComponent = { long_name: string; short_name: string; types: string[] };
/**
 * Every field is optional, so a reader has to cope with a contact that has a name and no position,
 * or the reverse.
 */
type SavedLocationContact = {
  name?: string;
  address?: string;
  phone?: string;
  location?: { latitude: number; longitude: number };
  addressComponents?: AddressComponent[];
};

export const setUserInfo = createAction<UserInfo>('COMMON/SET_USER_INFO');
export const logoutAction = createAction('COMMON/LOG_OUT');
/** Adds to the headers that requests share. */
export const setAppHeader = createAction<AppHeader | null | undefined>('app/setAppHeader');
/**
 * The company may be absent or null as well as an id, so a reader can't count on a value here.
 */
export const switchAccountAction = createAction<{ company_id?: Id | null }>(
  'COMMON/SWITCH_ACCOUNT',
);

export const toggleFullScreenView = createAction<{
  name: FullScreenViewName;
  errorMsg?: string;
  modalProps?: FullScreenLayout['modalProps'];
}>('CUSTOMER/TOGGLE_FULL_SCREEN_VIEW');
/**
 * The number travels in the payload and may be missing; dispatching this fetches nothing by
 * itself.
 */
export const getFreshChatBadgeNumber = createAction<{ number?: number }>(
  'GENERAL/FRESHCHAT/GET_BADGE_NUMBER',
);
/**
 * It carries the credit itself, or undefined, whereas `creditReported` carries no figures and only
 * says that they have changed.
 */
export const setCreditInfo = createAction<Record<string, unknown> | undefined>(
  'GENERAL/SET_CREDIT_INFO',
);
/** The customer's credit has changed. */
export const creditReported = createAction('COMMON/CREDIT_REPORTED');
export const saveLocation = createAction<{
  id: Id;
  contact: { contact_id?: Id; location_name?: string };
}>('GENERAL/SAVE_LOCATION');
export const updatePaymentFromWholeVehicle = createAction<{ id: Id; paymentStatus?: string }>(
  'GENERAL/UPDATE_PAYMENT_FROM_WHOLE_VEHICLE',
);
/** My bookings drops the booking from its ongoing list. */
export const confirmReimbursementsFTL = createAction<{ id?: Id | null }>(
  'GENERAL/MY_BOOKINGS/CONFIRM_REIMBURSEMENTS_FTL',
);
/** My bookings takes the reminder off the card with that carrier's number. */
export const confirmReimbursementsLCL = createAction<{ id?: Id | null }>(
  'GENERAL/MY_BOOKINGS/CONFIRM_REIMBURSEMENTS_LCL',
);
export const forceReloadBookings = createAction('GENERAL/FORCE_RELOAD_BOOKINGS');
export const setDefaultTabMyBooking = createAction<{ tabSelected: number }>(
  'GENERAL/SET_TAB_INDEX',
);
/**
 * This and the next creator take the same contact, and only the type tells which form it is meant
 * for. Mixing them up would pass the type check.
 */
export const updateContactFromMyLocationsToStepTwo = createAction<SavedLocationContact>(
  'VEHICLE/UPDATE_CONTACT_FROM_MY_LOCATIONS_TO_STEP_TWO',
);
export const updateContactFromMyLocationsToDocumentReturn = createAction<SavedLocationContact>(
  'VEHICLE/UPDATE_CONTACT_FROM_MY_LOCATIONS_TO_DOCUMENT_RETURN',
);
/**
 * `data` is an open record, so the compiler checks neither its fields nor whether they suit `key`.
 */
export const updateFirstStepLocation = createAction<{
  data: Record<string, unknown>;
  key: string;
}>('VEHICLE/UPDATE_FIRST_STEP_LOCATION');
/**
 * No id comes with it, so whoever handles it has to know the booking from elsewhere.
 */
export const customerCancelFtlBooking = createAction(
  'GENERAL/MY_BOOKINGS/CUSTOMER_CANCEL_FTL_BOOKING',
);
export const setNotificationForFeesReceived = createAction<Record<string, unknown>>(
  'VEHICLE/APP/SET_NOTIFICATION_FEES_RECEICVED',
);
export const vehicleClearBooking = createAction('VEHICLE/BOOKING/CLEAR_BOOKING_DETAIL');
export const refreshPreferenceDriverAction = createAction(
  'VEHICLE/CREATE_BOOKING/REFRESH_PREFERENCE_DRIVER',
);
export const changeUserAtStepOne = createAction<boolean>(
  'VEHICLE/CREATE_BOOKING/CHANGE_USER_AT_STEP_ONE',
);
/**
 * Exported by itself for code that compares type strings rather than using the creator. A pickup
 * may be a `Port` or an `LclGeoPayload`, so the payload has to be narrowed before it is read; a
 * destination is only the latter.
 */
export const RECEIVE_PICKUP_ACTION = 'MARITIME/ON_RECEIVE_PICK_UP';
export const onReceivePickup = createAction<LclGeoPayload | Port>(RECEIVE_PICKUP_ACTION);
export const onReceiveDestination = createAction<LclGeoPayload>('MARITIME/ON_RECEIVE_DESTINATION');
/** The host's word on the sea-freight pickup. */
export const setIsInsideLocation = createAction<{ isInside?: boolean }>(
  'MARITIME/IS_INSIDE_LOCATION',
);
export const setLCLLocationContacts = createAction<{
  isPickup: boolean;
  data: { contactPhoneNumber?: string; contactName?: string; dialCode?: string };
}>('MARITIME/SET_LCL_LOCATION_CONTACTS');
export const updateAppCurrentAreaId = createAction<Id | null | undefined>(
  'CUSTOMER/UPDATE_APP_CURRENT_AREA_ID',
);
export const updateAppCountryCode = createAction<string | null | undefined>(
  'CUSTOMER/UPDATE_APP_COUNTRY_CODE',
);
export const openNetWorkingPopup = createAction<{ todo: () => void }>(
  'VEHICLE/OPEN_NETWORKING_POPUP',
);
export const closeNetWorkingPopup = createAction('VEHICLE/CLOSE_NETWORKING_POPUP');
export const setForgotPasswordCallback = createAction<{
  func?: (isCompanyEmployee?: boolean) => void;
}>('AUTHENTICATION/SET_FORGOT_PASSWORD_CALLBACK');
export const setDidShowLocationPermissionPopup = createAction<boolean>(
  'PERMISSION/SET_DID_SHOW_LOCATION_POPUP',
);
export const setDidShowNotificationPermissionPopup = createAction<boolean>(
  'PERMISSION/SET_DID_SHOW_NOTIFICATION_POPUP',
);
export const setDidBlockedNotificationPermissionPopup = createAction<boolean>(
  'PERMISSION/SET_DID_BLOCKED_NOTIFICATION_POPUP',
);

/**
 * Each entry only builds an action, so its result still has to be dispatched. Loading and errors
 * share one action: hiding sends the empty name without asking which view is showing, so it isn't
 * limited to the loading view.
 */
export const fullViewScreenAction = {
  hideAppLoading: () => toggleFullScreenView({ name: '' }),
  showAppLoading: () => toggleFullScreenView({ name: 'LOADING' }),
  showError: (errorMsg?: string) => toggleFullScreenView({ name: 'ERROR', errorMsg }),
  openNetWorkingPopup: (todo: () => void) => openNetWorkingPopup({ todo }),
  closeNetWorkingPopup: () => closeNetWorkingPopup(),
};

/**
 * `RootState` alone doesn't promise the vehicle part, so each step down to the id is optional and
 * a missing one gives undefined.
 */
type WithOpenBooking = RootState & { vehicle?: { booking?: { detail?: { id?: Id } } } };

/** Tells the open booking about received fees, and only that one. */
export const updateFeeReciveThunk =
  (bookingId: Id | undefined, notification: Record<string, unknown>) =>
  (dispatch: (action: unknown) => unknown, getState: () => RootState) => {
    // Read at dispatch time, not when the thunk is created, so a booking opened in between counts.
    const openId = (getState() as WithOpenBooking).vehicle?.booking?.detail?.id;
    // Without the number check, a missing id would equal a missing open booking. With booking 12
    // open, 12 passes, while 13, 0, undefined and the string "12" dispatch nothing.
    if (typeof bookingId === 'number' && bookingId !== 0 && bookingId === openId) {
      dispatch(setNotificationForFeesReceived(notification));
    }
  };
