// Drags the first of 15 stops to the end of the list while the map is shown, on a phone's screen and
// with the processor slowed four times. Counts from the lift to the release.
import { setTimeout as pause } from 'node:timers/promises';

const STOPS = 15;
/** Milliseconds that a frame may take. */
const LIMIT = 32;
/** The quietest one counts: the others tell of what else the machine was doing. */
const ROUNDS = 3;
/** The list scrolls a row further every 500 ms. */
const THROUGH_THE_LIST = STOPS * 500;

const stops = Array.from({ length: STOPS }, (_, index) => ({
  key: `location-picker-${index + 1}`,
  type: 'DROP_OFF',
  address: `Jalan Melati ${index + 1}, Jakarta`,
  latitude: -6.15 - 0.01 * index,
  longitude: 106.75 + 0.02 * (index % 5),
  addressComponents: [],
  countryCode: 'id',
}));

/** The stops in their first order. */
const fillList = async (page) => {
  await page.evaluate((payload) => {
    sandbox.dispatch({ type: 'firstStep/setLocationPickerList', payload });
  }, stops);
  // Until the map and the panel rest, and the list has shown its end.
  await pause(3000);
  await page.getByText('Jalan Melati 1,').scrollIntoViewIfNeeded();
  await pause(500);
};

const dragThroughList = async ({ page, session, mark }) => {
  const touch = (type, y) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 160, y }] : [] });
  const row = await page.getByText('Jalan Melati 1,').boundingBox();
  const list = await page.getByTestId('rcv_locations').boundingBox();
  const start = row.y + row.height / 2;
  const edge = list.y + list.height - 20;

  await touch('touchStart', start);
  await pause(150);
  await mark('from');
  await pause(350);
  // A finger waits for no answer.
  const move = async (y) => {
    touch('touchMove', y);
    await pause(16);
  };
  for (let y = start; y < edge; y += 2) await move(y);
  for (let moves = 0; moves < THROUGH_THE_LIST / 16; moves += 1) await move(edge + (moves % 3));
  await mark('to');
  await touch('touchEnd');
  await pause(1000);
};

const ensureMoved = async (page) => {
  const rows = page.getByTestId('rcv_locations').getByTestId('txt_location');
  const last = await rows.last().textContent();
  if (!last.startsWith('Jalan Melati 1,')) throw new Error(`${last} is last: nothing was dragged`);
};

export default async ({ open }) => {
  const phone = await open();
  await phone.page.getByTestId('tv_service_type').first().waitFor();
  const longest = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await fillList(phone.page);
    const { longestFrame } = await phone.work(() => dragThroughList(phone));
    await ensureMoved(phone.page);
    longest.push(longestFrame);
  }
  return {
    name: `Longest frame of a stop's drag through ${STOPS}`,
    value: Math.min(...longest),
    limit: LIMIT,
  };
};
