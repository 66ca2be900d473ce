/*
 * Walks the first step of a booking through a sandbox store, from the app settings to the outcome
 * of `onFirstStepNext`. One helper dispatches the thunks in the order in which they feed each
 * other: the settings and the last booking come before the pickup is read, the pickup's
 * coordinates fetch the services, and the service list supplies the choices. The tests then
 * compare the outcome and the state that it leaves.
 */
import { updateFirstStepLocation } from '@common/state/actions';
import { openSandbox } from '@sandbox/testing';
import { MARKETS, type MarketCode } from '@sandbox/world/markets';
import { PLACES, type Place } from '@sandbox/world/places';
import { getAppSettings } from './services/getAppSettings';
import { FIRST_STEP_MISSING } from './state/enums';
import { FirstStepThunkAction } from './state/FirstStepThunkAction';
import {
  setServiceSelected,
  setTimeTypeSelected,
  setVehicleSelected,
} from './state/firstStepSlice';

const { getLastCompletedBooking, getServicesData, onFirstStepNext, onPrepareToNext } =
  FirstStepThunkAction;
const { NEXT, LOCATION } = FIRST_STEP_MISSING;

/** A new booking in a market's first city, with the service of that name and a way to `to`. */
const book = async (market: MarketCode, to: Place, serviceName?: string) => {
  const { store } = openSandbox({ market });
  const { dispatch, getState } = store;
  const firstStep = () => getState().vehicle.firstStep;
  await dispatch(getAppSettings({}));
  await dispatch(getLastCompletedBooking());
  // Read only after both awaits, since each `firstStep()` call looks the state up afresh.
  const { latitude, longitude } = firstStep().pickupLocation;
  await dispatch(getServicesData({ lat: latitude, lng: longitude }));

  const { serviceList, locationPickerList } = firstStep();
  // Without a name, as in the country cases, the first service is taken.
  const service = serviceList.find(({ name }) => name === serviceName) ?? serviceList[0];
  const vehicle = service?.vehicle_types?.find(({ is_saver }) => !is_saver);
  dispatch(setServiceSelected(service ?? null));
  dispatch(setVehicleSelected(vehicle ?? null));
  // A day ahead: 24 × 3,600,000 is 86,400,000 ms.
  const pickupTime = new Date(Date.now() + 24 * 3_600_000).toISOString();
  dispatch(setTimeTypeSelected({ type: 'schedule', pickupTime }));
  const { name: address, address_components: addressComponents, ...place } = to;
  const data = { address, addressComponents, ...place };
  dispatch(updateFirstStepLocation({ key: locationPickerList[0]?.key ?? '', data }));
  // `unwrap` throws if the thunk was rejected, so a failure isn't taken for an outcome.
  return { store, firstStep, outcome: await dispatch(onFirstStepNext()).unwrap() };
};

const placeIn = (city: string) => PLACES.find(({ name }) => name.endsWith(`, ${city}`)) as Place;

test.each([
  ['ID', 'Jakarta'],
  ['TH', 'Bangkok'],
  ['PH', 'Manila'],
  ['VN', 'Ho Chi Minh City'],
] as const)('a booking in %s reaches step two', async (market, city) => {
  const { store, firstStep, outcome } = await book(market, placeIn(city));
  expect(outcome).toBe(NEXT);
  expect((await store.dispatch(onPrepareToNext())).payload).toBe(true);
  expect(firstStep().serviceSetting).toMatchObject({ area_id: MARKETS[market].areas[0].id });
  expect(store.getState().vehicle.createBooking.extraServices).toBeDefined();
});

test('another city is out of reach for a van, and a fixed price for a truck', async () => {
  const bandung = placeIn('Bandung');
  const van = await book('ID', bandung, 'Van');
  expect(van.outcome).toBe(LOCATION);
  expect(van.firstStep().locationPickerList[0]?.isOSAError).toBe(true);

  const truck = await book('ID', bandung, 'Fuso');
  expect(truck.outcome).toBe(NEXT);
  // `book` chose 'schedule', so the switch to long haul came from the step itself.
  expect(truck.firstStep().timeTypeSelected?.type).toBe('long_haul');
});
