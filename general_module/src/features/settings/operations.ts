import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { showFailure } from '@general/core/failure';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { getEyePopupByAreaIdApi, updateLanguageApi, updateSettingApi } from './api';
import { mapOptionSettingParamKey, type SettingKey } from './constants';

// A second tap can come before the overlay is drawn.
const oneAtATime = {
  condition: (_: unknown, { getState }: { getState: () => RootState }): boolean =>
    !getState().general.setting.isLoading,
};

export const updateOptionSetting = createAppThunk<
  unknown,
  { settingKey: SettingKey; value: boolean }
>(
  'GENERAL/SETTING/UPDATE_SETTING',
  async ({ settingKey, value }, { dispatch, getState, rejectWithValue }) => {
    const settingParamKey = mapOptionSettingParamKey(settingKey);
    const { id } = getState().user;
    try {
      const answer = settingParamKey && (await updateSettingApi({ settingParamKey, value }));
      // The host keeps the options of whoever is signed in now.
      if (getState().user.id !== id) return rejectWithValue({ message: 'Another customer' });
      GeneralHostBridge.saveOptionSetting(settingKey, value);
      return answer;
    } catch (failure) {
      dispatch(showFailure(failure));
      return rejectWithValue(failure as ApiError);
    }
  },
  oneAtATime,
);

/** The host applies the language: texts and headers here follow with its next launch values. */
export const updateLanguage = createAppThunk<undefined, { selectedLanguage: string }>(
  'GENERAL/SETTING/UPDATE_SELECTED_LANGUAGE',
  async ({ selectedLanguage }, { dispatch, getState, rejectWithValue }) => {
    try {
      if (getState().user.id) await updateLanguageApi(selectedLanguage);
      GeneralHostBridge.applySelectedLanguage(selectedLanguage);
    } catch (failure) {
      dispatch(showFailure(failure));
      return rejectWithValue(failure as ApiError);
    }
  },
  oneAtATime,
);

export const getEyePopupByAreaId = createAppThunk(
  'GENERAL/SETTING/GET_EYE_POPUP_BY_AREA_ID',
  ({ areaId, popupType }: { areaId: number; popupType: string }, { rejectWithValue }) =>
    getEyePopupByAreaIdApi(areaId, popupType).catch(rejectWithValue),
);
