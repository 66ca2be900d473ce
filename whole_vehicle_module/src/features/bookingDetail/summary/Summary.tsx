/*
 * Draws the facts of the booking as a card: the vehicle, a dashed line, then rows of label and
 * value in a fixed order. The rows read their own fields and decide whether they apply, by time
 * type, status or whether the viewer is a recipient. A row that does not apply disappears, while
 * one that applies but has no value shows a dash.
 */
import { FTL_TIME_TYPE, type FtlStatus } from '@common/booking/enums';
import { isStatusCompleted, oneOf } from '@common/booking/statusGroups';
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { DashedLine } from '@common/ui/DashedLine';
import { Image } from '@common/ui/Image';
import { keepDateWhole, keepPlateWhole } from '@common/ui/largeText';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import {
  convertSecondsToHoursAndMinutes,
  type DateValue,
  formatDayRange,
} from '@vehicle/booking/dates';
import {
  useBookingField,
  useBookingId,
  useBookingStatus,
  useFromBooking,
  useIsInbound,
  useTimeType,
} from '@vehicle/booking/hooks/fields';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate, type VehicleTextKey } from '@vehicle/translate';
import { BookingInfoRow } from '@vehicle/ui/BookingInfoRow';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { styles as card } from '../cardStyles';
import { TallyRow } from './TallyRow';

type RowProps = { label: VehicleTextKey; value?: string | null; testID?: string };

/**
 * `||` turns an empty text into the dash as well. The time and distance rows rely on this and pass
 * '' when they have nothing.
 */
const Row = ({ label, value, testID }: RowProps) => (
  <BookingInfoRow leftTxt={translate(label)} rightTxt={value || '-'} rightTestID={testID} />
);

const timeText = (time: DateValue) => (time ? keepDateWhole(formatDayRange(time)) : '');

/**
 * The plate of the booking's vehicle goes before that of the driver's first vehicle. Dropping
 * missing parts before joining avoids a loose separator: "Truck" and "AB 12" give "Truck - AB 12",
 * "Truck" alone stays "Truck". With neither, the empty text hides the whole heading, icon
 * included.
 */
const getVehicleText = ({ vehicle_type, vehicle, driver }: VehicleBookingRecord) => {
  const plate =
    vehicle?.vehicle_attributes?.plate_number ||
    driver?.vehicles?.[0]?.vehicle_attributes?.plate_number;
  return [vehicle_type?.name, plate].filter(Boolean).join(' - ');
};

const CardInfo = () => {
  const text = useFromBooking(getVehicleText);
  const uri = useFromBooking(({ service_type }) => service_type?.active_icon_url);
  if (!text) return null;
  return (
    <View style={[card.rowCtn, styles.vehicle]}>
      {uri ? (
        <Image source={{ uri }} resizeMode="contain" style={styles.icon} testID="ic_vehicle" />
      ) : null}
      <NormalText size={18} medium style={styles.vehicleText} testID="txt_info_vehicle">
        {keepPlateWhole(text)}
      </NormalText>
    </View>
  );
};

const BookingId = () => {
  // Made a text for showing and copying. Without the `??`, a missing id would become the word
  // "undefined" or "null" and pass the test below.
  const id = String(useBookingId() ?? '');
  if (!id) return null;
  const copy = () => void copyAndTell(id, translate('copied'));
  return (
    <BookingInfoRow
      leftTxt={translate('bookingId')}
      rightTxt={id}
      rightTestID="txt_booking_id"
      rightIcon={
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={spoken('copy')}
          hitSlop={14}
          onPress={copy}
          testID="ic_copy"
        >
          <Icons.CopyIcon />
        </TouchableOpacity>
      }
    />
  );
};

const JobOrderNumber = () => {
  const number = useBookingField('job_order_number');
  // A recipient does not see the row. Others see it even without a number, with a dash.
  if (useIsInbound()) return null;
  return <Row label="jobNumber" value={number} testID="txt_job_number" />;
};

/**
 * The time types that show a requested time. An immediate booking is left to PickupTime, which
 * says ASAP.
 */
const isPlanned = oneOf(FTL_TIME_TYPE.SCHEDULE, FTL_TIME_TYPE.LONG_HAUL, FTL_TIME_TYPE.FULL_DAY);

const RequestedBy = () => {
  const time = useBookingField('pickup_time');
  if (!isPlanned(useTimeType())) return null;
  return <Row label="requestedBy" value={timeText(time)} testID="txt_requested" />;
};

const PickupTime = () => {
  const signedAt = useFromBooking(({ locations }) => locations?.[0]?.signature_updated_at);
  const timeType = useTimeType();
  // A signature at the first stop wins over the time type, so the actual time replaces ASAP. Until
  // it is signed, a booking that is not immediate has no pickup row here.
  if (signedAt)
    return <Row label="pickupActual" value={timeText(signedAt)} testID="txt_requested" />;
  if (timeType !== FTL_TIME_TYPE.IMMEDIATE) return null;
  return <Row label="pickup" value={translate('ASAP')} testID="txt_requested" />;
};

/** For a recipient the booking ends at their own last stop. */
const getOwnEnd = ({ isInbound, recipient_dropoffs, locations }: VehicleBookingRecord) => {
  // `recipient_dropoffs` holds positions in `locations`: with [1, 3] the stop at index 3 counts.
  // The next line compares with `undefined` because 0 is a valid position.
  const position = isInbound ? recipient_dropoffs?.at(-1) : undefined;
  return position === undefined ? undefined : locations?.[position]?.signature_updated_at;
};

const Completed = () => {
  const ownEnd = useFromBooking(getOwnEnd);
  const completedAt = useBookingField('completed_at');
  const status = useBookingStatus();
  // A recipient's signed last stop is enough for this row, even while the booking goes on to other
  // stops. Its time also goes before `completed_at`.
  if (!ownEnd && !isStatusCompleted(status)) return null;
  return <Row label="bookingStatus.completed" value={timeText(ownEnd || completedAt)} />;
};

const hasCancelTime = oneOf<FtlStatus>('canceled', 'canceled_rebook', 'cancel_to_edit');

const Canceled = () => {
  const time = useBookingField('canceled_at');
  const status = useBookingStatus();
  // Needs both the time and a matching status, so a leftover `canceled_at` on a booking in another
  // status is not shown.
  if (!time || !hasCancelTime(status)) return null;
  return <Row label="bookingStatus.canceled" value={timeText(time)} />;
};

const Distance = () => {
  const distance = useBookingField('total_distance');
  // 12 becomes "12 km"; 0 is treated like a missing distance and ends as a dash.
  const text = distance ? `${distance} ${translate('km')}` : '';
  return <Row label="distance" value={text} testID="txt_distance" />;
};

const Transit = () => {
  // The tally's transit time goes first; if it is missing or 0, the booking's own is used.
  const seconds = useFromBooking(
    (booking) => booking.tally_info?.original_transit_time || booking.original_transit_time,
  );
  if (useIsInbound()) return null;
  return (
    <Row label="transit" value={convertSecondsToHoursAndMinutes(seconds)} testID="txt_transit" />
  );
};

/** Less the card's margins, borders and padding. */
const INNER_WIDTH = SCREEN_WIDTH - 2 * (10 + 1 + 15);
/**
 * Kept outside the component so that each render passes the same object.
 */
const DASHES = { strokeDasharray: '5, 5' };

export const Summary = () => {
  // The rows are mounted only when a booking is open, so they need not check for one themselves.
  if (!useBookingId()) return null;
  return (
    <View style={[card.container, styles.card]}>
      <CardInfo />
      <DashedLine.Horizontal
        height={2}
        width={INNER_WIDTH}
        color={Colors.grayBorder}
        lineProps={DASHES}
      />
      <BookingId />
      <JobOrderNumber />
      <RequestedBy />
      <PickupTime />
      <TallyRow />
      <Completed />
      <Canceled />
      <Distance />
      <Transit />
    </View>
  );
};

/**
 * The padding of 15 is also counted in INNER_WIDTH. Change both together, or the dashed line no
 * longer fits: on a screen 375 wide it measures 375 − 52 = 323.
 */
const styles = StyleSheet.create({
  card: { padding: 15 },
  vehicle: { gap: 10, marginBottom: 15 },
  icon: { width: 50, height: 30 },
  vehicleText: { flex: 1 },
});
