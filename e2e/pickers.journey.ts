/*
 * Walks the first booking step with a single page: a service and vehicle, a scheduled pickup time,
 * another vehicle, a flat-price day, and last the help page of the time sheet. Every step builds
 * on what the one before left on the screen, so the order matters. The waits are the checks, since
 * one that runs out fails the journey.
 */
import { journey } from './journey';

journey(
  'Service, vehicle and time are chosen over the map',
  { frontPage: 0, os: 'ios' },
  async ({ page }) => {
    const time = page.getByTestId('tv_pickup_time');
    await page.getByText('Pickup', { exact: true }).click();
    await page.getByText('Pickup Box').click();
    await page.getByTestId('select_time').click();
    await page.getByText('A driver comes as soon as possible.').waitFor();
    await page.getByText('Up to 30 days ahead').click();
    await page.getByText('Done').click();
    // Needs a clock time and a date, as in "9:30, 5-Mar-25". The pattern is anchored at both ends,
    // so any other label keeps it waiting.
    await time.filter({ hasText: /^\d{1,2}:\d\d, \d{1,2}-[A-Z][a-z]{2}-\d\d$/ }).waitFor();

    // The time stays with another vehicle that can be had then.
    await page.getByText('Engkel', { exact: true }).click();
    await page.getByText('Engkel Bak').waitFor();
    await time.waitFor();

    // A full day needs no destination.
    const destination = page.getByText('Select Address');
    await destination.waitFor();
    await page.getByTestId('select_time').click();
    await page.getByText('10 hours flat price').click();
    await page.getByText('Done').click();
    await destination.waitFor({ state: 'detached' });

    await page.getByTestId('select_time').click();
    await page.getByTestId('btn_time_type_info').first().click();
    await page.getByTestId('tv_title_bar').filter({ hasText: 'Learn more' }).waitFor();
    await page.getByTestId('backBtn').last().click();
    await page.getByTestId('time_type_overlay').click({ position: { x: 340, y: 300 } });
    await time.waitFor();
  },
);
