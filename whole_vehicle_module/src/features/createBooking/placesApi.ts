/*
 * Sends the requests with which a new booking finds its area, services, places, routes and
 * distances, and reads what comes back. A function shapes its arguments into the parameters, body
 * and headers of an `Axios.request`, and most hand the answer to a reader built by `answer` from a
 * description of its shape. Several exported types are derived from the same descriptions, so they
 * change along with the readers. Nothing is kept between calls, and a rejected request goes on to
 * the caller, save in the search of saved locations.
 */
import { Axios } from '@common/api/httpClient';
import { answer, flag, identified, list, type Read, record, shown, text } from '@common/api/read';
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import type { Id, ServerConfig } from '@common/state/types';
import { isProd } from '@common/utils/application';
import { toRecentPlaceBody } from '@common/utils/recentStore';
import { bookingReply } from '@vehicle/booking/state/answers';
import { API_URL } from '@vehicle/core/endpoints';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { locationCorrection, serviceArea, services } from '@vehicle/core/services';
import { COUNTRY_CODE } from './state/enums';
import * as answers from './stops/answers';

// An absent value is left out of the request. The client's failure record passes unchanged.

type RequestHeaders = Record<string, string | undefined>;

/**
 * Shared by the lookups by coordinates, by address and by place id, so all three give the same
 * shape.
 */
const readGeocoding = answer('geocoding', answers.geocoding);
export type GeocodingResult = NonNullable<Read<typeof answers.geocoding>['results']>[number];

// --- The first step ---

export type LastCompletedBooking = Read<typeof answers.lastCompletedBooking>;

export const getLastCompletedBookingApi = () =>
  Axios.request({ url: API_URL.GET_LATEST_BOOKING }).then(
    answer('last booking', record({ object: answers.lastCompletedBooking })),
  );

type ServicesRequest = { area_id?: Id; company_id?: Id; lat?: number; lng?: number };

/**
 * The area goes out twice, as a parameter and as the `area-id` header, and both stay undefined
 * when only a point is given.
 */
export const getServicesDataApi = ({ area_id, company_id, lat, lng }: ServicesRequest) =>
  Axios.request({
    url: API_URL.GET_SERVICE_TYPE,
    params: { area_id, company_id, lat, lng },
    headers: { 'area-id': area_id },
  }).then(answer('services', services));

const readArea = answer('service area', record({ object: serviceArea }));

/** The area around a point. None, or one with the id 0, means that the point is not served. */
export const getCurrentAreaApi = (latitude: number, longitude: number, company_id?: Id) =>
  Axios.request({
    url: API_URL.GET_CURRENT_SERVICE_AREA,
    params: { latitude, longitude, company_id },
  }).then(readArea);

type GeocodeContext = { countryCode?: string | null; isLCL?: boolean };

/**
 * 'TH' becomes 'th', and a blank code becomes undefined so that no empty country is sent. The
 * product line is named for LCL alone.
 */
const geocodeOptions = ({ countryCode, isLCL = false }: GeocodeContext) => ({
  country: countryCode?.toLowerCase() || undefined,
  headers: { 'x-use-case': 'new_booking', 'x-product-line': isLCL ? 'lcl' : undefined },
});

/** `latlng` is "1.5,2.5". */
export const getAddressByGeocodeApi = ({
  latlng,
  ...context
}: GeocodeContext & { latlng: string }) => {
  const { country, headers } = geocodeOptions(context);
  const params = { country, latlng };
  return Axios.request({ url: API_URL.GET_ADDRESS_BY_GEO_CODE, params, headers }).then(
    readGeocoding,
  );
};

export const getServiceAreaDataApi = (areaId: Id) =>
  Axios.request({ url: API_URL.GET_SERVICE_AREA_SETTING(areaId) }).then(readArea);

export type OptimizedRoute = Read<typeof answers.optimizedRoute> | undefined;

/**
 * Headers are passed only for a caller that names its use case, and otherwise left undefined as a
 * whole. The points go out in the order given.
 */
export const getOptimizeRouteApi = (
  points: MapPoint[],
  optimize_return = false,
  useCase?: string,
) =>
  Axios.request({
    url: API_URL.GET_OPTIMIZE_ROUTE,
    method: 'POST',
    data: { points, steps: true, optimize_return },
    headers: useCase ? { 'x-use-case': useCase } : undefined,
  }).then(answer('optimized route', answers.optimizedRoute));

/**
 * The route comes back as one encoded text, so a caller has to decode it before it has points to
 * draw.
 */
export const getDirectionRouteApi = (points: MapPoint[]) =>
  Axios.request({
    url: API_URL.GET_DIRECTION_V2,
    method: 'POST',
    data: { points, encoded_points: true },
  }).then(answer('direction', record({ encoded_polyline: text })));

/**
 * The parameter is a list, so a single company id is wrapped in one, and no id means no list
 * rather than an empty one.
 */
export const getCustomerEarliestBookingApi = (companyId?: Id) =>
  Axios.request({
    url: API_URL.GET_EARLIEST_BOOKING,
    params: { company_ids: companyId ? [companyId] : undefined, version: 2 },
  }).then(answer('earliest booking', bookingReply));

/** Tells the server in which area the customer is. */
export const areaKeepTrackingApi = (areaId: Id) =>
  Axios.request({ url: API_URL.AREA_KEEP_TRACKING(String(areaId)), method: 'POST' });

/**
 * `||` turns null, '' and 0 into undefined, so the id 0, which means that a point is not served,
 * isn't sent as an area. The answer is passed on without a reader.
 */
export const getAppSettingsApi = (areaId?: Id | null, companyId?: Id | null) =>
  Axios.request<ServerConfig | null | undefined>({
    url: API_URL.GET_APP_SETTINGS,
    params: {
      include: ['booking_attachments'],
      include_fleet_driver: true,
      area_id: areaId || undefined,
      company_id: companyId || undefined,
    },
  });

// --- Address entry and the checks of stops ---

const { PH_CODE, ID_CODE, TH_CODE } = COUNTRY_CODE;
/**
 * Typed as plain strings so that `includes` takes any code. The comparison is exact, so codes must
 * come in lower case: 'th' matches, 'TH' doesn't.
 */
const SEARCHED_COUNTRIES: string[] = [PH_CODE, ID_CODE, TH_CODE];

/** Whether addresses can be searched in this country alone. */
export const isValidCountryCode = (countryCode?: string | null) =>
  SEARCHED_COUNTRIES.includes(countryCode ?? '');

type AutocompleteRequest = {
  input: string;
  sessiontoken?: string;
  countryCode?: string | null;
  currentLocation?: string;
  headers?: RequestHeaders;
  isLCL?: boolean;
};

export const addressAutocompleteApi = (request: AutocompleteRequest) => {
  const { input, sessiontoken, countryCode, currentLocation, headers, isLCL } = request;
  const everywhere = isProd() ? 'id|th|ph' : 'id|th|ph|vn';
  // One country is searched only with both a session token and a supported code: 'th' with a token
  // gives 'th', without one the whole list. For LCL this choice is overridden below.
  const chosen = sessiontoken && isValidCountryCode(countryCode) ? countryCode : everywhere;
  return Axios.request({
    url: API_URL.ADDRESS_AUTOCOMPLETE,
    params: {
      input,
      sessiontoken,
      country: isLCL ? ID_CODE : chosen,
      bias_position: currentLocation,
    },
    headers,
  }).then(answer('predictions', answers.predictions));
};

type PlaceDetailRequest = {
  place_id: string;
  sessiontoken?: string;
  source?: string;
  headers?: RequestHeaders;
};

/**
 * Everything but the headers becomes a query parameter, so a field added to the request type is
 * sent as well.
 */
export const getPlaceDetailApi = ({ headers, ...params }: PlaceDetailRequest) =>
  Axios.request({ url: API_URL.GET_PLACE_DETAIL, params, headers }).then(readGeocoding);

export type RecentLocation = NonNullable<Read<typeof answers.recentLocations>['locations']>[number];

/**
 * Without a method this is a GET; saving a place posts to the same URL.
 */
export const getRecentlyLocationsApi = () =>
  Axios.request({ url: API_URL.GET_RECENTLY_LOCATIONS }).then(
    answer('recent locations', answers.recentLocations),
  );

export const updateRecentlyLocationsApi = (id: Id, address_components: AddressComponent[]) =>
  Axios.request({
    url: `${API_URL.GET_RECENTLY_LOCATIONS}/update_address_components`,
    method: 'POST',
    data: { id, address_components },
  });

type RecentStop = Partial<FirstStepLocation> & { locationName?: string; address_detail?: string };

export const saveRecentlyLocationsApi = (stop: RecentStop) =>
  Axios.request({
    url: API_URL.GET_RECENTLY_LOCATIONS,
    method: 'POST',
    data: toRecentPlaceBody(stop),
  });

export type LegsRequest = {
  vehicle_type_id?: Id;
  company_id?: Id;
  locations_attributes: Partial<FirstStepLocation>[];
};

/** The distances between the stops, one for each leg. */
export const getTallyDistanceApi = (request: LegsRequest) =>
  Axios.request({
    url: API_URL.TALLY_CALCULATE,
    method: 'POST',
    params: { only: 'routes' },
    data: {
      vehicle_type_id: request.vehicle_type_id,
      round_trip_discount: false,
      company_id: request.company_id,
      locations_attributes: request.locations_attributes,
    },
  }).then(answer('legs', record({ object: answers.legs })));

type AreaCorrectionRequest = MapPoint & { company_id?: Id; area_id: Id };

export const areaCorrectionApi = (request: AreaCorrectionRequest) =>
  Axios.request({
    url: API_URL.AREA_CORRECTION,
    params: {
      company_id: request.company_id || undefined,
      area_id: request.area_id,
      lat: request.latitude,
      lng: request.longitude,
    },
  }).then(answer('area correction', record({ correct_area: flag })));

export type LocationCheckRequest = {
  /** In route order, the pickup first. */
  locations: { lat: number; lng: number }[];
  service_type_id?: Id;
  vehicle_type_id?: Id;
  timeType?: FtlTimeType;
  company_id?: Id | null;
  country_code?: string | null;
  pickup_time?: string;
};

const LONG_HAUL_BOOKING = 4;
/**
 * Time types missing from this table fall back to 4, so 'long_haul' needs no entry, and a new type
 * would count as long haul until it is added.
 */
const BOOKING_TYPES: Partial<Record<FtlTimeType, number>> = {
  [FTL_TIME_TYPE.IMMEDIATE]: 1,
  [FTL_TIME_TYPE.SCHEDULE]: 2,
  [FTL_TIME_TYPE.FULL_DAY]: 3,
};

/**
 * The company can go out in two forms: '12' is the number 12 at the top of the body and stays '12'
 * inside `check_cod_pod`. A missing company becomes `NaN` or 0 when converted, and `||` then
 * leaves it out.
 */
export const locationCorrectionApi = (request: LocationCheckRequest) => {
  const { timeType, service_type_id, vehicle_type_id, company_id } = request;
  // Serves as a condition only, as it holds one of the values and not a boolean. With '' for the
  // service, `check_cod_pod` is left out.
  const isChosen = service_type_id && vehicle_type_id && timeType;
  return Axios.request({
    url: API_URL.LOCATION_CORRECTION,
    method: 'POST',
    data: {
      locations: request.locations,
      booking_type: timeType && (BOOKING_TYPES[timeType] ?? LONG_HAUL_BOOKING),
      service_type_id: service_type_id || undefined,
      check_cod_pod: isChosen
        ? { time_type: timeType, company_id: company_id || undefined }
        : undefined,
      country_code: request.country_code,
      // A number here, and as it comes above: so the service reads them.
      company_id: Number(company_id) || undefined,
      pickup_time: request.pickup_time,
      vehicle_type_id,
    },
  }).then(answer('location correction', locationCorrection));
};

/**
 * The return type of this reader is also that of the search below, so the empty fallback there has
 * to match it.
 */
const readHits = answer(
  'saved locations',
  record({ data: list(shown(identified({ location_name: text, address: text, name: text }))) }),
);

/** Without an answer, a part of the suggestions stays empty. */
export const myLocationSearchApi = async ({
  search_text,
  company_id,
}: {
  search_text: string;
  company_id?: Id | null;
}): Promise<ReturnType<typeof readHits>> => {
  try {
    // The `await` has to stay inside the `try`: returning the bare promise would let its rejection
    // pass by the `catch`.
    return await Axios.request({
      url: API_URL.MY_LOCATION_SEARCH,
      params: {
        search_text,
        text_start: false,
        company_id: company_id || undefined,
        per_page: 1,
        only: ['id', 'location_name', 'address', 'name'],
      },
    }).then(readHits);
  } catch {
    return { data: [] };
  }
};

export const getLocationDetailApi = (id: Id) =>
  Axios.request({ url: API_URL.MY_LOCATIONS(id) }).then(
    answer('saved location', record({ object: answers.savedLocation })),
  );

/**
 * The counterpart of `getAddressByGeocodeApi`: an address goes in and the same kind of results
 * come out, with the same country and header rules but another endpoint.
 */
export const getLocationByAddress = ({
  address,
  ...context
}: GeocodeContext & { address: string }) => {
  const { country, headers } = geocodeOptions(context);
  const params = { country, address };
  return Axios.request({ url: API_URL.PLACES_GEO_CODE_V2, params, headers }).then(readGeocoding);
};
