import { Axios } from '@common/api/httpClient';
import { failureWords, recordsIn } from '@common/api/replies';
import { env } from '@common/env';
import { NativeFunction } from '@common/host/NativeFunction';
import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import { readSettings } from '@common/state/answers';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, MapStyle } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { setMapStyles, setServerConfig } from './state/settingSlice';
import { setJoinedCompanyInner } from './state/userSlice';

export const getMapStyles = createAppThunk(
  'GET_MAP_STYLES',
  async (_: undefined, { dispatch, rejectWithValue }) => {
    try {
      const url = `${env.CORE_SERVICE_V3}/settings/map_style`;
      const styles = recordsIn(await Axios.request<MapStyle[] | null | undefined>({ url }));
      if (!styles.length) return rejectWithValue({ message: 'Somethings wrong!' });
      dispatch(setMapStyles(styles));
      return styles;
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);

const latestSettings = createLatest();

/**
 * Loads the settings that hold for the customer and the company, and tells what has kept them from
 * coming. The newest request wins: one that it has overtaken tells nothing.
 */
export const updateNewSettingForWallet =
  (isQuiet = false): AppThunk<Promise<{ failure?: ApiError } | undefined>> =>
  async (dispatch, getState) => {
    const isCurrent = latestSettings.begin();
    const company_id = selectCompanyId(getState());
    try {
      const told = await Axios.request<object | null | undefined>({
        url: `${env.CATALOG_V1}/customers/settings`,
        params: { company_id },
      });
      if (!isCurrent()) return;
      const settings = readSettings(told);
      if (told && settings) {
        dispatch(setServerConfig(settings));
        if (settings.joined_companies) dispatch(setJoinedCompanyInner(settings.joined_companies));
        NativeFunction.storeSettingsOnNative(told);
      }
      return {};
    } catch (error) {
      if (!isCurrent()) return;
      const failure = error as ApiError;
      const otherwise = commonTranslate(Modules.CUSTOMER_APP, 'textCannotGetSettings');
      if (!isQuiet) dispatch(fullViewScreenAction.showError(failureWords(failure, otherwise)));
      return { failure };
    }
  };
