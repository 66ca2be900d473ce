// What the journeys that pay have in common.
import type { RecordedRequest } from '@sandbox/backend/sandbox';
import type { Locator, Page } from 'playwright-core';

export const amountOn = async (text: Locator) =>
  Number((await text.innerText()).replace(/\D/g, ''));

export const cardPage = (page: Page) => page.getByTestId('card_page').frameLocator('iframe');

export const onScreen = (page: Page, name: string) =>
  page.waitForFunction((name) => sandbox.shownRoute()?.name === name, name);

/** What was posted to make a tip or a payment, and how it was answered: "presign 200". */
export const paymentCalls = async (page: Page) => {
  const requests = (await page.evaluate(() => sandbox.tell('requests'))) as RecordedRequest[];
  return requests.flatMap(({ method, path, status }) => {
    const call = path.match(/\/(vendor_tippings|presign|accounts)$/)?.[1];
    return method === 'POST' && call ? `${call} ${status}` : [];
  });
};
