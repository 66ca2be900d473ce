/*
 * Turns the claims served for a booking into the state of the review and the bill worked out from
 * it. The claims of each stop first get a verdict through decided, and then its waiting claims are
 * merged into at most one entry, while the separate ones stay in waitingTimeItems. These prepared
 * stops, not the served ones, go to handleFreeFeeReimbursement and to summarise, so that the list
 * and the bill rest on the same verdicts.
 */
import { getBooking, type VehicleState } from '@vehicle/booking/state/getters';
import type {
  ReimbursementInfoRecord,
  ReimbursementRow,
  ReimbursementSummary,
} from '@vehicle/booking/state/types';
import type {
  LocationReimbursement,
  ReimbursementItem,
  VehicleBookingRecord,
} from '@vehicle/core/types';
import { confirmedFeesOf, confirmedOf, isPayable, sumOf } from './amounts';
import { handleFreeFeeReimbursement } from './freeFees';

type Ranked = {
  position?: number | null;
  name?: string | null;
  reimbursement_name?: string | null;
};

const nameOf = (entry: Ranked) => entry.name ?? entry.reimbursement_name ?? '';

/**
 * Sorts a copy, because sort would reorder the caller's array. A missing position counts as 0, and
 * equal positions fall through to the name: positions 2, null and 0 with the names A, C and B come
 * out as B, C, A.
 */
const inOrder = <Entry extends Ranked>(entries: Entry[]) =>
  [...entries].sort(
    (one, other) =>
      (one.position ?? 0) - (other.position ?? 0) ||
      Number(nameOf(one) > nameOf(other)) - Number(nameOf(one) < nameOf(other)),
  );

/** Within a city the waiting is counted for the whole booking, and is not open to dispute. */
const mergeWaiting = (items: ReimbursementItem[], booking: VehicleBookingRecord | null) => ({
  fees: confirmedFeesOf(items),
  ...(booking?.waiting_time_intracity
    ? { waiting_time_minutes: booking.over_waiting_time_intracity ?? 0, is_confirmed: true }
    : {
        waiting_time_minutes: sumOf(confirmedOf(items), (item) => item.waiting_time_minutes),
        is_confirmed: items[0]?.is_confirmed,
      }),
});

/** One row for each name; its first claim says where it stands and whether it is predefined. */
const rowsOf = (items: ReimbursementItem[]) => {
  const rows = new Map<unknown, ReimbursementRow>();
  for (const item of items) {
    const { reimbursement_name: name, position, can_dispute: canDispute } = item;
    // Only the first claim of a name sets position and canDispute; later ones just add their fees.
    // If confirmedFeesOf gives 10 and then 5 for two claims of one name, the row ends at 15. A
    // claim that adds 0 still gets its row.
    const row = rows.get(name) ?? { name, fees: 0, position, canDispute };
    rows.set(name, { ...row, fees: row.fees + confirmedFeesOf([item]) });
  }
  return inOrder([...rows.values()]);
};

const summarise = (stops: LocationReimbursement[], freeFees: number): ReimbursementSummary => {
  const all = (kind: 'tolls' | 'parking' | 'waiting_time' | 'custom') =>
    stops.flatMap((stop) => stop[kind] ?? []);
  const [tolls, parking, waiting] = [all('tolls'), all('parking'), all('waiting_time')];
  // These fees have been through confirmedFeesOf in mergeWaiting, so they are added up as they
  // are. Waiting must stay out of payable, or the total would count it twice.
  const extraWaitTime = sumOf(waiting, ({ fees }) => fees);
  const custom = rowsOf(all('custom'));
  const payable = [...tolls, ...parking, ...all('custom').filter(isPayable)];
  return {
    ...(tolls.length > 0 && { tolls: confirmedFeesOf(tolls) }),
    ...(parking.length > 0 && { parking: confirmedFeesOf(parking) }),
    ...(waiting.length > 0 && {
      extraWaitTime,
      waitingTimeMinutes: sumOf(waiting, (entry) => entry.waiting_time_minutes),
    }),
    custom,
    totalPredefined: custom.filter((row) => !row.canDispute).map((row) => ({ ...row })),
    freeFees,
    total: confirmedFeesOf(payable) + extraWaitTime + freeFees,
  };
};

/** A claim on which nobody has decided yet stands. Unseen, it would be sent as disputed. */
const decided = (items?: ReimbursementItem[] | null) =>
  (items ?? []).map((item) => ({ ...item, is_confirmed: item.is_confirmed ?? true }));

/** The served claims as the review holds them, and their bill. */
export const readClaims = (vehicle: VehicleState, served: ReimbursementInfoRecord) => {
  const stops = served.location_reimbursements.map((one) => {
    const stop = {
      ...one,
      tolls: decided(one.tolls),
      parking: decided(one.parking),
      custom: decided(one.custom),
    };
    const waitingTimeItems = decided(one.waiting_time);
    // An empty list stays empty. Merging it would make an entry without fees, and the bill would
    // then show waiting where there was none.
    const merged = waitingTimeItems.length
      ? [mergeWaiting(waitingTimeItems, getBooking(vehicle))]
      : [];
    return { ...stop, waiting_time: merged, waitingTimeItems };
  });
  const freeFees = handleFreeFeeReimbursement(vehicle, {
    ...served,
    location_reimbursements: stops,
  });
  return {
    reimbursement: {
      ...served,
      location_reimbursements: stops.map((stop) => ({
        ...stop,
        custom: inOrder(stop.custom),
      })),
    },
    summaryReimbursement: summarise(stops, freeFees),
  };
};
