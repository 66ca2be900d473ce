/*
 * Checks the rules for amounts: the total charged, the reading of typed text and the error
 * messages.
 */
import '@app/texts';
import { walletSlice } from '../state/slice';
import type { Topup } from '../types';
import { amountError, getFullAmount, readAmount } from './amount';

/**
 * Starts from the slice's initial top-up, so a case names only the fields it is about.
 */
const topup = (fields: Partial<Topup>) => ({
  ...walletSlice.getInitialState().walletDetail.topup,
  ...fields,
});

// 2.5 percent on 101 makes 103.525, which is rounded up to 104. '1,5' is not a number to Number,
// so it costs 0.
test.each([
  ['100', 'amount', 5, 105],
  ['101', 'percentage', 2.5, 104],
  ['1000', 'percentage', 2.5, 1025],
  ['', 'amount', 5, 0],
  ['0', 'amount', 5, 0],
  ['1,5', 'amount', 5, 0],
])('%j with the fee %s %d costs %d', (topUpValue, adminstrativeFeeType, fee, total) => {
  expect(getFullAmount({ topUpValue, adminstrativeFeeType, adminstativeFeeValue: fee })).toBe(
    total,
  );
});

// A point groups digits in Rp but marks decimals in ฿.
test.each([
  ['1.0005', 'Rp', '10005'],
  ['1,0005', '฿', '10005'],
  ['100.4', '฿', '100'],
  ['00', '฿', '0'],
  ['', '฿', ''],
  ['.,', '฿', undefined],
  ['1e9', '฿', undefined],
  ['-5', 'Rp', undefined],
])('the text %j in a %s wallet stands for %j', (text, currency, amount) => {
  expect(readAmount(text, currency)).toBe(amount);
});

// Both limits are themselves allowed, and a maximum of 0 means no maximum.
test.each([
  ['', 5000, 'Required'],
  ['0', 5000, 'Required'],
  ['1,5', 5000, 'Required'],
  ['999', 5000, 'Rp 1.000 minimum'],
  ['1000', 5000, undefined],
  ['5000', 5000, undefined],
  ['5001', 5000, 'Rp 5.000 maximum'],
  ['5001', 0, undefined],
])('%j under a maximum of %d: %s', (topUpValue, maxTopupValue, error) => {
  expect(amountError(topup({ topUpValue, minTopupValue: 1000, maxTopupValue }), 'Rp')).toBe(error);
});
