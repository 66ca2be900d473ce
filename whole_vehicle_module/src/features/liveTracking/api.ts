/*
 * Holds the requests behind live tracking: drive time, traffic, tally and road. Replies that are
 * used pass through a reader that states the expected shape. Failures are treated differently: the
 * ETA request turns its own into undefined, while the other three reject and leave them to the
 * caller.
 */
import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer, list, number, position, record } from '@common/api/read';
import type { Id } from '@common/state/types';
import { FORMAT_ISO_DATE_TIME_WITHOUT_T, myMoment } from '@vehicle/booking/dates';
import { API_URL } from '@vehicle/core/endpoints';

type Place = { latitude?: number | null; longitude?: number | null };

/**
 * The ETA and the direction request name their two ends alike, so both build them here. Swapping
 * the arguments would ask for the way back.
 */
const between = (from: Place, to: Place) => ({
  origin_lat: from.latitude,
  origin_lng: from.longitude,
  destination_lat: to.latitude,
  destination_lng: to.longitude,
});

type ETARequest = {
  driverLocation: Place;
  nextLocation: Place;
  /**
   * Joined with commas: tolls and ferries become "tolls,ferries". An empty list counts as none,
   * and the parameter is left out.
   */
  avoidMode?: string[] | null;
  countryCode?: string | null;
};

/** The seconds that the drive takes on empty roads. A failure gives nothing. */
export const getETAApi = ({ driverLocation, nextLocation, avoidMode, countryCode }: ETARequest) =>
  Axios.request({
    url: API_URL.GET_ETA,
    params: {
      ...between(driverLocation, nextLocation),
      travel_mode: 'driving',
      avoid_mode: avoidMode?.length ? avoidMode.join(',') : undefined,
    },
    headers: { 'x-use-case': 'eta', 'x-country-code': countryCode ?? undefined },
  })
    .then(answer('eta', record({ route: record({ travel_time: number }) })))
    .catch(() => undefined);

type BufferRequest = { pickupTime?: number | null; countryCode?: string | null };

/** By how many percent the traffic of that hour lengthens a drive. */
export const getMapboxConversion = ({ pickupTime, countryCode }: BufferRequest) =>
  Axios.request({
    url: API_URL.GET_MAP_BOX,
    params: {
      pickup_time: myMoment(pickupTime).format(FORMAT_ISO_DATE_TIME_WITHOUT_T),
      country_code: countryCode,
    },
  }).then(answer('traffic', record({ result: number })));

/** Seconds to the next stop, and the metres of the driver's last movement. */
export type TransitTime = { bookingId: Id; duration: number; distance?: number };

/**
 * Although it is a POST, the values travel in the query and there is no body. Without a distance
 * it sends 0, as in duration=2700&distance=0.
 */
export const updateTallyTransitTimeApi = ({ bookingId, duration, distance = 0 }: TransitTime) =>
  Axios.request({
    url: `${API_URL.BOOKINGS_TALLY}/${segment(bookingId)}/calculate`,
    method: 'POST',
    params: { author_type: 'customer', duration, distance },
  });

/** The way along the roads. */
export const getDirectionApi = ({ from, to }: { from: Place; to: Place }, signal?: AbortSignal) =>
  Axios.request({
    url: API_URL.GET_DIRECTION,
    params: between(from, to),
    headers: { 'x-use-case': 'eta' },
    signal,
  }).then(answer('direction', list(record(position))));
