/*
 * Tests the popups of the first step against a sandbox store: the options sheet, the notice of a
 * coming service and the location permission popup. Each test prepares the store, renders one
 * component, presses what a customer would press and then reads the store or the screen. The order
 * matters in the last one, which records what was visible at the moment the settings were opened.
 */
import { provideAddressOpener } from '@common/platform/openAddress';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setVisibleLocationCustomPopup } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { setAsisgnDriver } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  setIsShowMapOptions,
  setLocationPickerList,
  setPickupLocation,
  setServiceList,
  setVehicleSelected,
  toggleComingServicePopup,
  updateVisibleReturnDiscount,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { aService, aStop, aVehicle } from '@vehicle/features/createBooking/state/fixtures';
import { LocationPermissionCustomPopup } from '@vehicle/ui/dialogs/LocationPermissionCustomPopup';
import { FirstStepIsComingService } from './FirstStepIsComingService';
import { FirstStepOptionsModal } from './FirstStepOptionsModal';

describe('the options', () => {
  // Starts with a pickup and a single drop-off, the smallest route, so that a test can add a stop
  // and watch what appears.
  const openOptions = async () => {
    const { store } = openSandbox();
    const { dispatch, getState } = store;
    dispatch(setPickupLocation(aStop(0)));
    dispatch(setLocationPickerList([aStop(1)]));
    dispatch(setIsShowMapOptions(true));
    await renderScreen(<FirstStepOptionsModal />);
    // The state is handed out as a function, since each dispatch makes a new state object and one
    // read here would soon be out of date.
    return { dispatch, state: () => getState().vehicle };
  };

  test('are toggled once, by their box or their text', async () => {
    const { state } = await openOptions();
    await fireEvent.press(screen.getByTestId('cb_show_map'));
    // One press must flip the value exactly once. If the box and the row around it both reacted,
    // it would flip twice and still be true here.
    expect(state().firstStep.isShowMap).toBe(false);
    await fireEvent.press(screen.getByText('Show Map'));
    expect(state().firstStep.isShowMap).toBe(true);
    await fireEvent.press(screen.getByTestId('app_modal_backdrop'));
    expect(state().firstStep.isShowMapOptions).toBe(false);
  });

  test('appear where they make sense, and explain themselves where there is something to say', async () => {
    const { dispatch, state } = await openOptions();
    // With a single drop-off there is no order to optimise, so the option is missing until the
    // second stop arrives below.
    expect(screen.queryByText('Optimize Route')).toBeNull();
    expect(screen.queryByText('Return Discount')).toBeNull();
    await act(() => {
      dispatch(setLocationPickerList([aStop(1), aStop(2)]));
      dispatch(updateVisibleReturnDiscount(true));
    });
    expect(screen.getByText('Return Discount')).toBeTruthy();
    expect(screen.getByText(/^Rearrange your destinations/)).toBeTruthy();

    // Only the first popup has something to tell. The second has an empty list of items, so its
    // option must get no info button.
    const popup = { popup_type: 'vt_or_pe', popup_items: [{ item_type: 'title', content: 'A' }] };
    const empty = { popup_type: 'vt_rt_pe', popup_items: [] };
    await act(() => dispatch(setVehicleSelected(aVehicle({ popups: [popup, empty] }))));
    expect(screen.queryByTestId('cb_return_discount_info')).toBeNull();
    await fireEvent.press(screen.getByTestId('cb_optimize_route_info'));
    expect(state().app.layerFullScreen).toMatchObject({
      name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
      childProps: { isOR: true, data: popup },
    });
    // Opening the explanation must not tick the option it belongs to.
    expect(state().firstStep.isOptimizeRoute).toBe(false);
  });

  test('that change the route ask first when a driver was picked for it', async () => {
    const { dispatch, state } = await openOptions();
    await act(() => {
      dispatch(updateVisibleReturnDiscount(true));
      dispatch(setAsisgnDriver({ id: 7 }));
    });
    await fireEvent.press(screen.getByTestId('cb_return_discount'));
    expect(state().app.layerFullScreen.name).toBe(LAYER_NAME.CHANGING_BOOKING_DETAILS);
    // The discount stays off while the question is open; the press alone changes nothing in the
    // route.
    expect(state().firstStep.isReturnDiscount).toBe(false);
  });
});

// The upper and lower case of both values are mixed on purpose. Only motor together with id gets
// the first text: the second row changes the country, the third the vehicle, and each falls back
// to the other text.
test.each([
  ['MOTOR', 'Id', /^In a few short weeks/],
  ['Motor', 'th', /^Please check back soon/],
  ['Tronton', 'id', /^Please check back soon/],
])('%s in %s is announced', async (name, country_code, text) => {
  const { store } = openSandbox();
  store.dispatch(setServiceList({ country_code }));
  store.dispatch(toggleComingServicePopup({ visible: true, data: aService({ name }) }));
  await renderScreen(<FirstStepIsComingService />);
  expect(screen.getByText(text)).toBeTruthy();
  await fireEvent.press(screen.getByTestId('coming_service_outside'));
  expect(store.getState().vehicle.firstStep.comingServicePopup.visible).toBe(false);
});

test('the permission popup is gone before the system settings open', async () => {
  const { store } = openSandbox();
  const isVisible = () => store.getState().vehicle.app.isLocationPermissionCustomPopupVisible;
  const shown: boolean[] = [];
  // Notes the popup's visibility at the very moment the settings are asked for. The expected
  // [false] therefore proves two things: they were opened once, and the popup was already hidden
  // in the store.
  provideAddressOpener({ openSettings: async () => shown.push(isVisible()) });
  store.dispatch(setVisibleLocationCustomPopup(true));
  await renderScreen(<LocationPermissionCustomPopup />);
  await fireEvent.press(screen.getByText('Settings'));
  expect(shown).toEqual([false]);
  expect(screen.queryByText('Settings')).toBeNull();
});
