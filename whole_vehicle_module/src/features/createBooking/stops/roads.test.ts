/*
 * Drives the route thunks through a real store and a sandbox server: optimising the order of
 * stops, loading the way of a round trip, and adding a return leg. The thunks keep their results
 * in the first step's state and reuse them while the stops are the same, so many tests dispatch
 * twice and count the requests that went out. The keys of the drop-offs, cut to their digits,
 * stand for their order.
 */
import { placeAt } from '@sandbox/chosenPlaces';
import { openSandbox } from '@sandbox/testing';
import * as actions from '../state/firstStepSlice';
import { aStop } from '../state/fixtures';
import {
  checkAutoSwitchReturnDiscount,
  fetchDirectionRoute,
  onOptimizeRoute,
  onReturnDiscountCheck,
} from './roads';

/** Districts of Jakarta from west to east, in an order that crosses itself. */
const CROSSING = [
  aStop(1, placeAt(64)),
  aStop(2, placeAt(72)),
  aStop(3, placeAt(36)),
  aStop(4, placeAt(54)),
];

const open = (dropOffs = CROSSING) => {
  const { sandbox, store, host } = openSandbox();
  const { dispatch } = store;
  dispatch(actions.setPickupLocation(aStop(0, placeAt(81))));
  dispatch(actions.setLocationPickerList(dropOffs));
  const firstStep = () => store.getState().vehicle.firstStep;
  const keys = () => firstStep().locationPickerList.map(({ key }) => key.replace(/\D+/, ''));
  // Counts requests since the sandbox was opened, so later expectations include the earlier ones.
  const asked = (path: string) => sandbox.requests.filter((one) => one.path.includes(path)).length;
  return { sandbox, dispatch, host, firstStep, keys, asked };
};

test('the shortest order, and back to the customer’s, keeps what was entered since', async () => {
  // The fifth stop, at latitude 0, counts as incomplete and is dropped from the list when the
  // order is optimised.
  const { dispatch, host, firstStep, keys, asked } = open([...CROSSING, aStop(5, { latitude: 0 })]);
  await dispatch(onOptimizeRoute());
  const optimized = keys();
  expect(optimized).not.toEqual(['1', '2', '3', '4']);
  // Sorts a copy, because `optimized` is compared again after the third press.
  expect([...optimized].sort()).toEqual(['1', '2', '3', '4']);
  expect(firstStep().isOptimizeRoute).toBe(true);
  expect(firstStep().routeCacheData?.optimizeRoutes.length).toBeGreaterThan(10);
  expect(JSON.stringify(host.callsOf('trackEvent'))).toContain('Google Maps');

  // A note is not part of what makes stops the same; only address and position are. The cached
  // orders therefore still match.
  const noted = firstStep().locationPickerList.map((stop) => ({ ...stop, description: 'Gate 2' }));
  dispatch(actions.setLocationPickerList(noted));
  await dispatch(onOptimizeRoute());
  expect(keys()).toEqual(['1', '2', '3', '4']);
  expect(firstStep().locationPickerList[0]?.description).toBe('Gate 2');

  // This third press finds the order in the cache, which is why one request serves all three.
  await dispatch(onOptimizeRoute());
  expect(keys()).toEqual(optimized);
  expect(firstStep().locationPickerList[0]?.description).toBe('Gate 2');
  expect(asked('/routes/optimize')).toBe(1);
});

test('other stops are optimised anew, a single one never', async () => {
  const { dispatch, keys, asked, firstStep } = open();
  await dispatch(onOptimizeRoute());
  // Without this the next press would go back to the earlier order instead of asking for a new
  // one.
  dispatch(actions.setOptimizeRoute(false));
  // Keys 1 to 3 are all in the cached order, but stop 3 has moved and stop 4 is gone, so the
  // places no longer match.
  dispatch(actions.setLocationPickerList([CROSSING[0]!, CROSSING[1]!, aStop(3, placeAt(5))]));
  await dispatch(onOptimizeRoute());
  expect(asked('/routes/optimize')).toBe(2);
  expect(keys()).toHaveLength(3);

  // With the cache gone, only the count of complete drop-offs can stop the request. The blank
  // address leaves one, and the list itself stays untouched.
  dispatch(actions.clearRouteCacheData());
  dispatch(actions.setLocationPickerList([CROSSING[0]!, aStop(2, { address: '' })]));
  await dispatch(onOptimizeRoute());
  expect(asked('/routes/optimize')).toBe(2);
  expect(firstStep()).toMatchObject({ isOptimizeRoute: false, isShowScreenLoading: false });
  expect(keys()).toEqual(['1', '2']);
});

test.each([
  ['fails', { status: 500 }],
  ['has no order', { body: {} }],
  ['leaves a stop out', { body: { routes: [0, 2, 1] } }],
])('an answer that %s leaves the stops in place', async (_, reply) => {
  // The reply [0, 2, 1] yields two drop-offs once the leading pickup is cut off, but four were
  // sent, so the order is thrown away as a whole.
  const { sandbox, dispatch, keys, firstStep } = open();
  sandbox.trouble.replies = [{ path: '/routes/optimize', ...reply }];
  const { meta } = await dispatch(onOptimizeRoute());
  expect(meta.requestStatus).toBe('rejected');
  expect(keys()).toEqual(['1', '2', '3', '4']);
  expect(firstStep()).toMatchObject({ isOptimizeRoute: false, isShowScreenLoading: false });
});

test('the way of a round trip is loaded once for the same stops', async () => {
  const { sandbox, dispatch, asked, firstStep } = open();
  await dispatch(fetchDirectionRoute());
  await dispatch(fetchDirectionRoute());
  expect(asked('/routes/direction')).toBe(1);
  const { route } = firstStep().roundTripRoute ?? {};
  // An encoded polyline rounds its coordinates, so the point is near the pickup's and not equal to
  // it.
  expect(route?.[0]?.latitude).toBeCloseTo(placeAt(81).latitude, 4);

  // The moved latitude makes the stops differ, which forces a second request. When that fails, the
  // earlier way stays and the loading state still ends.
  dispatch(actions.setLocationPickerList([aStop(1, { ...placeAt(64), latitude: -6.3 })]));
  sandbox.trouble.status = 500;
  await dispatch(fetchDirectionRoute());
  expect(asked('/routes/direction')).toBe(2);
  expect(firstStep()).toMatchObject({ roundTripRoute: { route }, isShowScreenLoading: false });
});

test('a return leg comes and goes, also when its button is pressed twice', async () => {
  const { dispatch, firstStep, keys } = open([aStop(1, placeAt(64)), aStop(2, placeAt(81))]);
  // Both presses see the switch off before the way has loaded. Whichever resumes first adds the
  // leg; the other looks again, finds it on and stops, or it would add the leg twice.
  await Promise.all([dispatch(onReturnDiscountCheck()), dispatch(onReturnDiscountCheck())]);
  expect(keys()).toEqual(['1']);
  expect(firstStep()).toMatchObject({
    isReturnDiscount: true,
    returnDiscountLocation: { type: 'RETURN_DISCOUNT', address: placeAt(81).address },
  });
  await dispatch(onReturnDiscountCheck());
  expect(firstStep()).toMatchObject({ isReturnDiscount: false, returnDiscountLocation: null });
});

test.each([
  ['at the pickup', placeAt(81), true, true],
  ['a few metres away', { ...placeAt(81), latitude: placeAt(81).latitude + 0.0001 }, true, false],
  ['at the pickup, without the offer', placeAt(81), false, false],
])(
  'Next makes a last stop %s the way back, when it is offered',
  async (_, place, isOffered, isOn) => {
    const { dispatch, firstStep } = open([aStop(1, placeAt(64)), aStop(2, place)]);
    // The offer has to be in the store first, since the check reads it there.
    dispatch(actions.updateVisibleReturnDiscount(isOffered));
    await dispatch(checkAutoSwitchReturnDiscount);
    expect(firstStep().isReturnDiscount).toBe(isOn);
    // The return leg's action is a toggle, so a second run that reached it would take the leg out
    // again.
    await dispatch(checkAutoSwitchReturnDiscount);
    expect(firstStep().isReturnDiscount).toBe(isOn);
  },
);
