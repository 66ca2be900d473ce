/*
 * Lets a customer see the extra costs claimed on a booking and confirm or dispute them. The three
 * confirming routes share `confirming`, which checks access, state and time and then applies what
 * the route's own reader made of the body. The readers turn the body into pairs of claim and mark,
 * either stop by stop or claim by claim, in the spelling of the service that was called. No claim
 * is changed until the whole body has been read, so a refused request leaves them as they were.
 */
import {
  allClaimsOf,
  allowancesOf,
  CLAIM_KINDS,
  claimsOf,
  closeClaims,
  disputeEndOf,
  reckonClaims,
} from '@sandbox/world/booking/claims';
import { announce } from '@sandbox/world/booking/events';
import type { Booking, Claim, ClaimKind } from '@sandbox/world/booking/types';
import type { Context } from 'hono';
import { bodyOf, must, service } from '../common';
import type { Env } from '../sandbox';
import { checkDispatching, ownBooking } from './access';

type Sent = Record<string, unknown>;
type Verdict = [claim: Claim, isConfirmed: boolean];

/** The core service and the gateway spell the same things differently. */
const AT_CORE = {
  stops: 'locations_attributes',
  claims: 'reimbursements_attributes',
  mark: 'is_confirmed',
  tolls: 'tolls_confirmed',
  parking: 'parking_confirmed',
  waiting_time: 'waiting_time_confirmed',
};
/**
 * Typed by the other table, so that both must have the same keys.
 */
const AT_GATEWAY: Spelling = {
  stops: 'locationsAttributes',
  claims: 'reimbursementsAttributes',
  mark: 'isConfirmed',
  tolls: 'tollsConfirmed',
  parking: 'parkingConfirmed',
  waiting_time: 'waitingTimeConfirmed',
};
type Spelling = typeof AT_CORE;

const entryFor = (sent: unknown, all: { id: number }[], id: number, what: string) => {
  const entries = Array.isArray(sent) ? (sent as Sent[]) : [];
  // Equal length plus a match for each id means that nothing is missing, doubled or extra: for
  // claims 1, 2 and 3, sending 1, 1 and 2 fails at 3. Ids are compared strictly, so `"3"` does not
  // match 3.
  const entry = entries.length === all.length && entries.find((one) => one?.id === id);
  must(entry, 422, `Send each ${what} once, with its id`);
  return entry;
};

const flag = (value: unknown) => {
  // A missing mark or the text `"true"` is refused, not taken as a dispute.
  must(typeof value === 'boolean', 422, 'Say of each claim whether it is confirmed');
  return value;
};

const oneByOne = (claims: Claim[], sent: Sent, words: Spelling) =>
  claims.map((claim): Verdict => {
    const entry = entryFor(sent[words.claims], claims, claim.id, 'claim');
    return [claim, flag(entry[words.mark])];
  });

/** Tolls, parking and waiting are confirmed for a whole stop, but on a full day. */
const byStops = (booking: Booking, sent: Sent, words: Spelling) =>
  claimsOf(booking).flatMap((stop, _, stops) => {
    const entry = entryFor(sent[words.stops], stops, stop.id, 'stop');
    // These kinds are marked one by one; on other than full days only the custom claims are.
    const listed: ClaimKind[] = booking.time_type === 'full_day' ? CLAIM_KINDS : ['custom'];
    const marked = (['tolls', 'parking', 'waiting_time'] as const).flatMap((kind) => {
      // The mark is read before the kind is looked at, so all three must be sent for each stop,
      // even where they decide nothing.
      const isConfirmed = flag(entry[words[kind]]);
      return listed.includes(kind) ? [] : stop[kind].map((claim): Verdict => [claim, isConfirmed]);
    });
    return [
      ...marked,
      ...oneByOne(
        listed.flatMap((kind) => stop[kind]),
        entry,
        words,
      ),
    ];
  });

const confirming =
  (read: (booking: Booking, sent: Sent) => Verdict[]) => async (c: Context<Env>) => {
    checkDispatching(c);
    const booking = ownBooking(c);
    const sent = await bodyOf(c);
    must(booking.need_confirmation, 409, 'There is nothing to confirm');
    // The last second of the time to dispute still counts.
    const isInTime = c.env.world.clock.now() <= disputeEndOf(c.env, booking);
    must(isInTime, 422, 'The time to dispute has run out');
    // `read` runs to its end before the first mark is written. The reckoning needs the new marks
    // and so comes after, and the booking is announced last, when its total and state are settled.
    for (const [claim, isConfirmed] of read(booking, sent)) claim.is_confirmed = isConfirmed;
    reckonClaims(c.env, booking);
    closeClaims(booking, 'customer_confirmed');
    announce(c.env, booking);
    return c.json({ success: true });
  };

/** core/api/v3 */
export const reimbursements = service();

reimbursements.get('/bookings/:id/reimbursement_info', (c) => {
  const booking = ownBooking(c);
  // Claims carry no name of the stop, so it is taken from the location at the same position.
  const location_reimbursements = claimsOf(booking).map((claims, index) => ({
    ...claims,
    name: booking.locations[index]?.name,
  }));
  return c.json({ location_reimbursements, free_reimbursements: allowancesOf(booking) });
});

reimbursements.put(
  '/bookings/:id/locations/confirm',
  confirming((booking, sent) => {
    // `Number` lets the id come as text; it must still be the booking in the path.
    must(Number(sent.id) === booking.id, 422, 'Say which booking');
    must(booking.time_type !== 'full_day', 422, 'A full day is confirmed claim by claim');
    return byStops(booking, sent, AT_CORE);
  }),
);

reimbursements.put(
  '/bookings/:id/reimbursements/confirm',
  confirming((booking, sent) => {
    must(Number(sent.id) === booking.id, 422, 'Say which booking');
    must(booking.time_type === 'full_day', 422, 'This booking is confirmed stop by stop');
    return oneByOne(allClaimsOf(booking), sent, AT_CORE);
  }),
);

/** gateway/v1 */
export const reimbursementsAtGateway = service().put(
  '/bookings/:id/confirm_reimbursements',
  confirming((booking, sent) => byStops(booking, sent, AT_GATEWAY)),
);
