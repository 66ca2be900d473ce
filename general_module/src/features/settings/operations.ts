/*
 * Carries out what the settings screen asks for, telling the server first and the host second. The
 * slice watches these operations and takes over a new value only when one has succeeded.
 */
import { createAppOperation } from '@common/state/store';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { getEyePopupByAreaIdApi, updateLanguageApi, updateSettingApi } from './api';
import { mapOptionSettingParamKey, type SettingKey } from './constants';

export const updateOptionSetting = createAppOperation<
  unknown,
  { settingKey: SettingKey; value: boolean }
>('GENERAL/SETTING/UPDATE_SETTING', async ({ settingKey, value }) => {
  const settingParamKey = mapOptionSettingParamKey(settingKey);
  // Awaited before the host is told: if the server refuses, the error leaves the function here and
  // the host keeps its old value, in step with the slice.
  const answer = settingParamKey && (await updateSettingApi({ settingParamKey, value }));
  GeneralHostBridge.saveOptionSetting(settingKey, value);
  return answer;
});

/** The host applies the language: texts and headers here follow with its next launch values. */
export const updateLanguage = createAppOperation<undefined, { selectedLanguage: string }>(
  'GENERAL/SETTING/UPDATE_SELECTED_LANGUAGE',
  async ({ selectedLanguage }, { getState }) => {
    // A guest has no record on the server, so only the host learns of the language.
    if (getState().user.id) await updateLanguageApi(selectedLanguage);
    GeneralHostBridge.applySelectedLanguage(selectedLanguage);
  },
);

export const getEyePopupByAreaId = createAppOperation(
  'GENERAL/SETTING/GET_EYE_POPUP_BY_AREA_ID',
  ({ areaId, popupType }: { areaId: number; popupType: string }) =>
    getEyePopupByAreaIdApi(areaId, popupType),
);
