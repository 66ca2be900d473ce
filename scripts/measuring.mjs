// What a file of scripts/bench/ measures with. Such a file is found by itself, and gives one row or
// several:
//
//   export default async ({ open }) => {
//     const { page, work } = await open({ market: 'ID' });
//     await fillStepOne(page);
//     const { total } = await work(() => next(page));
//     return { name: 'Next', value: total, limit: 100 };      // `unit` is ms unless said
//   };
//
// `openInterpreted` is `open` in a browser that makes no machine code, as the phones' engine makes
// none. In an ordinary one that code is in the heap, and makes it a quarter bigger in time.
import { randomUUID } from 'node:crypto';

/** A phone's processor is that many times slower. */
export const SLOWER = 4;

const CATEGORIES = [
  'devtools.timeline',
  'disabled-by-default-devtools.timeline',
  'disabled-by-default-devtools.timeline.frame',
  'blink.user_timing',
];

/** What the browser has done meanwhile. */
const record = async (session, task) => {
  const events = [];
  const keep = ({ value }) => events.push(...value);
  session.on('Tracing.dataCollected', keep);
  const complete = new Promise((done) => session.once('Tracing.tracingComplete', done));
  await session.send('Tracing.start', { traceConfig: { includedCategories: CATEGORIES } });
  await task();
  await session.send('Tracing.end');
  await complete;
  session.off('Tracing.dataCollected', keep);
  return events.sort((one, other) => one.ts - other.ts);
};

const SCRIPT = ['FunctionCall', 'RunMicrotasks'];

/** Milliseconds of processor time that the page has spent on each frame between the marks. */
const getFrames = (events, counted = ['RunTask']) => {
  const from = events.findLast(({ name }) => name === 'from');
  const to = events.find(({ name }) => name === 'to');
  const frames = [0];
  let countedUntil = 0;
  for (const { pid, tid, ts, name, dur = 0, tdur = 0 } of events) {
    if (pid !== from.pid || tid !== from.tid || ts < from.ts || ts > to.ts) continue;
    if (name === 'BeginMainThreadFrame') frames.push(0);
    if (!counted.includes(name) || ts < countedUntil) continue;
    frames[frames.length - 1] += tdur / 1000;
    countedUntil = ts + dur;
  }
  return frames;
};

/** The app on a phone's screen, in a world of its own. `choices` are those of the page's address. */
export const openPhone = async ({ browser, address, isDev }, choices = {}) => {
  const context = await browser.newContext({
    viewport: { width: 375, height: 667 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    timezoneId: 'Asia/Jakarta',
  });
  // A file that is saved meanwhile must not reload the page.
  if (isDev) await context.routeWebSocket(/\/(hot|message)\b/, () => {});
  const page = await context.newPage();
  const session = await context.newCDPSession(page);

  const url = new URL(address);
  for (const [key, value] of Object.entries({ world: randomUUID(), frontPage: 0, ...choices })) {
    url.searchParams.set(key, typeof value === 'object' ? JSON.stringify(value) : value);
  }
  await page.goto(url.href, { timeout: 120_000 });
  await page.waitForFunction(() => 'sandbox' in window && sandbox.host.isHeard());

  const slow = (rate) => session.send('Emulation.setCPUThrottlingRate', { rate });
  const mark = (name) => page.evaluate((given) => void performance.mark(given), name);
  const drawn = () =>
    page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));

  return {
    page,
    session,
    /** Inside `work`, 'from' and 'to' narrow what is counted. */
    mark,
    /** The slowed processor's milliseconds for a task, until its result is drawn. */
    work: async (task) => {
      await slow(SLOWER);
      const events = await record(session, async () => {
        await mark('from');
        await task();
        await drawn();
        await mark('to');
      });
      await slow(1);
      const frames = getFrames(events);
      return {
        total: frames.reduce((sum, one) => sum + one),
        longestFrame: Math.max(...frames),
        longestScript: Math.max(...getFrames(events, SCRIPT)),
      };
    },
    /** Megabytes in the whole heap. For growth, open the page with `openInterpreted`. */
    heap: async () => {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
    },
  };
};
