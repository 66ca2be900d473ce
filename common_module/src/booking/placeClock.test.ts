/*
 * Runs placeClock both ways, from a moment to the local clock and back, for places that lie close
 * to the borders between time zones. A second table covers places that get no zone, where both
 * functions fall back to the clock of the device.
 */
import { momentAt, onClockAt } from './placeClock';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });

test.each([
  ['Jakarta', at(-6.21, 106.85), '15:00'],
  ['Banyuwangi, across the strait from Bali', at(-8.21, 114.37), '15:00'],
  ['Ketapang, where the ferry leaves', at(-8.143, 114.401), '15:00'],
  ['Gilimanuk, across the strait from Java', at(-8.162, 114.436), '16:00'],
  ['Kuala Kapuas, forty kilometres from Banjarmasin', at(-3.01, 114.39), '15:00'],
  ['Banjarmasin', at(-3.32, 114.59), '16:00'],
  ['Pontianak', at(-0.03, 109.33), '15:00'],
  ['Balikpapan', at(-1.27, 116.83), '16:00'],
  ['Makassar', at(-5.15, 119.43), '16:00'],
  ['Bitung', at(1.44, 125.18), '16:00'],
  ['Ternate', at(0.79, 127.38), '17:00'],
  ['Ambon', at(-3.69, 128.18), '17:00'],
])('%s has its own clock', (_, place, shown) => {
  // 08:00 UTC reads 15:00 at seven hours, 16:00 at eight and 17:00 at nine.
  const time = onClockAt(place, '2027-01-04T08:00:00Z');
  expect(time.format('HH:mm')).toBe(shown);
  expect(momentAt(place, `2027-01-04T${shown}:00`).valueOf()).toBe(time.valueOf());
});

// Missing coordinates become NaN, which fails each range check in zoneOf; the two real points lie
// outside its bounds.
test.each([null, {}, at(0, 0), at(51.5, 0.1)])('the phone’s clock stands in at %p', (place) => {
  const text = '2027-01-04T08:00:00';
  expect(momentAt(place, text).valueOf()).toBe(new Date(text).getTime());
  expect(onClockAt(place, new Date(text)).format('HH:mm')).toBe('08:00');
});
