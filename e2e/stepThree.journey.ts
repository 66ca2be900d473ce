/*
 * Takes bookings through the third step, where contacts and payment are entered and Confirm is
 * pressed, and checks what the service received. The helpers from the booking module lead to that
 * step and fill it, booked reads the resulting record, and sent counts the requests that were
 * made. Much of this guards against booking twice or by accident: lost answers, slow lines, double
 * taps and the back button. Edits and duplicates are compared with the booking they started from.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  booked,
  confirm,
  contact,
  fillContact,
  goToStepThree,
  nextToStepThree,
  outwaitConfirm,
  passStepTwo,
  totalOnScreen,
} from './booking';
import { journey, requested, requestsOf } from './journey';
import {
  answerTime,
  control,
  goBack,
  goToStepTwo,
  next,
  openBooking,
  pressBack,
  STEP_ONE,
  shown,
  stepTwo,
  tap,
  tapTwice,
} from './steps';
import { eventually, holdRequests, letPass } from './waiting';
import { recordOf, seededId, step } from './world';

/**
 * Shared by the count of requests and by the troubles staged below, so both always mean the same
 * address.
 */
const ENTRY = 'booking-entry/bookings';
const RED = 'rgb(240, 68, 51)';

/**
 * Covers everything since the page's record began, not just the latest action. The path need only
 * contain the address, so an edit, whose path ends with the booking's ID, is counted as well.
 */
const sent = async (page: Page, method: string) => {
  const requests = await requestsOf(page);
  return requests.filter((one) => one.method === method && one.path.includes(ENTRY));
};

/**
 * Gives one answer per box in document order, name before phone for each stop. For two stops
 * [false, false, false, true] means that only the second phone is marked. The colour is passed in
 * because the function runs in the browser, and it is written as rgb because computed styles are
 * reported that way.
 */
const redBoxes = (page: Page) =>
  page
    .getByTestId(/^(name|phone)_box$/)
    .evaluateAll(
      (boxes, red) => boxes.map((box) => getComputedStyle(box).borderTopColor === red),
      RED,
    );

journey('A cash booking carries what was entered', STEP_ONE, async ({ page }) => {
  await goToStepTwo(page, { time: 'schedule' });
  await page.getByRole('checkbox', { name: 'Driver helps to load' }).click();
  await nextToStepThree(page);
  await tap(page, 'cb_signature_waiver');

  const { block, name, phone } = contact(page, 1);
  await name.fill('Rina');
  await phone.fill('');
  // Scrolled to the top, so the field can only come into view below if Confirm brings it there.
  await control(page, 'step_three').evaluate((list) => list.scrollTo(0, 0));
  await confirm(page);
  await eventually(() => redBoxes(page), [false, false, false, true]);
  // The field's lower edge must end up more than 60 pixels above the bottom of the window, not
  // merely somewhere inside it.
  await page.waitForFunction(
    (box) => box && box.getBoundingClientRect().bottom < window.innerHeight - 60,
    await phone.elementHandle(),
  );

  // Separators are entered on purpose: the booking must hold +66812345678, while the form shows
  // the country code on its own.
  await phone.fill('+66 81-234-5678');
  await block.getByText('+66', { exact: true }).waitFor();
  await block.getByTestId('tv_note').click();
  await page.getByTestId('edit_text').fill(' Blue gate ');
  await tap(page, 'btn_save');
  await block.getByRole('radio').click();

  // What was entered outlasts a step back.
  await goBack(page);
  await nextToStepThree(page);
  await block.getByText('Blue gate').waitFor();
  // The total is read before confirming, because the form is gone afterwards and the booking must
  // carry this very amount.
  const total = await totalOnScreen(page);
  await confirm(page);

  const booking = await booked(page);
  const stop = booking.locations[1];
  assert.deepEqual(
    [stop?.recipient_name, stop?.recipient_phone, stop?.description, stop?.is_payer],
    ['Rina', '+66812345678', 'Blue gate', true],
  );
  assert.deepEqual([booking.total_fees, booking.require_signatures], [total, true]);
  assert.match(JSON.stringify(booking.booking_extra_requirements), /Driver helps to load/);
});

journey(
  'Confirm outlasts a lost network, and books once on a slow line',
  STEP_ONE,
  async ({ page }) => {
    await goToStepThree(page, { time: 'schedule' });
    await fillContact(page, 1, 'Rina');
    await page.evaluate(() => sandbox.trouble({ offline: true }));
    await confirm(page);
    await shown(page, 'Retry').waitFor();
    assert.equal(await contact(page, 1).name.inputValue(), 'Rina');

    // An empty set of troubles brings the network back.
    await page.evaluate(() => sandbox.trouble({}));
    // The hold is set before Retry is pressed, so the booking stays unanswered while Confirm is
    // pressed three more times.
    const { asked, release } = await holdRequests(page, ENTRY);
    // Within a second of the last attempt, another one gets the same answer.
    await letPass(page, 1100);
    await shown(page, 'Retry').click();
    await asked();
    // Past the loading view and the quiet period, as a screen reader's taps would come.
    const press = () => control(page, 'btn_confirm_booking').dispatchEvent('click');
    await press();
    await outwaitConfirm(page).then(press);
    await outwaitConfirm(page).then(press);
    await release();
    assert.equal((await booked(page)).locations[1]?.recipient_name, 'Rina');
    // One request in all: neither the failed attempt without a network nor the three presses
    // during the hold may add another.
    assert.equal((await sent(page, 'POST')).length, 1);
  },
);

journey('A booking whose answer is lost is found, and made once', STEP_ONE, async ({ page }) => {
  await goToStepThree(page, { time: 'schedule' });
  await fillContact(page, 1);
  // Only the first attempt is hit. A second one would go through normally and show up as a count
  // of 2.
  const lost = { path: ENTRY, method: 'POST', status: 504, isLost: true, times: 1 };
  await page.evaluate((reply) => sandbox.trouble({ replies: [reply] }), lost);
  await confirm(page);
  await booked(page);
  assert.equal((await sent(page, 'POST')).length, 1);
});

journey(
  'The back button never uncovers a form that has been booked',
  STEP_ONE,
  async ({ page }) => {
    await goToStepThree(page, { time: 'schedule' });
    await fillContact(page, 1);
    await tap(page, 'payment_method_va-smd');
    await shown(page, 'Virtual Account Service').waitFor();
    // Held so that the back button is pressed while the booking is still being prepared for
    // payment. The payment screen must appear all the same once the request is let go.
    const presign = await holdRequests(page, '/presign');
    await confirm(page);
    await presign.asked();
    await pressBack(page);
    await presign.release();
    await control(page, 'txt_amount').waitFor();
    await pressBack(page);
    // Going back from the payment must lead to the list of bookings, since the form below would
    // allow a second booking.
    await page.waitForFunction(() => JSON.stringify(sandbox.shownRoute()).includes('MyBookings'));
  },
);

journey(
  'Another billing account starts over, and is billed with its tag',
  { ...STEP_ONE, user: 'employee' },
  async ({ page }) => {
    await goToStepThree(page, { time: 'schedule', destination: 'Jalan Anggrek 9' });
    await fillContact(page, 1);
    await tap(page, 'btn_change_account');
    await tap(page, 'radioButton');
    await tap(page, 'btn_save');
    // Seeing the loading view first shows that the change of account has really set off a new
    // price.
    await page.getByTestId('loading-fullscreen').waitFor();
    await shown(page, "We've updated your price.").waitFor();
    await pressBack(page);

    // The change of account discards the progress made, so the second step has to be passed again
    // before the tag can be chosen.
    await passStepTwo(page);
    await tap(page, 'checkbox_tag');
    await page.getByRole('radio', { name: 'Showroom' }).click();
    await control(page, 'txt_tag_name').waitFor();
    await confirm(page);
    const booking = await booked(page);
    assert.ok(booking.company_id);
    assert.match(JSON.stringify(booking.sub_account_tag), /Showroom/);
    assert.equal(booking.locations[1]?.recipient_name, 'Budi');
  },
);

journey(
  'A second tap on Save, in the sheet over Confirm, books nothing',
  { ...STEP_ONE, user: 'employee' },
  async ({ page }) => {
    await goToStepThree(page, { time: 'schedule', destination: 'Jalan Anggrek 9' });
    await fillContact(page, 1);
    await tap(page, 'btn_change_account');
    await tapTwice(page, 'btn_save');
    // That nothing is sent cannot be awaited, so a second has to pass in which a stray booking
    // would show.
    await letPass(page, 1000);
    assert.deepEqual(await sent(page, 'POST'), []);
    // Confirming afterwards shows that the double tap did not leave the form blocked.
    await confirm(page);
    await booked(page);
  },
);

journey('A duplicate has the stops, extras, contacts and signature', STEP_ONE, async ({ page }) => {
  // The original is read before it is duplicated, so the copy can be compared with it at the end.
  const first = await recordOf(page, seededId('severalStops'));
  await page.evaluate((duplicateBookingId) => {
    sandbox.openRoute('creation_stack', { stack: 'FirstStepScreen', duplicateBookingId });
  }, first.id);
  // Only the first 12 characters are looked for, so a screen that cuts long names short still
  // matches.
  await shown(page, String(first.locations[1]?.name).slice(0, 12)).waitFor();
  await next(page);
  // Its pickup time has passed.
  await answerTime(page);
  await shown(page, /^9:30, /).waitFor();
  await next(page);
  await stepTwo(page).waitFor();
  // Confirm takes the place of Next, whose second tap must not book.
  await tapTwice(page, 'btn_next_step_2');
  await letPass(page, 1000);
  assert.deepEqual(await sent(page, 'POST'), []);
  await page.getByRole('checkbox', { name: 'Require Signatures', checked: true }).waitFor();
  await confirm(page);

  const copy = await booked(page);
  // Keeps what a duplicate has to take over: the stops with their contacts, and the extras with
  // their amounts. The ID is left out because it must differ. If neither record has extras, both
  // sides are undefined and still equal.
  const gist = ({ locations, booking_extra_requirements }: typeof copy) => ({
    stops: locations.map((stop) => [stop.name, stop.recipient_name, stop.recipient_phone]),
    extras: booking_extra_requirements?.map((line) => [line.name, line.selected_amount]),
  });
  assert.notEqual(copy.id, first.id);
  assert.deepEqual(gist(copy), gist(first));
});

journey(
  'A major edit is asked about, sent once, and leads back to the booking',
  STEP_ONE,
  async ({ page }) => {
    const id = seededId('accepted');
    await openBooking(page, id);
    // The stops from before the edit are needed to find the second one on screen and replace it.
    const { locations } = await booked(page);
    await tap(page, 'btn_edit_booking');
    await shown(page, String(locations[1]?.name).slice(0, 12)).click();
    await shown(page, 'Pasar Pagi').click();
    await control(page, 'rcv_locations').getByText('Pasar Pagi').waitFor();
    await passStepTwo(page);
    await shown(page, 'Booking Summary').waitFor();
    await confirm(page);
    await shown(page, 'Submit Edits').waitFor();
    await shown(page, '5 minutes').waitFor();
    // The edit must wait for the answer to the question; a request at this point would have been
    // sent without consent.
    assert.equal((await sent(page, 'PUT')).length, 0);

    await tap(page, 'popup_second_btn');
    await requested(page, `${ENTRY}/${id}`);
    assert.equal((await booked(page)).id, id);
    // Comparing the whole list of statuses checks two things at once: a single edit was sent, and
    // it succeeded.
    assert.deepEqual(
      (await sent(page, 'PUT')).map(({ status }) => status),
      [200],
    );
  },
);

journey(
  'A paid edit that the gateway refuses leads to support; a cheaper one is refunded',
  STEP_ONE,
  async ({ page }) => {
    const id = seededId('paidByTransfer');
    await step(page, id, 'accept');
    // Switches the staged payment gateway over, so the edit confirmed below is refused and the way
    // to support appears.
    await page.evaluate(() => sandbox.tell('offers', { switches: { gateway: 'newFees' } }));
    await openBooking(page, id);
    await tap(page, 'btn_edit_booking');
    await tap(page, 'popup_second_btn');
    await shown(page, "You're in editing mode").waitFor();
    await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
    await next(page);
    // The extra makes the edit dearer, so there is something to pay; the discount further down
    // then turns the difference into a refund.
    await page.getByRole('checkbox', { name: 'Driver helps to load' }).click();
    await nextToStepThree(page);
    await confirm(page);
    await shown(page, 'Contact CS').click();
    await page.waitForFunction(() => sandbox.host.callsOf('openChatCSByTag').length === 1);
    await pressBack(page);

    await tap(page, 'cb_discount_code');
    await control(page, 'edt_discount_code').fill('welcome');
    await tap(page, 'apply_remove_discount');
    await shown(page, 'Refund to Wallet').waitFor();
    assert.equal(await totalOnScreen(page), 0);
    // Confirm ignores presses for a while after the last one, so without this wait the second
    // attempt could be lost.
    await outwaitConfirm(page);
    await confirm(page);
    await shown(page, 'Changes Confirmed').waitFor();
    assert.ok(Number((await booked(page)).refund_to_wallet) > 0);
    // The refused attempt must not have changed the booking, so only the refunded edit is counted.
    assert.equal((await sent(page, 'PUT')).length, 1);
  },
);
