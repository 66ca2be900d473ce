/*
 * Loads the three driver lists and changes the two that the customer keeps. Two factories, load
 * and change, build the operations on createOperation, taking the action types from OPERATION so
 * that the slice can follow them. A change sends its drivers, and once the server has agreed it
 * shows a toast and brings the affected list up to date. An add from the booking flow refreshes
 * the booking's driver choice and goes back instead of reloading the favourites.
 */
import { navigationRef } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { refreshPreferenceDriverAction } from '@common/state/actions';
import { selectCompanyId } from '@common/state/business';
import type { AppDispatch, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { DRIVER_STACK } from '@general/core/navigation';
import { createOperation, type Tools } from '@general/core/operation';
import { translate } from '@general/translate';
import {
  getDriverPreferencesApi,
  getRecentDriversApi,
  type ItemType,
  type ListReply,
  type UpdateReply,
  updateDriverPreferenceApi,
} from './api';
import { setAddingFleetInfo, setIsSearching, toggleSelection } from './driverSlice';
import { isFleet } from './rules';
import {
  type KeptList,
  type ListName,
  type LoadOptions,
  OPERATION,
  type PreferenceDriver,
} from './types';

/** Until the dialog has faded. */
const REMOVAL_TOAST_DELAY = 500;

export const isBookingFlow = (wentFrom?: string | null) =>
  wentFrom === CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER;

/**
 * The company id is read when the operation runs, not when it is built. A missing reply or missing
 * data gives an empty list.
 */
const load = (
  name: ListName,
  ask: (company_id: Id | undefined, options: LoadOptions, tools: Tools) => Promise<ListReply>,
) =>
  createOperation<PreferenceDriver[], LoadOptions>(
    OPERATION.load[name],
    async (options, tools) =>
      (await ask(selectCompanyId(tools.getState()), options, tools))?.data ?? [],
  );

export const getFavoriteDrivers = load('favorites', (company_id, { referral_code }, tools) => {
  // Set before the request, so the flag changes even if the search then fails. An empty code
  // counts as no search and asks for the full list.
  tools.dispatch(setIsSearching(Boolean(referral_code)));
  return getDriverPreferencesApi({
    item_type: 'favorite',
    company_id,
    ...(referral_code ? { referral_code } : { section_type: 'manage_banned' }),
  });
});

export const getBannedDrivers = load('banned', (company_id) =>
  getDriverPreferencesApi({ item_type: 'banned', company_id, section_type: 'manage_banned' }),
);

export const getRecentDrivers = load('recent', (company_id) => getRecentDriversApi({ company_id }));

export const LOADS = { favorites: getFavoriteDrivers, banned: getBannedDrivers };

const ITEM_TYPE: Record<KeptList, ItemType> = { favorites: 'favorite', banned: 'banned' };

type Change<Arg, More> = {
  driversOf: (arg: Arg) => PreferenceDriver[];
  /** Runs once the server has agreed. */
  done: (arg: Arg, dispatch: AppDispatch) => void;
  resultOf: (arg: Arg) => More;
};

/**
 * Each driver becomes one attribute entry. Removing fleet driver 9 of fleet 4 from the favourites
 * sends driver_id 9, fleet_partner_id 4 and destroy_all true; removing him from the banned list
 * leaves destroy_all undefined. A driver without a fleet sends neither fleet field.
 */
const change = <Arg, More>(kind: 'add' | 'remove', name: KeptList, steps: Change<Arg, More>) =>
  createOperation<UpdateReply & More, Arg>(
    OPERATION[kind][name],
    async (arg, { dispatch, getState }) => {
      const item_type = ITEM_TYPE[name];
      const _destroy = kind === 'remove';
      const reply = await updateDriverPreferenceApi({
        customer_drivers_attributes: steps.driversOf(arg).map((driver) => ({
          driver_id: driver.id,
          item_type,
          ...(isFleet(driver) && {
            fleet_partner_id: driver.fleet_partner_id as Id,
            destroy_all: (_destroy && name === 'favorites') || undefined,
          }),
        })),
        item_type,
        _destroy,
        company_id: selectCompanyId(getState()),
      });
      // Reached only when the await above succeeds. A rejected update shows no toast and starts no
      // reload.
      steps.done(arg, dispatch);
      // The result's own fields are spread last and win over fields of the same name in the reply.
      // Adds report driverId, removals the removed drivers as data.
      return { ...reply, ...steps.resultOf(arg) };
    },
  );

type Favourite = { driver: PreferenceDriver; wentFrom?: string | null };

export const addFavoriteDriver = change('add', 'favorites', {
  driversOf: ({ driver }: Favourite) => [driver],
  resultOf: ({ driver }) => ({ driverId: driver.id }),
  done: ({ wentFrom }, dispatch) => {
    Toast.show(translate('addedSuccessfully'));
    // Loading them also ends a search.
    if (!isBookingFlow(wentFrom)) return dispatch(getFavoriteDrivers({ loading: true }));
    dispatch(refreshPreferenceDriverAction());
    // The customer may have left already, and must not lose a second screen.
    const shown: string | undefined = navigationRef.getCurrentRoute()?.name;
    // Going back is right only while the recent drivers are in front. If the customer has moved on
    // during the request, goBack would close whatever screen he is on now.
    const isShown = shown === DRIVER_STACK.DRIVER_RECENT;
    if (isShown && navigationRef.canGoBack()) navigationRef.goBack();
  },
});

/** A fleet's driver brings his whole fleet along, so the customer is asked first. */
export const favour =
  (driver: PreferenceDriver, wentFrom?: string | null) => (dispatch: AppDispatch) => {
    // Nothing is sent for a fleet driver at this point. wentFrom is stored along with him, so that
    // it is still known when the customer confirms.
    if (isFleet(driver)) dispatch(setAddingFleetInfo({ ...driver, wentFrom }));
    else dispatch(addFavoriteDriver({ driver, wentFrom }));
  };

export const addBannedDriver = change('add', 'banned', {
  driversOf: (driver: PreferenceDriver) => [driver],
  resultOf: ({ id }) => ({ driverId: id }),
  done: (_, dispatch) => {
    Toast.show(translate('addedSuccessfully'));
    // Reloads the banned list, although the driver may have been picked from another one.
    dispatch(getBannedDrivers({ loading: true }));
  },
});

const removal = (type: KeptList) =>
  change('remove', type, {
    driversOf: (drivers: PreferenceDriver[]) => drivers,
    resultOf: (data) => ({ data }),
    done: (_, dispatch) => {
      dispatch(toggleSelection({ type, isSelection: false }));
      // Selection mode ends first, then the list reloads with loading false, so the removal brings
      // up no loading state. The toast follows on its own timer and doesn't wait for that reload.
      dispatch(LOADS[type]({ loading: false }));
      setTimeout(() => Toast.show(translate('removedSuccessfully')), REMOVAL_TOAST_DELAY);
    },
  });

export const removeFavoriteDrivers = removal('favorites');
export const removeBannedDrivers = removal('banned');
