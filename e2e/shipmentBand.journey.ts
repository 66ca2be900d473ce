// Who holds the goods: the band of a shipment's detail, and the live map's header and footer.
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { openShipmentDetail } from './shipment';
import { control, goBack, onScreen, pressBack, shown, tap } from './steps';
import { eventually } from './waiting';
import { seededShipment, shipmentOf, stepShipment } from './world';

/**
 * Needs the shipment's detail on screen. The footer is awaited so that callers can use the map at
 * once.
 */
const openMap = async (page: Page) => {
  await tap(page, 'btn_live_progress');
  await control(page, 'shipment_footer').waitFor();
};

const hostCalls = (page: Page, operation: string) =>
  page.evaluate((name) => sandbox.host.callsOf(name), operation);

journey("A shipment's timeline opens from the live map, and closes", {}, async ({ page }) => {
  // A locator looks its element up at each use, so this one serves all three openings.
  const timeline = page.getByTestId('stage_timeline');
  const open = async () => {
    await tap(page, 'current_stage');
    await timeline.waitFor();
  };
  await openShipmentDetail(page, 'atSea');
  await openMap(page);

  await open();
  // The digit in the pattern keeps the timeline's own test id, which also starts with "stage_",
  // from matching.
  const ongoing = timeline.getByTestId(/^stage_\d/).filter({ hasText: 'Ongoing' });
  assert.match(await ongoing.innerText(), /^On Ship/);
  assert.match(JSON.stringify(await hostCalls(page, 'trackEvent')), /Expand Time Line/);
  await tap(page, 'btn_close_timeline');
  await timeline.waitFor({ state: 'detached' });

  await open();
  // Back may close the timeline only: the map below has to be still there.
  await pressBack(page);
  await timeline.waitFor({ state: 'detached' });
  await onScreen(page, 'LiveTracking');

  await open();
  await timeline.getByRole('button', { name: 'Customer service' }).click();
  // A trial click checks that the button could be pressed without pressing it, so no call is
  // started.
  await control(page, 'btn_call_support').click({ trial: true });
  await pressBack(page);

  // Details returns to the screen below; it opens no second one.
  await tap(page, 'btn_shipment_details');
  await onScreen(page, 'Full_receipt');
  await goBack(page);
  await onScreen(page, 'portal_module.PortalScreen');
});

journey("A shipment's driver becomes a favourite, and stays one", {}, async ({ page, open }) => {
  await openShipmentDetail(page, 'assigned');
  await shown(page, 'Favorite or ban').click();
  await shown(page, 'Favorite Driver').click();
  await shown(page, 'Favorited').waitFor();

  // The app and the detail are opened again, so the word cannot be left over from the press above.
  await open();
  await openShipmentDetail(page, 'assigned');
  await shown(page, 'Favorited').waitFor();
});

journey("The chat with a shipment's driver counts its unread messages", {}, async ({ page }) => {
  const id = seededShipment('goingToPickup');
  const setUnread = (driver: number) =>
    page.evaluate((driver) => sandbox.host.change({ unread: { driver, support: 0 } }), driver);
  // Both the detail and the map are asked for their badge through this one locator.
  const badge = control(page, 'txt_unread_chat');

  await setUnread(2);
  await openShipmentDetail(page, 'goingToPickup');
  await badge.filter({ hasText: '2' }).waitFor();

  await openMap(page);
  // The count changes while the map is already open, so the badge has to go from 2 to 5 without
  // the screen being opened anew.
  await setUnread(5);
  await stepShipment(page, id, 'drive');
  await badge.filter({ hasText: '5' }).waitFor();

  await tap(page, 'chatIcon');
  // One press must reach the host as exactly one call. Waiting for it also guarantees that the
  // destructuring below finds an argument.
  await eventually(async () => (await hostCalls(page, 'openDriverChat')).length, 1);
  const [[sent] = []] = await hostCalls(page, 'openDriverChat');
  // The host receives a single JSON string, whose booking and driver must be those of the shipment
  // in the sandbox's world.
  const { lcl_booking_id, driver } = JSON.parse(sent as string);
  const { ftlRelation } = await shipmentOf(page, id);
  assert.deepEqual([lcl_booking_id, driver.name], [id, ftlRelation?.driver?.name]);
});
