// A booking's life, in named steps. Each changes the record, writes the realtime events and moves
// the driver. The services, the panel, journeys and unit tests all take the same ones:
//
//   step(sandbox, 800_003, 'accept');
//   step(sandbox, 800_003, 'drive', { share: 0.5 });
//   wait(sandbox, 30 * 60);
import { cancelTerms, LAST_STAGE } from './booking/cancelling';
import { addClaims, allClaimsOf, closeClaims, disputeEndOf } from './booking/claims';
import { fleetOf, freeDriver, giveDriver, removeDriver } from './booking/crew';
import { announce, announceDriver } from './booking/events';
import {
  amountOf,
  awaitsDriversAnswer,
  fileOf,
  HOUR,
  isAccepted,
  isCanceled,
  isGivenUp,
  isOnTheRoad,
  isOpen,
  isOver,
  isSearching,
  isUnpaid,
  MINUTE,
  nextStopOf,
  priceText,
  proofUrl,
  raise,
  TOTALS,
} from './booking/facts';
import {
  beginPayment,
  changePayment,
  openCardPage,
  openPaymentOf,
  openVirtualAccount,
} from './booking/payments';
import { addTip, canBeTipped, giveTip } from './booking/tips';
import type { Booking, Payment, PaymentStatus, PaymentTerms, Scene, Stop } from './booking/types';
import { aBooking, type BookingWishes } from './bookings';
import { shareOf } from './markets';
import type { Driver } from './people';

export { beginPayment };

const SEARCH_TIME = 15 * MINUTE;
const STAGE_TIME = 10 * MINUTE;
const ANSWER_TIME = 5 * MINUTE;
const STRIDE = 1 / 12;

export type StepOptions = {
  /** Of `accept` and `takeOver`; otherwise a free one. */
  driver?: Driver;
  /** Of `drive`: how much of the way to the next stop then lies behind, from 0 to 1. */
  share?: number;
  /** Of `sign`: the position of the stop; otherwise the next one. */
  stop?: number;
  /** Of `cancel`; the staff, unless it is said. */
  by?: 'customer' | 'driver' | 'staff';
  /** Of `tip` and `editDearer`. */
  amount?: number;
  terms?: PaymentTerms;
};

type Step = {
  isPossible: (booking: Booking, scene: Scene) => unknown;
  take: (scene: Scene, booking: Booking, options: StepOptions) => void;
  /** The record stays as it is, and its listeners hear nothing. */
  isQuiet?: true;
};

const now = ({ world }: Scene) => world.clock.now();

/** Offers the booking to drivers, or to the chosen one; an unpaid booking waits. */
export const search = (scene: Scene, booking: Booking) => {
  removeDriver(scene, booking);
  const file = fileOf(scene, booking);
  const chosenId = booking.assign_driver_booking?.driver_id;
  file.formerDriverIds = file.formerDriverIds.filter((id) => id !== chosenId);
  file.searchEndsAt = isUnpaid(booking) ? undefined : now(scene) + SEARCH_TIME;
  Object.assign(booking, {
    status: booking.assign_driver_booking ? 'assigning_driver' : 'locating_driver',
    review_changes_timeout_at: null,
    canceled_at: null,
    canceled_status_was: null,
    canceled_by_customer: false,
    is_driver_cancel: false,
  });
};

/** Customer service takes the search over. */
export const startHelp = (scene: Scene, booking: Booking) => {
  const file = fileOf(scene, booking);
  search(scene, booking);
  file.help = { stage: 1, endsAt: now(scene) + STAGE_TIME, tries: (file.help?.tries ?? 0) + 1 };
  booking.status = 'cs_finding_driver';
};

const giveCredit = ({ world }: Scene, { customer_id }: Booking, amount: number) => {
  const { credit } = world.offers;
  credit[customer_id] = (credit[customer_id] ?? 0) + amount;
};

/** A company's credit lies in a wallet of its own. */
export const returnCashback = ({ world }: Scene, booking: Booking) => {
  const { cashback } = world.offers;
  const company = Number(booking.company_id);
  if (company)
    cashback[company] = (cashback[company] ?? 0) + amountOf(booking, 'cashback_credit_used');
};

/** An edit that isn't paid for leaves the booking as it was, and its further credit in the wallet. */
const dropUnpaidEdit = (scene: Scene, booking: Booking) => {
  const file = fileOf(scene, booking);
  const held = amountOf(booking, 'credit_amount');
  giveCredit(scene, booking, Number(file.unpaidEdit?.changes.credit_amount ?? held) - held);
  file.unpaidEdit = undefined;
};

const cancel = (scene: Scene, booking: Booking, by: StepOptions['by'] = 'staff') => {
  const payment = openPaymentOf(scene, booking);
  // Nothing more can be paid, but the customer isn't told of a failure.
  if (payment) payment.expired_at = now(scene);
  dropUnpaidEdit(scene, booking);
  Object.assign(booking, {
    canceled_status_was: booking.status,
    status: 'canceled',
    canceled_at: now(scene),
    canceled_by_customer: by === 'customer',
    canceled_by_driver: by === 'driver',
    is_driver_cancel: by === 'driver',
    review_changes_timeout_at: null,
  });
};

/** What every stop carries, also before the driver has been there. A new one takes no old id. */
const completeStops = (booking: Booking, before: Stop[] = []) => {
  let id = Math.max(booking.id * 100, ...[...before, ...booking.locations].map((stop) => stop.id));
  for (const stop of booking.locations) {
    if (!stop.id) {
      id += 1;
      stop.id = id;
    }
    for (const extra of stop.extra_requirement_locations ?? []) {
      extra.id ||= stop.id * 1000 + (extra.extra_requirement_id % 1000);
    }
    stop.departure_time ??= null;
    stop.format_fee_by_country = priceText(booking, Number(stop.cod_invoice_fees ?? 0));
  }
};

const applyEdit = (scene: Scene, booking: Booking, changes: Partial<Booking>, isMajor: boolean) => {
  const { locations } = booking;
  const file = fileOf(scene, booking);
  Object.assign(booking, changes, { is_major: isMajor, driver_accept_changed_request: null });
  if ('paid_amount' in changes) file.paidOfTotal = 0;
  // The driver takes a moment to answer.
  if (file.livedAt) file.livedAt = now(scene);
  completeStops(booking, locations);
  if (!isMajor) return;
  if (isAccepted(booking)) booking.review_changes_timeout_at = now(scene) + ANSWER_TIME;
  else search(scene, booking);
};

const settle = (scene: Scene, booking: Booking, payment: Payment) => {
  const file = fileOf(scene, booking);
  if (payment.purpose === 'tip') {
    addTip(scene, booking, payment.amount - payment.service_fee);
    raise(booking, ['tip_payment_service_fee', ...TOTALS], payment.service_fee);
  }
  booking.paid_at = now(scene);
  if (payment.purpose === 'booking') search(scene, booking);
  if (payment.purpose === 'edit' && file.unpaidEdit) {
    applyEdit(scene, booking, file.unpaidEdit.changes, file.unpaidEdit.isMajor);
    file.unpaidEdit = undefined;
  }
  const topUp = payment.purpose === 'tip' ? 0 : amountOf(booking, 'top_up_to_wallet');
  giveCredit(scene, booking, topUp);
  const paid = payment.amount - payment.service_fee - topUp;
  raise(booking, ['paid_amount'], paid);
  file.paidOfTotal += paid;
};

const hasOpenPayment: Step['isPossible'] = (booking, scene) =>
  !isOver(booking) && openPaymentOf(scene, booking);

const returnCredit = (scene: Scene, booking: Booking) => {
  const amount = amountOf(booking, 'credit_amount');
  giveCredit(scene, booking, amount);
  // Or a cancellation or an edit would give it back once more.
  booking.credit_amount = 0;
  raise(booking, TOTALS, amount);
};

const endPayment = (statusOf: (payment: Payment) => PaymentStatus): Step => ({
  isPossible: hasOpenPayment,
  isQuiet: true,
  take: (scene, booking) => {
    const payment = openPaymentOf(scene, booking) as Payment;
    if (payment.purpose === 'edit') dropUnpaidEdit(scene, booking);
    if (payment.purpose === 'booking') returnCredit(scene, booking);
    const expired_at = Math.min(payment.expired_at, now(scene));
    changePayment(scene, payment, { status: statusOf(payment), expired_at });
  },
});

const canDrive = (booking: Booking) =>
  isOnTheRoad(booking) && booking.driver && !awaitsDriversAnswer(booking) && nextStopOf(booking);
const isOnTheWay = (booking: Booking) => canDrive(booking) && !nextStopOf(booking)?.arrived_at;
const isOffered = (booking: Booking) => isSearching(booking) && !isUnpaid(booking);

/** A booking that was put into the world by hand has a driver, but no way yet. */
const legOf = (scene: Scene, booking: Booking) => {
  const file = fileOf(scene, booking);
  if (!file.leg) giveDriver(scene, booking, booking.driver as Driver);
  return file.leg ?? { share: 0 };
};

const arrive = (scene: Scene, booking: Booking, stop = nextStopOf(booking) as Stop) => {
  legOf(scene, booking).share = 1;
  stop.arrived_at ??= now(scene);
};

const finish = (scene: Scene, booking: Booking) => {
  const hasClaims = allClaimsOf(booking).length > 0;
  Object.assign(booking, {
    status: 'delivery_completed',
    completed_at: now(scene),
    show_tbd: false,
    need_confirmation: hasClaims,
    waiting_for_customer_confirmation: hasClaims,
  });
  if (!booking.new_gen_pod) return;
  Object.assign(booking, {
    booking_tracking: { ...(booking.booking_tracking as object), status: 'shipped' },
    booking_tracking_code: `DOC${booking.id}`,
    pod_shipping_courier: { carrier_name: 'Swift Post', tracking_url: '/pictures/proofs/courier' },
  });
};

const photos = (drawing: string, stop: Stop, count: number) =>
  Array.from({ length: count }, (_, index) => ({ image_url: proofUrl(drawing, stop.id + index) }));

const leaveStop = (
  scene: Scene,
  booking: Booking,
  { hasFailed = false, stop = nextStopOf(booking) as Stop } = {},
) => {
  arrive(scene, booking, stop);
  const isPickup = stop === booking.locations[0];
  Object.assign(
    stop,
    { has_signature: true, signature_updated_at: now(scene), departure_time: now(scene) },
    hasFailed
      ? {
          status: 'failed',
          signature_url: null,
          failed_delivery_reason: 'Recipient was not there',
          failed_delivery_photos: photos('door', stop, 2),
          driver_note: 'I called three times and waited for twenty minutes.',
        }
      : {
          status: 'delivered',
          signature_url: proofUrl('signature', stop.id),
          proof_of_delivery_photos: photos('goods', stop, isPickup ? 1 : 5),
          pod_photos: stop.need_pod ? photos('document', stop, 2) : [],
          cod_photos: stop.need_cod ? photos('cash', stop, 1) : [],
          driver_note: isPickup ? null : 'Handed over at the loading dock.',
        },
  );
  const { latitude, longitude } = stop;
  fileOf(scene, booking).leg = { from: { latitude, longitude }, share: 0 };
  booking.status = 'delivery_in_progress';
  if (!nextStopOf(booking)) finish(scene, booking);
};

const signal = (isLost: boolean): Step => ({
  isPossible: (booking, scene) =>
    canDrive(booking) && Boolean(fileOf(scene, booking).offlineSince) !== isLost,
  isQuiet: true,
  take: (scene, booking) => {
    legOf(scene, booking);
    fileOf(scene, booking).offlineSince = isLost ? now(scene) : undefined;
    announceDriver(scene, booking);
  },
});

const giveUpAssigning = (booking: Booking, status: string) =>
  Object.assign(booking, {
    status,
    number_driver_timeout: amountOf(booking, 'number_driver_timeout') + 1,
  });

const STEPS = {
  /** What the app and the gateway do between them: an account number, or a card page. */
  presign: {
    isPossible: (booking, scene) => {
      const payment = hasOpenPayment(booking, scene) as Payment | undefined;
      return payment && !payment.code && !payment.host;
    },
    isQuiet: true,
    take: (scene, booking) => {
      const payment = openPaymentOf(scene, booking) as Payment;
      (payment.provider === '2C2P' ? openCardPage : openVirtualAccount)(scene, payment);
    },
  },
  /** The open payment: the booking's, an edit's or a tip's. */
  pay: {
    isPossible: hasOpenPayment,
    take: (scene, booking) => {
      const payment = openPaymentOf(scene, booking) as Payment;
      settle(scene, booking, payment);
      changePayment(scene, payment, { status: 'paid', paid_at: now(scene) });
    },
  },
  failPayment: endPayment(() => 'failed'),
  expire: endPayment(({ code }) => (code ? 'virtual_account_timeout' : 'presigned_timeout')),

  tip: {
    isPossible: canBeTipped,
    take: (scene, booking, { amount = shareOf(booking.country_code, 0.25), terms }) =>
      giveTip(scene, booking, amount, terms),
  },

  /** Customer service searches; again, it goes on to its next stage. */
  help: {
    isPossible: (booking, scene) =>
      booking.status === 'cs_finding_driver'
        ? fileOf(scene, booking).help?.stage !== LAST_STAGE
        : booking.status === 'locating_driver' && isOffered(booking),
    take: (scene, booking) => {
      const { help } = fileOf(scene, booking);
      if (!help || booking.status !== 'cs_finding_driver') return startHelp(scene, booking);
      Object.assign(help, { stage: help.stage + 1, endsAt: now(scene) + STAGE_TIME });
    },
  },
  /** Nobody was found. When customer service has searched, that cancels the booking. */
  timeOut: {
    isPossible: isOffered,
    take: (scene, booking) => {
      const file = fileOf(scene, booking);
      file.searchEndsAt = Math.min(file.searchEndsAt ?? now(scene), now(scene));
      if (booking.status === 'cs_finding_driver') cancel(scene, booking);
      else if (booking.status !== 'assigning_driver') booking.status = 'locating_driver_timeout';
      else giveUpAssigning(booking, 'assigning_driver_timeout');
    },
  },
  /** The chosen driver says no. */
  decline: {
    isPossible: (booking) => booking.status === 'assigning_driver' && isOffered(booking),
    take: (_, booking) => giveUpAssigning(booking, 'driver_declined_booking'),
  },
  /** A fleet takes it, and names its driver with `accept`. */
  fleetAccepts: {
    isPossible: (booking) => isOffered(booking) && booking.status !== 'assigning_driver',
    take: (scene, booking) =>
      Object.assign(booking, {
        status: 'fleet_accept_booking',
        fleet_partner: fleetOf(booking),
        accepted_at: now(scene),
      }),
  },
  accept: {
    isPossible: (booking) => isOffered(booking) || booking.status === 'fleet_accept_booking',
    take: (scene, booking, { driver = freeDriver(scene, booking) }) => {
      giveDriver(scene, booking, driver);
      Object.assign(booking, { status: 'driver_accept_booking', canceled_by_driver: false });
    },
  },

  /** A stride along the roads. */
  drive: {
    isPossible: isOnTheWay,
    isQuiet: true,
    take: (scene, booking, { share }) => {
      const leg = legOf(scene, booking);
      leg.share = Math.min(share ?? leg.share + STRIDE, 1);
      fileOf(scene, booking).offlineSince = undefined;
      announceDriver(scene, booking);
    },
  },
  arrive: { isPossible: isOnTheWay, take: (scene, booking) => arrive(scene, booking) },
  /** The next stop is signed, with its photos; the last one completes the booking. */
  sign: {
    isPossible: canDrive,
    take: (scene, booking, { stop = -1 }) =>
      leaveStop(scene, booking, { stop: booking.locations[stop] }),
  },
  failStop: {
    isPossible: (booking) => canDrive(booking) && booking.status === 'delivery_in_progress',
    take: (scene, booking) => leaveStop(scene, booking, { hasFailed: true }),
  },
  /** The driver claims tolls and more: the customer has to review them after completion. */
  claim: {
    isPossible: (booking) => canDrive(booking) && !allClaimsOf(booking).length,
    take: addClaims,
  },
  complete: {
    isPossible: canDrive,
    take: (scene, booking) => {
      while (nextStopOf(booking)) leaveStop(scene, booking);
    },
  },
  /** The customer has let the time for disputes pass. */
  confirmClaims: {
    isPossible: (booking) => booking.need_confirmation,
    take: (scene, booking) => {
      closeClaims(booking, 'auto_confirmed');
      booking.auto_confirm_at = now(scene);
    },
  },
  loseSignal: signal(true),
  regainSignal: signal(false),

  /** Another driver carries on, from another place. */
  takeOver: {
    isPossible: canDrive,
    take: (scene, booking, { driver }) => {
      const { fleet_partner } = booking;
      fileOf(scene, booking).formerDriverIds.push(booking.driver?.id ?? 0);
      const next = driver ?? freeDriver(scene, booking);
      removeDriver(scene, booking);
      giveDriver(scene, booking, next);
      booking.fleet_partner = fleet_partner;
    },
  },
  /** The driver gives the booking back, and the search begins again. */
  dropOut: {
    isPossible: (booking) => isAccepted(booking) && !booking.assign_driver_booking,
    take: (scene, booking) => {
      search(scene, booking);
      booking.canceled_by_driver = true;
    },
  },

  /** The customer moves the pickup by an hour, which the driver has to agree to. */
  edit: {
    isPossible: (booking) => isAccepted(booking) && !awaitsDriversAnswer(booking),
    take: (scene, booking) =>
      applyEdit(scene, booking, { pickup_time: booking.pickup_time + HOUR }, true),
  },
  /** A change that costs more, and waits for its payment. */
  editDearer: {
    isPossible: (booking, scene) =>
      isAccepted(booking) && booking.paid_at && !openPaymentOf(scene, booking),
    take: (scene, booking, { amount = shareOf(booking.country_code, 0.25) }) => {
      beginPayment(scene, booking, { purpose: 'edit', amount });
      editBooking(scene, booking, { total_fees: amount, top_up_to_wallet: 0 });
    },
  },
  acceptEdit: {
    isPossible: awaitsDriversAnswer,
    take: (_, booking) =>
      Object.assign(booking, {
        review_changes_timeout_at: null,
        driver_accept_changed_request: true,
      }),
  },
  /** The search begins again; a chosen driver's no cancels the booking. */
  declineEdit: {
    isPossible: awaitsDriversAnswer,
    take: (scene, booking) => {
      (booking.assign_driver_booking ? cancel : search)(scene, booking);
      booking.driver_accept_changed_request = false;
    },
  },

  cancel: {
    isPossible: (booking) => !isOver(booking),
    take: (scene, booking, { by }) => {
      if (by === 'driver' && !booking.assign_driver_booking) {
        booking.customer_sorry_credit_amount ||= shareOf(booking.country_code, 0.1);
      }
      cancel(scene, booking, by);
    },
  },
  cancelToEdit: {
    isPossible: (booking) => !isOver(booking) && booking.status !== 'delivery_in_progress',
    take: (scene, booking) => {
      cancel(scene, booking, 'customer');
      booking.status = 'cancel_to_edit';
      // Booked anew, it is paid anew.
      giveCredit(scene, booking, cancelTerms(scene, booking).payment_refund_fee);
      returnCashback(scene, booking);
      const credit = amountOf(booking, 'credit_amount') + amountOf(booking, 'cashback_credit_used');
      raise(booking, TOTALS, credit);
      Object.assign(booking, {
        credit_amount: 0,
        cashback_credit_used: 0,
        paid_at: null,
        paid_amount: 0,
        refund_to_wallet: 0,
      });
    },
  },
} satisfies Record<string, Step>;

export type StepName = keyof typeof STEPS;

export const possibleSteps = (scene: Scene, booking: Booking) =>
  (Object.keys(STEPS) as StepName[]).filter((name) => STEPS[name].isPossible(booking, scene));

/** Takes a step, and throws when the booking can't: a test then tells a story that cannot happen. */
export const step = (scene: Scene, id: number, name: StepName, options: StepOptions = {}) => {
  const booking = scene.world.bookings.get(id);
  const wanted: Step | undefined = Object.hasOwn(STEPS, name) ? STEPS[name] : undefined;
  if (!booking || !wanted?.isPossible(booking, scene)) {
    throw new Error(`Booking ${id} (${booking?.status ?? 'unknown'}) cannot ${name}`);
  }
  wanted.take(scene, booking, options);
  if (!wanted.isQuiet) announce(scene, booking);
  const file = fileOf(scene, booking);
  if (file.livedAt) file.livedAt = now(scene);
  return booking;
};

type Order = { amount: number; terms: PaymentTerms };
type Entry = { booking: Booking; payment?: Payment };

const begin = (scene: Scene, booking: Booking, order?: Order): Entry => {
  completeStops(booking);
  if (order) Object.assign(booking, { paid_at: null, paid_amount: 0 });
  fileOf(scene, booking).paidOfTotal = 0;
  search(scene, booking);
  if (scene.world.isAlive) fileOf(scene, booking).livedAt = now(scene);
  announce(scene, booking);
  const payment = order && beginPayment(scene, booking, { ...order, purpose: 'booking' });
  return { booking, payment };
};

/** A new booking searches for its driver; with an order, once that is paid. */
export const openBooking = (
  scene: Scene,
  wishes: BookingWishes & Record<string, unknown>,
  order?: Order,
): Entry => {
  const { bookings } = scene.world;
  const id = wishes.id ?? Math.max(1_000_000, ...bookings.keys()) + 1;
  const booking = aBooking({
    now: now(scene),
    created_at: now(scene),
    tracking_url: `https://track.example.com/${id}`,
    recipient_short_url: `https://track.example.com/r/${id}`,
    media_chat_enable: true,
    is_assign_driver_booking: Boolean(wishes.assign_driver_booking),
    is_major: false,
    rating: null,
    review: null,
    is_rated: false,
    ...(wishes.time_type === 'now' && { pickup_time: now(scene) }),
    ...wishes,
    id,
  });
  booking.display_total_fees ??= booking.total_fees;
  booking.locations = booking.locations.map((stop) => ({ ...stop, id: 0 }));
  bookings.set(id, booking);
  return begin(scene, booking, order);
};

/**
 * A booking that was cancelled or given up begins again. Any other takes the changes: once a quoted
 * payment is paid, and for a major change with the driver's consent.
 */
export const editBooking = (
  scene: Scene,
  booking: Booking,
  changes: Partial<Booking>,
  { isMajor = false, order }: { isMajor?: boolean; order?: Order } = {},
): Entry => {
  if (isCanceled(booking) || isGivenUp(booking)) {
    Object.assign(booking, changes, { is_major: false, canceled_by_driver: false });
    return begin(scene, booking, order);
  }
  const file = fileOf(scene, booking);
  const quoted = [...scene.world.payments.values()].findLast(
    ({ booking_id, purpose }) => booking_id === booking.id && purpose === 'edit',
  );
  if (isOpen(quoted) && quoted.amount === (changes.total_fees ?? quoted.amount)) {
    file.payments.edit = quoted;
    dropUnpaidEdit(scene, booking);
    file.unpaidEdit = { changes, isMajor };
    changePayment(scene, quoted, { status: 'created' });
    return { booking };
  }
  applyEdit(scene, booking, changes, isMajor);
  announce(scene, booking);
  return { booking };
};

type Due = [at: number, name: StepName];

/** What runs out, whether anybody acts or not. */
const deadlinesOf = (scene: Scene, booking: Booking): Due[] => {
  const { searchEndsAt, help } = fileOf(scene, booking);
  const payment = !isOver(booking) && openPaymentOf(scene, booking);
  const due: Due[] = payment ? [[payment.expired_at, 'expire']] : [];
  if (awaitsDriversAnswer(booking)) {
    due.push([amountOf(booking, 'review_changes_timeout_at'), 'declineEdit']);
  } else if (help && booking.status === 'cs_finding_driver') {
    due.push([help.endsAt, help.stage < LAST_STAGE ? 'help' : 'timeOut']);
  } else if (searchEndsAt && isOffered(booking)) due.push([searchEndsAt, 'timeOut']);
  if (booking.need_confirmation) due.push([disputeEndOf(scene, booking), 'confirmClaims']);
  return due;
};

/** What a willing driver does next: a stop is about a minute away. */
const driversPlan = (scene: Scene, booking: Booking): Due[] => {
  const { livedAt, leg, offlineSince } = fileOf(scene, booking);
  if (!livedAt || offlineSince) return [];
  if (awaitsDriversAnswer(booking)) return [[livedAt + 8, 'acceptEdit']];
  if (STEPS.accept.isPossible(booking)) return [[livedAt + 10, 'accept']];
  if (!canDrive(booking)) return [];
  if (!isOnTheWay(booking)) return [[livedAt + 12, 'sign']];
  const setsOutAt = booking.status === 'delivery_in_progress' ? 0 : booking.pickup_time - 2 * HOUR;
  return [[Math.max(livedAt + 5, setsOutAt), (leg?.share ?? 0) > 0.999 ? 'arrive' : 'drive']];
};

const dueBy = (scene: Scene, booking: Booking, until: number) =>
  [...deadlinesOf(scene, booking), ...driversPlan(scene, booking)]
    .filter(([at]) => at <= until)
    .sort(([one], [other]) => one - other);

/** Lets a booking take its steps by itself from now on, or no longer. */
export const setLiving = (scene: Scene, booking: Booking, isLiving: boolean) => {
  fileOf(scene, booking).livedAt = isLiving ? now(scene) : undefined;
};

/** A moment of a running world: living bookings do what is due, and no payment outlasts its time. */
export const tick = (scene: Scene) => {
  for (const booking of scene.world.bookings.values()) {
    const { livedAt } = fileOf(scene, booking);
    const due = dueBy(scene, booking, now(scene)).find(([, name]) => livedAt || name === 'expire');
    if (due) step(scene, booking.id, due[1]);
  }
};

/** Sets the clock ahead: payments expire, searches time out, living bookings go their way. */
export const wait = (scene: Scene, seconds: number) => {
  const { clock, bookings } = scene.world;
  const start = clock.now();
  for (const booking of bookings.values()) {
    for (let [due] = dueBy(scene, booking, start + seconds); due; ) {
      clock.set(Math.max(due[0], start));
      step(scene, booking.id, due[1]);
      [due] = dueBy(scene, booking, start + seconds);
    }
  }
  clock.set(start + seconds);
};
