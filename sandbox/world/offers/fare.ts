/*
 * Computes what the vehicle and the way cost, before extras and discounts. fareOf chooses among
 * three rules by time type: a day rate times the days, a reduced long-haul price split by zone, or
 * the ordinary price split into distance and stops in between. Its callers get the same four
 * fields in each case. Everything rests on priceOf and on the rates of the market.
 */
import { priceOf } from '../bookings';
import { AREAS, type Area, areaAt, isExtended, MARKETS, type Point, shareOf } from '../markets';
import { nearestPlace } from '../places';
import { SERVICES, type VehicleType } from '../vehicles';

const FULL_DAY_FACTOR = 4;
const LONG_HAUL_FACTOR = 0.8;

/** A vehicle type with the service, area and market that it belongs to. */
export const findVehicle = (vehicleTypeId: unknown) => {
  // The id may come as text, since it is converted before comparing. A vehicle whose service has
  // no known area is passed over as if it didn't exist.
  for (const service of SERVICES) {
    const vehicle = service.vehicle_types.find(({ id }) => id === Number(vehicleTypeId));
    const area = AREAS.find(({ id }) => id === service.area_id);
    if (vehicle && area) return { vehicle, service, area, market: area.country_code };
  }
};

const rounded = ({ country_code }: Area, amount: number) => {
  const { rounding } = MARKETS[country_code].rates;
  // To the nearest multiple of the market's step: with a step of 500, 12340 becomes 12500.
  return Math.round(amount / rounding) * rounding;
};

export const dayPriceOf = (area: Area, vehicle: VehicleType) =>
  priceOf(area.country_code, vehicle, []) * FULL_DAY_FACTOR;

type NamedPoint = Point & { name?: string | null };

/** Zone after zone, each with its stops; the first costs nothing, it is where the way starts. */
const sectionsOf = (stops: NamedPoint[], fare: number) => {
  const sections: { type: string; name: string; fee: number; details: string[] }[] = [];
  for (const stop of stops) {
    const zone = areaAt(stop)?.name ?? '';
    // Only neighbouring stops share a section, so the zones A, A, B, A give three. Stops outside
    // all zones are grouped under an empty name.
    if (sections.at(-1)?.name !== zone) {
      sections.push({ type: zone ? 'zone' : 'outside', name: zone, fee: 0, details: [] });
    }
    sections.at(-1)?.details.push(stop.name || nearestPlace(stop).name);
  }
  const paid = sections.slice(1);
  // The first paid section takes what rounding down leaves over, so the fees add up to the fare:
  // 100 over three gives 34, 33, 33. With a single section there is nothing to split and its fee
  // stays 0.
  const part = Math.floor(fare / paid.length);
  paid.forEach((section, index) => {
    section.fee = index ? part : fare - part * (paid.length - 1);
  });
  return sections;
};

/** What vehicle and way cost, before anything is added or taken off. */
export const fareOf = (
  area: Area,
  vehicle: VehicleType,
  stops: NamedPoint[],
  timeType: string | undefined,
  days: number,
) => {
  const market = area.country_code;
  const nothingMore = { way_point_fees: 0, out_of_service_area_fee: 0, distance_fee_details: null };
  if (timeType === 'full_day') {
    return { ...nothingMore, distance_fees: dayPriceOf(area, vehicle) * days };
  }
  const whole = priceOf(market, vehicle, stops);
  if (timeType === 'long_haul') {
    const distance_fees = rounded(area, whole * LONG_HAUL_FACTOR);
    const routes = sectionsOf(stops, distance_fees);
    const distance_fee_details = { routes, free_inside_zone_stops: true, total_working_days: 2 };
    return { ...nothingMore, distance_fees, distance_fee_details };
  }
  // Start and end are not charged as stops, and fewer than two stops must not give a negative
  // count.
  const between = Math.max(stops.length - 2, 0);
  // This is a part of `whole`, not an addition to it. Four stops at 10 each with a factor of 1.5
  // make 2 * 10 * 1.5 = 30; of a whole of 200, 170 remain as distance.
  const way_point_fees = rounded(
    area,
    between * MARKETS[market].rates.perStop * vehicle.priceFactor,
  );
  // Charged once, no matter how many stops lie far out.
  const isFarOut = stops.some((stop) => isExtended(area, stop));
  return {
    ...nothingMore,
    distance_fees: whole - way_point_fees,
    way_point_fees,
    out_of_service_area_fee: isFarOut ? shareOf(market, 0.3) : 0,
  };
};

type Need = { need_cod?: boolean | null; need_pod?: boolean | null };

/** Papers that a courier takes back cost the same for any number of stops. */
export const codPodFeeOf = ({ country_code }: Area, stops: Need[], byCourier: boolean) => {
  // A stop that needs both counts once: three such stops cost a share of 0.3, by courier it is
  // 0.2.
  const needy = stops.filter(({ need_cod, need_pod }) => need_cod || need_pod).length;
  return shareOf(country_code, 0.1 * (byCourier ? 2 : needy));
};
