/*
 * Mirrors the host's settings for the screen and adds the loading flag and the phone popup. Values
 * arrive in one go from the host, and afterwards one by one as operations succeed.
 */
import { logoutAction } from '@common/state/actions';
import type { RootState, ServerPopup } from '@common/state/types';
import type { HostSettings } from '@general/core/GeneralHostBridge';
import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import { getEyePopupByAreaId, updateLanguage, updateOptionSetting } from './operations';

/** The host owns the three values, and hands them over whenever the screen opens. */
export type GeneralSettingState = HostSettings & {
  isLoading: boolean;
  /**
   * Undefined until it has been fetched; the screen shows no eye without it.
   */
  eyePopup?: ServerPopup | null;
};

const initialState: GeneralSettingState = {
  selectedLanguage: 'en',
  showPhoneToDriver: false,
  sendSMSToRecipients: false,
  isLoading: false,
};

export const settingSlice = createSlice({
  name: 'GENERAL/SETTING',
  initialState,
  reducers: {
    // Copies field by field, so a popup that arrived earlier and the loading flag survive the
    // host's answer.
    initData: (state, { payload }: PayloadAction<HostSettings>) => {
      state.selectedLanguage = payload.selectedLanguage;
      state.showPhoneToDriver = payload.showPhoneToDriver;
      state.sendSMSToRecipients = payload.sendSMSToRecipients;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(updateOptionSetting.fulfilled, (state, { meta }) => {
        // The new value comes from the arguments of the operation, not from the reply. Turning an
        // option from false to true leaves false in place while the request runs, and also if it
        // fails.
        state[meta.arg.settingKey] = meta.arg.value;
      })
      .addCase(updateLanguage.fulfilled, (state, { meta }) => {
        state.selectedLanguage = meta.arg.selectedLanguage;
      })
      .addCase(getEyePopupByAreaId.fulfilled, (state, { payload }) => {
        state.eyePopup = payload;
      })
      // The language is the phone's, not the customer's.
      .addCase(logoutAction, ({ selectedLanguage }) => ({ ...initialState, selectedLanguage }))
      .addMatcher(isAnyOf(updateOptionSetting.pending, updateLanguage.pending), (state) => {
        // Fetching the popup is not among the matched actions, so it does not bring up the loading
        // layer.
        state.isLoading = true;
      })
      .addMatcher(isAnyOf(updateOptionSetting.settled, updateLanguage.settled), (state) => {
        // Settled covers success and failure, so a refused change also takes the layer away. On
        // success the case above runs first and stores the value.
        state.isLoading = false;
      }),
});

export const selectSetting = ({ general }: RootState): GeneralSettingState => general.setting;

export const { initData } = settingSlice.actions;
