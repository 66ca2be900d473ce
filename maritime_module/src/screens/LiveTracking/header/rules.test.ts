/*
 * Pins down the texts and rules of the header: the subtitles, the hidden parts of the track, the
 * look of the pinned row, the tracking notice and the payment link. The cases call plain functions
 * with small bookings that hold only the fields a rule needs, so nothing is rendered.
 */
import { HEADER_STATUS, STAGE_STATUS } from '@maritime/core/constants';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import dayjs from 'dayjs';
import { getSubTitle } from './getSubTitle';
import { hasPaymentLink, hiddenLineOf, pinnedTypeOf, trackingNoticeOf } from './rules';

const { PASSED, ONGOING, UPCOMING, FIXED, COMPLETED_FIXED } = STAGE_STATUS;
/**
 * Reads a clock time in the machine's own zone and gives the ISO text of that moment, so the
 * expected "9:05" does not depend on where the tests run.
 */
const at = (localTime: string) => dayjs(localTime).toISOString();
const MORNING = at('2025-03-03 09:05');
/**
 * Both ends fall on one day, so the two "between" kinds can share it and differ only in how the
 * start is written.
 */
const SPAN = { dateTimeFrom: MORNING, dateTimeTo: at('2025-03-03 17:30') };

test.each<[string | null, Record<string, unknown> | null, string]>([
  [null, null, 'Ready text'],
  ['something_new', { dateTime: MORNING }, ''],
  ['queued', null, 'Queued'],
  ['date_time', { dateTime: MORNING }, '9:05, 3-Mar-25'],
  ['created_date_time', { dateTime: MORNING }, 'Created 9:05, 3-Mar-25'],
  ['created_date_time', null, 'Created '],
  ['date_time_vessel', { dateTime: MORNING, vessel: 'KM Sari' }, '9:05, 3-Mar-25, KM Sari'],
  ['date_time_vessel', { dateTime: MORNING, vessel: null }, '9:05, 3-Mar-25'],
  ['estimated_between_date_time', SPAN, 'Estimated 9:05, 3-Mar-25 to 17:30, 3-Mar-25'],
  ['estimated_between_same_date', SPAN, 'Estimated 9:05 to 17:30, 3-Mar-25'],
  ['container_close_date_time', { closingTime: MORNING }, 'Container Close 9:05, 3-Mar-25'],
  ['final_price', { finalPrice: 1250000, currency: 'USD' }, 'Final price: Rp 1250000'],
  ['final_price', {}, 'Final price: Rp '],
])('the subtitle of kind %s with %j', (kind, params, expected) => {
  // The fallback is passed in each case, which shows that only a missing kind uses it.
  expect(getSubTitle(kind, params, 'Ready text')).toBe(expected);
});

// The line ends at the current stage: an ongoing one hides its lower half and an upcoming one
// hides both. The first stage has nothing above it, so an ongoing one there hides all. A single
// passed stage is first and last at once, and hides only the bottom.
test.each([
  [
    [PASSED, PASSED, ONGOING, UPCOMING],
    ['top', undefined, 'bottom', 'all'],
  ],
  [
    [ONGOING, UPCOMING],
    ['all', 'all'],
  ],
  [
    [PASSED, PASSED],
    ['top', 'bottom'],
  ],
  [[PASSED], ['bottom']],
])('the track of the stages %j hides %j', (stages, hidden) => {
  expect(stages.map((status, index) => hiddenLineOf(status, index, stages.length))).toEqual(hidden);
});

test('a delivery greys the pinned row; on the newer timeline only once its stage has passed', () => {
  // The booking is completed in all three cases; only the kind of timeline and the status of its
  // one stage change.
  const look = (isChangedTimeLine: boolean, status: number) =>
    pinnedTypeOf({
      headerStatusId: HEADER_STATUS.COMPLETED,
      detail: { isChangedTimeLine },
      stages: [{ stageId: 8, status }],
    });
  expect([look(false, ONGOING), look(true, ONGOING), look(true, PASSED)]).toEqual([
    COMPLETED_FIXED,
    FIXED,
    COMPLETED_FIXED,
  ]);
});

describe('the notice', () => {
  // The clock stands at 23:00 on 3 March, and tracking starts sendingEtaPeriod, here 2 hours,
  // before the pickup.
  const notice = (pickupDate: string | null, settings: object | null = { sendingEtaPeriod: 2 }) =>
    trackingNoticeOf({ pickupDate, ftlRelation: { settings } }, dayjs('2025-03-03 23:00'));

  // A pickup at 1:30 on 4 March gives 23:30 on the 3rd, still today. At 2:00 on the 5th it gives
  // 0:00 that day, two dates ahead, so the date is written out. A start that lies in the past, as
  // in the first row, also reads as today.
  test.each([
    ['2025-03-01 11:05', '9:05, today.'],
    ['2025-03-04 01:30', '23:30, today.'],
    ['2025-03-04 11:05', '9:05, tomorrow.'],
    ['2025-03-05 02:00', '0:00, 5-Mar-25.'],
  ])('of a pickup at %s says %s', (pickup, time) => {
    expect(notice(at(pickup))).toBe(`Live tracking available at ${time}`);
  });

  test('needs the settings of the truck and a pickup time', () => {
    // No settings, settings without a period and no pickup each give an empty text, on which the
    // header draws no notice.
    expect([notice(MORNING, null), notice(MORNING, {}), notice(null)]).toEqual(['', '', '']);
  });
});

// The last two rows belong together: a review timeout holds the link back until the reimbursement
// is confirmed.
test.each<[string, LclBookingDetail, boolean]>([
  ['due', {}, true],
  ['on the newer timeline', { detail: { isChangedTimeLine: true } }, false],
  ['paid', { detail: { paymentStatus: 'Paid' } }, false],
  ['without a bank', { paymentMethod: { method: 'Invoice', bankInfo: { bankCode: '' } } }, false],
  ['at sea', { headerStatusId: HEADER_STATUS.AT_SEA }, false],
  ['under review', { ftlRelation: { reviewTimeoutAt: MORNING } }, false],
  ['reviewed', { ftlRelation: { reviewTimeoutAt: MORNING, isReimbursementConfirmed: true } }, true],
])('the payment link of a shipment that is %s', (_, change, expected) => {
  const due = {
    headerStatusId: HEADER_STATUS.GOODS_ACCEPTANCE,
    paymentMethod: { bankInfo: { bankCode: 'SMD' } },
  };
  // The spread is shallow: a row with its own paymentMethod replaces the whole object, so it has
  // to bring its own bankInfo.
  expect(hasPaymentLink({ ...due, ...change })).toBe(expected);
});
