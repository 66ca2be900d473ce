/*
 * Draws one stop of the route: the vertical line with its icon on the left, and title, address,
 * city and time on the right. `RouteRow` hands all its props on to `Time`, which turns them into a
 * spinner, plain text or a button. `P2DRouteRow` is the same row fixed as the first stop, with the
 * props for editing closed off by its type.
 */
import { DashedLine } from '@common/ui/DashedLine';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import { InfoButton } from '@maritime/ui/InfoButton';
import { useOpenWebPage } from '@maritime/ui/LinkedText';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';
import { StopLine } from '../components/StopLine';

/**
 * Exported so that the icons made in `Route` match the width of the line.
 */
export const STOP_SIZE = 32;

type RouteRowProps = {
  mainIcon: ReactNode;
  subTitle: string;
  address?: string | null;
  cityName?: string | null;
  datetime: string;
  /** Stands after a time that can be changed. */
  icon?: ReactNode;
  /** Leads to `infoLink`. */
  subTitleIcon?: ReactNode;
  infoLink?: string | null;
  isFirst?: boolean;
  isLast?: boolean;
  isfetching?: boolean;
  /**
   * Its presence is what turns the time into a button.
   */
  onPressPickupTime?: () => void;
};

const Time = ({ subTitle, datetime, icon, isfetching, onPressPickupTime }: RouteRowProps) => {
  // Comes before the other cases, so an old time can be neither read nor pressed while a new one
  // loads.
  if (isfetching) return <ActivityIndicator color={MaritimeColors.grass} style={styles.waiting} />;
  // The dashed underline hangs on `icon` alone, while the icon itself is drawn only inside the
  // button below. A row that can be edited therefore needs both `icon` and `onPressPickupTime`.
  const time = (
    <View style={styles.shrink}>
      <Text medium size={14} color={MaritimeColors.mainColorTextSummaryScreen}>
        {keepDateWhole(datetime)}
      </Text>
      {!!icon && (
        <View style={styles.underline}>
          <DashedLine.Horizontal width={400} height={2} color={MaritimeColors.grass} />
        </View>
      )}
    </View>
  );
  if (!onPressPickupTime) return time;
  // The label names the stop as well as the time, because a screen reader would otherwise hear a
  // bare time. `own` keeps the button as wide as its content instead of the whole column.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${subTitle} ${datetime}`}
      hitSlop={10}
      onPress={onPressPickupTime}
      style={[styles.line, styles.own]}
      testID="btn_pickup_time"
    >
      {time}
      {!!icon && <View style={styles.pencil}>{icon}</View>}
    </TouchableOpacity>
  );
};

/**
 * `subTitleIcon` shows only together with `infoLink`, and the info button is described by the
 * title when there is no address. The gap to the next stop is padding inside the row, so that the
 * line can run through it; the last stop has none.
 */
export const RouteRow = (props: RouteRowProps) => {
  const { mainIcon, subTitle, address, cityName, subTitleIcon, infoLink, isFirst, isLast } = props;
  const openWebPage = useOpenWebPage();
  return (
    <View style={styles.row} testID="route_row">
      <StopLine icon={mainIcon} size={STOP_SIZE} isFirst={isFirst} isLast={isLast} />
      <View style={[styles.texts, !isLast && styles.spaced]}>
        <Text size={13} color={MaritimeColors.warmGreyTwo}>
          {subTitle}
        </Text>
        <View style={styles.line}>
          <Text size={15} style={styles.shrink}>
            {address}
          </Text>
          {!!infoLink && (
            <InfoButton
              about={address ?? subTitle}
              icon={subTitleIcon}
              onPress={() => openWebPage(infoLink)}
            />
          )}
        </View>
        {!!cityName && (
          <Text size={12} color={MaritimeColors.warmGreyTwo}>
            {cityName}
          </Text>
        )}
        <Time {...props} />
      </View>
    </View>
  );
};

/** The port that the customer brings the cargo to: its closing time is not hers to change. */
export const P2DRouteRow = (
  props: Omit<RouteRowProps, 'icon' | 'isFirst' | 'isLast' | 'onPressPickupTime'>,
) => <RouteRow {...props} isFirst />;

/**
 * In React Native `flexShrink` is 0 unless set, so without `shrink` a long address would push the
 * info button out of its row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  texts: { flex: 1, gap: 2 },
  spaced: { paddingBottom: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  own: { alignSelf: 'flex-start' },
  shrink: { flexShrink: 1 },
  waiting: { alignSelf: 'flex-start', height: 26 },
  // The dashes are drawn longer than any time, and cut to its width.
  underline: { position: 'absolute', left: 0, right: 0, bottom: -3, overflow: 'hidden' },
  pencil: { padding: 5, borderWidth: 1, borderRadius: 4, borderColor: MaritimeColors.whiteTwo },
});
