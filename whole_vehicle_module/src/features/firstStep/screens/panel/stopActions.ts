/*
 * Holds the thunks behind the panel's stops: adding, moving, removing and opening one. Adding,
 * removing and opening hand their work to showChangeBookingRequirementIfNeeded as a callback, so
 * it happens only when that guard runs it. Moving goes straight to the store. Moving and removing
 * both end in renewRoute, after the list has changed.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { openOnTop, openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { checkBpUser } from '@common/state/business';
import type { AppThunk, RootState, UserInfo } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE } from '@vehicle/core/locationKeys';
import { getDestinationLimit } from '@vehicle/features/createBooking/account/accountRules';
import { updateTally } from '@vehicle/features/createBooking/price/tally';
import {
  addLocationPicker,
  clearRouteCacheData,
  removeLocationPicker,
  setLocationPickerList,
  setLocationSelected,
  setReturnDiscountCheck,
  updateRoundTripRoute,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import { showLocationPermissionPopupThunk } from '@vehicle/features/createBooking/stops/location';
import { checkLogin } from '@vehicle/features/locationProvider/loginGate';
import { translate } from '@vehicle/translate';
import { moveItem } from './reorder';

/** What the customer does with the stops of the panel. */

const customerTypeOf = (user: UserInfo) => {
  // The business check comes first, so a business user is 'BP' whatever the id. A user without an
  // id gets no type at all.
  if (checkBpUser(user)) return 'BP';
  return user.id ? 'Individual' : undefined;
};

/** -1 for the pickup, else the drop-off's position. */
const getIndex = (state: RootState, { key }: FirstStepLocation) =>
  state.vehicle.firstStep.locationPickerList.findIndex((stop) => stop.key === key);

/**
 * The return stop is not part of locationPickerList, so it is added to the count by hand. With
 * three drop-offs and a return the count is 4, and a limit of 4 refuses another. The toast then
 * names the count that was reached.
 */
export const addStop: AppThunk = (dispatch, getState) => {
  const { locationPickerList, isReturnDiscount } = getState().vehicle.firstStep;
  const count = locationPickerList.length + (isReturnDiscount ? 1 : 0);
  if (count >= getDestinationLimit(getState())) {
    return Toast.show(translate('textMaxDropOffs', { value: count }));
  }
  dispatch(
    showChangeBookingRequirementIfNeeded(({ user }) => {
      dispatch(addLocationPicker());
      AppFlyerUtils.trackAddDropOffPress({
        customer_id: user.id,
        company_id: user.company?.id,
        customer_type: customerTypeOf(user),
      });
      VehicleMoengage.trackingEventWithoutData(MOENGAGE_EVT.ADD_DROP_SELECTED_EVENT);
    }),
  );
};

/** Another route: what was computed for the old one no longer holds. */
const renewRoute: AppThunk = (dispatch) => {
  // The old route's data goes first, so that the tally is not renewed while it is still in the
  // state.
  dispatch(clearRouteCacheData());
  dispatch(updateTally);
};

/** Puts a drop-off into another slot of the list as it stands now. */
export const moveStop =
  (key: string, to: number): AppThunk =>
  (dispatch, getState) => {
    // The list is read on dispatch and the row found by its key, because a drop reaches this only
    // after the settling delay, and the list may have changed by then.
    const { locationPickerList } = getState().vehicle.firstStep;
    const from = locationPickerList.findIndex((stop) => stop.key === key);
    // This also makes shiftStop harmless at the ends: in a list of three, the first row moved up
    // asks for -1 and the last moved down for 3, and both stop here. A pickup or a stop that has
    // gone gives a `from` of -1.
    if (from < 0 || from === to || to < 0 || to >= locationPickerList.length) return;
    dispatch(setLocationPickerList(moveItem(locationPickerList, from, to)));
    dispatch(renewRoute);
  };

/** For those who can't drag: a slot up (-1) or down (1). */
export const shiftStop =
  (stop: FirstStepLocation, by: number): AppThunk =>
  (dispatch, getState) =>
    dispatch(moveStop(stop.key, getIndex(getState(), stop) + by));

export const removeStop =
  ({ key, type }: FirstStepLocation): AppThunk =>
  (dispatch) =>
    dispatch(
      showChangeBookingRequirementIfNeeded(() => {
        // The return stop lives in a flag and a route of its own, so both are reset here and the
        // list is left alone.
        if (type === LOCATION_TYPE.RETURN_DISCOUNT) {
          dispatch(updateRoundTripRoute(null));
          dispatch(setReturnDiscountCheck(false));
        } else {
          // The reducer removes the stop whose row is open.
          dispatch(setLocationSelected(key));
          // The action carries no key, so the selection has to be written just before it. In the
          // other order it would act on whichever row was selected earlier.
          dispatch(removeLocationPicker());
        }
        dispatch(renewRoute);
      }),
    );

const openPicker =
  (location: FirstStepLocation, isFetchCurrentLocation?: true): AppThunk =>
  (dispatch, getState) =>
    dispatch(
      showChangeBookingRequirementIfNeeded(({ user }) => {
        // Both ids are sent as strings here, and a missing one as an empty string.
        const customer = {
          customer_id: String(user.id ?? ''),
          company_id: String(user.company?.id ?? ''),
        };
        const isPickup = location.type === LOCATION_TYPE.PICKUP;
        if (isPickup) AppFlyerUtils.trackPickupPress(customer);
        else AppFlyerUtils.trackDropoffPress(customer);
        // The index is read when the guard lets the callback run, not at the tap, and is -1 for
        // the pickup. The current-location flag is left out entirely unless it was asked for.
        openRoute(Modules.LOCATION_PROVIDER, {
          from: 'FTL_FIRST_STEP',
          locationKey: location.key,
          location,
          locationIndex: getIndex(getState(), location),
          ...(isFetchCurrentLocation && { isFetchCurrentLocation }),
        });
      }),
    );

/** A first look for the pickup asks for the location permission, and then starts from there. */
export const chooseStop =
  (stop: FirstStepLocation): AppThunk =>
  (dispatch) => {
    // The return stop has no picker to open.
    if (stop.type === LOCATION_TYPE.RETURN_DISCOUNT) return;
    const open = () => dispatch(openPicker(stop));
    if (stop.type !== LOCATION_TYPE.PICKUP) return open();
    const openHere = () => dispatch(openPicker(stop, true));
    dispatch(showLocationPermissionPopupThunk(open, openHere, true));
  };

export const chooseSavedLocation =
  (stop: FirstStepLocation): AppThunk =>
  (dispatch, getState) =>
    dispatch(
      showChangeBookingRequirementIfNeeded(() => {
        // The index is looked up only when this runs, since the login may come in between.
        const open = () => {
          openOnTop(Modules.GENERAL_MODULE, {
            stack: 'MyLocationScreen',
            navigateFrom: 'FirstStepScreen',
            locationKey: stop.key,
            locationIndex: getIndex(getState(), stop),
          });
          dispatch(setLocationSelected(''));
        };
        // The second gate: `open` is handed on to the login check and runs only if that calls it.
        dispatch(checkLogin(open));
      }),
    );
