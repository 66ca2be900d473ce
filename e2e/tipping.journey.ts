/*
 * Gives tips to drivers in cash, by bank transfer and by card, each on a booking seeded for that
 * case. A journey opens the booking, enters an amount through the tip helper, and then compares
 * the screen with the booking's record. The list of payment calls, with their statuses and in
 * order, shows what reached the server and that nothing was sent twice. The last journey has a
 * driver accept while a tip is still unpaid.
 */
import assert from 'node:assert/strict';
import { journey } from './journey';
import { cardPage, paymentCalls, tip } from './payments';
import { amountOn, control, onScreen, openBooking, STEP_ONE, shown, tap } from './steps';
import { followed, recordOf, seededId, step } from './world';

journey(
  'A tip above the cap goes nowhere, and one in cash counts at once',
  STEP_ONE,
  async ({ page }) => {
    const id = seededId('searching');
    await openBooking(page, id);
    await tap(page, 'btn_add_tip');
    await shown(page, 'Please pay the tip in cash to the driver.').waitFor();
    // One rupiah above the cap.
    await tip(page, '170001');
    await shown(page, 'The maximum amount is Rp 170.000').waitFor();

    await page.getByRole('radio', { name: '+ Rp 21.000' }).click();
    await tap(page, 'btn_submit_tip');
    await shown(page, 'Tip added').waitFor();
    await control(page, 'btn_add_tip_more').waitFor();
    const { vendor_tipping_amount, total_fees } = await recordOf(page, id);
    assert.equal(vendor_tipping_amount, 21_000);
    assert.equal(await amountOn(control(page, 'tv_price_dialog_total_price_label')), total_fees);
    // A single call: the amount above the cap was stopped in the app, and cash needs no
    // presigning.
    assert.deepEqual(await paymentCalls(page), ['vendor_tippings 200']);
  },
);

journey(
  'A tip by transfer is presigned once, and counts when it is paid',
  STEP_ONE,
  async ({ page }) => {
    const id = seededId('paidByTransfer');
    await openBooking(page, id);
    await tap(page, 'btn_add_tip');
    // Unlike the cap, the minimum is enforced by the server, which answers 406 in the list of
    // calls below.
    await tip(page, '100');
    await shown(page, 'The smallest tip is Rp 10.000').waitFor();
    await tip(page, '20000');
    // With the bank's fee.
    assert.equal(await amountOn(control(page, 'txt_amount')), 24_000);

    // While it is unpaid, the button leads to it and not to a second one.
    await tap(page, 'btn_booking_details');
    await tap(page, 'btn_add_tip');
    assert.equal(await amountOn(control(page, 'txt_amount')), 24_000);
    await step(page, id, 'pay');
    await control(page, 'ic_payment_paid').waitFor();
    await control(page, 'btn_add_tip_more').waitFor();
    // The fee of 4.000 is paid to the bank and is no part of the tip.
    assert.equal((await recordOf(page, id)).vendor_tipping_amount, 20_000);
    // The second press of the tip button has added no call, so the pending transfer was shown
    // again.
    assert.deepEqual(await paymentCalls(page), [
      'vendor_tippings 406',
      'vendor_tippings 200',
      'presign 200',
      'accounts 201',
    ]);
  },
);

journey('A tip whose card is declined can be given again', STEP_ONE, async ({ page }) => {
  const id = seededId('paidByCard');
  await openBooking(page, id);
  await tap(page, 'btn_add_tip');
  await tip(page, '20000');
  await cardPage(page).getByText('Decline the card').click();
  await shown(page, 'Your tip transaction has expired').waitFor();
  await tap(page, 'popup_third_btn');

  await tap(page, 'btn_add_tip');
  await tip(page, '100000');
  // The tip of 100.000 and a card fee of 3.000.
  assert.equal(await amountOn(cardPage(page).getByText(/^Rp/)), 103_000);
  await cardPage(page).getByRole('button', { name: 'Pay', exact: true }).click();
  // The card page closes by itself after paying, and the app must be back on the booking before
  // its button is looked for.
  await onScreen(page, 'BookingDetailScreen');
  await control(page, 'btn_add_tip_more').waitFor();
  assert.equal((await recordOf(page, id)).vendor_tipping_amount, 100_000);
  // A declined tip is not taken up again: the second attempt asks for its own tipping and its own
  // presigning.
  const once = ['vendor_tippings 200', 'presign 200'];
  assert.deepEqual(await paymentCalls(page), [...once, ...once]);
});

journey('A driver who accepts before a tip is paid is announced', STEP_ONE, async ({ page }) => {
  const id = seededId('awaitingTip');
  await openBooking(page, id);
  await followed(page, id);
  await tap(page, 'btn_add_tip');
  // The payment must be on screen before the driver accepts, or the announcement would be tested
  // over the booking instead.
  await control(page, 'txt_amount').waitFor();
  await step(page, id, 'accept');
  await shown(page, 'Booking Assigned').waitFor();
});
