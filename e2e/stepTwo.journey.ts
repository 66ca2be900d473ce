/*
 * Walks a browser through the second booking step: extras and full days, a capped reimbursement,
 * attached files and extras per stop. The helpers of './steps' lead there from step one. Where
 * prices matter, the journey reads the fare before it changes anything and expects that fare plus
 * fixed amounts, so no test depends on the fare itself. The file journey checks no total.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import {
  amountIn,
  control,
  goBack,
  goToLongHaul,
  goToStepTwo,
  nextAgain,
  STEP_ONE,
  shown,
  stepTwo,
  tap,
} from './steps';

const extra = (page: Page, name: string) => page.getByTestId(`extra_${name}`);
const readTotal = async (page: Page) =>
  amountIn(await control(page, 'tv_tally_price').getByText('Rp').textContent());
const totalIs = (page: Page, amount: number) =>
  control(page, 'tv_tally_price')
    .getByText(`Rp ${amount.toLocaleString('id-ID')}`, { exact: true })
    .waitFor();

journey('Extras and three full days outlast a return to step one', STEP_ONE, async ({ page }) => {
  await goToStepTwo(page, { time: 'fullDay' });
  const fare = await readTotal(page);
  const days = page.getByTestId('full_days');
  const day = amountIn(await days.getByTestId('txt_price').textContent());
  await extra(page, 'Driver helps to load').getByRole('checkbox').click();
  await extra(page, 'Helper').getByTestId('add_icon').click({ clickCount: 2 });
  // One driver's help at 17.000 and two helpers at 43.000 each make 103.000 a day.
  const extras = 17_000 + 2 * 43_000;
  await totalIs(page, fare + extras);

  await days.getByTestId('add_icon').click({ clickCount: 2 });
  // Two clicks make three days. The fare holds the first, so two day prices are added, while the
  // extras count for all three: 3 × 103.000 = 309.000.
  const total = fare + 2 * day + 3 * extras;
  await totalIs(page, total);
  // The flat first day has 10 hours and each further one adds 24: 10 + 2 × 24 = 58.
  await control(page, 'tv_tally_duration').getByText('58h').waitFor();

  await goBack(page);
  // Step one shows the tally too. Until step two has gone, its own tally could satisfy the next
  // check.
  await stepTwo(page).waitFor({ state: 'detached' });
  await totalIs(page, total);
  await nextAgain(page);
  await page.getByText('Continue').click();
  await days.getByTestId('amount').getByText('3').waitFor();
  await extra(page, 'Helper').getByTestId('amount').getByText('2').waitFor();
  await totalIs(page, total);
});

journey(
  'A reimbursement above its cap keeps the customer on step two',
  STEP_ONE,
  async ({ page }) => {
    await goToStepTwo(page);
    const fare = await readTotal(page);
    await tap(page, 'ic_more');
    const field = page.getByTestId('et_amount');
    // The x is dropped, which leaves 85.001, one above the cap. Backspace later turns that into
    // 8.500.
    await field.pressSequentially('85x001');
    await shown(page, 'Maximum is Rp 85.000').waitFor();
    await tap(page, 'btn_next_step_2');

    // Had Next led on, the field could not be reached.
    await field.click();
    await field.press('Backspace');
    assert.equal(await field.inputValue(), '8.500');
    await totalIs(page, fare + 8500);
    await tap(page, 'btn_next_step_2');
    await stepTwo(page).waitFor({ state: 'hidden' });
  },
);

const attach = async (page: Page, slot: number, name: string, bytes = 100) => {
  await tap(page, `add_icon[${slot}]`);
  // Listened for before the click, or the event could come and go unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Select Photo or File').click();
  await (await chooser).setFiles(
    {
      name,
      mimeType: 'application/pdf',
      buffer: Buffer.alloc(bytes),
    },
    { timeout: 60_000 },
  );
};

journey('Files are attached, refused and removed', STEP_ONE, async ({ page }) => {
  await goToStepTwo(page);
  await tap(page, 'ic_more');
  await attach(page, 0, 'invoice.pdf');
  await attach(page, 2, 'permit.pdf');
  await shown(page, 'permit.pdf').waitFor();

  // Handing so large a file to the browser is slow.
  const refusal = page.waitForEvent('dialog', { timeout: 60_000 }).then(async (alert) => {
    await alert.dismiss();
    return alert.message();
  });
  await attach(page, 2, 'catalogue.pdf', 7_000_000);
  assert.match(await refusal, /must not exceed 6MB/);

  await tap(page, 'removeIcon[2]');
  await page.getByText('No', { exact: true }).click();
  await tap(page, 'removeIcon[0]');
  await page.getByText('Yes', { exact: true }).click();
  await page.getByText('invoice.pdf').waitFor({ state: 'detached' });
  // Slot 2 keeps its file through a refused replacement, an answer of No and the emptying of slot
  // 0, which renumbers nothing.
  await control(page, 'add_icon[2]').getByText('permit.pdf').waitFor();
});

journey('A long haul counts an extra for each stop', STEP_ONE, async ({ page }) => {
  await goToLongHaul(page);

  const row = extra(page, 'Loading at the stop');
  const add = (stop: number) => page.getByTestId(`stop_${stop}`).getByTestId('add_icon').click();
  const fare = await readTotal(page);
  await row.getByText('None').click();
  await add(0);
  // Leaving without confirming drops the extra just added, so the row says None again.
  await tap(page, 'btn_back');

  await row.getByText('None').click();
  await add(0);
  await add(1);
  await add(1);
  await tap(page, 'btn_confirm');
  // One at stop 0 and two at stop 1. The abandoned one would make it four.
  await totalIs(page, fare + 3 * 26_000);
  await row.getByText('Selected').click();
  await page.getByTestId('stop_1').getByTestId('amount').getByText('2').waitFor();
});
