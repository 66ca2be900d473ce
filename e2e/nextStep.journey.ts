/*
 * Presses Next on step one in different states and checks where it leads: to what is missing, to a
 * popup, to an error, or on to step two. A missing vehicle or address is shown by a shake, which
 * is caught by sampling the element's place while the button is pressed. Other journeys cover a
 * full day, a return trip, a pickup outside the service area and a lost network.
 */
import type { Page } from 'playwright-core';
import { journey, requested } from './journey';
import {
  answerTime,
  chooseDestination,
  chooseTime,
  chooseVehicle,
  fillStepOne,
  goBack,
  next,
  nextAgain,
  pressBack,
  STEP_ONE,
  stepTwo,
} from './steps';

/** Waits until something has moved to and fro after `act`. */
const shakes = async (page: Page, text: string, act: () => Promise<void>) => {
  const element = await page.getByText(text, { exact: true }).first().elementHandle();
  // The list lives in the browser, so the places gathered by one poll are still there for the
  // next.
  const seen = await page.evaluateHandle(() => [] as number[]);
  const shaken = page.waitForFunction(
    ([moving, places]) => {
      places.push(moving?.getBoundingClientRect().x ?? 0);
      // The spread counts, not the direction: places of 120, 121 and 118 give 3, which is enough.
      // An element that stands still gives 0.
      return Math.max(...places) - Math.min(...places) >= 2;
    },
    [element, seen] as const,
  );
  // Watching begins before the press, since a shake is over quickly and could be missed otherwise.
  await act();
  await shaken;
};

journey('Next says what is missing, and leads on when nothing is', STEP_ONE, async ({ page }) => {
  await page.getByText('Jalan', { exact: false }).first().waitFor();
  await shakes(page, 'Economy', () => next(page));
  await chooseVehicle(page);
  await next(page);
  // With a vehicle chosen, the time is the next thing missing, and Next opens its choice by
  // itself. The address comes last.
  await page.getByText('Up to 30 days ahead').click();
  await answerTime(page);
  await shakes(page, 'Select Address', () => next(page));

  await chooseDestination(page);
  await next(page);
  await stepTwo(page).waitFor();
});

journey('A full day needs no destination, but consent', STEP_ONE, async ({ page }) => {
  await chooseVehicle(page);
  await chooseTime(page, 'fullDay');
  await page.getByText('Select Address').waitFor({ state: 'detached' });
  // Leaflet draws its shapes as paths in this pane, so a path here means that the zone is on the
  // map.
  const zone = page.getByTestId('first_step_map').locator('.leaflet-overlay-pane path');
  await zone.waitFor();
  await next(page);
  await page.getByText('Ten working hours inside the city.').waitFor();
  // The phone's back button closes the popup, and keeps the booking.
  await pressBack(page);
  await page.getByText('Ten working hours inside the city.').waitFor({ state: 'detached' });
  // Closing the popup gave no consent, so Next has to ask once more.
  await nextAgain(page);
  await page.getByText('Continue').click();
  await stepTwo(page).waitFor();
});

journey('The driver returns at a discount', STEP_ONE, async ({ page }) => {
  await fillStepOne(page, { time: 'schedule' });
  await page.getByText('Options').click();
  await page.getByTestId('cb_return_discount').click();
  await page.getByTestId('btn_close_options').click();
  await page.getByText('driver returns to pickup').waitFor();
  const labels = page.getByTestId('rcv_locations').getByTestId('txt_pl_location');
  // The way back to the pickup counts as a stop of its own, and gets the number 2.
  await labels.last().filter({ hasText: '2' }).waitFor();
  await next(page);
  await stepTwo(page).waitFor();
});

journey('A pickup that nobody comes to is asked for again', STEP_ONE, async ({ page }) => {
  await page.getByText('Economy').waitFor();
  await page.evaluate(() => {
    // This place lies outside the service areas. With the check asked for, the pickup is refused
    // and the vehicles go with it.
    const data = { address: 'Bali Beach', latitude: -8.7, longitude: 115.2, countryCode: 'id' };
    sandbox.openRoute('creation_stack', {
      stack: 'FirstStepScreen',
      firstStepParams: {
        geoLocation: { data, key: 'location-picker-pickup', shouldCheckPickup: true },
      },
    });
  });
  const enterPickup = page.getByText('Enter Pickup Address');
  await enterPickup.waitFor();
  await page.getByText('Economy').waitFor({ state: 'detached' });
  await page.getByText('Map of Service Areas').click();
  // Hidden is also met by an element that stays in the page under the map, which is enough here.
  await enterPickup.waitFor({ state: 'hidden' });
  await goBack(page);
  await enterPickup.click();
  await page.getByText('Pasar Pagi').first().click();
  await page.getByText('Economy').waitFor();
});

journey('A lost network keeps the booking where it was', STEP_ONE, async ({ page }) => {
  await fillStepOne(page, { time: 'schedule' });
  await page.evaluate(() => sandbox.trouble({ offline: true }));
  await next(page);
  await page.getByText('Retry').waitFor();
  await page.evaluate(() => sandbox.trouble({}));
  await page.getByText('Retry').click();
  await stepTwo(page).waitFor();
  // Step two must also have asked for its services, and not merely have been shown.
  await requested(page, '/extra_services');
});
