/*
 * Takes a place from a search or a direct pick through the check that suits the picker's use, then
 * shows it with its error or sends it on. A search turns its text or coordinate into a place first
 * and joins the same path as a direct pick. With lclData the place goes to the sea freight booking
 * form; otherwise params.from chooses between the first-step check, which awaits a thunk, and the
 * form check, which runs at once. The selected place in the picker's context is what these paths
 * share.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, ServerConfig } from '@common/state/types';
import { getLazyAddressComponentError, getValidCoordinate } from '@vehicle/core/addressComponents';
import { checkTallyDistance } from './checkTallyDistance';
import { useLocationProviderScreenParams, useLocationProviderValues } from './LocationContext';
import { checkForBooking, goOnAfterPickup, handToBookingForm, toLclAddress } from './lclLocation';
import { setIsEntering, setScreenLoading } from './locationProviderSlice';
import { locationProviderData, storeRecentLocation } from './recentPlaces';
import { enterPlacesSearch, tellFailure } from './search';
import type { PickedLocation } from './types';
import {
  isForDocumentReturn,
  trackSetLocation,
  useLocationProviderBack,
} from './useLocationProviderBack';

/** As they are when the place has come, which may be long after the tap. */
const readSettings: AppThunk<ServerConfig> = (_, getState) => getState().setting.serverConfig;

type SearchEntry = {
  /** An address, or a latitude and a longitude. */
  input: string;
  /** Gets the place that was found, before it is checked. */
  callback?: (place: PickedLocation) => void;
  /**
   * Goes into the search request, and also lets an LCL place move on although it has an error.
   */
  isCurrentLocation?: boolean;
  /**
   * Keeps the picker open after a good first-step check. The place is still shown and remembered.
   */
  preventGoBack?: boolean;
};

/** The check that every way of picking ends in. A good place goes back to the picker's caller. */
export const useCheckLocation = () => {
  const params = useLocationProviderScreenParams();
  const { updateSelectedLocation, lclData } = useLocationProviderValues();
  const { onBack } = useLocationProviderBack();
  const dispatch = useAppDispatch();

  const remember = (location: PickedLocation) => {
    // The newest list: it may have been loaded during the check.
    const recentlyList = locationProviderData.getRecentlyLocations();
    dispatch(storeRecentLocation({ location, recentlyList }));
  };

  // preventGoBack is split off here, so that it doesn't travel in the request.
  const checkForFirstStep = async ({ preventGoBack, ...location }: PickedLocation) => {
    const request = { ...location, firstStepLocationKey: params.locationKey ?? '' };
    const checked = await dispatch(checkTallyDistance(request)).unwrap();
    // Without a result the check ends quietly: nothing is shown, remembered or handed back.
    if (!checked) return;
    // Comes before the error test, so that a faulty place is shown with its error. Remembering and
    // going back need a good one.
    updateSelectedLocation(checked);
    if (checked.hasError) return;
    remember(checked);
    if (!preventGoBack) onBack(checked);
  };

  const checkForForm = (picked: PickedLocation) => {
    const lazyAddressErr = getLazyAddressComponentError(picked, dispatch(readSettings));
    // An empty lazyAddressErr means that the address is complete enough, so hasError is derived
    // from it and the two can't disagree.
    const location = { ...picked, lazyAddressErr, hasError: lazyAddressErr !== '' };
    if (location.hasError) {
      updateSelectedLocation(location);
    } else {
      if (isForDocumentReturn(params.from)) remember(location);
      onBack(location);
    }
    // Reached by good and faulty places alike, or the screen would stay in its loading state after
    // an error.
    dispatch(setScreenLoading(false));
    dispatch(setIsEntering(false));
  };

  const checkAndSetResultForPreScreen = async (location: PickedLocation) => {
    if (params.from === 'FTL_FIRST_STEP') await checkForFirstStep(location);
    else checkForForm(location);
  };

  const checkLCLLocation = async (location: PickedLocation, isCurrentLocation = false) => {
    const checked = await dispatch(checkForBooking(location, lclData));
    if (!checked) return;
    trackSetLocation(checked, params);
    // The form gets the place even with an error; the error only decides whether the picker stays.
    // Tracking has happened by now too, which is why onBack doesn't track for LCL.
    await dispatch(handToBookingForm(checked, lclData?.isPickup));
    if (checked.hasError && !isCurrentLocation) return updateSelectedLocation(checked);
    // lclData goes along only for a pickup. For the other end of the route the second argument is
    // undefined.
    goOnAfterPickup(toLclAddress(checked), lclData?.isPickup ? lclData : undefined);
  };

  const enterSearch = async ({
    input,
    callback,
    isCurrentLocation = false,
    preventGoBack = false,
  }: SearchEntry) => {
    // Input that isn't a valid coordinate gives nothing here and is searched as text.
    const coordinate = getValidCoordinate(input);
    // The dispatched request is kept before it is unwrapped, because the failure message below
    // needs its requestId.
    const request = dispatch(
      enterPlacesSearch({
        input: coordinate ?? input,
        isCoordinate: Boolean(coordinate),
        isCurrentLocation,
        isLCL: Boolean(lclData),
      }),
    );
    // A rejected search throws out of enterSearch here, so neither the callback nor a check runs.
    // An empty result takes the next line instead.
    const place = await request.unwrap();
    if (!place) return void dispatch(tellFailure(request.requestId, 'textNoResults'));
    callback?.(place);
    if (lclData) await checkLCLLocation(place, isCurrentLocation);
    else await checkAndSetResultForPreScreen({ ...place, preventGoBack });
  };

  // Leaves isCurrentLocation at false, so an LCL place with an error stays in the picker.
  const checkLocation = (location: PickedLocation) =>
    lclData ? checkLCLLocation(location) : checkAndSetResultForPreScreen(location);

  return { checkLocation, enterSearch };
};
