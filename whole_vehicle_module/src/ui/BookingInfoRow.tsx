import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import {
  PixelRatio,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

type Side = 'left' | 'right';

export type BookingInfoRowProps = {
  /** The label; without it there is no row. */
  leftTxt?: string;
  rightTxt?: string | number;
  leftIcon?: ReactNode;
  leftIconPosition?: Side;
  rightIcon?: ReactNode;
  rightIconPosition?: Side;
  /** A dashed leader joins label and value, as on a receipt. */
  isReceipt?: boolean;
  /** A short dash joins the row to the line that runs down a group. */
  showDashLineOnLeft?: boolean;
  leftTextStyle?: StyleProp<TextStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  leftTestID?: string;
  rightTestID?: string;
  mediumRightText?: boolean;
};

export const BookingInfoRow = ({
  leftTxt,
  rightTxt,
  leftIcon,
  leftIconPosition = 'right',
  rightIcon,
  rightIconPosition = 'right',
  isReceipt = false,
  showDashLineOnLeft = false,
  leftTextStyle,
  rightTextStyle,
  containerStyle,
  leftTestID,
  rightTestID = '',
  mediumRightText = true,
}: BookingInfoRowProps) => {
  if (!leftTxt) return null;
  const hasValue = (rightTxt ?? '') !== '' || Boolean(rightIcon);
  const plain = hasValue ? styles.leftPlain : styles.leftAlone;
  return (
    <View style={[styles.row, isReceipt && styles.receipt, containerStyle]}>
      <View style={[styles.left, isReceipt ? styles.leftReceipt : plain]}>
        {showDashLineOnLeft && <View style={styles.dash} />}
        {leftIconPosition === 'left' && leftIcon}
        <NormalText
          size={14}
          style={[styles.label, leftTextStyle]}
          testID={leftTestID || 'txt_title'}
        >
          {leftTxt}
        </NormalText>
        {leftIconPosition === 'right' && leftIcon}
        {isReceipt && (
          <View style={styles.leader}>
            <View style={styles.leaderBox} />
          </View>
        )}
      </View>
      <View style={[styles.right, isReceipt ? styles.rightReceipt : styles.rightPlain]}>
        {rightIconPosition === 'left' && rightIcon}
        <NormalText
          size={14}
          medium={mediumRightText}
          style={[styles.value, rightTextStyle]}
          testID={rightTestID}
        >
          {rightTxt}
        </NormalText>
        {rightIconPosition === 'right' && rightIcon}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 15 },
  receipt: { alignItems: 'flex-end' },
  left: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  leftReceipt: { flex: 1 },
  // A long label must leave room for the value: enlarged, a date would lose its last figure.
  leftPlain: { maxWidth: PixelRatio.getFontScale() > 1.3 ? '50%' : '60%' },
  leftAlone: { flexShrink: 1 },
  dash: { width: 8, height: 1, backgroundColor: Colors.grayBorder },
  // One line height for both, as Thai letters stand higher than digits.
  label: { flexShrink: 1, lineHeight: 20 },
  // iOS dashes only a border on all four sides, so a window shows one side of a box.
  leader: {
    flexGrow: 1,
    minWidth: 10,
    height: 1,
    alignSelf: 'flex-end',
    marginRight: 5,
    marginBottom: 5,
    overflow: 'hidden',
  },
  leaderBox: { height: 3, borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.grayBorder },
  right: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  rightReceipt: { maxWidth: '65%' },
  rightPlain: { flex: 1, marginLeft: 10, justifyContent: 'flex-end' },
  value: { flexShrink: 1, lineHeight: 20, textAlign: 'right' },
});
