/*
 * Finds the pickup of a new booking and checks whether it is served. getLastCompletedBooking tries
 * the last booking's pickup first and otherwise passes the device's position to
 * getAddressByGeocode, which prefers the host's cached place to a request. Both take a snapshot of
 * the state at the start and compare it after waiting, so that a late answer doesn't replace a
 * pickup, booking mode or account chosen meanwhile. The search writes its pickup itself, whereas
 * the geocoding thunk returns it as its result.
 */
import type { MapPoint } from '@common/platform/map/types';
import { selectCompanyId } from '@common/state/business';
import type { ApiError, AppDispatch, RootState } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { getDefaultPod, isSameAccount } from '@vehicle/core/account';
import { openLayer, setIsCreateFTLDeepLinkFlow } from '@vehicle/core/appSlice';
import { createSilentThunk } from '@vehicle/core/createSilentThunk';
import { handleErrorFirstStep } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { type CachedGeocode, VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { getCountryCodeFromComponents } from '../again/bookingConversion';
import {
  getAddressByGeocodeApi,
  getLastCompletedBookingApi,
  type LastCompletedBooking,
} from '../placesApi';
import { getServicesData } from '../services/loadServices';
import { type FoundPickup, OUTCOMES, OVERTAKEN } from '../state/firstStepOutcomes';
import { setIsShowPickupOSA, setPickupLocation } from '../state/firstStepSlice';
import { getCurrentLocation, getDefaultCenterLocation } from './location';
import { checkPickup, isNotServed } from './locationChecks';
import { pointOf } from './stops';

/**
 * Joined into one text, so that places compare by value. Two states without a pickup both give
 * ",," and count as the same place.
 */
const placeOf = ({ vehicle }: RootState) => {
  const { address, latitude, longitude } = vehicle.firstStep.pickupLocation;
  return [address, latitude, longitude].join();
};

/** Whether the step still starts where it did: else it is another booking by now. */
export const startsAtSamePlace = (before: RootState, after: RootState) =>
  placeOf(before) === placeOf(after);

/** Whether no pickup has been chosen since, and no other booking is about to fill the form. */
export const hasSamePickup = (before: RootState, after: RootState) =>
  startsAtSamePlace(before, after) &&
  before.vehicle.app.bookingMode === after.vehicle.app.bookingMode;

/** Whether nothing has been chosen since: a pickup that was only found must not replace it. */
const isUntouched = (before: RootState, after: RootState) =>
  hasSamePickup(before, after) && isSameAccount(before, after);

/**
 * The flags are spread last and win over fields of the same name. The country may be undefined, as
 * it is when no address components are known.
 */
const withFlags = async (state: RootState, pickup: FoundPickup & MapPoint) => {
  const { latitude, longitude, countryCode } = pickup;
  const flags = await checkPickup(latitude, longitude, selectCompanyId(state), countryCode);
  return { ...pickup, ...flags };
};

/**
 * Spreading undefined adds nothing, so without the default the pickup has no needPod field at all,
 * rather than false.
 */
const podOf = (state: RootState) => (getDefaultPod(state) ? { needPod: true } : undefined);

/**
 * A missing coordinate becomes NaN and a text such as "106.8" a number; pointOf then decides
 * whether the pair is a position.
 */
const toPoint = (latitude: unknown, longitude: unknown): MapPoint | undefined => {
  return pointOf({ latitude: Number(latitude), longitude: Number(longitude) });
};

/** The position that the host found last, with its address. Hosts name the fields in two ways. */
const readCache = (cache: CachedGeocode | undefined) => {
  // Falls back to an empty list, so that callers can test its length even when the host has
  // nothing cached.
  const addressComponents = cache?.addressComponents ?? cache?.address_components ?? [];
  return {
    address: cache?.addressName || cache?.primaryText,
    addressComponents,
    // One complete pair: half of another position would lead somewhere else.
    point:
      toPoint(cache?.location?.latitude, cache?.location?.longitude) ??
      toPoint(cache?.lat, cache?.lng),
    countryCode: getCountryCodeFromComponents(addressComponents),
  };
};

/**
 * Lives outside the thunk because its runs have to share it: each one begins here and asks
 * isCurrent before it answers.
 */
const latestAddress = createLatest();

/** Finds the pickup at a position. What the host knows of the device's place comes first. */
export const getAddressByGeocode = createSilentThunk(
  OUTCOMES.getAddressByGeocode.type,
  async (position: MapPoint, { dispatch, getState, rejectWithValue }) => {
    // The company, the settings and the default for proof are read from this snapshot, so one
    // answer doesn't mix two states.
    const before = getState();
    const isCurrent = latestAddress.begin(() => isUntouched(before, getState()));
    const answer = (pickup: FoundPickup) => {
      // An overtaken run must leave the notice about unserved places alone, since it would
      // describe a place that is no longer meant.
      if (!isCurrent()) return OVERTAKEN;
      dispatch(setIsShowPickupOSA(isNotServed(pickup)));
      return pickup;
    };
    try {
      const cached = readCache(await VehicleNativeFunction.getCachedGeocode());
      const { address, addressComponents, countryCode } = cached;
      // The cache saves the request only when it is complete. With a position but no address or
      // components, just the position is used, further down.
      if (address && cached.point && addressComponents.length) {
        const pickup = { address, addressComponents, countryCode, ...cached.point };
        return answer(await withFlags(before, { ...pickup, ...podOf(before) }));
      }

      // The cached position replaces the one passed in. It is sent in the form "-6.2,106.8",
      // latitude first.
      const asked = cached.point ?? position;
      const { currentCountryCode, serverConfig } = before.setting;
      const reply = await getAddressByGeocodeApi({
        latlng: `${asked.latitude},${asked.longitude}`,
        countryCode: currentCountryCode || serverConfig.current_country_code,
      });
      const found = reply?.results?.[0];
      // A position without a known address is still an answer: it goes on with its two flags, and
      // the address is left out.
      if (!found) {
        const { isOSAError, isOutSideCountryErr } = await withFlags(before, {
          ...asked,
          countryCode,
        });
        return answer({ ...asked, isOSAError, isOutSideCountryErr });
      }
      // The place found may lie a little away from the position asked for; its own coordinates
      // count if they can be used.
      const point = toPoint(found.location?.latitude, found.location?.longitude) ?? asked;
      return answer(
        await withFlags(before, {
          address: found.addressName ?? undefined,
          addressComponents: found.addressComponents ?? undefined,
          countryCode: getCountryCodeFromComponents(found.addressComponents),
          ...point,
          ...podOf(before),
        }),
      );
    } catch (error) {
      handleErrorFirstStep((error as ApiError).status);
      return rejectWithValue(null);
    }
  },
);

const GPS_PROMPT_DELAY = 500;

/**
 * Nothing waits for the timer, so the dialog opens after the search has already been rejected.
 */
const askForGPS = (dispatch: AppDispatch) =>
  setTimeout(
    () =>
      dispatch(
        openLayer({
          name: LAYER_NAME.CONFIRMATION_DIALOG,
          childProps: { type: 'GPS' },
          modalProps: { turnOnAnimated: false },
        }),
      ),
    GPS_PROMPT_DELAY,
  );

/** The last pickup is worth offering only in the country where the customer is now. */
const isInCountry = ({ countryCode }: LastCompletedBooking, cache: CachedGeocode | undefined) => {
  // The country named by the host goes first, then the one in the cached address. If neither is
  // known, the last pickup is let through; "ID" and "id" are the same country.
  const here = cache?.country_code || cache?.countryCode || readCache(cache).countryCode;
  return !here || here.toLowerCase() === countryCode?.toLowerCase();
};

/**
 * Gives undefined when the position can't be used, which sends the search on to the device's
 * place.
 */
const toPickup = ({ pickupLocation, countryCode }: LastCompletedBooking) => {
  const point = toPoint(pickupLocation?.lat, pickupLocation?.lng);
  if (!pickupLocation || !point) return;
  const { name, addressComponents } = pickupLocation;
  return {
    address: name ?? undefined,
    addressComponents: addressComponents ?? undefined,
    countryCode: countryCode ?? undefined,
    ...point,
  };
};

/**
 * Kept apart from latestAddress, because a search can start a run of getAddressByGeocode and the
 * two must not overtake each other.
 */
const latestSearch = createLatest();

/** Gives a new booking its pickup: the last one, or else where the customer is. */
export const getLastCompletedBooking = createSilentThunk(
  'BOOKING_CREATION/GET_LATEST_BOOKING',
  async (_: undefined, { dispatch, getState, rejectWithValue }) => {
    const before = getState();
    const isCurrent = latestSearch.begin(() => isUntouched(before, getState()));
    // With GPS off the search ends here, before the last booking is asked for.
    if (!(await VehicleNativeFunction.isGPSEnabled())) {
      askForGPS(dispatch);
      return rejectWithValue(null);
    }
    // A device can take long to find itself, and the last pickup doesn't need it.
    const located = getCurrentLocation();
    // The position is still being looked for at this point. getCurrentLocation turns its failures
    // into undefined, so a promise that is left unawaited can't end in an unhandled rejection.
    const cache = await VehicleNativeFunction.getCachedGeocode();

    const lookAround = async () => {
      const position = await located;
      if (!isCurrent()) return;
      // The geocoding thunk takes over from here. Without a position no pickup is set, and only
      // the services around the default centre are loaded.
      if (position) return void (await dispatch(getAddressByGeocode(position)));
      const { serverConfig } = getState().setting;
      const centre = getDefaultCenterLocation(serverConfig.default_center_lat_lng);
      await dispatch(getServicesData({ lat: centre.latitude, lng: centre.longitude }));
    };

    try {
      // A guest has no last booking, so no request is made.
      const last = before.user.id ? (await getLastCompletedBookingApi())?.object : undefined;
      // Read from the present state instead of the snapshot, because a link may have been opened
      // during the request. Clearing the flag lets the next search run normally.
      if (getState().vehicle.app.isCreateFTLDeepLinkFlow) {
        // The link brings the stops itself.
        return void dispatch(setIsCreateFTLDeepLinkFlow(false));
      }
      const pickup = last && isInCountry(last, cache) ? toPickup(last) : undefined;
      if (!pickup) return await lookAround();

      const checked = await withFlags(before, { ...pickup, ...podOf(before) });
      // The check of the place takes time as well, so the form may have changed since; both
      // dispatches below depend on this test.
      if (!isCurrent()) return;
      dispatch(setIsShowPickupOSA(isNotServed(checked)));
      dispatch(setPickupLocation(checked));
    } catch {
      // If the last booking or the check of its place fails, the customer still gets a pickup from
      // the device, though the thunk ends as rejected.
      await lookAround();
      return rejectWithValue(null);
    }
  },
);
