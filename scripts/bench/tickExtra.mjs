// Ticks a service on a step two that shows 30 of them, and counts until the new total is drawn.
import { setTimeout as pause } from 'node:timers/promises';
import { control, goToStepTwo, STEP_ONE, tap } from '../../e2e/steps.ts';
import { median } from '../tools.mjs';

const EXTRAS = 30;
/** Those that a van has anyway. */
const USUAL = 7;
const LIMIT = 100;
/** The middle one counts: the others tell of what else the machine was doing. */
const ROUNDS = 5;

/** Runs in the page: counts from the touch to the frame with the new total, and not our own calls. */
const markNextTick = (total) => {
  addEventListener('touchstart', () => performance.mark('from'), { once: true, passive: true });
  const observer = new MutationObserver(() => {
    observer.disconnect();
    requestAnimationFrame(() => setTimeout(() => performance.mark('to')));
  });
  observer.observe(total, { subtree: true, childList: true, characterData: true });
};

export default async ({ open }) => {
  const { page, work } = await open(STEP_ONE);
  await page.evaluate(
    (moreExtras) => sandbox.tell('offers', { switches: { moreExtras } }),
    EXTRAS - USUAL,
  );
  await goToStepTwo(page);
  await tap(page, 'ic_more');
  const rows = await page.getByTestId(/^extra_/).count();
  if (rows < EXTRAS) throw new Error(`Only ${rows} extras are shown`);

  const checkBox = page.getByRole('checkbox', { name: 'Driver helps to load' });
  await checkBox.scrollIntoViewIfNeeded();
  await pause(1000);
  const box = await checkBox.boundingBox();
  const readTotal = () => control(page, 'tv_tally_price').textContent();
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const before = await readTotal();
    await control(page, 'tv_tally_price').evaluate(markNextTick);
    const { total } = await work(() => page.touchscreen.tap(box.x + 5, box.y + 5));
    if ((await readTotal()) === before) throw new Error(`The total has stayed at ${before}`);
    times.push(total);
    await pause(600);
  }
  return {
    name: `From a tick among ${EXTRAS} extras to the new total`,
    value: median(times),
    limit: LIMIT,
  };
};
