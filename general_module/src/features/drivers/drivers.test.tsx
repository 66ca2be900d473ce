/*
 * Exercises the drivers feature against a sandbox world, partly by dispatching operations to its
 * store and partly by pressing controls on the rendered module. Requests are read back through
 * sent, state through the drivers selector, and messages through a spy on Toast. Entries in
 * sandbox.trouble.replies delay or fail the requests whose path they name. Time is faked, so a
 * test has to await settled before it asserts on replies or timers, and the rendering tests open
 * the sandbox before they call show.
 */
import { navigationRef, openRoute } from '@common/navigation/navigation';
import { logoutAction } from '@common/state/actions';
import { Toast } from '@common/ui/Toast';
import { selectError } from '@general/core/appSlice';
import type { GeneralLaunchParams } from '@general/core/navigation';
import { GeneralModule } from '@general/GeneralModule';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { driversOf, formerDriversOf, referralCodeOf } from '@sandbox/world/offers/drivers';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { selectDrivers } from './driverSlice';
import {
  addFavoriteDriver,
  getFavoriteDrivers,
  getRecentDrivers,
  removeBannedDrivers,
  removeFavoriteDrivers,
} from './operations';
import { sortDriver } from './rules';

const { free, stranger } = driversOf('ID');
const { fleet, resigned, online } = formerDriversOf('ID');
const toast = jest.spyOn(Toast, 'show').mockImplementation();

beforeEach(() => {
  jest.useFakeTimers();
  // The spy is shared by the whole module. mockClear drops the recorded calls but keeps the empty
  // implementation, so no real toast appears.
  toast.mockClear();
});
afterEach(() => jest.useRealTimers());

const start = () => {
  const opened = openSandbox();
  // A function rather than a value, so that each call reads the store as it is at that moment.
  const drivers = () => selectDrivers(opened.store.getState());
  return { ...opened, drivers };
};
const show = async (params?: GeneralLaunchParams) => {
  await renderScreen(<GeneralModule />, params);
  await settled(200);
};
/**
 * The action buttons have the same test ID in different rows, so queries are narrowed to one
 * driver's row first.
 */
const row = ({ id }: { id: number }) => within(screen.getByTestId(`preference_driver_${id}`));

test('favourites go by first name or fleet, and names in other letters last', () => {
  const names = ['Émile', 'bob Smith', 'Aaron', 'Alice Zed', 'Alice Ames', ' Zoe', null];
  const drivers = names.map((name, id) => ({
    id,
    name,
    ...(name === 'Aaron' && { fleet_partner_id: 4, fleet_partner_name: 'Zeta Fleet' }),
  }));
  // The first names of " Zoe" and null are both empty, so 5 and 6 lead in their given order. The
  // two Alices tie and stay 3, 4 because surnames don't count. Aaron sorts as "zeta fleet", after
  // bob, and Émile falls in the last group.
  expect(sortDriver(drivers).map(({ id }) => id)).toEqual([5, 6, 3, 4, 1, 2, 0]);
});

test('only a favourite of a real fleet takes the fleet along', async () => {
  const { store, sent, drivers } = start();
  // A fleet id of 0 means no fleet, so the first driver must be sent without fleet fields.
  const picked = [
    { id: free.id, fleet_partner_id: 0 },
    { id: fleet.id, fleet_partner_id: 9 },
  ];
  store.dispatch(removeFavoriteDrivers(picked));
  await settled(500);
  store.dispatch(removeBannedDrivers(picked.slice(1)));
  await settled();

  const ofFleet = { driver_id: fleet.id, fleet_partner_id: 9 };
  expect(sent('PUT').map(({ body }) => body)).toEqual([
    {
      customer_drivers_attributes: [
        { driver_id: free.id, item_type: 'favorite' },
        { ...ofFleet, item_type: 'favorite', destroy_all: true },
      ],
      item_type: 'favorite',
      _destroy: true,
    },
    {
      customer_drivers_attributes: [{ ...ofFleet, item_type: 'banned' }],
      item_type: 'banned',
      _destroy: true,
    },
  ]);
  // Two removals succeeded, but the toast of the second is still waiting for its 500 ms.
  expect(toast.mock.calls).toEqual([['Removed Successfully']]);
  expect(drivers().favorites.screenLoading).toBe(false);
});

test('an add that the server declines with status 200 is a failure', async () => {
  const { store, drivers } = start();
  store.dispatch(getRecentDrivers({}));
  store.dispatch(addFavoriteDriver({ driver: resigned }));
  await settled();
  // The success toast belongs to the step after the server's agreement, so its absence shows that
  // this step was skipped.
  expect(toast).not.toHaveBeenCalled();
  expect(drivers().recent.screenLoading).toBe(false);
  expect(drivers().recent.list.map(({ id }) => id)).toContain(resigned.id);
});

test('a late list replaces no search result, and fills nothing after a sign-out', async () => {
  const { store, sandbox, drivers } = start();
  // The plain list asks with section_type manage_banned and is held back 500 ms. The search sends
  // a referral code instead, so it answers first although it was dispatched second.
  sandbox.trouble.replies = [{ path: 'manage_banned', delay: 500 }];
  store.dispatch(getFavoriteDrivers({ loading: true }));
  store.dispatch(getFavoriteDrivers({ referral_code: referralCodeOf(stranger) }));
  await settled(500);
  expect(drivers().favorites.list.map(({ id }) => id)).toEqual([stranger.id]);

  store.dispatch(getFavoriteDrivers({}));
  await settled();
  // The reload is still on its way when the customer signs out, and its reply arrives during the
  // next 500 ms.
  store.dispatch(logoutAction());
  await settled(500);
  expect(drivers().favorites.list).toEqual([]);
});

test('what fails leaves its list as it was, and says nothing', async () => {
  const { store, sandbox, drivers } = start();
  await store.dispatch(getFavoriteDrivers({}));
  const { list } = drivers().favorites;
  expect(list.length).toBeGreaterThan(1);
  sandbox.trouble.replies = [
    { path: 'referral_code', status: 500 },
    { path: 'update_preference', status: 422, body: { message: 'No' } },
  ];
  await store.dispatch(getFavoriteDrivers({ referral_code: 'ABC', loading: true }));
  await store.dispatch(removeFavoriteDrivers([{ id: free.id }]));
  // isSearching is set before the request goes out, so it stays true when the search fails, while
  // the list itself is untouched.
  expect(drivers()).toMatchObject({
    isSearching: true,
    favorites: { list, loading: false, screenLoading: false },
  });
  expect([toast.mock.calls, selectError(store.getState()).visible]).toEqual([[], false]);
});

test('a code is searched once, and a fleet is added only after the question', async () => {
  const { sent, drivers } = start();
  await show();
  const field = screen.getByTestId('edt_referral_code');
  await fireEvent.changeText(field, referralCodeOf(fleet));
  // Submitting the field is followed by a blur, as on a device. The two GETs expected below are
  // the first list and one search, not two.
  await fireEvent(field, 'submitEditing');
  await fireEvent(field, 'blur');
  await settled();
  // The banned drivers wait for their tab.
  expect(sent('GET')).toHaveLength(2);

  await fireEvent.press(row(fleet).getByTestId('btn_driver_action'));
  expect(screen.getByText(/belongs to Mitra Angkut/)).toBeTruthy();
  expect(sent('PUT')).toEqual([]);
  await fireEvent.press(screen.getByTestId('dialog_right'));
  await settled();
  expect(drivers().favorites.list.map(({ id }) => id)).toContain(fleet.id);
  // The add reloads the favourites without a code, which ends the search and empties the field.
  expect(field.props.value).toBe('');
});

test('a failed list can be tried again, and a banned driver leaves it', async () => {
  const { sandbox } = start();
  // With times set to 1 only the first request fails, so the retry gets its list.
  sandbox.trouble.replies = [{ path: 'available_drivers', status: 500, times: 1 }];
  await show({ stack: 'RecentDriver' });
  await fireEvent.press(screen.getByTestId('btn_try_again'));
  await settled();
  await fireEvent.press(row(online).getByTestId('btn_ban'));
  await settled();
  expect(screen.queryByTestId(`preference_driver_${online.id}`)).toBeNull();
});

test('an add that ends after the customer has left the recent drivers closes no screen', async () => {
  const { store } = start();
  await show({ stack: 'RecentDriver' });
  await act(() => openRoute('creation_stack'));
  const wentFrom = 'FavoriteOrAssignedDriverScreen';
  // void keeps act from waiting for the operation; settled then lets it finish while another
  // screen is showing.
  await act(() => void store.dispatch(addFavoriteDriver({ driver: online, wentFrom })));
  await settled();
  expect(store.getState().vehicle.createBooking.preferenceDriver.isRefreshing).toBe(true);
  expect(navigationRef.getCurrentRoute()?.name).toBe('creation_stack');
});
