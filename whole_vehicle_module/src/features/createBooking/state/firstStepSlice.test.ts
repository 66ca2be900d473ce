/*
 * Runs the first-step reducer without a store: actions are folded over a plain state and the
 * outcome is compared. Cases start from the slice's initial state, mostly overlaid with a short
 * route of numbered stops, and then dispatch what the screens would. They pin down how pickup,
 * drop-offs and return leg keep their identity, errors and contacts while places change, and what
 * survives a reset or a repeated booking. Several cases depend on the order of their actions,
 * since a later one reads what an earlier one stored.
 */
import { updateFirstStepLocation } from '@common/state/actions';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import {
  addLocationPicker,
  checkResetExtraServices,
  clearPodCod,
  type FirstStepState,
  firstStepSlice,
  removeLocationPicker,
  resetBookingCreationData,
  resetPodCod,
  setDuplicateValues,
  setFirstStepMapHeight,
  setLocationSelected,
  setLocationsErr,
  setReturnDiscountLocation,
  setServiceSelected,
  setTimeTypeSelected,
  updateExtraRequirements,
  updateFirstStepIOSDashLine,
  updateLocations,
  updateLocationsStepThreeAction,
} from './firstStepSlice';
import { aService, aStop, aVehicle } from './fixtures';

const { reducer } = firstStepSlice;
/**
 * An action that no case handles makes the reducer return its initial state. It is both the base
 * of the cases and the yardstick for a reset.
 */
const fresh = reducer(undefined, { type: '' });
type Action = Parameters<typeof reducer>[1];
/**
 * Actions apply from left to right. Called without any, it returns just the merged state, which is
 * what the cases expecting no change compare with.
 */
const reduce = (state: Partial<FirstStepState>, ...actions: Action[]) =>
  actions.reduce(reducer, { ...fresh, ...state });

/**
 * route(2, aStop(9)) has stop 0 as pickup, stops 1 and 2 as drop-offs and stop 9 as return leg.
 * The flag and the leg are set together, so they cannot disagree.
 */
const route = (count: number, returnLeg?: FirstStepState['returnDiscountLocation']) => ({
  pickupLocation: aStop(0),
  locationPickerList: Array.from({ length: count }, (_, index) => aStop(index + 1)),
  isReturnDiscount: Boolean(returnLeg),
  returnDiscountLocation: returnLeg ?? null,
});
const keys = (stops: { key: string }[]) => stops.map(({ key }) => key);

describe('drop-offs', () => {
  test('have keys of their own, also when added at once', () => {
    // New keys come from the clock. With time frozen at 1000 both additions fall in the same
    // millisecond, and the second has to move on to 1001, or two rows would share a key.
    jest.useFakeTimers({ now: 1000 });
    const state = reduce({}, addLocationPicker(), addLocationPicker('Here'));
    jest.useRealTimers();
    expect(keys(state.locationPickerList)).toEqual([
      'location-picker-1',
      'location-picker-1000',
      'location-picker-1001',
    ]);
    // Text alone gives no position, so the coordinates are zero until a place is chosen.
    expect(state.locationPickerList[2]).toMatchObject({ address: 'Here', latitude: 0, id: 0 });
  });

  test('are removed by the row that is open', () => {
    // The removal names no row: it takes the one that setLocationSelected opened, so that action
    // has to come first.
    const state = reduce(
      route(3),
      setLocationSelected('location-picker-2'),
      removeLocationPicker(),
    );
    expect(keys(state.locationPickerList)).toEqual(['location-picker-1', 'location-picker-3']);
    expect(state.expandingLocation).toBe('');
  });

  test('come back as one list with the others', () => {
    // With a return leg held, the first stop goes to the pickup and the last to the leg. Of 0, 5,
    // 6, 7 that leaves 5 and 6 as drop-offs.
    const returning = reduce(
      route(1, aStop(9)),
      updateLocations([0, 5, 6, 7].map((n) => aStop(n))),
    );
    expect(keys(returning.locationPickerList)).toEqual(['location-picker-5', 'location-picker-6']);
    expect(returning.returnDiscountLocation?.key).toBe('location-picker-7');

    // A single stop replaces the pickup only. The two drop-offs stay, but the return leg goes, as
    // the list has no last stop for it.
    const alone = reduce(route(2, aStop(9)), updateLocations([aStop(0, { address: 'New' })]));
    expect(alone).toMatchObject({
      pickupLocation: { address: 'New' },
      locationPickerList: [aStop(1), aStop(2)],
      returnDiscountLocation: null,
    });
  });
});

describe('the return leg', () => {
  // Row 2 with the pickup's coordinates. Its id is there to show that the leg does not inherit it.
  const back = aStop(2, { latitude: aStop(0).latitude, longitude: aStop(0).longitude, id: 5 });
  const build = (dropOffs: FirstStepState['locationPickerList'], limit = 15) =>
    reduce(
      { pickupLocation: aStop(0, { podNote: 'x' }), locationPickerList: dropOffs },
      setReturnDiscountLocation({ limit, needPodByDefault: true }),
    );

  test('is the last drop-off, where that lies on the pickup', () => {
    // The matching row is moved out of the list, not copied, so the same point is not visited
    // twice at the end. Proof of delivery follows needPodByDefault.
    const state = build([aStop(1), back]);
    expect(keys(state.locationPickerList)).toEqual(['location-picker-1']);
    expect(state.returnDiscountLocation).toEqual({
      ...back,
      id: undefined,
      key: 'location-picker-round-trip',
      type: 'RETURN_DISCOUNT',
      isRoundTripLocation: true,
      needCod: false,
      needPod: true,
      codInvoiceFees: 0,
    });
  });

  test('is a copy of the pickup otherwise, and takes the last place of a full list', () => {
    // The only drop-off stays even though it lies on the pickup, since the list would otherwise be
    // empty. The leg is then copied from the pickup, without its note.
    const only = build([{ ...back, key: 'location-picker-1' }]);
    expect(only.locationPickerList).toHaveLength(1);
    expect(only.returnDiscountLocation).toMatchObject({ address: 'Jalan Melati 0' });
    expect(only.returnDiscountLocation).not.toHaveProperty('podNote');
    // The leg counts towards the limit: with a limit of 2 and two drop-offs, the second gives up
    // its place.
    expect(keys(build([aStop(1), aStop(2)], 2).locationPickerList)).toEqual(['location-picker-1']);
  });
});

describe('a chosen place', () => {
  // The id, key and type are foreign on purpose: none of them may reach the stop that receives the
  // place.
  const place = { address: 'New', latitude: 1, longitude: 2, id: 77, key: 'x', type: 'x' };
  const choose = (key: string, data: object, state: Partial<FirstStepState> = route(1)) =>
    reduce(state, updateFirstStepLocation({ key, data: { ...data } }));

  test('leaves the stop its identity', () => {
    const { pickupLocation, locationPickerList } = choose('location-picker-1', place);
    const { id: _, ...chosen } = place;
    const kept = { key: 'location-picker-1', type: 'DROP_OFF' };
    // Later spreads win: the place overrides the stop, and the stop's own key and type override
    // the 'x' of the place.
    expect(locationPickerList[0]).toMatchObject({ ...aStop(1), ...chosen, ...kept });
    expect(locationPickerList[0]).not.toHaveProperty('id');
    expect(pickupLocation).toMatchObject(aStop(0));
  });

  // Keeping the old coordinates would pair the new address with the position of the former place.
  test.each([PICKUP_KEY, 'location-picker-1'])('without a position leaves %s none', (key) => {
    const { pickupLocation, locationPickerList } = choose(key, { address: 'Depot' });
    const stop = key === PICKUP_KEY ? pickupLocation : locationPickerList[0];
    expect(stop).toMatchObject({ address: 'Depot', latitude: 0, longitude: 0 });
  });

  // With two stops in all, a missing way concerns both ends, so choosing either anew clears the
  // other. With two drop-offs the fault cannot be pinned on one of them, and neither is marked.
  test('without a way to the only other stop marks both, until another one comes', () => {
    const marked = choose(PICKUP_KEY, { ...place, isDistanceErr: true });
    expect(marked.locationPickerList[0]?.isDistanceErr).toBe(true);
    const healed = choose('location-picker-1', place, marked);
    expect(healed.pickupLocation.isDistanceErr).toBeUndefined();
    expect(choose(PICKUP_KEY, { isDistanceErr: true }, route(2)).locationPickerList).toEqual([
      aStop(1),
      aStop(2),
    ]);
  });

  // A new contact name leaves the saved references alone. A move from latitude 1 to 3 drops them,
  // because they would describe a place that is no longer chosen.
  test.each([PICKUP_KEY, 'location-picker-1'])('is not the saved place that %s was', (key) => {
    const saved = { contactId: 5, locationName: 'Depot', recentId: 9 };
    const stop = (state: FirstStepState) =>
      key === PICKUP_KEY ? state.pickupLocation : state.locationPickerList[0];
    const before = choose(key, { ...place, ...saved });
    expect(stop(choose(key, { recipientName: 'Sari' }, before))).toMatchObject(saved);
    expect(stop(choose(key, { ...place, latitude: 3 }, before))).toMatchObject({
      contactId: undefined,
      locationName: undefined,
      recentId: undefined,
    });
  });

  test('takes along whom the place before brought, though step three wrote them back', () => {
    const saved = { recipientName: 'Dewi', recipientPhone: '08155500401', description: 'Gate 3' };
    const shop = { ...choose(PICKUP_KEY, { ...place, ...saved }), isReturnDiscount: true };
    const withWayBack = reduce(shop, setReturnDiscountLocation({ limit: 15 }));
    // The same phone number in international form. It must still be recognised as the one the
    // place brought, or it would stay behind after the move.
    const row = { ...saved, recipientPhone: '+628155500401' };
    // Rows are in route order: pickup, drop-off, return leg. Only the leg's name differs from what
    // the place brought.
    const data = [row, {}, { ...row, recipientName: 'Sari' }];
    const written = reduce(
      withWayBack,
      updateLocationsStepThreeAction({ data, payer_position: 0 }),
    );
    const moved = choose(PICKUP_KEY, { ...place, latitude: 3 }, written);
    const nobody = { recipientName: undefined, recipientPhone: undefined, description: undefined };
    expect(moved.pickupLocation).toMatchObject(nobody);
    // The leg loses the phone and description that came with the old place, but keeps the name
    // that was changed in step three.
    expect(moved.returnDiscountLocation).toMatchObject({ ...nobody, recipientName: 'Sari' });
  });

  test('takes away what was wrong with the place before', () => {
    const wrong = { isOSAError: true, isOutSideCountryErr: true, lazyAddressErr: 'Street?' };
    // These errors describe the old position, so a new place clears them, while a change of
    // contact must not hide them.
    const state = { ...route(1), pickupLocation: aStop(0, wrong) };
    const { pickupLocation } = choose(PICKUP_KEY, place, state);
    expect(pickupLocation).toMatchObject({
      isOSAError: undefined,
      isOutSideCountryErr: undefined,
      lazyAddressErr: undefined,
    });
    // A contact is no other place.
    expect(choose(PICKUP_KEY, { recipientName: 'Rina' }, state).pickupLocation).toMatchObject({
      recipientName: 'Rina',
      isOutSideCountryErr: true,
      isOSAError: true,
    });
  });

  test('brings the panel for pickups that are not served, and takes it away', () => {
    const refused = choose(PICKUP_KEY, { ...place, isOSAError: true });
    expect(refused.isShowPickupOSA).toBe(true);
    // The panel belongs to the pickup alone: a good drop-off leaves it open, and only a new
    // pickup, chosen or refilled from an earlier booking, closes it.
    expect(choose('location-picker-1', place, refused).isShowPickupOSA).toBe(true);
    expect(choose(PICKUP_KEY, place, refused).isShowPickupOSA).toBe(false);
    const again = { locations: [aStop(0)], serviceSelected: null, vehicleSelected: null };
    expect(reduce(refused, setDuplicateValues(again)).isShowPickupOSA).toBe(false);
  });

  test('counts as a change, for the pickup only when it lies elsewhere both ways', () => {
    const { latitude, longitude } = aStop(0);
    // One differing coordinate is not enough for the pickup; latitude and longitude must both
    // differ. A drop-off counts without that test.
    expect(choose(PICKUP_KEY, { latitude: 1, longitude }).areLocationChanged).toBe(false);
    expect(choose(PICKUP_KEY, place).areLocationChanged).toBe(true);
    expect(choose('location-picker-1', { latitude, longitude }).areLocationChanged).toBe(true);
    // A key that no stop has changes nothing, not even the flag.
    expect(choose('location-picker-8', place)).toEqual(reduce(route(1)));
  });
});

test('errors are marked by row; rows that are not there are skipped', () => {
  // Row -1 is the pickup and drop-offs count from 0, so 1 is the second drop-off. Row 7 does not
  // exist and must not create a stop.
  const marked = reduce(route(2), setLocationsErr({ indexes: [-1, 1, 7], isOSAError: true }));
  expect(
    [marked.pickupLocation, ...marked.locationPickerList].map((one) => one.isOSAError),
  ).toEqual([true, undefined, true]);
  // forAll needs no indexes. The flag is written as false rather than removed.
  const cleared = reduce(marked, setLocationsErr({ forAll: true, isOSAError: false }));
  expect(cleared.locationPickerList[1]).toEqual(aStop(2, { isOSAError: false }));
});

test('a service brings its first vehicle; one without leaves the vehicle', () => {
  const held = reduce({}, setServiceSelected(aService()));
  expect(held.vehicleSelected).toEqual(aVehicle());
  // With no first vehicle to take, the one from the previous service stays selected instead of
  // becoming null.
  const without = reduce(held, setServiceSelected(aService({ id: 2, vehicle_types: [] })));
  expect(without).toMatchObject({ serviceSelected: { id: 2 }, vehicleSelected: aVehicle() });
});

test('a full day shows its zone on the map', () => {
  const hidden = { isShowMap: false };
  expect(reduce(hidden, setTimeTypeSelected({ type: 'full_day' }))).toMatchObject({
    isShowMap: true,
    timeTypeSelected: { type: 'full_day', displayType: 'full_day' },
  });
  // Taking the time type back leaves the map as it was, hidden here.
  expect(reduce(hidden, setTimeTypeSelected(null)).isShowMap).toBe(false);
});

test('a new booking keeps the area and nothing else', () => {
  const area = {
    serviceList: [aService()],
    serviceSetting: { area_id: 11 },
    serviceAreaData: { id: 11 },
  };
  const used = { ...area, ...route(3, aStop(9)), isShowMap: false, areLocationChanged: true };
  // Comparing the whole state, not single fields, also catches a leftover that nobody thought to
  // name.
  expect(reduce(used, resetBookingCreationData())).toEqual({ ...fresh, ...area });
});

test('a booking made again fills the step; what it lacks stays', () => {
  // The null time type stands for something the earlier booking lacks: the held schedule must
  // survive it, as must the drop-offs when only a pickup is given.
  const values = { serviceSelected: { id: 1 }, vehicleSelected: { id: 2 }, timeTypeSelected: null };
  const held = { ...route(2), timeTypeSelected: { type: 'schedule' } as const };
  const alone = reduce(held, setDuplicateValues({ ...values, locations: [aStop(0, { id: 4 })] }));
  expect(alone).toMatchObject({
    pickupLocation: { id: 4 },
    locationPickerList: held.locationPickerList,
    timeTypeSelected: held.timeTypeSelected,
    isReturnDiscount: false,
    bookingCreating: null,
  });
});

describe('for the later steps', () => {
  test('contacts arrive in route order, and one of them pays', () => {
    const data = ['A', 'B', 'C'].map((recipientName) => ({ recipientName, isPhoneMask: false }));
    // payer_position counts from 0 along the route, so 2 is the return leg here. The others get an
    // explicit false, which leaves one payer.
    const state = reduce(
      route(1, aStop(9)),
      updateLocationsStepThreeAction({ data, payer_position: 2 }),
    );
    const { pickupLocation, locationPickerList, returnDiscountLocation } = state;
    expect(
      [pickupLocation, ...locationPickerList, returnDiscountLocation].map((stop) => [
        stop?.recipientName,
        stop?.isPayer,
      ]),
    ).toEqual([
      ['A', false],
      ['B', false],
      ['C', true],
    ]);
  });

  test('an extra is found by an id that it has', () => {
    const extras = (amount: number) => [
      { extra_requirement_id: 1, selected_amount: 1 },
      { extra_requirement_id: 2, selected_amount: amount },
    ];
    const held = {
      pickupLocation: aStop(0, { extraRequirementLocations: extras(0) }),
      locationPickerList: [aStop(1, { extraRequirementLocations: extras(0) })],
    };
    // One row for each stop in route order: 3 goes to the pickup and 4 to the drop-off. Extra 1
    // keeps its amount, and id 9, which no stop has, changes nothing.
    const data = [{ selected_amount: 3 }, { selected_amount: 4 }];
    const changed = reduce(held, updateExtraRequirements({ extraRequirementId: 2, data }));
    expect(changed.pickupLocation.extraRequirementLocations).toEqual(extras(3));
    expect(changed.locationPickerList[0]?.extraRequirementLocations).toEqual(extras(4));
    expect(reduce(held, updateExtraRequirements({ extraRequirementId: 9, data }))).toEqual(
      reduce(held),
    );
  });

  test('extras are dropped when service, vehicle or time type differ from the last time', () => {
    const before = { serviceId: 1, vehicleId: 2, timeType: 'now' } as const;
    // The first check has nothing to differ from, so it only stores the values. Vehicle 3 then
    // raises the flag, and repeating the same values lowers it, because each check compares with
    // the one before.
    const first = reduce({}, checkResetExtraServices(before));
    expect(first).toMatchObject({ resetExtraServices: false, bookingCreating: before });
    const changed = reduce(first, checkResetExtraServices({ ...before, vehicleId: 3 }));
    expect(changed.resetExtraServices).toBe(true);
    expect(reduce(changed, checkResetExtraServices({ ...before, vehicleId: 3 }))).toMatchObject({
      resetExtraServices: false,
    });
  });

  test('proof and cash on delivery are taken back, on every stop', () => {
    const wanted = { needPod: true, needCod: true, podNote: 'p', codNote: 'c', codInvoiceFees: 9 };
    const held = {
      pickupLocation: aStop(0, wanted),
      locationPickerList: [aStop(1, wanted)],
      isReturnDiscount: true,
      returnDiscountLocation: aStop(9, wanted),
    };
    const none = { needPod: false, needCod: false, codInvoiceFees: 0 };
    // shouldKeepNote spares the two notes only; the wishes and the invoice amount are cleared
    // either way.
    const keeping = reduce(held, clearPodCod({ shouldKeepNote: true }));
    expect(keeping.returnDiscountLocation).toEqual(aStop(9, { ...wanted, ...none }));
    expect(reduce(held, clearPodCod()).locationPickerList).toEqual([aStop(1, none)]);

    const reset = { defaultPod: true, isFromStepTwo: true };
    // resetPodCod acts only while resetExtraServices is set, so the same payload first changes
    // nothing and then restores the defaults, with proof wanted again.
    expect(reduce(held, resetPodCod(reset))).toEqual(reduce(held));
    expect(
      reduce({ ...held, resetExtraServices: true }, resetPodCod(reset)).pickupLocation,
    ).toEqual(aStop(0, { isPayer: false, needPod: true, codInvoiceFees: 0 }));
  });
});

test('dashes grow with what a point of the map covers', () => {
  const dash = updateFirstStepIOSDashLine({ latitudeDelta: 0.1 });
  expect(reduce({}, dash).dashLineScaleIOS).toBe(25);
  // The height has to be stored before the span arrives, since the scale is worked out at that
  // moment. The same span gives 25 without it and about 222 with 500.
  expect(reduce({}, setFirstStepMapHeight(500), dash).dashLineScaleIOS).toBeCloseTo(222);
});
