/*
 * Draws the two stops of a card, each a marker with a name and a time, joined by a dotted line.
 * The texts come ready from the view builders; what is decided here is how a time wraps and
 * whether the second stop can be seen.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { translate } from '@portal/translate';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import type { BookingCardView, CardStop } from './cardViews';

/** A time that doesn't fit beside its caption goes below it whole, and isn't cut inside a date. */
const Time = ({ text }: { text: string }) => {
  // Splits "Pick up: ASAP" at index 7 + 1 into "Pick up:" and "ASAP". A text without ": " gives -1
  // + 1 = 0, so the first part is empty, is filtered out, and the whole text stays in one piece.
  // The colon in "9:05" has no space after it and so doesn't count as the end of a caption.
  const captionEnd = text.indexOf(': ') + 1;
  return (
    <View style={styles.time}>
      {[text.slice(0, captionEnd), text.slice(captionEnd).trim()].filter(Boolean).map((part) => (
        <Text key={part} size={12} color={Colors.white} style={styles.part}>
          {keepDateWhole(part)}
        </Text>
      ))}
    </View>
  );
};

const Stop = ({ name, time }: CardStop) => (
  <View style={styles.stop}>
    <Text medium size={15} color={Colors.white} numberOfLines={1}>
      {name}
    </Text>
    <Time text={time} />
  </View>
);

type LocationBlockProps = Pick<BookingCardView, 'pickupLocation' | 'desLocation'> & {
  isFullday?: boolean;
};

export const LocationBlock = ({
  pickupLocation,
  desLocation,
  isFullday = false,
}: LocationBlockProps) => {
  // A full day without stops of its own ends where it begins.
  const isOnePlace = isFullday && desLocation.name === pickupLocation.name;
  // With one place the second row turns transparent instead of being left out, so the card keeps
  // its height, and aria-hidden keeps it from screen readers too. An iconLabel of 0 gives way to
  // the translated "TO", while three drop-offs show 3.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <View>
          <Icons.NewFromIcon label={translate('FR')} />
          {!isOnePlace && (
            <View style={styles.way} testID="card_way">
              <Svg width={2} height={120} style={styles.dots}>
                <Line
                  x1={1}
                  x2={1}
                  y1={1}
                  y2={120}
                  stroke={Colors.white}
                  strokeWidth={2}
                  strokeLinecap="round"
                  strokeDasharray="0.1 5"
                />
              </Svg>
            </View>
          )}
        </View>
        <Stop {...pickupLocation} />
      </View>
      <View style={[styles.row, isOnePlace && styles.invisible]} aria-hidden={isOnePlace}>
        <Icons.NewFromIcon
          label={desLocation.iconLabel || translate('TO')}
          color={Colors.yellowChat}
          textColor={Colors.text}
        />
        <Stop name={desLocation.name} time={desLocation.time} />
      </View>
    </View>
  );
};

/**
 * The dots are 120 high but placed absolutely, so they don't stretch the row: `way` takes the
 * height that the stop's text leaves it and cuts off the rest. The minHeight of `time` keeps room
 * for a line when there is no time to tell.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 14, paddingTop: 12 },
  row: { flexDirection: 'row', gap: 10 },
  invisible: { opacity: 0 },
  way: { flex: 1, marginVertical: 3, overflow: 'hidden' },
  dots: { position: 'absolute', left: 11 },
  stop: { flex: 1, gap: 2, paddingTop: 2, paddingBottom: 12 },
  time: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 3,
    minHeight: 15,
  },
  part: { flexShrink: 1 },
});
