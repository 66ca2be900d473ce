/*
 * Tables for the pure rules of the step: reading typed numbers, passing a whole package, and
 * choosing the price hint. Each row is a test of its own.
 */
import { INITIAL_GOOD_ITEM } from '@maritime/state/createBooking/initialForm';
import {
  getSubTextOnHeader,
  getSubTextOnStep2,
} from '@maritime/state/createBooking/rules/chargeHints';
import { formSchema } from './formSchema';
import { readTyped } from './typing';

// The hard cases are signs with two meanings. "1.000" is a thousand, but "0.500" is a half, as no
// group follows a zero, and "1000.500" has too many digits in front to be grouped. "10.05" loses
// its decimals because only the first one counts.
test.each([
  ['', ''],
  ['007', '7'],
  ['0', '0'],
  ['0.5', '0.5'],
  [',5', '0.5'],
  ['0.500', '0.5'],
  ['1,50', '1.5'],
  ['10.05', '10'],
  ['12.39', '12.3'],
  ['12.', '12'],
  ['1.00', '1'],
  ['1.000', '1000'],
  ['1,000', '1000'],
  ['1.000,5', '1000.5'],
  ['1000.500', '1000.5'],
  ['1.234.567', '1234567'],
  ['1.2.', undefined],
  ['-5', undefined],
  ['1e3', undefined],
])('"%s" is read as %p', (typed, meant) => {
  expect(readTyped(typed)).toBe(meant);
});

/**
 * Every side and the weight are exactly at their maximum, so the unchanged package proves that the
 * bounds are allowed.
 */
const LARGEST = {
  ...INITIAL_GOOD_ITEM,
  ...{ commodityId: 1, handlingUnitId: '2', description: 'Shirts' },
  ...{ length: '582', width: '231', height: '220', weight: '24000' },
};

// Each change replaces only the fields it names, so a failing row has one cause.
test.each([
  [{}, true],
  [{ length: '90', weight: '9', unitQuantity: undefined }, true],
  [{ weight: '12.' }, true],
  [{ weight: '24000.1' }, false],
  [{ weight: '0.5' }, false],
  [{ weight: '' }, false],
  [{ length: '583' }, false],
  [{ width: '232' }, false],
  [{ height: '1000' }, false],
  [{ width: '' }, false],
  [{ height: '-5' }, false],
  [{ description: ' \n' }, false],
  [{ description: undefined }, false],
  [{ commodityId: '' }, false],
  [{ handlingUnitId: '' }, false],
  [{ unitQuantity: '10000' }, false],
])('the largest package with %j passes: %s', (change, isValid) => {
  expect(formSchema.isValid({ ...LARGEST, ...change })).toBe(isValid);
});

// 1000 kg against 1 CBM is a tie, which weight wins. 37.5 kg is 0.0375 tonnes, so 1.1 CBM decides.
test.each([
  [1000, 1, 'Price will reflect min 1.000 kg.', '', 'Price reflects min 1.000 kg.'],
  [500, 1, '', 'Price will reflect min 1 CBM.', 'Price reflects min 1 CBM.'],
  [1500, 1, 'Weight price will apply.', '', 'Price based on weight.'],
  [2000, 2, 'Weight price will apply.', '', 'Price based on weight.'],
  [37.5, 1.1, '', 'CBM price will apply.', 'Price based on CBM.'],
  [Number.NaN, 1, '', '', ''],
])('the hints for %s kg and %s CBM', (kilograms, cbm, weightSubText, cbmSubText, priced) => {
  expect(getSubTextOnStep2(kilograms, cbm)).toEqual({ weightSubText, cbmSubText });
  // Any step but 2 gives the wording for a price already made.
  expect(getSubTextOnHeader(kilograms, cbm, 3)).toBe(priced);
});
