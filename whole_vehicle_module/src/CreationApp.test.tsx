/*
 * Checks how `CreationApp` takes a place from its route params into the state of the first step.
 * The first step's own screen is replaced by one that draws nothing, so the tests look at the
 * store and not at the display.
 */
import type { CreationStackParams } from '@common/navigation/navigation';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { waitFor } from '@testing-library/react-native';
import { CreationApp } from './CreationApp';
import { PICKUP_KEY } from './core/locationKeys';
import { aStop } from './features/createBooking/state/fixtures';
import {
  checkOSAPickupThunk,
  updateFirstStepLocationThunk,
} from './features/createBooking/stops/pickedLocation';

jest.mock('./features/firstStep/screens/shell/FirstStepWrapper', () => ({
  FirstStepWrapper: () => null,
}));

/**
 * Drops `key` and `type` from a fixture stop, which leaves the bare place: `place(4)` has the
 * address "Jalan Melati 4".
 */
const place = (number: number) => {
  const { key: _, type, ...data } = aStop(number, { countryCode: 'id' });
  return data;
};
const saved = (number: number) => ({
  geoLocation: { data: place(number), key: PICKUP_KEY, shouldCheckPickup: true },
});

/**
 * `checkTakes` holds back the reply of the area check, so that a test can see the state before it
 * arrives.
 */
const open = async (params: CreationStackParams | undefined, checkTakes = 0) => {
  const { sandbox, store } = openSandbox();
  sandbox.trouble.replies = [{ path: 'check_correct_area', delay: checkTakes }];
  await renderScreen(<CreationApp route={{ params }} />);
  return { store, firstStep: () => store.getState().vehicle.firstStep };
};

const stack = 'FirstStepScreen';

it('stores a place in its stop, if it is meant for the first step', async () => {
  const geoLocation = { data: place(4), key: 'location-picker-1' };
  const { firstStep } = await open({ stack, firstStepParams: { geoLocation } });
  expect(firstStep().locationPickerList[0]?.address).toBe('Jalan Melati 4');

  // For any other `stack`, `receive` returns at once, so the same place leaves the stop empty.
  const other = await open({ stack: 'other', firstStepParams: { geoLocation } });
  expect(other.firstStep().locationPickerList[0]?.address).toBe('');
});

it('checks a saved pickup first, and keeps the one that was chosen last', async () => {
  const { firstStep, store } = await open({ stack, firstStepParams: saved(2) }, 50);
  expect(firstStep()).toMatchObject({ pickupLocation: { address: '' }, isShowScreenLoading: true });
  await waitFor(() => expect(firstStep().pickupLocation.address).toBe('Jalan Melati 2'));
  expect(firstStep().pickupLocation.isOSAError).toBe(false);
  expect(firstStep().isShowScreenLoading).toBe(false);

  // The check of place 3 is still under way when place 5 is stored. Its later result must not
  // overwrite the newer choice, so the address ends as "Jalan Melati 5".
  const late = store.dispatch(checkOSAPickupThunk(place(3)));
  store.dispatch(updateFirstStepLocationThunk({ data: place(5), key: PICKUP_KEY }));
  await late;
  expect(firstStep().pickupLocation.address).toBe('Jalan Melati 5');
});
