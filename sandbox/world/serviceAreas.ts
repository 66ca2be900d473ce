/*
 * Decides whether a booking's stops can be served, and how a company's papers and cash come back.
 * The check for a long haul comes first and ends the matter when it holds. A full-day booking is
 * then measured by its distance from the pickup, and the rest by the service area the pickup lies
 * in. Stops are reported by their position in the route.
 */
import { areaAt, distanceKm, isExtended, type Point } from './markets';
import type { Switches } from './offers/offers';
import type { Company } from './people';
import { nearestPlace } from './places';
import { travelSeconds } from './roads';
import { settingsFor } from './settings';
import { SERVICES } from './vehicles';

type LocationCheck = {
  /** In route order, the pickup first. */
  locations: Point[];
  /** 1 immediate, 2 scheduled, 3 full day, 4 long haul. */
  booking_type?: number;
  vehicle_type_id?: number;
  codPod: ReturnType<typeof codPodOf>;
};

/** Companies have papers sent back by courier, or cash and papers brought back by the driver. */
export const codPodOf = (company: Company | undefined, { codPod }: Switches) => {
  // A switch that is set wins over the company, and 'none' stands for no service at all.
  if (codPod) return codPod === 'none' ? null : codPod;
  if (!company) return null;
  return company.company_type_id === 1 ? 'new_gen_pod' : 'cpod';
};

const FOR_COMPANIES = [
  { item_type: 'vt_fd_title', content: 'Document Return / COD', icon_url: '/pictures/van.svg' },
  { item_type: 'ar_cod_content', content: 'This service comes with a business account.' },
];

const LONG_HAUL_KM = 80;
const NEAR_A_CITY_KM = 25;

/**
 * An unknown or missing id gives undefined, which isLongHaul takes as a vehicle without long haul.
 */
const vehicleTypeById = (id?: number) =>
  SERVICES.flatMap(({ vehicle_types }) => vehicle_types).find((one) => one.id === id);

/** A truck's way from one city to another has a fixed price. */
const isLongHaul = ({ locations, vehicle_type_id }: LocationCheck) => {
  // The first and last stops alone decide, and those between them are not looked at.
  const [from, to] = [locations[0], locations.at(-1)];
  if (!from || !to || !vehicleTypeById(vehicle_type_id)?.settings.long_haul_enabled) return false;
  const city = nearestPlace(to);
  return (
    distanceKm(from, to) >= LONG_HAUL_KM &&
    distanceKm(city, to) <= NEAR_A_CITY_KM &&
    city.country_code === nearestPlace(from).country_code
  );
};

const positionsOf = (stops: Point[], isMeant: (stop: Point) => boolean) =>
  stops.flatMap((stop, position) => (isMeant(stop) ? [position] : []));

/** What the catalogue service says of a booking's stops. Position 0 is the pickup. */
export const checkLocations = (check: LocationCheck) => {
  const { locations, booking_type, codPod } = check;
  // There must be at least one location, since the area is looked up from the pickup.
  const pickup = locations[0] as Point;
  const area = areaAt(pickup);
  const long_haul_address_valid = isLongHaul(check);
  const rest = {
    long_haul_address_valid,
    change_longhaul_to_schedule: booking_type === 4 && !long_haul_address_valid,
    cod_pod: codPod,
    cod_popup_content: codPod ? null : FOR_COMPANIES,
    estimated_working_time: locations.length > 1 ? travelSeconds(locations) : null,
    long_haul_pickup: { total_working_days: long_haul_address_valid ? 2 : 1 },
  };
  const inside = { is_inside: true, outside_list: [], extended_list: [], oos_popup_content: [] };
  // This has to come before the area checks, which would list a destination in another city as
  // outside.
  if (long_haul_address_valid) return { ...inside, ...rest };

  if (booking_type === 3 && area) {
    // The radius is the market's, so no customer is needed here. With a radius of 40, a stop 41 km
    // from the pickup at position 2 gives outside_list [2].
    const radius = settingsFor(area.country_code).full_day_megazone_main_radius;
    const outside_list = positionsOf(locations, (stop) => distanceKm(pickup, stop) > radius);
    return { ...inside, ...rest, is_inside: outside_list.length === 0, outside_list };
  }
  // Without an area around the pickup, each position counts as foreign, the pickup's included.
  const foreign = positionsOf(locations, (stop) => !area || areaAt(stop)?.id !== area.id);
  const extended_list = positionsOf(
    locations,
    (stop) => area !== undefined && areaAt(stop)?.id === area.id && isExtended(area, stop),
  );
  // Extended stops leave is_inside true, because it looks at the foreign ones alone.
  return {
    ...rest,
    is_inside: foreign.length === 0,
    // A driver who comes at once would not go so far.
    outside_list: booking_type === 1 ? [...foreign, ...extended_list].sort() : foreign,
    extended_list,
    oos_popup_content: extended_list.length
      ? [{ item_type: 'oos_content', content: 'An extra fee applies outside the service area.' }]
      : [],
  };
};
