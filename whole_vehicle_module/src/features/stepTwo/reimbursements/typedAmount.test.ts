/*
 * Checks both directions of the amount field: the text left after a change, and the text shown for
 * a stored choice, where a typed string wins over the default amount even when it is empty.
 */
import { nextAmountText, showAmount } from './typedAmount';

// Both long cases have ten characters, one over the limit of nine. '1.234.5678' grew from nine, so
// the old text stays; '123.456.78' shrank from eleven, so it is accepted and regrouped.
it.each([
  ['123', '12', 'id', '123'],
  ['1234', '123', 'id', '1.234'],
  ['1234', '123', 'th', '1,234'],
  ['1.23', '1.234', 'id', '123'],
  ['1.234,', '1.234', 'id', '1.234'],
  ['0', '', 'id', ''],
  ['12a', '12', 'id', '12'],
  ['-50', '', 'id', ''],
  ['1.234.5678', '1.234.567', 'id', '1.234.567'],
  ['123.456.78', '123.456.789', 'id', '12.345.678'],
])('%j typed over %j in %s gives %j', (typed, before, country, text) => {
  expect(nextAmountText(typed, before, country)).toBe(text);
});

it.each([
  [{ selected_amount: 50_000 }, '50.000'],
  [{ selected_amount: 0 }, ''],
  [{}, ''],
  [{ check_by_default: true }, '2.500'],
  [{ check_by_default: true, selected_amount: '' }, ''],
])('shows %j as %j', (choice, text) => {
  const item = { id: 1, allow_user_to_enter_amount: true, amount: 2500, ...choice };
  expect(showAmount(item, 'id')).toBe(text);
});
