/**
 * Holds the rates, locale details and service areas of four markets, and answers questions of
 * price and distance from them. Prices start from a market's `rates` and are rounded to its own
 * step. Areas of all markets are flattened into one list, which is searched in order for the first
 * area whose full reach covers a point. Distances are in kilometres, while points are in degrees.
 */
export type MarketCode = 'ID' | 'TH' | 'PH' | 'VN';
export type Point = { latitude: number; longitude: number };

export type Area = Point & {
  id: number;
  name: string;
  country_code: MarketCode;
  /** How far from its centre the area is served, and how far beyond for an extra fee. */
  radiusKm: number;
  /**
   * Added to `radiusKm`, not measured from the centre: 40 and 30 reach 70 km.
   */
  extendedKm: number;
};

export type Market = {
  code: MarketCode;
  country: string;
  currency: string;
  /** Rate card of a small van; larger vehicles multiply it. */
  rates: { base: number; perKm: number; perStop: number; rounding: number };
  time_zone: string;
  language: 'id' | 'th' | 'en';
  dialCode: string;
  supportPhone: string;
  /**
   * The tuple type demands at least one area, so the first can be read without a check.
   */
  areas: [Area, ...Area[]];
};

const area = (
  id: number,
  name: string,
  country_code: MarketCode,
  latitude: number,
  longitude: number,
  radiusKm = 40,
): Area => ({
  id,
  name,
  country_code,
  latitude,
  longitude,
  radiusKm,
  extendedKm: 30,
});

export const MARKETS: Record<MarketCode, Market> = {
  ID: {
    code: 'ID',
    country: 'Indonesia',
    currency: 'Rp',
    rates: { base: 85_000, perKm: 4_500, perStop: 15_000, rounding: 1000 },
    time_zone: '+0700',
    language: 'id',
    dialCode: '+62',
    supportPhone: '+62 21 5550 0100',
    areas: [
      area(11, 'Jabodetabek', 'ID', -6.2088, 106.8456),
      area(12, 'Bandung', 'ID', -6.9175, 107.6191, 25),
    ],
  },
  TH: {
    code: 'TH',
    country: 'Thailand',
    currency: '฿',
    rates: { base: 280, perKm: 12, perStop: 40, rounding: 1 },
    time_zone: '+0700',
    language: 'th',
    dialCode: '+66',
    supportPhone: '+66 2 555 0100',
    areas: [area(21, 'Bangkok', 'TH', 13.7563, 100.5018)],
  },
  PH: {
    code: 'PH',
    country: 'Philippines',
    currency: '₱',
    rates: { base: 420, perKm: 22, perStop: 60, rounding: 1 },
    time_zone: '+0800',
    language: 'en',
    dialCode: '+63',
    supportPhone: '+63 2 5550 0100',
    areas: [area(31, 'Metro Manila', 'PH', 14.5995, 120.9842)],
  },
  VN: {
    code: 'VN',
    country: 'Vietnam',
    currency: '₫',
    rates: { base: 130_000, perKm: 9_000, perStop: 25_000, rounding: 1000 },
    time_zone: '+0700',
    language: 'en',
    dialCode: '+84',
    supportPhone: '+84 28 5550 0100',
    areas: [area(41, 'Ho Chi Minh City', 'VN', 10.7769, 106.7009)],
  },
};

/** A share of what a small van costs without a kilometre, as the market rounds it. */
export const shareOf = (market: MarketCode, share: number) => {
  const { base, rounding } = MARKETS[market].rates;
  // Rounds to the nearest whole step. A quarter of the ID base is 21,250, which becomes 21,000;
  // for VN 32,500 lies halfway and goes up to 33,000.
  return Math.round((base * share) / rounding) * rounding;
};

/**
 * Order decides where reaches overlap. Jabodetabek reaches 70 km and Bandung 55 km, but their
 * centres are only about 116 km apart, so a point within both goes to Jabodetabek, which is listed
 * first.
 */
export const AREAS = Object.values(MARKETS).flatMap(({ areas }) => areas);

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

export const distanceKm = (from: Point, to: Point) => {
  // Halved because the haversine formula squares the sine of half the angle.
  const latitude = toRadians(to.latitude - from.latitude) / 2;
  const longitude = toRadians(to.longitude - from.longitude) / 2;
  const chord =
    Math.sin(latitude) ** 2 +
    Math.cos(toRadians(from.latitude)) *
      Math.cos(toRadians(to.latitude)) *
      Math.sin(longitude) ** 2;
  // The factor is the Earth's diameter in kilometres, which already includes the formula's
  // doubling of the radius.
  return 12_742 * Math.asin(Math.sqrt(chord));
};

/** The area that serves a point, also when the point lies in its extended part. */
export const areaAt = (point: Point) =>
  AREAS.find((area) => distanceKm(area, point) <= area.radiusKm + area.extendedKm);

/**
 * Tests only the inner limit, so a point beyond the whole reach also gives true. A point exactly
 * on the radius is not extended.
 */
export const isExtended = (area: Area, point: Point) => distanceKm(area, point) > area.radiusKm;
