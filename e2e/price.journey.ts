/*
 * Checks that the total a customer sees is the total that gets booked, after codes, credits,
 * extras, vehicles and stops have changed it. Each journey brings the page to a known total, taken
 * from the screen or worked out from it, and hands that to `booksFor`. There the shown total, the
 * sum of the card's rows and the server's own record must all agree. No price is written down
 * here, so the journeys hold when the sandbox's rates change.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { confirm, fillContact, goToStepThree, nextToStepThree, outwaitConfirm } from './booking';
import { journey } from './journey';
import {
  amountIn,
  control,
  goBack,
  goToLongHaul,
  goToStepTwo,
  pressBack,
  STEP_ONE,
  shown,
  tap,
} from './steps';
import { recordOf } from './world';

const read = async (page: Page, testID: string) =>
  amountIn(await control(page, testID).textContent());

/**
 * Amounts are matched whole, in Indonesian grouping: 150000 is looked for as "150.000", and a
 * total of "1.150.000" doesn't pass for it.
 */
const totalIs = (page: Page, amount: number) =>
  control(page, 'tv_total_fee')
    .getByText(amount.toLocaleString('id-ID'), { exact: true })
    .waitFor();

/** Every amount of the card, but for the subtotal and the total. */
const addUpRows = (page: Page) =>
  control(page, 'price_breakdown')
    .getByTestId('txt_title')
    .evaluateAll((labels) =>
      labels
        .filter(({ textContent }) => !/^(Subtotal|Total)$/.test(textContent ?? ''))
        .map((label) => label.parentElement?.nextElementSibling?.textContent?.replaceAll('.', ''))
        .reduce((sum, amount) => sum + (Number(amount) || 0), 0),
    );

/** The rows come to `total`, and so does the booking that the server makes of them. */
const booksFor = async (page: Page, total: number, stops: number) => {
  // Comes first because it waits, while the rows are read only once. Reading them earlier could
  // add up a card that is still changing.
  await totalIs(page, total);
  assert.equal(await addUpRows(page), total);
  // Only a booking with a second stop has a contact to fill in there, at index 1.
  if (stops > 1) await fillContact(page, 1);
  // Listens before the tap, so that a quick answer isn't missed. The promise is awaited only after
  // `confirm`.
  const created = page.waitForResponse(
    (reply) => reply.request().method() === 'POST' && reply.url().endsWith('/bookings'),
  );
  await confirm(page);
  const { booking_id } = await (await created).json();
  assert.equal((await recordOf(page, booking_id)).total_fees, total);
};

/**
 * Two clicks, so two steps up: `full_days` goes from one to three, which the 30 hours of the fare
 * bear out.
 */
const raise = (page: Page, testID: string) =>
  control(page, testID).getByTestId('add_icon').click({ clickCount: 2 });

journey('Code, credit and card change the total that is booked', STEP_ONE, async ({ page }) => {
  await goToStepThree(page);
  const whole = await read(page, 'tv_total_fee');
  const apply = async (code: string) => {
    await control(page, 'edt_discount_code').fill(code);
    await tap(page, 'apply_remove_discount');
  };

  await tap(page, 'cb_discount_code');
  await apply('nonsense');
  await shown(page, 'This code is not valid.').waitFor();
  await tap(page, 'apply_remove_discount');
  await apply('SAVE10');
  await totalIs(page, whole * 0.9);

  await tap(page, 'ic_use_credit_wallet');
  const credit = amountIn(await shown(page, 'Credits available').textContent());
  await pressBack(page);
  await page.getByRole('checkbox', { name: 'Use Credits' }).click();
  // The discount comes off first, then the credit. With a price of 200000 and 50000 in credits,
  // 180000 less 50000 leaves 130000 due.
  const due = whole * 0.9 - credit;
  await totalIs(page, due);

  await page.getByRole('radio', { name: 'Credit or Debit Card' }).click();
  await shown(page, 'Card Service').waitFor();
  // The card's fee is read from its explanation and comes on top of what is due after the credit.
  await booksFor(page, due + amountIn(await shown(page, 'A service fee of').textContent()), 2);
});

journey('Nothing is booked at the price of earlier choices', STEP_ONE, async ({ page }) => {
  await goToStepThree(page, { time: 'schedule' });
  const before = await read(page, 'tv_total_fee');
  await goBack(page);
  await page.getByRole('checkbox', { name: 'Driver helps to load' }).click();
  const total = await read(page, 'tv_tally_price');
  // Makes sure that the extra did change the price. With equal amounts the journey couldn't tell
  // the old price from the new one.
  assert.ok(total > before);

  // Fails a single time, so the price can't load on arrival at step three but can when it is asked
  // for again.
  const lost = { path: 'get_wallets', status: 500, times: 1 };
  await page.evaluate((reply) => sandbox.trouble({ replies: [reply] }), lost);
  await tap(page, 'btn_next_step_2');
  await shown(page, 'Oops something went wrong').waitFor();
  await page.mouse.click(180, 100);
  await fillContact(page, 1);
  // Loads the price first.
  await confirm(page);
  await totalIs(page, total);
  await outwaitConfirm(page);
  await booksFor(page, total, 2);
});

journey('Three full days are booked for what the bar said', STEP_ONE, async ({ page }) => {
  await goToStepTwo(page, { time: 'fullDay' });
  // Goes to step three and back first, so that the extras are chosen after a price has already
  // been worked out for the booking without them.
  await nextToStepThree(page);
  await goBack(page);
  await raise(page, 'extra_Helper');
  await raise(page, 'extra_Overtime hour');
  await raise(page, 'full_days');
  const total = await read(page, 'tv_tally_price');
  await nextToStepThree(page);
  await shown(page, 'Full Day Fare 30 Hours').waitFor();
  await booksFor(page, total, 1);
});

journey('A long haul is booked for what the bar said', STEP_ONE, async ({ page }) => {
  await goToLongHaul(page);

  await control(page, 'extra_Driver helps to load').getByRole('checkbox').click();
  await control(page, 'extra_Loading at the stop').getByText('None').click();
  await raise(page, 'stop_1');
  await tap(page, 'btn_confirm');
  // Waits for the choice to be taken over before the bar is read, as the amount is read only once.
  await shown(page, 'Selected').waitFor();
  const total = await read(page, 'tv_tally_price');
  await nextToStepThree(page);
  await shown(page, 'Loading at the stop x2').waitFor();
  await booksFor(page, total, 2);
});
