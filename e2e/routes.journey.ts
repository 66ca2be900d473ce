// The roads between the modules: each root route, and a module that is opened while it is open.
import type { RootParams, RootRoute } from '@common/navigation/navigation';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { card, findBooking, openMyBookings, search } from './myBookings';
import { control, goBack, shown, tap } from './steps';
import { eventually } from './waiting';
import { emit, seededId, seededShipment, shipmentOf } from './world';

/** What each is opened with, and what then shows. A new route doesn't compile without its line. */
const ROUTES: { [Route in Exclude<RootRoute, 'portal_module'>]: [RootParams[Route], string] } = {
  user_profile_module: [undefined, 'Manage Your Account'],
  whole_vehicle_module: [
    { stack: 'BookingDetailScreen', booking: { bookingId: seededId('accepted') } },
    'Waiting For Pickup',
  ],
  maritime_module: [{ stack: 'BookingStep1' }, 'Select door or port pickup'],
  general_module: [undefined, 'BANNED'],
  creation_stack: [undefined, 'Select Address'],
  location_provider: [{ from: 'FTL_FIRST_STEP', locationIndex: -1 }, 'Recently used'],
  web_view: [{ uri: '', title: 'House rules' }, 'House rules'],
  document_return: [undefined, 'Document Handling'],
  customer_service: [undefined, 'Please leave us a message'],
  fresh_chat: [undefined, 'Live Chat'],
  wallet: [undefined, 'Credits Available'],
  notification_center: [undefined, 'Promotions'],
};

// All routes run in one page, one after the other, so a route that doesn't lead back to the front
// page also stops those after it.
for (const os of ['android', 'ios'] as const) {
  journey(`Every root route opens, and leads back (${os})`, { os }, async ({ page }) => {
    await control(page, 'front_page').waitFor();
    for (const [route, [params, text]] of Object.entries(ROUTES)) {
      // `Object.entries` loses the tie between a route and its own parameters. The casts only
      // satisfy the compiler; the table's type has already checked each pair.
      await page.evaluate(
        ([to, given]) => sandbox.openRoute(to as 'wallet', given as never),
        [route, params],
      );
      await shown(page, text).waitFor();
      await tap(page, route === 'user_profile_module' ? 'profile_back' : 'backBtn');
      await control(page, 'front_page').waitFor();
    }
  });
}

const seaPush = (page: Page, id: string) =>
  page.evaluate((id) => sandbox.news.seaFreightPush(sandbox.host, { id }), id);

/**
 * Opens the bookings list as a push would. `object` is JSON text, not an object.
 */
const listsPush = (page: Page) =>
  emit(page, 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', {
    navigationConfig: { stack: 'MyBookingsScreen' },
    notification: { object: '{"tabSelected":0}' },
  });

/**
 * Asks the app for the id first, since a shipment that was already open shows the same element.
 * Only then does it wait for the screen; the third argument is the message if the id never comes.
 */
const showsShipment = (page: Page, id: string) =>
  eventually(
    () => page.evaluate(() => sandbox.openShipmentId()),
    id,
    `Shipment ${id} is not the open one`,
  ).then(() => control(page, 'tv_shipment_id').waitFor());

const [FIRST, SECOND] = [seededShipment('atSea'), seededShipment('locating')];

// Runs once over each start screen, because the shipment lies on a different one each time.
for (const frontPage of [0, 1] as const) {
  const where = frontPage ? 'over the front page' : 'over the first step';
  journey(`A covered shipment makes way for another, ${where}`, { frontPage }, async ({ page }) => {
    await seaPush(page, FIRST);
    await showsShipment(page, FIRST);
    // Covers the first shipment with the chat, so the second push arrives while that shipment is
    // open but out of sight.
    await emit(page, 'NATIVE/GO_TO_FRESH_CHAT');
    await shown(page, 'Live Chat').waitFor();
    await seaPush(page, SECOND);
    await showsShipment(page, SECOND);
    // Counts in the whole document, hidden screens included. Two would mean that the first
    // shipment still lies beneath the second.
    await eventually(() => page.getByTestId('tv_shipment_id').count(), 1);

    // The way back is tried too: from the second shipment, the list must open the first again and
    // not stay with the one already there.
    await listsPush(page);
    await card(page, FIRST).click();
    await eventually(() => page.evaluate(() => sandbox.openShipmentId()), FIRST);
  });
}

journey('My bookings load again when a copy over them has closed', {}, async ({ page }) => {
  await openMyBookings(page, 1);
  await listsPush(page);
  // The copy on top must have loaded, with a count of at least two digits such as "12 outbound",
  // before it is closed. Going back sooner would test another case.
  await control(page, 'list_ongoing')
    .getByText(/\d\d outbound/)
    .waitFor();
  await goBack(page);
  await control(page, 'list_ongoing')
    .getByTestId(/^booking_card_/)
    .first()
    .waitFor();
});

journey('The push that opened the app stays out of later bookings', {}, async ({ page, open }) => {
  // Starts the app from a push for one shipment. A new sea booking begun afterwards must open on
  // its empty pickup choice, not on that shipment's receipt.
  await open({
    launch: {
      navigationConfig: { module: 'maritime_module', stack: 'Full_receipt' },
      booking: { booking_id: FIRST },
    },
  });
  await shown(page, 'Ship LCL').click();
  await control(page, 'shipment_pickup').waitFor();

  const pushed = seededId('canceledByDriver');
  // The booking of the push differs from the one opened below, so a leftover of the push would
  // show up as the wrong booking or the wrong way back.
  const fields = { booking_id: pushed, event: 'booking_canceled_by_driver' };
  await open({
    launch: { booking: { booking_id: pushed }, notification: { object: JSON.stringify(fields) } },
  });
  await openMyBookings(page, 1);
  await findBooking(page, seededId('delivered'));
  await card(page, seededId('delivered')).click();
  await control(page, 'booking_detail').waitFor();
  // Back from the detail must lead to the list of past bookings that the card was tapped in.
  await goBack(page);
  await control(page, 'list_past').waitFor();
});

journey('A shipment’s card loses its reminder with the confirmed claims', {}, async ({ page }) => {
  const id = seededShipment('reimbursement');
  const { providerRelation } = await shipmentOf(page, id);
  await openMyBookings(page);
  // Narrows the list to one card, and the wait for "1 booking found" makes sure of it. The strip
  // tapped next then belongs to this shipment.
  await search(page, 'Booking ID', String(providerRelation?.bookingNumber));
  await card(page, id).waitFor();
  await shown(page, '1 booking found').waitFor();
  await tap(page, 'ReimbursementStrip');
  await tap(page, 'btn_confirm_reimbursement');
  // The card has to be back before the strip is looked for. Its absence would prove nothing while
  // the list isn't showing.
  await card(page, id).waitFor();
  await page.getByTestId('ReimbursementStrip').waitFor({ state: 'detached' });
});
