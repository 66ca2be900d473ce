/*
 * Holds the places and shapes that the drawn map is made of: towns, districts, countries,
 * highways, rivers and lakes. Towns come from two sources, the cities of the app's world and a
 * fixed list, and are merged into one form. Highways are written as town names and resolved
 * against that merged list, so it has to be built before them. Rivers and lakes are flat lists of
 * numbers, latitude first, which are paired up and smoothed when the ground is drawn.
 */
import { CITIES } from '../world/places';

/** `reach`: how far the streets go, in km. */
export type Town = { name: string; latitude: number; longitude: number; reach: number };

/**
 * The short form in which towns are listed. A row without a reach gets 5 km when TOWNS is built.
 */
type Row = [name: string, latitude: number, longitude: number, reach?: number];

/** Streets reach farther where customers book. */
const REACH: Record<string, number> = {
  Jakarta: 34,
  Bangkok: 32,
  Manila: 26,
  'Ho Chi Minh City': 26,
  Hanoi: 18,
  Surabaya: 18,
  Bandung: 15,
};

/** Where a city's streets begin. */
const CENTRES: Record<string, [number, number]> = {
  Jakarta: [-6.2, 106.83],
  Bangkok: [13.752, 100.53],
  Manila: [14.59, 121.0],
  'Ho Chi Minh City': [10.78, 106.69],
};

/**
 * Cities that have districts to book in. The name must match the keys of CENTRES and REACH
 * exactly; a city missing from REACH gets 10 km, twice the default of the other towns.
 */
const served = CITIES.map(({ name, districts: [first] }): Row => {
  // Without an entry in CENTRES the city's streets begin at its first district, so reordering the
  // districts of such a city would move its whole street grid.
  const [latitude, longitude] = CENTRES[name] ?? [first?.[1] ?? 0, first?.[2] ?? 0];
  return [name, latitude, longitude, REACH[name] ?? 10];
});

/**
 * Towns that are here for the map alone. A town on a highway must be spelled as it is there,
 * because the stops are looked up by name and one that isn't found is dropped silently: the
 * highway then runs straight on to the next stop.
 */
const others: Row[] = [
  ['Serang', -6.12, 106.15],
  ['Bogor', -6.596, 106.797, 9],
  ['Sukabumi', -6.92, 106.927],
  ['Cirebon', -6.732, 108.552],
  ['Tegal', -6.87, 109.125],
  ['Semarang', -6.99, 110.42, 9],
  ['Yogyakarta', -7.797, 110.37, 8],
  ['Surakarta', -7.57, 110.82],
  ['Madiun', -7.63, 111.52],
  ['Malang', -7.98, 112.63],
  ['Denpasar', -8.65, 115.216],
  ['Medan', 3.59, 98.67, 10],
  ['Pekanbaru', 0.53, 101.45],
  ['Palembang', -2.98, 104.76],
  ['Bandar Lampung', -5.43, 105.26],
  ['Pontianak', -0.03, 109.33],
  ['Balikpapan', -1.24, 116.85],
  ['Makassar', -5.14, 119.43],
  ['Nakhon Sawan', 15.7, 100.12],
  ['Phitsanulok', 16.82, 100.26],
  ['Lampang', 18.29, 99.49],
  ['Nakhon Ratchasima', 14.97, 102.1],
  ['Khon Kaen', 16.44, 102.83],
  ['Udon Thani', 17.41, 102.79],
  ['Ubon Ratchathani', 15.24, 104.85],
  ['Pattaya', 12.93, 100.89],
  ['Rayong', 12.68, 101.28],
  ['Hua Hin', 12.57, 99.95],
  ['Chumphon', 10.49, 99.18],
  ['Surat Thani', 9.13, 99.33],
  ['Phuket', 7.89, 98.39],
  ['Hat Yai', 7.01, 100.47],
  ['Laoag', 18.2, 120.59],
  ['Baguio', 16.41, 120.6],
  ['Angeles', 15.145, 120.59],
  ['Tuguegarao', 17.61, 121.73],
  ['Batangas', 13.76, 121.06],
  ['Lucena', 13.94, 121.61],
  ['Naga', 13.62, 123.18],
  ['Legazpi', 13.14, 123.74],
  ['Iloilo City', 10.72, 122.56],
  ['Bacolod', 10.67, 122.95],
  ['Tacloban', 11.24, 125.0],
  ['Cagayan de Oro', 8.48, 124.65],
  ['Davao City', 7.07, 125.61, 9],
  ['Zamboanga', 6.92, 122.08],
  ['Can Tho', 10.04, 105.78],
  ['Vung Tau', 10.36, 107.08],
  ['Phan Thiet', 10.93, 108.1],
  ['Da Lat', 11.94, 108.44],
  ['Nha Trang', 12.24, 109.19],
  ['Quy Nhon', 13.77, 109.22],
  ['Da Nang', 16.06, 108.21],
  ['Hue', 16.46, 107.59],
  ['Vinh', 18.68, 105.68],
  ['Thanh Hoa', 19.81, 105.78],
  ['Hai Phong', 20.86, 106.68],
  ['Lao Cai', 22.48, 103.97],
  ['Phnom Penh', 11.56, 104.92, 9],
  ['Vientiane', 17.97, 102.61],
  ['Kuala Lumpur', 3.14, 101.69, 12],
  ['Singapore', 1.33, 103.83, 12],
];

/**
 * The name is more than a label: it seeds the town's street pattern, and its length shapes the
 * outline, so renaming a town redraws it. The reach also decides about the label: above 15 km a
 * town is shown as a city and from farther away, so Jakarta with 34 is one and Bandung with
 * exactly 15 isn't. Should a name occur twice, highways go to the first, which is the served city.
 */
export const TOWNS = [...served, ...others].map(
  ([name, latitude, longitude, reach = 5]): Town => ({ name, latitude, longitude, reach }),
);

/**
 * All districts of all cities in one list, without their city. They serve as labels only and get
 * no streets or outline of their own; a city with no districts adds nothing.
 */
export const DISTRICTS = CITIES.flatMap(({ districts }) =>
  districts.map(([name, latitude, longitude]) => ({ name, latitude, longitude })),
);

/**
 * The coordinates only say where the name is written. No border or area is drawn from them, so a
 * name can be moved freely to keep it clear of others.
 */
export const COUNTRIES = [
  { name: 'Indonesia', latitude: -1.2, longitude: 113.6 },
  { name: 'Thailand', latitude: 15.9, longitude: 101.3 },
  { name: 'Philippines', latitude: 12.4, longitude: 122.9 },
  { name: 'Vietnam', latitude: 14.6, longitude: 108.2 },
  { name: 'Malaysia', latitude: 3.9, longitude: 102.3 },
  { name: 'Cambodia', latitude: 12.7, longitude: 104.9 },
  { name: 'Laos', latitude: 19.4, longitude: 102.6 },
];

/** Highways, from town to town. */
export const HIGHWAYS = [
  'Serang, Jakarta, Cirebon, Tegal, Semarang, Surakarta, Madiun, Surabaya, Malang',
  'Jakarta, Bogor, Sukabumi, Bandung, Cirebon',
  'Jakarta, Bandung',
  'Tegal, Yogyakarta, Surakarta',
  'Medan, Pekanbaru, Palembang, Bandar Lampung',
  'Bangkok, Nakhon Sawan, Phitsanulok, Lampang, Chiang Mai',
  'Bangkok, Nakhon Ratchasima, Khon Kaen, Udon Thani, Vientiane',
  'Nakhon Ratchasima, Ubon Ratchathani',
  'Bangkok, Pattaya, Rayong',
  'Bangkok, Hua Hin, Chumphon, Surat Thani, Hat Yai',
  'Surat Thani, Phuket',
  'Hat Yai, Kuala Lumpur, Singapore',
  'Manila, Angeles, Baguio, Laoag',
  'Angeles, Tuguegarao',
  'Manila, Batangas',
  'Manila, Lucena, Naga, Legazpi',
  'Cagayan de Oro, Davao City',
  'Ho Chi Minh City, Phan Thiet, Nha Trang, Quy Nhon, Da Nang, Hue, Vinh, Thanh Hoa, Hanoi, Hai Phong',
  'Ho Chi Minh City, Da Lat, Nha Trang',
  'Ho Chi Minh City, Vung Tau',
  'Ho Chi Minh City, Can Tho',
  'Ho Chi Minh City, Phnom Penh, Bangkok',
  'Hanoi, Lao Cai',
].map((towns) =>
  towns.split(', ').flatMap((name) => TOWNS.find((town) => town.name === name) ?? []),
);

/** A river is so wide at its mouth, in metres; latitude and longitude follow each other. */
export const RIVERS: { width: number; course: number[] }[] = [
  {
    width: 320, // Chao Phraya
    course: [
      15.7, 100.13, 15.2, 100.19, 14.6, 100.42, 14.3, 100.56, 14.1, 100.55, 13.98, 100.53, 13.9,
      100.49, 13.84, 100.49, 13.81, 100.515, 13.775, 100.5, 13.75, 100.487, 13.728, 100.505, 13.71,
      100.51, 13.685, 100.505, 13.682, 100.535, 13.705, 100.56, 13.698, 100.585, 13.672, 100.575,
      13.655, 100.545, 13.63, 100.55, 13.605, 100.59, 13.56, 100.585, 13.48, 100.59,
    ],
  },
  {
    width: 260, // Saigon
    course: [
      11.3, 106.35, 11.1, 106.55, 10.98, 106.64, 10.9, 106.69, 10.86, 106.72, 10.825, 106.725,
      10.81, 106.75, 10.79, 106.735, 10.785, 106.712, 10.768, 106.708, 10.757, 106.735, 10.745,
      106.765, 10.7, 106.765, 10.66, 106.79, 10.58, 106.8, 10.45, 106.87, 10.38, 106.95,
    ],
  },
  {
    width: 110, // Pasig
    course: [
      14.594, 120.95, 14.596, 120.975, 14.594, 120.99, 14.6, 121.008, 14.587, 121.015, 14.568,
      121.03, 14.567, 121.05, 14.556, 121.07, 14.535, 121.09, 14.52, 121.12,
    ],
  },
  {
    width: 70, // Ciliwung
    course: [
      -6.6, 106.82, -6.48, 106.81, -6.39, 106.83, -6.32, 106.845, -6.27, 106.862, -6.235, 106.866,
      -6.212, 106.85, -6.185, 106.842, -6.16, 106.832, -6.13, 106.828, -6.09, 106.825,
    ],
  },
  {
    width: 700, // Red River
    course: [
      22.48, 103.97, 21.7, 104.9, 21.3, 105.4, 21.14, 105.62, 21.11, 105.8, 21.06, 105.85, 21.03,
      105.868, 20.98, 105.9, 20.85, 105.92, 20.65, 106.05, 20.42, 106.25, 20.25, 106.6,
    ],
  },
  {
    width: 900, // Mekong
    course: [
      21.8, 101.2, 20.35, 100.1, 20.1, 100.6, 19.9, 102.1, 18.2, 101.4, 17.95, 102.6, 18.3, 103.8,
      17.4, 104.78, 16.3, 105.0, 15.4, 105.55, 14.1, 105.85, 13.4, 105.95, 12.4, 106.0, 11.95,
      105.3, 11.56, 104.95, 10.9, 105.2, 10.3, 105.7, 10.05, 106.3, 9.85, 106.7,
    ],
  },
  {
    width: 90,
    course: [19.4, 98.97, 18.95, 98.98, 18.79, 99.005, 18.65, 98.97, 18.3, 98.7, 17.2, 99.05],
  },
  { width: 80, course: [-7.5, 112.45, -7.4, 112.6, -7.33, 112.71, -7.27, 112.742, -7.2, 112.73] },
];

/**
 * Each lake is its shore as one ring of points, with latitude and longitude in turn. The first
 * point isn't repeated at the end, since the drawing code adds it to close the ring. The points
 * must follow each other around the lake, because the curve joins them in this order; Taal, for
 * example, is six points from twelve numbers.
 */
export const LAKES: number[][] = [
  // Laguna de Bay
  [
    14.53, 121.13, 14.5, 121.2, 14.42, 121.22, 14.36, 121.3, 14.42, 121.42, 14.3, 121.45, 14.22,
    121.3, 14.22, 121.18, 14.33, 121.08, 14.42, 121.06, 14.49, 121.07,
  ],
  // Taal
  [14.09, 121.0, 14.04, 121.07, 13.96, 121.05, 13.93, 120.98, 13.98, 120.92, 14.06, 120.94],
  // Tonle Sap
  [
    13.25, 103.75, 13.05, 104.1, 12.75, 104.4, 12.5, 104.45, 12.6, 104.15, 12.9, 103.75, 13.1,
    103.55,
  ],
  // Toba
  [2.95, 98.6, 2.8, 98.85, 2.5, 99.1, 2.35, 98.95, 2.5, 98.75, 2.75, 98.55],
];
