// The popups that lie beside the ways of the other journeys, each from the control that opens it.
import type { Page } from 'playwright-core';
import { goToStepThree } from './booking';
import { journey } from './journey';
import { tip } from './payments';
import { chooseVehicle, openDetail, openLiveMap, pressBack, STEP_ONE, shown, tap } from './steps';
import { seededId } from './world';

const mark = (page: Page, topic: string) =>
  page.getByRole('button', { name: `${topic}: More information` }).click();

/** Waits for the popup's text, and closes it with the back key. */
const read = async (page: Page, text: string) => {
  await shown(page, text).waitFor();
  await pressBack(page);
  await page.getByText(text).waitFor({ state: 'detached' });
};

journey('A booking explains its price, its tag and its driver', STEP_ONE, async ({ page }) => {
  await openDetail(page, seededId('everyPriceRow'));
  await mark(page, 'Special Adjustment');
  await read(page, 'This route has a price of its own today.');
  await tap(page, 'btn_tag_info');
  await read(page, 'Sub Account Tag is used for');

  await openLiveMap(page, seededId('inProgress'));
  await tap(page, 'txtDriverName');
  await tap(page, 'popup_close_btn');
  await page.getByTestId('popup_view').waitFor({ state: 'detached' });
});

journey('The third step explains its credits and its fee', STEP_ONE, async ({ page }) => {
  // The sandbox spares a service's first vehicle the fee.
  await chooseVehicle(page, 'Pickup');
  await goToStepThree(page, { vehicle: 'Pickup Box' });
  await mark(page, 'Platform Fee');
  await read(page, 'This fee keeps the service running');
  await mark(page, 'Use Credits');
  await shown(page, 'Credits available').waitFor();
});

journey('A tip that the gateway no longer takes is asked for again', STEP_ONE, async ({ page }) => {
  await page.evaluate(() =>
    sandbox.trouble({ replies: [{ path: '/tipping/verify', status: 422 }] }),
  );
  await openDetail(page, seededId('paidByTransfer'));
  await tap(page, 'btn_add_tip');
  await tip(page, '20000');
  await shown(page, 'Please add your tip again').waitFor();
});
