/*
 * Turns a booking record into the texts and the colour that a card draws, which keeps booking
 * rules out of the components. FTL and LCL records have a builder each, and both return the same
 * shape. The stops come from stopsOf, the first being the pickup. A time without a value becomes
 * an empty string rather than a bare caption.
 */
import { FTL_STATUS, type FtlStatus, HEADER_STATUS } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { FTL_TIME_TYPE, TALLY_STATUS } from '@portal/core/constants';
import type { RecentBookingRecord, TallyInfo } from '@portal/core/types';
import { joined } from '@portal/core/utils';
import type { PortalTextKey } from '@portal/lang';
import { translate } from '@portal/translate';
import { formatDayRange, toDateAt } from './dates';
import { handleFtlAndRazStatus, handleLCLStatus, isAccepted, stopsOf } from './labels';

export type CardStop = { name: string; time: string };
export type BookingCardView = {
  bgColor: string;
  bookingId?: Id | null;
  status: string;
  pickupLocation: CardStop;
  /** `iconLabel` counts the drop-offs when there are several. */
  desLocation: CardStop & { iconLabel: number };
};

/**
 * Keyed by time_type. A missing or unlisted type gets grassTwo in the FTL builder, and LCL cards
 * don't use this table.
 */
const COLOURS: Partial<Record<string, string>> = {
  [FTL_TIME_TYPE.SCHEDULE]: Colors.azure,
  [FTL_TIME_TYPE.FULL_DAY]: Colors.puissantPurple,
  [FTL_TIME_TYPE.LONG_HAUL]: Colors.himalaya,
};

/**
 * Only a D2D record needs an id to have a card. A canceled booking has none, with or without an
 * id.
 */
export const hasCard = ({ id, status, service_type }: RecentBookingRecord) =>
  (Boolean(id) || service_type?.name !== 'D2D') && status !== FTL_STATUS.canceled;

/** A caption alone says nothing. */
const line = (caption: PortalTextKey, value?: string | null) =>
  value ? `${translate(caption)}: ${value}` : '';

const awaitsDriver = oneOf<FtlStatus>(
  'locating_driver',
  'assigning_driver',
  'assigning_driver_timeout',
  'cs_finding_driver',
);
const isPickedUp = oneOf<FtlStatus>('delivery_in_progress', 'delivery_completed');
const hasEstimate = oneOf<FtlStatus>(
  'delivery_in_progress',
  'locating_driver',
  'cs_finding_driver',
  'recovering',
);

/**
 * The caption comes with its colon. A status outside these groups, such as 'recovering', gives an
 * empty string, and pickupTime then tells nothing at all, even if the pickup was signed.
 */
export const pickupTimeLabel = (status?: string | null) => {
  if (awaitsDriver(status) || isAccepted(status)) return `${translate('pickup')}:`;
  return isPickedUp(status) ? `${translate('pickedUp')}:` : '';
};

const actualPickup = (item: RecentBookingRecord) =>
  line('pickupActual', formatDayRange(stopsOf(item)[0]?.signature_updated_at));

/**
 * An actual pickup wins over the planned one and brings its own caption. Without it, 'now' reads
 * "Pick up: ASAP" while a driver is sought. If the planned time can't be read either, the result
 * is empty.
 */
const pickupTime = (item: RecentBookingRecord) => {
  const caption = pickupTimeLabel(item.status);
  const planned = item.time_type === 'now' ? translate('ASAP') : formatDayRange(item.pickup_time);
  return caption && (actualPickup(item) || (planned && `${caption} ${planned}`));
};

const keepsToPlan = oneOf(TALLY_STATUS.waitingForPickup, TALLY_STATUS.onSchedule);

/**
 * An arrival is told only under the status 'now'. Otherwise no status, or one that keeps to the
 * plan, takes the original estimate, and the rest take the current one, including 'now' without an
 * arrival. Two values make a range, and none give an empty string.
 */
export const handleReachFinalStopTime = (tally: TallyInfo) => {
  const { current_estimate_status: status, last_drop_off_arrived_at: arrivedAt } = tally;
  if (status === TALLY_STATUS.now && arrivedAt)
    return line('reachStopBy', formatDayRange(arrivedAt));
  const times =
    !status || keepsToPlan(status) ? tally.original_estimate_values : tally.current_estimate_values;
  return line('reachStopBy', formatDayRange(times?.[0], times?.[1]));
};

const destinationTime = ({ status, completed_at, tally_info, time_type }: RecentBookingRecord) => {
  if (status === FTL_STATUS.delivery_completed)
    return line('completed', formatDayRange(completed_at));
  return hasEstimate(status) && tally_info?.tally_enabled && time_type !== FTL_TIME_TYPE.FULL_DAY
    ? handleReachFinalStopTime(tally_info)
    : '';
};

/**
 * Everything after the first stop is a drop-off. Stops A, B and C give C as the destination with
 * an iconLabel of 2; A and B alone give B with 0, for which the card shows its usual marker text.
 * Without stops both names are empty.
 */
export const handleFTLBooking = (item: RecentBookingRecord): BookingCardView => {
  const [pickup, ...dropOffs] = stopsOf(item);
  return {
    bgColor: COLOURS[item.time_type ?? ''] ?? Colors.grassTwo,
    bookingId: item.id,
    status: handleFtlAndRazStatus(item),
    pickupLocation: { name: pickup?.name ?? '', time: pickupTime(item) },
    desLocation: {
      name: dropOffs.at(-1)?.name ?? '',
      time: destinationTime(item),
      iconLabel: dropOffs.length > 1 ? dropOffs.length : 0,
    },
  };
};

export const handleLCLBooking = (item: RecentBookingRecord): BookingCardView => {
  const [pickup, destination] = stopsOf(item);
  // Sea freight crosses time zones: what happens at a stop is told by the clock there.
  const at = (stop: typeof pickup, time?: number | null) => formatDayRange(toDateAt(stop, time));
  // Payment matters only once the booking is completed: until then the label follows the status,
  // paid or not.
  const isUnpaid = item.status_id === HEADER_STATUS.COMPLETED && !item.is_paid;
  // A P2D booking starts at a port, so it tells the closing time in place of a pickup. For the
  // others line() is empty without a value, so || passes from the actual time to the planned one.
  // arrive_final_destination is shown as it comes, with no date formatting.
  return {
    bgColor: Colors.tealBlue,
    bookingId: item.vesk_number,
    status: isUnpaid
      ? translate('awaitingPayment')
      : handleLCLStatus(item.status_id, item.is_changed_timeline),
    pickupLocation:
      item.service_type?.name === 'P2D'
        ? {
            name: joined([translate('port'), pickup?.name]),
            time: line('closingTime', at(pickup, item.closing_time)),
          }
        : {
            name: pickup?.name ?? '',
            time:
              line('pickupActual', at(pickup, pickup?.signature_updated_at)) ||
              line('pickup', at(pickup, item.pickup_time)),
          },
    desLocation: {
      name: destination?.name ?? '',
      time:
        line('completed', at(destination, item.completed_at)) ||
        line('reachStopBy', item.arrive_final_destination),
      iconLabel: 0,
    },
  };
};
