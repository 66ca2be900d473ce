// 200 loaded cards, of which 20 count down: what scrolling costs, and what a tick and a further page
// draw again.
import { setTimeout as pause } from 'node:timers/promises';
import { openMyBookings } from '../../e2e/myBookings.ts';
import { control } from '../../e2e/steps.ts';

const CARDS = 200;
const COUNTING = 20;
/** The quietest one counts: the others tell of what else the machine was doing. */
const ROUNDS = 3;

const CARD = '[data-testid^="booking_card_"]';
/** These change by the clock. */
const CLOCKS = '[data-testid="timeLeft"], [data-testid="tallyLabel"]';

/** Runs in the page. React hands an element new properties whenever it draws it again. */
const watchCards = ([card, clocks]) => {
  const elements = [...document.querySelectorAll(`${card}, ${card} *`)];
  const key = Object.keys(elements[0]).find((name) => name.startsWith('__reactProps'));
  if (!key) throw new Error('The properties of an element are kept elsewhere now');
  const before = elements.map((element) => element[key]);
  window.countRedrawn = () => {
    const redrawn = elements.filter((one, index) => !one.isConnected || one[key] !== before[index]);
    const ticked = redrawn.filter((one) => one.closest(clocks)).length;
    return { ticked, others: redrawn.length - ticked };
  };
};

/** Three brisk strokes up the screen. A finger waits for no answer. */
const swipe = async (session) => {
  const touch = (type, y) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 190, y }] : [] });
  for (let stroke = 0; stroke < 3; stroke += 1) {
    await touch('touchStart', 640);
    for (let y = 620; y > 180; y -= 20) {
      touch('touchMove', y);
      await pause(16);
    }
    await touch('touchEnd');
  }
};

export default async ({ open }) => {
  const { page, session, work } = await open();
  await control(page, 'tv_service_type').waitFor();
  await page.evaluate((crowd) => sandbox.tell('customers/1001/cards', crowd), {
    count: CARDS,
    countingDown: COUNTING,
  });
  await openMyBookings(page);
  const list = control(page, 'list_ongoing');
  await list.waitFor();

  const count = () => page.evaluate((card) => document.querySelectorAll(card).length, CARD);
  const loadPage = async () => {
    const before = await count();
    await page.waitForFunction(
      ([element, card, known]) => {
        if (document.querySelectorAll(card).length > known) return true;
        element.scrollTop = element.scrollHeight;
      },
      [await list.elementHandle(), CARD, before],
      { polling: 100 },
    );
  };
  const redrawnBy = async (task) => {
    await pause(1500);
    await page.evaluate(watchCards, [CARD, CLOCKS]);
    await task();
    return page.evaluate(() => countRedrawn());
  };

  while ((await count()) < CARDS - 10) await loadPage();
  // Just short of the end: a card that comes into sight starts its shimmer, which is no page's doing.
  for (let round = 0; round < 2; round += 1) {
    await pause(500);
    await list.evaluate((one) => {
      one.scrollTop = one.scrollHeight - one.clientHeight - 5;
    });
  }
  const paged = await redrawnBy(loadPage);
  while ((await count()) < CARDS) await loadPage();
  const ticks = await redrawnBy(() => pause(2500));
  if (!ticks.ticked) throw new Error('Nothing counts down');

  const costs = [];
  await list.evaluate((element) => {
    element.scrollTop = element.scrollHeight / 5;
  });
  const offset = () => list.evaluate((element) => element.scrollTop);
  const start = await offset();
  while (costs.length < ROUNDS) {
    await pause(1000);
    costs.push((await work(() => swipe(session))).longestScript);
  }
  if ((await offset()) < start + 1000) throw new Error('The list has not scrolled');
  return [
    {
      name: `Script in the longest frame, scrolling ${CARDS} cards`,
      value: Math.min(...costs),
      limit: 16,
    },
    {
      name: 'Redrawn by ticks, beside their texts',
      value: ticks.others,
      unit: 'elements',
      limit: 0,
    },
    { name: 'Earlier cards redrawn by a page', value: paged.others, unit: 'elements', limit: 0 },
  ];
};
