/*
 * Drives the Android branch of the pickup time picker through a sandboxed host. Both tests select
 * a vehicle and a time type first, because without them the thunk returns before it opens
 * anything. One then feeds answers to the callback, the other reads the earliest time the host
 * arrives at.
 */
import { askTime } from '@common/utils/now';
import { openSandbox } from '@sandbox/testing';
import { setTimeTypeSelected, setVehicleSelected } from '../state/firstStepSlice';
import { aVehicle } from '../state/fixtures';
import { reChoosePickupTime } from './datePicker';

jest.mock('@common/platform/os', () => ({ isIOS: false }));

test("the host's time is taken in whatever way it is written, and no other answer is one", () => {
  const { store, host } = openSandbox({ platform: 'android' });
  const chosen = () => store.getState().vehicle.firstStep.timeTypeSelected?.pickupTime;
  store.dispatch(setVehicleSelected(aVehicle()));
  store.dispatch(setTimeTypeSelected({ type: 'schedule' }));
  store.dispatch(reChoosePickupTime());
  const answer = host.state.time?.callback as (time: unknown) => void;
  // Number() turns null into 0 and the word and the object into NaN; both are falsy, so onOk isn't
  // called.
  for (const none of [null, '', 'tomorrow', {}]) answer(none);
  expect(chosen()).toBeUndefined();
  for (const time of ['1772442000000', '1772442000000.0', '1.772442E12', 1772442000000]) {
    answer(time);
    expect(chosen()).toBe('2026-03-02T09:00:00.000Z');
    // Drops the time just taken, so that the next spelling has to set it again.
    store.dispatch(setTimeTypeSelected({ type: 'schedule' }));
  }
});

test('the earliest time is the same whatever the clock of the phone says', () => {
  const { store, host } = openSandbox({ platform: 'android' });
  store.dispatch(setVehicleSelected(aVehicle()));
  store.dispatch(setTimeTypeSelected({ type: 'schedule' }));
  for (const minutes of [20, -180]) {
    const services = Date.now() + minutes * 60_000;
    // With the services 20 minutes ahead, the host is told 31 + 20 = 51 minutes by the phone's
    // clock, which is 31 by theirs; at -180 it is told -149.
    askTime()({ date: new Date(services).toUTCString() });
    store.dispatch(reChoosePickupTime());
    const lead = ((host.state.time?.earliest ?? 0) - services) / 60_000;
    expect(Math.round(lead)).toBe(31);
  }
});
