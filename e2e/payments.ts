// What the journeys that pay have in common.

import type { Page } from 'playwright-core';
import { totalOnScreen } from './booking';
import { requestsOf } from './journey';
import { control, tap } from './steps';

export const cardPage = (page: Page) => page.getByTestId('card_page').frameLocator('iframe');

/** What was posted to make a tip or a payment, and how it was answered: "presign 200". */
export const paymentCalls = async (page: Page) => {
  const requests = await requestsOf(page);
  return requests.flatMap(({ method, path, status }) => {
    const call = path.match(/\/(vendor_tippings|presign|accounts)$/)?.[1];
    return method === 'POST' && call ? `${call} ${status}` : [];
  });
};

/** On step three. Gives the total, once the method's fee is in it. */
export const choosePayment = async (page: Page, method: string) => {
  const inCash = await control(page, 'tv_total_fee').innerText();
  await tap(page, `payment_method_${method}`);
  await control(page, 'tv_total_fee').filter({ hasNotText: inCash }).waitFor();
  return totalOnScreen(page);
};

export const tip = async (page: Page, amount: string) => {
  await control(page, 'edit_amount').fill(amount);
  await tap(page, 'btn_submit_tip');
};
