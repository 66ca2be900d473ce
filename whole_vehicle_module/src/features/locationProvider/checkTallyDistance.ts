/*
 * Checks a picked place against the route and the choices of the first step, and returns a copy
 * marked with the result. The thunk clears earlier marks, `judge` runs the checks in order and
 * stops at the first finding, and the thunk merges that verdict into the place. A finding is
 * either a flag on the place or a sheet that the thunk opens through the store. The result counts
 * only while its request is still the awaited one.
 */
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { getLazyAddressComponentError } from '@vehicle/core/addressComponents';
import { setOSAModalShow } from '@vehicle/core/appSlice';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import { countryOf } from '@vehicle/features/createBooking/stops/geocoding';
import {
  checkPickup,
  isValidDistance,
  isValidDropOff,
} from '@vehicle/features/createBooking/stops/locationChecks';
import { getLocationIndex, getRoutePoints } from './routePoints';
import { isAwaited } from './search';
import type { PickedLocation } from './types';

/**
 * Laid over the picked place, so that no mark of an earlier check survives. A new flag in a
 * verdict needs its cleared value here too.
 */
const NO_ERRORS = {
  hasError: false,
  lazyAddressErr: '',
  isDistanceErr: false,
  isFMZErr: false,
  isOutSideCountryErr: false,
  isOSAError: false,
  isSkipCheckExtService: false,
  isErrWhenChangeDiffIsland: false,
} satisfies PickedLocation;

type Verdict = Partial<PickedLocation> & {
  /** The sheet that explains it, or that offers a way out. */
  sheet?: 'changeTimeType' | 'extendedArea';
};
const FINE: Verdict = {};

const judge =
  (location: PickedLocation): AppThunk<Promise<Verdict>> =>
  async (_, getState) => {
    // This check needs no waiting, so a place that fails it never reaches the awaited ones.
    const lazyAddressErr = getLazyAddressComponentError(location, getState().setting.serverConfig);
    if (lazyAddressErr) return { lazyAddressErr };

    const state = getState();
    const { firstStep } = state.vehicle;
    const { serviceSelected, vehicleSelected, timeTypeSelected } = firstStep;
    const { firstStepLocationKey: key, latitude = 0, longitude = 0, countryCode } = location;
    const company_id = selectCompanyId(state);
    const vehicle_type_id = vehicleSelected?.id;
    const row = getLocationIndex(key, firstStep);
    const { points, index: locationIndex } = getRoutePoints(location, row, firstStep);

    // One point alone has no distance to measure. A lone pickup still goes on to the checks below,
    // while any other lone stop passes.
    if (points.length < 2 && key !== PICKUP_KEY) return FINE;
    if (points.length >= 2) {
      const legs = { vehicle_type_id, company_id, locations_attributes: points, locationIndex };
      if (!(await isValidDistance(legs))) return { isDistanceErr: true };
    }
    // The first step warns of the pickup that it gets, not of one that was only looked at.
    if (row < 0) return checkPickup(latitude, longitude, company_id, countryCode);
    // The drop-off check needs the service, the vehicle and the time type. Until all three are
    // chosen, the place passes.
    if (!serviceSelected || !vehicleSelected || !timeTypeSelected) return FINE;

    const answer = await isValidDropOff(
      {
        locations: points.map((point) => ({ lat: point.latitude, lng: point.longitude })),
        timeType: timeTypeSelected.type,
        locationIndex,
        service_type_id: serviceSelected.id,
        vehicle_type_id,
        company_id,
        country_code: countryCode,
        pickup_time: timeTypeSelected.pickupTime,
      },
      state.setting.serverConfig,
    );
    // One answer can carry several findings, and the first match wins. A place that lies outside
    // but also calls for another time type gets the sheet, not the `isOSAError` mark.
    if (answer.isFMZErr) return { isFMZErr: true };
    if (answer.isChangeTimeType) return { sheet: 'changeTimeType' };
    if (!answer.isInside) return { isOSAError: true };
    return answer.isExtendServices ? { sheet: 'extendedArea' } : FINE;
  };

/**
 * Checks a place for the stop with the key `firstStepLocationKey`, and marks what is wrong with it.
 * A check that fails lets the place pass. Null when the customer has gone on to another place.
 */
export const checkTallyDistance = createAppThunk(
  'LOCATION_PROVIDER/CHECK_TALLY_DISTANCE',
  async (picked: PickedLocation, { dispatch, getState, requestId }) => {
    const countryCode = picked.countryCode || countryOf(picked.addressComponents);
    const location: PickedLocation = { ...picked, ...NO_ERRORS, countryCode };
    const verdict = await dispatch(judge(location)).catch(() => FINE);
    // This stands after the wait and before the dispatches, so an outdated check opens no sheet
    // over the customer's newer choice.
    if (!isAwaited(getState(), requestId)) return null;

    // `sheet` is split off so that it does not end up on the place, yet it still counts as an
    // error. `{ isDistanceErr: true }` gives true, and the empty `FINE` gives false.
    const { sheet, ...flags } = verdict;
    const hasError = Boolean(sheet) || Object.values(flags).some(Boolean);
    // The order matters: the verdict's flags must come after the cleared ones in `location` to
    // override them.
    const checked: PickedLocation = { ...location, ...flags, hasError };
    const request = { isVisible: true, isOSA: false, location: checked };
    if (sheet === 'changeTimeType') {
      dispatch(setOSAModalShow({ ...request, isChangeTimeType: true }));
    } else if (sheet) {
      dispatch(setOSAModalShow({ ...request, locationKey: picked.firstStepLocationKey }));
    }
    return checked;
  },
);
