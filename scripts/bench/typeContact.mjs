// Types into the contacts of a step three with 15 stops, and counts from a key to its letter.
import { setTimeout as pause } from 'node:timers/promises';
import { contact, nextToStepThree } from '../../e2e/booking.ts';
import { chooseTime, chooseVehicle, next, STEP_ONE, stepTwo } from '../../e2e/steps.ts';
import { distanceKm, MARKETS } from '../../sandbox/world/markets.ts';
import { PLACES } from '../../sandbox/world/places.ts';
import { median } from '../tools.mjs';

const STOPS = 15;
const LIMIT = 100;
/** One round for each key. The middle one counts: the others tell of what else the machine did. */
const KEYS = { name: 'Rinas', phone: '81234' };

const dropOffs = PLACES.filter((place) => distanceKm(MARKETS.ID.areas[0], place) < 20)
  .slice(1, STOPS)
  .map((place, index) => ({
    key: `location-picker-${index + 1}`,
    type: 'DROP_OFF',
    address: place.name,
    latitude: place.latitude,
    longitude: place.longitude,
    addressComponents: place.address_components,
    countryCode: place.country_code,
  }));

export default async ({ open }) => {
  const { page, work } = await open(STEP_ONE);
  await chooseVehicle(page);
  await chooseTime(page, 'schedule');
  await page.evaluate((payload) => {
    sandbox.dispatch({ type: 'firstStep/setLocationPickerList', payload });
  }, dropOffs);
  await next(page);
  await stepTwo(page).waitFor();
  await nextToStepThree(page);

  const rows = [];
  for (const [kind, keys] of Object.entries(KEYS)) {
    const field = contact(page, STOPS - 1)[kind];
    await field.click();
    await pause(1000);
    const times = [];
    for (const key of keys) times.push((await work(() => page.keyboard.press(key))).total);
    if ((await field.inputValue()) !== keys) throw new Error(`The ${kind} was not typed`);
    rows.push({
      name: `From a key in a contact's ${kind} among ${STOPS} stops to its letter`,
      value: median(times),
      limit: LIMIT,
    });
  }
  return rows;
};
