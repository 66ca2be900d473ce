import { nextAmountText, showAmount } from './typedAmount';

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

it('shows a carried number as if it had been typed, and 0 as nothing', () => {
  expect([50_000, 0, null].map((stored) => showAmount(stored, 'id'))).toEqual(['50.000', '', '']);
});
