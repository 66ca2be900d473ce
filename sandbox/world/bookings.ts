/*
 * Builds a complete booking record from a few wishes and works out its distance and price.
 * aBooking settles the market, customer, service and vehicle type, turns places into stops with
 * stopAt, and hands the stops to priceOf, which measures them with routeKm. The recorded distance
 * comes from the same stops, so price and way agree. The estimates call the same two functions
 * with bare points.
 */
import type { Booking, KnownFields, Stop } from './booking/types';
import { distanceKm, MARKETS, type MarketCode, type Point } from './markets';
import { type Customer, personOf } from './people';
import { type Place, placesIn } from './places';
import { SERVICES, type ServiceType, type VehicleType } from './vehicles';

export type { Booking, Stop };

const HOUR = 3600;

/**
 * A stop nobody has visited yet: pending, unsigned, without an arrival. The id is the caller's to
 * choose; openBooking later sets it to 0 to have a new one given.
 */
export const stopAt = (
  place: Pick<Place, 'name' | 'latitude' | 'longitude' | 'country_code' | 'address_components'>,
  id: number,
  who: { name: string; phone: string },
): Stop => ({
  id,
  name: place.name,
  latitude: place.latitude,
  longitude: place.longitude,
  country_code: place.country_code,
  address_components: place.address_components,
  recipient_name: who.name,
  recipient_phone: who.phone,
  recipient_id: null,
  is_payer: false,
  description: '',
  status: 'pending',
  arrived_at: null,
  has_signature: false,
  signature_updated_at: 0,
  need_pod: false,
  need_cod: false,
});

/** Along streets, which are a third longer than the crow's way. */
export const routeKm = (points: Point[]) =>
  points.reduce((sum, point, index) => {
    // Undefined for the first point, which therefore adds nothing; an empty list or a single point
    // measures 0.
    const previous = points[index - 1];
    return previous ? sum + distanceKm(previous, point) * 1.3 : sum;
  }, 0);

/**
 * Without points this is the base price times the vehicle's factor, which is how full days get
 * their price.
 */
export const priceOf = (market: MarketCode, vehicle: VehicleType, points: Point[]) => {
  const { base, perKm, perStop, rounding } = MARKETS[market].rates;
  // The base covers the pickup and the last stop, so four points pay for two stops. The maximum
  // keeps an empty list from lowering the price.
  const stops = Math.max(0, points.length - 2);
  const exact = (base + perKm * routeKm(points) + perStop * stops) * vehicle.priceFactor;
  // To the nearest multiple: with a rounding of 500, 52,740 becomes 52,500 and 52,750 becomes
  // 53,000.
  return Math.round(exact / rounding) * rounding;
};

export type BookingWishes = Partial<
  Omit<KnownFields, 'service_type' | 'vehicle_type' | 'locations'>
> & {
  market?: MarketCode;
  customer?: Customer;
  service?: ServiceType;
  vehicleType?: VehicleType;
  /** The stops by their places, or whole. */
  places?: Place[];
  /**
   * These win over places when both are given.
   */
  locations?: Stop[];
  /** Seconds; pickup times are told from it. */
  now?: number;
};

/** A booking with everything a real one carries: `aBooking({ status: 'canceled', market: 'TH' })`. */
export const aBooking = (wanted: BookingWishes & Record<string, unknown> = {}): Booking => {
  // Later defaults use earlier names, so the order counts: the market decides the service, and the
  // service its first vehicle type. Names taken out here stay out of the wishes spread into the
  // record.
  const {
    market = 'ID',
    customer = personOf(market),
    service = SERVICES.find(
      ({ area_id }) => area_id === MARKETS[market].areas[0].id,
    ) as ServiceType,
    vehicleType = service.vehicle_types[0] as VehicleType,
    places = placesIn(market).slice(0, 2),
    now = 1_780_000_000,
    locations,
    ...wishes
  }: BookingWishes = wanted;

  const id = wishes.id ?? 900_001;
  // Booking 900,001 numbers its stops 9,000,010 and 9,000,011, and the customer receives at each
  // of them.
  const stops = locations ?? places.map((place, index) => stopAt(place, id * 10 + index, customer));
  const total = priceOf(market, vehicleType, stops);
  // Without a driver, accepted_at and vehicle are null too and the chat is off.
  const driver = wishes.driver ?? null;
  // The wishes come after the defaults and win, but don't adjust each other: a wish for a
  // completed status leaves completed_at null.
  return {
    id,
    status: 'locating_driver',
    customer_id: customer.id,
    customer_phone: customer.phone,
    company_id: customer.companies[0]?.id ?? null,
    country_code: market,
    currency: MARKETS[market].currency,
    time_type: 'schedule',
    display_time_type: 'schedule',
    pickup_time: now + 2 * HOUR,
    created_at: now - HOUR,
    accepted_at: driver && now - HOUR / 2,
    completed_at: null,
    canceled_at: null,
    paid_at: null,
    updated_at: now,
    service_type: {
      id: service.id,
      name: service.name,
      area_id: service.area_id,
      active_icon_url: service.active_icon_url,
      top_view_icon_url_customize: service.top_view_icon_url_customize,
      top_view_icon_size: service.top_view_icon_size,
    },
    vehicle_type: {
      id: vehicleType.id,
      name: vehicleType.name,
      settings: vehicleType.settings,
    },
    locations: stops,
    vehicle: driver && {
      plate_number: driver.plate_number,
      vehicle_attributes: { plate_number: driver.plate_number },
    },
    fleet_partner: null,
    total_distance: Math.round(routeKm(stops) * 10) / 10,
    total_fees: total,
    subtotal: total,
    payment_method_for_non_bp: 'cash',
    is_assign_driver_booking: false,
    is_major: false,
    assign_driver_booking: null,
    booking_extra_requirements: [],
    location_reimbursements: null,
    sub_account_tag: null,
    customer_sorry_credit_amount: 0,
    marked_as_favorite: false,
    allow_customer_cancel: true,
    chat_enable: driver !== null,
    recipient_dropoffs: [0],
    tally_enabled: true,
    note: '',
    ...wishes,
    driver,
  };
};
