/*
 * Drives one booking through the sandbox's panel, button by button, and checks after every press
 * that the realtime node behind it has changed. The page is reloaded at a wide size first, and the
 * driver's node is found through the booking's record.
 */
import assert from 'node:assert/strict';
import { journey } from './journey';
import { recordOf, seededId } from './world';

const ID = seededId('onTheWay');

journey('The panel takes a booking from accepted to completed', {}, async ({ page }) => {
  await page.setViewportSize({ width: 1200, height: 900 });
  await page.reload({ timeout: 60_000 });
  await page.getByLabel('Booking', { exact: true }).selectOption(String(ID));
  const read = (path: string) =>
    page.evaluate((path) => sandbox.tell(`realtime?path=staging/${path}`), path);
  const { driver_id } = await recordOf(page, ID);

  const nodes = { booking: `customers/1001/bookings/${ID}`, driver: `drivers/${driver_id}` };
  /** Presses a step, and gives the node once that has changed. */
  const take = async (name: string, path: string) => {
    const before = await read(path);
    // The wait is set up before the click, since a quick answer could otherwise pass unseen. The
    // node is then read just once, so it has to be written by the time the step is answered.
    const answered = page.waitForResponse(/\/step$/);
    await page.getByRole('button', { name, exact: true }).click();
    await answered;
    const after = await read(path);
    assert.notDeepEqual(after, before);
    return after as { status?: string };
  };

  await page.getByText(`Booking ${ID}: driver_accept_booking`).waitFor();
  await take('drive', nodes.driver);
  await take('arrive', nodes.driver);
  // Signing and completing are read from the booking's node because the status stands there, while
  // driving and arriving show on the driver's.
  assert.equal((await take('sign', nodes.booking)).status, 'delivery_in_progress');
  await take('drive', nodes.driver);
  assert.equal((await take('complete', nodes.booking)).status, 'delivery_completed');
  await page.getByText(`Booking ${ID}: delivery_completed`).waitFor();
});
