/*
 * Follows the cards of My Bookings while their bookings change: a payment that runs and is paid,
 * one that expires, and inbound cards that are swiped. The server's side is moved by `step` and
 * `sandbox.tell`, and the card has to follow without being opened again.
 */
import assert from 'node:assert/strict';
import { journey } from './journey';
import { card, findBooking, openMyBookings } from './myBookings';
import { control, goBack, shown } from './steps';
import { eventually } from './waiting';
import { listened, seededId, step } from './world';

const UNPAID = seededId('awaitingTransfer');

journey('A card counts its payment down, until it is paid', {}, async ({ page }) => {
  await openMyBookings(page);
  await findBooking(page, UNPAID);
  const own = card(page, UNPAID);
  await own.getByText('WAITING FOR PAYMENT').waitFor();
  const before = await own.getByTestId('timeLeft').innerText();
  // Any other text will do: it shows that the countdown moves, whatever it started from.
  await own.getByTestId('timeLeft').filter({ hasNotText: before }).waitFor();

  // The app listens for the payment only while it is awaited, so this has to turn true before
  // paying and false after it.
  const isHeard = async () => (await listened(page)).some((path) => path.includes('/payments/'));
  await eventually(isHeard, true);
  await step(page, UNPAID, 'pay');
  await own.getByText('ASSIGNING').waitFor();
  await own.getByText('Live Map').waitFor();
  // Checked after the waits above, as count() doesn't wait for the card to change.
  assert.equal(await own.getByTestId('PaymentFTL').count(), 0);
  await eventually(isHeard, false);
});

journey('A payment expires on its card, which is then duplicated', {}, async ({ page }) => {
  await openMyBookings(page);
  // Brings the deadline down to ten seconds before the card is looked up, so that it expires while
  // the journey watches.
  await page.evaluate((id) => sandbox.tell(`bookings/${id}/deadline`, { seconds: 10 }), UNPAID);
  await findBooking(page, UNPAID);
  await card(page, UNPAID).getByText('PAYMENT TIME EXPIRED').waitFor();
  await card(page, UNPAID).getByText('Duplicate').click();
  await control(page, 'btn_next_step_1').waitFor();
  await shown(page, 'Kelapa Gading').waitFor();
});

journey('Inbound cards are swiped, and one is opened as its recipient', {}, async ({ page }) => {
  await openMyBookings(page);
  await shown(page, '3 inbound').waitFor();
  const strengthOf = (dot: number) =>
    control(page, `inbound_dot_${dot}`).evaluate((view) => getComputedStyle(view).opacity);
  assert.equal(await strengthOf(0), '1');

  // The wheel turns whatever lies under the mouse, so the mouse goes to the list first.
  await control(page, 'inbound_list').hover();
  await page.mouse.wheel(1000, 0);
  // Dots count from 0, so the third of three cards lights dot 2, and dot 0 fades to 0.3.
  await eventually(() => strengthOf(2), '1');
  assert.equal(await strengthOf(0), '0.3');

  const last = page.getByTestId(/^inbound_card_/).last();
  await last.getByText('Details').click();
  // The detail has to be drawn first, or the missing button would prove nothing.
  await shown(page, 'Summary').waitFor();
  // The sender alone could duplicate it.
  assert.equal(await page.getByTestId('btn_duplicate').count(), 0);
  await goBack(page);
  await last.waitFor();
});
