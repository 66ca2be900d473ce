import type { Booking, BookingFile, Payment, Ticket } from './booking/types';
import { type Clock, createClock } from './clock';
import { AREAS, MARKETS } from './markets';
import type { Notification } from './notifications';
import { FORMER_DRIVERS, FURTHER_DRIVERS, formerDriversOf } from './offers/drivers';
import { createOffers, type Offers } from './offers/offers';
import type { Quote } from './offers/pricing';
import { type Account, CUSTOMERS, type Customer, DRIVERS } from './people';
import { type Contact, type RecentPlace, seedContacts, seedRecentPlaces } from './savedPlaces';
import { createSea, type Sea, type Shipment } from './shipments/types';
import { SERVICES } from './vehicles';
import { seedWallets, type Wallets } from './wallets';

/**
 * What the services know and change. Each browser page and each test has one of its own; what
 * never changes (markets, services, places) is imported where it is needed.
 */
export type World = {
  customers: Customer[];
  /** What customers have done to their accounts, by their ids. */
  accounts: Record<number, Account>;
  drivers: typeof DRIVERS;
  clock: Clock;
  bookings: Map<number, Booking>;
  files: Map<number, BookingFile>;
  payments: Map<string, Payment>;
  /** Sea freight, drafts too, by stream id. */
  shipments: Map<string, Shipment>;
  sea: Sea;
  /** Whether new bookings live by themselves. */
  isAlive: boolean;
  /** Drivers' ids, by the customer's id. */
  banned: Record<number, number[]>;
  /** By the customer's id, from her first look at them. */
  notifications: Record<number, Notification[]>;
  tickets: Ticket[];
  offers: Offers<Quote>;
  wallets: Wallets;
  contacts: Contact[];
  recentPlaces: RecentPlace[];
  /** Settings that somebody has switched, over the seeded ones. */
  settings: Record<string, unknown>;
};

/** Without bookings: those write realtime events, and come with `createSandbox`. */
export const createWorld = (now = Date.now() / 1000): World => {
  const contacts = seedContacts(CUSTOMERS);
  const offers = createOffers<Quote>();
  return {
    customers: structuredClone(CUSTOMERS),
    accounts: {},
    drivers: structuredClone([...DRIVERS, ...FURTHER_DRIVERS, ...FORMER_DRIVERS]),
    offers,
    wallets: seedWallets(offers, now),
    bookings: new Map(),
    files: new Map(),
    shipments: new Map(),
    sea: createSea(),
    isAlive: false,
    banned: Object.fromEntries(
      CUSTOMERS.map(({ id, country_code }) => [
        id,
        formerDriversOf(country_code).banned.map((driver) => driver.id),
      ]),
    ),
    notifications: {},
    tickets: [],
    clock: createClock(now),
    payments: new Map(),
    contacts,
    recentPlaces: seedRecentPlaces(CUSTOMERS, contacts),
    settings: {},
  };
};

/** The service-type answer of an area, as the catalogue service gives it and the host keeps it. */
export const servicesAt = (areaId: number) => {
  const market = Object.values(MARKETS).find(({ areas }) => areas.some(({ id }) => id === areaId));
  if (!market) return;
  return {
    area_id: areaId,
    country_code: market.code,
    currency: market.currency,
    maximum_pickup_time_days: 30,
    check_time_zone: true,
    time_zone: market.time_zone,
    data: SERVICES.filter(({ area_id }) => area_id === areaId).map((service) => ({
      ...service,
      vehicle_types: service.vehicle_types.map(({ priceFactor: _, ...told }) => told),
    })),
  };
};

/** An area's own settings, apart from what can be booked there. */
export const areaSettings = (areaId: number) => {
  const area = AREAS.find(({ id }) => id === areaId);
  if (!area) return;
  return {
    id: area.id,
    name: area.name,
    country_code: area.country_code,
    booking_step_1_background_image_url: null,
    settings: { enable_tally_and_transit_time: true, document_return_address: null },
  };
};
