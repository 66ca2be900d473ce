/*
 * Covers the first step of the shipment form: the pickup and destination, the sailings offered
 * between them, and the sheet that gives way to a map. Most checks come down to which sailing
 * cards are pressed, read by chosenSailings and awaited by chosenAre. Gestures and late answers
 * depend on order, so journeys wait for elements to rest before they touch them and hold back a
 * request to decide when its answer arrives.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import {
  chooseDoor,
  chooseShipmentPickup,
  chooseShipmentRoute,
  openShipmentForm,
  shipmentNext,
} from './shipment';
import { control, goBack, moveMap, onScreen, pressBack, shown, tap } from './steps';
import { eventually, holdRequests, letPass, restingPlace } from './waiting';
import { seededShipment } from './world';

/**
 * Gives the positions of the pressed cards in document order, counted from 0. With six cards of
 * which the last two are pressed the result is [4, 5]; with none pressed it is empty.
 */
const chosenSailings = (page: Page) =>
  page
    .getByTestId(/^sailing_card_/)
    .evaluateAll((cards) => cards.flatMap((card, at) => (card.ariaPressed === 'true' ? at : [])));
const chosenAre = (page: Page, positions: number[]) =>
  eventually(() => chosenSailings(page), positions);

journey('A pickup outside the area stops the shipment; a port does not', {}, async ({ page }) => {
  await openShipmentForm(page);
  await chooseShipmentRoute(page);
  await tap(page, 'shipment_pickup');
  await chooseDoor(page, 'Dago');
  // Being in the document is enough at this point; that the error can be seen is checked once the
  // message over the form has been closed.
  await page.getByTestId('shipment_pickup_error').waitFor({ state: 'attached' });
  await goBack(page);
  await shown(page, 'Outside Service Area').waitFor();
  await page.keyboard.press('Escape');
  await control(page, 'shipment_pickup_error').waitFor();
  await letPass(page, 1100);
  // Force skips the browser driver's own checks, so the press is made even if the button does not
  // accept one. The short pause after it gives a wrong change of screen time to happen.
  await control(page, 'btn_next_shipment_1').click({ force: true });
  await letPass(page, 100);
  await onScreen(page, 'BookingStep1');

  await chooseShipmentPickup(page, 'port');
  await shown(page, 'Closes').waitFor();
  await shipmentNext(page);
});

journey('Sailings that come late for another destination are dropped', {}, async ({ page }) => {
  await openShipmentForm(page);
  await chooseShipmentRoute(page);
  // Only one request is held. The one for the second destination passes freely and is answered
  // before the first.
  const toMedan = await holdRequests(page, '/schedule/vessel', { times: 1 });
  await tap(page, 'shipment_destination');
  await chooseDoor(page, 'Kesawan');
  // The first request must be on its way before the destination changes again, or the hold would
  // catch the second one instead.
  await toMedan.asked();
  await shown(page, 'Getting Schedules...').waitFor();
  await tap(page, 'shipment_destination');
  await chooseDoor(page, 'Gudang Perak');
  await shown(page, 'Port Tanjung Perak').waitFor();
  await toMedan.release();
  // Gives the late answer time to reach the screen, since the check below reads the sheet once and
  // does not wait.
  await letPass(page, 200);
  assert.match(await control(page, 'shipment_sheet').innerText(), /Port Tanjung Perak/);
  await chosenAre(page, [0, 1]);
});

journey('Sailings are chosen, and make way for the map', { os: 'ios' }, async ({ page }) => {
  await openShipmentForm(page);
  await chooseShipmentRoute(page);
  await tap(page, 'sailing_day_5');
  await chosenAre(page, [4, 5]);
  // The row may still be scrolling to the chosen day, and the pointer has to lie on a card that
  // stays put for the wheel to scroll the row.
  await restingPlace(control(page, 'sailing_card_4'));
  await control(page, 'sailing_card_4').hover();
  await page.mouse.wheel(-2000, 0);
  await chosenAre(page, [0, 1]);

  await tap(page, 'btn_shipment_options');
  await shown(page, 'Show Map').click();
  await tap(page, 'btn_close_options');
  await control(page, 'port_to').waitFor();
  // Moves in eight steps, as a finger would, and leaves the button down, so the caller can look at
  // the sheet while it is held and decide when to let go.
  const hold = async (x: number, y: number, down: number) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y + down, { steps: 8 });
  };
  await control(page, 'shipment_destination').hover();
  const field = await restingPlace(control(page, 'shipment_destination'));
  await hold(field.x + 50, field.y + 10, 80);
  await page.mouse.up();
  assert.equal((await restingPlace(control(page, 'schedules'))).height, 30);

  const sheet = control(page, 'shipment_sheet');
  // The sheet's place before the drag is kept, because letting go must bring it back to exactly
  // this height.
  const { y } = await restingPlace(sheet);
  await hold(180, 120, 60);
  await eventually(async () => (await restingPlace(sheet)).y >= 667, true);
  await page.mouse.up();
  await eventually(async () => (await restingPlace(sheet)).y, y);
});

journey('A shipment opens for an edit, and as a duplicate', {}, async ({ page }) => {
  await openShipmentForm(page, { booking_id: seededShipment('assigned'), flow: 'edit' });
  await shown(page, 'Edit Booking').waitFor();
  await chosenAre(page, [0, 1]);
  assert.equal(await page.getByTestId(/^sailing_card_/).count(), 2);
  assert.ok(await control(page, 'sailing_card_1').isDisabled());
  await tap(page, 'btn_back_shipment');
  await onScreen(page, 'portal_module.PortalScreen');

  await openShipmentForm(page, { booking_id: seededShipment('portAtSea'), flow: 'duplicate' });
  await shown(page, 'Ship LCL').waitFor();
  await control(page, 'shipment_pickup').getByText('Port Tanjung Priok').waitFor();
  await chosenAre(page, [0, 1]);
  await shipmentNext(page);
  // Step one lies below, and would leave the module.
  await pressBack(page);
  await onScreen(page, 'BookingStep1');
});

journey('A shipment starts at a saved location, and ends at a pin', {}, async ({ page }) => {
  await openShipmentForm(page);
  await tap(page, 'shipment_pickup');
  await shown(page, 'Saved locations').click();
  await shown(page, 'Repair workshop').click();
  // Anchored at both ends, so a longer text that merely contains the word does not match.
  await shown(page, /^Set$/).click();
  await control(page, 'tv_title_bar').filter({ hasText: 'Destination' }).waitFor();
  await chooseDoor(page, 'Pettarani');
  await control(page, 'shipment_pickup').getByText('Ruko Mutiara').waitFor();

  await tap(page, 'shipment_destination');
  await tap(page, 'btn_pin_on_map');
  const address = control(page, 'map_address_bar').getByTestId('txt_location');
  await address.filter({ hasText: 'Pettarani 14' }).waitFor();
  await moveMap(page);
  // The old address is excluded by name; without that, the wait could end on a text from before
  // the map moved.
  await address.filter({ hasText: 'Makassar', hasNotText: 'Pettarani 14' }).waitFor();
  await tap(page, 'btn_set_location');
  await control(page, 'shipment_destination').filter({ hasNotText: 'Pettarani 14' }).waitFor();
  await chosenAre(page, [0, 1]);
  await shipmentNext(page);
});
