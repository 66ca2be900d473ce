/*
 * Table-driven checks of the price helpers: how a time left is split and spelled, what an extra's
 * line shows on either side, and which way of paying is derived from the facts.
 */
import '@app/texts';
import { handleLeftTxt, handleRightTxt } from './extraLine';
import { getPaymentType } from './paymentType';
import { formatEtaTime, getTimeLabel } from './timeLeft';

test('times', () => {
  // 125 seconds are 2 minutes and 5 seconds. A part below ten stays a number and a larger one
  // becomes a string, while a negative count gives two fixed strings.
  expect([125, 600, -3].map(getTimeLabel)).toEqual([
    { minutes: 2, seconds: 5 },
    { minutes: '10', seconds: 0 },
    { minutes: '0', seconds: '00' },
  ]);
  const minutes = [1.5, 59, 60, 90];
  expect(minutes.map((count) => formatEtaTime(count * 60_000)).join()).toBe('1m,59m,1h,1h 30m');
});

test.each([
  ['now', {}, 'Porter x2', 1000],
  ['now', { pricing_method: 'by_options', name_on_pricing_list: 'Cover' }, 'Cover Free', 500],
  ['full_day', {}, 'Porter x2', 1500],
  ['full_day', { is_per_unit_fee: true }, 'Porter x2', 3000],
  ['full_day', { is_flat: true }, 'Porter', 500],
  ['full_day', { is_flat: true, is_flat_per_location: true }, 'Porter', 1000],
  ['long_haul', { is_per_unit_fee: true }, 'Porter x2', 1000],
  ['long_haul', { name: null, selected_amount: 1 }, '-', 2500],
])('the line of an extra: %s, %j', (timeType, fields, label, amount) => {
  // The row's fields are spread last, so they override the defaults, even with null.
  const extra = { name: 'Porter', unit_price: 500, selected_amount: 2, ...fields };
  expect(handleLeftTxt(extra, timeType)).toBe(label);
  expect(handleRightTxt(extra, { timeType, fullDaySelectedAmount: 3, totalWorkingDays: 5 })).toBe(
    amount,
  );
});

// With a total of 0, an unknown credit counts as having paid it, while a credit of exactly 0 gives
// cash. A missing total is not 0, so the last row still has cash to pay.
test.each([
  [{ isBpUser: true, discountAmount: 5, displayTotalFees: 9 }, 'creditsAndCode'],
  [{ isBpUser: true, discountAmount: 5, displayTotalFees: 0 }, 'discountCode'],
  [{ isBpUser: true, discountAmount: 5 }, 'invoice'],
  [{ isOnlinePaymentMethod: true, totalFees: 0 }, undefined],
  [{ totalFees: 0, discountAmount: 5, creditAmount: 5 }, 'creditsAndCode'],
  [{ totalFees: 0 }, 'credits'],
  [{ totalFees: 0, creditAmount: 0 }, 'cash'],
  [{ totalFees: 9, discountAmount: 5, creditAmount: 5 }, 'discountCodeAndCash'],
  [{ creditAmount: 5 }, 'creditsAndCash'],
])('%j is paid by %s', (facts, type) => expect(getPaymentType(facts)).toBe(type));
