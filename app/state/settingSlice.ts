import {
  getFreshChatBadgeNumber,
  logoutAction,
  setCreditInfo,
  setDidBlockedNotificationPermissionPopup,
  setDidShowLocationPermissionPopup,
  setDidShowNotificationPermissionPopup,
  setForgotPasswordCallback,
  setUserInfo,
  switchAccountAction,
  toggleFullScreenView,
  updateAppCountryCode,
  updateAppCurrentAreaId,
} from '@common/state/actions';
import type {
  AppHeader,
  FrontPageContent,
  MapStyle,
  ServerConfig,
  SettingState,
} from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Dimensions } from 'react-native';

type InitData = {
  serverConfig?: ServerConfig | null;
  appHeader?: AppHeader | null;
  frontPage?: FrontPageContent | null;
};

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

const CUSTOMER_SETTINGS = [
  'joined_companies',
  'default_note',
  'booking_attachments',
  'document_return_address',
] as const;

/** The application's settings. What changes the request headers too stands in `requestHeaders`. */
const settingSlice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setInitData: (state, { payload }: PayloadAction<InitData>) => {
      state.serverConfig = payload.serverConfig ?? initialState.serverConfig;
      state.appHeader = payload.appHeader ?? initialState.appHeader;
      if (payload.frontPage) state.frontPage = payload.frontPage;
    },
    setDeviceHeight: (state, { payload }: PayloadAction<number>) => {
      state.deviceHeight = payload;
    },
    setServerConfig: (state, { payload }: PayloadAction<ServerConfig | null | undefined>) => {
      if (payload) state.serverConfig = payload;
    },
    setAppHeader: (state, { payload }: PayloadAction<AppHeader | null | undefined>) => {
      if (payload) state.appHeader = payload;
    },
    setHeaderLanguage: (state, { payload }: PayloadAction<string>) => {
      state.appHeader['Accept-Language'] = payload;
    },
    updateFcmToken: (state, { payload }: PayloadAction<string | null | undefined>) => {
      if (payload !== undefined) state.appHeader['Fcm-Token'] = payload;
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
        state.fullScreenLayout = { viewModalName: name, errorMsg, modalProps };
      })
      .addCase(getFreshChatBadgeNumber, (state, { payload }) => {
        state.freshChatUnreadMessage = payload?.number ?? 0;
      })
      .addCase(updateAppCurrentAreaId, (state, { payload }) => {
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
      .addCase(setUserInfo, (state, { payload }) => {
        state.appHeader.Authorization = payload?.access_token ?? '';
      })
      .addCase(logoutAction, (state) => {
        // The guest's settings come later, or never.
        for (const name of CUSTOMER_SETTINGS) delete state.serverConfig[name];
        state.forgotPasswordCallback = undefined;
        state.creditInfo = undefined;
        state.appHeader.Authorization = '';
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
      }),
});

export const {
  setInitData,
  setDeviceHeight,
  setServerConfig,
  setAppHeader,
  setHeaderLanguage,
  updateFcmToken,
  setMapStyles,
  turnOnEventListener,
  turnOffEventListener,
} = settingSlice.actions;
export const settingReducer = settingSlice.reducer;
