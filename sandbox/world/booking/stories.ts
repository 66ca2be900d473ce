/*
 * Describes the seeded bookings as data: when each is picked up, what it has, and which steps
 * bring it to its present state. Times are functions of now and the pickup, so that a story looks
 * the same whenever it is seeded. The shared step lists build on one another, and STORIES adds to
 * them or uses them as they are. A story's position in STORIES yields its number in STORY_NAMES,
 * and from that its id through seededId, so the order of the entries matters as much as their
 * content.
 */
import type { StepName, StepOptions } from '../lifecycle';
import { MARKETS } from '../markets';
import { type Customer, personOf } from '../people';
import { MINUTE } from './facts';
import type { Booking } from './types';

/**
 * Works out a step's moment in seconds once seeding knows both times. `pickup` is already a moment
 * here, not the hours that a story gives.
 */
type When = (times: { now: number; pickup: number }) => number;
/**
 * Counts back from now, for steps that must look recent whatever the pickup: ago(30) is half an
 * hour before seeding.
 */
const ago =
  (minutes: number): When =>
  ({ now }) =>
    now - minutes * MINUTE;
/**
 * Counts from the pickup, and a negative number lies before it. The result should not be later
 * than now. With a pickup of -1, the pickup lies 60 to 90 minutes back because of the rounding to
 * half hours, so the step at 58 minutes in `severalStops` is at least 2 minutes old.
 */
const afterPickup =
  (minutes: number): When =>
  ({ pickup }) =>
    pickup + minutes * MINUTE;

/** What a booking has besides its vehicle and its way. */
export type Trait =
  | 'assigned'
  | 'virtualAccount'
  | 'card'
  | 'papers'
  | 'courier'
  | 'extras'
  | 'deductions'
  | 'customPrice'
  | 'attachments'
  | 'tagged'
  | 'private'
  | 'inbound'
  /** Of an inbound booking: the reader hands the goods over. */
  | 'pickupContact'
  | 'batch'
  | 'saved'
  | 'nulls';

/**
 * Left-out parts have defaults when the booking is opened: `schedule` as the time type, two stops,
 * and no traits or steps. A story without steps stays as openBooking made it.
 */
export type Story = {
  title: string;
  time_type?: Booking['time_type'];
  /** Hours from the last half hour. */
  pickup: number;
  /**
   * Counts the pickup too. Inbound stories need three or more, unless the reader is the contact at
   * the pickup.
   */
  stops?: number;
  traits?: Trait[];
  /**
   * When, which step, and its options. The steps are taken in the order of the list and aren't
   * sorted by time, so list them from the earliest to the latest.
   */
  steps?: [When, StepName, StepOptions?][];
  /**
   * Laid over the computed values when the booking is opened, before any step is taken. A step may
   * therefore still change them.
   */
  fields?: Partial<Booking>;
  /** The next story is the booking that has taken its place. */
  isReplaced?: true;
};

type Steps = NonNullable<Story['steps']>;
/**
 * Accepted half an hour before the pickup. With a pickup of -1 that is 90 to 120 minutes ago.
 */
const ACCEPTED: Steps = [[afterPickup(-30), 'accept']];
/**
 * The driver comes 3 minutes early and the first signature follows 5 minutes after the pickup. The
 * latest pickup this is used with is -0.5, at least 30 minutes back, so the signature is 25
 * minutes old or more.
 */
const LOADED: Steps = [...ACCEPTED, [afterPickup(-3), 'arrive'], [afterPickup(5), 'sign']];
/**
 * Ends two hours after the pickup, so the pickup must be at least two hours back. The stories that
 * use it begin 20 hours ago or earlier.
 */
const DELIVERED: Steps = [...LOADED, [afterPickup(120), 'complete']];
/**
 * Starts from the pickup but ends from now: the claim is 6 minutes old and the completion 5,
 * however long ago the pickup was. This keeps the claims fresh for review.
 */
const CLAIMED: Steps = [...LOADED, [ago(6), 'claim'], [ago(5), 'complete']];
/**
 * Needs an online payment method, so it goes with the trait `virtualAccount` or `card`.
 */
const PRESIGNED: Steps = [[ago(1), 'presign']];
/**
 * Both steps fall on the same minute, and their order in the list decides which comes first.
 */
const PAID: Steps = [...PRESIGNED, [ago(1), 'pay']];

/** Each customer has all of these. A story's place in the list is in its id: add new ones at the end. */
export const STORIES = {
  inProgress: { title: 'In progress', time_type: 'now', pickup: -1, steps: LOADED },
  accepted: { title: 'Accepted, later today', pickup: 3, stops: 3, steps: [[ago(30), 'accept']] },
  searching: { title: 'Searching', pickup: 5 },
  delivered: { title: 'Delivered', pickup: -20, stops: 3, steps: DELIVERED },
  fullDayDelivered: {
    title: 'Full day, delivered',
    time_type: 'full_day',
    pickup: -50,
    steps: [...LOADED, [afterPickup(590), 'complete']],
    fields: { rating: 4, review: 'Careful with the boxes.', is_rated: true },
  },
  canceledByDriver: {
    title: 'Cancelled by the driver',
    pickup: 2,
    stops: 3,
    steps: [
      [ago(40), 'accept'],
      [ago(30), 'cancel', { by: 'driver' }],
    ],
    fields: { customer_sorry_credit_amount: 2500 },
  },
  canceledByAssigned: {
    title: 'Cancelled by the chosen driver',
    pickup: 4,
    traits: ['assigned'],
    steps: [[ago(30), 'cancel', { by: 'driver' }]],
  },
  helped: { title: 'Searching with help', pickup: 5, steps: [[ago(1), 'help']] },
  timedOut: { title: 'Timed out', pickup: 5, steps: [[ago(5), 'timeOut']] },
  assigning: { title: 'Asking the chosen driver', pickup: 6, traits: ['assigned'] },
  declined: {
    title: 'Declined by the chosen driver',
    pickup: 6,
    traits: ['assigned'],
    steps: [[ago(2), 'decline']],
  },
  onTheWay: {
    title: 'On the way to the pickup',
    time_type: 'now',
    pickup: 0,
    steps: [[ago(0), 'accept']],
  },
  atPickup: {
    title: 'At the pickup',
    time_type: 'now',
    pickup: -0.5,
    steps: [
      [afterPickup(2), 'accept'],
      [ago(2), 'arrive'],
    ],
  },
  severalStops: {
    title: 'In progress, five stops',
    pickup: -1,
    stops: 5,
    traits: ['papers', 'extras', 'attachments'],
    steps: [...LOADED, [afterPickup(58), 'sign']],
  },
  awaitingTransfer: {
    title: 'Waiting for a transfer',
    pickup: 7,
    traits: ['virtualAccount'],
    steps: PRESIGNED,
  },
  awaitingCard: { title: 'Waiting for a card', pickup: 7, traits: ['card'], steps: PRESIGNED },
  expired: {
    title: 'Payment expired',
    pickup: 7,
    traits: ['virtualAccount'],
    steps: [
      [ago(35), 'presign'],
      [ago(5), 'expire'],
    ],
  },
  paidByTransfer: { title: 'Paid by transfer', pickup: 8, traits: ['virtualAccount'], steps: PAID },
  paidByCard: { title: 'Paid by card', pickup: 8, traits: ['card'], steps: PAID },
  withProofs: {
    title: 'Delivered with proofs, one stop failed',
    pickup: -26,
    stops: 4,
    traits: ['papers', 'extras', 'attachments'],
    steps: [
      ...LOADED,
      [afterPickup(45), 'sign'],
      [afterPickup(95), 'failStop'],
      [afterPickup(130), 'sign'],
    ],
  },
  toReview: { title: 'Reimbursements to review', pickup: -21, stops: 3, steps: CLAIMED },
  fullDayToReview: {
    title: 'Full day, reimbursements to review',
    time_type: 'full_day',
    pickup: -22,
    steps: CLAIMED,
  },
  fullDay: {
    title: 'Full day, in progress',
    time_type: 'full_day',
    pickup: -1,
    traits: ['extras'],
    steps: LOADED,
  },
  longHaul: {
    title: 'Long haul, with a fleet',
    time_type: 'long_haul',
    pickup: 24,
    stops: 4,
    traits: ['extras'],
    steps: [
      [ago(50), 'fleetAccepts'],
      [ago(20), 'accept'],
    ],
  },
  fleetOnly: { title: 'Accepted by a fleet', pickup: 9, steps: [[ago(10), 'fleetAccepts']] },
  canceled: { title: 'Cancelled', pickup: 3, steps: [[ago(90), 'cancel', { by: 'customer' }]] },
  lateToCancel: { title: 'Cancelling costs a fee', pickup: 1, steps: [[ago(25), 'accept']] },
  helpFailed: {
    title: 'Help found no driver',
    pickup: 5,
    steps: [
      [ago(35), 'help'],
      [ago(5), 'timeOut'],
    ],
  },
  editAwaitingDriver: {
    title: 'Edit awaits the driver',
    pickup: 9,
    steps: [
      [ago(30), 'accept'],
      [ago(1), 'edit'],
    ],
  },
  shared: {
    title: 'Followed as its recipient',
    pickup: -1,
    stops: 4,
    traits: ['inbound', 'private'],
    steps: LOADED,
  },
  tagged: { title: 'With a tag', pickup: 10, traits: ['tagged'], steps: [[ago(9), 'accept']] },
  everyPriceRow: {
    title: 'Every row of the price',
    pickup: -30,
    stops: 3,
    traits: ['papers', 'courier', 'extras', 'deductions'],
    steps: [
      ...LOADED,
      [afterPickup(100), 'claim'],
      [afterPickup(120), 'complete'],
      [afterPickup(1560), 'confirmClaims'],
    ],
  },
  customPrice: {
    title: 'With a custom price',
    pickup: -70,
    traits: ['extras', 'customPrice'],
    steps: DELIVERED,
  },
  nulls: { title: 'Full of nulls', pickup: -1, stops: 3, traits: ['nulls'], steps: LOADED },
  tipped: {
    title: 'Searching, tipped in cash',
    pickup: 5,
    traits: ['private'],
    steps: [[ago(1), 'tip']],
  },
  awaitingTip: {
    title: 'A tip waits for its payment',
    pickup: 8,
    traits: ['virtualAccount'],
    steps: [...PAID, [ago(0), 'tip'], [ago(0), 'presign']],
  },
  inboundAccepted: {
    title: 'Inbound, not yet picked up',
    pickup: 4,
    stops: 3,
    traits: ['inbound'],
    steps: [[ago(45), 'accept']],
  },
  inboundHandedOver: {
    title: 'Inbound, as the contact at the pickup',
    pickup: -0.5,
    traits: ['inbound', 'pickupContact'],
    steps: LOADED,
  },
  inboundDelivered: {
    title: 'Inbound, delivered',
    pickup: -44,
    stops: 3,
    traits: ['inbound'],
    steps: DELIVERED,
  },
  batchOnTheRoad: {
    title: 'Batch: in progress, with a tag',
    pickup: -0.5,
    traits: ['batch', 'tagged', 'saved'],
    steps: LOADED,
  },
  batchAccepted: {
    title: 'Batch: accepted',
    pickup: 26,
    traits: ['batch', 'saved'],
    steps: [[ago(60), 'accept']],
  },
  batchWithFleet: {
    title: 'Batch: accepted by a fleet',
    pickup: 27,
    traits: ['batch', 'tagged'],
    steps: [[ago(55), 'fleetAccepts']],
  },
  batchSearching: { title: 'Batch: searching', pickup: 28, traits: ['batch'] },
  batchDelivered: {
    title: 'Batch: delivered',
    pickup: -45,
    traits: ['batch', 'saved'],
    steps: DELIVERED,
  },
  batchCanceled: {
    title: 'Batch: cancelled',
    pickup: 29,
    traits: ['batch', 'saved'],
    steps: [[ago(120), 'cancel', { by: 'customer' }]],
  },
  replaced: {
    title: 'Replaced',
    pickup: 11,
    traits: ['saved'],
    isReplaced: true,
    steps: [[ago(20), 'cancel']],
  },
  replacedAgain: {
    title: 'A replacement, replaced in turn',
    pickup: 11,
    isReplaced: true,
    steps: [[ago(15), 'cancel']],
  },
  replacement: {
    title: 'The last replacement',
    pickup: 11,
    traits: ['saved'],
    steps: [[ago(12), 'accept']],
  },
  partLoad: {
    title: 'Part load',
    pickup: 12,
    steps: [[ago(1), 'accept']],
    fields: { is_ltl: true },
  },
  editAwaitingPayment: {
    title: 'Edit awaits its payment',
    pickup: 13,
    traits: ['virtualAccount'],
    steps: [...PAID, [ago(1), 'accept'], [ago(0), 'editDearer'], [ago(0), 'presign']],
  },
  cardDeclined: {
    title: 'Card declined',
    pickup: 13,
    traits: ['card'],
    steps: [...PRESIGNED, [ago(0), 'failPayment']],
  },
} satisfies Record<string, Story>;

/**
 * The names stay exact because STORIES is checked with `satisfies` rather than given a wider type,
 * so a misspelt story name fails to compile.
 */
export type StoryName = keyof typeof STORIES;
/**
 * Object.keys gives these names in the order they are written, and the index is the last part of
 * the id. `tagged` has index 30, so its private id is 800031 in the first market and 801031 in the
 * second. Markets are 1000 apart, which leaves room for 1000 stories in each.
 */
export const STORY_NAMES = Object.keys(STORIES) as StoryName[];

/** Ids begin with 8 for private persons and with 9 for employees: `seededId('searching')` is 800003. */
export const seededId = (name: StoryName, customer: Customer = personOf('ID')) =>
  (customer.companies.length ? 900_001 : 800_001) +
  Object.keys(MARKETS).indexOf(customer.country_code) * 1000 +
  STORY_NAMES.indexOf(name);

/** Each customer has one batch. */
export const seededBatchId = (customer: Customer = personOf('ID')) => 4000 + customer.id;

/**
 * A missing or unknown name gives false, so the `story` of a booking's file can be passed even
 * where it isn't set.
 */
export const isInboundStory = (name?: string) =>
  Boolean((STORIES as Record<string, Story>)[name ?? '']?.traits?.includes('inbound'));
