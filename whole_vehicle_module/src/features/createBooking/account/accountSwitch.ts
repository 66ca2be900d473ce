/*
 * Fits the first step to the account just switched to. Too many destinations drop the cached route
 * and the round trip at once; then the pickup is checked for the new company. After that wait the
 * work goes on only if this run is still current, and it rebuilds the stops from the step as it is
 * then, not from the earlier snapshot. A pickup time that has passed is cleared last.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { selectCompanyId } from '@common/state/business';
import type { AppThunk } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { now } from '@common/utils/now';
import { getDefaultPod, isSameAccount } from '@vehicle/core/account';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { latestFilling } from '../again/fillFirstStep';
import {
  clearRouteCacheData,
  setReturnDiscountCheck,
  setTimeTypeSelected,
  updateLocations,
  updateRoundTripRoute,
} from '../state/firstStepSlice';
import { isValidPickup } from '../stops/locationChecks';
import { getStops, isLocated } from '../stops/stops';
import { getDestinationLimit } from './accountRules';

const latestCheck = createLatest();

/**
 * The new account may allow fewer stops, prove deliveries otherwise and serve another area. Gives
 * false when another change has come since and does the rest, or another booking is in the form.
 */
export const validateFirstStepDataAfterSwitchAccountThunk: AppThunk<Promise<boolean>> = async (
  dispatch,
  getState,
) => {
  const before = getState();
  const isSameForm = latestFilling.watch();
  const isCurrent = latestCheck.begin(() => isSameForm() && isSameAccount(before, getState()));
  const {
    pickupLocation: pickup,
    locationPickerList,
    returnDiscountLocation,
  } = before.vehicle.firstStep;
  const limit = getDestinationLimit(before);
  // Counts destinations without the pickup. With a limit of 15, 14 picked ones and a return leg
  // still fit; 15 and a return leg make 16 and are over.
  const isOverLimit = locationPickerList.length + (returnDiscountLocation ? 1 : 0) > limit;
  if (isOverLimit) {
    dispatch(clearRouteCacheData());
    dispatch(setReturnDiscountCheck(false));
    dispatch(updateRoundTripRoute(null));
  }

  let flags: Partial<FirstStepLocation> = {};
  if (isLocated(pickup)) {
    const { latitude = 0, longitude = 0, countryCode } = pickup;
    const company = selectCompanyId(before);
    const checked = await isValidPickup(latitude, longitude, company, countryCode);
    flags = { isOSAError: checked.isOSAError, isOutSideCountryErr: checked.isOutSideCountryErr };
  }
  if (!isCurrent()) return false;

  // The customer may have gone on choosing: what counts is the step as it is now.
  const { firstStep } = getState().vehicle;
  const current = firstStep.pickupLocation;
  // The flags belong to the coordinates that were checked. A pickup moved during the wait keeps
  // its own.
  const isSamePickup =
    current.latitude === pickup.latitude && current.longitude === pickup.longitude;
  const isKeepingProof = firstStep.locationCorrection?.cod_pod === 'new_gen_pod';
  const renewedProof = {
    needPod: getDefaultPod(getState()),
    needCod: undefined,
    podNote: undefined,
    codNote: undefined,
  };
  const renewed = getStops({
    ...firstStep,
    pickupLocation: isSamePickup ? { ...current, ...flags } : current,
  }).map((stop) => ({
    ...stop,
    isPayer: false,
    codInvoiceFees: undefined,
    ...(!isKeepingProof && renewedProof),
  }));
  // One more than the limit, because the pickup is among the stops but not among the destinations:
  // a limit of 15 keeps 16.
  dispatch(updateLocations(isOverLimit ? renewed.slice(0, limit + 1) : renewed));

  const { type, pickupTime } = firstStep.timeTypeSelected ?? {};
  // A time that can't be parsed gives NaN, which is not below now(), so it stays. An immediate
  // booking keeps its entry even when the time has passed.
  const isPast = pickupTime && Date.parse(pickupTime) < now();
  if (isPast && type !== FTL_TIME_TYPE.IMMEDIATE) dispatch(setTimeTypeSelected(null));
  return true;
};
