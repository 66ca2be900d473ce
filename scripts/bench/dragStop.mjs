// Drags the first of 15 stops to the end of the list while the map is shown, on a phone's screen and
// with the processor slowed four times.
import { randomUUID } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';

const STOPS = 15;
/** Milliseconds that a frame may take. */
const LIMIT = 32;
/** Before a held row is lifted. */
const HOLD = 150;
/** The list scrolls a row further in 500 ms. */
const THROUGH_THE_LIST = STOPS * 550;

const openList = async (page, address) => {
  const url = new URL(address);
  url.searchParams.set('frontPage', '0');
  url.searchParams.set('world', randomUUID());
  await page.goto(url.href, { timeout: 120_000 });
  await page.getByTestId('tv_service_type').first().waitFor();
  await page.evaluate((count) => {
    const payload = Array.from({ length: count }, (_, index) => ({
      key: `location-picker-${index + 1}`,
      type: 'DROP_OFF',
      address: `Jalan Melati ${index + 1}, Jakarta`,
      latitude: -6.15 - 0.01 * index,
      longitude: 106.75 + 0.02 * (index % 5),
      addressComponents: [],
      countryCode: 'id',
    }));
    sandbox.dispatch({ type: 'firstStep/setLocationPickerList', payload });
  }, STOPS);
  await page.getByText(`Jalan Melati ${STOPS}`).waitFor();
  // Until the map and the panel rest, and the list has shown its new end.
  await pause(3000);
  await page.getByText('Jalan Melati 1,').scrollIntoViewIfNeeded();
  await pause(500);
};

const drag = async (page, phone) => {
  const touch = (type, y) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 160, y }] : [] });
  const mark = (name) => page.evaluate((given) => void performance.mark(given), name);
  const row = await page.getByText('Jalan Melati 1,').boundingBox();
  const list = await page.getByTestId('rcv_locations').boundingBox();
  const start = row.y + row.height / 2;
  const edge = list.y + list.height - 20;

  await touch('touchStart', start);
  await pause(HOLD);
  await mark('drag');
  await pause(100);
  for (let y = start; y < edge; y += 4) {
    await touch('touchMove', y);
    await pause(12);
  }
  const end = Date.now() + THROUGH_THE_LIST;
  for (let move = 0; Date.now() < end; move += 1) {
    await touch('touchMove', edge + (move % 2));
    await pause(12);
  }
  await touch('touchEnd');
  await pause(500);
  await mark('rest');
};

const CATEGORIES = [
  'devtools.timeline',
  'disabled-by-default-devtools.timeline',
  'blink.user_timing',
];

/** What the browser has done meanwhile. */
const record = async (phone, task) => {
  const events = [];
  phone.on('Tracing.dataCollected', ({ value }) => events.push(...value));
  const complete = new Promise((done) => phone.once('Tracing.tracingComplete', done));
  await phone.send('Tracing.start', { traceConfig: { includedCategories: CATEGORIES } });
  await task();
  await phone.send('Tracing.end');
  await complete;
  return events.sort((one, other) => one.ts - other.ts);
};

/**
 * Milliseconds that the app has worked for each frame between the two marks. Counted as processor
 * time: what else runs on this machine doesn't matter.
 */
const getFrames = (events) => {
  const from = events.find(({ name }) => name === 'drag');
  const to = events.find(({ name }) => name === 'rest');
  const frames = [];
  for (const { pid, tid, ts, name, tdur = 0 } of events) {
    if (pid !== from.pid || tid !== from.tid || ts < from.ts || ts > to.ts) continue;
    if (name === 'BeginMainThreadFrame') frames.push(0);
    if (name === 'RunTask' && frames.length) frames[frames.length - 1] += tdur / 1000;
  }
  return frames.sort((one, other) => one - other);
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
    await openList(page, address);
    await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const frames = getFrames(await record(phone, () => drag(page, phone)));
    const order = await page.evaluate(() => {
      const texts = [...document.querySelectorAll('[data-testid=txt_location]')];
      return texts.map(({ textContent }) => textContent);
    });
    if (!order.at(-1).includes('Melati 1,')) throw new Error(`${await page.screenshot({path:'/tmp/bf.png'})&&''}The stop wasn't moved: ${order}`);
    return {
      name: `Dragging a stop through ${STOPS}: longest of ${frames.length} frames`,
      milliseconds: frames.at(-1),
      limit: LIMIT,
      usual: frames[frames.length >> 1],
    };
  } finally {
    await context.close();
  }
};
