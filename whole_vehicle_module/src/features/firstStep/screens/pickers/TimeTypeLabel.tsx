import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { TIME_TYPE_LAYOUT } from '@vehicle/ui/layout';
import { StyleSheet, View } from 'react-native';

type TimeTypeIconProps = {
  type: FtlTimeType;
  isQuickChoice?: boolean;
  /** White on the time type's colour, or the other way round. */
  isSelected: boolean;
  isBeta?: boolean;
};

export const TimeTypeIcon = ({ type, isQuickChoice, ...look }: TimeTypeIconProps) => {
  const { isSelected } = look;
  switch (type) {
    case FTL_TIME_TYPE.SCHEDULE:
      return <Icons.ScheduleSelectedIcon isSelected={isSelected} />;
    case FTL_TIME_TYPE.FULL_DAY:
      return <Icons.FullDaySelectedIcon {...look} />;
    case FTL_TIME_TYPE.LONG_HAUL:
      return <Icons.LongHaulIcon {...look} />;
    default:
      return isQuickChoice ? (
        <Icons.QuickChoiceSelectedIcon isSelected={isSelected} />
      ) : (
        <Icons.QuickSelectedIcon isSelected={isSelected} />
      );
  }
};

type TimeTypeLabelProps = {
  title?: string | null;
  detail?: string | null;
  color?: string;
  detailTestID?: string;
};

/** The box beside a time type's icon, pointing at it. Nothing to say, no box. */
export const TimeTypeLabel = ({
  title,
  detail,
  color = Colors.lightBlack,
  detailTestID,
}: TimeTypeLabelProps) => {
  if (!title && !detail) return null;
  return (
    <View style={styles.box}>
      <Icons.TriangleIcon rotation={-90} style={styles.triangle} />
      {title ? (
        <NormalText medium color={color} style={styles.title} {...ONE_LINE}>
          {title}
        </NormalText>
      ) : null}
      {detail ? (
        <NormalText style={styles.detail} testID={detailTestID} {...ONE_LINE}>
          {detail}
        </NormalText>
      ) : null}
    </View>
  );
};

/** The box has a fixed height. */
const ONE_LINE = { numberOfLines: 1, maxFontSizeMultiplier: 1.2 };

/** Room for the marks over and under Thai letters, which the tight lines would cut. */
const MARKS = { paddingVertical: 3, marginVertical: -3 };

const styles = StyleSheet.create({
  box: {
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  // 16 by 10, turned: its base hides the box's left edge.
  triangle: { position: 'absolute', left: -12.5, top: 13 },
  title: { fontSize: 14, lineHeight: 16, ...MARKS },
  detail: { fontSize: 12, lineHeight: 14, ...MARKS },
});

export const timeTypeRow = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: TIME_TYPE_LAYOUT.ICON_SIZE },
}).row;
