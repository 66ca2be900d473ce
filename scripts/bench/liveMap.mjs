// Follows a driver on the live map: what one position costs, and whether many positions, or many
// visits to the booking, leave anything behind.
import { setTimeout as pause } from 'node:timers/promises';
import { control, goBack, openDetail, openLiveMap, tap } from '../../e2e/steps.ts';
import { recordOf, seededId } from '../../e2e/world.ts';
import { median } from '../tools.mjs';

const BOOKING = seededId('inProgress');
const TIMED = 15;
const POSITIONS = 1000;
const VISITS = 20;

const visit = async (page) => {
  await openDetail(page, BOOKING);
  await control(page, 'price_breakdown').waitFor();
  await tap(page, 'tab_locations');
  await control(page, 'scroll_locations').waitFor();
  await tap(page, 'btn_live_map');
  await control(page, 'eta_bubble').waitFor();
  for (const left of ['live_tracking_footer', 'top_block']) {
    await goBack(page);
    await page.getByTestId(left).waitFor({ state: 'detached' });
  }
};

/** Gives the function that reports the next position, and ends when the app has it. */
const takeTheWheel = async (page) => {
  const { driver } = await recordOf(page, BOOKING);
  let arrived;
  await page.exposeFunction('positionArrived', () => arrived?.());
  await page.evaluate(() => {
    sandbox.onAction(({ type }) => type.endsWith('/setDriverLocation') && positionArrived());
  });

  // Sent from here: in the page it would be counted as the app's work.
  const { hostname, searchParams } = new URL(page.url());
  const world = `http://${hostname}:${searchParams.get('port')}/w/${searchParams.get('world')}`;
  let bearing = 0;
  return async () => {
    bearing += 1;
    const l = [
      driver.last_known_position_lat + 0.005 * Math.sin(bearing / 10),
      driver.last_known_position_lng + 0.005 * Math.cos(bearing / 10),
    ];
    const isThere = new Promise((done, fail) => {
      arrived = done;
      setTimeout(fail, 10_000, new Error('The position has not reached the app')).unref();
    });
    for (const root of ['staging', 'production']) {
      const value = { l, bearing: bearing % 360, online: true };
      const body = JSON.stringify({ path: `${root}/drivers/${driver.id}`, value });
      await fetch(`${world}/control/realtime`, { method: 'POST', body });
    }
    await isThere;
  };
};

/** Runs in the page. React hands an element new properties whenever it draws it again. */
const countRedrawn = () => {
  const footer = document.querySelector('[data-testid="live_tracking_footer"]');
  const key = Object.keys(footer).find((name) => name.startsWith('__reactProps'));
  if (!key) throw new Error('The properties of an element are kept elsewhere now');
  const now = [footer, ...footer.querySelectorAll('*')].map((element) => element[key]);
  const before = window.footerProps;
  window.footerProps = before ? undefined : now;
  return before ? now.filter((props, index) => props !== before[index]).length : 0;
};

const growth = (name, before, after) => ({
  name,
  value: 100 * (after / before - 1),
  unit: '%',
  limit: 10,
});

/** The live map after its first position. */
const follow = async ({ page }) => {
  await control(page, 'tv_service_type').waitFor();
  await openLiveMap(page, BOOKING);
  await control(page, 'eta_bubble').waitFor();
  const report = await takeTheWheel(page);
  await report();
  await pause(1500);
  return report;
};

const timePositions = async (phone) => {
  const report = await follow(phone);
  // What the opening has put off is not a position's work.
  await pause(3000);
  const costs = [];
  while (costs.length < TIMED) costs.push((await phone.work(report)).longestScript);
  await phone.page.close();
  return [
    { name: "Script for a driver's position, median", value: median(costs), limit: 16 },
    {
      name: `Script for a driver's position, worst of ${TIMED}`,
      value: Math.max(...costs),
      limit: 16,
    },
  ];
};

const weighPositions = async (phone) => {
  const { page, heap } = phone;
  const report = await follow(phone);
  const before = await heap();
  await page.evaluate(countRedrawn);
  for (let count = 1; count < POSITIONS; count += 1) await report();
  const redrawn = await page.evaluate(countRedrawn);
  await pause(1500);
  const after = await heap();
  await page.close();
  return [
    { name: 'Footer redrawn by positions', value: redrawn, unit: 'elements', limit: 0 },
    growth(`Heap after ${POSITIONS} positions, interpreted`, before, after),
  ];
};

const weighVisits = async ({ page, heap }) => {
  await control(page, 'tv_service_type').waitFor();
  const heaps = [];
  for (let count = 1; count <= VISITS; count += 1) {
    await visit(page);
    if (count > 1 && count < VISITS) continue;
    await pause(1500);
    heaps.push(await heap());
  }
  return growth(`Heap after ${VISITS} visits to detail and map, interpreted`, ...heaps);
};

// Each on a page of its own, so that its first time is a first one.
export default async ({ open, openInterpreted }) => [
  ...(await timePositions(await open())),
  ...(await weighPositions(await openInterpreted())),
  await weighVisits(await openInterpreted()),
];
