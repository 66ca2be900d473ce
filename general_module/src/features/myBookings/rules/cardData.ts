/*
 * Derives two parts of a card from its booking record: the badge that weighs the delivery estimate
 * against the plan, and the block about driver and fleet. The badge works on millisecond
 * differences between the first planned time, the first current one and now. With nothing to show,
 * the badge is undefined and the block null.
 */
import { isStatusCompleted } from '@common/booking/statusGroups';
import { Colors } from '@common/ui/colors';
import { now } from '@common/utils/now';
import type { MyBookingsTextKey } from '@general/translate';
import { TALLY_STATUS } from '../enums';
import type { BookingCardRecord, Time } from '../types';
import { readTime } from './dates';

export type TallyBadge = {
  tallyStatus: MyBookingsTextKey;
  eta?: number;
  tallyStyle: {
    color: string;
    backgroundColor?: string;
    borderWidth?: number;
    borderColor?: string;
  };
};

const GOOD = { backgroundColor: Colors.white, color: Colors.grassFive };
const BAD = { backgroundColor: Colors.white, color: Colors.redSecondary };
const OUTLINED = { borderWidth: 1, borderColor: Colors.white, color: Colors.white };
/**
 * NaN marks a missing time, because 0 would pass below as a real difference.
 */
const firstOf = (values?: Time[] | null) =>
  values?.[0] ? readTime(values[0]).valueOf() : Number.NaN;

export const handleTallyETA = ({
  tally_info: tally,
  status,
  need_confirmation,
}: BookingCardRecord): TallyBadge | undefined => {
  if (need_confirmation || !tally?.tally_enabled || !status || isStatusCompleted(status)) return;
  const original = firstOf(tally.original_estimate_values);
  // Positive when the van is ahead: planned for 10:05 and now expected at 9:05 gives 3,600,000.
  const ahead = original - firstOf(tally.current_estimate_values);
  const left = original - now();
  const state = tally.current_estimate_status;
  if (state === TALLY_STATUS.ON_SCHEDULE) return { tallyStatus: 'onSchedule', tallyStyle: GOOD };
  if (state === TALLY_STATUS.NOW) return { tallyStatus: 'now', tallyStyle: OUTLINED };
  // NaN fails this comparison by itself; the late and overtime states have to test for it.
  if (state === TALLY_STATUS.EARLY_ON_SCHEDULE && ahead >= 0)
    return { tallyStatus: 'early', eta: ahead, tallyStyle: GOOD };
  if (state === TALLY_STATUS.LATE && !Number.isNaN(ahead))
    return { tallyStatus: 'late', eta: Math.abs(ahead), tallyStyle: BAD };
  if (state === TALLY_STATUS.FULL_DAY_REMAINING && left > 0)
    return { tallyStatus: 'tallyRemaining', eta: left, tallyStyle: GOOD };
  if (state === TALLY_STATUS.FULL_DAY_OVER_TIME && !Number.isNaN(left))
    return { tallyStatus: 'tallyOvertime', eta: -left, tallyStyle: BAD };
  return undefined;
};

/**
 * Name, phone and picture fall back on the fleet one by one, also from an empty string, so a card
 * can pair the driver's name with the fleet's phone. The ids do not fall back.
 */
export const getDriverAndFleetInfo = ({
  driver,
  fleet_partner: fleet,
  vehicle,
  vehicle_type,
}: BookingCardRecord) =>
  driver || fleet
    ? {
        driverId: String(driver?.id ?? ''),
        fleetId: String(fleet?.id ?? ''),
        firstText: `${vehicle_type?.name ?? ''} ${vehicle?.plate_number ? `- ${vehicle.plate_number}` : ''}`,
        secondText: vehicle?.vehicle_brand_name ?? '',
        driverName: driver?.name || fleet?.name || '',
        phone: driver?.phone || fleet?.phone || '',
        avatar: driver?.driver_image_url || fleet?.photo_url || '',
        driver,
        fleetPartner: fleet,
      }
    : null;
export type DriverFleetInfo = NonNullable<ReturnType<typeof getDriverAndFleetInfo>>;
