import { shareOf } from '../markets';
import {
  amountOf,
  fileOf,
  HOUR,
  isAccepted,
  isGivenUp,
  isSearching,
  isUnpaid,
  MINUTE,
} from './facts';
import type { Booking, Scene } from './types';

const GRACE = 5 * MINUTE;
const MOST_TRIES = 2;

/** What cancelling would mean now. It costs once a driver has been on the way for a while. */
export const cancelTerms = (scene: Scene, booking: Booking) => {
  const now = scene.world.clock.now();
  const { help } = fileOf(scene, booking);
  const isLate =
    booking.status === 'driver_accept_booking' &&
    now - (booking.accepted_at ?? now) >= GRACE &&
    booking.pickup_time - now <= HOUR;
  const hasHelpFailed =
    booking.canceled_status_was === 'cs_finding_driver' && !booking.canceled_by_customer;
  return {
    allowed_cancel: isSearching(booking) || isGivenUp(booking) || isAccepted(booking),
    allowed_recovery:
      (booking.status === 'locating_driver' && !isUnpaid(booking)) ||
      (booking.status === 'canceled' && hasHelpFailed && (help?.tries ?? 0) < MOST_TRIES),
    penalty_fee: isLate ? shareOf(booking.country_code, 0.5) : 0,
    // What a cheaper edit has given back is in the wallet already.
    payment_refund_fee:
      amountOf(booking, 'paid_amount') +
      amountOf(booking, 'credit_amount') -
      amountOf(booking, 'refund_to_wallet'),
  };
};

const numbered = (first: number, names: string[]) =>
  names.map((name, index) => ({ id: first + index, name }));

/** By their scopes. Those of ratings cross from one digit to two, where texts sort otherwise. */
export const REASONS: Record<string, { id: number; name: string }[]> = {
  customer_rating: numbered(8, [
    'Driver was late',
    'Goods were damaged',
    'Driver was impolite',
    'Vehicle was dirty',
    'Asked for extra money',
  ]),
  customer_cancelation_before_acceptance: numbered(21, [
    'It takes too long to find a driver',
    'I entered a wrong address',
    'I chose the wrong vehicle',
    'I no longer need the delivery',
  ]),
  customer_cancelation: numbered(31, [
    'The driver is too far away',
    'The driver asked me to cancel',
    'I cannot reach the driver',
    'My goods are not ready',
    'I no longer need the delivery',
  ]),
};

export const areReasons = (ids: unknown, scopes: string[]): ids is (number | string)[] => {
  const known = scopes.flatMap((scope) => REASONS[scope] ?? []).map(({ id }) => id);
  return Array.isArray(ids) && ids.length > 0 && ids.every((id) => known.includes(Number(id)));
};

const STAGES = [
  ['I am calling drivers near your pickup.', 'I will confirm your driver shortly.'],
  ['I am asking our fleet partners.', 'Thank you for your patience.'],
  ['I am trying one last time.', 'A tip can help to find a driver.'],
];
export const LAST_STAGE = STAGES.length;

/** What customer service says while it searches, and what it offers when it has failed. */
export const helpStage = (scene: Scene, booking: Booking) => {
  const { help } = fileOf(scene, booking);
  if (!help) return null;
  const [content, subtext] = STAGES[help.stage - 1] ?? [];
  const isScheduled = booking.time_type !== 'now';
  return {
    content,
    subtext,
    tooltip: help.stage === 1 ? 'Our team takes over when no driver accepts in time.' : null,
    current_stage: help.stage,
    popup: {
      popup_type: isScheduled ? 'extend_time' : 'normal',
      extent_pickup_time: isScheduled ? HOUR : null,
    },
  };
};
