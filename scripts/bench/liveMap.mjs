// Follows a driver on the live map: what one position costs, and whether many positions, or many
// visits to the booking, leave anything behind.
import { setTimeout as pause } from 'node:timers/promises';
import { control, goBack, openLiveMap } from '../../e2e/steps.ts';
import { recordOf, seededId } from '../../e2e/world.ts';

const BOOKING = seededId('inProgress');
const TIMED = 15;
const POSITIONS = 1000;
const VISITS = 20;

const visit = async (page) => {
  await openLiveMap(page, BOOKING);
  await control(page, 'eta_bubble').waitFor();
};

const leave = async (page) => {
  await goBack(page);
  await page.getByTestId('live_tracking_footer').waitFor({ state: 'detached' });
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

export default async ({ open }) => {
  const { page, work, data } = await open();
  await control(page, 'tv_service_type').waitFor();
  await visit(page);
  const report = await takeTheWheel(page);
  await report();
  await pause(1500);
  const afterOnePosition = await data();

  await page.evaluate(countRedrawn);
  const costs = [];
  for (let count = 0; count < TIMED; count += 1) costs.push((await work(report)).longestScript);
  for (let count = TIMED + 1; count < POSITIONS; count += 1) await report();
  const redrawn = await page.evaluate(countRedrawn);
  const afterAllPositions = await data();

  // A page of its own, so that its first visit is a first one.
  const other = await open();
  await control(other.page, 'tv_service_type').waitFor();
  const heaps = [];
  for (let count = 1; count <= VISITS; count += 1) {
    await visit(other.page);
    await leave(other.page);
    if (count > 1 && count < VISITS) continue;
    await pause(1500);
    heaps.push(await other.data());
  }

  const median = costs.toSorted((one, another) => one - another)[Math.floor(TIMED / 2)];
  return [
    { name: "Script for a driver's position", value: median, limit: 16 },
    { name: 'Footer redrawn by positions', value: redrawn, unit: 'elements', limit: 0 },
    growth(`Data in the heap after ${POSITIONS} positions`, afterOnePosition, afterAllPositions),
    growth(`Data in the heap after ${VISITS} visits to a booking`, ...heaps),
  ];
};
