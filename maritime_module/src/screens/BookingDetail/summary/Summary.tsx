/*
 * Draws the top card of the summary tab: title, service, booking number, dates, distance and
 * transit time. The booking, the actual schedule and the buffer days come from the store, and
 * dateRowsOf in the rules turns them into labelled texts, so no date is worked out here. The
 * distance is the exception to this flow: it is requested when its row mounts and kept in that
 * row's own state. What is shown goes through Row, which gives the lines one look and a test id.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { commonStyles } from '@common/ui/commonStyles';
import { copyAndTell } from '@common/ui/copyAndTell';
import { DashedLine } from '@common/ui/DashedLine';
import { InfoItem } from '@common/ui/InfoItem';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useActualSchedule, useBooking, useBookingCode } from '@maritime/state/bookingDetail/hooks';
import { estimatePortsDistance } from '@maritime/state/bookingDetail/operations';
import { useVeskSettings } from '@maritime/state/serverConfig/hooks';
import { type MaritimeTextKey, translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PackageTitle } from './PackageTitle';
import { dateRowsOf, formatTransitTime, getServiceDescription } from './rules';

/**
 * The label does two jobs: it is the key of the translation and the end of the test id, as in
 * "tv_closingTime". Renaming a key therefore changes what tests have to look for.
 */
const Row = ({ label, value }: { label: MaritimeTextKey; value: ReactNode }) => {
  // Only the expected arrival gets a tinted band. Its value can be a range of two lines, so the
  // band also aligns its content to the top.
  const isArrival = label === 'arriveFinalDes';
  return (
    <InfoItem
      leftText={translate(label)}
      rightText={value}
      leftTextProps={{ h6: true }}
      rightTextProps={{ h6: true, medium: true, style: styles.value, testID: `tv_${label}` }}
      containerStyle={[styles.row, isArrival && styles.band]}
      leftContainerStyle={styles.fill}
      rightContainerStyle={styles.right}
    />
  );
};

/** Left to itself, the line would break at a hyphen inside the second date. */
const breakRange = (text: string) => text.replace(` ${translate('to')} `, ` ${translate('to')}\n`);

const BookingNumber = () => {
  // Without the fallback, a booking that has no code yet would show and copy the word "undefined".
  const number = String(useBookingCode() ?? '');
  const copy = () => {
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.COPY_BOOKING_ID);
    copyAndTell(number, translate('copied'));
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${spoken('copy')} ${translate('bookingId')} ${number}`}
      hitSlop={10}
      onPress={copy}
      style={styles.number}
      testID="btn_copy_shipment_id"
    >
      <Text h6 medium style={styles.value} testID="tv_shipment_id">
        {number}
      </Text>
      <Icons.CopyIcon />
    </TouchableOpacity>
  );
};

/** Asked for once, however often the booking is reloaded. */
const Distance = () => {
  // Undefined means that the answer is still awaited, which is why the state starts without a
  // value.
  const dispatch = useAppDispatch();
  const [kilometres, setKilometres] = useState<number>();
  useEffect(() => {
    // The promise of a dispatched thunk resolves even when the request fails, so no catch is
    // needed. A failure is told apart by matching the action, and is shown as "0 km" instead of an
    // endless spinner.
    dispatch(estimatePortsDistance()).then((outcome) =>
      setKilometres(estimatePortsDistance.fulfilled.match(outcome) ? outcome.payload : 0),
    );
  }, [dispatch]);

  // Compared with undefined and not tested for truth, because 0 is an answer too and must end the
  // spinner.
  const value =
    kilometres === undefined ? (
      <ActivityIndicator color={MaritimeColors.grass} accessibilityLabel={spoken('loading')} />
    ) : (
      `${kilometres} km`
    );
  return <Row label="distanceOcean" value={value} />;
};

/** What is shipped, and when. */
export const Summary = ({ moveTab }: { moveTab: () => void }) => {
  const booking = useBooking();
  const actual = useActualSchedule();
  // Handed on just as the server gave it; the rules accept a value of unknown type, such as the
  // text "2".
  const { day_buffer_final_stop: bufferDays } = useVeskSettings();
  return (
    <View style={[commonStyles.container, styles.card]} testID="shipment_summary">
      <View style={styles.header}>
        <Icons.PaperWithPen />
        <View style={styles.fill}>
          <PackageTitle onPress={moveTab} />
          <Text h6>{getServiceDescription(booking.serviceType)}</Text>
        </View>
      </View>
      <View style={styles.line}>
        <DashedLine.Horizontal
          height={1}
          width="100%"
          color={MaritimeColors.warmGrey}
          lineProps={{ strokeDasharray: '5, 2', y1: 0.5, y2: 0.5 }}
        />
      </View>
      <Row label="bookingId" value={<BookingNumber />} />
      {dateRowsOf(booking, actual, bufferDays).map(({ label, value }) => (
        <Row key={label} label={label} value={breakRange(value)} />
      ))}
      <Distance />
      <Row label="transitOcean" value={formatTransitTime(booking.detail?.transitTimeEta)} />
    </View>
  );
};

/**
 * The value side doesn't shrink but stops at 55% of the row, and the label side fills what is
 * left. Within the value, text may shrink, so a long booking number leaves room for its copy icon.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingBottom: 9 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15 },
  line: { marginTop: 14, marginBottom: 8, marginHorizontal: 15 },
  row: { minHeight: 32, paddingVertical: 6, paddingHorizontal: 15 },
  band: { alignItems: 'flex-start', backgroundColor: MaritimeColors.whiteThree },
  fill: { flex: 1 },
  right: { flexShrink: 0, maxWidth: '55%' },
  value: { flexShrink: 1, textAlign: 'right' },
  number: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 8 },
});
