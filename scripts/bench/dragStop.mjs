// Drags the first of 15 stops to the end of the list while the map is shown, on a phone's screen and
// with the processor slowed four times. Counts from the lift to the release.
import { randomUUID } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';

const STOPS = 15;
/** Milliseconds that a frame may take. */
const LIMIT = 32;
const SLOWER = 4;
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

const openFirstStep = async (page, address) => {
  const url = new URL(address);
  url.searchParams.set('frontPage', '0');
  url.searchParams.set('world', randomUUID());
  await page.goto(url.href, { timeout: 120_000 });
  await page.getByTestId('tv_service_type').first().waitFor();
};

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

const dragThroughList = async (page, phone) => {
  const touch = (type, y) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 160, y }] : [] });
  const mark = (name) => page.evaluate((given) => void performance.mark(given), name);
  const row = await page.getByText('Jalan Melati 1,').boundingBox();
  const list = await page.getByTestId('rcv_locations').boundingBox();
  const start = row.y + row.height / 2;
  const edge = list.y + list.height - 20;

  await touch('touchStart', start);
  await pause(150);
  await mark('lift');
  await pause(350);
  // A finger waits for no answer.
  const move = async (y) => {
    touch('touchMove', y);
    await pause(16);
  };
  for (let y = start; y < edge; y += 2) await move(y);
  for (let moves = 0; moves < THROUGH_THE_LIST / 16; moves += 1) await move(edge + (moves % 3));
  await mark('release');
  await touch('touchEnd');
  await pause(1000);
};

const CATEGORIES = [
  'devtools.timeline',
  'disabled-by-default-devtools.timeline',
  'disabled-by-default-devtools.timeline.frame',
  'blink.user_timing',
];

/** What the browser has done meanwhile. */
const record = async (phone, task) => {
  const events = [];
  const keep = ({ value }) => events.push(...value);
  phone.on('Tracing.dataCollected', keep);
  const complete = new Promise((done) => phone.once('Tracing.tracingComplete', done));
  await phone.send('Tracing.start', { traceConfig: { includedCategories: CATEGORIES } });
  await task();
  await phone.send('Tracing.end');
  await complete;
  phone.off('Tracing.dataCollected', keep);
  return events.sort((one, other) => one.ts - other.ts);
};

/** Milliseconds of processor time that the app has spent on each frame, the longest first. */
const getFrames = (events) => {
  const from = events.find(({ name }) => name === 'lift');
  const to = events.find(({ name }) => name === 'release');
  const frames = [];
  for (const { pid, tid, ts, name, tdur = 0 } of events) {
    if (pid !== from.pid || tid !== from.tid || ts < from.ts || ts > to.ts) continue;
    if (name === 'BeginMainThreadFrame') frames.push(0);
    if (name === 'RunTask' && frames.length) frames[frames.length - 1] += tdur / 1000;
  }
  return frames.sort((one, other) => other - one);
};

const ensureMoved = async (page) => {
  const rows = page.getByTestId('rcv_locations').getByTestId('txt_location');
  const last = await rows.last().textContent();
  if (!last.startsWith('Jalan Melati 1,')) throw new Error(`${last} is last: nothing was dragged`);
};

export default async ({ browser, address }) => {
  const context = await browser.newContext({
    viewport: { width: 375, height: 667 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  try {
    const page = await context.newPage();
    const phone = await context.newCDPSession(page);
    await openFirstStep(page, address);
    const longest = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      await phone.send('Emulation.setCPUThrottlingRate', { rate: 1 });
      await fillList(page);
      await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
      const frames = getFrames(await record(phone, () => dragThroughList(page, phone)));
      await ensureMoved(page);
      longest.push(frames[0]);
    }
    return {
      name: `Longest frame of a stop's drag through ${STOPS}`,
      milliseconds: Math.min(...longest),
      limit: LIMIT,
    };
  } finally {
    await context.close();
  }
};
