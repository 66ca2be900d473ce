/*
 * Checks how popups replace one another, how they close, and what a failing service shows. Popups
 * are opened straight from the page through the `sandbox` object, by number, so no journey has to
 * walk to the place that would raise them. Failures are set up the same way: a canned status is
 * put in place, then the route that asks for it is opened. What shows and what goes away
 * afterwards is the result.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { touchScreen } from './steps';

journey(
  'Popups open by number, and take turns in one sheet',
  { frontPage: 0 },
  async ({ page }) => {
    await page.getByText('Economy').first().waitFor();
    // The popup goes in as an argument because the inner function runs in the browser, where
    // variables of this scope don't exist.
    const open = (payload: object) =>
      page.evaluate(
        (popup) => sandbox.dispatch({ type: 'vehicle/app/openLayer', payload: popup }),
        payload,
      );

    await open({ name: 47, modalProps: { turnOnAnimated: false } });
    const newPrice = page.getByText("We've updated your price.");
    await newPrice.waitFor();
    // Holds the DOM node itself, not a locator, which would also match a new sheet. If the second
    // popup had mounted its own sheet, this node would no longer be connected and the check below
    // would throw.
    const sheet = await page.getByTestId('bottom_sheet_outside').elementHandle();
    await open({ name: 1 });
    await page.getByText('Driver In Transit').waitFor();
    await newPrice.waitFor({ state: 'detached' });
    if (!(await sheet?.evaluate((element) => element.isConnected))) throw new Error('A new sheet');

    await page.getByText('Back', { exact: true }).click();
    await page.getByTestId('bottom_sheet_outside').waitFor({ state: 'detached' });
  },
);

/** Books a past booking again, which its service answers with this status. */
const bookAgain = (page: Page, status: number) =>
  page.evaluate(async (failure) => {
    // Awaited before the route opens, so that the request for the past booking already meets the
    // chosen status.
    await sandbox.trouble({ replies: [{ path: '/bookings/800006', status: failure }] });
    sandbox.openRoute('creation_stack', { stack: 'FirstStepScreen', duplicateBookingId: 800_006 });
  }, status);

journey('A service that fails says so; one that refuses leads home', {}, async ({ page }) => {
  const portal = page.getByTestId('front_page');
  await portal.waitFor();
  await bookAgain(page, 503);
  const closed = page.getByText('We will be back online in a few minutes.');
  await closed.click();
  await closed.waitFor({ state: 'detached' });

  await bookAgain(page, 500);
  const broken = page.getByText('Oops something went wrong');
  await broken.click();
  // The message stays; a tap beside it closes it.
  await page.mouse.click(180, 100);
  await broken.waitFor({ state: 'detached' });

  // The front page must be out of sight before the 403. Otherwise the wait for it below could pass
  // at once, without anyone having been led home.
  await portal.waitFor({ state: 'hidden' });
  await bookAgain(page, 403);
  await portal.waitFor();
  await page.getByText('Step 1/3').waitFor({ state: 'detached' });
});

journey('A white popup is dragged down by its text', { frontPage: 0 }, async ({ page }) => {
  await page.getByText('Economy').first().waitFor();
  await page.evaluate(() =>
    sandbox.dispatch({ type: 'vehicle/app/openLayer', payload: { name: 1 } }),
  );
  const title = page.getByText('Driver In Transit');
  // Waits until the sheet has come to rest.
  await title.hover();
  const box = await title.boundingBox();
  assert(box);
  const touch = await touchScreen(page);
  // The finger starts on the text, just inside the title's top left corner, then goes down in
  // fourteen moves of 10 pixels to 140 below the start.
  const [x, y] = [box.x + 20, box.y + 5];
  await touch('touchStart', { x, y });
  for (let down = 10; down <= 140; down += 10) await touch('touchMove', { x, y: y + down });
  await touch('touchEnd');
  await title.waitFor({ state: 'detached' });
});
