/*
 * Starts a booking on step one without the front page, and checks what survives a way out and
 * back. The destination is handed over by opening the route with the place as a parameter, so the
 * picker itself is not needed. The draft must outlive step two and the live map, but not Home in
 * the side menu.
 */
import type { Page } from 'playwright-core';
import { journey, requested } from './journey';
import { chooseTime, chooseVehicle, goBack, next, shown } from './steps';

const PICKUP = 'Jalan Anggrek 23, Cilandak, Jakarta';
const DESTINATION = 'Jalan Melati 5, Menteng, Jakarta';

/** As the address picker hands over a place. */
const pickDestination = (page: Page) =>
  page.evaluate((address) => {
    const place = { latitude: -6.1964, longitude: 106.8296, countryCode: 'id' };
    const route = { long_name: 'Jalan Melati', short_name: 'Jalan Melati', types: ['route'] };
    sandbox.openRoute('creation_stack', {
      stack: 'FirstStepScreen',
      firstStepParams: {
        geoLocation: {
          key: 'location-picker-1',
          data: { address, ...place, addressComponents: [route] },
        },
      },
    });
  }, DESTINATION);

journey('From the last pickup to step two, and back', { frontPage: 0 }, async ({ page }) => {
  // The pickup is filled in from the last booking. It has to be there before the destination
  // arrives.
  await shown(page, PICKUP).waitFor();
  await pickDestination(page);
  await shown(page, DESTINATION).waitFor();
  await chooseVehicle(page);
  await page.getByTestId('tv_tally_price').getByText('Rp').waitFor();
  await chooseTime(page);
  await next(page);

  const stepTwo = page.getByTestId('step_two');
  await stepTwo.getByText('Driver helps to load').waitFor();
  // A place that is brought back leads to the first step again.
  await pickDestination(page);
  await stepTwo.waitFor({ state: 'detached' });
  await shown(page, PICKUP).waitFor();
});

journey(
  'The ongoing booking leads to its live map and back',
  { frontPage: 0 },
  async ({ page }) => {
    // The destination is chosen before the detour, so that its return proves that the draft was
    // kept.
    await pickDestination(page);
    await shown(page, DESTINATION).waitFor();
    await page.getByTestId('btn_ongoing_booking').click();
    const liveMap = page.getByTestId('topBarTitleLarge');
    await liveMap.waitFor();
    await goBack(page);
    await liveMap.waitFor({ state: 'detached' });
    await shown(page, DESTINATION).waitFor();
  },
);

journey(
  'The side menu starts anew, and changes the company',
  { frontPage: 0, user: 'employee', company: 1 },
  async ({ page }) => {
    await page.getByText('Economy').first().waitFor();
    await pickDestination(page);
    await shown(page, DESTINATION).waitFor();
    await page.getByTestId('btn_drawer').click();
    await page.getByTestId('Home').click();
    // Home throws the draft away, so the address must vanish altogether and not just be covered.
    await page.getByText(DESTINATION).first().waitFor({ state: 'detached' });

    await page.getByTestId('btn_drawer').click();
    await page.getByTestId('sme_label_layout').click();
    await page.getByText('Sumber Rejeki Logistik').click();
    // The new company has to reach the requests too. A changed name in the menu alone would not
    // show that.
    await requested(page, 'company_id=502');
    await page.getByTestId('txt_customer_name').getByText('Sumber Rejeki Logistik').waitFor();
  },
);
