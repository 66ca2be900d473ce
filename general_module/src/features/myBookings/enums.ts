// The cards' own vocabularies: their members or keys differ from those of the vehicle module.
import { FTL_TIME_TYPE as BOOKED_TIME_TYPE } from '@common/booking/enums';
import { same } from '@common/utils/same';

export const FTL_STATUS = same(
  'locating_driver',
  'locating_driver_timeout',
  'driver_accept_booking',
  'delivery_in_progress',
  'delivery_completed',
  'undeliverable',
  'canceled',
  'cancel_to_edit',
  'cs_finding_driver',
  'waiting_for_customer',
  'canceled_rebook',
  'assigning_driver',
  'driver_declined_booking',
  'assigning_driver_timeout',
  'fleet_accept_booking',
  'fleet_timeout',
  'waiting_approval',
  'recovering',
  'locating_timeout',
  'locating_near_driver',
  'approved',
  'completed',
  'un_listed',
  'in_progress',
);
export type FtlStatus = keyof typeof FTL_STATUS;

export const FTL_TIME_TYPE = { ...BOOKED_TIME_TYPE, INBOUND: 'inbound' } as const;

/** The destination's time line reads the first set of keys, the badge the second. */
export const TALLY_STATUS = {
  waitingForPickup: 'waiting_for_pickup',
  onSchedule: 'on_schedule',
  early: 'early',
  late: 'late',
  remaining: 'remaining',
  overTime: 'over_time',
  now: 'now',

  WAITING_FOR_PICKUP: 'waiting_for_pickup',
  ON_SCHEDULE: 'on_schedule',
  EARLY_ON_SCHEDULE: 'early',
  LATE: 'late',
  FULL_DAY_REMAINING: 'remaining',
  FULL_DAY_OVER_TIME: 'over_time',
  NOW: 'now',
} as const;
