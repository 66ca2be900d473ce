/*
 * Seeds each customer's address book and list of recently used places from the places of her own
 * market. A customer's id decides where her slice of the market's places begins, so the same
 * customers give the same data each time and neighbours in number get different slices. The
 * contacts come first, because the recent places look for a saved one among them. Larger address
 * books are added to the same array later, with ids above those already there.
 */
import type { MarketCode, Point } from './markets';
import type { Customer } from './people';
import { type AddressComponent, type Place, placesIn } from './places';

/** An address book entry. A company's belong to all its people. */
export type Contact = Point & {
  id: number;
  customer_id: number;
  /**
   * Null for an entry in the customer's personal book.
   */
  company_id: number | null;
  location_name: string;
  /** Who is there. */
  name: string;
  phone: string;
  address: string;
  address_components: AddressComponent[];
  address_detail?: string | null;
  title?: string | null;
  email?: string | null;
  company_name?: string | null;
};

export type RecentPlace = Point & {
  id: number;
  customer_id: number;
  /**
   * Null where the place was used without being saved.
   */
  contact_id: number | null;
  /** The address. */
  name: string;
  location_name: string | null;
  address_components: AddressComponent[];
  country_code: string;
};

/**
 * Two for each market, because contactAt alternates between them with index % 2.
 */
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
    ['Ana Villanueva', '+639175550401'],
    ['Paolo Ramos', '+639175550402'],
  ],
  VN: [
    ['Mai Tran', '+84905550401'],
    ['Quang Ho', '+84905550402'],
  ],
};
const SAVED = ['Shop', 'Warehouse', 'Home', 'Repair workshop'];

/**
 * Ids that end in different digits start three places apart. From 10 with a count of 4, id 4 gets
 * places 22 to 25 and id 5 gets 25 to 28. The slice is shorter, or empty, where the market's list
 * ends.
 */
const placesFor = ({ country_code, id }: Customer, from: number, count: number) => {
  const first = from + (id % 10) * 3;
  return placesIn(country_code).slice(first, first + count);
};

const OF_COMPANY = ['Head office', 'Central depot', 'Branch store'];

/**
 * Leaves out id and location_name, which the callers add. The null company_id holds for personal
 * entries, and a company's entries overwrite it after the spread.
 */
const contactAt = (customer: Customer, place: Place, index: number) => {
  const [name, phone] = PEOPLE[customer.country_code][index % 2] as [string, string];
  return {
    customer_id: customer.id,
    company_id: null,
    name,
    phone,
    address: place.name,
    address_components: place.address_components,
    latitude: place.latitude,
    longitude: place.longitude,
  };
};

/**
 * Ids are the owner's id times ten plus the index, so customer 7 has 70 to 73. They stay distinct
 * only while customers and companies share no number.
 */
export const seedContacts = (customers: Customer[]): Contact[] =>
  customers.flatMap((customer) => [
    ...placesFor(customer, 10, SAVED.length).map((place, index) => ({
      ...contactAt(customer, place, index),
      id: customer.id * 10 + index,
      location_name: SAVED[index] as string,
    })),
    ...customer.companies.flatMap((company, at) =>
      placesFor(customer, at * OF_COMPANY.length, OF_COMPANY.length).map((place, index) => ({
        ...contactAt(customer, place, index),
        id: company.id * 10 + index,
        company_id: company.id,
        location_name: OF_COMPANY[index] as string,
      })),
    ),
  ]);

/** Above all that were seeded or are kept. */
export const nextContactId = (contacts: Contact[]) =>
  Math.max(20_000, ...contacts.map(({ id }) => id)) + 1;

const TRADES =
  'Atelier Bakery Cafe Dairy Electrics Florist Garage Hotel Ironworks Joinery Kiosk Laundry Market Nursery Optician Pharmacy Quarry Restaurant School Tailor Upholsterer Vet Wholesaler Yard'.split(
    ' ',
  );

/** Fills a customer's personal address book, as years of trade would. */
export const addManyContacts = (contacts: Contact[], customer: Customer, count: number) => {
  const places = placesIn(customer.country_code);
  // Taken once before the pushes, so the new ids follow one another without a gap.
  const first = nextContactId(contacts);
  for (let index = 0; index < count; index += 1) {
    const id = first + index;
    contacts.push({
      ...contactAt(customer, places[index % places.length] as Place, index),
      id,
      location_name: `${TRADES[index % TRADES.length]} ${id - 20_000}`,
    });
  }
};

const RECENT = 5;

/** Newest first: a saved location, then places that were only used. */
export const seedRecentPlaces = (customers: Customer[], contacts: Contact[]): RecentPlace[] =>
  customers.flatMap((customer) => {
    // The first match is a personal entry if she has one, since seedContacts puts those before her
    // companies' entries.
    const saved = contacts.find(({ customer_id }) => customer_id === customer.id);
    const used = placesFor(customer, 20, RECENT).map((place) => ({
      ...place,
      contact_id: null,
      location_name: null,
    }));
    // A contact's name is a person, while a recent place's name is its address, so the address
    // replaces it here.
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
