/*
 * Runs the whole sea-freight module against the sandbox and drives it as a host would, by opening
 * it, leaving it and opening it again. `start` renders an empty `Entry`, and `show` then hands it
 * an opening and lets a chosen time pass on the fake clock. What happened is read from the store,
 * the current route and the sandbox's request log. The store outlives the mounted `App`, which is
 * what makes the tests of a second opening possible.
 */
import { Axios } from '@common/api/httpClient';
import { navigationRef } from '@common/navigation/navigation';
import { fillShipmentContactsAndBank, toShipmentStepThree } from '@sandbox/shipmentForm';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { App } from './App';
import { appConfig } from './core/appConfig';
import type { MaritimeLaunchProps } from './core/navigation';
import { openLayer } from './state/app/appSlice';
import { setGoodInsuranceSelected } from './state/createBooking/createBookingSlice';
import { confirmBooking } from './state/createBooking/operations';

// The module shows its screens after a timer, so the clock is stepped by hand; queueMicrotask
// stays real so that work queued through it needs no step.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

type Opening = { launch?: object; params?: MaritimeLaunchProps };
/**
 * Assigned while `Entry` renders, so `start` must have rendered it before `show` is called.
 */
let setOpening: (opening?: Opening) => void;
const Entry = () => {
  const [opening, set] = useState<Opening>();
  setOpening = set;
  // Without an opening `App` is unmounted, which is how these tests leave the module.
  return opening && <App {...opening.launch} route={{ params: opening.params }} />;
};

const start = async () => {
  const world = openSandbox();
  // The client is shared by the tests of this file, so a language set by an earlier one is
  // cleared.
  Axios.setHeader({ 'Accept-Language': undefined });
  await renderScreen(<Entry />);
  // The default of 100 ms equals the set-up delay in `Navigation`, so after a plain `show` the
  // first screen is up.
  const show = async (opening?: Opening, milliseconds = 100) => {
    await act(async () => setOpening(opening));
    await settled(milliseconds);
  };
  const state = () => world.store.getState().maritime;
  return { ...world, show, state, overlay: () => world.store.getState().setting.fullScreenLayout };
};
const shown = () => navigationRef.getCurrentRoute() as { name: string; params?: object };

const values = {
  header: { 'Accept-Language': 'th' },
  navigationConfig: {
    stack: 'Full_receipt',
    options: { activeIndex: 2 },
    navigationFromModule: 'general_module',
  },
  booking: { booking_id: 'b-1', isOnGoing: true },
  notification: { object: JSON.stringify({ event: 'lcl_booking_change_fee' }) },
};
/**
 * The same values with each top-level one as JSON text, the other form in which launch values may
 * arrive.
 */
const asText = Object.fromEntries(
  Object.entries(values).map(([name, value]) => [name, JSON.stringify(value)]),
);

// The last column is false for texts because `Navigation` takes `isOnGoing` from a record only. In
// the third row the params name a module they come from, so the launch's booking 9 is dropped and
// `b-1` opens.
test.each([
  ['launch records', { launch: values }, true],
  ['launch texts', { launch: asText }, false],
  ['params over them', { launch: { booking: '{"booking_id":9}' }, params: values }, true],
])('opens from %s, behind the loading view', async (_, opening, isOnGoingBooking) => {
  const { show, state, overlay } = await start();
  // One millisecond short of the set-up delay: the store is already filled, but the loading view
  // is still up and no screen of the module is mounted.
  await show(opening as Opening, 99);
  expect([overlay().viewModalName, shown().name]).toEqual(['LOADING', 'screen']);
  expect(state()).toMatchObject({
    app: {
      country_code: 'id',
      language: 'th',
      navigationConfig: { navigationFromModule: 'general_module' },
    },
    bookingDetail: { id: 'b-1', notificationEventName: 'lcl_booking_change_fee' },
    location: { initLocation: { latitude: expect.any(Number) } },
  });
  expect(appConfig).toMatchObject({ countryCode: 'id', languageCode: 'th' });

  // The hundredth millisecond fires the timer.
  await settled(1);
  expect(shown()).toMatchObject({
    name: 'Full_receipt',
    params: { activeIndex: 2, isOnGoingBooking },
  });
});

// Broken JSON, nulls and the text 'null' must all be survived. `LiveMapScreen` is no name in
// `SCREENS`, so the navigator falls back to its first screen.
test.each([
  { header: '{', booking: '{', navigationConfig: '{', notification: '{' },
  {
    header: null,
    booking: null,
    navigationConfig: { stack: 'LiveMapScreen' },
    notification: 'null',
  },
])('%j opens step one, in Indonesian', async (launch) => {
  const { show, state, overlay } = await start();
  await show({ launch });
  expect([shown().name, state().app.language]).toEqual(['BookingStep1', 'id']);
  expect(overlay().viewModalName).toBe('');
});

test('the lists are loaded once, the settings and texts at every opening', async () => {
  const { show, state, sandbox } = await start();
  await show({});
  const { handlingUnits, commodities, banks, disclaimers, mapStyle } = state().serverConfig;
  for (const list of [handlingUnits.data, commodities.data, banks, disclaimers, mapStyle]) {
    expect(list?.length).toBeGreaterThan(0);
  }
  // Leaves the module and opens it again with the same store, so lists that are already there need
  // no second request.
  await show();
  await show({});
  const times = (part: string) => sandbox.requests.filter(({ path }) => path.includes(part)).length;
  const loads = ['package-units', 'commodities', '/banks', 'setting/settings', 'dynamic-texts'];
  expect(loads.map(times)).toEqual([1, 1, 1, 2, 2]);
});

test.each([
  [200, 'Invalid list'],
  [500, 'Failed to get bank list'],
])('a bank list that answers %i with no list says %p', async (status, errorMsg) => {
  const { show, sandbox, overlay } = await start();
  // Put in place before the opening, because the bank list is requested as soon as `Stack` mounts.
  sandbox.trouble.replies.unshift({ path: '/banks', status, body: { banks: 1 } });
  await show({});
  expect(overlay()).toMatchObject({ viewModalName: 'ERROR', errorMsg });
});

test("the shipment after a confirmed one starts empty, even without the detail's way back", async () => {
  const { show, state, store } = await start();
  // The booking is made through the store alone, before `App` is first mounted, so no screen has
  // had a chance to clear the form.
  await act(async () => {
    await toShipmentStepThree(store.dispatch);
    fillShipmentContactsAndBank(store.dispatch);
    await store.dispatch(confirmBooking()).unwrap();
  });
  await show({});
  expect(state().createBooking.destinationAddress).toBeNull();
  expect(state().createBooking.payMethod).toBeUndefined();
});

test('an unfinished shipment is kept for the next opening; an abandoned edit is not', async () => {
  const { show, state, store } = await start();
  const form = () => [state().createBooking.flow, state().createBooking.goodsInsurance];
  // Marks the form with an insurance of 77, leaves, and opens again. No time needs to pass after
  // that, as the form's fate is decided before the set-up timer fires.
  const reopen = async (booking?: MaritimeLaunchProps['booking']) => {
    await act(async () => void store.dispatch(setGoodInsuranceSelected(77)));
    await show();
    await show({ params: { booking } }, 0);
  };
  await reopen();
  expect(form()).toEqual(['create', 77]);
  await reopen({ flow: 'edit' });
  expect(form()).toEqual(['edit', 77]);
  // The form now belongs to an edit, so a plain opening discards it and 77 is gone, whereas the
  // first plain opening above kept it.
  await reopen();
  expect(form()[0]).toBe('create');
  expect(form()[1]).not.toBe(77);
  await reopen({ vesk_number: 'VK-1', flow: 'web_marketing' });
  expect(form()[0]).toBe('duplicate');
  expect(form()[1]).not.toBe(77);
});

test('later params change nothing; leaving takes the loading view and the popup along', async () => {
  const { show, state, store, overlay } = await start();
  await show({ params: { booking: { booking_id: 'first' } } }, 0);
  // Arrives while the module is mounted; `Navigation` holds on to the values of its first render,
  // so `first` stays.
  await show({ params: { booking: { booking_id: 'second' } } }, 0);
  expect(state().bookingDetail.id).toBe('first');
  await act(async () => void store.dispatch(openLayer({ name: 'mapOptions' })));
  // Leaves before the set-up timer has fired. The timer still runs and hides the loading view,
  // while the unmounting of `App` resets the popup.
  await show();
  expect([overlay().viewModalName, state().app.layerFullScreen.name]).toEqual(['', '']);
});
