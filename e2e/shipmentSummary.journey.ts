/*
 * Follows a shipment through its summary to the moment it is confirmed, then compares the stored
 * booking with what the screens and the service's answers said. Helpers from the shipment module
 * fill the steps, while answerOf captures an answer that a journey needs for comparison later.
 * Most journeys therefore start listening early, act, and assert on the record that
 * confirmShipment returns. The other cases are days without a pickup window, a guest who must sign
 * in, and an edit that needs consent.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import {
  acceptPolicies,
  chooseShipmentPickup,
  confirmShipment,
  describeCargo,
  fillShipmentContact,
  fillSummary,
  openShipmentForm,
  restAtPrice,
  shipmentNext,
  shipmentTotal,
  toShipmentStepThree,
  toShipmentStepTwo,
} from './shipment';
import { control, goBack, onScreen, shown, tap } from './steps';
import { restingPlace } from './waiting';
import { seededShipment, shipmentOf, switchSea } from './world';

/** The `data` of the service's next answer at this address. */
const answerOf = async (page: Page, end: string) => {
  // Only answers that arrive after this call are seen, so callers start it before the step that
  // causes the request and await the promise later.
  const reply = await page.waitForResponse(
    (one) => one.url().endsWith(end) && one.request().method() === 'POST',
  );
  return (await reply.json()).data;
};

/**
 * Returns only when the button shows the new time, so a total or a booking read afterwards belongs
 * to that time.
 */
const chooseTime = async (page: Page, time: string) => {
  await control(page, 'picker_time').fill(time);
  await tap(page, 'picker_ok');
  await control(page, 'btn_pickup_time').filter({ hasText: time }).waitFor();
};

journey('A shipment goes from door to door, at the price that was shown', {}, async ({ page }) => {
  // Listening starts before the form is opened. The answer is needed at the very end, where its
  // group at index 1 must be the sailing that was chosen with the 1 on the next line.
  const sailings = answerOf(page, '/schedule/vessel');
  await toShipmentStepTwo(page, 'door', 1);
  await describeCargo(page);
  await fillSummary(page);
  await tap(page, 'cb_loading_service');
  await tap(page, 'btn_goods_insurance');
  await shown(page, 'Rp 50.000.000').click();
  await tap(page, 'btn_confirm_insurance');
  await shown(page, 'Goods Insurance Rp 50.000.000').waitFor();
  await tap(page, 'btn_noteTo');
  await control(page, 'edt_note').fill(' Blue gate ');
  await tap(page, 'btn_save_note');

  await shown(page, /^terms of carriage$/).click();
  await control(page, 'tv_title_bar').filter({ hasText: 'Terms of carriage' }).waitFor();
  await goBack(page);

  const { schedule, destinationAddresses } = await confirmShipment(page);
  const { contactPhone, note } = destinationAddresses[0] ?? {};
  assert.deepEqual([contactPhone, note], ['8155500042', 'Blue gate']);
  assert.equal(schedule.description, (await sailings).vesselScheduleGroups[1].description);
  await goBack(page);
  await onScreen(page, 'MyBookingsScreen');
});

journey('From a port there is a closing time, and nobody to meet', {}, async ({ page }) => {
  await toShipmentStepTwo(page, 'port');
  await describeCargo(page);
  await fillSummary(page);
  await shown(page, 'Closing Time').waitFor();
  for (const absent of ['btn_pickup_time', 'edt_nameFrom', 'cb_require_signature']) {
    // Counting does not wait, so the summary must already be drawn; the wait for the closing time
    // above makes sure of that.
    assert.equal(await page.getByTestId(absent).count(), 0);
  }
  assert.equal((await confirmShipment(page)).serviceType, 'P2D');
});

for (const os of ['android', 'ios'] as const) {
  journey(`A pickup day without a window is chosen anew (${os})`, { os }, async ({ page }) => {
    await switchSea(page, { windows: 'gap' });
    await toShipmentStepTwo(page, 'door', 1);
    const windows = answerOf(page, '/pickup-time');
    await describeCargo(page);
    // The keys are the days that have a window, and the first is the base for the days chosen
    // below. An answer without windows would leave an empty text, and chooseDay would throw on the
    // invalid date.
    const [first = ''] = Object.keys((await windows).pickupWindows);
    await fillSummary(page);
    const before = await shipmentTotal(page);

    const chooseDay = async (daysLater: number) => {
      // A day is 86,400,000 milliseconds. Reading and writing both happen in UTC, so the machine's
      // time zone cannot shift the result: one day after the last of a month is the first of the
      // next.
      const day = new Date(Date.parse(first) + daysLater * 86_400_000).toISOString().slice(0, 10);
      await restingPlace(control(page, 'picker_ok'));
      // The calendar goes back one month at most, so the wanted day has to be in the month shown
      // or the one before it.
      if (!(await control(page, `day_${day}`).count())) await tap(page, 'previous_month');
      await tap(page, `day_${day}`);
      await tap(page, 'picker_ok');
    };
    await tap(page, 'btn_pickup_time');
    // This day falls in the gap, so the app asks for another; day 0 has a window and leads on to
    // the time.
    await chooseDay(1);
    await shown(page, 'Choose Another Date').click();
    await chooseDay(0);
    await chooseTime(page, '10:30');
    assert.notEqual(await shipmentTotal(page), before);

    // The depot's clock is seven hours ahead.
    const { pickupDate } = await confirmShipment(page);
    // The chosen 10:30 is 03:30 in UTC, which is 3.5 hours after the midnight that starts the
    // first day.
    assert.equal(Date.parse(String(pickupDate)), Date.parse(first) + 3.5 * 3_600_000);
  });
}

journey('Without any pickup window the shipment goes from the port', {}, async ({ page }) => {
  await switchSea(page, { windows: 'none' });
  await toShipmentStepTwo(page, 'door');
  await describeCargo(page);
  const error = shown(page, /too close to container closing time/);
  await restingPlace(error);
  // Beside the message.
  await page.mouse.click(187, 100);
  await error.waitFor({ state: 'hidden' });

  await goBack(page);
  await onScreen(page, 'BookingStep2');
  await goBack(page);
  await onScreen(page, 'BookingStep1');
  await chooseShipmentPickup(page, 'port');
  await shipmentNext(page);
  await toShipmentStepThree(page);
  await fillSummary(page);
  assert.equal((await confirmShipment(page)).serviceType, 'P2D');
});

journey('A guest signs in at Confirm, and confirms again', { user: 'none' }, async ({ page }) => {
  await toShipmentStepTwo(page, 'door');
  await describeCargo(page);
  await fillSummary(page);
  await fillShipmentContact(page, 'From');
  await tap(page, 'btn_confirm_shipment');
  await tap(page, 'host_sign_in_individual');
  // A trial checks that the button could be pressed without pressing it. That shows the guest is
  // back on the summary before the requests are examined.
  await control(page, 'btn_addMeTo').click({ trial: true });
  // Signing in must not send the confirmation by itself; it takes the second press on the next
  // line.
  assert.ok(!(await requestsOf(page)).some(({ path }) => path.endsWith('/confirmation')));
  assert.equal((await confirmShipment(page)).pickupAddress.contactName, 'Andi');
});

journey("Another pickup time is submitted for the driver's review", {}, async ({ page }) => {
  const id = seededShipment('assigned');
  await openShipmentForm(page, { booking_id: id, flow: 'edit' });
  await shipmentNext(page);
  await toShipmentStepThree(page);
  await restAtPrice(page);
  await acceptPolicies(page);
  await tap(page, 'btn_pickup_time');
  await tap(page, 'picker_ok');
  await chooseTime(page, '14:45');

  await tap(page, 'btn_confirm_shipment');
  await shown(page, 'Submit Edits').waitFor();
  // Nothing may be sent while the question is open. Only accepting it submits the edit.
  assert.ok(!(await requestsOf(page)).some(({ path }) => path.endsWith('/edit')));
  await tap(page, 'btn_popup_accept');
  await onScreen(page, 'Full_receipt');
  await control(page, 'tv_title_bar').filter({ hasText: 'Submitting Edits' }).waitFor();
  assert.equal((await shipmentOf(page, id)).statusId, 10);
});
