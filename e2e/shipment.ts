// The steps of a sea-freight booking. In English, from Jakarta to Makassar unless said.
import assert from 'node:assert/strict';
import { type ShipmentName, seededShipment } from '@sandbox/world/shipments/stories';
import type { Page } from 'playwright-core';
import { requestsOf } from './journey';
import { amountOn, control, onScreen, shown, tap } from './steps';
import { eventually, restingPlace } from './waiting';
import { shipmentOf } from './world';

type Booking = { booking_id: string; flow: 'edit' | 'duplicate' };

/** As the front page opens it; with a booking, as My bookings does. */
export const openShipmentForm = async (page: Page, booking?: Booking) => {
  await page.waitForFunction(() => sandbox.shownRoute());
  await page.evaluate(
    (booking) =>
      sandbox.openRoute('maritime_module', {
        navigationConfig: { stack: 'BookingStep1' },
        booking,
      }),
    booking,
  );
  await control(page, 'shipment_pickup').waitFor();
};

/** A seeded shipment, as a card of the front page opens it. */
export const openShipmentDetail = async (page: Page, name: ShipmentName) => {
  await onScreen(page, 'portal_module.PortalScreen');
  await page.evaluate(
    (booking_id) =>
      sandbox.openRoute('maritime_module', {
        navigationConfig: { stack: 'Full_receipt', navigationFromModule: 'portal_module' },
        booking: { booking_id },
      }),
    seededShipment(name),
  );
  await control(page, 'shipment_detail').waitFor();
};

/** In the open address picker. */
export const chooseDoor = async (page: Page, words: string) => {
  await control(page, 'et_search').fill(words);
  const hasText = new RegExp(words.replaceAll(' ', '.*'));
  await page.getByTestId('location_item').filter({ hasText, visible: true }).first().click();
};

/** While there is no destination, the picker stays open and asks for one. */
export const chooseShipmentPickup = async (page: Page, start: 'door' | 'port' = 'door') => {
  await tap(page, 'shipment_pickup');
  await tap(page, start === 'door' ? 'tab_DOOR' : 'tab_PORT');
  if (start === 'door') await chooseDoor(page, 'Melati Menteng');
  else await page.getByRole('button', { name: 'Select Tanjung Priok' }).click();
};

/** Both ends of a new shipment, until its sailings are there. */
export const chooseShipmentRoute = async (page: Page, start: 'door' | 'port' = 'door') => {
  await chooseShipmentPickup(page, start);
  await control(page, 'tv_title_bar').filter({ hasText: 'Destination' }).waitFor();
  await chooseDoor(page, 'Pettarani');
  await control(page, 'sailing_card_0').waitFor();
};

/** Waits until step one's Next can be pressed. */
export const shipmentNext = async (page: Page) => {
  await tap(page, 'btn_next_shipment_1');
  await onScreen(page, 'BookingStep2');
};

/** `sailing` is the position of the first one of the chosen window. */
export const toShipmentStepTwo = async (
  page: Page,
  start: 'door' | 'port' = 'door',
  sailing = 0,
) => {
  await openShipmentForm(page);
  await chooseShipmentRoute(page, start);
  if (sailing) await tap(page, `sailing_day_${sailing}`);
  await shipmentNext(page);
};

export const toShipmentStepThree = async (page: Page) => {
  await tap(page, 'btnNextStepTwo');
  await onScreen(page, 'BookingStep3');
};

export const measurePackage = async (page: Page, index: number, weight: string) => {
  const measures = { Weight: weight, Length: '100', Width: '80', Height: '60' };
  for (const [name, value] of Object.entries(measures)) {
    await control(page, `txt${name}_${index}`).fill(value);
  }
};

export const describeCargo = async (page: Page) => {
  await measurePackage(page, 0, '40');
  await toShipmentStepThree(page);
};

/** The step goes there by itself: a press on the way could miss. */
export const restAtPrice = async (page: Page) => {
  const scrolled = () =>
    control(page, 'sv_shipment_summary').evaluate((view) => view.scrollTop > 0);
  await eventually(scrolled, true, 'The step does not move to its price');
  await restingPlace(control(page, 'section_price'));
};

export const fillShipmentContact = async (page: Page, side: 'From' | 'To') => {
  const fill = async (testID: string, text: string) => {
    await control(page, testID).fill(text);
    return control(page, testID).inputValue();
  };
  // A loading view that is still fading can take the focus, and the text with it.
  await eventually(() => fill(`edt_name${side}`, 'Andi'), 'Andi');
  await eventually(() => fill(`edt_phone${side}`, '0815 5500 042'), '8155500042');
};

export const acceptPolicies = async (page: Page) => {
  for (const position of [0, 1]) {
    await control(page, `cb_policy_${position}`).getByRole('checkbox').click();
  }
};

export const fillSummary = async (page: Page) => {
  await restAtPrice(page);
  await fillShipmentContact(page, 'To');
  await tap(page, 'btn_payment_method');
  await shown(page, 'Bank Samudra').click();
  await control(page, 'btn_payment_method').getByText('Bank Samudra').waitFor();
  await acceptPolicies(page);
};

export const shipmentTotal = async (page: Page) => {
  const total = control(page, 'tv_total_price').filter({ hasText: /\d/ });
  return amountOn(total);
};

/** The booking that the detail opens with, whose total must be the one that was shown. */
export const confirmShipment = async (page: Page) => {
  const total = await shipmentTotal(page);
  await tap(page, 'btn_confirm_shipment');
  await onScreen(page, 'Full_receipt');
  const number = await control(page, 'tv_shipment_id').innerText();
  const load = (await requestsOf(page)).findLast(({ path }) => /lcl.*\/detail$/.test(path));
  const booking = await shipmentOf(page, load?.path.split('/').at(-2) ?? '');
  assert.equal(number, String(booking.providerRelation.bookingNumber));
  assert.equal(booking.detail.totalPrice, total);
  return booking;
};

/** Checks that the screen shows the booking's own account, for what is due. */
export const shownAccount = async (page: Page, id: string) => {
  const number = await control(page, 'tv_account_number').innerText();
  const { detail, paymentMethod } = await shipmentOf(page, id);
  assert.equal(number, detail.currentVirtualAccountNumber);
  assert.equal(await amountOn(control(page, 'tv_amount')), detail.totalPrice);
  assert.equal(
    await control(page, 'tv_bank').innerText(),
    JSON.parse(paymentMethod).bankInfo.bankName,
  );
  return number;
};

/** The payment screen counts ten seconds down, and then shows the detail with its stamp. */
export const returnedAfterPayment = async (page: Page) => {
  await shown(page, /^Taking you back to booking details in \d+ sec$/).waitFor();
  await onScreen(page, 'Full_receipt');
  await control(page, 'shipment_price').getByTestId('paid_stamp').waitFor();
};
