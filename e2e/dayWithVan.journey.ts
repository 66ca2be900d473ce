// Whole ways of a customer with a van, by taps alone: what one module hands to the next.
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  booked,
  cancelAndSave,
  confirm,
  fillContact,
  goToStepThree,
  nextToStepThree,
  openId,
  passStepTwo,
  totalOnScreen,
} from './booking';
import { journey } from './journey';
import { card, findBooking, myBookingsByMenu, openCard, tab } from './myBookings';
import { choosePayment, tip } from './payments';
import { chooseDoor } from './shipment';
import {
  amountOn,
  answer,
  chooseTime,
  chooseVehicle,
  control,
  dialogGone,
  goBack,
  next,
  says,
  shown,
  stepTwo,
  TOMORROW,
  tap,
} from './steps';
import { eventually } from './waiting';
import { followed, recordOf, step } from './world';

const LONG = { minutes: 4 };

const startBooking = (page: Page) => tap(page, 'FTL0');
/**
 * Gives the total as a number, which lets the journeys add a tip to it and compare it with the
 * stored fees.
 */
const totalOfDetail = (page: Page) => amountOn(control(page, 'tv_price_dialog_total_price_label'));

journey(
  'A van is booked, paid, tipped, followed, rated, found under Past and booked again',
  { os: 'android' },
  async ({ page }) => {
    await startBooking(page);
    await goToStepThree(page);
    await fillContact(page, 1, 'Rina');
    // The price in cash is noted before the bank is chosen, as the copy at the end must come back
    // to it.
    const inCash = await totalOnScreen(page);
    const total = await choosePayment(page, 'va-smd');
    await confirm(page);
    assert.equal(await amountOn(control(page, 'txt_amount')), total);
    const id = await openId(page);
    await step(page, id, 'pay');

    // A tip is taken only while a driver is looked for.
    await control(page, 'btn_add_tip').waitFor();
    assert.equal(await totalOfDetail(page), total);
    await tap(page, 'btn_add_tip');
    await tip(page, '20000');
    // The tip is read from its payment instead of being taken as 20000, so the later sum includes
    // whatever that payment asks for.
    const tipped = await amountOn(control(page, 'txt_amount'));
    await step(page, id, 'pay');
    await control(page, 'btn_add_tip_more').waitFor();
    // The new total comes after the payment, so it is polled: with 150000 for the ride and 20000
    // for the tip it must reach 170000.
    await eventually(() => totalOfDetail(page), total + tipped);

    await followed(page, id);
    // The stops returned here are kept as the model for the comparison with the duplicated
    // booking.
    const { driver, locations } = await step(page, id, 'accept');
    await shown(page, 'Booking Assigned').waitFor();
    await tap(page, 'popup_second_btn');
    await says(page, 'txtDriverName', String(driver?.name));
    await control(page, 'driver_marker').waitFor();
    // The first signature turns the map towards the destination. The second ends the ride, after
    // which the front page has to appear without a tap.
    await step(page, id, 'sign');
    await control(page, 'map').getByText('TO', { exact: true }).waitFor();
    await step(page, id, 'sign');

    await control(page, 'front_page').waitFor();
    await myBookingsByMenu(page);
    await tab(page, 'Past').click();
    // A locator is looked up anew at each use, so `past` still finds the card after the detail has
    // been opened and closed.
    const past = control(page, 'list_past').getByTestId(`booking_card_${id}`);
    await past
      .getByTestId('bookingStatus')
      .getByText(/completed/i)
      .waitFor();
    await past.getByText('Kelapa Gading').waitFor();
    await past.getByText(String(driver?.name.split(' ')[0])).waitFor();
    await openCard(page, id);
    await says(page, 'txt_booking_id', id);
    assert.equal(await totalOfDetail(page), total + tipped);
    await tap(page, 'btn_rate_experience');
    await tap(page, 'star_5');
    await tap(page, 'btn_submit_rating');
    await dialogGone(page);
    // The stored rating is polled, because a closed dialog alone does not prove what was saved.
    await eventually(async () => (await recordOf(page, id)).rating, 5);
    await goBack(page);

    await past.getByText('Duplicate').click();
    await control(page, 'rcv_locations').getByText('Pasar Pagi').waitFor();
    // A digit in the price shows that the quote for the copied stops has come, which is awaited
    // before going on to step two.
    await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
    await passStepTwo(page);
    await confirm(page);
    const copy = await booked(page);
    // Neither the tip nor the bank's fee comes along.
    assert.equal(copy.total_fees, inCash);
    // Only the name of the stop and its recipient are compared, as the other fields of a stop
    // belong to the particular ride.
    const gist = (stops: typeof locations) =>
      stops.map((stop) => [stop.name, stop.recipient_name, stop.recipient_phone]);
    assert.notEqual(copy.id, id);
    assert.deepEqual(gist(copy.locations), gist(locations));
  },
  LONG,
);

journey(
  'An employee books for her company with a tag, edits and cancels',
  { os: 'ios', user: 'employee' },
  async ({ page }) => {
    await tap(page, 'hamburger');
    await tap(page, 'sme_label_layout');
    await tap(page, 'company_501');
    // The company's name must be on the menu before the booking starts, since the booking is later
    // checked to belong to company 501.
    await says(page, 'txt_customer_name', 'Toko Maju Bersama');
    // The switch's loading view takes the tap beside the menu while it fades.
    await eventually(async () => {
      await page.mouse.click(365, 300);
      return page.getByTestId('side_menu').count();
    }, 0);

    await startBooking(page);
    await goToStepThree(page, { time: 'schedule', destination: 'Jalan Anggrek 9' });
    await fillContact(page, 1);
    await tap(page, 'checkbox_tag');
    await page.getByRole('radio', { name: 'Showroom' }).click();
    await control(page, 'txt_tag_name').waitFor();
    // Kept for two checks: it must equal the stored fees now, and be less than the price after the
    // edit.
    const total = await totalOnScreen(page);
    await confirm(page);
    const { id, company_id, total_fees, pickup_time } = await booked(page);
    assert.deepEqual([company_id, total_fees], [501, total]);
    await control(page, 'booking_detail').getByText('Showroom').waitFor();

    await goBack(page);
    await findBooking(page, id);
    await card(page, id).getByTestId('subAccountSection').getByText('Showroom').waitFor();
    await openCard(page, id);
    // The edit walks through all three steps again: the first is left as it is, the second gains a
    // paid service, and the third gets another recipient but must still hold the tag.
    await tap(page, 'btn_edit_booking');
    await answer(page, /until you confirm it again\.Back/, 'Edit Booking');
    await control(page, 'tv_tally_price').getByText(/\d/).waitFor();
    await next(page);
    await stepTwo(page).waitFor();
    await page.getByRole('checkbox', { name: 'Driver helps to load' }).click();
    await nextToStepThree(page);
    await says(page, 'txt_tag_name', 'Showroom');
    await fillContact(page, 1, 'Rina');
    const dearer = await totalOnScreen(page);
    // The help with loading is the one service added, so a price that stayed the same would mean
    // it had been lost on the way.
    assert.ok(dearer > total);
    await confirm(page);
    const edited = await booked(page);
    // The edit must keep the id, the company and the pick-up time, and change just the recipient
    // at the second stop, which has index 1.
    assert.deepEqual(
      [edited.id, edited.company_id, edited.pickup_time, edited.locations[1]?.recipient_name],
      [id, 501, pickup_time, 'Rina'],
    );
    // The detail may still show the former price for a moment, so the new one is waited for.
    await eventually(() => totalOfDetail(page), dearer);

    await cancelAndSave(page, { canTip: false });
    // After the cancellation the booking is looked for in the saved list straight away, without
    // choosing a tab, so the app has to have gone there itself.
    const saved = control(page, 'list_saved').getByTestId(`booking_card_${id}`);
    await saved
      .getByTestId('bookingStatus')
      .getByText(/cancel/i)
      .waitFor();
    await saved.getByText('Showroom').waitFor();
    await goBack(page);
    await control(page, 'front_page').waitFor();
  },
  LONG,
);

journey(
  'A guest books a van, and signs in on the way',
  { os: 'ios', user: 'none' },
  async ({ page }) => {
    await startBooking(page);
    await chooseVehicle(page);
    await chooseTime(page, 'schedule');
    await shown(page, 'Select Address').click();
    await chooseDoor(page, 'Melati Menteng');
    await control(page, 'rcv_locations').getByText('Melati').waitFor();
    // The price is noted while the customer is still a guest; signing in must change neither the
    // total on step three nor the stored fees.
    const quoted = await amountOn(control(page, 'tv_tally_price').getByText(/\d/));
    await next(page);
    // Going on from step one is what asks a guest to sign in. Afterwards step two must open by
    // itself, with the choices made so far intact.
    await tap(page, 'host_sign_in_individual');

    await stepTwo(page).waitFor();
    await nextToStepThree(page);
    await fillContact(page, 1, 'Rina');
    assert.equal(await totalOnScreen(page), quoted);
    await confirm(page);
    const { id, locations, total_fees, pickup_time } = await booked(page);
    // The journey fills in a contact for stop 1 alone, so the name at stop 0 was not typed here.
    assert.deepEqual([total_fees, locations[0]?.recipient_name], [quoted, 'Sari Wijaya']);
    assert.match(String(locations[1]?.name), /Melati/);
    // The record counts in seconds and `Date.parse` in milliseconds, hence the factor 1000. The
    // offset is written out, so 09:30 means 02:30 UTC whatever the time zone of the machine.
    assert.equal(pickup_time * 1000, Date.parse(`${TOMORROW}T09:30+07:00`));

    await goBack(page);
    await findBooking(page, id);
    await goBack(page);
    // The front page was left as a guest's.
    await control(page, 'btn_wallet').waitFor();
    await control(page, 'rcv_recent_bookings').waitFor();
  },
  LONG,
);
