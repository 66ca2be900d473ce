/*
 * Shows a row with the current choice and an arrow at its right, and calls onPressRow wherever it
 * is pressed. The band hides itself from screen readers, so the right-hand part stands in as the
 * button and speaks the title and the choice together, leaving out whichever is missing.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';
import { RowBand } from './RowBand';
import type { VehicleRowProps } from './styles';

type RowWithRightArrowProps = Omit<VehicleRowProps, 'wrapperStyle' | 'touchRow'> & {
  iconLabel?: string;
  iconLabelColor?: string;
  /**
   * Hides only the arrow; the row can still be pressed.
   */
  hideArrow?: boolean;
  arrowColor?: string;
  mediumRightText?: boolean;
  txtRightTestID?: string;
  arrowTestID?: string;
};

/** A choice that is made elsewhere: the row shows it and leads there. */
export const RowWithRightArrow = ({
  iconLabel,
  iconLabelColor = Colors.grassFive,
  hideArrow = false,
  arrowColor = Colors.grassFive,
  mediumRightText = false,
  txtRightTestID,
  arrowTestID,
  ...row
}: RowWithRightArrowProps) => (
  <RowBand {...row} touchRow>
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={[row.title, iconLabel].filter(Boolean).join(', ')}
      accessibilityActions={ACTIVATE}
      onAccessibilityAction={row.onPressRow}
      style={own.right}
    >
      <NormalText
        size={12}
        medium={mediumRightText}
        color={iconLabelColor}
        style={own.label}
        testID={txtRightTestID}
      >
        {iconLabel}
      </NormalText>
      {!hideArrow && <Icons.RightIcon2 fill={arrowColor} style={own.arrow} testID={arrowTestID} />}
    </View>
  </RowBand>
);

/**
 * The standard action a screen reader sends on a double tap; it reaches onPressRow without a
 * touch.
 */
const ACTIVATE = [{ name: 'activate' }];

/**
 * Half the row at most, so a long choice wraps and leaves room for the title.
 */
const own = StyleSheet.create({
  right: { flexDirection: 'row', alignItems: 'center', maxWidth: '50%' },
  label: { flexShrink: 1, textAlign: 'right' },
  arrow: { flexShrink: 0, marginLeft: 5 },
});
