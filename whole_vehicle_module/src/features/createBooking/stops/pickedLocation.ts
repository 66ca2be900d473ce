import { updateFirstStepLocation } from '@common/state/actions';
import { selectCompanyId } from '@common/state/business';
import type { AppThunk } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import type { PickedLocation } from '@vehicle/core/firstStepTypes';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import { setShowScreenLoading } from '../state/firstStepSlice';
import { dropPickupCheck, isValidPickup } from './locationChecks';
import { isLocated } from './stops';

const latestPickup = createLatest();

/** Puts a chosen place into its stop. Some companies want every delivery proven. */
export const updateFirstStepLocationThunk =
  ({ data, key }: { data: PickedLocation; key: string }): AppThunk =>
  (dispatch, getState) => {
    if (key === PICKUP_KEY) {
      latestPickup.cancel();
      dropPickupCheck();
    }
    const isPodDefault = getState().user.joinedCompany?.check_pod_by_default;
    const place = isPodDefault ? { ...data, needPod: true } : data;
    dispatch(updateFirstStepLocation({ data: place, key }));
  };

/** Puts a chosen place into the pickup, with what is wrong with it. */
export const checkOSAPickupThunk =
  (location: PickedLocation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // There is nothing to check about a place that lies nowhere: the first step marks it.
    if (!isLocated(location)) {
      dispatch(updateFirstStepLocationThunk({ data: location, key: PICKUP_KEY }));
      return;
    }
    const isNewest = latestPickup.begin();
    const { latitude, longitude, countryCode } = location;
    const company = selectCompanyId(getState());
    // Next would go on with the pickup before.
    dispatch(setShowScreenLoading(true));
    const { isOSAError, isOutSideCountryErr } = await isValidPickup(
      latitude,
      longitude,
      company,
      countryCode,
    );
    dispatch(setShowScreenLoading(false));
    // Another pickup has been chosen while this one was checked.
    if (!isNewest()) return;
    const data = { ...location, isOSAError, isOutSideCountryErr };
    dispatch(updateFirstStepLocation({ data, key: PICKUP_KEY }));
  };
