/*
 * Follows bookings on the live map, from the first estimate to the proofs, a change of driver, a
 * shared booking and a lost network. The journeys open a map, move the booking on with steps or
 * passing time, and read the bubble, the pins and the van's place on the screen. Movement is
 * measured in screen points per second, so a glide can be told from a jump and from a standstill.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { confirm, fillContact, goToStepThree, openId } from './booking';
import { journey } from './journey';
import { control, openDetail, openLiveMap, STEP_ONE, shown, tap } from './steps';
import { eventually, letPass } from './waiting';
import { followed, seededId, step, wait } from './world';

/**
 * Gives the middle of the marker. A marker that is not visible has no box and fails here, instead
 * of counting as a van at rest.
 */
const placeOfVan = async (page: Page) => {
  const box = await control(page, 'driver_marker').boundingBox();
  assert.ok(box);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

/** How far the van moves on the screen in a second, which a busy machine draws out. */
const strideOfVan = async (page: Page) => {
  const started = Date.now();
  const before = await placeOfVan(page);
  await letPass(page, 1000);
  const after = await placeOfVan(page);
  // Divides by the time that really passed, not by the second asked for: 30 points in 1.5 seconds
  // are a stride of 20.
  return Math.hypot(after.x - before.x, after.y - before.y) / ((Date.now() - started) / 1000);
};

/**
 * A single attempt takes at least a second, because the stride is measured over one.
 */
const setsOff = (page: Page) =>
  eventually(async () => (await strideOfVan(page)) > 2, true, 'The van stands still');

const bubble = (page: Page, text: string | RegExp) =>
  control(page, 'eta_bubble').filter({ hasText: text }).waitFor();
const pin = (page: Page, label: string) =>
  control(page, 'map').getByText(label, { exact: true }).waitFor();

journey('The van glides to its stops, and they are signed', STEP_ONE, async ({ page }) => {
  const id = seededId('onTheWay');
  await openLiveMap(page, id);
  await followed(page, id);
  await bubble(page, /\d+MIN/);
  await pin(page, 'FR');

  await step(page, id, 'drive', { share: 0.9 });
  await setsOff(page);
  // After a jump it would stand.
  const stride = await strideOfVan(page);
  assert.ok(stride > 2 && stride < 100, `The van moved ${stride} points in a second`);

  // Arriving empties the estimate, the first signature turns the map to the next stop, and the
  // second one ends the tracking and leads back to step one.
  await step(page, id, 'arrive');
  await bubble(page, '--');
  await step(page, id, 'sign');
  await pin(page, 'TO');
  await bubble(page, /\d+(MIN|HR)/);

  await step(page, id, 'sign');
  await control(page, 'btn_next_step_1').waitFor();
});

journey('A van is booked, found and followed to its proofs', STEP_ONE, async ({ page }) => {
  // No step is taken by hand in this journey. With the clock alive, the waits below bring the
  // booking from the search for a driver to its completion.
  await page.evaluate(() => sandbox.tell('clock', { isAlive: true }));
  await goToStepThree(page);
  await fillContact(page, 1);
  await confirm(page);
  await control(page, 'locating_driver').waitFor();
  const id = await openId(page);
  await followed(page, id);

  await wait(page, 10);
  await shown(page, 'Booking Assigned').waitFor();
  await tap(page, 'popup_second_btn');
  await bubble(page, /\d+MIN/);
  await pin(page, 'FR');

  await wait(page, 10 * 60);
  await control(page, 'btn_next_step_1').waitFor();
  await openDetail(page, id);
  await control(page, 'topBarTitleLarge').filter({ hasText: 'Completed' }).waitFor();
  await tap(page, 'tab_locations');
  await control(page, 'img_thumbnail').waitFor();
});

journey('Another driver takes over, and the map follows', STEP_ONE, async ({ page }) => {
  const id = seededId('inProgress');
  await openLiveMap(page, id);
  await followed(page, id);
  await bubble(page, /\d/);

  const { driver } = await step(page, id, 'takeOver');
  await shown(page, /New Driver Assigned/i).waitFor();
  await tap(page, 'popup_first_btn');
  assert.equal(await control(page, 'txtDriverName').textContent(), driver?.name);
  await bubble(page, /\d/);
  // The marker must already stand at the new driver's place. A stride of 1 or more would mean that
  // it is still travelling there from the old one.
  assert.ok((await strideOfVan(page)) < 1, 'The van glides over from the former driver');

  await step(page, id, 'drive', { share: 0.9 });
  await setsOff(page);
});

journey('A recipient follows a shared booking', STEP_ONE, async ({ page }) => {
  const id = seededId('shared');
  await openLiveMap(page, id, { isInbound: true });
  await followed(page, id);
  await shown(page, '1 stops before your location').waitFor();

  await tap(page, 'timeline_label');
  await control(page, 'timeline_BOOKED').waitFor();
  await tap(page, 'popup_outside');

  await tap(page, 'ivArrowBottomSheet');
  await control(page, 'tvPaymentMethod').waitFor();
  assert.equal(await page.getByTestId(/btnDuplicate|btnNewBooking/).count(), 0);

  await step(page, id, 'sign');
  await bubble(page, /\d/);
  // A count does not wait, so the bubble has to be back before an absent label means anything.
  assert.equal(await page.getByTestId('trailing_label').count(), 0);
});

journey('A booking is opened without a network', STEP_ONE, async ({ page }) => {
  // Step one must have loaded before the network goes, or its own requests would fail as well.
  await control(page, 'tv_service_type').waitFor();
  await page.evaluate(() => sandbox.trouble({ offline: true }));
  await openLiveMap(page, seededId('inProgress'));
  await shown(page, 'Unable to connect to the Karvellon network').waitFor();

  await page.evaluate(() => sandbox.trouble({}));
  await shown(page, 'Retry').click();
  await bubble(page, /\d/);
});
