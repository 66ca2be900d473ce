/*
 * Checks where the camera goes as stops, settings and the map's visibility change. The real store
 * drives the map, while spies on the map component's prototype record the three kinds of camera
 * move. The store outlives each test, so the booking is reset before every one; the server
 * settings are not.
 */
import { setServerConfig } from '@app/state/settingSlice';
import { rootStore } from '@app/store';
import { providePermissions } from '@common/platform/permissions';
import { act, render } from '@testing-library/react-native';
import * as firstStep from '@vehicle/features/createBooking/state/firstStepSlice';
import { aStop } from '@vehicle/features/createBooking/state/fixtures';
import { MapValueProvider } from '@vehicle/ui/MapValueProvider';
import PlatformMap from 'react-native-maps';
import { Provider } from 'react-redux';
import { MapContainer } from './MapContainer';

/**
 * Fitting is for two or more places, jumping for a default centre, and animating for a pickup
 * alone.
 */
const fit = jest.spyOn(PlatformMap.prototype, 'fitToCoordinates');
const jump = jest.spyOn(PlatformMap.prototype, 'setCamera');
const centre = jest.spyOn(PlatformMap.prototype, 'animateCamera');

providePermissions({ check: async () => 'granted' });

const { dispatch } = rootStore;
/**
 * The async `act` lets effects and deferred values settle before the next expectation.
 */
const change = (...actions: Parameters<typeof dispatch>[0][]) =>
  act(async () => actions.forEach(dispatch));

const show = () =>
  render(
    <Provider store={rootStore}>
      <MapValueProvider>
        <MapContainer />
      </MapValueProvider>
    </Provider>,
  );

// Calls are cleared first, and the reset happens while no map is drawn, so it moves no camera.
beforeEach(() => {
  jest.clearAllMocks();
  dispatch(firstStep.resetBookingCreationData());
});

// Without settings the camera takes the fallback zoom of 2; a known centre raises it to 10.
test('starts at the default centre, goes to the pickup, then keeps all stops in view', async () => {
  await show();
  expect(jump).toHaveBeenCalledWith(expect.objectContaining({ zoom: 2 }));
  await change(setServerConfig({ default_center_lat_lng: '-6.2,106.8' }));
  expect(jump).toHaveBeenLastCalledWith({ center: { latitude: -6.2, longitude: 106.8 }, zoom: 10 });

  await change(firstStep.updateLocations([aStop(0)]));
  expect(centre.mock.calls[0]?.[0]).toMatchObject({ center: { latitude: -6.2 }, zoom: 10 });
  expect(fit).not.toHaveBeenCalled();

  // Pickup and one drop-off make two points, enough for a fit.
  await change(firstStep.setLocationPickerList([aStop(1)]));
  expect(fit.mock.calls[0]?.[0]).toHaveLength(2);
});

// The overlay compares coordinates by value. A new description gives a new list with equal points,
// so the count stays at 1; switching the kind of route raises it to 2, and an added row without a
// place leaves it there.
test('moves nothing for a redraw with the same stops, and again for another kind of route', async () => {
  dispatch(firstStep.updateLocations([aStop(0)]));
  dispatch(firstStep.setLocationPickerList([aStop(1)]));
  await show();
  expect(fit).toHaveBeenCalledTimes(1);

  await change(firstStep.setLocationPickerList([aStop(1, { description: 'Gate 2' })]));
  expect(fit).toHaveBeenCalledTimes(1);
  await change(firstStep.setOptimizeRoute(true));
  expect(fit).toHaveBeenCalledTimes(2);
  await change(firstStep.addLocationPicker());
  expect(fit).toHaveBeenCalledTimes(2);
});

// The overlay already fits the stops when it is drawn anew. Clearing the spy after that leaves
// just the delayed fit, due 200 ms after the switch, to be counted.
test('shows all stops again when the map is switched back on', async () => {
  jest.useFakeTimers();
  dispatch(firstStep.updateLocations([aStop(0)]));
  dispatch(firstStep.setLocationPickerList([aStop(1)]));
  const { queryByTestId } = await show();
  await change(firstStep.setShowMap(false));
  expect(queryByTestId('first_step_map')).toBeNull();
  await change(firstStep.setShowMap(true));
  fit.mockClear();
  await act(() => jest.advanceTimersByTime(200));
  expect(fit).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
