/*
 * Listens for first-step actions and passes them on to analytics, changing no state. A default
 * pickup and a stop the customer set both end in reportStop, which sends the same place to
 * Pinpoint and OpenPanel; the default one goes to Moengage first. A newly selected service reports
 * its first vehicle type.
 */
import { CommonMoengage } from '@common/analytics/moengage';
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { updateFirstStepLocation } from '@common/state/actions';
import type { RootState } from '@common/state/types';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import { select, takeEvery } from 'redux-saga/effects';
import { type FoundPickup, OUTCOMES, OVERTAKEN } from '../state/firstStepOutcomes';
import { setPickupLocation, setServiceSelected } from '../state/firstStepSlice';
import { isLocated } from '../stops/stops';

const reportStop = ({ latitude = 0, longitude = 0 }: FoundPickup, index: number) => {
  const place = { latitude, longitude, index };
  PinpointUtils.trackingSetLocation(place);
  OpenPanelUtils.trackingSetLocation(place);
};

/** A pickup that the customer did not have to choose. */
const reportDefaultPickup = ({ payload }: { payload: FoundPickup | typeof OVERTAKEN }) => {
  // An overtaken lookup carries this marker in place of a pickup, so it has no coordinates to
  // report.
  if (payload === OVERTAKEN) return;
  const { latitude = 0, longitude = 0, isOSAError, isOutSideCountryErr } = payload;
  // An error leaving a takeEvery worker would abort the parent saga and with it the other
  // watchers, so it ends here.
  try {
    CommonMoengage.trackSetLocation({
      source: 'Default location',
      latLng: { latitude, longitude },
      position: 0,
      product: 'FTL',
      isOSA: Boolean(isOSAError || isOutSideCountryErr),
    });
    reportStop(payload, 0);
  } catch (error) {
    console.log('Tracking Error', error);
  }
};

function* reportChosenStop({ payload }: ReturnType<typeof updateFirstStepLocation>) {
  const place = payload.data as FoundPickup;
  // Sagas see an action after the reducers have run, so this list already holds the change.
  const dropOffs: RootState['vehicle']['firstStep']['locationPickerList'] = yield select(
    (state: RootState) => state.vehicle.firstStep.locationPickerList,
  );
  // The pickup is 0 and drop-offs count from 1. An unknown key gives -1 + 1 = 0, which the next
  // check tells apart from the real pickup by its key.
  const index =
    payload.key === PICKUP_KEY ? 0 : dropOffs.findIndex(({ key }) => key === payload.key) + 1;
  if (!isLocated(place) || (index === 0 && payload.key !== PICKUP_KEY)) return;
  try {
    reportStop(place, index);
  } catch (error) {
    console.log('Tracking Error', error);
  }
}

const reportFirstVehicle = ({ payload }: ReturnType<typeof setServiceSelected>) => {
  const vehicle = payload?.vehicle_types?.[0];
  if (vehicle) VehicleMoengage.trackVehicleTypeSelected(vehicle.id, vehicle.name ?? undefined);
};

/** Tells analytics what the customer has put into the first step. */
export function* firstStepReports(): Generator {
  yield takeEvery([setPickupLocation, OUTCOMES.getAddressByGeocode.fulfilled], reportDefaultPickup);
  yield takeEvery(updateFirstStepLocation, reportChosenStop);
  yield takeEvery(setServiceSelected, reportFirstVehicle);
}
