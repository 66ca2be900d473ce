/*
 * Sets area and country in the store at once, reports the area to the server, and only then loads
 * the settings and tells the host. Every failure ends as a rejection with null, but the area
 * already set is not taken back.
 */
import { updateAppCountryCode, updateAppCurrentAreaId } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { createSilentThunk } from '@vehicle/core/createSilentThunk';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { areaKeepTrackingApi } from '../placesApi';
import { getAppSettings } from './getAppSettings';

type ServiceArea = { areaId?: Id | null; countryCode?: string; isLCL?: boolean };

const latestArea = createLatest();

/** Makes an area the current one. A newer call overtakes an older one that is still on its way. */
export const updateServiceArea = createSilentThunk(
  'VEHICLE/APP/UPDATE_SERVICE_AREA',
  async (
    { areaId, countryCode = '', isLCL = false }: ServiceArea,
    { dispatch, rejectWithValue },
  ) => {
    // Stands before `begin`, so a call without an id doesn't overtake one under way.
    if (!areaId) return rejectWithValue(null);
    const isNewest = latestArea.begin();
    try {
      dispatch(updateAppCurrentAreaId(areaId));
      dispatch(updateAppCountryCode(countryCode));
      await areaKeepTrackingApi(areaId);
      if (!isNewest()) return rejectWithValue(null);

      // Not awaited: the result doesn't depend on the settings.
      dispatch(getAppSettings({ areaId, isLCL }));
      VehicleNativeFunction.updateAreaIdForIOS(areaId);
      // An empty country clears the store's, while the host keeps its last.
      if (countryCode) VehicleNativeFunction.updateCountryCodeForIOS(countryCode);
      return { areaId, countryCode };
    } catch {
      return rejectWithValue(null);
    }
  },
);
