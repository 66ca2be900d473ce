/*
 * Checks two things about sea freight in the running app. A push to the host must open a shipment
 * over the front page, with My bookings behind it, on each of two systems. The second half records
 * which functions run during a walk through the app, cuts out their source and searches it for
 * known names, so that code counts as loaded only once it has executed.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { openShipmentForm } from './shipment';
import { control, goBack, onScreen, STEP_ONE, shown } from './steps';
import { seededShipment, shipmentOf } from './world';

for (const os of ['android', 'ios'] as const) {
  journey(
    `A push opens a shipment, and back leads to My bookings (${os})`,
    { os },
    async ({ page }) => {
      await onScreen(page, 'portal_module.PortalScreen');
      await page.evaluate(
        (id) => sandbox.news.seaFreightPush(sandbox.host, { id }),
        seededShipment('atSea'),
      );
      await onScreen(page, 'Full_receipt');
      const { providerRelation } = await shipmentOf(page, seededShipment('atSea'));
      await shown(page, String(providerRelation.bookingNumber)).waitFor();
      await goBack(page);
      await onScreen(page, 'MyBookingsScreen');
    },
  );
}

/** Names that outlive the minifier: sea freight's views have its colours, its drawings these. */
const SEA_VIEWS = ['MaritimeColors', 'ThreeDotIcon', 'shipment_sheet'];

/** Those of the names that occur in code which has run meanwhile. */
const seaViewsRunBy = async (page: Page, walk: () => Promise<unknown>) => {
  // Coverage starts before the walk, so that code run while the app opens is recorded too.
  await page.coverage.startJSCoverage();
  await walk();
  // A function's first range spans all of it, so its count tells whether it ran at all. One that
  // ran brings its whole text, nested functions included.
  const run = (await page.coverage.stopJSCoverage()).flatMap(({ source = '', functions }) =>
    // The first is the bundle itself.
    functions
      .slice(1)
      .flatMap(({ ranges: [whole] }) =>
        whole?.count ? source.slice(whole.startOffset, whole.endOffset) : [],
      ),
  );
  // Filtering keeps the order of the list, so a full result equals the list itself.
  return SEA_VIEWS.filter((name) => run.some((code) => code.includes(name)));
};

journey('No screen or icon of sea freight is loaded until it is opened', {}, async (phone) => {
  const { page, open } = phone;
  const after = (start: object, testID: string, then?: () => Promise<void>) =>
    seaViewsRunBy(page, async () => {
      await open(start);
      await control(page, testID).waitFor();
      await then?.();
    });
  assert.deepEqual(await after({}, 'front_page'), []);
  assert.deepEqual(await after(STEP_ONE, 'btn_next_step_1'), []);
  // Finding every name here also shows that the empty results above do not come from names missing
  // in the bundle.
  assert.deepEqual(await after({}, 'front_page', () => openShipmentForm(page)), SEA_VIEWS);
});
