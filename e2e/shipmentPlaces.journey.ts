/*
 * Drives a shipment's detail screen through its packages and locations tabs: notes, photos,
 * documents, the driver's photos and a depot's card. Each journey enters by way of openTab, which
 * returns only when the tab has come to rest. Results are then read from the screen, from the
 * stored shipment, from the browser's downloads or from its requests, so a press is judged by its
 * effect.
 */
import assert from 'node:assert/strict';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { openShipmentDetail } from './shipment';
import { control, goBack, onScreen, shown, tap } from './steps';
import { eventually, restingPlace } from './waiting';
import { seededShipment, shipmentOf } from './world';

/**
 * The tab's name builds both the button's test ID and that of the area it brings in, for instance
 * tab_packages and scroll_packages.
 */
const openTab = async (page: Page, name: ShipmentName, tab: 'packages' | 'locations') => {
  await openShipmentDetail(page, name);
  await tap(page, `tab_${tab}`);
  // To press what is still sliding in, the browser would scroll the tabs themselves out of place.
  await eventually(async () => (await restingPlace(control(page, `scroll_${tab}`))).x, 0);
};

const download = async (page: Page, testID: string) => {
  // The wait for the download comes first in the array, so it is already listening when the tap
  // happens; a tap awaited before it could start a download that nobody sees.
  const [file] = await Promise.all([page.waitForEvent('download'), tap(page, testID)]);
  return file;
};

journey(
  'A note for the destination is there when the shipment is opened again',
  {},
  async ({ page }) => {
    const id = seededShipment('assigned');
    await openTab(page, 'assigned', 'locations');
    await tap(page, 'note_Des');
    await control(page, 'edt_note').fill('  Blue gate, ring twice ');
    await tap(page, 'btn_save_note');
    // Read anew on each try, because the tap can return before the note is stored. The text comes
    // back without its outer spaces.
    const stored = async () => (await shipmentOf(page, id)).destinationAddresses[0]?.note;
    await eventually(stored, 'Blue gate, ring twice');

    await goBack(page);
    // Without this wait the next lines could find the old detail, which would prove nothing about
    // opening it again.
    await page.getByTestId('shipment_detail').waitFor({ state: 'detached' });
    await openTab(page, 'assigned', 'locations');
    await control(page, 'note_Des').getByText('Blue gate, ring twice').waitFor();
  },
);

journey(
  'A package’s photo opens full screen, and its document is downloaded',
  {},
  async ({ page }) => {
    await openTab(page, 'assigned', 'packages');
    await control(page, 'imgPackage_0_0').locator('img').waitFor();
    await tap(page, 'imgPackage_0_0');
    await shown(page, '1/1').waitFor();
    assert.match(
      (await download(page, 'btn_download_image')).suggestedFilename(),
      /^image_\d+\.jpg$/,
    );
    await tap(page, 'btn_close_image');
    await page.getByTestId('image_viewer').waitFor({ state: 'detached' });

    const document = await download(page, 'imgPackage_0_1');
    assert.equal(document.suggestedFilename(), 'packing-list.pdf');
    await shown(page, 'Download completed').waitFor();

    // From here on the document is answered with 403 inside the browser. The header lets the page
    // read that status across origins, where it would otherwise see only a network error.
    await page.route('**/packing-list.pdf', (route) =>
      route.fulfill({ status: 403, headers: { 'access-control-allow-origin': '*' } }),
    );
    // Presses within three seconds of a download start no other.
    const failure = page.getByText('Download failed');
    // A tap may fall within the three seconds and do nothing, so each try taps again and gives the
    // message one second. It looks for the message first, and a timeout counts as false instead of
    // ending the journey.
    await eventually(async () => {
      if (await failure.isVisible()) return true;
      await tap(page, 'imgPackage_0_1');
      return failure.waitFor({ timeout: 1000 }).then(
        () => true,
        () => false,
      );
    }, true);
  },
);

journey(
  'The driver’s photos open at the one that is pressed, and their card stays open',
  {},
  async ({ page }) => {
    await openTab(page, 'delivered', 'locations');
    await tap(page, 'door_Pickup_fold');
    await control(page, 'door_Pickup').getByRole('button', { name: 'Photo 2' }).click();
    await shown(page, '2/3').waitFor();
    await tap(page, 'image_viewer');
    await tap(page, 'btn_close_image');
    await control(page, 'door_Pickup').getByText('Signature & Goods').waitFor();
  },
);

journey('The depot tells its hours, its breaks and its instructions', {}, async ({ page }) => {
  await openTab(page, 'portBooked', 'locations');
  const depot = control(page, 'depot_card');
  await depot.getByText('Monday to Thursday: 12:00 - 13:00').waitFor();
  await tap(page, 'depot_hours');
  await eventually(() => depot.getByText('08:00 - 17:00').count(), 5);
  await depot.getByText('(not available)').waitFor();

  // Listening on the context also catches a request made by a newly opened page, which the page's
  // own events would miss.
  const [opened] = await Promise.all([
    page.context().waitForEvent('request', (request) => request.url().endsWith('.pdf')),
    tap(page, 'depot_instruction'),
  ]);
  assert.match(opened.url(), /depot-instructions/);

  await depot.getByRole('link', { name: 'depot rules' }).click();
  await onScreen(page, 'WebView');
});
