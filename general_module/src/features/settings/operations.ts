import { createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { getEyePopupByAreaIdApi, updateLanguageApi, updateSettingApi } from './api';
import { mapOptionSettingParamKey, type SettingKey } from './constants';

export const updateOptionSetting = createAppThunk<
  unknown,
  { settingKey: SettingKey; value: boolean }
>('GENERAL/SETTING/UPDATE_SETTING', async ({ settingKey, value }, { rejectWithValue }) => {
  const settingParamKey = mapOptionSettingParamKey(settingKey);
  try {
    const answer = settingParamKey && (await updateSettingApi({ settingParamKey, value }));
    GeneralHostBridge.saveOptionSetting(settingKey, value);
    return answer;
  } catch (failure) {
    return rejectWithValue(failure as ApiError);
  }
});

/** The host applies the language: texts and headers here follow with its next launch values. */
export const updateLanguage = createAppThunk<undefined, { selectedLanguage: string }>(
  'GENERAL/SETTING/UPDATE_SELECTED_LANGUAGE',
  async ({ selectedLanguage }, { getState, rejectWithValue }) => {
    try {
      if (getState().user.id) await updateLanguageApi(selectedLanguage);
      GeneralHostBridge.applySelectedLanguage(selectedLanguage);
    } catch (failure) {
      return rejectWithValue(failure as ApiError);
    }
  },
);

export const getEyePopupByAreaId = createAppThunk(
  'GENERAL/SETTING/GET_EYE_POPUP_BY_AREA_ID',
  ({ areaId, popupType }: { areaId: number; popupType: string }, { rejectWithValue }) =>
    getEyePopupByAreaIdApi(areaId, popupType).catch(rejectWithValue),
);
