/*
 * Checks what extras and reimbursements cost, and which choices survive when they are loaded
 * again. Small builders make a plain item, and each case changes only the fields it is about. The
 * carry-over rules read the account switch from `GlobalEnv`, which the tests share, so it is set
 * for a case and reset after each test.
 */
import type { BookingMode } from '@vehicle/core/enums';
import { aStop } from '../state/fixtures';
import { GlobalEnv } from '../state/GlobalEnv';
import type { CustomReimbursement, ExtraRequirement } from '../state/types';
import {
  getSelectedAmountExtra,
  getSelectedAmountForByOptions,
  mapReimbursement,
} from './carryOver';
import {
  type BookingSize,
  convertSelectedAmount,
  getPriceForExtra,
  serialiseCustomReimbursementData,
  serializeExtraData,
} from './extraRules';

/**
 * By default a check box at 100. `id` and `extra_requirement_id` differ on purpose in value:
 * entries at the stops are matched by 10, the master id 1 counts only when accounts are switched.
 */
const extra = (changes: Partial<ExtraRequirement> = {}): ExtraRequirement => ({
  id: 10,
  extra_requirement_id: 1,
  unit_price: 100,
  amount: 1,
  can_toggle: true,
  ...changes,
});
/**
 * An `amount` above 1 makes it a counter, here with three of five chosen.
 */
const counted = (changes: Partial<ExtraRequirement> = {}) =>
  extra({ amount: 5, selected_amount: 3, ...changes });

// Separators are dropped, not read as decimals: "12,5" becomes 125. What gives no number, or one
// below zero, ends at 0.
test.each([
  ['1.500', 1500],
  ['12,5', 125],
  ['', 0],
  ['abc', 0],
  [-2, 0],
  [null, 0],
])('the amount %p is %p', (typed, amount) => {
  expect(convertSelectedAmount(typed)).toBe(amount);
});

/**
 * Three different sizes, so that a wrong factor shows in the price: three by the day are 100 × 3 ×
 * 2 = 600, by the working day 100 × 3 × 4 = 1200.
 */
const SIZE = { locationSize: 3, fullDaySelectedAmount: 2, totalWorkingDay: 4 };
// A flat extra costs its unit price once, even with three chosen. One chosen per stop is
// multiplied by stops and never by days; untouched but on by default, it counts all three stops.
test.each<[string, ExtraRequirement, BookingSize['timeType'], number]>([
  ['a check box', extra({ selected_amount: 1 }), 'schedule', 100],
  ['an untouched default', extra({ check_by_default: true }), 'now', 100],
  ['one that was switched off', extra({ check_by_default: true, selected_amount: 0 }), 'now', 0],
  ['one by the day', extra({ selected_amount: 1 }), 'full_day', 200],
  ['a flat one', extra({ selected_amount: 1, is_flat: true }), 'full_day', 100],
  ['three', counted(), 'schedule', 300],
  ['three by the day', counted(), 'full_day', 600],
  ['three, flat', counted({ is_flat: true }), 'full_day', 100],
  ['three by the working day', counted(), 'long_haul', 1200],
  ['three by the unit', counted({ is_per_unit_fee: true }), 'long_haul', 300],
  [
    'two of three stops',
    counted({ is_flat_per_location: true, selected_amount: 2 }),
    'long_haul',
    200,
  ],
  [
    'each stop by default',
    extra({ is_flat_per_location: true, check_by_default: true }),
    'long_haul',
    300,
  ],
  ['a free one', counted({ unit_price: 0 }), 'schedule', 0],
])('%s costs, %p, %p: %p', (_, item, timeType, price) => {
  expect(getPriceForExtra({ ...SIZE, extra: item, timeType })).toBe(price);
});

// The last two columns are the id of the chosen option and the total. "None" has id 0 and no fee,
// and heads the list, so it wins where nothing was chosen before.
test.each([
  ['the first option', undefined, {}, 21, 30],
  ['the option from before', 22, {}, 22, 50],
  ['"None", where it is allowed', undefined, { regular_booking: true }, 0, 0],
])('a dropdown starts on %s', (_, pricingSelectedId, allowed, id, price) => {
  const pricings = [
    { id: 21, fees: 30 },
    { id: 22, fees: 50 },
  ];
  // No option comes marked as selected, so only `pricingSelectedId` or the order can decide. The
  // unit price of 100 doesn't count for a dropdown.
  const item = extra({
    pricing_method: 'by_options',
    pricings,
    pricingSelectedId,
    allow_none_option_pricing_list: allowed,
  });
  const { byId, totalPrice } = serializeExtraData([item], 3, 'schedule')!;
  const chosen = byId[10]?.pricings?.filter(({ isSelected }) => isSelected);
  // Comparing the whole filtered list also proves that no second option is marked.
  expect(chosen).toEqual([expect.objectContaining({ id })]);
  expect(totalPrice).toBe(price);
});

test('an extra that the customer is not shown adds nothing to the total', () => {
  const total = (hide_from_services_selection: boolean) =>
    serializeExtraData([extra({ selected_amount: 1, hide_from_services_selection })], 3)
      ?.totalPrice;
  // Shows that the item does have a price, so the 0 below comes from hiding it.
  expect(total(false)).toBeGreaterThan(0);
  expect(total(true)).toBe(0);
});

// Left on, the switch would put later tests under the rules for another account.
afterEach(() => GlobalEnv.setSwitchingAccount(false));

const FIXED = { check_by_default: true, can_toggle: false };

/**
 * `now` changes the newly loaded extra, `before` the one held. Leaving `before` out means nothing
 * was held, while `{}` means an extra that was held but untouched.
 */
type Carried = [
  string,
  {
    now?: Partial<ExtraRequirement>;
    before?: Partial<ExtraRequirement>;
    mode?: BookingMode;
    switching?: true;
  },
  number | undefined,
];
// `undefined` leaves the server's default in force, 0 switches it off. On the same account 3 is
// cut to the offered 2; for another account 3 is above the limit, so the new list's own 1 applies.
// A fee that is fixed only in the new list starts at 1, although 0 was held.
test.each<Carried>([
  ['nothing before', {}, undefined],
  ['nothing in a booking that is edited', { mode: 'normal_edit' }, 0],
  ['a new fee for all, in a copy', { now: FIXED, mode: 'duplicate' }, 0],
  ['a quantity that is offered', { now: { amount: 5 }, before: { selected_amount: 3 } }, 3],
  ['more than is offered', { now: { amount: 2 }, before: { selected_amount: 3 } }, 2],
  [
    'a check box without a quantity',
    { now: { amount: undefined }, before: { selected_amount: 1 } },
    1,
  ],
  ['an untouched one', { before: {} }, undefined],
  [
    'more than another account is offered',
    { now: { amount: 2, selected_amount: 1 }, before: { selected_amount: 3 }, switching: true },
    1,
  ],
  [
    'one that the other account always has',
    {
      now: FIXED,
      before: { selected_amount: 0 },
      switching: true,
    },
    1,
  ],
])('extras loaded again, %s', (_, { now, before, mode = 'create', switching }, expected) => {
  GlobalEnv.setSwitchingAccount(Boolean(switching));
  const held = before && extra(before);
  expect(getSelectedAmountExtra(extra(now), held, 'schedule', mode, [])).toBe(expected);
});

test('the extras of each stop are added up, as far as they are offered', () => {
  const stop = (selected_amount: number) =>
    aStop(1, { extraRequirementLocations: [{ extra_requirement_id: 10, selected_amount }] });
  const item = extra({ is_flat_per_location: true, amount: 2 });
  // The 9 only marks the extra as touched; the result comes from the stops: 1, then 5 cut to 2,
  // then 0 for the stop without an entry, which makes 3.
  const held = extra({ selected_amount: 9 });
  const stops = [stop(1), stop(5), aStop(2)];
  expect(getSelectedAmountExtra(item, held, 'long_haul', 'create', stops)).toBe(3);
});

test('a dropdown keeps its option, also from a booking that names it by its id', () => {
  // Levels follow the position, so ids 2 and 3 get levels 1 and 2.
  const options = (...ids: number[]) => ids.map((id, at) => ({ id, level_price: at + 1 }));
  const held = extra({
    pricings: options(1, 2).map((one) => ({ ...one, isSelected: one.id === 2 })),
  });
  const offered = extra({ pricings: options(1, 2) });
  expect(getSelectedAmountForByOptions(held, offered)).toBe(2);
  const booked = extra({ extra_requirement_pricing_id: 7 });
  // Without options to look through, the booked id is passed on unchecked, even though 7 isn't
  // offered here.
  expect(getSelectedAmountForByOptions(booked, offered)).toBe(7);
  expect(getSelectedAmountForByOptions(undefined, offered)).toBeUndefined();

  // Another account's options have other ids, and the same levels.
  GlobalEnv.setSwitchingAccount(true);
  // Id 2 is offered here too, but at level 1. The held option has level 2, so the answer is 3.
  expect(getSelectedAmountForByOptions(held, extra({ pricings: options(2, 3) }))).toBe(3);
});

const fee = (changes: Partial<CustomReimbursement> = {}): CustomReimbursement => ({
  id: 5,
  amount: 1500,
  unit: 1,
  can_toggle: true,
  ...changes,
});
const TYPED = { allow_user_to_enter_amount: true };

type Renewed = [
  string,
  {
    now?: Partial<CustomReimbursement>;
    before?: Partial<CustomReimbursement>;
    mode?: BookingMode;
    switching?: true;
  },
  unknown,
];
// A box that became a counter is of another kind, so its 1 isn't kept. A duplicated or edited
// booking has its typed sum in `amount`, not in `selected_amount`. Above the cap, 500 against 100,
// the new item is returned as it came, here without a quantity.
test.each<Renewed>([
  ['one that the edited booking lacks', { mode: 'normal_edit' }, 0],
  [
    'a typed default that the edited booking lacks',
    { now: { ...TYPED, check_by_default: true }, mode: 'normal_edit' },
    0,
  ],
  ['a count', { now: { unit: 4 }, before: { unit: 4, selected_amount: 3 } }, 3],
  [
    'a check box that is counted now',
    { now: { unit: 4 }, before: { selected_amount: 1 } },
    undefined,
  ],
  ['a typed amount', { now: TYPED, before: { ...TYPED, selected_amount: '2.500' } }, 2500],
  [
    'a typed amount that was left at its default',
    { now: TYPED, before: { ...TYPED, check_by_default: true } },
    undefined,
  ],
  [
    'what a duplicated booking had typed',
    { now: TYPED, before: { ...TYPED, amount: 2500, isDuplicate: true }, mode: 'duplicate' },
    2500,
  ],
  [
    'the same of a booking that doesn’t say that it was typed',
    { now: TYPED, before: { amount: 2500, isEditting: true }, mode: 'normal_edit' },
    2500,
  ],
  [
    'an amount above the other account’s cap',
    {
      now: { ...TYPED, customer_maximum_cap_per_location: 100 },
      before: { ...TYPED, selected_amount: 500 },
      switching: true,
    },
    undefined,
  ],
])(
  'reimbursements loaded again, %s',
  (_, { now, before, mode = 'create', switching }, expected) => {
    GlobalEnv.setSwitchingAccount(Boolean(switching));
    const renewed = mapReimbursement(fee(now), mode, before && fee(before));
    expect(renewed.selected_amount).toBe(expected);
  },
);

test('reimbursements add up by their kind', () => {
  // Item 4 is hidden, so it adds 1500 but isn't counted. Item 6 is untouched and takes the
  // server's amount, whereas the empty text in item 7 counts as a typed 0. Items 1, 2, 3 and 6
  // make the count of 4.
  const items = [
    fee({ id: 1, selected_amount: 1 }),
    fee({ id: 2, unit: 4, selected_amount: 3 }),
    fee({ id: 3, ...TYPED, selected_amount: '2.500' }),
    fee({ id: 4, check_by_default: true, hide_from_more_options: true }),
    fee({ id: 5, selected_amount: 0 }),
    fee({ id: 6, ...TYPED, check_by_default: true }),
    fee({ id: 7, ...TYPED, check_by_default: true, selected_amount: '' }),
  ];
  expect(serialiseCustomReimbursementData(items)).toMatchObject({
    totalPrice: 1500 + 4500 + 2500 + 1500 + 1500,
    selectedAmount: 4,
  });
});
