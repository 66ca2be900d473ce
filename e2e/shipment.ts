// The steps of a sea-freight booking. In English, from Jakarta to Makassar unless said.
import { type ShipmentName, seededShipment } from '@sandbox/world/shipments/stories';
import type { Page } from 'playwright-core';
import { control, onScreen, tap } from './steps';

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
