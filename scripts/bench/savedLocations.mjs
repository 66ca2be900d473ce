// Scrolls and searches 500 saved locations.
import { setTimeout as pause } from 'node:timers/promises';
import { control, STEP_ONE } from '../../e2e/steps.ts';
import { median } from '../tools.mjs';

const COUNT = 500;

export default async ({ open }) => {
  const { page, work } = await open(STEP_ONE);
  await page.evaluate(async (count) => {
    // Awaited before the route opens, so that the contacts are there when the screen starts.
    await sandbox.tell('contacts', { customerId: sandbox.host.state.customer.id, count });
    sandbox.openRoute('general_module', { stack: 'MyLocationScreen' });
  }, COUNT);
  await control(page, 'Atelier 1').waitFor();
  await pause(1000);

  // The wheel acts on what lies under the pointer, so this has to come before the first turn.
  await page.mouse.move(150, 300);
  const scrolls = [];
  // Each turn goes on from the last one: nine of 200 pixels ask for 1800 in all.
  for (let turn = 0; turn < 9; turn += 1) {
    const scroll = () => page.mouse.wheel(0, 200).then(() => pause(200));
    scrolls.push((await work(scroll)).total);
  }

  await control(page, 'alphabet_search').click();
  const searches = [];
  // The keys add up, so the searches are for m, me, mel and mela.
  for (const key of 'mela') {
    await pause(700);
    searches.push((await work(() => page.keyboard.press(key).then(() => pause(200)))).total);
  }
  return [
    {
      name: `Three rows further among ${COUNT} saved locations`,
      value: median(scrolls),
      limit: 100,
    },
    {
      name: `From a key to its matches among ${COUNT} saved locations`,
      value: median(searches),
      limit: 100,
    },
  ];
};
