/*
 * Pays a waiting shipment by bank transfer, starting from its detail or from its card in My
 * bookings. The journeys compare the account on screen with the shipment's record and count the
 * requests that open accounts, since coming back to the payment must not open a second one while a
 * change of bank must. The payment itself is a step made in the sandbox, to which the open screen
 * has to respond by returning to the detail.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import { openMyBookings, search } from './myBookings';
import { openShipmentDetail, returnedAfterPayment, shownAccount } from './shipment';
import { control, goBack, onScreen, shown, tap } from './steps';
import { eventually } from './waiting';
import { seededShipment, shipmentFollowed, shipmentOf, stepShipment } from './world';

const id = seededShipment('awaitingPayment');
const INDONESIA = { market: 'ID' } as const;

/**
 * Every account opened shows up as one request ending in "/presign".
 */
const accountsOpened = async (page: Page) =>
  (await requestsOf(page)).filter(({ path }) => path.endsWith('/presign')).length;

const transferAndReturn = async (page: Page) => {
  // The screen must be following the shipment before it is paid, as it learns of the payment that
  // way.
  await shipmentFollowed(page, id);
  await stepShipment(page, id, 'pay');
  await returnedAfterPayment(page);
  assert.equal(await accountsOpened(page), 1);
};

journey('A shipment is paid by transfer', INDONESIA, async ({ page }) => {
  // Reading the clipboard back further down needs this permission.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openShipmentDetail(page, 'awaitingPayment');
  await tap(page, 'btn_pay_shipment');
  // Already checked against the shipment's record, so the copied text and the instructions can be
  // held against it.
  const number = await shownAccount(page, id);
  await page.getByRole('button', { name: 'Copy Virtual Account Number' }).click();
  await shown(page, 'Copied').waitFor();
  await eventually(() => page.evaluate(() => navigator.clipboard.readText()), number);
  await tap(page, 'btn_payment_instructions');
  await shown(page, `Enter ${number}.`).waitFor();
  await transferAndReturn(page);
});

journey(
  "Another bank gives a shipment another account, at that bank's price",
  INDONESIA,
  async ({ page }) => {
    await openShipmentDetail(page, 'awaitingPayment');
    await tap(page, 'btn_pay_shipment');
    const first = await shownAccount(page, id);
    await goBack(page);
    await tap(page, 'btn_change_bank');
    await shown(page, 'Bank Khatulistiwa').click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await control(page, 'btn_change_bank').filter({ hasText: 'Bank Khatulistiwa' }).waitFor();
    await tap(page, 'btn_pay_shipment');
    // The amount is checked too: the helper compares it with the shipment's total as it stands
    // after the change of bank.
    assert.notEqual(await shownAccount(page, id), first);
    assert.equal(await accountsOpened(page), 2);
  },
);

journey(
  'A shipment is paid from its card, and the way ends on its detail',
  INDONESIA,
  async ({ page }) => {
    await onScreen(page, 'portal_module.PortalScreen');
    await openMyBookings(page);
    await search(page, 'Booking ID', (await shipmentOf(page, id)).providerRelation.bookingNumber);
    // The strip below is pressed without naming a shipment, so the search must first have narrowed
    // the list to one visible card.
    await eventually(
      () =>
        page
          .getByTestId(/^booking_card_/)
          .filter({ visible: true })
          .count(),
      1,
    );
    await tap(page, 'PaymentStrip');
    const number = await shownAccount(page, id);
    await goBack(page);
    await onScreen(page, 'MyBookingsScreen');
    await tap(page, 'PaymentStrip');
    // A second visit shows the same number. The count of one account in the next step covers both
    // visits.
    assert.equal(await shownAccount(page, id), number);
    await transferAndReturn(page);
    await goBack(page);
    await onScreen(page, 'MyBookingsScreen');
    // Once paid, the card no longer offers payment, even in the list that was open before.
    await eventually(() => control(page, 'PaymentStrip').count(), 0);
  },
);
