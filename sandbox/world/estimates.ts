/*
 * Quotes a trip before it is booked. The first stop decides the area, and with it the market, its
 * rates and the vehicles on offer. priceOf gives the plain price, which the factors for days, long
 * haul and round trip then change.
 */
import { priceOf, routeKm } from './bookings';
import { areaAt, MARKETS, type Point } from './markets';
import { travelSeconds } from './roads';
import { SERVICES } from './vehicles';

export type EstimateRequest = {
  /** In route order, the pickup first. */
  stops: Point[];
  vehicle_type_id?: number;
  time_type?: string;
  round_trip_discount?: boolean;
  full_day_selected_amount?: number;
};

const FULL_DAY_FACTOR = 4;
const LONG_HAUL_FACTOR = 0.8;
const ROUND_TRIP_FACTOR = 0.85;

/** Price, distance and duration of a booking that isn't there yet; none where nobody drives. */
export const estimate = (request: EstimateRequest) => {
  const { stops, vehicle_type_id, time_type, round_trip_discount } = request;
  const area = stops[0] && areaAt(stops[0]);
  if (!area) return;
  const { currency, rates } = MARKETS[area.country_code];
  const vehicles = SERVICES.filter(({ area_id }) => area_id === area.id).flatMap(
    ({ vehicle_types }) => vehicle_types,
  );
  // Without an id the area's first vehicle is quoted; an id from another area finds nothing, and
  // there is no estimate.
  const vehicle = vehicle_type_id ? vehicles.find(({ id }) => id === vehicle_type_id) : vehicles[0];
  if (!vehicle) return;

  // Zero means priced by route; two full days cost eight times the base price.
  const days = time_type === 'full_day' ? (request.full_day_selected_amount ?? 1) : 0;
  const price =
    priceOf(area.country_code, vehicle, days ? [] : stops) *
    (days * FULL_DAY_FACTOR || 1) *
    (time_type === 'long_haul' ? LONG_HAUL_FACTOR : 1) *
    (round_trip_discount ? ROUND_TRIP_FACTOR : 1);
  // Rounded again, as the factors can leave the market's steps.
  const subtotal = Math.round(price / rates.rounding) * rates.rounding;
  const byDistance = rates.perKm * routeKm(stops);
  const byStops = Math.max(stops.length - 2, 0) * rates.perStop;
  // With 30,000 of 50,000 for distance, a subtotal of 40,000 gives 24,000.
  const shareOf = (part: number) =>
    Math.round((subtotal * part) / (rates.base + byDistance + byStops));
  const transit_time = travelSeconds(stops);
  return {
    subtotal,
    currency,
    total_distance: Math.round(routeKm(stops) * 10) / 10,
    transit_time,
    /** The same for the same way. */
    eta_locations_id: Math.round(routeKm(stops) * 1000),
    worst_transit_time: Math.round(transit_time * 1.3),
    distance_fees: shareOf(byDistance),
    way_point_fees: shareOf(byStops),
    surge_ai: false,
    surcharges_fees: 0,
    surcharges_adjustments: 0,
  };
};
