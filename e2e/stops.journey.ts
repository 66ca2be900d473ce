/*
 * Opens seeded bookings on their detail screen and follows what a customer does there: looking at
 * proofs, documents and cash, changing a note, reviewing a reimbursement. A last journey writes to
 * the helpdesk instead. Actions go through the page, while the sandbox supplies the bookings and
 * the server's refusals. Several results are checked twice, on the screen and in what the sandbox
 * has recorded, and the screen comes first because its text shows that the answer has arrived.
 */
import assert from 'node:assert/strict';
import type { RecordedRequest } from '@sandbox/backend/sandbox';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import { control, goBack, openDetail, STEP_ONE, shown, tap } from './steps';
import { eventually, restingPlace } from './waiting';
import { recordOf, seededId } from './world';

const open = async (page: Page, id: number) => {
  // The front page must be up before a route is opened from outside, as no tap leads there.
  await control(page, 'tv_service_type').waitFor();
  await openDetail(page, id);
};

const openStop = async (page: Page, id: number, position: number) => {
  await open(page, id);
  await page.getByRole('tab', { name: /Locations/ }).click();
  // Counts from 0 among the stops of the detail screen only. The locator looks the stop up anew at
  // each use, so it still works after the customer has gone elsewhere and come back.
  return page.getByTestId('booking_detail').getByTestId('rcv_locations').nth(position);
};

journey('A finished booking shows its proofs', STEP_ONE, async ({ page }) => {
  const stop = await openStop(page, seededId('withProofs'), 1);
  await shown(page, 'Recipient was not there').waitFor();
  await stop.getByTestId('txt_location_name').click();
  await stop.getByText('Signature & Goods').click();
  await stop.getByLabel('Photo 2').click();
  await control(page, 'image_viewer').getByRole('img').first().waitFor();

  // A tap on the picture is none on the card below, which would fold.
  await control(page, 'image_viewer').click();
  await tap(page, 'btn_close_image');
  await page.getByTestId('image_viewer').waitFor({ state: 'hidden' });
  // The photos can be seen only while the card is unfolded, so this proves that closing the viewer
  // left it open.
  await stop.getByLabel('Photo 1').waitFor();
});

journey('A stop leads to its documents and cash, and back', STEP_ONE, async ({ page }) => {
  const stop = await openStop(page, seededId('severalStops'), 4);
  // In one frame, so that the list is covered before it has told of its move.
  await stop.getByTestId('tv_document_return').evaluate((row: HTMLElement) => {
    row.scrollIntoView();
    row.click();
  });
  await control(page, 'cpod_stop_4').getByText('1.020.000').waitFor();
  await goBack(page);
  await stop.getByText('Document Return, Cash On Delivery').waitFor();

  // The list is where it was left, and the top block still scrolled away.
  await eventually(async () => (await restingPlace(control(page, 'top_block'))).y < 0, true);
});

journey('The server refuses a note, and it goes to the chat', STEP_ONE, async ({ page }) => {
  const stop = await openStop(page, seededId('inProgress'), 1);
  const before = await stop.getByTestId('tv_note').textContent();
  await stop.getByTestId('note_wrap').click();
  await control(page, 'edit_text').fill('Ring twice');
  // Set only now, so that opening the booking and the editor meets no trouble and the save alone
  // is refused.
  await page.evaluate(() => sandbox.trouble({ replies: [{ path: '/note', status: 422 }] }));
  await tap(page, 'btn_save');
  await shown(page, 'Driver is about to reach the location').waitFor();
  // The refused text must not stay on the card as if it had been saved.
  assert.equal(await stop.getByTestId('tv_note').textContent(), before);

  await shown(page, 'Send in Chat').click();
  // The chat belongs to the host app, so the typed note is looked for in the arguments of the
  // recorded call.
  await page.waitForFunction(() =>
    JSON.stringify(sandbox.host.callsOf('openDriverChat')).includes('Ring twice'),
  );
});

journey('A toll is disputed and the rest confirmed', STEP_ONE, async ({ page }) => {
  const id = seededId('toReview');
  await open(page, id);
  await tap(page, 'btn_review_reimbursement');
  const total = (text: string) => control(page, 'price-bill').filter({ hasText: text }).waitFor();
  await total('Rp 71.000');
  await page.getByTestId('refund_item').filter({ hasText: 'Tolls' }).getByRole('checkbox').click();
  // Unticking the tolls takes off 71.000 - 52.000 = 19.000.
  await total('Rp 52.000');

  await tap(page, 'btn_confirm_reimbursement');
  await shown(page, 'Please reimburse your driver Rp 52.000').waitFor();
  await tap(page, 'btn_reimbursement_complete');
  await shown(page, 'Waiting for driver to confirm reimbursement').waitFor();
  const { tolls_fees, parking_fees } = await recordOf(page, id);
  // The disputed toll is stored as 0, while the parking fee stays as it was.
  assert.deepEqual([tolls_fees, parking_fees], [0, 5000]);
});

journey('A ticket reads as typed at the helpdesk', STEP_ONE, async ({ page }) => {
  // Markup would vanish if the text were read as HTML, and $& would turn into the matched text if
  // it served as a replacement string.
  const message = 'The <b>crate</b> cost $& more';
  await control(page, 'tv_service_type').waitFor();
  await page.evaluate(() => sandbox.openRoute('customer_service'));
  await control(page, 'edt_message').fill(message);
  const posted = page.waitForRequest(/\/api\/v2\/tickets$/);
  await tap(page, 'btn_submit_ticket');
  await shown(page, 'Thanks for your message').waitFor();

  const requests = await requestsOf(page);
  const { headers } = requests.find(({ path }) => path.endsWith('/tickets')) as RecordedRequest;
  assert.match(headers.authorization ?? '', /^Basic /);
  // Names and values are both searched: the ticket takes its own Basic authorization and none of
  // these headers of the app.
  assert.doesNotMatch(JSON.stringify(headers), /bearer|fcm-token|app-version/i);

  const agent = await page.context().newPage();
  // The helpdesk's own page is at the root of the address that the ticket was posted to.
  await agent.goto((await posted).url().replace('/api/v2/tickets', ''));
  await agent.getByText(message, { exact: true }).waitFor();
});
