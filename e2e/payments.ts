// What the journeys that pay have in common.

import type { Page } from 'playwright-core';
import { requestsOf } from './journey';

export const cardPage = (page: Page) => page.getByTestId('card_page').frameLocator('iframe');

/** What was posted to make a tip or a payment, and how it was answered: "presign 200". */
export const paymentCalls = async (page: Page) => {
  const requests = await requestsOf(page);
  return requests.flatMap(({ method, path, status }) => {
    const call = path.match(/\/(vendor_tippings|presign|accounts)$/)?.[1];
    return method === 'POST' && call ? `${call} ${status}` : [];
  });
};
