import type { MarketCode, Point } from './markets';
import type { Customer } from './people';
import { type AddressComponent, PLACES } from './places';

/** An address book entry. A company's belong to all its people. */
export type Contact = Point & {
  id: number;
  customer_id: number;
  company_id: number | null;
  location_name: string;
  /** Who is there. */
  name: string;
  phone: string;
  address: string;
  address_components: AddressComponent[];
};

export type RecentPlace = Point & {
  id: number;
  customer_id: number;
  contact_id: number | null;
  /** The address. */
  name: string;
  location_name: string | null;
  address_components: AddressComponent[];
  country_code: string;
};

const PEOPLE: Record<MarketCode, [name: string, phone: string][]> = {
  ID: [
    ['Dewi Lestari', '+628155500401'],
    ['Rudi Hartono', '+628155500402'],
  ],
  TH: [
    ['Ploy Suwan', '+66955500401'],
    ['Niran Kaewmanee', '+66955500402'],
  ],
  PH: [
    ['Ana Villanueva', '+63955500401'],
    ['Paolo Ramos', '+63955500402'],
  ],
  VN: [
    ['Mai Tran', '+84955500401'],
    ['Quang Ho', '+84955500402'],
  ],
};
const SAVED = ['Shop', 'Warehouse', 'Home', 'Repair workshop'];

const placesFor = ({ country_code, id }: Customer, from: number, count: number) => {
  const places = PLACES.filter((place) => place.country_code === country_code);
  return places.slice(from + (id % 10) * 3).slice(0, count);
};

export const seedContacts = (customers: Customer[]): Contact[] =>
  customers.flatMap((customer) =>
    placesFor(customer, 10, SAVED.length).map((place, index) => {
      const [name, phone] = PEOPLE[customer.country_code][index % 2] as [string, string];
      return {
        id: customer.id * 10 + index,
        customer_id: customer.id,
        company_id: null,
        location_name: SAVED[index] as string,
        name,
        phone,
        address: place.name,
        address_components: place.address_components,
        latitude: place.latitude,
        longitude: place.longitude,
      };
    }),
  );

const RECENT = 5;

/** Newest first: a saved location, then places that were only used. */
export const seedRecentPlaces = (customers: Customer[], contacts: Contact[]): RecentPlace[] =>
  customers.flatMap((customer) => {
    const saved = contacts.find(({ customer_id }) => customer_id === customer.id);
    const used = placesFor(customer, 20, RECENT).map((place) => ({
      ...place,
      contact_id: null,
      location_name: null,
    }));
    const all = saved ? [{ ...saved, contact_id: saved.id, name: saved.address }, ...used] : used;
    return all.map((place, index) => ({
      id: customer.id * 100 + index,
      customer_id: customer.id,
      contact_id: place.contact_id,
      name: place.name,
      location_name: place.location_name,
      address_components: place.address_components,
      latitude: place.latitude,
      longitude: place.longitude,
      country_code: customer.country_code.toLowerCase(),
    }));
  });
