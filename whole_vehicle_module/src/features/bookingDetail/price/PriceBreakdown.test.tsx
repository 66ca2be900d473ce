/*
 * Renders PriceBreakdown against a sandbox of seeded bookings and reads what is drawn as "label:
 * amount" rows. draw mounts the screen once and hands back a function that changes a seeded
 * booking, loads it through getBookingDetail and returns it, so one test can show several bookings
 * in turn. The first test checks the sums over the seeded stories. The others pin single rows, the
 * way of payment, the recipient's reduced view, cashback and the settlement text.
 */
import { addUpRows, priceRows } from '@sandbox/priceCard';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import {
  isInboundStory,
  STORY_NAMES,
  type StoryName,
  seededId,
} from '@sandbox/world/booking/stories';
import { employeeOf, personOf } from '@sandbox/world/people';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { PriceBreakdown } from './PriceBreakdown';

/**
 * The flag picks an employee of a company instead of a private person, both in 'ID'. The screen is
 * mounted before any booking is loaded.
 */
const draw = async (isBusiness = false) => {
  const customer = isBusiness ? employeeOf('ID') : personOf('ID');
  const { sandbox, store } = openSandbox({ customer, companyId: customer.companies[0]?.id });
  await renderScreen(
    <>
      <PriceBreakdown />
      <LayerFullScreen />
    </>,
  );
  return async (name: StoryName, fields?: VehicleBookingRecord) => {
    const bookingId = seededId(name, customer);
    // Object.assign changes the sandbox's own record, so overrides stay in place for later calls
    // after the same draw.
    const booking = Object.assign(sandbox.world.bookings.get(bookingId) ?? {}, fields);
    const request = { bookingId, isInbound: name === 'shared' };
    // act lets React work through the store's changes before the rows are read.
    await act(async () => void (await store.dispatch(getBookingDetail(request))));
    await settled();
    return booking;
  };
};

test.each([false, true])('every seeded booking adds up (business: %s)', async (isBusiness) => {
  const open = await draw(isBusiness);
  // Inbound stories are left out because a recipient sees the total alone, which gives nothing to
  // add up.
  for (const name of STORY_NAMES.filter((one) => !isInboundStory(one))) {
    // What the lists show may be another sum.
    const { total_fees } = await open(name, { display_total_fees: 1 });
    const { rows, total, subtotal, aboveSubtotal } = addUpRows();
    // The total drawn must be the record's total_fees, and the rows above the subtotal must add up
    // to it. The name is part of both objects so that a failure tells which story broke.
    expect({ name, total, aboveSubtotal }).toEqual({
      name,
      total: total_fees ?? 0,
      aboveSubtotal: subtotal,
    });
    expect({ name, rows }).toEqual({ name, rows: total });
    // Catches a missing value printed as a word, empty brackets and a text whose {{ placeholder
    // was never filled.
    expect(screen.queryByText(/undefined|null|NaN|\(\)|\{\{/)).toBeNull();
  }
});

const ferry = (fields: object) => ({ reimbursement_name: 'Ferry', ...fields });
/**
 * The two Ferry entries make one row: 10.000 plus 2 times 2.500 is 15.000. Once the booking is
 * completed, only the confirmed 10.000 is left, and the rows that read TBD go.
 */
const claims = {
  show_tbd: true,
  allow_tolls_fees: true,
  custom_reimbursements_info: [
    ferry({ fees: 10_000, isConfirmed: true }),
    ferry({ fees: null, selectedAmount: 2, amount: 2500 }),
    { reimbursement_name: 'Porter', fees: null, allowUserEnterAmount: true },
  ],
};
/**
 * The same papers cost 900 on an ordinary booking and read as free on a long haul.
 */
const papers = { locations: [{ need_pod: true }], cod_pod_fees: 900 };

// Each case has a title, the fields laid over the 'inProgress' story and the rows expected. With
// three full days, overtime is 100 times 2 times 3, so 600, while the flat item counts once at
// 100. The charge is stored as -5000 and shown as 5,000, with its sign turned and the separator of
// 'TH'.
test.each<[string, VehicleBookingRecord, string[]]>([
  ['claims on the way', claims, ['Tolls: TBD', 'Ferry: 15.000', 'Porter: TBD']],
  ['claims once completed', { ...claims, status: 'completed' }, ['Ferry: 10.000']],
  ['claims once cancelled', { ...claims, status: 'canceled' }, ['Ferry: 15.000']],
  ['claims of a declined booking', { ...claims, status: 'driver_declined_booking' }, []],
  [
    'an allowance alone',
    { free_reimbursements: -5, free_reimbursement_max_cap: 9 },
    ['Free (Max 9): -5'],
  ],
  [
    "a company's badge",
    {
      booking_badges: [
        {
          badgeable_relation_type: 'CompanyBadge',
          name: 'Halal',
          unit_price: 700,
          selected_amount: 1,
        },
        {
          badgeable_relation_type: 'VehicleTypeBadge',
          name: 'New',
          unit_price: 500,
          selected_amount: 1,
        },
      ],
    },
    ['New: 500', 'Halal: 700'],
  ],
  ['papers', papers, ['Document Return / COD: 900']],
  ['papers of a long haul', { ...papers, booking_type: 'long_haul' }, ['Document Return: Free']],
  ['demand after hours', { surcharges_fees: 5, after_hour_service_fees: 5 }, []],
  ['a code worth nothing', { discount_id: 1 }, ['Discount: 0']],
  [
    'a way back whose discount is not told',
    { round_trip_discount: true, round_trip_discount_amount: null },
    ['Return Discount: -0'],
  ],
  [
    'a first booking',
    { discount_amount: 20_000, first_time_discount_message: 'Hi' },
    ['1st Booking Discount: -20.000'],
  ],
  [
    'a charge',
    { surcharges_adjustments: -5000, country_code: 'TH' },
    ['Special Adjustment: 5,000'],
  ],
  [
    'three payments',
    { payment_service_fee: 30, payment_service_count: 3, paid_amount: 40, top_up_to_wallet: 7 },
    [
      'Online Payment Service (x3): 30',
      'Top Up to Karvellon Wallet: 7',
      'Paid by Virtual Account: -40',
    ],
  ],
  [
    'three full days',
    {
      time_type: 'full_day',
      full_day_selected_amount: 3,
      booking_extra_requirements_negative_position: [
        { name: 'Overtime', unit_price: 100, selected_amount: 2 },
        { name: 'Cover', unit_price: 100, selected_amount: 2, is_flat: true },
      ],
    },
    ['Overtime x2: 600', 'Cover: 100'],
  ],
])('%s', async (_, fields, rows) => {
  await (await draw())('inProgress', fields);
  // Leaves out the first row and the last, the fare and the total.
  const between = priceRows().slice(1, -1);
  // Subtotals only repeat sums, so they are dropped; the order of the remaining rows is checked
  // too.
  expect(between.filter((row) => !row.startsWith('Subtotal'))).toEqual(rows);
});

test('a custom price includes the extras, until stops are charged for', async () => {
  const open = await draw();
  // The fare shows the subtotal of 5000 here, not the distance fees of 3000, because the helpers
  // are included in it.
  await open('customPrice', { subtotal: 5000, distance_fees: 3000, total_distance: 7.4 });
  expect(priceRows()).toEqual(
    expect.arrayContaining(['Fare 7.4 km: 5.000', 'Helper x2: Included']),
  );
  expect(screen.getByText('Custom pricing, inclusive of extra services.')).toBeTruthy();
  // The distance fees set above are still on the record, so the fare becomes 3000 plus 500.
  await open('customPrice', { way_point_fees: 500 });
  expect(priceRows()[0]).toBe('Fare 7.4 km: 3.500');
});

test.each([
  ['paidByTransfer', /Virtual Account/, true],
  ['awaitingTransfer', /Total/, false],
  ['delivered', /PAY CASH TO DRIVER/, false],
] as const)('%s: how it is paid', async (name, text, isPaid) => {
  await (await draw())(name);
  expect(screen.getAllByText(text)).not.toHaveLength(0);
  // The time belongs to the band of a paid online booking, so neither the awaited transfer nor the
  // cash booking may show it.
  expect(Boolean(screen.queryByTestId('txt_time_paid'))).toBe(isPaid);
  expect(Boolean(screen.queryByText('PAY CASH TO DRIVER'))).toBe(name === 'delivered');
});

// Account and booking are set against each other: an employee opens a booking without a company,
// and a private person opens one with company 501. Label and stamp have to follow the booking.
test.each([
  ['a private booking', true, null, 'Total', 'PAY CASH TO DRIVER'],
  ["a company's booking", false, 501, 'Invoice', 'INVOICED - NO CASH'],
])('%s is paid as one under any account', async (_, isBusiness, company_id, total, stamp) => {
  await (await draw(isBusiness))('delivered', { company_id });
  expect(priceRows().at(-1)).toMatch(`${total}: `);
  expect(screen.getByText(stamp)).toBeTruthy();
});

test('a recipient sees the total alone, and nothing where credit or a company pays', async () => {
  const open = await draw();
  await open('shared');
  expect(priceRows()).toEqual([expect.stringMatching(/^Total: /)]);
  await open('shared', { company_id: 501 });
  expect(screen.queryByTestId('tv_price_breakdown')).toBeNull();
  // company_id is set back to null because the 501 from the step before is still on the record and
  // would hide the card by itself, leaving the credit case untested.
  await open('shared', { company_id: null, total_fees: 0, credit_amount: 100 });
  expect(screen.queryByTestId('tv_price_breakdown')).toBeNull();
});

test('cashback goes with a cancelled booking', async () => {
  const open = await draw();
  await open('delivered', { cash_back_amount: 2500 });
  expect(screen.getByText('Rp 2.500 cashback credited to your wallet.')).toBeTruthy();
  // This record gets the same amount, so a missing cashback can't be what hides the text.
  await open('canceled', { cash_back_amount: 2500 });
  expect(screen.queryByText(/cashback/)).toBeNull();
});

test('a settlement is explained, until a tap', async () => {
  await (await draw())('everyPriceRow');
  await fireEvent.press(screen.getByTestId('ic_settlements'));
  // getByText throws without a match, so this line also proves that the explanation had opened
  // before the tap closes it.
  await fireEvent.press(screen.getByText(/^Settlements are when you owe Karvellon/));
  await settled();
  expect(screen.queryByText(/Settlements are when/)).toBeNull();
});
