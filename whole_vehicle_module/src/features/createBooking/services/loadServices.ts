import type { MapPoint } from '@common/platform/map/types';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { createLatest, createShared, perStore } from '@common/state/underWay';
import { isSameId } from '@common/utils/isSameId';
import { isSameAccount } from '@vehicle/core/account';
import { createSilentThunk } from '@vehicle/core/createSilentThunk';
import {
  getCurrentAreaApi,
  getCustomerEarliestBookingApi,
  getServiceAreaDataApi,
  getServicesDataApi,
} from '../placesApi';
import { OUTCOMES, OVERTAKEN } from '../state/firstStepOutcomes';
import { isNotServed } from '../stops/locationChecks';
import { isLocated } from '../stops/stops';
import { areServicesCurrent, servicesOf } from './servicesOf';
import { updateServiceArea } from './updateServiceArea';

const area = perStore<{
  /** For which place and account its services were asked for last. */
  askedFor?: string;
  /** Whether something about it could not be loaded. */
  isIncomplete?: boolean;
}>(() => ({}));
const noteFailure = (): undefined => {
  area().isIncomplete = true;
};

const latestArea = createLatest();

/** Never fails: without an answer, the area has no settings. */
export const getServiceAreaData = createAppThunk(
  OUTCOMES.getServiceAreaData.type,
  async (areaId: Id) => {
    const isNewest = latestArea.begin();
    const reply = await getServiceAreaDataApi(areaId).catch(noteFailure);
    return isNewest() ? (reply?.object ?? null) : OVERTAKEN;
  },
);

type Place = { lat?: number; lng?: number; area_id?: Id };

const latestServices = createLatest();

const askForServices = createAppThunk(
  OUTCOMES.getServicesData.type,
  async (place: Place, { dispatch, getState }) => {
    const isNewest = latestServices.begin();
    if (isNotServed(getState().vehicle.firstStep.pickupLocation)) return;

    area().isIncomplete = false;
    const servicesFor = servicesOf(getState(), place.lat, place.lng);
    const company_id = selectCompanyId(getState());
    const reply = await getServicesDataApi({ ...place, company_id }).catch(noteFailure);
    if (!isNewest()) return OVERTAKEN;
    if (!reply) return;

    const { data, ...serviceSetting } = reply;
    const { area_id, country_code } = serviceSetting;
    const { setting, vehicle } = getState();
    const isElsewhere = !isSameId(area_id, setting.currentAreaId);
    if (area_id && (isElsewhere || !vehicle.firstStep.serviceAreaData)) {
      dispatch(updateServiceArea({ areaId: area_id, countryCode: country_code ?? '' }));
      dispatch(getServiceAreaData(area_id));
    }
    return { serviceList: data ?? [], serviceSetting, servicesFor };
  },
);

const loads = createShared<unknown>();

/** Loads what can be booked at a place. Without an answer, the services stay as they are. */
export const getServicesData =
  (place: Place): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const servicesFor = servicesOf(getState(), place.lat, place.lng);
    // The step that comes back with another pickup asks, and so does its controller.
    const same = area().askedFor === servicesFor && loads.underWay();
    if (same) return same;
    area().askedFor = servicesFor;
    return loads.newest(() => dispatch(askForServices(place)));
  };

/** Asks again for what can be booked at the pickup, if there is one. */
export const reloadServices: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { pickupLocation } = getState().vehicle.firstStep;
  const { latitude: lat, longitude: lng } = pickupLocation;
  if (isLocated(pickupLocation)) await dispatch(getServicesData({ lat, lng }));
};

/** Waits for what is being loaded of the pickup's area, and tries again what failed. */
export const loadMissingServices: AppThunk<Promise<void>> = async (dispatch, getState) => {
  await loads.underWay();
  if (area().isIncomplete || !areServicesCurrent(getState())) await dispatch(reloadServices);
};

/** The area that serves a point, if there is one. Never fails. */
export const getCurrentArea = createAppThunk(
  'BOOKING_CREATION/GET_CURRENT_SERVICE_AREA',
  async ({ latitude, longitude }: MapPoint, { getState }) => {
    const company_id = selectCompanyId(getState());
    const reply = await getCurrentAreaApi(latitude, longitude, company_id).catch(() => undefined);
    return reply?.object ?? undefined;
  },
);

const latestOngoing = createLatest();

/** The booking that is under way; a guest has none. */
export const getCustomerEarliestBooking = createSilentThunk(
  OUTCOMES.getCustomerEarliestBooking.type,
  async (_: undefined, { getState, rejectWithValue }) => {
    const before = getState();
    const isCurrent = latestOngoing.begin(() => isSameAccount(before, getState()));
    if (!before.user.id) return null;
    try {
      const reply = await getCustomerEarliestBookingApi(selectCompanyId(before));
      return isCurrent() ? (reply?.object ?? null) : OVERTAKEN;
    } catch {
      return rejectWithValue(null);
    }
  },
);
