/*
 * Checks the strips of the first booking step on a sandbox store: the estimate bar, the service
 * note, and the header with the web view that it opens. Each test sets up the store first, renders
 * one part, and then dispatches actions or presses buttons to see what comes and goes. What is
 * visible is read from the screen, and the number of estimate requests from the sandbox's own
 * list. The front-page flag lives outside the store, so the header tests put it back themselves.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { navigationRef } from '@common/navigation/navigation';
import { globalVariableService } from '@common/state/globalVariables';
import type { ServerConfig } from '@common/state/types';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE, type BookingMode } from '@vehicle/core/enums';
import { OUTCOMES } from '@vehicle/features/createBooking/state/firstStepOutcomes';
import {
  setLongHaulAddressValid,
  setPickupLocation,
  setTimeTypeSelected,
  setVehicleSelected,
  updateDropOffs,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { aStop, aVehicle, servicesLoaded } from '@vehicle/features/createBooking/state/fixtures';
import { MapValueProvider } from '@vehicle/ui/MapValueProvider';
import { useState } from 'react';
import { FirstStepHeader } from './FirstStepHeader';
import { FirstStepTallyBar } from './FirstStepTallyBar';
import { FirstStepWebView } from './FirstStepWebView';
import { ServiceNote } from './ServiceNote';

/**
 * The merge is shallow: a nested object such as dynamic_texts replaces the sandbox's one as a
 * whole, while other top-level settings stay.
 */
const withConfig = (config: ServerConfig) => {
  const { store, host, sandbox } = openSandbox();
  const { serverConfig } = store.getState().setting;
  store.dispatch({ type: 'app/setServerConfig', payload: { ...serverConfig, ...config } });
  return { store, host, sandbox };
};

describe('the estimate', () => {
  const area = (isOn: boolean) =>
    OUTCOMES.getServiceAreaData.fulfilled({
      id: 11,
      settings: { enable_tally_and_transit_time: isOn },
    });
  // The order counts: the services are made from the state as it stands, so the area and the
  // pickup have to be in the store before them. No drop-off is set yet, which is why the bar
  // starts out hidden.
  const open = async (isOn: boolean) => {
    const { store, sandbox } = openSandbox();
    store.dispatch(area(isOn));
    store.dispatch(setPickupLocation(aStop(0)));
    store.dispatch(servicesLoaded(store.getState()));
    await renderScreen(
      <MapValueProvider>
        <FirstStepTallyBar />
      </MapValueProvider>,
    );
    // The void drops what dispatch returns, so act does not wait for a request that the action may
    // start. A test that counts requests has to call settled() first.
    const dispatch = (action: Parameters<typeof store.dispatch>[0]) =>
      act(async () => void store.dispatch(action));
    return { dispatch, sandbox };
  };
  const isShown = () => screen.queryByText('Price') !== null;

  it('shows as soon as there is a route, or a pickup for a full day', async () => {
    const { dispatch } = await open(true);
    expect(isShown()).toBe(false);
    // A latitude of 0 counts as a stop without a place, so there is still no route; the same stop
    // with its usual latitude completes one.
    await dispatch(updateDropOffs([aStop(1, { latitude: 0 })]));
    expect(isShown()).toBe(false);
    await dispatch(updateDropOffs([aStop(1)]));
    expect(isShown()).toBe(true);
    // The vehicle has a say as well: with tally_enabled off, the bar goes although area and route
    // are unchanged.
    await dispatch(setVehicleSelected(aVehicle({ settings: { tally_enabled: false } })));
    expect(isShown()).toBe(false);
    await dispatch(setVehicleSelected(aVehicle({ settings: { tally_enabled: true } })));
    await dispatch(updateDropOffs([]));
    expect(isShown()).toBe(false);
    await dispatch(setTimeTypeSelected({ type: FTL_TIME_TYPE.FULL_DAY }));
    expect(isShown()).toBe(true);
  });

  it('is asked for once, when the area turns out to have estimates', async () => {
    const { dispatch, sandbox } = await open(false);
    const asked = () => sandbox.requests.filter(({ path }) => path.includes('calculate')).length;
    await dispatch(updateDropOffs([aStop(1)]));
    expect(asked()).toBe(0);
    // The route stays the same while the area goes on, off and on again. The second "on" must not
    // ask again, so three changes end in one request.
    for (const isOn of [true, false, true]) await dispatch(area(isOn));
    await settled();
    expect(asked()).toBe(1);
  });
});

// Columns: name, text, time type, whether the address qualifies, whether the note shows. A long
// haul gets its note even with false in the fourth column; a schedule needs true there.
it.each([
  ['a fixed price', 'Tolls are included', FTL_TIME_TYPE.LONG_HAUL, false, true],
  ['a route that qualifies', 'Tolls are included', FTL_TIME_TYPE.SCHEDULE, true, true],
  ['another route', 'Tolls are included', FTL_TIME_TYPE.SCHEDULE, false, false],
  ['a fixed price without a text', '', FTL_TIME_TYPE.LONG_HAUL, true, false],
])('notes for %s', async (_, text, type, isValid, isShown) => {
  const { store } = withConfig({ dynamic_texts: { service_notes_fpr: { text } } });
  store.dispatch(setTimeTypeSelected({ type }));
  store.dispatch(setLongHaulAddressValid(isValid));
  await renderScreen(
    <MapValueProvider>
      <ServiceNote />
    </MapValueProvider>,
  );
  expect(screen.queryByTestId('tv_service_note') !== null).toBe(isShown);
});

/**
 * Header and web view are siblings, so the state that one sets and the other reads has to live in
 * a parent. This small one stands in for the screen.
 */
const Top = () => {
  const [showWebView, setShowWebView] = useState(false);
  return (
    <>
      <FirstStepHeader showWebView={showWebView} setShowWebView={setShowWebView} />
      <FirstStepWebView isShow={showWebView} />
    </>
  );
};

describe('the header', () => {
  // Config, flag and mode are set before the render, so the header's first frame already has them.
  const open = async (mode: BookingMode, isFrontPageOn: boolean, config: ServerConfig = {}) => {
    const { store } = withConfig(config);
    globalVariableService.setIsTurnOnFP(isFrontPageOn);
    store.dispatch(setBookingMode(mode));
    await renderScreen(<Top />);
    return store;
  };
  // The flag outlives the sandbox store; left on, it would take the side menu away from the tests
  // that follow.
  afterEach(() => globalVariableService.setIsTurnOnFP(false));

  it.each([
    [BOOKING_MODE.CREATE, false, true],
    [BOOKING_MODE.DUPLICATE, false, true],
    [BOOKING_MODE.NORMAL_EDIT, false, false],
    [BOOKING_MODE.CREATE, true, false],
  ])('in mode %s, front page %s: side menu %s', async (mode, isFrontPageOn, hasMenu) => {
    await open(mode, isFrontPageOn);
    expect(screen.queryByTestId('btn_drawer') !== null).toBe(hasMenu);
    const title = mode === BOOKING_MODE.NORMAL_EDIT ? 'Edit Booking' : 'New Booking';
    expect(screen.getByText(title)).toBeTruthy();
  });

  // Leaving also resets the mode to CREATE, so that the next booking does not open as a copy.
  it('leaves a copied booking for the front page', async () => {
    const store = await open(BOOKING_MODE.DUPLICATE, true);
    await fireEvent.press(screen.getByTestId('backBtn'));
    expect(navigationRef.getCurrentRoute()?.name).toBe('portal_module');
    expect(store.getState().vehicle.app.bookingMode).toBe(BOOKING_MODE.CREATE);
  });

  it('keeps the cargo form loaded behind the booking', async () => {
    const config = {
      enable_send_cargo_tab: true,
      maritime_ph_jotform_link: 'https://example.com/form',
    };
    const store = await open(BOOKING_MODE.CREATE, false, config);
    const isOnTop = () => screen.queryByTestId('web_send_cargo') !== null;
    // Queries pass over hidden elements unless told otherwise. The pair therefore tells three
    // cases apart: not mounted, mounted behind the booking, and in front.
    const isLoaded = () =>
      screen.queryByTestId('web_send_cargo', { includeHiddenElements: true }) !== null;
    expect([isLoaded(), isOnTop()]).toEqual([true, false]);
    await fireEvent.press(screen.getByText('Send Cargo'));
    expect(isOnTop()).toBe(true);
    await fireEvent.press(screen.getByText('Book Vehicle'));
    expect([isLoaded(), isOnTop()]).toEqual([true, false]);

    // Going back to the booking tab hides the form, but an edit takes it out of the tree
    // altogether, even for hidden elements.
    await act(async () => store.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT)));
    expect(isLoaded()).toBe(false);
    expect(screen.getByText('Edit Booking')).toBeTruthy();
  });
});
