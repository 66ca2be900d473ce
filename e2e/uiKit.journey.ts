/*
 * Tries single components on gallery pages, which the query of the app's address selects, without
 * walking through a booking. Gestures are sent as raw touches by slide, so that distances are
 * exact to the point and thresholds can be tested from both sides. Positions are taken once an
 * element has come to rest, since a finger aimed at a moving one would miss. The last journey
 * opens the pages with large text on a small screen and collects every text that is cut off.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { touchScreen } from './steps';
import { eventually, letPass, restingPlace } from './waiting';

const openPage = async (page: Page, gallery: string, others: Record<string, string> = {}) => {
  const address = new URL(process.env.APP_ADDRESS as string);
  // Replaces the whole query, so nothing of an earlier page's settings is carried over.
  address.search = new URLSearchParams({ gallery, ...others }).toString();
  await page.goto(address.href);
  await page.getByTestId('gallery').waitFor();
};

/** A finger that touches down, moves, and rests before it is lifted: the browser flings nothing. */
const slide = async (page: Page, x: number, from: number, steps: number[]) => {
  const touch = await touchScreen(page);
  await touch('touchStart', { x, y: from });
  // Steps are distances from the start, not from one another. The last is sent twice, which is the
  // rest: [20, 60, 99] moves to 20, 60, 99 and 99 again.
  for (const step of [...steps, ...steps.slice(-1)]) {
    await touch('touchMove', { x, y: from + step });
    await letPass(page, 50);
  }
  await touch('touchEnd');
};

journey('A sheet snaps back after 99 points and closes after 100', {}, async ({ page }) => {
  await openPage(page, 'sheets');
  const content = page.getByTestId('sheet_content');
  await page.getByTestId('open_Sheet').tap();
  const { y: top } = await restingPlace(content);

  await slide(page, 180, top + 20, [20, 60, 99]);
  // The sheet must be back at its old top before the second slide, which starts from the same
  // point.
  await eventually(async () => (await restingPlace(content)).y, top, 'The sheet did not snap back');

  await slide(page, 180, top + 20, [20, 60, 100]);
  await content.waitFor({ state: 'detached' });
});

journey('A country is found by its dial code, or along the letters', {}, async ({ page }) => {
  await openPage(page, 'countries');
  await page.getByTestId('open_en').tap();
  const rows = page.getByTestId(/^country_/);
  // Reading all texts does not wait, so an empty list would be read if the first row were not
  // there yet.
  await rows.first().waitFor();
  const first = (await rows.allTextContents()).slice(0, 4).join();
  const expected = 'Vietnam (+84),Indonesia (+62),Philippines (+63),Thailand (+66)';
  if (first !== expected) throw new Error(`The list starts with ${first}`);

  const index = await restingPlace(page.getByTestId('alphabet_index'));
  // Middle of a letter's row, from the top of the index: 2 points of padding, 14 for each row, and
  // one row before A. A is at 2 + 14 + 7 = 23, B at 37 and J at 149.
  const letter = (name: string) => 2 + 14 * (name.charCodeAt(0) - 64) + 7;
  const inView = (code: string) =>
    page.waitForFunction((id) => {
      const top = document.querySelector(`[data-testid=${id}]`)?.getBoundingClientRect().top;
      // Being in the page is not enough: the row's top must lie in the band where the list has
      // scrolled it into sight.
      return top !== undefined && top > 100 && top < 400;
    }, `country_${code}`);
  await slide(page, index.x + 15, index.y + letter('B'), [letter('J') - letter('B')]);
  await inView('JP');
  await slide(page, index.x + 15, index.y + letter('J'), [letter('A') - letter('J')]);
  await inView('AU');

  // Digits match anywhere in a dial code: 62 is Indonesia's and is also part of Jordan's 962.
  await page.getByTestId('alphabet_search').fill('62');
  // Found among all countries, not only among the common ones.
  await page.getByTestId('country_JO').waitFor();
  await page.getByTestId('country_ID').tap();
  await page.getByTestId('chosen_en').filter({ hasText: 'ID' }).waitFor();
});

journey('A booker writes to the driver of a booking', {}, async ({ page }) => {
  await openPage(page, 'contacts', { os: 'ios' });
  await page.getByTestId('open_booker').tap();
  await page.getByTestId('contact_row').first().filter({ hasText: 'Destination 1' }).waitFor();
  await page.getByTestId('contact_other').tap();
  await page.getByRole('button', { name: 'Chat, Driver' }).tap();
  await page.getByTestId('chat_booker').filter({ hasText: 'production-123-45' }).waitFor();
});

journey("A tapped link closes the server's popup", {}, async ({ page }) => {
  await openPage(page, 'eyePopup');
  await page.getByTestId('open_English').tap();
  await page.getByText('Rp 50.000', { exact: true }).waitFor();
  await page.getByRole('link').tap();
  await page.getByTestId('eye_popup').waitFor({ state: 'detached' });
  await page.getByText('Tapped link: terms of service').waitFor();
});

journey('Photos open at the tapped one and close with a swipe', {}, async ({ page }) => {
  await openPage(page, 'photos');
  await page.getByTestId('open_Third').tap();
  // Of three dots the third is wide and green, so the third photo is the current one. Computed
  // colours come as rgb(), whatever the style sheet says.
  const isLarge = () =>
    [...document.querySelectorAll('[data-testid=image_viewer_dots] > *')]
      .map((dot) => `${dot.clientWidth} ${getComputedStyle(dot).backgroundColor}`)
      .join() === '5 rgb(155, 153, 153),5 rgb(155, 153, 153),10 rgb(63, 174, 41)';
  await page.waitForFunction(isLarge);
  await slide(page, 180, 300, [20, 40, 60]);
  // A viewer that is closing would still show its dots for a moment, so the check waits until it
  // would be gone.
  await letPass(page, 400);
  await page.waitForFunction(isLarge);
  await slide(page, 180, 300, [20, 60, 100]);
  await page.getByTestId('image_viewer').waitFor({ state: 'detached' });
});

/** Texts of which a part lies outside the screen, or outside a box that hides what leaves it. */
const findCutTexts = () => {
  const cut: string[] = [];
  // Cut means crossing an edge by more than 2 points, which forgives rounding. Between 0 and 320,
  // a text from 300 to 330 is cut, one from 100 to 321 is not, and one from 330 to 360 lies wholly
  // outside and does not count.
  const isCut = (from: number, to: number, low: number, high: number) =>
    (from < low - 2 || to > high + 2) && to > low && from < high;
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  for (let text = texts.nextNode(); text; text = texts.nextNode()) {
    const range = document.createRange();
    // Measures the text itself, as its element may be wider or narrower.
    range.selectNodeContents(text);
    const { left, right, top, bottom, width } = range.getBoundingClientRect();
    // Only the sides of the window count here, since a page may go on below it.
    let found = isCut(left, right, 0, window.innerWidth);
    for (let box = text.parentElement; box && !found; box = box.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(box);
      // What lies beyond a vertical scroller can be scrolled to, so neither it nor the boxes
      // around it are held against the text.
      if (overflowY === 'auto' || overflowY === 'scroll') break;
      const edge = box.getBoundingClientRect();
      found =
        (overflowX !== 'visible' && isCut(left, right, edge.left, edge.right)) ||
        (overflowY !== 'visible' && isCut(top, bottom, edge.top, edge.bottom));
    }
    // Blank or undisplayed text has no width and is passed over.
    if (width && found) cut.push(text.textContent ?? '');
  }
  return cut;
};

journey('Large text fits the smallest phone', {}, async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  // Gallery pages, each with the button that opens its component. An empty name means that
  // everything is on the page already.
  const seen = {
    texts: '',
    controls: '',
    frame: '',
    layers: '',
    pickers: 'open_ios',
    overlays: 'open_Fading',
    imagePicker: 'open_Thai',
    dialogs: 'open_V1 id',
    eyePopup: 'open_English',
    countries: 'open_en',
    contacts: 'open_booker',
  };
  for (const [name, opener] of Object.entries(seen)) {
    await openPage(page, name, { text: '1.3' });
    if (opener) await page.getByTestId(opener).tap();
    await letPass(page, opener ? 800 : 200);
    // What slides in is cut on its way.
    const cut = async () => (await page.evaluate(findCutTexts)).map((text) => `${name}: ${text}`);
    // Polled until nothing is cut, so slow animations do not fail it. The page's name before each
    // text tells where a failure is.
    await eventually(cut, []);
  }
});
