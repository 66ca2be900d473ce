/*
 * Loads map styles and account settings from the server into the store, and hands the settings on
 * to the native side as well. Settings requests can overlap when the account changes, so each one
 * checks that it is still the latest before it touches anything.
 */
import { Axios } from '@common/api/httpClient';
import { recordsIn } from '@common/api/replies';
import { env } from '@common/env';
import { NativeFunction } from '@common/host/NativeFunction';
import { fullViewScreenAction } from '@common/state/actions';
import { readSettings } from '@common/state/answers';
import { selectCompanyId } from '@common/state/business';
import { createAppOperation } from '@common/state/store';
import type { ApiError, AppThunk, MapStyle } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import omit from 'lodash/omit';
import { setMapStyles, setServerConfig } from './state/settingSlice';
import { setJoinedCompanyInner } from './state/userSlice';

export const getMapStyles = createAppOperation(
  'GET_MAP_STYLES',
  async (_: undefined, { dispatch }) => {
    const url = `${env.CORE_SERVICE_V3}/settings/map_style`;
    const styles = recordsIn(await Axios.request<MapStyle[] | null | undefined>({ url }));
    // An empty answer counts as a failure, so the styles already in the store are not replaced by
    // an empty list.
    if (!styles.length) throw { message: 'Somethings wrong!' } satisfies ApiError;
    dispatch(setMapStyles(styles));
    return styles;
  },
);

/**
 * Shared by all settings requests, because beginning a new one is what makes those before it out
 * of date.
 */
const latestSettings = createLatest();

/** What an account's bookings begin with. The next one's comes later, or never. */
export const forgetDefaults: AppThunk = (dispatch, getState) => {
  const own = ['default_note', 'booking_attachments', 'document_return_address'] as const;
  dispatch(setServerConfig(omit(getState().setting.serverConfig, own)));
};

/** Loads the settings that hold for the customer and the company. An older answer changes nothing. */
export const updateNewSettingForWallet =
  (callback?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = latestSettings.begin();
    try {
      const told = await Axios.request<object | null | undefined>({
        url: `${env.CATALOG_V1}/customers/settings`,
        params: { company_id: selectCompanyId(getState()) },
      });
      // An overtaken request also skips its callback, and further down its error isn't shown
      // either.
      if (!isCurrent()) return;
      const settings = readSettings(told);
      // The store gets the settings as read and checked, while the native side gets the answer as
      // it came. If it can't be read, neither is changed.
      if (told && settings) {
        dispatch(setServerConfig(settings));
        if (settings.joined_companies) dispatch(setJoinedCompanyInner(settings.joined_companies));
        NativeFunction.storeSettingsOnNative(told);
      }
    } catch (error) {
      if (!isCurrent()) return;
      const { message } = error as ApiError;
      // After an error the function carries on to the callback, so its promise resolves and
      // callers can't learn of the failure from it.
      dispatch(fullViewScreenAction.showError(message || 'Cannot get setting'));
    }
    // Also without its settings: the form must not show one account and book for another.
    callback?.();
  };
