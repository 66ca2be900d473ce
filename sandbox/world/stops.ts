import { aBooking, type Stop } from './bookings';
import type { MarketCode } from './markets';
import { placesIn } from './places';

/** A route with one stop for each record of changes: `aRoute([{ arrived_at: 1 }, {}, {}])`. */
export const aRoute = (changes: Partial<Stop>[], market: MarketCode = 'ID'): Stop[] => {
  const { locations } = aBooking({ market, places: placesIn(market).slice(0, changes.length) });
  return locations.map((stop, index) => ({ ...stop, ...changes[index] }));
};
