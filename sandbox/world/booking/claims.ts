import { shareOf } from '../markets';
import { amountOf, fileOf, MINUTE, priceText, proofUrl, raise, TOTALS } from './facts';
import type { Booking, Claim, ClaimKind, Scene, StopClaims } from './types';

export const CLAIM_KINDS: ClaimKind[] = ['tolls', 'parking', 'waiting_time', 'custom'];

export const DISPUTE_MINUTES = 60;

const TOLLS = 1;
const PARKING = 2;
const PORTER = { id: 71, reimbursement_name: 'Porter', position: 1 };
const GATE_PASS = { id: 72, reimbursement_name: 'Gate pass', position: 2 };
const CUSTOM_TYPES = [PORTER, GATE_PASS];

export const claimsOf = (booking: Booking): StopClaims[] =>
  booking.location_reimbursements ??
  booking.locations.map(({ id }) => ({ id, tolls: [], parking: [], waiting_time: [], custom: [] }));

const itemsOf = (booking: Booking, kind: ClaimKind) =>
  claimsOf(booking).flatMap((stop) => stop[kind]);
export const allClaimsOf = (booking: Booking) =>
  CLAIM_KINDS.flatMap((kind) => itemsOf(booking, kind));

const sumOf = (claims: Claim[]) =>
  claims.reduce((sum, { fees, is_confirmed }) => sum + (is_confirmed ? fees : 0), 0);

/** What a company's contract gives for free. */
export const allowancesOf = (booking: Booking) =>
  booking.company_id
    ? {
        custom: [
          {
            vehicle_type_reimbursement_id: PORTER.id,
            free_value: shareOf(booking.country_code, 0.1),
          },
        ],
        combinations: [],
        parking_tolls: booking.time_type === 'full_day' ? shareOf(booking.country_code, 0.2) : 0,
      }
    : null;

/** Brings the price in line with the claims that stand. */
export const reckonClaims = (scene: Scene, booking: Booking) => {
  const file = fileOf(scene, booking);
  const custom = itemsOf(booking, 'custom');
  const ofType = (id: number) => custom.filter((one) => one.vehicle_type_reimbursement_id === id);
  const tolls_fees = sumOf(itemsOf(booking, 'tolls'));
  const parking_fees = sumOf(itemsOf(booking, 'parking'));
  const allowances = allowancesOf(booking);
  const freePorter = allowances?.custom[0]?.free_value ?? 0;
  const freeOnRoad = allowances?.parking_tolls ?? 0;
  const free =
    Math.min(freePorter, sumOf(ofType(PORTER.id))) +
    Math.min(freeOnRoad, tolls_fees + parking_fees);
  const booked = ((booking.custom_reimbursements_info ?? []) as { id: number }[]).filter(
    ({ id }) => !CUSTOM_TYPES.some((type) => type.id === id),
  );
  Object.assign(booking, {
    tolls_fees,
    parking_fees,
    waiting_time_fees: sumOf(itemsOf(booking, 'waiting_time')),
    free_reimbursements: -free || 0,
    free_reimbursement_max_cap: freePorter + freeOnRoad,
    custom_reimbursements_info: [
      ...booked,
      ...CUSTOM_TYPES.map((type) => {
        const fees = sumOf(ofType(type.id));
        return { ...type, fees, amount: fees, selectedAmount: 1, isConfirmed: fees > 0 };
      }),
    ],
  });
  const claimed = sumOf(allClaimsOf(booking)) - free;
  raise(booking, TOTALS, claimed - file.claimed);
  file.claimed = claimed;
};

/** A claim of every kind, spread over the pickup and the last stop. */
export const addClaims = (scene: Scene, booking: Booking) => {
  let id = booking.id * 100;
  const claim = (share: number, type: number | null, photos: number, more: Partial<Claim> = {}) => {
    id += 1;
    const fees = shareOf(booking.country_code, share);
    return {
      id,
      fees,
      is_confirmed: true,
      can_dispute: true,
      auto_disputed: false,
      vehicle_type_reimbursement_id: type,
      photo_urls: photos
        ? Array.from({ length: photos }, (_, index) =>
            proofUrl('receipt', id + index, priceText(booking, fees)),
          )
        : null,
      ...more,
    };
  };
  const named = ({ id: _, ...type }: typeof PORTER) => type;

  const stops = claimsOf(booking);
  const [first, last] = [stops[0], stops.at(-1)] as [StopClaims, StopClaims];
  first.parking.push(claim(0.06, PARKING, 1));
  first.custom.push(claim(0.12, GATE_PASS.id, 0, { ...named(GATE_PASS), can_dispute: false }));
  last.tolls.push(claim(0.22, TOLLS, 3));
  last.waiting_time.push(claim(0.3, null, 0, { waiting_time_minutes: 30 }));
  last.custom.push(claim(0.25, PORTER.id, 1, named(PORTER)));
  // Only a full day has several of a kind at one stop: they are confirmed one by one.
  if (booking.time_type === 'full_day') {
    last.tolls.push(claim(0.1, TOLLS, 1, { auto_disputed: true, is_confirmed: false }));
    last.waiting_time.push(claim(0.15, null, 0, { waiting_time_minutes: 15 }));
  }
  Object.assign(booking, {
    location_reimbursements: stops,
    allow_tolls_fees: true,
    allow_parking_fees: true,
    allow_waiting_time_fees: true,
  });
  reckonClaims(scene, booking);
};

/** Until when claims can be disputed: a company has a day. */
export const disputeEndOf = ({ world }: Scene, booking: Booking) => {
  const personal = world.settings.paid_reimbursement_confirmation_timeout_after ?? DISPUTE_MINUTES;
  return (
    amountOf(booking, 'completed_at') + (booking.company_id ? 1440 : Number(personal)) * MINUTE
  );
};

export const closeClaims = (booking: Booking, status: string) =>
  Object.assign(booking, {
    reimbursement_status: status,
    need_confirmation: false,
    waiting_for_customer_confirmation: false,
  });
