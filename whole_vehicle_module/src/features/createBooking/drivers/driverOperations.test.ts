/*
 * Runs the driver thunks against a booking form that has reached step two, backed by a sandbox
 * server. Each test dispatches a thunk, then checks what the store holds, what was requested or
 * what the customer was shown. Replies are delayed or made to fail through `sandbox.trouble`,
 * which has to be set before the dispatch it should affect.
 */
import { chooseExtra, type Form, readyForStepTwo } from '@sandbox/bookingForm';
import { settled } from '@sandbox/testing';
import { driversOf, referralCodeOf } from '@sandbox/world/offers/drivers';
import { onUnAssignDriver, setAsisgnDriver } from '../state/createBookingSlice';
import {
  addDriverToFav,
  fetchDriverBlockingTime,
  fetchPreferenceDriver,
  searchAssignDriver,
} from './driverOperations';

const LIST = '/me/preference_drivers';
const { free, busy, stranger } = driversOf('ID');
/**
 * Gives one array of ids per group, in the store's order, so `[[7], [8, 9]]` means two groups.
 */
const listed = ({ booking }: Form) =>
  booking().preferenceDriver.data?.map(({ data }) => data.map(({ id }) => id)) ?? [];

test('pages add up, with every driver once, and end with the last one', async () => {
  const form = await readyForStepTwo();
  const helper = chooseExtra(form, 'Helper');
  const held = { id: stranger.id, is_favorite_driver: false };
  form.dispatch(setAsisgnDriver(held));
  await form.dispatch(fetchPreferenceDriver({ flow: 'new' }));
  // Page 2 is the last, so the second `loadMore` finds no `next_page` and `isNeeded` stops it.
  // That is why two requests are expected below, not three.
  for (const _ of [2, 3]) await form.dispatch(fetchPreferenceDriver({ flow: 'loadMore' }));

  const [recent, all] = listed(form);
  const favourites = form.sandbox.world.offers.favourites[Number(form.getState().user.id)];
  expect(recent).toEqual([stranger.id, free.id]);
  // `free` already stands in the first group, so it must not come again here.
  expect(all).toEqual(favourites?.filter((id) => id !== free.id));
  const asked = form.sent('GET', LIST);
  expect(asked).toHaveLength(2);
  expect(asked[0]?.path).toContain(`extra_requirement_ids%5B%5D=${helper.id}`);

  form.dispatch(onUnAssignDriver(held));
  expect(listed(form)[0]).toEqual([free.id]);
});

test('a search is not replaced by the list that it overtook', async () => {
  const form = await readyForStepTwo();
  form.sandbox.trouble.replies = [{ path: LIST, delay: 100 }];
  // Not awaited, so the search starts while this reply is still held back.
  form.dispatch(fetchPreferenceDriver({ flow: 'new' }));
  await form.dispatch(searchAssignDriver(referralCodeOf(stranger)));
  await settled();
  expect(listed(form)).toEqual([[stranger.id]]);
});

test('a guest has no list, and is asked to sign in for a search', async () => {
  const form = await readyForStepTwo({ customer: null });
  await form.dispatch(fetchPreferenceDriver({ flow: 'new' }));
  expect(form.booking().preferenceDriver.data).toEqual([]);
  await form.dispatch(searchAssignDriver('abc'));
  expect(JSON.stringify(form.host.calls)).toContain('showLoginPopup');
  // The guest errors are thrown before any request and skip `reportFailure`, so nothing is sent or
  // shown.
  expect([form.sent('GET', 'drivers'), form.shown()]).toEqual([[], '']);
});

test('a driver’s busy times come with the booking’s; a failure is said', async () => {
  const form = await readyForStepTwo();
  const ask = () => form.dispatch(fetchDriverBlockingTime({ driverId: busy.id })).unwrap();
  // `timeType` comes from the first step, the rest from the reply. `[{}, {}]` checks only that
  // there are two intervals.
  expect(await ask()).toMatchObject({ step: 30, timeType: 'schedule', blockingTime: [{}, {}] });
  form.sandbox.trouble.status = 500;
  await expect(ask()).rejects.toMatchObject({ status: 500 });
  expect(form.shown()).toBe('ERROR');
});

test.each([undefined, 1] as const)(
  'only a company (%p) names a favourite’s fleet',
  async (company) => {
    const form = await readyForStepTwo({ company });
    // The driver has a fleet in both runs, so only the company decides whether it is sent.
    form.dispatch(setAsisgnDriver({ id: stranger.id, fleet_partner_id: 4 }));
    await form.dispatch(addDriverToFav()).unwrap();
    const sent = JSON.stringify(form.sent('PUT', '/preference_drivers')[0]?.body);
    expect(/fleet_partner_id|company_id/.test(sent)).toBe(Boolean(company));
  },
);
