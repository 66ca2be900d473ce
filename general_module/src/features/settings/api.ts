/*
 * Holds the server calls of the settings: changing an option, changing the language and fetching
 * an explanatory popup.
 */
import { Axios } from '@common/api/httpClient';
import type { ServerPopup } from '@common/state/types';
import { API_URL } from '@general/core/endpoints';

type Change = { settingParamKey: string; value: boolean };

/**
 * The parameter name becomes the key, as in { settings: { 'customer.send_sms_to_recipients': true
 * } }, so each call changes one setting.
 */
export const updateSettingApi = ({ settingParamKey, value }: Change) =>
  Axios.request({
    method: 'PUT',
    url: API_URL.SETTINGS_CUSTOMER,
    data: { settings: { [settingParamKey]: value } },
  });

/**
 * The language travels as a query parameter, not in a body.
 */
export const updateLanguageApi = (language: string) =>
  Axios.request({ method: 'PUT', url: API_URL.CUSTOMER, params: { language } });

export const getEyePopupByAreaIdApi = (area_id: number, popup_type: string) =>
  Axios.request<ServerPopup | null>({
    url: `${API_URL.EYE_POPUP}/area`,
    params: { area_id, popup_type },
  });
