import type { MapPoint } from '@common/platform/map/types';
import { createUuid } from '@common/platform/uuid';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { AppThunk, Id, RootState, ServerConfig } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { createAction } from '@reduxjs/toolkit';
import { getLazyAddressComponentError } from '@vehicle/core/addressComponents';
import { createSilentThunk } from '@vehicle/core/createSilentThunk';
import { getCountryCodeFromComponents } from '@vehicle/features/createBooking/again/bookingConversion';
import {
  addressAutocompleteApi,
  getLocationDetailApi,
  getPlaceDetailApi,
  myLocationSearchApi,
} from '@vehicle/features/createBooking/placesApi';
import {
  countryOf,
  getLocationData,
  toPlace,
} from '@vehicle/features/createBooking/stops/geocoding';
import { getCurrentLocation } from '@vehicle/features/createBooking/stops/location';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import type { PickedLocation } from './types';

const stateOf = ({ vehicle }: RootState) => vehicle.locationProvider;

/** Whether the customer still waits for this answer, and has not typed on or moved the pin. */
export const isAwaited = (state: RootState, requestId: string) =>
  stateOf(state).placeRequest === requestId;

/** Says that a place can't be had, unless the customer has gone on without it. */
export const tellFailure =
  (requestId: string, reason: 'textNoResults' | 'textErrorSomethingWentWrong'): AppThunk =>
  (_, getState) => {
    if (isAwaited(getState(), requestId)) Toast.show(translate(reason));
  };

// --- The search session: it is paid for as one, from the first letter to the chosen place ---

export const updateSession = createAction<string>('locationProvider/updateSession');

const openSession = (): AppThunk<string> => (dispatch, getState) => {
  const { sessionToken } = stateOf(getState());
  if (sessionToken) return sessionToken;
  const fresh = createUuid();
  dispatch(updateSession(fresh));
  return fresh;
};

const trialUseCase = ({ enable_trial_kvln_maps, kvln_maps_trial_usecase_name }: ServerConfig) =>
  enable_trial_kvln_maps && kvln_maps_trial_usecase_name
    ? String(kvln_maps_trial_usecase_name)
    : undefined;

// --- While the customer types ---

type SuggestionRequest = {
  input: string;
  /** "1.5, 2.5": places near it come first. */
  currentLocation?: string;
  isShowMore?: boolean;
  isLCL?: boolean;
  /** Covers the screen meanwhile. */
  isLoading?: boolean;
};

const UNRESOLVED = { latitude: 0, longitude: 0, addressComponents: [] };

const suggest =
  ({
    input,
    currentLocation,
    isShowMore,
    isLCL,
  }: SuggestionRequest): AppThunk<Promise<PickedLocation[]>> =>
  async (dispatch, getState) => {
    const { user, setting, vehicle } = getState();
    const { serverConfig, currentCountryCode } = setting;
    const countryCode =
      getCountryCodeFromComponents(vehicle.firstStep.pickupLocation.addressComponents) ||
      currentCountryCode ||
      serverConfig.current_country_code;
    const useCase = isShowMore ? 'show_more' : (trialUseCase(serverConfig) ?? 'new_booking');

    const [places, saved] = await Promise.all([
      addressAutocompleteApi({
        input,
        countryCode: countryCode?.toLowerCase(),
        sessiontoken: dispatch(openSession()),
        currentLocation,
        isLCL,
        headers: { 'x-use-case': useCase, 'x-product-line': isLCL ? 'lcl' : undefined },
      }),
      user.id
        ? myLocationSearchApi({ search_text: input, company_id: selectCompanyId(getState()) })
        : { data: [] },
    ]);
    if (!places?.predictions || !saved?.data) return [];
    return [
      ...places.predictions.map(({ label, place_id }) => ({
        ...UNRESOLVED,
        address: label ?? undefined,
        placeId: place_id ?? undefined,
      })),
      ...saved.data.map(({ id, location_name, address }) => ({
        ...UNRESOLVED,
        locationName: location_name ?? undefined,
        contactId: id,
        address: address ?? undefined,
      })),
    ];
  };

/** Suggestions for a text; null when the list is to stay, as for an answer that comes too late. */
export const getAddressAutocomplete = createAppThunk(
  'LOCATION_PROVIDER/ADDRESS_AUTOCOMPLETE',
  async (request: SuggestionRequest, { dispatch, getState, requestId }) => {
    if (stateOf(getState()).isEntering) return null;
    const suggestions = await dispatch(suggest(request)).catch((): PickedLocation[] => []);
    return stateOf(getState()).suggestionsRequest === requestId ? suggestions : null;
  },
);

// --- One place ---

/** The place behind a suggestion. The loading layer stays, for the check that follows. */
export const getPlaceDetail = createSilentThunk(
  'LOCATION_PROVIDER/GET_PLACE_DETAIL',
  async (
    { placeId, source }: { placeId: string; source?: string },
    { dispatch, getState, requestId, rejectWithValue },
  ) => {
    try {
      const useCase = trialUseCase(getState().setting.serverConfig);
      const sessiontoken = dispatch(openSession());
      const answer = await getPlaceDetailApi({
        place_id: placeId,
        sessiontoken,
        source,
        headers: useCase ? { 'x-use-case': useCase } : undefined,
      });
      const found = answer?.results?.[0];
      if (!found) return rejectWithValue(null);

      if (stateOf(getState()).sessionToken === sessiontoken) dispatch(updateSession(''));
      if (!isAwaited(getState(), requestId)) return rejectWithValue(null);
      return {
        ...toPlace(found),
        placeId: found.placeId ?? undefined,
        id: 0,
        source: found.source ?? undefined,
      };
    } catch {
      return rejectWithValue(null);
    }
  },
);

/** A saved location by its id; null when it can't be had. */
export const getLocationDetail = createAppThunk(
  'LOCATION_PROVIDER/LOCATION_DETAIL',
  async (contactId: Id, { getState, requestId }): Promise<PickedLocation | null> => {
    const saved = (await getLocationDetailApi(contactId).catch(() => undefined))?.object;
    if (!saved || !isAwaited(getState(), requestId)) return null;
    const addressComponents = saved.address_components ?? undefined;
    return {
      contactId: saved.id,
      latitude: saved.latitude ?? undefined,
      longitude: saved.longitude ?? undefined,
      address: saved.address ?? undefined,
      locationName: saved.location_name ?? undefined,
      addressComponents,
      countryCode: countryOf(addressComponents),
    };
  },
);

/** Where the device is, if it can be told. Null when the customer has not waited for it. */
export const getDevicePosition = createAppThunk(
  'LOCATION_PROVIDER/GET_DEVICE_POSITION',
  async (_: undefined, { getState, requestId }): Promise<{ position?: MapPoint } | null> => {
    const position = await getCurrentLocation();
    return isAwaited(getState(), requestId) ? { position } : null;
  },
);

/** Where entered texts and pins are looked up. */
const searchCountry = ({ vehicle, setting }: RootState) =>
  countryOf(vehicle.firstStep.pickupLocation.addressComponents) ||
  setting.serverConfig.current_country_code;

type EnteredSearch = {
  /** An address, or "1.5,2.5" with `isCoordinate`. */
  input: string;
  isCoordinate?: boolean;
  isLCL?: boolean;
  isCurrentLocation?: boolean;
};

/** The one place that an entered text stands for; null when there is none. */
export const enterPlacesSearch = createAppThunk(
  'LOCATION_PROVIDER/ENTER_PLACES_SEARCH',
  async (
    { input, isCoordinate = false, isLCL, isCurrentLocation }: EnteredSearch,
    { getState, requestId },
  ): Promise<PickedLocation | null> => {
    const place = await getLocationData(input, isCoordinate, searchCountry(getState()), isLCL);
    if (!isLocated(place) || !isAwaited(getState(), requestId)) return null;
    return { ...place, isCurrentLocation };
  },
);

/** The address under the pin; null when there is none. */
export const onPinMap = createAppThunk(
  'LOCATION_PROVIDER/ON_PIN_MAP',
  async (
    { value, isLCL }: { value: MapPoint; isLCL?: boolean },
    { getState, requestId },
  ): Promise<PickedLocation | null> => {
    const point = `${value.latitude},${value.longitude}`;
    const place = await getLocationData(point, true, searchCountry(getState()), isLCL);
    if (!isLocated(place) || !isAwaited(getState(), requestId)) return null;
    const lazyAddressErr = getLazyAddressComponentError(
      place,
      getState().setting.serverConfig,
      isLCL,
    );
    return { ...place, lazyAddressErr, hasError: lazyAddressErr !== '', isFromMap: true };
  },
);
