import { isRecord, unreadableAnswer } from '@common/api/replies';
import { NativeFunction } from '@common/host/NativeFunction';
import { readSettings } from '@common/state/answers';
import { selectCompanyId } from '@common/state/business';
import { createAppOperation } from '@common/state/store';
import type { Id } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { isSameAccount } from '@vehicle/core/account';
import { getAppSettingsApi } from '../placesApi';

const latestSettings = createLatest();

/** Loads the settings of the area, for the app and for the host. */
export const getAppSettings = createAppOperation(
  'BOOKING_CREATION/GET_APP_SETTINGS',
  async (
    { areaId, isLCL = false }: { areaId?: Id | null; isLCL?: boolean },
    { dispatch, getState },
  ) => {
    const { user, setting } = getState();
    const isCurrent = latestSettings.begin(() => isSameAccount({ user }, getState()));
    const company_id = selectCompanyId({ user });
    const told = await getAppSettingsApi(areaId || setting.currentAreaId, company_id);
    // Another area or account has been chosen since, and brings its own settings.
    if (!isCurrent()) return;

    // A reply that was cut off arrives as text: neither the app nor the host can live on it.
    if (told && !isRecord(told)) throw unreadableAnswer();

    const settings = readSettings(told);
    const isFilled = settings && Object.keys(settings).length > 0;
    if (isFilled) dispatch({ type: 'app/setServerConfig', payload: settings });
    if (settings?.joined_companies) {
      dispatch({ type: 'user/setJoinedCompanyInner', payload: settings.joined_companies });
    }
    NativeFunction.storeSettingsOnNative(told || {}, !isLCL);
  },
);
