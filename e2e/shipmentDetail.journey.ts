// A shipment's detail: its frame, what it follows, and what the customer does from it.
import assert from 'node:assert/strict';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import { card, openMyBookings, search, tab } from './myBookings';
import { openShipmentDetail } from './shipment';
import { amountOn, control, goBack, onScreen, shown, tap } from './steps';
import { eventually, holdRequests, restingPlace } from './waiting';
import { listened, seededShipment, shipmentOf, stepShipment } from './world';

/**
 * Polls until some listened path concerns sea-freight bookings, or, with false, until none does.
 * It can therefore also wait for a screen to stop listening after it is left.
 */
const isFollowed = (page: Page, isOn: boolean) =>
  eventually(async () => (await listened(page)).some((path) => /lcl_bookings/.test(path)), isOn);

/** It may stand on any page of the list. */
const findCard = async (page: Page, name: ShipmentName) => {
  // Searching by booking number makes the page of the list irrelevant; the card itself is then
  // picked by the shipment's id.
  const { id, providerRelation } = await shipmentOf(page, seededShipment(name));
  await openMyBookings(page);
  await search(page, 'Booking ID', String(providerRelation.bookingNumber));
  return card(page, id);
};

journey("A shipment's tabs scroll under one block", {}, async ({ page }) => {
  const found = await findCard(page, 'assigned');
  // The hold must be in place before the press. It keeps the detail's answer back, so that the
  // loading view stays long enough to be seen.
  const load = await holdRequests(page, '/detail');
  await found.getByTestId('rightBtn').click();
  await control(page, 'booking_loading').waitFor();
  await load.asked();
  await load.release();

  const block = control(page, 'top_block');
  await control(page, 'tv_shipment_id').waitFor();
  // Position and height are taken at rest and before any scrolling, as all later distances are
  // measured from them.
  const { y: top, height } = await restingPlace(block);
  // How far the block has moved up from its first position: from 100 to 60 gives 40. Rounding
  // removes fractions of a pixel.
  const pushedUp = async () => Math.round(top - (await restingPlace(block)).y);
  const scroll = (name: string, by: number) =>
    control(page, `scroll_${name}`).evaluate((list, by) => list.scrollBy(0, by), by);

  await scroll('summary', 40);
  await eventually(pushedUp, 40);
  // Changing tab must leave the block where the last list put it, still 40 up.
  await tap(page, 'tab_packages');
  await eventually(pushedUp, 40);
  // Far more than the block's height, to show that the push ends once the block is wholly out of
  // the way.
  await scroll('packages', 9000);
  await eventually(pushedUp, Math.round(height));
  await tap(page, 'tab_locations');
  await eventually(pushedUp, Math.round(height));
  // The tab's list has finished sliding in when its left edge is at 0.
  await eventually(async () => (await restingPlace(control(page, 'scroll_locations'))).x, 0);

  await goBack(page);
  await onScreen(page, 'MyBookingsScreen');
  await isFollowed(page, false);
});

journey("A shipment's detail tells of the driver who accepts", {}, async ({ page }) => {
  await openShipmentDetail(page, 'locating');
  // Listening has to be established before the driver accepts, since the open screen is to learn
  // of it without being reloaded.
  await isFollowed(page, true);
  await control(page, 'tv_title_bar').filter({ hasText: 'Assigning' }).waitFor();
  await stepShipment(page, seededShipment('locating'), 'accept');
  await shown(page, 'Booking Assigned').waitFor();
  await tap(page, 'btn_popup_back');
  await control(page, 'tv_title_bar').filter({ hasText: 'Confirmed' }).waitFor();
});

/**
 * Starts on a shipment's detail and ends in My bookings. The last wait asks for one element that
 * is both the Saved tab and the selected one.
 */
const cancelByMistake = async (page: Page) => {
  await tap(page, 'btn_cancel_booking');
  await shown(page, 'Cancel & Save').click();
  await shown(page, 'I booked by mistake').click();
  await onScreen(page, 'MyBookingsScreen');
  await tab(page, 'Saved').and(page.getByTestId('selected')).waitFor();
};

/**
 * Looks inside the saved list alone, so a card of the same shipment in another list does not
 * count.
 */
const savedCard = (page: Page, name: ShipmentName) =>
  control(page, 'list_saved').getByTestId(`booking_card_${seededShipment(name)}`);

journey(
  'A shipment is cancelled with a reason, and found among the saved',
  {},
  async ({ page }) => {
    await (await findCard(page, 'assigned')).getByTestId('rightBtn').click();
    await cancelByMistake(page);
    await savedCard(page, 'assigned')
      .filter({ hasText: /Cancel/ })
      .waitFor();
    // Comparing the whole list checks the number of requests as well: one cancellation, with the
    // chosen reason sent as id 2.
    const sent = (await requestsOf(page)).filter(({ path }) => path.endsWith('/cancel'));
    assert.deepEqual(
      sent.map(({ body }) => body),
      [{ cancelReasonId: 2 }],
    );
  },
);

journey('A cancelled shipment joins the saved, however late its bookmark', {}, async ({ page }) => {
  // Held before the cancellation, so that the bookmark is still unanswered when the saved list
  // appears.
  const bookmark = await holdRequests(page, '/bookmark');
  await openShipmentDetail(page, 'portBooked');
  await cancelByMistake(page);
  // Any saved card will do here: it proves that the list has loaded. Only then is the bookmark let
  // through, and the cancelled shipment has to join a list already on screen.
  await control(page, 'list_saved')
    .getByTestId(/^booking_card_/)
    .first()
    .waitFor();
  await bookmark.release();
  await savedCard(page, 'portBooked').waitFor();
});

journey("One of the driver's claims for a shipment is disputed", {}, async ({ page }) => {
  await openShipmentDetail(page, 'reimbursement');
  await tap(page, 'btn_review_reimbursement');
  const total = () => amountOn(control(page, 'tv_total_reimbursement'));
  // All claims are ticked at first, for 52,000. Without the tolls 25,000 remain, so the tolls are
  // 27,000 of it.
  await eventually(total, 52_000);
  await page.getByTestId('refund_item').filter({ hasText: 'Tolls' }).getByRole('checkbox').click();
  await eventually(total, 25_000);
  await tap(page, 'btn_confirm_reimbursement');
  await onScreen(page, 'Full_receipt');
  await page.getByTestId('reimbursement_alert').waitFor({ state: 'detached' });
  const { detail } = await shipmentOf(page, seededShipment('reimbursement'));
  // The shipment must record the reduced sum, not the one first claimed.
  assert.equal(detail.reimbursementFee, 25_000);
});

/**
 * Waits for step one filled in from the named shipment. The title tells an edit from a new
 * booking, and a sailing card shows that the route was taken over far enough to find sailings.
 */
const stepOneOf = async (page: Page, name: ShipmentName, title: string) => {
  await onScreen(page, 'BookingStep1');
  await control(page, 'tv_header_block').filter({ hasText: title }).waitFor();
  const { pickupAddress } = await shipmentOf(page, seededShipment(name));
  // The part before the first comma: "Jalan Satu 5, Jakarta" gives "Jalan Satu 5".
  const street = pickupAddress.address?.split(',')[0];
  await control(page, 'shipment_pickup').filter({ hasText: street }).waitFor();
  await control(page, 'sailing_card_0').waitFor();
};

journey("A shipment's detail leads to its edit, back, and to a duplicate", {}, async ({ page }) => {
  await openShipmentDetail(page, 'assigned');
  await tap(page, 'btn_edit_booking');
  await stepOneOf(page, 'assigned', 'Edit Booking');
  await goBack(page);
  await onScreen(page, 'Full_receipt');

  await tap(page, 'btn_duplicate');
  await stepOneOf(page, 'assigned', 'Ship LCL');
  // Unlike the edit, a duplicate leaves no detail beneath it: the listening ends, and back leads
  // to the front page.
  await isFollowed(page, false);
  await goBack(page);
  await onScreen(page, 'portal_module.PortalScreen');
});

journey('The edit of a shipment without a driver is a new booking', {}, async ({ page }) => {
  await openShipmentDetail(page, 'locating');
  await tap(page, 'btn_edit_booking');
  // Without a driver the edit first asks for consent, and then opens under the title of a new
  // booking, as a duplicate does.
  await tap(page, 'btn_popup_accept');
  await stepOneOf(page, 'locating', 'Ship LCL');
});
