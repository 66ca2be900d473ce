/*
 * Estimates when a driver reaches each stop and sums it up in a status. retally compares the plan
 * made from the pickup time with one made from the last stop left behind, and writes both onto the
 * booking and its stops.
 */
import { travelSeconds } from '../roads';
import { amountOf, HOUR, isCompleted, isOver, MINUTE, nextStopOf } from './facts';
import type { Booking } from './types';

const TOLERANCE = 10 * MINUTE;
/**
 * The late end of a window: 1000 seconds of travel may become 1300.
 */
const WORST_CASE = 1.3;

/**
 * The order of the checks matters: a booking that is over or has no driver has no status, and
 * lateness counts only once the delivery is under way. Being 10 minutes off still is on schedule.
 */
const estimateStatus = (booking: Booking, lateness: number, left: number) => {
  if (isOver(booking) || !booking.driver) return null;
  if (booking.status !== 'delivery_in_progress') return 'waiting_for_pickup';
  if (booking.time_type === 'full_day') return left > 0 ? 'remaining' : 'over_time';
  if (booking.locations.at(-1)?.arrived_at) return 'now';
  if (Math.abs(lateness) <= TOLERANCE) return 'on_schedule';
  return lateness > 0 ? 'late' : 'early';
};

/** Tells anew when the driver will be at each stop, and how that keeps to the first estimate. */
export const retally = (booking: Booking, now: number) => {
  const { locations, pickup_time, vehicle_type } = booking;
  if (!booking.tally_enabled) return;
  const stop = nextStopOf(booking);
  const done = stop ? locations.indexOf(stop) : locations.length;
  const last = Math.max(done - 1, 0);
  // Without a signature at that stop, the trip starts at the pickup time, or now if that has
  // passed.
  const setOutAt = locations[last]?.signature_updated_at || Math.max(pickup_time, now);
  const window = (start: number, seconds: number) => [
    start + seconds,
    start + Math.round(seconds * WORST_CASE),
  ];
  const estimates = locations.map((_, index) => ({
    original_estimate_values: window(pickup_time, travelSeconds(locations.slice(0, index + 1))),
    current_estimate_values: window(setOutAt, travelSeconds(locations.slice(last, index + 1))),
  }));
  for (const [index, one] of locations.entries()) one.tally_info = estimates[index];

  const days = amountOf(booking, 'full_day_selected_amount') || 1;
  const dayEnds = [pickup_time + days * Number(vehicle_type.settings.full_day_working_time) * HOUR];
  const end =
    booking.time_type === 'full_day'
      ? { original_estimate_values: dayEnds, current_estimate_values: dayEnds }
      : estimates.at(-1);
  // Lateness compares the early ends of both windows. For a full day both are equal, and the time
  // left decides instead.
  const [planned = 0] = end?.original_estimate_values ?? [];
  const [expected = 0] = end?.current_estimate_values ?? [];
  const tally = {
    ...end,
    tally_enabled: true,
    current_estimate_status: estimateStatus(booking, expected - planned, planned - now),
    last_drop_off_arrived_at: isCompleted(booking) ? locations.at(-1)?.arrived_at : null,
    original_transit_time: travelSeconds(locations),
  };
  Object.assign(booking, tally, { tally_info: tally, vehicle_type_transit_time_enabled: true });
};
