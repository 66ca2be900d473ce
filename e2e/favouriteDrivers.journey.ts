/*
 * Changes the customer's favourite drivers in two places, the list of favourites and the recent
 * drivers, and checks that step two of a booking follows. Both journeys first cut the favourites
 * down to three through `keepFew`, so that a missing driver is really missing and not on a later
 * page. The same driver has one test id as a card and another as a row on step two, hence `card`
 * and `onStepTwo`.
 */
import assert from 'node:assert/strict';
import { driversOf, formerDriversOf, referralCodeOf } from '@sandbox/world/offers/drivers';
import { personOf } from '@sandbox/world/people';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { control, goBack, goToStepTwo, STEP_ONE, shown, tap } from './steps';

const { free, busy, unfit, stranger } = driversOf('ID');
const { fleet, offline, online, suspended } = formerDriversOf('ID');
const card = (page: Page, { id }: { id: number }) => control(page, `preference_driver_${id}`);
const onStepTwo = (page: Page, { id }: { id: number }) => control(page, `driver_${id}`);

/** So few that step two shows them on one page. */
const keepFew = (page: Page) =>
  page.evaluate((favourites) => sandbox.tell('offers', { favourites }), {
    [personOf('ID').id]: [free.id, unfit.id, busy.id],
  });

journey('Step two offers the drivers that the customer keeps', STEP_ONE, async ({ page }) => {
  await keepFew(page);
  await page.evaluate(() => sandbox.host.emit('NATIVE/DEEPLINK/FAVORITE_DRIVER'));
  await control(page, 'edt_referral_code').fill(referralCodeOf(stranger));
  await page.keyboard.press('Enter');
  await card(page, stranger).getByTestId('btn_driver_action').click();
  await shown(page, 'Added Successfully').waitFor();

  await card(page, free).hover();
  // The button is held down until the button for removing appears, as a plain click would not
  // start a selection. Holding ticks nobody: both drivers are ticked afterwards, the held one too.
  await page.mouse.down();
  await control(page, 'btn_remove_selection').waitFor();
  await page.mouse.up();
  for (const driver of [free, unfit]) await card(page, driver).getByRole('checkbox').click();
  await tap(page, 'btn_remove_selection');
  await shown(page, 'remove these drivers?').waitFor();
  await tap(page, 'dialog_right');
  await shown(page, 'Removed Successfully').waitFor();
  await card(page, unfit).waitFor({ state: 'detached' });

  await goBack(page);
  await goToStepTwo(page, { time: 'schedule' });
  await tap(page, 'btn_driver_assign');
  await onStepTwo(page, stranger).waitFor();
  // Both removed drivers are counted together. The stranger's row is awaited first, so the list
  // has loaded by then.
  assert.equal(await onStepTwo(page, free).or(onStepTwo(page, unfit)).count(), 0);
});

journey('A recent driver becomes a favourite in mid-booking', STEP_ONE, async ({ page }) => {
  await keepFew(page);
  await goToStepTwo(page, { time: 'schedule' });
  await tap(page, 'btn_driver_assign');
  await tap(page, 'btn_recent_drivers');
  await card(page, offline).getByText('Offline').waitFor();
  await card(page, suspended).getByText('Suspended').waitFor();
  await goBack(page);

  await tap(page, 'btn_recent_drivers');
  await card(page, online).getByTestId('btn_favorite').click();
  // There is no way back to tap here: making him a favourite returns to step two by itself.
  await onStepTwo(page, online).waitFor();

  await tap(page, 'btn_recent_drivers');
  await card(page, fleet).getByTestId('btn_favorite').click();
  // This driver needs a confirmation that the one before did not, and becomes a favourite after
  // it.
  await tap(page, 'dialog_right');
  await onStepTwo(page, fleet).waitFor();
});
