import { MARKETS, type MarketCode } from '../markets';
import { type Driver, driversIn } from '../people';

/** The first is a fleet, the last is nobody's favourite. */
const NAMES: Record<MarketCode, string> = {
  ID: 'Armada Sentosa,Bambang Irawan,Eko Saputra,Fajar Maulana,Gunawan Halim,Hendra Setiawan,Iwan Firmansyah,Kurnia Adi,Lukman Hakim,Slamet Riyadi',
  TH: 'Chao Phraya Fleet,Boonchu Kaewdee,Chatri Wongsa,Decha Manee,Manop Suksan,Niran Petchara,Sakda Yindee,Thawee Khamla,Udom Sangthong,Surin Intara',
  PH: 'Luzon Movers,Arnel Ramos,Benjie Flores,Crisanto Diaz,Danilo Aquino,Gilbert Torres,Isko Navarro,Jomar Castillo,Lito Domingo,Teodoro Lim',
  VN: 'Song Han Fleet,Binh Dang,Cuong Bui,Hai Do,Khoa Ngo,Long Duong,Nam Ly,Phuc Ho,Quang Vu,Thanh Dinh',
};

const namedDrivers = (market: MarketCode, names: string, first: number): Driver[] => {
  const model = driversIn(market)[0] as Driver;
  return names.split(',').map((name, index) => ({
    ...model,
    id: model.id + first + index,
    name,
    phone: `${model.phone.slice(0, -2)}${first + index}`,
    plate_number: model.plate_number.replace('11', String(first + 40 + index)),
  }));
};

/** Enough of them that a list of favourites has a second page. */
export const FURTHER_DRIVERS: Driver[] = Object.values(MARKETS).flatMap(({ code }) =>
  namedDrivers(code, NAMES[code], 20),
);

/** The drivers of a market with whom something is the matter, and one with whom nothing is. */
export const driversOf = (market: MarketCode) => {
  const [free, busy, unfit] = driversIn(market) as [Driver, Driver, Driver];
  const further = FURTHER_DRIVERS.filter(({ country_code }) => country_code === market);
  const [fleet, stranger] = [further[0], further.at(-1)] as [Driver, Driver];
  const others = [...driversIn(market).slice(3), ...further.slice(1, -1)];
  return { free, busy, unfit, fleet, stranger, others };
};

/** In the order of `formerDriversOf`. */
const FORMER_NAMES: Record<MarketCode, string> = {
  ID: 'Yusuf Ramadhan,Tono Wibowo,Mitra Angkut,Rudi Hartono,Umar Bakri,Vino Permana,Zainal Abidin',
  TH: 'Yuthana Srisuk,Tawan Meechai,Lanna Haulage,Rangsan Pinkaew,Ukrit Somboon,Virat Chaidee,Wanchai Ruangsri',
  PH: 'Yulo Santiago,Tomas Villar,Visayas Haulers,Rico Salazar,Ulysses Go,Vic Manalo,Zaldy Ocampo',
  VN: 'Yen Truong,Toan Mai,Mekong Haulage,Sang Luu,Uy Cao,Vinh Ta,Xuan Trinh',
};

/** Drivers of earlier bookings, whom nobody has made a favourite. */
export const FORMER_DRIVERS: Driver[] = Object.values(MARKETS).flatMap(({ code }) =>
  namedDrivers(code, FORMER_NAMES[code], 40),
);

export const formerDriversOf = (market: MarketCode) => {
  const [online, offline, fleet, suspended, resigned, ...banned] = FORMER_DRIVERS.filter(
    ({ country_code }) => country_code === market,
  ) as [Driver, Driver, Driver, Driver, Driver, Driver, Driver];
  return { online, offline, fleet, suspended, resigned, banned };
};

export const approvalOf = ({ id, country_code }: Driver) => {
  const { suspended, resigned } = formerDriversOf(country_code);
  return { [suspended.id]: 'suspend', [resigned.id]: 'inactive' }[id] ?? 'approved';
};

/** Whether a driver without a booking has his app open. */
export const isWaiting = (driver: Driver) =>
  approvalOf(driver) === 'approved' &&
  driver.id !== formerDriversOf(driver.country_code).offline.id &&
  driver.id !== driversOf(driver.country_code).busy.id;

export const referralCodeOf = ({ id, name }: Driver) => `${name.split(' ')[0]?.toLowerCase()}${id}`;

export const fleetIdOf = (driver: Driver) =>
  [driversOf, formerDriversOf].some((of) => of(driver.country_code).fleet.id === driver.id)
    ? driver.id - 6000
    : null;

/** What a driver lacks for any booking. */
export const shortcomingsOf = (driver: Driver) =>
  driversOf(driver.country_code).unfit.id === driver.id
    ? ['Helper', 'Thermal cover', 'Speaks English', 'Document return']
    : [];

const HOUR = 3600;

/** The busy driver is taken for four hours from the last full one, and again tomorrow. Seconds. */
export const busyTimesOf = (driver: Driver, now: number): [start: number, end: number][] => {
  if (driversOf(driver.country_code).busy.id !== driver.id) return [];
  const hour = Math.floor(now / HOUR) * HOUR;
  return [
    [hour + 26 * HOUR, hour + 30 * HOUR],
    [hour, hour + 4 * HOUR],
  ];
};
