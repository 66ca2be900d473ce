/*
 * Returns a picked place to the screen that asked for it and reports the pick to analytics. The
 * route's params decide both: from selects the way back, and locationIndex or the use names the
 * address in the report. Tracking is tied to the hand-over, so it happens when the place is passed
 * on and not for each tap. The saved-address form and the document return get a reduced copy of
 * the place, while the first step gets it whole with its key.
 */
import { CommonMoengage } from '@common/analytics/moengage';
import { openOnTop, openRoute, openRoutes, useAppNavigation } from '@common/navigation/navigation';
import { CREATE_STACK, Modules, MY_LOCATION_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import type { AddLocationData } from '@vehicle/core/firstStepTypes';
import { setAddressFromPickLocation } from '@vehicle/features/createBooking/returnAddress/documentReturnSlice';
import { pointOf } from '@vehicle/features/createBooking/stops/stops';
import { useLocationProviderScreenParams } from './LocationContext';
import { checkLogin } from './loginGate';
import type { LocationProviderParams, PickedLocation } from './types';

/** Which address it is, as analytics name it: by its place in the booking, or by its use. */
export const getTrackedStop = ({ from, locationIndex }: LocationProviderParams) => {
  if (from === 'MY_LOCATION_SCREEN') return { sentTo: 'my location' };
  if (isForDocumentReturn(from)) return { sentTo: 'document return' };
  // Positions count from 1, so index 0 is reported as 1. The test is against undefined because 0
  // is a valid index.
  return { position: locationIndex === undefined ? undefined : locationIndex + 1 };
};

/**
 * Also tells the form check which places to remember as recent.
 */
export const isForDocumentReturn = (from: LocationProviderParams['from']) =>
  from === 'DOCUMENT_RETURN_SCREEN_STEP_TWO' || from === 'DOCUMENT_RETURN_SCREEN_BOOKING_DETAIL';

/** What analytics call the way in which a place was found. */
export const getLocationSource = ({ recentId, contactId, isFromMap, source }: PickedLocation) => {
  // The order settles places with several marks: one with both a recentId and a contactId counts
  // as recently used.
  if (recentId) return 'Recently used';
  if (contactId) return 'My location (saved location)';
  if (isFromMap) return 'Choose from map';
  // Any source other than 'DG', a missing one included, is reported as DB.
  return source === 'DG' ? 'Location search - Google' : 'Location search - DB';
};

export const trackSetLocation = (location: PickedLocation, params: LocationProviderParams) => {
  const { isOSAError, isOutSideCountryErr } = location;
  // The island error counts for LCL only. On an FTL pick the same flag leaves isOSA unchanged.
  const isOtherIsland = params.lcl && location.isErrWhenChangeDiffIsland;
  // A current location is named before getLocationSource is asked, so its other marks don't
  // matter.
  CommonMoengage.trackSetLocation({
    latLng: pointOf(location),
    source: location.isCurrentLocation ? 'Current location' : getLocationSource(location),
    product: params.lcl ? 'LCL' : 'FTL',
    isOSA: Boolean(isOSAError || isOutSideCountryErr || isOtherIsland),
    ...getTrackedStop(params),
  });
};

/**
 * Copies just the fields that the receiving forms take, so errors and list ids stay behind. A
 * missing country code becomes an empty string.
 */
const toAddLocationData = (location: PickedLocation): AddLocationData => ({
  address: location.address,
  location: { latitude: location.latitude, longitude: location.longitude },
  addressComponents: location.addressComponents,
  countryCode: location.countryCode ?? '',
});

/** Opens the form in which a picked place is saved. Guests sign in first. */
export const openSavedLocationForm = (
  location: PickedLocation,
  onOpen: () => void = () => {},
): AppThunk =>
  checkLogin(() => {
    // Runs inside the login callback, so a pick is not tracked while the customer has yet to sign
    // in.
    onOpen();
    // Only a form that has opened the picker lies right beneath it. My bookings may lie further down.
    const open = openRoutes().at(-2) === Modules.GENERAL_MODULE ? openRoute : openOnTop;
    // at(-2) is the route below the top one. With the form directly beneath the picker openRoute
    // is used; with another route there, or none, openOnTop.
    open(Modules.GENERAL_MODULE, {
      stack: MY_LOCATION_STACK.ADD_EDIT_SCREEN,
      navigateFrom: 'PickAddressStep1',
      addLocationData: toAddLocationData(location),
      product: 'FTL',
    });
  });

/** Hands a place back to whoever opened the picker. Sea freight has got it before. */
export const useLocationProviderBack = () => {
  const params = useLocationProviderScreenParams();
  const dispatch = useAppDispatch();
  const { goBack } = useAppNavigation();

  const onBack = (location: PickedLocation) => {
    const { from, locationKey = '', lcl } = params;
    // Leaves before any tracking, since checkLCLLocation has already tracked the place and a
    // second report would count it twice.
    if (lcl) return goBack();
    const track = () => trackSetLocation(location, params);

    if (from === 'FTL_FIRST_STEP') {
      track();
      // The key goes back with the place, so that the first step can tell which of its addresses
      // was picked.
      openRoute(Modules.CREATION_STACK, {
        stack: CREATE_STACK.FIRST_STEP_SCREEN,
        firstStepParams: { geoLocation: { data: location, key: locationKey } },
      });
    } else if (from === 'MY_LOCATION_SCREEN') {
      // No goBack here: the form is opened instead, and track is passed along to run when that
      // happens.
      dispatch(openSavedLocationForm(location, track));
    } else if (isForDocumentReturn(from)) {
      // An incomplete address is neither stored nor tracked, but the picker closes all the same.
      if (!location.lazyAddressErr) {
        dispatch(setAddressFromPickLocation(toAddLocationData(location)));
        track();
      }
      goBack();
    }
  };
  return { onBack };
};
