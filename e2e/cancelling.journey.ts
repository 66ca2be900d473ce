/*
 * Works through what a customer can do to an existing booking from its detail: cancel it, rate it,
 * mark its driver, edit it or replace a driver who stays silent. A journey opens a seeded booking,
 * or makes one, and replies to each dialog with `answer`, which takes a text of the dialog and the
 * button to press. `step` plays the part of the driver or the clock in between. What the screen
 * claims is then compared with the stored booking from `recordOf` or with the requests gathered by
 * `changes`.
 */
import assert from 'node:assert/strict';
import { driversOf } from '@sandbox/world/offers/drivers';
import type { Page } from 'playwright-core';
import {
  cancelAndSave,
  confirm,
  fillContact,
  nextToStepThree,
  openId,
  outwaitConfirm,
  passStepTwo,
} from './booking';
import { journey, requestsOf } from './journey';
import {
  answer,
  control,
  dialogGone,
  goBack,
  goToStepTwo,
  onScreen,
  openBooking,
  STEP_ONE,
  shown,
  stepTwo,
  tap,
} from './steps';
import { followed, recordOf, seededId, step } from './world';

const IPHONE = { ...STEP_ONE, os: 'ios' } as const;

/** The changes that were sent, each as its method, the last part of its address and its status. */
const changes = async (page: Page, address: RegExp) => {
  const requests = await requestsOf(page);
  // Reads are left out, so loading the page does not disturb the comparison. The pattern is tested
  // against the whole path while only its last part is kept: a POST to `bookings/7/cancel`
  // answered with 200 becomes `POST cancel 200`.
  return requests
    .filter(({ method, path }) => /POST|PUT/.test(method) && address.test(path))
    .map(({ method, path, status }) => `${method} ${path.split('/').at(-1)} ${status}`);
};

/**
 * A matching tab must be the selected one, so this waits for the app to have moved there, not
 * merely for the tab to exist.
 */
const amongSaved = (page: Page) =>
  page.getByRole('tab', { name: 'Saved', selected: true }).waitFor();

journey('A search is cancelled, with a reason', STEP_ONE, async ({ page }) => {
  const id = seededId('searching');
  await openBooking(page, id);
  await cancelAndSave(page);
  await amongSaved(page);
  // The list is compared whole and in order, so a repeated or additional change would fail as
  // well.
  assert.deepEqual(await changes(page, /cancel/), ['POST cancel 200', 'PUT cancel 200']);
  const { status, marked_as_favorite } = await recordOf(page, id);
  assert.deepEqual([status, marked_as_favorite], ['canceled', true]);
});

journey(
  'A late cancellation costs a fee, and its reasons fail to load',
  IPHONE,
  async ({ page }) => {
    await openBooking(page, seededId('lateToCancel'));
    await tap(page, 'btn_cancel_booking');
    // Reading the policy must not lose the dialog: after `goBack` the same question is still there
    // to be answered.
    await page.getByRole('link', { name: 'policy' }).click();
    await shown(page, 'Terms and Conditions').waitFor();
    await goBack(page);
    await answer(page, 'Rp 43.000 according to our', 'Cancel');

    // The failing reply is put in place before the final tap, and `times: 1` confines it to a
    // single request.
    await page.evaluate(() =>
      sandbox.trouble({ replies: [{ path: 'action_reasons', status: 502, times: 1 }] }),
    );
    // The number in brackets counts down. This tap comes while it still stands between 5 and 2,
    // and must do nothing: once the number is gone, the first POST is still the sole change.
    await shown(page, /Tap Here \([2-5]\)/).click();
    await shown(page, /Then Tap Here$/).waitFor();
    assert.deepEqual(await changes(page, /cancel/), ['POST cancel 200']);
    await answer(page, 'cancel fee of Rp 43.000', 'Pay Driver, Then Tap Here');

    await answer(page, 'Close', 'Close');
    await amongSaved(page);
    // With no reasons to choose from, the second PUT of an ordinary cancellation is absent and the
    // payment of the fee takes its place. It passes the filter because its full path contains
    // `cancel`, although the last part does not.
    assert.deepEqual(await changes(page, /cancel/), ['POST cancel 200', 'PUT fine_payment 200']);
  },
);

journey(
  'Three stars are given with a reason, and can then only be read',
  STEP_ONE,
  async ({ page }) => {
    const id = seededId('delivered');
    await openBooking(page, id);
    await tap(page, 'btn_rate_experience');
    await tap(page, 'star_3');
    await page.getByRole('checkbox', { name: 'Driver was late' }).click();
    await control(page, 'input_review').fill('An hour late.');
    await tap(page, 'btn_submit_rating');
    await dialogGone(page);
    // The record is read once, so the dialog must have closed first as the sign that the rating
    // has gone through.
    const { rating, review } = await recordOf(page, id);
    assert.deepEqual([rating, review], [3, 'An hour late.']);

    // The same button now opens what was given: the third star is checked, the fifth cannot be
    // pressed, and there is neither an input nor a submit button.
    await tap(page, 'btn_rate_experience');
    await shown(page, 'An hour late.').waitFor();
    assert.equal(await control(page, 'star_3').getAttribute('aria-checked'), 'true');
    assert.equal(await control(page, 'star_5').isDisabled(), true);
    assert.equal(await page.getByTestId(/input_review|btn_submit_rating/).count(), 0);
  },
);

journey("A fleet's driver is made a favourite, banned, and cleared", STEP_ONE, async ({ page }) => {
  // The opener's label tells the driver's present mark, so finding it by its exact text also
  // checks the result of the previous call. The wait comes first because a dialog that is still
  // closing would cover the opener.
  const mark = async (opener: string, card: string) => {
    await dialogGone(page);
    await control(page, 'tv_fav_ban_driver').getByText(opener, { exact: true }).click();
    await tap(page, card);
  };
  await openBooking(page, seededId('longHaul'));
  await mark('Favorite or ban', 'btn_favorite');
  // Only the favourite is met with a question about the fleet here; the ban below goes through
  // without one.
  await answer(page, 'This driver belongs to', 'Favorite');
  await mark('Favorited', 'btn_banned');
  // Choosing the ban a second time takes it away, and the label returns to the one it had at the
  // start.
  await mark('Banned', 'btn_banned');
  await shown(page, 'Favorite or ban').waitFor();
});

journey('A search is cancelled to edit it, and booked anew', STEP_ONE, async ({ page }) => {
  const id = seededId('searching');
  // The stops are read before the edit begins, to have something to compare the form with.
  const { locations } = await recordOf(page, id);
  await openBooking(page, id);
  await tap(page, 'btn_edit_booking');
  // The full stop is directly followed by the label of the Back button, so the pattern also fixes
  // that this sentence is the last thing said before the buttons.
  await answer(page, /until you confirm it again\.Back/, 'Edit Booking');
  // Twelve characters are enough to recognise the stop, even where the form shows a shortened
  // name.
  await control(page, 'rcv_locations').getByText(String(locations[1]?.name).slice(0, 12)).waitFor();
  // The search is given up as soon as the edit is agreed to, not when the new booking is
  // confirmed.
  assert.equal((await recordOf(page, id)).status, 'cancel_to_edit');

  await passStepTwo(page);
  await confirm(page);
  await onScreen(page, 'BookingDetailScreen');
  await control(page, 'btn_cancel_booking').waitFor();
});

journey('The edit of a paid booking says what becomes of the money', STEP_ONE, async ({ page }) => {
  const id = seededId('paidByTransfer');
  await openBooking(page, id);
  await followed(page, id);
  await tap(page, 'btn_edit_booking');
  // The amount has to begin with a digit from 1 to 9, so `Rp 150.000` passes and `Rp 0` does not.
  await answer(page, /via Virtual Account.*Rp [1-9][\d.]+ will be credited/, 'Back');
  await dialogGone(page);

  // An acceptance changes what the same button leads to: the talk of credited money gives way to a
  // notice about confirming edits.
  await step(page, id, 'accept');
  await answer(page, 'Booking Assigned', 'Back');
  await dialogGone(page);
  await tap(page, 'btn_edit_booking');
  await answer(page, 'To confirm any booking edits', 'Edit Booking');
  await control(page, 'btn_next_step_1').waitFor();
  // Unlike a search, an accepted booking keeps its status when its edit is opened.
  assert.equal((await recordOf(page, id)).status, 'driver_accept_booking');
});

journey('An edit that is not paid yet leads to its payment', STEP_ONE, async ({ page }) => {
  const id = seededId('paidByTransfer');
  // Accepted before the page opens the booking, so no popup about the driver has to be answered
  // first.
  await step(page, id, 'accept');
  const body = { object: { payment: { id: 1, status: 'presigned', amount: 20_000 } } };
  await openBooking(page, id);
  await control(page, 'btn_edit_booking').waitFor();
  // The function runs inside the browser and cannot see the variables of the test, so the body is
  // handed over as an argument. The reply must be set before the tap that asks for it.
  await page.evaluate(
    (body) => sandbox.trouble({ replies: [{ path: 'customer_quote_payment', status: 200, body }] }),
    body,
  );
  await tap(page, 'btn_edit_booking');
  await answer(page, 'Pending Edits Payment', 'Pay');
  await onScreen(page, 'PaymentDetailScreen');
});

journey(
  'A chosen driver who does not answer is asked again, then replaced',
  STEP_ONE,
  async ({ page }) => {
    const { free } = driversOf('ID');
    // The number is read from the screen on each call, so the time-out strikes the booking that
    // was just confirmed. It is followed first, so that the time-out arrives while the app is
    // listening.
    const bookInVain = async () => {
      await confirm(page);
      await control(page, 'txt_booking_id').waitFor();
      const id = await openId(page);
      await followed(page, id);
      await step(page, id, 'timeOut');
    };
    await goToStepTwo(page, { time: 'schedule' });
    await tap(page, 'btn_driver_assign');
    await control(page, `driver_${free.id}`).getByTestId('btn_assign').first().click();
    await control(page, 'assigned_driver').waitFor();
    await nextToStepThree(page);
    await fillContact(page, 1);
    await bookInVain();

    await answer(page, 'did not accept', 'Try Again');
    await onScreen(page, 'BookingStepThreeScreen');
    await control(page, 'tv_total_fee').waitFor();
    await outwaitConfirm(page);
    await bookInVain();

    await answer(page, 'did not accept', 'New Driver');
    await control(page, 'rcv_drivers').waitFor();
    // Leaving the list without a choice must not bring the silent driver back: step two then shows
    // no assigned driver.
    await goBack(page);
    await stepTwo(page).waitFor();
    assert.equal(await page.getByTestId('assigned_driver').count(), 0);
  },
);
