/*
 * Works on the list of stops in step one: adding, removing and dragging them, and keeping them
 * clear of what lies beneath. The first journey reads the rows as text and uses a changed distance
 * as the sign that a new estimate has come. The other two compare places on the screen.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { chooseDestination, fillLongHaul, STEP_ONE, touchScreen } from './steps';
import { letPass, restingPlace } from './waiting';

const NEAR = 'Pasar Pagi';
const FAR = 'Gudang';

/** Holds a row until it lifts, and drags it down by so many points. */
const drag = async (page: Page, text: string, distance: number) => {
  const touch = await touchScreen(page);
  const box = await restingPlace(page.getByText(text));
  const [x, start] = [box.x + 20, box.y + box.height / 2];
  await touch('touchStart', { x, y: start });
  // The finger rests before it moves, so that the row is lifted and the list does not scroll
  // instead.
  await letPass(page, 350);
  // Moves in small steps as a finger does: 60 points make 13 moves, from 0 to 60. A distance that
  // is no multiple of 5 stops short, 62 at 60.
  for (let down = 0; down <= distance; down += 5) await touch('touchMove', { x, y: start + down });
  await letPass(page, 100);
  await touch('touchEnd');
};

/** The estimate's distance, once it is another. */
const otherDistance = async (page: Page, before: string) => {
  // The filter looks for the old text anywhere in the new one. Passing '-' waits out the
  // placeholder, and passing a distance waits out the stale estimate, so two estimates in a row
  // must differ.
  const distance = page.getByTestId('tv_tally_distance').filter({ hasNotText: before });
  await distance.waitFor();
  return (await distance.textContent()) ?? '';
};

const readRows = async (page: Page) => {
  const list = page.getByTestId('rcv_locations');
  const [labels, addresses] = await Promise.all([
    list.getByTestId('txt_pl_location').allTextContents(),
    list.getByTestId('txt_location').allTextContents(),
  ]);
  // Labels and addresses are paired by their order. The first row is dropped, which leaves the
  // rows numbered from 1.
  return labels.map((label, row) => `${label} ${addresses[row]}`).slice(1);
};

journey('Stops are added, removed and dragged', STEP_ONE, async ({ page }) => {
  await page.getByTestId('tv_service_type').first().click();
  const add = page.getByTestId('btn_add_stop');
  await add.click();
  await add.click();
  await page.getByTestId('img_open_arrow').last().click();
  await page.getByTestId('img_remove_location').click();
  await page.getByTestId('img_remove_location').waitFor({ state: 'detached' });
  // One destination stands at the start, two are added and one is removed, which leaves two.
  assert.deepEqual(await readRows(page), ['1 Select Address', '2 Select Address']);

  await chooseDestination(page, NEAR);
  const one = await otherDistance(page, '-');
  await chooseDestination(page, FAR);
  const both = await otherDistance(page, one);
  await drag(page, NEAR, 60);
  await otherDistance(page, both);
  const [first, second] = await readRows(page);
  assert.match(first ?? '', new RegExp(`^1 ${FAR}`));
  assert.match(second ?? '', new RegExp(`^2 ${NEAR}`));
});

journey('Both stops stand above an ongoing booking', STEP_ONE, async ({ page }) => {
  await page.getByTestId('btn_ongoing_booking').waitFor();
  await page.waitForFunction(() => {
    const find = (text: string) =>
      [...document.querySelectorAll('*')].findLast(({ textContent }) => textContent === text);
    // Ancestors with the same text come earlier in the document, so the last match is the
    // innermost element, and for the address it belongs to the lowest row.
    const [row, footer] = [find('Select Address'), find('Options')];
    return row && footer && row.getBoundingClientRect().bottom < footer.getBoundingClientRect().top;
  });
});

journey(
  'On a low phone, the destination stands above the bars',
  STEP_ONE,
  async ({ page, open }) => {
    await page.setViewportSize({ width: 375, height: 568 });
    await open();
    await fillLongHaul(page);
    await page.getByTestId('tv_service_note').waitFor();
    const destination = await restingPlace(page.getByText('Gudang Perak'));
    const footer = await restingPlace(page.getByText('Options'));
    assert(destination.y + destination.height < footer.y);
  },
);
