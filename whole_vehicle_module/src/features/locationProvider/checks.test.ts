/*
 * Drives the two place checks, the whole-vehicle one and the sea-freight one, through a real store
 * against a sandboxed server. Each group has its own `open`, which builds a fresh sandbox and
 * returns a `check` that dispatches the thunk and unwraps it, so a test reads the marked place
 * itself and a rejected thunk fails it. Tests steer the server through `sandbox.trouble`, then
 * look at the returned error flags, the store and the recorded requests. The state has to be
 * prepared before `check` is called, since the thunks work from the store. The last test covers
 * the list of ports.
 */
import { placeCalled } from '@sandbox/chosenPlaces';
import { openSandbox, settled } from '@sandbox/testing';
import { MARKETS } from '@sandbox/world/markets';
import { PORTS } from '@sandbox/world/seaFreight';
import { SERVICES } from '@sandbox/world/vehicles';
import type { ServiceType } from '@vehicle/core/firstStepTypes';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import {
  setPickupLocation,
  setServiceSelected,
  setTimeTypeSelected,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { getPortsApi } from './lclApi';
import { LclLocationProviderThunkActions } from './lclLocation';
import { searchChanged } from './locationProviderSlice';
import { LocationProviderThunkAction } from './operations';
import type { PickedLocation } from './types';

const { checkTallyDistance } = LocationProviderThunkAction;
const { checkLclLLocation } = LclLocationProviderThunkActions;
const DROP_OFF = 'location-picker-1';

const JAKARTA = placeCalled('melati menteng');

describe('a place of a whole-vehicle booking', () => {
  const open = (timeType: 'now' | 'schedule' | 'full_day' = 'schedule') => {
    const all = openSandbox();
    const { store, sandbox } = all;
    const settings = { components_validation_1: ['route'] };
    store.dispatch({ type: 'app/setServerConfig', payload: settings });
    // The pickup is the other end that a drop-off is measured against, so it has to be in the
    // store before a check; one test puts it back to 0, 0 to have no route.
    store.dispatch(setPickupLocation(JAKARTA));
    store.dispatch(setServiceSelected(SERVICES[0] as unknown as ServiceType));
    store.dispatch(setTimeTypeSelected({ type: timeType }));
    return {
      ...all,
      // The key comes after the spread, so it wins over one that the place already carries.
      // Without an argument the place is checked as a drop-off.
      check: (place: PickedLocation, firstStepLocationKey = DROP_OFF) =>
        store.dispatch(checkTallyDistance({ ...place, firstStepLocationKey })).unwrap(),
      sheet: () => store.getState().vehicle.app.osaModal,
      // Keeps the last part of each path, without its query: `v1/check_locations?a=1` becomes
      // `check_locations`.
      asked: () => sandbox.requests.map(({ path }) => path.replace(/.*\/|\?.*/g, '')),
    };
  };

  // The last column holds just the flags that differ from a clean result; an empty object stands
  // for a place that passes.
  test.each([
    ['a good pickup', 'kenanga tebet', PICKUP_KEY, {}],
    ['a pickup outside', 'darmo surabaya', PICKUP_KEY, { isOSAError: true }],
    ['a pickup abroad', 'hang bac', PICKUP_KEY, { isOSAError: true }],
    ['a good drop-off', 'kenanga tebet', DROP_OFF, {}],
    ['the pickup’s address once more', 'melati menteng', DROP_OFF, {}],
    ['a drop-off outside', 'darmo surabaya', DROP_OFF, { isOSAError: true }],
    [
      'a district alone',
      'tebet jakarta',
      DROP_OFF,
      { lazyAddressErr: 'Please use a more specific address that includes street name' },
    ],
  ])('%s', async (_, name, key, errors) => {
    const place = placeCalled(name);
    const found = await open().check(place, key);
    // `hasError` is worked out from the row: `{}` has 0 keys and expects false, `{ isOSAError:
    // true }` has 1 and expects true. The row's flags are spread last, to replace the clean
    // defaults above them.
    expect(found).toMatchObject({
      address: place.address,
      isOSAError: false,
      isDistanceErr: false,
      lazyAddressErr: '',
      hasError: Object.keys(errors).length > 0,
      ...errors,
    });
  });

  test('far from the pickup of a full day lies outside its zone', async () => {
    expect(await open('full_day').check(placeCalled('jalan industri karawang'))).toMatchObject({
      isFMZErr: true,
      hasError: true,
    });
  });

  test('in the extended area is offered for a fee, or for another time', async () => {
    const scheduled = open();
    const place = placeCalled('jalan industri karawang');
    // The place is held back by `hasError`, though it isn't outside the area: the customer can
    // still settle it in the sheet.
    expect(await scheduled.check(place)).toMatchObject({ hasError: true, isOSAError: false });
    expect(scheduled.sheet()).toMatchObject({ isVisible: true, locationKey: DROP_OFF });

    // A second sandbox, so that the sheet opened by the scheduled booking can't pass for this
    // one's.
    const immediate = open('now');
    const payload = { allow_drop_off_inside_extend_area_for_immediate_booking: false };
    immediate.store.dispatch({ type: 'app/setServerConfig', payload });
    expect(await immediate.check(place)).toMatchObject({ hasError: true });
    expect(immediate.sheet()).toMatchObject({ isVisible: true, isChangeTimeType: true });
  });

  test('that no road leads to isn’t recognised', async () => {
    const { check, sandbox } = open();
    // A route of length 0 between two different addresses stands for no road at all, and is marked
    // as a distance error.
    const body = { object: { routes: [{ distance: 0 }] } };
    sandbox.trouble.replies.push({ path: 'bookings/calculate', body });
    expect(await check(placeCalled('kenanga tebet'))).toMatchObject({
      isDistanceErr: true,
      hasError: true,
    });
    // The same address twice has no length either.
    expect(await check(JAKARTA)).toMatchObject({ isDistanceErr: false, hasError: false });
  });

  test('passes when it can’t be checked, and forgets the errors of an earlier check', async () => {
    const { check, sandbox } = open();
    // This first result carries `isOSAError` and `hasError`. Handing it in again shows that old
    // flags are cleared even when the server answers with 500. The spread below also satisfies the
    // types, as a dropped check gives null.
    const refused = await check(placeCalled('darmo surabaya'));
    sandbox.trouble.status = 500;
    expect(await check({ ...refused })).toMatchObject({ isOSAError: false, hasError: false });
  });

  test('is checked for its address alone before there is a route', async () => {
    const { check, store, asked } = open();
    store.dispatch(setPickupLocation({ latitude: 0, longitude: 0 }));
    // The same place is refused once a pickup is set, as the table above shows. Here it passes,
    // and the empty request list proves that no server was asked.
    expect(await check(placeCalled('darmo surabaya'))).toMatchObject({ hasError: false });
    expect(asked()).toEqual([]);
  });

  test('is dropped, sheet and all, when the customer has typed on', async () => {
    const { check, store, sheet, asked } = open();
    // Not awaited on purpose: the check has to be under way when the customer types on.
    // `searchChanged` then empties `placeRequest`, so the id of this check is no longer the
    // current one.
    const late = check(placeCalled('jalan industri karawang'));
    store.dispatch(searchChanged());
    expect(await late).toBeNull();
    // The request did go out, so the null comes from dropping its answer and not from skipping the
    // check.
    expect(asked()).toContain('check_locations');
    expect(sheet().isVisible).toBe(false);
    // `searchChanged` took the loading layer away, and the late check may not bring it back.
    expect(store.getState().vehicle.locationProvider.screenLoading).toBe(false);
  });
});

describe('an end of a sea-freight booking', () => {
  const MAKASSAR = placeCalled('pettarani');
  // Brings a picked place into the shape of the booking's other end, with the position nested
  // under `location`.
  const toEnd = ({ address, latitude, longitude }: PickedLocation) => ({
    address,
    location: { latitude, longitude },
  });
  // The contract that the sandbox gives for the first row of the table below. An edited booking
  // keeps its island as long as the answer has this same id.
  const JAVA_TO_SULAWESI = 9014;

  const open = () => {
    const all = openSandbox();
    const { store, sandbox } = all;
    return {
      ...all,
      check: (value: PickedLocation, more: Partial<Parameters<typeof checkLclLLocation>[0]>) =>
        store.dispatch(checkLclLLocation({ value, ...more })).unwrap(),
      // Counts the contract look-ups, to tell a check that passed from one that was never made.
      contracts: () => sandbox.requests.filter(({ path }) => path.includes('contract')).length,
    };
  };

  test('is fetched near a port, and makes its area the current one', async () => {
    const { check, store, sandbox } = open();
    const area = () => store.getState().setting.currentAreaId;
    expect(await check(placeCalled('braga bandung'), { isPickup: true })).toMatchObject({
      isOSAError: true,
      hasError: true,
    });
    // A refused pickup must leave the current area alone.
    expect(area()).toBeNull();
    for (const place of [JAKARTA, placeCalled('kenanga tebet')]) {
      // The `hasError` handed in is a leftover of an earlier check, which a passing one has to
      // overwrite.
      const found = await check({ ...place, hasError: true }, { isPickup: true });
      expect(found).toMatchObject({ isOSAError: false, hasError: false });
      // The switch of area isn't awaited by the check. Without this pause the second place could
      // still be compared with the old area and ask for a second switch.
      await settled();
    }
    expect(area()).toBe(MARKETS.ID.areas[0].id);
    const switches = sandbox.requests.filter(({ path }) => path.includes('keep_track'));
    // Two accepted pickups in one area make one switch: the first finds null as the current area,
    // the second finds its own.
    expect(switches).toHaveLength(1);
    expect(sandbox.world.recentPlaces[0]).toMatchObject({
      name: placeCalled('kenanga tebet').address,
    });
  });

  test('counts as outside when the service doesn’t answer', async () => {
    const { check, sandbox } = open();
    sandbox.trouble.status = 500;
    expect(await check(MAKASSAR, {})).toMatchObject({ isOSAError: true });
  });

  // The columns are the end that is edited, the new place, the service type and whether it is
  // refused. The last row has the same place as the one before, and passes because a `P2D`
  // destination isn't compared by contract.
  test.each([
    ['a pickup on the same island', true, 'darmo surabaya', 'D2D', false],
    ['a pickup on another one', true, 'kesawan medan', 'D2D', true],
    ['a destination on another one', false, 'kesawan medan', 'D2D', true],
    ['a destination from a port', false, 'kesawan medan', 'P2D', false],
  ] as const)('may be edited: %s', async (_, isPickup, name, serviceType, isRefused) => {
    const { check, contracts } = open();
    // The other end has the opposite role: a new pickup is paired with Makassar as destination, a
    // new destination with Jakarta as pickup.
    const found = await check(placeCalled(name), {
      isPickup,
      serviceType,
      isEdit: true,
      contractId: JAVA_TO_SULAWESI,
      extraValue: toEnd(isPickup ? MAKASSAR : JAKARTA),
    });
    // Leaving the island sets both flags, so one expected value serves for the two.
    expect(found).toMatchObject({ isErrWhenChangeDiffIsland: isRefused, isOSAError: isRefused });
    expect(contracts()).toBe(serviceType === 'P2D' ? 0 : 1);
  });

  test('has no result without an answer about its contract', async () => {
    const { check, sandbox, store } = open();
    // Only the contract request fails. The check of the position still passes, which is what
    // brings the thunk as far as the contract.
    sandbox.trouble.replies.push({ path: 'contract', status: 500 });
    const request = { isPickup: true, isEdit: true, extraValue: toEnd(MAKASSAR) };
    expect(await check(JAKARTA, request)).toBeUndefined();
    // A check that ends without a result still has to free the screen.
    expect(store.getState().vehicle.locationProvider.screenLoading).toBe(false);
  });
});

test('there are ports, unless the service fails', async () => {
  const { sandbox } = openSandbox();
  const ports = await getPortsApi();
  expect(ports.map(({ portName }) => portName)).toEqual(PORTS.map(({ portName }) => portName));

  // Numbers may come as text and names as numbers: `'-6.1'` is read as -6.1 and the name 8 as
  // `'8'`.
  const odd = { portId: 8, portName: 8, location: { latitude: '-6.1', longitude: '106.8' } };
  // Its latitude can't be read, so this port drops out and the other one stays.
  const adrift = { portId: 9, location: { latitude: 'south' } };
  sandbox.trouble.replies = [{ path: 'setting/ports', body: { data: [odd, adrift] } }];
  const location = { latitude: -6.1, longitude: 106.8 };
  expect(await getPortsApi()).toEqual([{ portId: 8, portName: '8', location }]);
  // The prepared replies are emptied, which leaves the status 503 to decide the outcome.
  sandbox.trouble = { ...sandbox.trouble, replies: [], status: 503 };
  expect(await getPortsApi()).toEqual([]);
});
