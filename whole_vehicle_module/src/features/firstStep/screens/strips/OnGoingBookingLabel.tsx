/*
 * Shows the booking under way as a strip that opens its live map when pressed. The booking is read
 * from the store, where it can be set from elsewhere, while the polling hook is switched on and
 * off from here. Both polling and display depend on the customer making a new or duplicated
 * booking. The strip's height is animated in a shared value that belongs to the parent.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { openRoute } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { useClockText } from '@common/utils/useClockText';
import { getStatusHeader } from '@vehicle/booking/status';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { ONGOING_LABEL_HEIGHT } from '@vehicle/ui/layout';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, withTiming } from 'react-native-reanimated';
import { Strip } from './Strip';
import { useOngoingBookingPoll } from './useOngoingBookingPoll';

/**
 * Keyed by unknown, so a record's time type can be looked up as it comes. One that is not listed
 * gives undefined, and the label then has no icon.
 */
const ICONS = new Map<unknown, number>([
  [FTL_TIME_TYPE.IMMEDIATE, Images.noBgQuickIcon],
  [FTL_TIME_TYPE.SCHEDULE, Images.noBgScheduleIcon],
  [FTL_TIME_TYPE.FULL_DAY, Images.noBgFullDayIcon],
  [FTL_TIME_TYPE.LONG_HAUL, Images.noBgLongHaulIcon],
]);

/** Any larger, and a small phone cuts off the status. */
const LINE = { medium: true, numberOfLines: 1, maxFontSizeMultiplier: 1.1 };

const openLiveMap = ({ id }: VehicleBookingRecord) => {
  // Without a number there is no map to ask for, so the press does nothing.
  if (!id) return;
  openRoute(Modules.WHOLE_VEHICLE_MODULE, {
    stack: VEHICLE_SCREENS.LIVE_MAP_SCREEN,
    isLiveMapLoading: true,
    booking: { bookingId: id, isEditFlow: false, isInbound: false },
  });
};

const Label = ({ booking }: { booking: VehicleBookingRecord }) => {
  // The status depends on the time as well as on the record: a scheduled booking goes from
  // Confirmed to Going To Pickup when its pickup time comes, with the store unchanged.
  const status = useClockText(() => getStatusHeader(booking));
  // Booking 7 reads "7 • Confirmed". Missing parts are dropped before joining, so no bullet is
  // left dangling.
  const numberAndStatus = [booking.id, status].filter(Boolean).join(' • ');
  const icon = ICONS.get(booking.time_type);
  return (
    <Touchable onPress={() => openLiveMap(booking)} style={styles.row} testID="btn_ongoing_booking">
      {icon !== undefined && (
        <Image source={icon} tintColor={Colors.sunflowerYellowTwo} style={styles.icon} />
      )}
      <View style={styles.texts}>
        <NormalText {...LINE} color={Colors.sunflowerYellowTwo} style={styles.line}>
          {translate('textOngoingBookingTitle')}
        </NormalText>
        <NormalText {...LINE} color={Colors.white} style={styles.line}>
          {numberAndStatus}
        </NormalText>
      </View>
    </Touchable>
  );
};

type OnGoingBookingLabelProps = {
  /** Grows with the label: the panel stands on it. */
  heightValue: SharedValue<number>;
};

/** Reminds of the booking that is under way, and leads to its live map. */
export const OnGoingBookingLabel = ({ heightValue }: OnGoingBookingLabelProps) => {
  const booking = useAppSelector(({ vehicle }) => vehicle.firstStep.ongoingBooking);
  const isNewBooking = useAppSelector(
    ({ vehicle: { app } }) =>
      app.bookingMode === BOOKING_MODE.CREATE || app.bookingMode === BOOKING_MODE.DUPLICATE,
  );
  // A hook cannot be called conditionally, so it runs in every mode and is told by the flag
  // whether to poll.
  useOngoingBookingPoll(isNewBooking);

  const isVisible = Boolean(booking) && isNewBooking;
  // When the booking goes, the label disappears at once and the height runs down to 0 after it.
  useEffect(() => {
    heightValue.set(withTiming(isVisible ? ONGOING_LABEL_HEIGHT : 0));
  }, [isVisible]);

  // A visible label implies a booking, but the type checker needs the first test to pass it on as
  // non-null.
  if (!booking || !isVisible) return null;
  return (
    <Strip heightValue={heightValue} fullHeight={ONGOING_LABEL_HEIGHT} style={styles.label}>
      <Label booking={booking} />
    </Strip>
  );
};

/**
 * Two lines of 20.5 take 41, or 45.1 at the largest font scale allowed, and have to fit the fixed
 * height of the row.
 */
const styles = StyleSheet.create({
  label: { marginHorizontal: -10, overflow: 'hidden', backgroundColor: Colors.lightBlue },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ONGOING_LABEL_HEIGHT,
    paddingHorizontal: 20,
  },
  icon: { width: 30, height: 30 },
  texts: { flex: 1, marginLeft: 10 },
  line: { fontSize: 15, lineHeight: 20.5 },
});
