/*
 * Drives the wallet through the app's pages as a customer would: adding funds by card, reading the
 * front page's credit, filtering and scrolling transactions, and copying a bank account number.
 * Taps and texts lead from screen to screen, while `sent` reads the requests made on the way, so
 * that a journey can also count what the user doesn't see. Within a journey the order matters,
 * since balances and request counts build up from one step to the next.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { goToStepThree } from './booking';
import { journey, requestsOf } from './journey';
import { control, goBack, onScreen, pressBack, STEP_ONE, shown, tap } from './steps';
import { eventually, holdRequests, letPass } from './waiting';

/**
 * Goes by route instead of by taps. It waits for the first step before that, so the wallet lies
 * over it and going back leads there again.
 */
const openWallet = async (page: Page) => {
  await onScreen(page, 'FirstStep');
  await page.evaluate(() => sandbox.openRoute('wallet'));
};

/**
 * Matches anywhere in the path, so a date or a page number serves as well as an ending.
 */
const sent = async (page: Page, part: string) =>
  (await requestsOf(page)).filter(({ path }) => path.includes(part));

journey(
  'A card is declined, then pays, and step three offers the credit',
  STEP_ONE,
  async ({ page }) => {
    await openWallet(page);
    await shown(page, 'Rp 43.000').waitFor();
    await tap(page, 'btn_add_funds');
    await tap(page, 'btn_online_topup');
    await control(page, 'edt_amount').pressSequentially('60000');

    // The amount waits while the fee is explained.
    await tap(page, 'btn_administrative_fee');
    // A frame locator looks the frame up again at each use, so this one serves the explanation,
    // the first payment and the retry.
    const provider = page.getByTestId('wallet_page').frameLocator('iframe');
    await provider.getByText('It pays the card provider').waitFor();
    await goBack(page);
    // The fee of 2.500 comes on top of the 60.000. The double click has to start one payment only.
    await shown(page, 'Pay Rp 62.500').dblclick();

    await provider.getByText('Rp 62.500').waitFor();
    await provider.getByRole('button', { name: 'Decline the card' }).click();
    await shown(page, /Rp\s60\.000 could not be processed/).waitFor();
    await tap(page, 'btn_retry');
    await provider.getByText('Rp 62.500').waitFor();
    await provider.getByRole('button', { name: 'Pay' }).click();
    await shown(page, 'Funds Added').waitFor();
    await tap(page, 'btn_view_wallet');
    // 43.000 + 60.000: the fee is paid but not credited.
    await shown(page, 'Rp 103.000').waitFor();
    await shown(page, '+60.000').waitFor();
    // One for the declined payment and one for the retry. A second click that got through would
    // make it three.
    assert.equal((await sent(page, '/presign')).length, 2);

    await goBack(page);
    await goToStepThree(page);
    await control(page, 'cb_use_credit').waitFor();
    await tap(page, 'ic_use_credit_wallet');
    await shown(page, /103\.000/).waitFor();
  },
);

journey('The front page shows the credit after a top-up', { market: 'TH' }, async ({ page }) => {
  await tap(page, 'btn_wallet');
  await tap(page, 'btn_add_funds');
  await tap(page, 'btn_online_topup');
  await shown(page, '฿ 500').click();
  // 500 and a fee of 13. Only the 500 may show up in the credit.
  await shown(page, 'Pay ฿ 513').click();
  const provider = page.getByTestId('wallet_page').frameLocator('iframe');
  await provider.getByRole('button', { name: 'Pay' }).click();
  await tap(page, 'btn_view_wallet');
  await goBack(page);
  await control(page, 'btn_wallet').getByText('640').waitFor();
});

journey('A year’s transactions come page by page on a slow line', STEP_ONE, async ({ page }) => {
  // Last year is over on whatever day this runs, so its December is complete.
  const year = String(new Date().getFullYear() - 1);
  await openWallet(page);
  await tap(page, 'btn_filter_credits');
  await tap(page, `btn_filter_option_${year}`);
  const list = page.getByTestId('list_credits');
  const dates = list.getByTestId('tv_date');
  const ofThatYear = () => dates.filter({ hasText: `-Dec-${year}` }).count();
  await eventually(async () => (await sent(page, `01/01/${year}`)).length, 1);
  await page
    .getByTestId('transactions_credits')
    .getByRole('progressbar')
    .waitFor({ state: 'hidden' });
  // The first page holds 15 rows, and all of them must be from December.
  await eventually(ofThatYear, 15);
  await control(page, 'filter_backdrop').click({ position: { x: 350, y: 20 } });

  // A browser stops at the last row when `top` lies beyond it, so 10_000 means the end. The pause
  // lets the list react before the next scroll.
  const scrollTo = async (top: number) => {
    await list.evaluate((rows, to) => rows.scroll({ top: to }), top);
    await letPass(page, 200);
  };
  // The hold has to stand before the first scroll, or the request for the second page would slip
  // through.
  const slow = await holdRequests(page, '/transactions');
  // The end is reached twice before the page is there.
  for (const top of [10_000, 0, 10_000]) await scrollTo(top);
  await slow.asked();
  await slow.release();

  await eventually(() => dates.count(), 30);
  // 15 + 15 rows with 30 different dates: a page that was added twice would repeat its dates.
  assert.equal(new Set(await dates.allInnerTexts()).size, 30);
  assert.equal((await sent(page, 'page=2')).length, 1);
});

const THAI_EMPLOYEE = { ...STEP_ONE, market: 'TH', user: 'employee' } as const;

journey('A Thai bank account’s number is copied', THAI_EMPLOYEE, async ({ page }) => {
  // Without these the browser may refuse to read the clipboard below.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openWallet(page);
  await tap(page, 'btn_wallet_TH');
  await tap(page, 'btn_add_funds');
  await shown(page, 'Direct Bank Transfer').click();
  await page.getByRole('button', { name: 'Copy 555-2-88410-3' }).click();
  await shown(page, 'Copied successfully.').waitFor();
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), '555-2-88410-3');

  // The phone's back button closes the popup first, then the wallet.
  await pressBack(page);
  // The second press must wait until the popup is gone, or it could meet the popup instead of the
  // wallet.
  await page.getByTestId('bank_transfer').waitFor({ state: 'detached' });
  await onScreen(page, 'WalletDetailScreen');
  await pressBack(page);
  await onScreen(page, 'ListWalletScreen');
});
