/*
 * Checks the price rows and the payment deadline as plain data, without rendering. Rows are built
 * from a booking by the same selector and function the screen uses, then flattened to strings, so
 * one list shows order, labels, formatted amounts and highlights together. The deadline cases run
 * against a fixed clock.
 */
import { toTimeLabel } from '@maritime/core/dates';
import type { LclBookingDetail, LclDetail } from '@maritime/state/bookingDetail/types';
import type { MaritimeState } from '@maritime/state/hooks';
import { selectDeadline } from '@maritime/state/payment/selectors';
import { maritimeI18n } from '@maritime/translate';
import { formatFee } from '@maritime/ui/amounts';
import { priceRowsOf, selectPriceFacts } from './rows';

// The expected labels are English, so the language is set before each test.
beforeEach(() => maritimeI18n.changeLanguage('en'));
afterEach(() => jest.useRealTimers());

/** A highlighted row ends in "!". */
const rowsOf = (bookingDetail: LclBookingDetail) =>
  Object.values(priceRowsOf(selectPriceFacts({ bookingDetail } as MaritimeState)))
    .flat()
    .map((row) => `${row.label} ${formatFee(row.amount)}${row.isHighlighted ? '!' : ''}`);

/**
 * The fees cover each rule once: an amount to be rounded, services in statuses 1 to 3 and later
 * fees both paid and unpaid. With 1.500.000 paid of 2.000.000 the booking counts as partly paid.
 */
const detail: LclDetail = {
  oceanLandFreightFee: 1_234_567.5,
  isChangedOceanFee: true,
  adminFee: 5000,
  loadingServicesSelected: true,
  extraLoadingServicesFee: 75_000,
  electronicPodSelected: true,
  additionalServices: [1, 2, 3].map((status) => ({
    serviceName: `S${status}`,
    serviceFee: 9,
    status,
  })),
  onlinePaymentServiceFee: 4000,
  onlinePaymentFeeAdditionalServices: [
    { fee: 1, status: 2 },
    { fee: 2, status: 1 },
  ],
  totalPrice: 2_000_000,
  totalPaid: 1_500_000,
};
/**
 * Only Tolls appears in the expected rows. As reimbursementsOf filters nothing by claim, the
 * unconfirmed one has to be left out earlier, by the selector of the price breakdown.
 */
const reimbursements = [
  { reimbursement_name: 'Tolls', fees: 27_000, isConfirmed: true },
  { reimbursement_name: 'Parking', fees: 10_000, isConfirmed: false },
];

// S1 has no row, S2 is due and marked, and S3 is paid and unmarked. An insurance fee of 0 gives a
// "Free" row, unlike the null fee in the last of the row tests.
test('a partly paid booking marks what remains', () => {
  expect(
    rowsOf({
      detail,
      goodsInsurance: { coverage: 'Rp 10', fee: 0 },
      ftlRelation: { reimbursements, isReimbursementConfirmed: true },
    }),
  ).toEqual([
    'Ocean and Land Freight 1.234.568!',
    'Admin Fee 5.000',
    'Loading At Pickup 75.000',
    'Electronic POD Included',
    'Goods Insurance Rp\u00a010 Free',
    'S2 9!',
    'S3 9',
    'Online Payment Service 4.000',
    'Online Payment Service 1',
    'Online Payment Service 2!',
    'Tolls 27.000',
    'Total 2.000.000!',
    'Paid 1.500.000',
    'Remaining 500.000!',
  ]);
});

// Each case breaks one of the three conditions for being partly paid: the method, a paid sum above
// zero, and a paid sum that differs from the total.
test.each<[string, LclBookingDetail]>([
  ['an invoice', { detail, paymentMethod: { method: 'Invoice' } }],
  ['nothing paid', { detail: { ...detail, totalPaid: 0 } }],
  ['all paid', { detail: { ...detail, totalPaid: 2_000_000 } }],
])('with %s nothing is marked, and nothing remains', (_, booking) => {
  expect(rowsOf(booking).filter((row) => /!|^Paid|^Remaining/.test(row))).toEqual([]);
});

// The loading fee is present but the service was not selected, so its amount must not reach the
// rows. Freight and total have no condition and stay, with 0 for a missing amount.
test('what was not chosen or not yet reviewed has no row', () => {
  expect(
    rowsOf({
      detail: { adminFee: 0, extraLoadingServicesFee: 75_000 },
      goodsInsurance: { fee: null },
      ftlRelation: { reimbursements },
    }),
  ).toEqual(['Ocean and Land Freight 0', 'Total 0']);
});

/**
 * The berthing of 2 February plus three days is 5 February, which is "tomorrow" for the clock set
 * below. In the first case the provider's own time of 9 February is used instead and gives the
 * 12th.
 */
const schedule = { schedules: [{ berthingDate: '8:00, 2-Feb-25' }] };
const MAKASSAR = { port: { location: { latitude: -5.1, longitude: 119.4 } } };

test.each<[LclBookingDetail, string]>([
  [{ schedule, providerRelation: { etb: '2025-02-09T10:30:45' } }, '10:30, 12-Feb-25'],
  [{ schedule }, '08:00, tomorrow'],
  // By the port's clock, eight hours ahead.
  [{ schedule, destinationAddresses: [MAKASSAR] }, '00:00, tomorrow'],
  [{}, ''],
])('three days after berthing, %j is due by %p', (bookingDetail, label) => {
  // Months count from zero in a Date, so this is noon on 4 February 2025.
  jest.useFakeTimers({ now: new Date(2025, 1, 4, 12) });
  const serverConfig = { veskSettings: { day_buffer_payment_deadline: '3' } };
  const deadline = selectDeadline({ bookingDetail, serverConfig } as MaritimeState);
  expect(toTimeLabel(deadline)).toBe(label);
});
