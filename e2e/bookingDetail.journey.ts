/*
 * Takes a seeded booking's detail through status changes, scrolling, lost network and slow
 * answers, and checks what the screen shows after each. The journeys begin on step one and open
 * the detail from there with `openDetail`. From then on a booking is moved by `step` and the
 * connection by `sandbox.trouble`, `setOffline` or `holdRequests`, while the page is read through
 * test ids and texts. Since a change reaches the screen with a delay, checks that read just once
 * come after a wait for something that shows the change has arrived.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { control, goBack, openDetail, STEP_ONE, says, shown, tap } from './steps';
import { eventually, holdRequests, letPass } from './waiting';
import { followed, listened, seededId, step } from './world';

const NO_NETWORK = 'Unable to connect to the Karvellon network';

/**
 * Besides letting the app settle before a detail is opened, this proves after `goBack` that the
 * way back has ended on step one.
 */
const firstStep = (page: Page) => control(page, 'tv_service_type').waitFor();

journey('A booking goes from searching to completed on its detail', STEP_ONE, async ({ page }) => {
  const id = seededId('searching');
  await firstStep(page);
  await openDetail(page, id);
  await says(page, 'locating_driver', 'Assigning...');
  await control(page, 'btn_add_tip').waitFor();

  // The follow-up has to be running before the driver accepts, as the popup is expected from the
  // change itself and not from the first load.
  await followed(page, id);
  const { driver } = await step(page, id, 'accept');
  await shown(page, 'Booking Assigned').waitFor();
  await tap(page, 'popup_first_btn');
  await says(page, 'txt_driver_name', driver?.name ?? 'a name');
  // `count()` answers at once without waiting, so it may stand only after the driver's name has
  // been seen, which shows that the assigned state is drawn.
  assert.equal(await page.getByTestId(/btn_add_tip|locating_driver/).count(), 0);

  await tap(page, 'btn_live_map');
  await control(page, 'live_tracking_footer').waitFor();
  await goBack(page);

  await step(page, id, 'arrive');
  await step(page, id, 'sign');
  await shown(page, 'Pick Up (Actual)').waitFor();
  await says(page, 'top_bar_title_small', 'Going To Destination');

  await step(page, id, 'complete');
  await says(page, 'topBarTitleLarge', 'Completed');
  // While the ride is on, the name is checked in full; once completed, the text must equal its
  // first word, so "Adi Putra" becomes "Adi".
  assert.equal(await control(page, 'txt_driver_name').textContent(), driver?.name.split(' ')[0]);
  await control(page, 'btn_rate_experience').waitFor();
  assert.equal(await page.getByTestId(/edit_cancel_btn_group|btn_live_map/).count(), 0);
});

journey('The top block stands still when the tab changes', STEP_ONE, async ({ page }) => {
  await firstStep(page);
  await openDetail(page, seededId('severalStops'));
  await control(page, 'btn_live_map').waitFor();
  // `boundingBox` gives null for an element that is not visible, and the journey then fails here
  // instead of calculating with nothing.
  const box = async (testID: string) =>
    (await control(page, testID).boundingBox()) ?? assert.fail();
  // Positions can be fractions of a pixel, so they are rounded before being compared with whole
  // numbers.
  const placeOfBlock = async () => Math.round((await box('top_block')).y);
  const scrollTo = (tab: string, top: number) =>
    control(page, `scroll_${tab}`).evaluate((list, top) => (list.scrollTop = top), top);
  const offsetOf = (tab: string) =>
    control(page, `scroll_${tab}`).evaluate((list) => list.scrollTop);
  const start = await placeOfBlock();
  const { height } = await box('top_block');

  // Both lists share the block above them. Scrolling one by 40 lifts the block by 40, and the
  // other list must take over the same 40, or the block would jump when the tab changes.
  await scrollTo('summary', 40);
  await eventually(placeOfBlock, start - 40);
  await tap(page, 'tab_locations');
  await eventually(() => offsetOf('locations'), 40);
  await eventually(placeOfBlock, start - 40);

  // Once the block is gone on both, each keeps its own place.
  await scrollTo('locations', 300);
  // The list has moved by 300, but the block stops once its own height is out of view. With a
  // height of 180 it stands at `start - 180`, not at `start - 300`.
  await eventually(placeOfBlock, start - Math.round(height));
  await tap(page, 'tab_summary');
  // The summary was left at 40, where the block would still be partly in view. It is moved on just
  // far enough to match the hidden block: from 40 to 180 in the same example.
  await eventually(() => offsetOf('summary'), Math.round(height));
  await scrollTo('summary', 200);
  // The pause gives a mistaken alignment of the other list time to happen; the offset of 300 is
  // then read once, without retrying.
  await letPass(page, 200);
  await tap(page, 'tab_locations');
  assert.equal(await offsetOf('locations'), 300);
});

journey('A recipient reads a booking and can change nothing', STEP_ONE, async ({ page }) => {
  await firstStep(page);
  await openDetail(page, seededId('shared'), { isInbound: true });
  await says(page, 'topBarTitleLarge', 'Incoming Delivery');
  await control(page, 'price_breakdown').waitFor();
  await tap(page, 'tab_locations');
  // The `$` limits that part to ids ending in `btn_save`, so a longer id that merely continues
  // from there does not count.
  const senderOnly = /edit_cancel_btn_group|btn_duplicate|btn_save$|tv_fav_ban_driver|checkbox_tag/;
  assert.equal(await page.getByTestId(senderOnly).count(), 0);
});

journey('The detail waits for the network', STEP_ONE, async ({ page }) => {
  const id = seededId('inProgress');
  await firstStep(page);
  // The trouble is set before the detail opens, so that its first load already fails.
  await page.evaluate(() => sandbox.trouble({ offline: true }));
  await openDetail(page, id);
  await shown(page, NO_NETWORK).waitFor();
  // An empty object lifts the trouble, but the journey still taps Retry to have the booking
  // loaded.
  await page.evaluate(() => sandbox.trouble({}));
  await shown(page, 'Retry').click();
  await says(page, 'txt_booking_id', id);
  await shown(page, NO_NETWORK).waitFor({ state: 'hidden' });

  // This time the browser itself goes offline with the booking already loaded, and the message has
  // to come and go without a tap on Retry.
  await page.context().setOffline(true);
  await shown(page, NO_NETWORK).waitFor();
  await page.context().setOffline(false);
  await shown(page, NO_NETWORK).waitFor({ state: 'hidden' });
  await tap(page, 'btn_save');
  await says(page, 'btn_save', 'Saved');
});

journey('What happened without a signal is told when it is back', STEP_ONE, async ({ page }) => {
  const id = seededId('searching');
  await firstStep(page);
  await openDetail(page, id);
  await followed(page, id);
  await page.evaluate(() => sandbox.trouble({ offline: true }));
  // Waiting for an empty list makes sure that the acceptance falls into the gap. `followed` comes
  // first, since the list could otherwise be empty because listening had not yet begun.
  await eventually(async () => (await listened(page)).length, 0);
  await step(page, id, 'accept');
  await page.evaluate(() => sandbox.trouble({}));
  await shown(page, 'Booking Assigned').waitFor();
});

journey('Of two bookings on a slow line only the second shows', STEP_ONE, async ({ page }) => {
  const [slow, second] = [seededId('inProgress'), seededId('onTheWay')];
  // Cuts each path down to its booking, so one containing `bookings/42/` yields `bookings/42`.
  // Paths without a booking fall away through the empty array.
  const bookings = async () =>
    (await listened(page)).flatMap((path) => path.match(/bookings\/\d+/) ?? []);
  await firstStep(page);
  const before = await listened(page);
  // The hold must be in place before the detail is opened, or the answer could slip through.
  const { release } = await holdRequests(page, `/bookings/${slow}`);

  await openDetail(page, slow);
  await control(page, 'booking_placeholder').waitFor();
  await goBack(page);
  await firstStep(page);
  await openDetail(page, second);
  await says(page, 'txt_booking_id', second);

  // The first booking's answer is let go only while the second is on screen. It then gets 300 ms
  // to overwrite the number, which must still be the second's.
  await release();
  await letPass(page, 300);
  assert.equal(await control(page, 'txt_booking_id').textContent(), String(second));
  // Comparing with a list of exactly one entry also shows that the first booking is no longer
  // listened to.
  await eventually(bookings, [`bookings/${second}`]);

  await tap(page, 'btn_live_map');
  await control(page, 'driver_marker').waitFor();
  await goBack(page);
  await control(page, 'btn_live_map').waitFor();
  await goBack(page);
  await firstStep(page);
  // Leaving the map and the detail has to give up what they listened to, which brings the list
  // back to what it was before either booking was opened.
  await eventually(() => listened(page), before);
});
