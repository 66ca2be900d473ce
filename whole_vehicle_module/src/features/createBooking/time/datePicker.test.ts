/*
 * Follows one new choice of pickup time through the iOS layer, from the thunk's early return to
 * the delayed follow-up. The clock is frozen, so bounds, tracking data and the timer can be
 * compared exactly. The steps build on each other: the layer's onOk can be called only after the
 * layer has opened with its props.
 */
import { openSandbox } from '@sandbox/testing';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { setServiceList, setTimeTypeSelected, setVehicleSelected } from '../state/firstStepSlice';
import { aQuickChoice, aVehicle } from '../state/fixtures';
import { reChoosePickupTime } from './datePicker';

const NOW = Date.parse('2026-03-02T08:00:00Z');
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

test('a pickup time that has become too early is chosen anew', () => {
  const { store, host } = openSandbox();
  const layer = () => store.getState().vehicle.app.layerFullScreen;
  const goOn = jest.fn();
  // Nothing is selected in the store yet, so the thunk returns and no layer opens.
  store.dispatch(reChoosePickupTime('schedule', goOn));
  expect(layer().name).toBe('');

  store.dispatch(setServiceList({ maximum_pickup_time_days: 2 }));
  store.dispatch(setVehicleSelected(aVehicle()));
  store.dispatch(setTimeTypeSelected({ type: 'now', quickChoice: aQuickChoice(1) }));
  store.dispatch(reChoosePickupTime('schedule', goOn));
  // The latest time counts from now and not from this earliest one: two days after 08:00 is 08:00
  // on 4 March, not 08:31.
  const earliest = new Date('2026-03-02T08:31:00Z');
  expect(layer()).toMatchObject({
    name: LAYER_NAME.DATE_TIME_PICKER,
    childProps: {
      currentTime: earliest,
      mininalTime: earliest,
      maximumTime: new Date('2026-03-04T08:00:00Z'),
      timeType: 'schedule',
      showWarning: true,
    },
  });

  const { onOk } = layer().childProps as { onOk: (time: Date) => void };
  onOk(new Date('2026-03-03T09:00:00Z'));
  // The quick choice of the "now" selection is gone, because the thunk passes on only the time and
  // the type.
  expect(store.getState().vehicle.firstStep.timeTypeSelected).toEqual({
    type: 'schedule',
    displayType: 'schedule',
    pickupTime: '2026-03-03T09:00:00.000Z',
  });
  expect(host.callsOf('trackEvent').map(([event]) => event)).toMatchObject([
    { eventName: 'Select Pickup Time', eventData: { 'Pickup Time': NOW + 25 * 3_600_000 } },
    { eventName: 'Schedule Time Type Selected' },
  ]);
  expect(goOn).not.toHaveBeenCalled();
  // The follow-up waits 600 ms on iOS so that the picker is gone before the next step comes.
  jest.advanceTimersByTime(600);
  expect(goOn).toHaveBeenCalledTimes(1);
});
