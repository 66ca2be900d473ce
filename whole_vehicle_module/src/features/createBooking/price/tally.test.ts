/*
 * Tests the estimate of the first step: when it is asked for, what it replaces and when it must
 * vanish. `open` prepares a sandbox with an area, stops and a vehicle; `update` runs the whole
 * update and `fetchTally` the request alone. The tests then look at the services that were called
 * and at the estimate in the state. Delays and failing replies come from `sandbox.trouble`, and
 * the last test covers how an estimate is reported to analytics.
 */
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { placeAt } from '@sandbox/chosenPlaces';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox, settled } from '@sandbox/testing';
import { areaSettings } from '@sandbox/world/world';
import type {
  FirstStepLocation,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import { clearStepTwoData } from '../state/createBookingSlice';
import { OUTCOMES } from '../state/firstStepOutcomes';
import * as actions from '../state/firstStepSlice';
import { aStop, aVehicle, servicesLoaded } from '../state/fixtures';
import { fetchTally } from './fetchTally';
import { trackingTallyThunk, updateTally } from './tally';

// The tracker writes each estimate to the console.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

const [PICKUP, DROP_OFF] = [aStop(0, placeAt(0)), aStop(1, placeAt(20))];
/**
 * A row without a place. It does not count as a stop, so a pickup with only this row has no route
 * to price.
 */
const EMPTY = { address: '', latitude: 0, longitude: 0 };
/**
 * Estimates have to be allowed by the vehicle as well as the area; `aVehicle()` without these
 * settings gets none.
 */
const VAN = aVehicle({ settings: { tally_enabled: true } });

type Step = {
  vehicle?: VehicleType | null;
  timeType?: TimeTypeSelection;
  dropOffs?: FirstStepLocation[];
  isAreaOn?: boolean;
  host?: HostOptions;
};
/**
 * Each default can be replaced alone. A `vehicle` of null stays null, since defaults only stand in
 * for undefined, and so means that none is chosen.
 */
const open = ({ vehicle = VAN, dropOffs = [DROP_OFF], isAreaOn = true, ...step }: Step = {}) => {
  const { sandbox, store, host } = openSandbox(step.host);
  const { dispatch, getState } = store;
  const settings = { ...areaSettings(11)!.settings, enable_tally_and_transit_time: isAreaOn };
  dispatch(OUTCOMES.getServiceAreaData.fulfilled({ id: 11, settings }));
  dispatch(actions.setPickupLocation(PICKUP));
  // Comes after the area and the pickup, because the services have to match them to count as
  // current. Otherwise no estimate would be asked for.
  dispatch(servicesLoaded(getState()));
  dispatch(actions.setLocationPickerList(dropOffs));
  dispatch(actions.setVehicleSelected(vehicle));
  if (step.timeType) dispatch(actions.setTimeTypeSelected(step.timeType));
  // The update may leave work running after its own promise ends, so `settled` waits for the rest
  // too.
  const update = async () => {
    await dispatch(updateTally);
    await settled();
  };
  // Keeps the last part of each path without its query, so "v4/pricing/calculate?a=1" becomes
  // "calculate" and both price services look alike. Sorting takes the order of the requests out of
  // the comparison.
  const asked = () =>
    sandbox.requests.map(({ path }) => path.split('/').at(-1)?.split('?')[0]).sort();
  const tally = () => getState().vehicle.createBooking.tallyResponse;
  const firstStep = () => getState().vehicle.firstStep;
  return { sandbox, host, dispatch, getState, update, asked, tally, firstStep };
};

const [CHECK, PRICE] = ['check_locations', 'calculate'];
const FULL_DAY = { type: 'full_day' } as const;

// With no vehicle yet, the area alone decides whether there is a price. The expected names are in
// sorted order, not in the order of the calls.
test.each<[string, Step, string[]]>([
  ['two stops', {}, [PRICE, CHECK]],
  ['a pickup alone', { dropOffs: [aStop(1, EMPTY)] }, []],
  ['a pickup alone for a full day', { dropOffs: [], timeType: FULL_DAY }, [PRICE, CHECK]],
  ['no vehicle yet', { vehicle: null }, [PRICE]],
  ['no vehicle yet, where the area has no estimates', { vehicle: null, isAreaOn: false }, [CHECK]],
  ['a vehicle without estimates', { vehicle: aVehicle() }, [CHECK]],
])('%s: the services that are asked', async (_, step, expected) => {
  const { update, asked, tally } = open(step);
  await update();
  expect(asked()).toEqual(expected);
  // An estimate is held exactly when a price was asked for.
  expect(Boolean(tally())).toBe(expected.includes(PRICE));
});

test('the estimate has a price, a distance and a duration, and follows the stops', async () => {
  const { dispatch, update, tally } = open();
  await update();
  const near = tally();
  expect(near).toMatchObject({ currency: 'Rp', subtotal: expect.any(Number) });
  dispatch(actions.setLocationPickerList([DROP_OFF, aStop(2, placeAt(60))]));
  await update();
  expect(tally()?.subtotal).toBeGreaterThan(near!.subtotal!);
  expect(tally()?.transit_time).toBeGreaterThan(near!.transit_time!);
});

test('a newer change overtakes an estimate that is on its way', async () => {
  const { sandbox, dispatch, update, tally, firstStep } = open();
  sandbox.trouble.delay = 30;
  const first = dispatch(fetchTally({}));
  // Gives the first request time to leave under the delay of 30. Setting the delay to 0 at once
  // could speed it up as well, and nothing would be overtaken.
  await new Promise((done) => setTimeout(done, 5));
  sandbox.trouble.delay = 0;
  dispatch(actions.setLocationPickerList([aStop(1, placeAt(60))]));
  await dispatch(fetchTally({}));
  const newer = tally();
  await first;
  // `toBe` compares identity, so even an equal estimate written by the late reply would fail.
  expect(tally()).toBe(newer);

  // What has been asked for the old booking doesn't reach the new one, and its failure says nothing.
  sandbox.trouble.delay = 20;
  // Left unawaited on purpose: the booking is cleared while this request is on its way.
  dispatch(fetchTally({}));
  dispatch(clearStepTwoData());
  dispatch(actions.resetBookingCreationData());
  await update();
  expect(tally()).toBeUndefined();
  expect(firstStep().pickupLocation.address).toBe('');
});

// A 500 is not reported to the customer, unlike the other failures, but must clear the estimate
// all the same. In the last row nothing fails: the vehicle simply has no estimates.
test.each([
  ['is refused', { replies: [{ path: 'bookings/calculate', status: 503 }] }, VAN],
  ['fails in silence', { replies: [{ path: 'bookings/calculate', status: 500 }] }, VAN],
  ['is not reached for want of a network', { offline: true }, VAN],
  ['is not given for the vehicle', {}, aVehicle()],
])('an estimate that %s leaves no earlier one standing', async (_, trouble, vehicle) => {
  const { sandbox, update, tally, dispatch } = open();
  await update();
  // Makes sure that there is an estimate to lose; otherwise the last check would pass without
  // proving anything.
  expect(tally()).toBeDefined();
  Object.assign(sandbox.trouble, trouble);
  dispatch(actions.setVehicleSelected(vehicle));
  await update();
  expect(tally()).toBeUndefined();
});

test('on step three, where only the time has changed, the estimate outlives a failed one', async () => {
  const { sandbox, update, tally, dispatch } = open();
  await update();
  const held = tally();
  sandbox.trouble.replies = [{ path: 'bookings/calculate', status: 500 }];
  // Any screen but the first step keeps the held estimate on failure. The screen is passed
  // explicitly, since the first step is the default.
  await dispatch(fetchTally({ screen: 'BookingStepThreeScreen' }));
  expect(held).toBeDefined();
  expect(tally()).toBe(held);
});

test('from a pickup that is not served, no price is asked for, and none stands', async () => {
  const { dispatch, update, asked, tally, sandbox } = open();
  await update();
  // Empties the log in place, so that what is listed afterwards was sent after the move.
  const moveTo = (flags: Partial<FirstStepLocation>) => {
    sandbox.requests.length = 0;
    dispatch(actions.setPickupLocation({ ...PICKUP, ...flags }));
  };
  moveTo({ isOSAError: true });
  await update();
  // Asked for directly as well, since `fetchTally` has to refuse such a pickup itself and not rely
  // on the update before it.
  await dispatch(fetchTally({}));
  expect([asked(), tally()]).toEqual([[], undefined]);

  // The mark may come while the price is on its way.
  moveTo({ isOSAError: false });
  // Under way when the mark arrives. The update that follows makes it outdated, so its price can
  // no longer be written.
  dispatch(fetchTally({}));
  dispatch(actions.setPickupLocation({ isOutSideCountryErr: true }));
  await update();
  expect(tally()).toBeUndefined();
});

test('until the services of another pickup are there, no price is asked for, and none stands', async () => {
  const { dispatch, getState, update, asked, tally, sandbox } = open();
  await update();
  sandbox.requests.length = 0;
  dispatch(actions.setPickupLocation(placeAt(40)));
  await update();
  // The check of the locations still runs, as it does not depend on the services. Only the price
  // waits, and the estimate of the old pickup is dropped.
  expect([asked(), tally()]).toEqual([[CHECK], undefined]);
  // Marks the services as those of the new pickup. The vehicle is then chosen again, and a price
  // may be asked for.
  dispatch(servicesLoaded(getState()));
  dispatch(actions.setVehicleSelected(VAN));
  await update();
  expect(tally()).toBeDefined();
});

test('the way back is priced at its discount, and not once it has gone under a request', async () => {
  const { dispatch, update, tally } = open({ timeType: { type: 'now' } });
  await update();
  const oneWay = tally();
  dispatch(actions.setReturnDiscountLocation({ limit: 5 }));
  await update();
  // The discount is measured against this price, taken after the return location was set.
  // `oneWay`, taken before it, is what has to come back once the return is given up.
  const inFull = tally();
  dispatch(actions.setReturnDiscountCheck(true));
  await update();
  expect(tally()?.subtotal).toBeLessThan(inFull!.subtotal!);

  dispatch(fetchTally({}));
  // Lets pending promise steps run, so that the return is unchecked with the request already
  // begun.
  await Promise.resolve();
  dispatch(actions.setReturnDiscountCheck(false));
  await update();
  expect(tally()?.subtotal).toBe(oneWay?.subtotal);
});

test('a long way is priced as one, and noted on the first step', async () => {
  const { sandbox, dispatch, update, firstStep } = open({ timeType: { type: 'schedule' } });
  sandbox.trouble.replies = [{ path: CHECK!, body: { long_haul_address_valid: true } }];
  await update();
  expect(firstStep().longHaulAddressValid).toBe(true);
  // The last request is the price for long hauls, so the check must have answered first: its reply
  // decides which service is asked.
  expect(sandbox.requests.at(-1)?.path).toContain('v4/pricing/calculate');
  dispatch(actions.setLocationPickerList([]));
  await update();
  expect(firstStep().longHaulAddressValid).toBe(false);
});

// Positions in `outside_list` count only the stops that have a place, with the pickup as 0. The
// empty second row is skipped, so 2 means the third row and 1 the first.
test('the full-day zone marks the rows that lie outside, past an empty one', async () => {
  const rows = [aStop(1, placeAt(20)), aStop(2, EMPTY), aStop(3, placeAt(60))];
  const { sandbox, dispatch, update, firstStep } = open({ timeType: FULL_DAY, dropOffs: rows });
  const flags = () => firstStep().locationPickerList.map(({ isFMZErr }) => Boolean(isFMZErr));
  sandbox.trouble.replies = [{ path: CHECK!, body: { outside_list: [2] } }];
  await update();
  expect(flags()).toEqual([false, false, true]);
  sandbox.trouble.replies = [{ path: CHECK!, body: { outside_list: [1] } }];
  await update();
  expect(flags()).toEqual([true, false, false]);
  // Other time types have no zone.
  dispatch(actions.setTimeTypeSelected({ type: 'now' }));
  await update();
  expect(flags()).toEqual([false, false, false]);
});

test('each analytics service gets the estimate in its own words', () => {
  const { dispatch, host } = open({ timeType: { type: 'now' } });
  const pinpoint = jest.spyOn(PinpointUtils, 'trackingTally').mockImplementation(() => {});
  const openPanel = jest.spyOn(OpenPanelUtils, 'trackingTally').mockImplementation(() => {});
  dispatch(actions.setLocationCorrectionData({ cod_pod: 'cpod' }));
  dispatch(actions.setLocationPickerList([aStop(1, { needCod: true })]));
  // The 150 seconds are 2.5 minutes, which tells the two ways of rounding apart: one service gets
  // 2, the others 3. The surcharge of 0 has to stay a 0, while a fee that is absent is sent as the
  // text "null".
  const tallyResponse = { subtotal: 90_000, transit_time: 150, surcharges_fees: 0 };
  dispatch(trackingTallyThunk(undefined, { tallyResponse }));

  const data = host.tracked().find(({ eventName }) => eventName === 'Tally Info')?.eventData;
  expect(data).toMatchObject({
    'Total Fees': 90_000,
    Duration: 2,
    'Booking Step': 'Step 1',
    'SF POD': 'true',
  });
  // The time type is left out for this service, although the other two receive "now".
  expect(data).not.toHaveProperty('Time Type');
  expect(pinpoint.mock.lastCall?.[0]).toMatchObject({
    duration: 3,
    time_type: 'now',
    sf_pod: 'false',
    surge: 0,
    distance_fee: 'null',
    pickup_time: 'null',
  });
  // Both of these services are given the very same arguments, so one set of expectations covers
  // them.
  expect(openPanel.mock.lastCall).toEqual(pinpoint.mock.lastCall);
});
