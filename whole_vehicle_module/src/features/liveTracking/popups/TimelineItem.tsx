/*
 * Draws the rows of a booking's timeline: steps with an icon, a name and a time, and dividers that
 * stand for a run of other recipients' stops. A step row serves both in the full timeline and, as
 * a label, alone on the live map. The entry's type picks the icon and the name, while its status
 * picks the colours, the connecting lines and the mark at the end. As a label, the row ignores the
 * status for its colours and its end mark.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { keepDateWhole, lineLimit } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import type { TimelineEntry } from '@vehicle/booking/timeline';
import { TIMELINE_STATUS, TIMELINE_TYPE } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';

type TimelineNumberIconProps = { timeline: TimelineEntry; index?: number; isLabel?: boolean };

/**
 * Shared by the numbered circle and the drawn icons, so that both turn yellow in the same cases.
 */
const isHighlighted = (timeline: TimelineEntry, isLabel: boolean) =>
  isLabel || timeline.status === TIMELINE_STATUS.IN_PROGRESS;

/**
 * Here `index` is the number written in the circle, not the row's position as in `TimelineItem`.
 */
export const TimelineNumberIcon = ({
  timeline,
  index,
  isLabel = false,
}: TimelineNumberIconProps) => {
  const isBright = isHighlighted(timeline, isLabel);
  const rest = timeline.status === TIMELINE_STATUS.COMPLETED ? Colors.greyThree : Colors.grayBorder;
  return (
    <View style={[styles.number, { backgroundColor: isBright ? Colors.sunflowerYellowTwo : rest }]}>
      <Text
        size={14}
        medium
        maxFontSizeMultiplier={1.3}
        color={isBright ? Colors.lightBlack : Colors.warmGreyThree}
      >
        {index}
      </Text>
    </View>
  );
};

/**
 * The icons sit behind functions, so each is looked up when a row is drawn and not when the module
 * loads. DELIVERY_NUMBER is absent because it shows a number for an icon and its text takes a
 * value.
 */
const STEPS = {
  [TIMELINE_TYPE.BOOKED]: { icon: () => Icons.TimelineBookedIcon, text: 'timeline.booked' },
  [TIMELINE_TYPE.DRIVER_DISPATCH]: {
    icon: () => Icons.TimelineDriverDispatchedIcon,
    text: 'timeline.driverDispatched',
  },
  [TIMELINE_TYPE.PICKUP]: { icon: () => Icons.TimelinePickupIcon, text: 'timeline.pickup' },
  [TIMELINE_TYPE.DELIVERY_TO]: {
    icon: () => Icons.TimelineDeliveryIcon,
    text: 'timeline.delivery',
  },
} as const;

const StepIcon = ({ timeline, isLabel }: { timeline: TimelineEntry; isLabel: boolean }) => {
  const { type, index } = timeline;
  if (type === TIMELINE_TYPE.DELIVERY_NUMBER) {
    // A missing or zero number draws no circle. `stepName` still names the row, with an empty
    // value if the number is missing.
    return index ? (
      <TimelineNumberIcon index={index} timeline={timeline} isLabel={isLabel} />
    ) : null;
  }
  // A type without an entry gets the delivery icon here and an empty name in `stepName`, so the
  // row still renders.
  const Icon =
    type in STEPS ? STEPS[type as keyof typeof STEPS].icon() : Icons.TimelineDeliveryIcon;
  const fill = isHighlighted(timeline, isLabel) ? Colors.sunflowerYellowTwo : undefined;
  // `ICON` is declared further down. That works because this runs at render, after the whole
  // module has been evaluated.
  return <Icon width={ICON} height={ICON} fill={fill} />;
};

const stepName = ({ type, index }: TimelineEntry) => {
  if (type === TIMELINE_TYPE.DELIVERY_NUMBER) {
    return translate('timeline.deliveryNumber', { value: index ?? '' });
  }
  return type in STEPS ? translate(STEPS[type as keyof typeof STEPS].text) : '';
};

const LABEL = { background: Colors.white, text: Colors.lightBlack };
/**
 * `TimelineItem` destructures the entry for its status, so a status without one here would throw.
 * A new status needs its look added.
 */
const LOOKS = {
  [TIMELINE_STATUS.IN_PROGRESS]: { background: Colors.grass01, text: Colors.greenSecondary },
  [TIMELINE_STATUS.COMPLETED]: { background: Colors.whiteThree, text: Colors.warmGreyThree },
  [TIMELINE_STATUS.PENDING]: { background: Colors.white, text: Colors.warmGreyThree },
};

type TimelineItemProps = {
  timeline: TimelineEntry;
  /** The row stands alone on the live map, and opens the timeline. */
  isLabel?: boolean;
  /** Its position in the timeline. */
  index?: number;
  isDividerNext?: boolean;
};

export const TimelineItem = ({
  timeline,
  isLabel = false,
  index = -1,
  isDividerNext = false,
}: TimelineItemProps) => {
  const { status, dateTime } = timeline;
  const { background, text } = isLabel ? LABEL : LOOKS[status];
  const isCompleted = status === TIMELINE_STATUS.COMPLETED;
  // The lines join the steps that have been reached. With completed, in progress and pending rows
  // at 0, 1 and 2, row 0 has only the line below, row 1 only the line above, and row 2 none. The
  // default index of -1 fails both conditions, so a row on its own has no lines.
  return (
    <View
      accessible
      style={[styles.row, { backgroundColor: background }]}
      testID={`timeline_${timeline.type}`}
    >
      {index > 0 && status !== TIMELINE_STATUS.PENDING && (
        <View style={[styles.line, styles.above]} testID="timeline_line_above" />
      )}
      {index !== -1 && isCompleted && !isDividerNext && (
        <View style={[styles.line, styles.below]} testID="timeline_line_below" />
      )}
      <StepIcon timeline={timeline} isLabel={isLabel} />
      <View style={styles.texts}>
        <Text size={16} medium color={text}>
          {stepName(timeline)}
        </Text>
        <Text size={14} numberOfLines={lineLimit(1)} color={text}>
          {keepDateWhole(dateTime ?? '')}
        </Text>
      </View>
      {isLabel && <Icons.ChevronDown fill={Colors.grassTwo} />}
      {!isLabel && status === TIMELINE_STATUS.IN_PROGRESS && (
        <Text size={14} color={Colors.greenSecondary}>
          {translate('ongoing')}
        </Text>
      )}
      {!isLabel && isCompleted && <Icons.CheckedIcon fill={Colors.warmGrey} />}
    </View>
  );
};

/** Stops that belong to other recipients. */
export const TimelineDivider = ({ timeline: { from, to } }: { timeline: TimelineEntry }) => {
  // Stops count from 1, so a zero bound is treated like a missing one.
  if (!from || !to) return null;
  // Both ends belong to the run: 3 to 5 is 5 + 1 - 3 = 3 stops, with three dots and the text
  // "3-5". From 4 to 4 is one stop, with one dot and just "4". Longer runs stay at three dots, so
  // 2 to 8 has three as well.
  const count = to + 1 - from;
  return (
    <View style={styles.divider} accessible testID="timeline_divider">
      <View style={styles.dots}>
        {[1, 2, 3].map((dot) =>
          dot === 1 || count >= dot ? (
            <View key={dot} style={styles.dot} testID="timeline_dot" />
          ) : null,
        )}
      </View>
      <Text size={16} italic color={Colors.warmGreyThree} style={styles.dividerText}>
        {count === 1
          ? translate('deliveryForOneOtherRecipients', { value: from })
          : translate('deliveryForOtherRecipients', { value: `${from}-${to}` })}
      </Text>
    </View>
  );
};

/**
 * These two set the row's geometry. The upper line fills the padding from 0 to 15, and the lower
 * one starts under the icon at 15 + 36 = 51.
 */
const ICON = 36;
const PADDING = 15;

/**
 * The icon's middle is at 15 + 18 = 33. The line, 2 wide from 32, and the dots, 14 wide from 26,
 * share that middle. The 32 is written out, so it must be changed by hand along with `ICON` or
 * `PADDING`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: PADDING },
  line: { position: 'absolute', left: 32, width: 2, backgroundColor: Colors.grayBorder },
  above: { top: 0, height: PADDING },
  below: { top: PADDING + ICON, bottom: 0 },
  texts: { flex: 1 },
  number: {
    width: ICON,
    height: ICON,
    borderRadius: ICON / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  divider: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingVertical: PADDING,
    paddingRight: PADDING,
    // The dots stand under the icons' middle.
    paddingLeft: PADDING + ICON / 2 - 7,
  },
  dots: { gap: 10 },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: Colors.grayBorder },
  dividerText: { flex: 1 },
});
