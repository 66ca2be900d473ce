/*
 * Maps discount codes to what they take off, worked out from the subtotal or the market's base
 * rate. A missing code is looked up as an empty string.
 */
import { type MarketCode, shareOf } from '../markets';

type Discount = {
  id: number;
  worth: (subtotal: number, market: MarketCode) => number;
  firstTimeMessage?: string;
};

/**
 * For `welcome` in TH, a quarter of 280 gives 70, whatever the subtotal.
 */
const DISCOUNTS = new Map<string, Discount>([
  ['save10', { id: 1, worth: (subtotal) => Math.round(subtotal / 10) }],
  [
    'welcome',
    { id: 2, worth: (_, market) => shareOf(market, 0.25), firstTimeMessage: 'Welcome Discount' },
  ],
  ['freeride', { id: 3, worth: (subtotal) => subtotal }],
]);

/** Codes are known in lower case. */
export const discountOf = (code?: string | null) => DISCOUNTS.get(code ?? '');

export const whyNoDiscount = (code: string) =>
  code === 'expired' ? 'This code has expired.' : 'This code is not valid.';
