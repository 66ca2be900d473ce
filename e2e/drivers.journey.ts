/*
 * Walks two bookings through the choice of a driver on step two, one scheduled and one quick. The
 * drivers come from the same seeded world that the back end serves, so their ids lead straight to
 * their rows in the list. The first journey checks that a change of service drops the driver but
 * keeps the price consistent between the steps. The second finds a stranger by his code and gives
 * him up again.
 */
import assert from 'node:assert/strict';
import { driversOf, referralCodeOf } from '@sandbox/world/offers/drivers';
import type { Page } from 'playwright-core';
import { nextToStepThree } from './booking';
import { journey } from './journey';
import { answerTime, control, goBack, goToStepTwo, STEP_ONE, shown, TOMORROW, tap } from './steps';
import { eventually } from './waiting';

const { busy, unfit, stranger } = driversOf('ID');
const row = (page: Page, { id }: { id: number }) => control(page, `driver_${id}`);

journey(
  'A busy driver is taken at a free time, until a service changes',
  STEP_ONE,
  async ({ page }) => {
    await goToStepTwo(page, { time: 'schedule' });
    // He is busy for four hours from the services' last full one, and the pickup is at 9:30.
    const set = Date.parse(`${TOMORROW}T09:00+07:00`) / 1000;
    // The clock is set before the list of drivers opens, since the hours in which he is busy are
    // reckoned from it. `Date.parse` gives milliseconds and the clock takes seconds.
    await page.evaluate((set) => sandbox.tell('clock', { set }), set);

    await tap(page, 'btn_driver_assign');
    await row(page, busy).getByTestId('btn_assign').first().click();
    await shown(page, 'Dedi is not available at your selected time').waitFor();
    await tap(page, 'popup_second_btn');
    const slot = (time: string) => row(page, busy).getByRole('button', { name: time, exact: true });
    await slot('13:00').waitFor();
    // Busy from 9:00 for four hours, he is free from 13:00, so 12:30 must be missing. The count
    // does not wait, and is sound only because the slot of 13:00 has been drawn by then.
    assert.equal(await slot('12:30').count(), 0);
    await slot('14:30').click();
    await shown(page, 'Select Dedi and change your pickup time to 14:30').waitFor();
    await tap(page, 'popup_second_btn');
    await shown(page, 'Pickup: 14:30').waitFor();

    const helps = page.getByRole('checkbox', { name: 'Driver helps to load' });
    await helps.click();
    await shown(page, 'you must assign driver again').waitFor();
    await shown(page, 'Proceed').click();
    await shown(page, 'eligible favorite drivers').waitFor();
    assert.equal(await helps.isChecked(), true);
    // The new service holds although the driver is gone: he was chosen for the old set of
    // services.
    assert.equal(await page.getByTestId('assigned_driver').count(), 0);
    await nextToStepThree(page);
    const total = await control(page, 'tv_total_fee').innerText();
    await goBack(page);
    // The fee on step three has no currency before it, so `Rp ` is added to compare it with the
    // tally of step two.
    assert.equal(await control(page, 'tv_tally_price').innerText(), `Rp ${total}`);
  },
);

journey(
  'A quick booking is scheduled for a driver who is found by his code',
  STEP_ONE,
  async ({ page }) => {
    await goToStepTwo(page);
    await tap(page, 'btn_driver_assign');
    await shown(page, 'Change to Schedule').click();
    await answerTime(page);

    await row(page, unfit).getByTestId('btn_requirements').click();
    await shown(page, 'Missing: Helper, Thermal cover and 2 other.').waitFor();
    await tap(page, 'popup_first_btn');
    await shown(page, 'Requirements not met').waitFor({ state: 'hidden' });

    // The list has a second page, which comes at its end.
    const last = row(page, driversOf('ID').others.at(-1) as { id: number });
    // The wheel turns whatever is under the pointer, so the pointer must rest on the list first.
    // Each try then scrolls another 400 pixels and counts anew, until the last driver's row is
    // there.
    await control(page, 'rcv_drivers').hover();
    await eventually(() => page.mouse.wheel(0, 400).then(() => last.count()), 1);

    await control(page, 'edt_search').fill(referralCodeOf(stranger).toUpperCase());
    await page.keyboard.press('Enter');
    await row(page, stranger).getByTestId('btn_assign').first().click();
    await shown(page, 'We will add this driver to your favorite list').waitFor();

    await tap(page, 'btn_driver_all');
    await shown(page, 'unassign your selected driver Slamet').waitFor();
    await tap(page, 'popup_second_btn');
    await page.getByTestId('assigned_driver').waitFor({ state: 'detached' });
  },
);
