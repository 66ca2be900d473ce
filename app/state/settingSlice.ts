/*
 * Keeps the application's settings: the server's configuration, the front page, map styles, popup
 * flags, credit and the headers that requests share. Its own reducers serve the actions created
 * here; the extra reducers answer actions of the common module, which can be dispatched without
 * importing this slice. Header changes come from `headersIn`, the same function that
 * `requestHeaders` uses for the HTTP client, so the state and the client follow one rule. A
 * sign-out clears a few fields and leaves the others, such as the configuration and the map
 * styles.
 */
import {
  getFreshChatBadgeNumber,
  logoutAction,
  setAppHeader,
  setCreditInfo,
  setDidBlockedNotificationPermissionPopup,
  setDidShowLocationPermissionPopup,
  setDidShowNotificationPermissionPopup,
  setForgotPasswordCallback,
  switchAccountAction,
  toggleFullScreenView,
  updateAppCountryCode,
  updateAppCurrentAreaId,
} from '@common/state/actions';
import type { FrontPageContent, MapStyle, ServerConfig, SettingState } from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Dimensions } from 'react-native';
import { headersIn } from './requestHeaders';

/**
 * Null counts as missing for both fields, but `setInitData` treats a missing one differently in
 * each.
 */
type InitData = {
  serverConfig?: ServerConfig | null;
  frontPage?: FrontPageContent | null;
};

/**
 * The window's height is read once, when this module loads; `setDeviceHeight` is what changes it
 * later.
 */
const initialState: SettingState = {
  fullScreenLayout: { errorMsg: '', viewModalName: '' },
  serverConfig: {
    my_locations_maximum_items_to_copy: 0,
    my_locations_reminder_large_copy: 0,
    cs_working_hours: [],
  },
  appHeader: { 'Accept-Language': 'id', Authorization: '', 'App-Version': '' },
  frontPage: null,
  mapStyles: null,
  flagEventListener: false,
  deviceHeight: Dimensions.get('window').height,
  freshChatUnreadMessage: 0,
  currentAreaId: null,
  currentCountryCode: null,
  didShowNotificationPermissionPopup: false,
  didShowLocationPermissionPopup: false,
  didBlockedNotification: false,
};

/** The application's settings. `requestHeaders` says what changes the headers among them. */
const settingSlice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setInitData: (state, { payload }: PayloadAction<InitData>) => {
      // Without a configuration the initial one comes back, while a missing front page leaves the
      // earlier one in place.
      state.serverConfig = payload.serverConfig ?? initialState.serverConfig;
      if (payload.frontPage) state.frontPage = payload.frontPage;
    },
    setDeviceHeight: (state, { payload }: PayloadAction<number>) => {
      state.deviceHeight = payload;
    },
    setServerConfig: (state, { payload }: PayloadAction<ServerConfig | null | undefined>) => {
      // Null keeps the present configuration. A new one replaces it whole, so a key that it lacks
      // is gone: after `{ turn_on_front_page: true }` there is no `cs_working_hours`.
      if (payload) state.serverConfig = payload;
    },
    setMapStyles: (state, { payload }: PayloadAction<MapStyle[]>) => {
      state.mapStyles = payload;
    },
    turnOnEventListener: (state) => {
      state.flagEventListener = true;
    },
    turnOffEventListener: (state) => {
      state.flagEventListener = false;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(toggleFullScreenView, (state, { payload: { name, errorMsg, modalProps } }) => {
        // A new object, not a merge: an `errorMsg` or `modalProps` that the action leaves out
        // doesn't survive from the view before.
        state.fullScreenLayout = { viewModalName: name, errorMsg, modalProps };
      })
      .addCase(getFreshChatBadgeNumber, (state, { payload }) => {
        state.freshChatUnreadMessage = payload?.number ?? 0;
      })
      .addCase(updateAppCurrentAreaId, (state, { payload }) => {
        // An empty id is stored as null, so readers have one value for "no area".
        state.currentAreaId = payload || null;
      })
      .addCase(updateAppCountryCode, (state, { payload }) => {
        state.currentCountryCode = payload || null;
      })
      .addCase(setCreditInfo, (state, { payload }) => {
        state.creditInfo = payload;
      })
      .addCase(switchAccountAction, (state) => {
        state.creditInfo = undefined;
      })
      .addCase(logoutAction, (state) => {
        // The Authorization header goes as well: `logoutAction` also satisfies the matcher at the
        // end, which runs after this case.
        state.forgotPasswordCallback = undefined;
        state.creditInfo = undefined;
        state.freshChatUnreadMessage = 0;
      })
      .addCase(setForgotPasswordCallback, (state, { payload }) => {
        state.forgotPasswordCallback = payload.func;
      })
      .addCase(setDidShowLocationPermissionPopup, (state, { payload }) => {
        state.didShowLocationPermissionPopup = payload;
      })
      .addCase(setDidShowNotificationPermissionPopup, (state, { payload }) => {
        state.didShowNotificationPermissionPopup = payload;
      })
      .addCase(setDidBlockedNotificationPermissionPopup, (state, { payload }) => {
        state.didBlockedNotification = payload;
      })
      .addMatcher(
        (action) => Boolean(headersIn(action)),
        (state, action) => {
          // Keys that the change doesn't name stay as they are, but a key named with undefined
          // overwrites. `{ Authorization: undefined }` thus removes the token and keeps the
          // language.
          Object.assign(state.appHeader, headersIn(action));
        },
      ),
});

export const {
  setInitData,
  setDeviceHeight,
  setServerConfig,
  setMapStyles,
  turnOnEventListener,
  turnOffEventListener,
} = settingSlice.actions;

/**
 * With undefined the action carries no headers and the stored token stays. Null and an empty text
 * are passed on as values and replace it.
 */
export const updateFcmToken = (token?: string | null) =>
  setAppHeader(token === undefined ? undefined : { 'Fcm-Token': token });
export { setAppHeader };

export const settingReducer = settingSlice.reducer;
