/*
 * Seeds the companies, customers and drivers of each market, and writes and reads the tokens that
 * say who is signed in. The lists are built once at load from NAMES, and their ids come from the
 * order of the markets and names, so they stay the same between runs while that order does.
 * COMPANIES must be built before CUSTOMERS, which picks the employers out of it. userRecord puts a
 * token from tokenFor into its answer, and readToken finds the same customer and company again.
 */
import { MARKETS, type MarketCode } from './markets';

export type Company = {
  id: number;
  name: string;
  email: string;
  photo_url: string;
  company_type_id: number;
  country_code: MarketCode;
};

export type Customer = {
  id: number;
  name: string;
  first_name: string;
  last_name: string;
  business_name?: string;
  email: string;
  phone: string;
  country_code: MarketCode;
  referral_code: string;
  photo_url: string;
  customer_type: 'individual' | 'business';
  allow_post_payment: boolean;
  companies: Company[];
};

/**
 * Kept apart from Customer, whose fields userRecord spreads into its answer; a password there
 * would be sent along.
 */
export type Account = {
  password?: string;
  avatar?: { version: number; type: string; bytes: ArrayBuffer };
  isDeleted?: boolean;
};

export type Driver = {
  id: number;
  name: string;
  phone: string;
  country_code: MarketCode;
  driver_image_url: string;
  plate_number: string;
  rating: number;
};

/**
 * People are given as first and last name. The place of a company in its pair sets its type, and
 * `%d` in the plate is replaced by a number for each driver.
 */
type Names = {
  person: [string, string];
  employee: [string, string];
  companies: [string, string];
  drivers: string[];
  plate: string;
};

const NAMES: Record<MarketCode, Names> = {
  ID: {
    person: ['Sari', 'Wijaya'],
    employee: ['Budi', 'Santoso'],
    companies: ['Toko Maju Bersama', 'Sumber Rejeki Logistik'],
    drivers: ['Agus Pratama', 'Dedi Kurniawan', 'Joko Susilo', 'Rahmat Hidayat', 'Wahyu Nugroho'],
    plate: 'B 10%d KX',
  },
  TH: {
    person: ['Malee', 'Srisai'],
    employee: ['Somchai', 'Boonmee'],
    companies: ['Baan Dee Furniture', 'Siam Fresh Foods'],
    drivers: ['Anan Chaiyo', 'Prasert Thongdee', 'Wichai Saelim', 'Kitti Rungrot'],
    plate: '1กข 20%d',
  },
  PH: {
    person: ['Maria', 'Santos'],
    employee: ['Jose', 'Reyes'],
    companies: ['Bayanihan Hardware', 'Isla Homewares'],
    drivers: ['Ramon Cruz', 'Nestor Bautista', 'Efren Garcia', 'Rolando Mendoza'],
    plate: 'NDA 30%d',
  },
  VN: {
    person: ['Lan', 'Nguyen'],
    employee: ['Minh', 'Tran'],
    companies: ['An Phat Textiles', 'Hoa Sen Ceramics'],
    drivers: ['Hung Pham', 'Tuan Le', 'Duc Vo'],
    plate: '51D-40%d',
  },
};

/**
 * A market's position here goes into the ids of its companies, customers and drivers, so a new
 * market belongs at the end.
 */
const CODES = Object.keys(MARKETS) as MarketCode[];
const mail = (name: string) => `${name.toLowerCase().replaceAll(' ', '.')}@example.com`;

/**
 * Padded to four digits, so that short numbers keep the length: outside Indonesia, 1101 gives
 * 955501101 after the dial code.
 */
const phone = (code: MarketCode, number: number) =>
  `${MARKETS[code].dialCode}${code === 'ID' ? 81 : 9}5550${String(number).padStart(4, '0')}`;

/**
 * The second company of the second market gets 500 + 10 + 2 = 512. Up to ten companies fit in a
 * market before ids collide. The type is 1 or 2 by position, and pricing grants its contract terms
 * to type 2.
 */
const COMPANIES: Company[] = CODES.flatMap((country_code, market) =>
  NAMES[country_code].companies.map((name, index) => ({
    id: 500 + market * 10 + index + 1,
    name,
    email: mail(name),
    photo_url: '',
    company_type_id: index + 1,
    country_code,
  })),
);

/**
 * Having a company is what makes a customer a business one who may pay later; both fields follow
 * from the list.
 */
const customer = (
  id: number,
  country_code: MarketCode,
  [first_name, last_name]: [string, string],
  companies: Company[],
): Customer => ({
  id,
  name: `${first_name} ${last_name}`,
  first_name,
  last_name,
  email: mail(`${first_name} ${last_name}`),
  phone: phone(country_code, id),
  country_code,
  referral_code: `${first_name.toUpperCase()}${id}`,
  photo_url: '',
  customer_type: companies.length ? 'business' : 'individual',
  allow_post_payment: companies.length > 0,
  companies,
});

/** In each market a private person, and an employee of two companies. */
export const CUSTOMERS: Customer[] = CODES.flatMap((code, market) => {
  const { person, employee } = NAMES[code];
  const own = COMPANIES.filter(({ country_code }) => country_code === code);
  // The second market gets 1101 for the private person and 1102 for the employee.
  const id = 1001 + market * 100;
  return [customer(id, code, person, []), customer(id + 1, code, employee, own)];
});

/**
 * The cast holds because CUSTOMERS is seeded with one such person for each market; employeeOf
 * relies on the same.
 */
export const personOf = (market: MarketCode) =>
  CUSTOMERS.find((one) => one.country_code === market && !one.companies.length) as Customer;
export const employeeOf = (market: MarketCode) =>
  CUSTOMERS.find((one) => one.country_code === market && one.companies.length) as Customer;

/**
 * Each market has a block of 100 ids. The second driver gets the number 11 + 7 = 18, so 'B 10%d
 * KX' becomes 'B 1018 KX'. Ratings run from 4.6 to 4.9 and start again at the fifth driver.
 */
export const DRIVERS: Driver[] = CODES.flatMap((country_code, market) => {
  const { drivers, plate } = NAMES[country_code];
  return drivers.map((name, index) => ({
    id: 7001 + market * 100 + index,
    name,
    phone: phone(country_code, 7000 + index),
    country_code,
    driver_image_url: '',
    plate_number: plate.replace('%d', String(11 + index * 7)),
    rating: 4.6 + (index % 4) / 10,
  }));
});

export const driversIn = (market: MarketCode) =>
  DRIVERS.filter(({ country_code }) => country_code === market);

/**
 * The host's form of a signed-in customer, for the company that she acts for (0: for herself).
 * The token tells the back end both.
 */
export const userRecord = (customer: Customer, companyId = 0) => {
  // The companies are split off because the record carries them in another form, each wrapped as
  // `{ company }` under `employs`.
  const { companies, ...own } = customer;
  return {
    ...own,
    business_name: companies.find(({ id }) => id === companyId)?.name ?? own.business_name ?? '',
    avatar_square: own.photo_url,
    has_bookings: true,
    access_token: tokenFor(customer.id, companyId),
    company: companies.find(({ id }) => id === companyId) ?? null,
    // Whoever works for a company has her personal account in the list too.
    employs: companies.length
      ? [{ id: 0, email: own.email }, ...companies].map((company) => ({ company }))
      : [],
  };
};

/**
 * Its middle part holds claims that the app can read, as a real token's does. Each sign-in is a
 * session of its own.
 */
export const tokenFor = (customerId: number, companyId = 0, session = 0) => {
  // A personal account is null in the claims but 0 in the last part, where readToken expects
  // digits.
  const claims = JSON.stringify({ customer_id: customerId, company_id: companyId || null });
  // The padding has to go, since `\w+` in readToken doesn't match an equals sign.
  return `sandbox.${btoa(claims).replaceAll('=', '')}.${customerId}-${companyId}-${session}`;
};

export const readToken = (token: string) => {
  // The ids are read from the last part, not from the claims. A token of another form leaves both
  // undefined, which turn into NaN and match nobody.
  const [, customerId, companyId] = /^sandbox\.\w+\.(\d+)-(\d+)-\d+$/.exec(token) ?? [];
  const customer = CUSTOMERS.find(({ id }) => id === Number(customerId));
  const company = customer?.companies.find(({ id }) => id === Number(companyId));
  // Undefined when the customer is unknown. A company id of 0, or one that is not the customer's,
  // gives the customer without a company.
  return customer && { customer, company };
};
