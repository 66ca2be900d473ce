import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import type { LocationCorrection } from '@vehicle/core/firstStepTypes';
import { setLocationsErr, setLongHaulAddressValid } from '../state/firstStepSlice';
import { checkFirstStepLocations } from '../stops/locationChecks';
import { getLocatedStops, getRowIndexes } from '../stops/stops';
import { cancelTally, fetchTally, forgetTally, hasRouteToPrice } from './fetchTally';

export { trackingTallyThunk } from '../reports/tallyReport';

/** A route that is long enough, or no longer, is priced as what it has become. */
const getPricedType = (answer?: LocationCorrection) => {
  if (answer?.long_haul_address_valid) return FTL_TIME_TYPE.LONG_HAUL;
  return answer?.change_longhaul_to_schedule ? FTL_TIME_TYPE.SCHEDULE : undefined;
};

const latestCheck = createLatest();

/**
 * Brings the estimate up to date after a change of the first step, with what the server says of the
 * stops on the way. The newest change wins; without an answer there is no estimate.
 */
export const updateTally: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const isNewest = latestCheck.begin();
  cancelTally();
  const { firstStep } = getState().vehicle;
  const { serviceAreaData, vehicleSelected, timeTypeSelected } = firstStep;
  const stops = getLocatedStops(firstStep);
  const isFullDay = timeTypeSelected?.type === FTL_TIME_TYPE.FULL_DAY;
  if (!hasRouteToPrice(firstStep)) {
    dispatch(forgetTally);
    // The long route has gone with its stops.
    if (firstStep.longHaulAddressValid) dispatch(setLongHaulAddressValid(false));
    return;
  }

  const isAreaOn = serviceAreaData?.settings?.enable_tally_and_transit_time;
  if (!vehicleSelected && isAreaOn) return void dispatch(fetchTally({}));
  try {
    const answer = await checkFirstStepLocations(getState());
    if (!isNewest()) return;
    dispatch(setLongHaulAddressValid(Boolean(answer?.long_haul_address_valid)));
    if (isAreaOn && vehicleSelected?.settings?.tally_enabled) {
      dispatch(fetchTally({ timeType: getPricedType(answer ?? undefined) }));
    } else {
      dispatch(forgetTally);
    }
    // Another pickup has another zone, and other time types have none: stops that lay outside may lie
    // inside now.
    const current = getState().vehicle.firstStep;
    const isMarked = [current.pickupLocation, ...current.locationPickerList].some(
      (stop) => stop.isFMZErr,
    );
    if (isMarked) dispatch(setLocationsErr({ isFMZErr: false, forAll: true }));
    if (!isFullDay) return;
    const outside = (answer?.outside_list ?? []).flatMap((position) => stops[position] ?? []);
    const indexes = getRowIndexes(outside, current);
    if (indexes.length) dispatch(setLocationsErr({ isFMZErr: true, indexes }));
  } catch {
    if (isNewest()) dispatch(forgetTally);
  }
};
