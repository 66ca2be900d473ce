/*
 * Draws one stage as a row: its icon on a vertical track, the title with a subtitle, and a mark at
 * the end. The stage id picks the icon, while the type picks the colours and the mark. In the
 * timeline the rows lie edge to edge, so their pieces of track join into one line.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { LIVE_TRACKING_STATUS_ID as STAGE, STAGE_STATUS } from '@maritime/core/constants';
import { useFromBooking } from '@maritime/state/bookingDetail/hooks';
import { placeOfStage } from '@maritime/state/bookingDetail/rules/places';
import type { LclStage } from '@maritime/state/bookingDetail/types';
import { translate } from '@maritime/translate';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { getSubTitle } from './getSubTitle';
import type { HiddenLine } from './rules';

const { PASSED, ONGOING, FIXED, COMPLETED_FIXED } = STAGE_STATUS;

/**
 * Holds names of icons, which StatusRow looks up in Icons. A stage that is not listed keeps its
 * track but has no icon.
 */
const ICONS = {
  [STAGE.BOOKED]: 'BookingIcon',
  [STAGE.VEHICLE_DISPATCHED]: 'DispatchIcon',
  [STAGE.PICKUP]: 'PickupIcon',
  [STAGE.DEPARTURE_PORT]: 'LoadingStageIcon',
  [STAGE.GOODS_ACCEPTANCE]: 'MeasureIcon',
  [STAGE.AT_SEA]: 'ShipIcon',
  [STAGE.DESTINATION_PORT]: 'BerthingStageIcon',
  [STAGE.INLAND_DELIVERY]: 'DeliveryStageIcon',
  [STAGE.STRIPPING]: 'Stripping',
} as const;

type Look = { background: string; text: string; icon: string };

/**
 * Also the look of a row whose type is missing or not listed in LOOKS, such as an upcoming stage.
 */
const AHEAD: Look = { background: Colors.white, text: Colors.text, icon: Colors.whiteFour };
const CURRENT: Look = { ...AHEAD, icon: Colors.sunflowerYellowTwo };
/**
 * Shared by a passed stage and by the pinned row after a delivery.
 */
const OVER: Look = {
  background: Colors.whiteThree,
  text: Colors.warmGreyThree,
  icon: Colors.whiteTwo,
};

const LOOKS: Partial<Record<number, Look>> = {
  [PASSED]: OVER,
  [ONGOING]: { ...CURRENT, background: Colors.grassTen },
  [FIXED]: CURRENT,
  [COMPLETED_FIXED]: OVER,
};

/**
 * The two fixed types belong to the pinned row, which shows an arrow icon where a timeline row has
 * its tick or its word.
 */
const Mark = ({ type }: { type?: number | null }) => {
  switch (type) {
    // The tick has no text, so the label gives a screen reader the word for it.
    case PASSED:
      return (
        <View accessibilityLabel={translate('completed')}>
          <Icons.VIcon />
        </View>
      );
    case ONGOING:
      return (
        <Text h7 medium color={Colors.emeraldGreen}>
          {translate('onGoing')}
        </Text>
      );
    case FIXED:
    case COMPLETED_FIXED:
      return <Icons.IndentDownIcon color={Colors.grassThree} />;
    default:
      return null;
  }
};

/**
 * Two halves that meet at the middle of the row. 'top' leaves only the lower one coloured, 'all'
 * neither, and undefined both. A hidden half loses its colour but keeps its space; without it the
 * other would stretch over the whole height.
 */
const VerticalLine = ({ whereHideLine }: { whereHideLine?: HiddenLine }) => (
  <View style={styles.line}>
    {(['top', 'bottom'] as const).map((half) => (
      <View
        key={half}
        style={[styles.half, whereHideLine !== 'all' && whereHideLine !== half && styles.drawn]}
      />
    ))}
  </View>
);

type StatusRowProps = Pick<LclStage, 'stageId' | 'subTitle' | 'subTitleKey' | 'params'> & {
  title: string;
  /** A `STAGE_STATUS`. */
  type?: number | null;
  whereHideLine?: HiddenLine;
  onPress?: () => void;
  subTitleStyles?: StyleProp<TextStyle>;
  testID: string;
};

/** One stage: pinned under the title, or among the others in the timeline. */
export const StatusRow = ({ stageId, title, type, onPress, testID, ...row }: StatusRowProps) => {
  // With ?? a type of 0 is still looked up as itself; only null and undefined turn into -1.
  const look = LOOKS[type ?? -1] ?? AHEAD;
  const iconName = ICONS[stageId as keyof typeof ICONS];
  const Icon = iconName && Icons[iconName];
  // The place belongs to this stage, not to the booking as a whole, and the dates in the subtitle
  // are formatted for it.
  const place = useFromBooking((booking) => placeOfStage(booking, stageId));
  const subTitle = getSubTitle(row.subTitleKey, row.params, row.subTitle, place);
  // A row without onPress is a plain View and takes no touches.
  const Row = onPress ? Touchable : View;

  // The accessible flag makes the row one element for a screen reader, so title, subtitle and mark
  // are read together.
  return (
    <Row
      accessible
      {...(onPress && { onPress })}
      style={[styles.row, { backgroundColor: look.background }]}
      testID={testID}
    >
      <View style={styles.track}>
        <VerticalLine whereHideLine={row.whereHideLine} />
        <View>{Icon && <Icon color={look.icon} />}</View>
      </View>
      <View style={styles.texts}>
        <Text h5 medium color={look.text}>
          {title}
        </Text>
        {subTitle ? (
          <Text size={13} color={look.text} style={row.subTitleStyles}>
            {keepDateWhole(subTitle)}
          </Text>
        ) : null}
      </View>
      <Mark type={type} />
    </Row>
  );
};

/**
 * The line starts at 36 / 2 - 1 = 17 and is 2 wide, so it runs from 17 to 19, centred in the
 * track. A new size keeps it centred.
 */
const ICON_SIZE = 36;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 16,
  },
  track: { width: ICON_SIZE, alignSelf: 'stretch', justifyContent: 'center' },
  line: { position: 'absolute', top: 0, bottom: 0, left: ICON_SIZE / 2 - 1, width: 2 },
  half: { flex: 1 },
  drawn: { backgroundColor: Colors.whiteTwo },
  texts: { flex: 1, gap: 2, paddingVertical: 12 },
});
