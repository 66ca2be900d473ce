/*
 * Keeps an address book of invented houses in real cities and answers text searches and map
 * lookups from it. CITIES is the one source: placesOf crosses the districts of a city with its
 * streets to make PLACES, and DISTRICTS lists the districts alone. Search and lookup by id use
 * both through KNOWN, while lookups by coordinates use PLACES, so a point doesn't resolve to a
 * bare district. Nothing is random, so ids and positions are the same on each load while CITIES is
 * unchanged.
 */
import { areaAt, distanceKm, MARKETS, type MarketCode, type Point } from './markets';

export type AddressComponent = { long_name: string; short_name: string; types: string[] };

export type Place = Point & {
  place_id: string;
  name: string;
  country_code: MarketCode;
  address_components: AddressComponent[];
};

/**
 * In degrees, latitude first; swapped values would still compile.
 */
type District = [name: string, latitude: number, longitude: number];
/**
 * The streets are shared by all districts of the city: Jakarta's 10 districts and 9 streets make
 * 90 addresses.
 */
type City = { name: string; country: MarketCode; districts: District[]; streets: string[] };

/**
 * Add new districts and streets at the end of their lists. Their positions go into place ids,
 * house numbers and coordinates, so an insertion in the middle changes the addresses after it.
 */
export const CITIES: City[] = [
  {
    name: 'Jakarta',
    country: 'ID',
    districts: [
      ['Menteng', -6.1964, 106.8296],
      ['Kemang', -6.2607, 106.8137],
      ['Kelapa Gading', -6.1602, 106.9055],
      ['Tanah Abang', -6.1862, 106.8113],
      ['Cilandak', -6.2893, 106.7947],
      ['Glodok', -6.1451, 106.8138],
      ['Tebet', -6.2262, 106.8584],
      ['Cakung', -6.1823, 106.9447],
      ['Pluit', -6.1218, 106.7903],
      ['Serpong', -6.3005, 106.6527],
    ],
    streets: [
      'Jalan Melati',
      'Jalan Kenanga Raya',
      'Jalan Merdeka',
      'Jalan Pahlawan',
      'Jalan Cendana',
      'Pasar Pagi',
      'Gudang Sentosa',
      'Ruko Mutiara',
      'Jalan Anggrek',
    ],
  },
  {
    name: 'Bandung',
    country: 'ID',
    districts: [
      ['Dago', -6.8852, 107.6136],
      ['Cicendo', -6.9053, 107.5895],
      ['Lengkong', -6.9299, 107.6233],
    ],
    streets: ['Jalan Riau', 'Jalan Braga', 'Pasar Baru', 'Gudang Cemara'],
  },
  {
    name: 'Surabaya',
    country: 'ID',
    districts: [['Gubeng', -7.2756, 112.7508]],
    streets: ['Jalan Pemuda', 'Jalan Darmo', 'Gudang Perak'],
  },
  {
    name: 'Bangkok',
    country: 'TH',
    districts: [
      ['Bang Rak', 13.7291, 100.5252],
      ['Chatuchak', 13.8286, 100.5597],
      ['Lat Phrao', 13.8038, 100.6075],
      ['Khlong Toei', 13.7083, 100.5839],
      ['Phra Nakhon', 13.7563, 100.4989],
      ['Bang Na', 13.6681, 100.6053],
      ['Min Buri', 13.8139, 100.7312],
      ['Thon Buri', 13.7239, 100.4858],
    ],
    streets: [
      'Charoen Krung Road',
      'Soi Ari',
      'Talat Noi Market',
      'Rama IV Road',
      'Soi Thong Lo',
      'Sathon Road',
      'Ratchada Warehouse',
      'ตลาดสด',
      'ถนนสุขุมวิท',
    ],
  },
  {
    name: 'Chiang Mai',
    country: 'TH',
    districts: [['Mueang', 18.7883, 98.9853]],
    streets: ['Tha Phae Road', 'Nimman Road', 'Warorot Market'],
  },
  {
    name: 'Manila',
    country: 'PH',
    districts: [
      ['Binondo', 14.6006, 120.9745],
      ['Makati', 14.5547, 121.0244],
      ['Quezon City', 14.676, 121.0437],
      ['Pasig', 14.5764, 121.0851],
      ['Taguig', 14.5176, 121.0509],
      ['Caloocan', 14.6507, 120.9676],
      ['Parañaque', 14.4793, 121.0198],
      ['Marikina', 14.6507, 121.1029],
    ],
    streets: [
      'Rizal Avenue',
      'Mabini Street',
      'Bonifacio Street',
      'Sampaguita Street',
      'Public Market',
      'Luna Street',
      'Riverside Warehouse',
      'Del Pilar Street',
    ],
  },
  {
    name: 'Cebu City',
    country: 'PH',
    districts: [['Lahug', 10.3321, 123.8986]],
    streets: ['Osmeña Boulevard', 'Colon Street', 'Carbon Market'],
  },
  {
    name: 'Ho Chi Minh City',
    country: 'VN',
    districts: [
      ['District 1', 10.7757, 106.7004],
      ['District 3', 10.7844, 106.6844],
      ['District 5', 10.754, 106.6634],
      ['Binh Thanh', 10.8106, 106.7091],
      ['Thu Duc', 10.8494, 106.7537],
      ['Tan Binh', 10.8015, 106.6527],
      ['Go Vap', 10.8387, 106.6653],
    ],
    streets: [
      'Nguyen Hue Street',
      'Le Loi Street',
      'Tran Phu Street',
      'Ben Thanh Market',
      'Hai Ba Trung Street',
      'Ly Thuong Kiet Street',
      'Song Hong Warehouse',
    ],
  },
  {
    name: 'Hanoi',
    country: 'VN',
    districts: [['Hoan Kiem', 21.0285, 105.8542]],
    streets: ['Hang Bac Street', 'Trang Tien Street', 'Dong Xuan Market'],
  },
  // In the extended part of a service area.
  {
    name: 'Karawang',
    country: 'ID',
    districts: [['Telukjambe', -6.3386, 107.2907]],
    streets: ['Jalan Industri', 'Jalan Tuparev', 'Gudang Padi'],
  },
  {
    name: 'Ayutthaya',
    country: 'TH',
    districts: [['Bang Pa-in', 14.2279, 100.5757]],
    streets: ['Rojana Road', 'Hua Ro Market', 'Uthai Warehouse'],
  },
  {
    name: 'Tagaytay',
    country: 'PH',
    districts: [['Mendez Crossing', 14.1153, 120.9621]],
    streets: ['Aguinaldo Highway', 'Mahogany Market'],
  },
  {
    name: 'My Tho',
    country: 'VN',
    districts: [['Ward 1', 10.3541, 106.3654]],
    streets: ['Ap Bac Street', 'Hung Vuong Boulevard'],
  },
  // Reached by sea.
  {
    name: 'Makassar',
    country: 'ID',
    districts: [['Panakkukang', -5.1441, 119.4461]],
    streets: ['Jalan Boulevard', 'Jalan Pettarani', 'Pasar Terong'],
  },
  {
    name: 'Medan',
    country: 'ID',
    districts: [['Petisah', 3.5915, 98.6622]],
    streets: ['Jalan Gatot Subroto', 'Jalan Kesawan', 'Pasar Petisah'],
  },
  {
    name: 'Balikpapan',
    country: 'ID',
    districts: [['Klandasan', -1.2727, 116.8315]],
    streets: ['Jalan Sudirman', 'Jalan Ahmad Yani', 'Gudang Samudra'],
  },
];

/**
 * The short name differs from the long one just for countries, which pass their code.
 */
const component = (long_name: string, type: string, short_name = long_name): AddressComponent => ({
  long_name,
  short_name,
  types: [type],
});

/**
 * From the smallest part to the largest. Street addresses put number and route in front of these.
 */
const districtComponents = (district: string, city: string, country: MarketCode) => [
  component(district, 'sublocality'),
  component(city, 'locality'),
  component(MARKETS[country].country, 'country', country),
];

/** Addresses stand a few hundred metres around the middle of their district. */
const scatter = (index: number) => {
  // Steps of 2.4 radians, close to the golden angle, spread successive addresses around the middle
  // instead of lining them up.
  const angle = index * 2.4;
  // Runs through five distances from 0.002 to 0.0088 degrees, roughly 220 to 980 metres.
  const reach = 0.002 + (index % 5) * 0.0017;
  return { latitude: Math.sin(angle) * reach, longitude: Math.cos(angle) * reach };
};

/**
 * The id is made of the country, the city and the two positions, with blanks removed. The street
 * number has to stay the first component, because addressAt replaces it by position.
 */
const placesOf = ({ name: city, country, districts, streets }: City): Place[] =>
  districts.flatMap(([district, latitude, longitude], row) =>
    streets.map((street, column) => {
      // Counts through the whole city, so that two districts don't repeat the same pattern from
      // its start.
      const offset = scatter(row * streets.length + column);
      // Gives a number from 3 to 98: row 1 and column 2 make 7 + 22 = 29, so house 32.
      const number = String(3 + ((row * 7 + column * 11) % 96));
      return {
        place_id: `${country}-${city}-${row}-${column}`.replaceAll(' ', ''),
        name: `${street} ${number}, ${district}, ${city}`,
        country_code: country,
        latitude: latitude + offset.latitude,
        longitude: longitude + offset.longitude,
        address_components: [
          component(number, 'street_number'),
          component(street, 'route'),
          ...districtComponents(district, city, country),
        ],
      };
    }),
  );

export const PLACES: Place[] = CITIES.flatMap(placesOf);

export const placesIn = (market: MarketCode) =>
  PLACES.filter(({ country_code }) => country_code === market);

/** A district alone: too vague for a driver. */
const DISTRICTS: Place[] = CITIES.flatMap(({ name: city, country, districts }) =>
  districts.map(([district, latitude, longitude]) => ({
    place_id: `${country}-${city}-${district}`.replaceAll(' ', ''),
    name: `${district}, ${city}`,
    country_code: country,
    latitude,
    longitude,
    address_components: districtComponents(district, city, country),
  })),
);
/**
 * Districts come first, so a search lists them ahead of the addresses inside them.
 */
const KNOWN = [...DISTRICTS, ...PLACES];

/**
 * Splits at commas as well as blanks; the filter drops the empty pieces that blanks at either end
 * leave.
 */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);

/** Found by the beginning of any of their words; every word typed must be there. */
export const findPlaces = (text: string, countries: string[] = []) => {
  // Blank text gives no words, and `every` is true for an empty list, so each place in the wanted
  // countries is returned.
  const typed = wordsOf(text);
  // Market codes are in capitals, so 'id' is accepted like 'ID'. An empty list means no limit by
  // country.
  const wanted = countries.map((code) => code.toUpperCase());
  return KNOWN.filter(({ name, country_code }) => {
    if (wanted.length && !wanted.includes(country_code)) return false;
    const words = wordsOf(name);
    // The order of the words doesn't matter: 'men mel' finds the Jalan Melati address in Menteng.
    // A part from the middle of a word finds nothing.
    return typed.every((part) => words.some((word) => word.startsWith(part)));
  });
};

/**
 * The ids that addressAt makes up for points between houses are not in KNOWN and give undefined.
 */
export const placeById = (id: string) => KNOWN.find(({ place_id }) => place_id === id);

export const isServed = (place: Point) => areaAt(place) !== undefined;

export const nearestPlace = ({ latitude, longitude }: Point): Place => {
  // Squared degrees are enough to compare places; the real distance in kilometres is worked out
  // later, for the winner alone.
  const off = (place: Place) =>
    (place.latitude - latitude) ** 2 + (place.longitude - longitude) ** 2;
  // Of two equally near places the earlier one stays. There is no start value, so PLACES must not
  // be empty.
  return PLACES.reduce((best, place) => (off(place) < off(best) ? place : best));
};

/**
 * Measured to the nearest seeded address, not to the middle of a town.
 */
const KNOWN_KM = 50;
const SAME_HOUSE_KM = 0.05;

/** The address at a point. Far from every town there is none. */
export const addressAt = (point: Point): Place | undefined => {
  const near = nearestPlace(point);
  const distance = distanceKm(near, point);
  // Within 50 metres the seeded address itself is returned, with its own id and coordinates
  // instead of the point's.
  if (distance <= SAME_HOUSE_KM) return near;
  if (distance > KNOWN_KM) return;

  // Derived from the position, so the same point gets the same number again. One step is a
  // ten-thousandth of a degree, about 11 metres of latitude. At 13.73, 100.53 the sum gives
  // 1,142,600, whose remainder by 180 is 140, so the number is 141.
  const number = String(1 + (Math.round((point.latitude + point.longitude) * 10_000) % 180));
  // Drops the neighbour's street number, which is the first component, to put the new one in its
  // place.
  const [, ...components] = near.address_components;
  // Relies on the name being joined with a comma and a blank, the street and its number in front;
  // the digits at the end of that first part are replaced.
  const [street, ...rest] = near.name.split(', ');
  // The point is spread after the neighbour so that its own coordinates win, and the id and name
  // follow so that they can't be overridden by either.
  return {
    ...near,
    ...point,
    place_id: `${near.place_id}-${number}`,
    name: [street?.replace(/\d+$/, number), ...rest].join(', '),
    address_components: [component(number, 'street_number'), ...components],
  };
};
