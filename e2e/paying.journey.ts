/*
 * Pays for bookings by transfer and by card, and checks that the amount asked for is the one step
 * three showed. It also covers leaving, expiry, a declined card, and an edit that has to be paid
 * for. The recorded payment calls are compared as a whole list, so a needless second call fails a
 * journey as surely as a missing one.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { confirm, fillContact, goToStepThree, nextToStepThree, openId } from './booking';
import { journey } from './journey';
import { cardPage, choosePayment, paymentCalls } from './payments';
import {
  amountOn,
  control,
  goToStepTwo,
  next,
  onScreen,
  openBooking,
  pressBack,
  STEP_ONE,
  shown,
  stepTwo,
  tap,
} from './steps';
import { followed, recordOf, seededId, step } from './world';

/** Books for tomorrow, and gives the total that step three showed. */
const bookWith = async (page: Page, method: string) => {
  await goToStepThree(page, { time: 'schedule' });
  await fillContact(page, 1);
  // The total is read before confirming, because step three is gone afterwards.
  const total = await choosePayment(page, method);
  await confirm(page);
  return total;
};

/** An edit that costs more. */
const addHelp = async (page: Page) => {
  await tap(page, 'btn_edit_booking');
  await tap(page, 'popup_second_btn');
  // The stops of the booking must be filled in before Next is pressed, or step one would be judged
  // while still empty.
  await control(page, 'rcv_locations').getByText('Pasar Pagi').waitFor();
  await next(page);
  await stepTwo(page).waitFor();
  await page.getByRole('checkbox', { name: 'Driver helps to load' }).click();
  await nextToStepThree(page);
  await confirm(page);
};

journey(
  'A transfer is copied, paid, and the screen returns by itself',
  STEP_ONE,
  async ({ page }) => {
    // Without these permissions the browser may refuse to let the page write the clipboard or the
    // test read it.
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    const total = await bookWith(page, 'va-smd');
    assert.equal(await amountOn(control(page, 'txt_amount')), total);
    await page.getByRole('button', { name: 'Copy Total Payment' }).click();
    await shown(page, 'Copied').waitFor();
    assert.equal(
      await page.evaluate(() => navigator.clipboard.readText()),
      `Rp ${total.toLocaleString('id')}`,
    );
    await shown(page, 'ATM').click();
    // The instructions must contain the very account number that the screen shows.
    await shown(page, `Enter ${await control(page, 'txt_bank_number').innerText()}.`).waitFor();

    // The customer may look at the booking first, and come back.
    await tap(page, 'btn_booking_details');
    await tap(page, 'btn_pay');
    await control(page, 'txt_amount').waitFor();
    // The payment arrives from outside, with no press on the screen. The page has to notice it and
    // move on to the details alone.
    await step(page, await openId(page), 'pay');
    await control(page, 'ic_payment_paid').waitFor();
    await shown(page, /Booking Details \(\d\)/).waitFor();
    await onScreen(page, 'BookingDetailScreen');
    await control(page, 'btn_add_tip').waitFor();
    // The transfer screen was opened twice, yet one account was made: coming back reuses it.
    assert.deepEqual(await paymentCalls(page), ['presign 200', 'accounts 201']);
  },
);

journey(
  'An expired account is left, also when it expires while it is shown',
  STEP_ONE,
  async ({ page }) => {
    await page.evaluate((bookingId) => {
      sandbox.openRoute('whole_vehicle_module', {
        stack: 'PaymentDetailScreen',
        booking: { bookingId },
      });
    }, seededId('expired'));
    // An account that has already expired shows 0s and is left without a popup. One that expires
    // while it is shown, as below, explains itself first.
    await control(page, 'txt_time_left').filter({ hasText: /^0s$/ }).waitFor();
    await onScreen(page, 'BookingDetailScreen');

    const id = seededId('awaitingTransfer');
    await openBooking(page, id);
    await tap(page, 'btn_pay');
    await control(page, 'txt_amount').waitFor();
    await step(page, id, 'expire');
    await shown(page, 'Your booking has expired due to non-payment').waitFor();
    await tap(page, 'popup_third_btn');
    await onScreen(page, 'BookingDetailScreen');
    await shown(page, 'Duplicate').waitFor();
  },
);

journey(
  'The card page is left only when asked twice, or when the card fails',
  STEP_ONE,
  async ({ page }) => {
    await openBooking(page, seededId('awaitingCard'));
    await tap(page, 'btn_pay');
    await cardPage(page).getByText('Pay by card').waitFor();
    // The phone's back button alone does not leave the page: its own back button is still there to
    // be tapped, and leads to a question that needs a Yes.
    await pressBack(page);
    await tap(page, 'backBtn');
    await page.getByRole('button', { name: 'Yes' }).click();
    await onScreen(page, 'BookingDetailScreen');

    // Leaving did not cancel anything, so the same booking can still be paid, and this time the
    // card is declined.
    await tap(page, 'btn_pay');
    await cardPage(page).getByText('Decline the card').click();
    await shown(page, 'Your booking has expired due to non-payment').waitFor();
    await tap(page, 'popup_third_btn');
    await onScreen(page, 'BookingDetailScreen');
    await shown(page, 'Duplicate').waitFor();
  },
);

journey(
  'A card pays the total that was shown, and later what an edit adds',
  STEP_ONE,
  async ({ page }) => {
    // A locator is looked up anew at every use, so this one serves the card page of the booking
    // and later that of the edit.
    const price = cardPage(page).getByText(/^Rp/);
    const pay = () => cardPage(page).getByRole('button', { name: 'Pay', exact: true }).click();
    const total = await bookWith(page, 'card-id');
    assert.equal(await amountOn(price), total);
    await pay();
    await control(page, 'btn_add_tip').waitFor();
    const id = await openId(page);
    await followed(page, id);
    await step(page, id, 'accept');
    await shown(page, 'Booking Assigned').waitFor();
    await pressBack(page);

    await addHelp(page);
    const added = await amountOn(price);
    // The edit is left unpaid on purpose. Editing again must then offer the pending payment, at
    // the same amount, rather than start a new edit.
    await tap(page, 'backBtn');
    await page.getByRole('button', { name: 'Yes' }).click();
    await tap(page, 'btn_edit_booking');
    await shown(page, 'Pending Edits Payment').waitFor();
    await tap(page, 'popup_second_btn');
    assert.equal(await amountOn(price), added);
    await pay();
    await onScreen(page, 'BookingDetailScreen');
    await shown(page, 'Changes Confirmed').waitFor();
    // The extra is looked for in the record once the payment is through, so the edit has reached
    // the booking and not just the screen.
    const { booking_extra_requirements } = await recordOf(page, id);
    assert.match(JSON.stringify(booking_extra_requirements), /Driver helps to load/);
    // One call for the booking and one for the edit, although the card page was opened three
    // times.
    assert.deepEqual(await paymentCalls(page), ['presign 200', 'presign 200']);
  },
);

journey(
  'A card stays a card when the price fails once under step three',
  STEP_ONE,
  async ({ page }) => {
    await goToStepTwo(page, { time: 'schedule' });
    await page.evaluate(() =>
      sandbox.trouble({ replies: [{ path: 'settings_by_area', status: 500, times: 1 }] }),
    );
    await nextToStepThree(page);
    await shown(page, 'Oops something went wrong').waitFor();
    // A click on a bare point of the page, away from any named control, closes the message.
    await page.mouse.click(180, 100);
    await shown(page, 'Oops something went wrong').waitFor({ state: 'detached' });
    await fillContact(page, 1);
    const total = await choosePayment(page, 'card-id');
    await confirm(page);
    // Finding the price on the card page proves two things: the total is unchanged, and the
    // booking did not fall back to another way of paying.
    assert.equal(await amountOn(cardPage(page).getByText(/^Rp/)), total);
  },
);
