/*
 * Checks the stop list against a sandboxed store: labels, errors, adding, removing, reordering,
 * and the way to the address picker. Most of the tests that render go through `open`, which fills
 * the store and shows `Card`; they then press real rows and read the result from the screen or the
 * store. The pure helpers and `moveStop` are tested without rendering. Since the pickup's row
 * comes first, index 1 among the rows' arrows is the first drop-off.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { navigationRef } from '@common/navigation/navigation';
import { useAppSelector } from '@common/state/store';
import { ToastHost } from '@common/ui/Toast';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import {
  resetBookingCreationData,
  setLocationPickerList,
  setPickupLocation,
  setReturnDiscountCheck,
  setReturnDiscountLocation,
  setShowMap,
  setTimeTypeSelected,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { aStop } from '@vehicle/features/createBooking/state/fixtures';
import { MapValueProvider } from '@vehicle/ui/MapValueProvider';
import { CurrentLocationButton } from './CurrentLocationButton';
import { LocationPickerCard } from './LocationPickerCard';
import { getPinLabel, isInError } from './LocationPickerInput';
import { moveStop } from './stopActions';

/**
 * Takes the props from the store, as the panel does, so that a dispatched change reaches the card.
 */
const Card = () => {
  const stops = useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList);
  const isReturning = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscount);
  return (
    <MapValueProvider>
      <LocationPickerCard data={stops} isReturnDiscountChecked={isReturning} />
      <ToastHost />
    </MapValueProvider>
  );
};

/**
 * The reset comes first, so no stop or return leg from before is left. The store is filled before
 * the render, and the card starts with its final number of stops.
 */
const open = async (stops: FirstStepLocation[]) => {
  const { store } = openSandbox();
  store.dispatch(resetBookingCreationData());
  store.dispatch(setPickupLocation(aStop(0)));
  store.dispatch(setLocationPickerList(stops));
  await renderScreen(<Card />);
  return store;
};

/**
 * Starts from `aStop(1)`, because `open` uses `aStop(0)` for the pickup. Keys and addresses
 * therefore don't clash.
 */
const many = (count: number) => Array.from({ length: count }, (_, index) => aStop(index + 1));
/**
 * Looks inside the list alone and reads the pins from top to bottom, so the last label belongs to
 * the return leg when there is one.
 */
const labels = () =>
  within(screen.getByTestId('rcv_locations'))
    .getAllByTestId('txt_pl_location')
    .map((label) => label.props.children);

// The second and third rows differ in the return leg alone, which turns "TO" into "1". The last
// one has the index that the return row gets after one drop-off.
test.each([
  ['PICKUP', -1, 3, false, 'FR'],
  ['DROP_OFF', 0, 1, false, 'TO'],
  ['DROP_OFF', 0, 1, true, '1'],
  ['DROP_OFF', 1, 3, false, '2'],
  ['RETURN_DISCOUNT', 1, 1, true, '2'],
] as const)('%s %i of %i, return leg %s: %s', (type, index, totalLocation, isBack, label) => {
  expect(getPinLabel({ type, index, totalLocation, isHasRoundTripLocation: isBack })).toBe(label);
});

test('an address hides that it was missing, and no other error', () => {
  expect(isInError(aStop(1))).toBe(false);
  // The same flag twice: it is ignored beside an address and counts once the address is empty.
  expect(isInError(aStop(1, { isEmptyErr: true }))).toBe(false);
  expect(isInError(aStop(1, { isEmptyErr: true, address: '' }))).toBe(true);
  // An address at 0, 0 counts as one without a position.
  expect(isInError(aStop(1, { latitude: 0, longitude: 0 }))).toBe(true);
  for (const flag of ['isOSAError', 'isDistanceErr', 'isOutSideCountryErr', 'isFMZErr']) {
    expect(isInError(aStop(1, { [flag]: true }))).toBe(true);
  }
  expect(isInError(aStop(1, { lazyAddressErr: 'street' }))).toBe(true);
});

test('stops are added up to the limit, which counts the return leg', async () => {
  // 13 drop-offs and the return leg make 14 of 15 places. The first press fills the last place,
  // which moves the return leg to "15", and the second one changes nothing.
  const store = await open(many(13));
  await act(async () => {
    store.dispatch(setReturnDiscountCheck(true));
    store.dispatch(setReturnDiscountLocation({ limit: 15 }));
  });
  await fireEvent.press(screen.getByTestId('btn_add_stop'));
  expect(store.getState().vehicle.firstStep.locationPickerList).toHaveLength(14);
  expect(labels().at(-1)).toBe('15');
  await fireEvent.press(screen.getByTestId('btn_add_stop'));
  expect(store.getState().vehicle.firstStep.locationPickerList).toHaveLength(14);
});

test('a row opens to remove its stop; the last destination stays, except in a full day', async () => {
  const store = await open(many(2));
  await fireEvent.press(screen.getAllByTestId('img_open_arrow')[1] as never);
  await fireEvent.press(screen.getByTestId('img_remove_location'));
  expect(screen.getByText('Jalan Melati 2')).toBeTruthy();
  expect(screen.queryByText('Jalan Melati 1')).toBeNull();

  // One drop-off is left, now at index 1. Its row opens, but offers no removal until the booking
  // becomes a full-day one. The row stays open through that change, so the button can be pressed
  // at once.
  await fireEvent.press(screen.getAllByTestId('img_open_arrow')[1] as never);
  expect(screen.queryByTestId('img_remove_location')).toBeNull();
  await act(async () => {
    store.dispatch(setTimeTypeSelected({ type: FTL_TIME_TYPE.FULL_DAY }));
  });
  await fireEvent.press(screen.getByTestId('img_remove_location'));
  expect(store.getState().vehicle.firstStep.locationPickerList).toEqual([]);
});

test('a dropped stop finds its slot in the list as it stands by then', () => {
  const { store } = openSandbox();
  store.dispatch(setLocationPickerList(many(3)));
  const keys = () => store.getState().vehicle.firstStep.locationPickerList.map(({ key }) => key);
  const [first, second, third] = keys() as [string, string, string];
  // The slot is the index after the move: taking the first of three to slot 2 puts it last.
  store.dispatch(moveStop(first, 2));
  expect(keys()).toEqual([second, third, first]);

  // Three moves that must do nothing: to the slot where the stop already is, to one past the end
  // of three stops, and for a key that isn't in the list.
  const before = store.getState().vehicle.firstStep.locationPickerList;
  for (const [key, slot] of [
    [first, 2],
    [first, 3],
    ['gone', 0],
  ] as const) {
    store.dispatch(moveStop(key, slot));
  }
  // Compares the reference, not the contents: a move without effect has to leave the very same
  // array, so that nothing that selects it renders again.
  expect(store.getState().vehicle.firstStep.locationPickerList).toBe(before);
});

test('a row opens the address picker with its stop', async () => {
  await open(many(2));
  await fireEvent.press(screen.getByText('Jalan Melati 2'));
  // `locationIndex` counts the drop-offs from 0, so the second one is 1.
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'location_provider',
    params: {
      from: 'FTL_FIRST_STEP',
      locationKey: aStop(2).key,
      locationIndex: 1,
      location: { address: 'Jalan Melati 2' },
    },
  });
});

test('the first look for the own place asks, then starts the pickup from there', async () => {
  const { host, store } = openSandbox({ location: 'denied' });
  await renderScreen(
    <MapValueProvider>
      <CurrentLocationButton />
    </MapValueProvider>,
  );
  await fireEvent.press(await screen.findByTestId('img_current_location'));
  // Even a refusal leads to the address picker. The index of -1 stands for the pickup, and the
  // flag asks the picker to fetch the current location.
  await act(async () => host.answerPermission(false));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    locationIndex: -1,
    isFetchCurrentLocation: true,
  });
  // The button goes away together with the map.
  await act(async () => {
    store.dispatch(setShowMap(false));
  });
  expect(screen.queryByTestId('img_current_location')).toBeNull();
});
