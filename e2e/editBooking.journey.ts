/*
 * Edits bookings that exist already, and follows an edit that costs more until it is paid or
 * expires. `addHelper` makes such an edit and stops at its payment; `step` then plays what happens
 * outside the app, and `payPendingEdit` leads from the booking's detail back to the open payment.
 * The journeys compare the back end's record, the card in the list and the texts on the screen,
 * which must agree on whether the edit holds. The others check that an abandoned edit leaves no
 * banner behind, and that an edit stays with the booking's own company.
 */
import assert from 'node:assert/strict';
import { employeeOf } from '@sandbox/world/people';
import type { Page } from 'playwright-core';
import { confirm, nextToStepThree, passStepTwo } from './booking';
import { journey } from './journey';
import { card, cardText, findBooking, openCard, openMyBookings } from './myBookings';
import {
  amountOn,
  control,
  dialogGone,
  goBack,
  next,
  onScreen,
  openBooking,
  shown,
  stepTwo,
  tap,
} from './steps';
import { letPass } from './waiting';
import { recordOf, seededId, step } from './world';

const BANNER = "You're in editing mode";

const CONFIRMED = 'Changes Confirmed';

/** Adds a helper to a booking that a driver has, and gives what that costs. */
const addHelper = async (page: Page, id: number) => {
  // A booking may come here with its driver, as in the second round of an edit that is made twice.
  // Accepting is then left out.
  if (!(await recordOf(page, id)).driver) await step(page, id, 'accept');
  await openBooking(page, id);
  await tap(page, 'btn_edit_booking');
  await shown(page, 'To confirm any booking edits').waitFor();
  await tap(page, 'popup_second_btn');
  // The price arrives after the form does. A digit in it shows that the form has the booking's
  // values, and the walk goes on only then.
  await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
  await next(page);
  await stepTwo(page).waitFor();
  await control(page, 'extra_Helper').getByTestId('add_icon').click();
  await nextToStepThree(page);
  await confirm(page);
  await onScreen(page, 'PaymentDetailScreen');
  return amountOn(control(page, 'txt_amount'));
};

/**
 * Time must pass before the look: a count taken at once would be 0 even if the text came a moment
 * later.
 */
const staysAway = async (page: Page, text: string | RegExp) => {
  await letPass(page, 2000);
  assert.equal(await page.getByText(text).count(), 0);
};

/**
 * Needs the booking's detail on the screen and an edit that is not paid yet. The edit button then
 * leads to the payment and not into the form. It ends once the amount shows, so that a caller can
 * let the payment succeed or expire under the customer's eyes.
 */
const payPendingEdit = async (page: Page) => {
  await tap(page, 'btn_edit_booking');
  await shown(page, 'Pending Edits Payment').waitFor();
  await tap(page, 'popup_second_btn');
  await control(page, 'txt_amount').waitFor();
};

journey('An edit that costs more holds once it is paid, and not before', {}, async ({ page }) => {
  const id = seededId('paidByTransfer');
  const added = await addHelper(page, id);
  await staysAway(page, CONFIRMED);
  await control(page, 'txt_time_left').waitFor();
  // The amount is read again after the wait, as it must still be what the edit cost when it was
  // confirmed.
  assert.equal(await amountOn(control(page, 'txt_amount')), added);
  await tap(page, 'btn_booking_details');
  await onScreen(page, 'BookingDetailScreen');
  await staysAway(page, CONFIRMED);

  await payPendingEdit(page);
  // The extras are read as one text, so the check needs to know nothing of their shape. The same
  // question is asked before and after the payment: `Helper` must be missing first and be there
  // afterwards.
  const extras = async () => JSON.stringify((await recordOf(page, id)).booking_extra_requirements);
  assert.doesNotMatch(await extras(), /Helper/);
  await step(page, id, 'pay');
  assert.match(await extras(), /Helper/);
  await control(page, 'ic_payment_paid').waitFor();
  assert.equal(await amountOn(control(page, 'txt_amount')), added);
  await onScreen(page, 'BookingDetailScreen');
  await shown(page, CONFIRMED).waitFor();
});

journey(
  'An edit whose payment expires leaves the booking as it was',
  {},
  async ({ page, open }) => {
    const id = seededId('paidByTransfer');
    await addHelper(page, id);
    // Loads the app afresh in the same world, so the unpaid edit is still there. The booking is
    // then reached through the list, and going back at the end leads to its card.
    await open();
    await openMyBookings(page);
    await findBooking(page, id);
    await openCard(page, id);
    await onScreen(page, 'BookingDetailScreen');
    await payPendingEdit(page);
    await step(page, id, 'expire');
    await shown(page, 'We were unable to update your edit').waitFor();
    await tap(page, 'popup_third_btn');
    await dialogGone(page);
    await goBack(page);
    await card(page, id).waitFor();
    // What has expired is the edit's payment, and the card must not say it of the booking.
    assert.doesNotMatch(await cardText(page, id), /expired/i);
  },
);

journey('An edit that a push ends is over', {}, async ({ page }) => {
  await openBooking(page, seededId('accepted'));
  await tap(page, 'btn_edit_booking');
  await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
  await shown(page, BANNER).waitFor();
  // Another booking opens while the first is still in its form, which is how a push takes the
  // customer away from an edit.
  await openBooking(page, seededId('searching'));
  await onScreen(page, 'BookingDetailScreen');

  await page.evaluate(() => sandbox.openRoute('creation_stack', { stack: 'FirstStepScreen' }));
  await shown(page, 'Select Address').waitFor();
  // The banner is counted once the new form is drawn, or it could be missing just because nothing
  // is there yet.
  assert.equal(await page.getByText(BANNER).count(), 0);
});

// The system is part of the name, and the picture of a failed journey is filed under its name, so
// neither picture overwrites the other.
for (const os of ['android', 'ios'] as const) {
  journey(
    `Dearer edits that stay unpaid are never said to be paid or confirmed, on ${os}`,
    { os },
    async ({ page, open }) => {
      const id = seededId('paidByTransfer');
      await step(page, id, 'accept');
      const cardOf = async () => {
        await open();
        await openMyBookings(page);
        await findBooking(page, id);
        return cardText(page, id);
      };
      // Read after the driver has accepted, since that step may change the card by itself.
      // `addHelper` then finds a driver and changes nothing but the edit.
      const before = await cardOf();
      // The second round begins after the first payment has expired, so an expired edit must not
      // stand in the way of a new one.
      for (const _ of ['once', 'twice']) {
        await open();
        await addHelper(page, id);
        await staysAway(page, CONFIRMED);
        await control(page, 'txt_time_left').waitFor();
        await tap(page, 'btn_booking_details');
        await onScreen(page, 'BookingDetailScreen');
        await staysAway(page, CONFIRMED);
        // The card is compared while the payment is still open, and once more after the last one
        // has expired.
        assert.equal(await cardOf(), before);
        await openCard(page, id);
        await payPendingEdit(page);
        await control(page, 'txt_time_left').waitFor();
        await step(page, id, 'expire');
      }
      assert.equal(await cardOf(), before);
    },
    { minutes: 4 },
  );
}

journey(
  "A company's booking is edited for the company, whoever the employee acts for",
  { user: 'employee', frontPage: 0 },
  async ({ page }) => {
    const id = seededId('accepted', employeeOf('ID'));
    const { company_id } = await recordOf(page, id);
    await openBooking(page, id);
    await tap(page, 'btn_edit_booking');
    await shown(page, BANNER).waitFor();
    // The journey does not say for which company the employee acts at the start. Opening the edit
    // must bring the host to the booking's company.
    assert.equal(await page.evaluate(() => sandbox.host.state.companyId), company_id);
    await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
    await passStepTwo(page);
    await confirm(page);
    // The record is read only after the loading sign has gone, so that it is not read while the
    // edit is still being sent.
    await page.getByTestId('loading-fullscreen').waitFor({ state: 'detached' });
    assert.equal((await recordOf(page, id)).company_id, company_id);
  },
);
