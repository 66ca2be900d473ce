/*
 * Draws a titled group of label and value rows, optionally tied together by a vertical line with a
 * dash to each sub-row. The title is a full `BookingInfoRow` when it has a value, and otherwise
 * plain text with an icon. The sub-rows are `BookingInfoRow`s too, and the one that ends the list
 * also gets a small patch that hides the rest of the line.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BookingInfoRow, type BookingInfoRowProps } from './BookingInfoRow';

type BookingInfoSubRow = Pick<
  BookingInfoRowProps,
  'leftTxt' | 'rightTxt' | 'leftIcon' | 'leftTextStyle' | 'rightTextStyle'
> & {
  /** A receipt line unless this is false. */
  isReceipt?: boolean;
};

type BookingInfoMultipleRowsProps = {
  mainTitle?: string;
  rightMainTitle?: string | number;
  /** Stands after a title that has no value; `leftIcon` after one that has. */
  mainTileIcon?: ReactNode;
  leftIcon?: ReactNode;
  /**
   * Applies to the title's row only; the sub-rows each carry their own flag, which counts as true
   * when left out.
   */
  isReceipt?: boolean;
  mainTitleRightTestID?: string;
  list?: BookingInfoSubRow[];
  /** Joins the sub-rows to a line that runs down from the title. */
  showVerticalLine?: boolean;
  mediumRightText?: boolean;
  /**
   * Set on the outer view, on the title's view and on the value of every sub-row, so a query by it
   * can match several elements.
   */
  rightTestID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  subItemContainerStyle?: StyleProp<ViewStyle>;
};

export const BookingInfoMultipleRows = ({
  mainTitle,
  rightMainTitle,
  mainTileIcon,
  leftIcon,
  isReceipt,
  mainTitleRightTestID,
  list = [],
  showVerticalLine = true,
  mediumRightText = true,
  rightTestID,
  containerStyle,
  subItemContainerStyle,
}: BookingInfoMultipleRowsProps) => {
  // The patch over the line's end must have the colour of what lies behind it. Flattening finds
  // the background even in a nested style array; a background given through
  // `subItemContainerStyle` is not looked at.
  const ground = StyleSheet.flatten(containerStyle)?.backgroundColor ?? Colors.white;
  // Rows without a label are dropped before the last one is picked. With three entries of which
  // the third has no label, `rows.length` is 2 and the row at index 1 ends the line.
  const rows = list.filter(({ leftTxt }) => leftTxt);
  return (
    <View style={containerStyle} testID={rightTestID}>
      <View style={styles.main} testID={rightTestID}>
        {rightMainTitle ? (
          <BookingInfoRow
            leftTxt={mainTitle}
            rightTxt={rightMainTitle}
            isReceipt={isReceipt}
            leftIcon={leftIcon}
            mediumRightText={mediumRightText}
            rightTestID={mainTitleRightTestID}
            containerStyle={styles.mainRow}
          />
        ) : (
          <>
            <NormalText size={14} style={styles.title}>
              {mainTitle}
            </NormalText>
            {mainTileIcon}
          </>
        )}
      </View>
      {rows.length > 0 && (
        <View style={subItemContainerStyle}>
          <View>
            {showVerticalLine && <View style={styles.line} />}
            {rows.map(({ isReceipt: isReceiptRow, ...row }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: rows hold no state, and labels repeat
              <View key={index} style={styles.subRow} testID="sub_row">
                {showVerticalLine && index === rows.length - 1 && (
                  <View style={[styles.lineEnd, { backgroundColor: ground }]} />
                )}
                <BookingInfoRow
                  {...row}
                  isReceipt={isReceiptRow !== false}
                  showDashLineOnLeft={showVerticalLine}
                  mediumRightText={mediumRightText}
                  rightTestID={rightTestID}
                  containerStyle={styles.subRowContent}
                />
              </View>
            ))}
          </View>
        </View>
      )}
    </View>
  );
};

/**
 * `line.left` and `subRow.marginLeft` are both 5, which puts `lineEnd`, at 0 inside the sub-row,
 * exactly over the line; change them together. In a row 20 high the patch covers the lower 9.6, so
 * the line stops about where the centred dash leaves it.
 */
const styles = StyleSheet.create({
  main: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  mainRow: { marginTop: 0, width: '100%' },
  title: { flexShrink: 1 },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 5,
    width: 1,
    backgroundColor: Colors.grayBorder,
  },
  // Covers the line below the last row's dash.
  lineEnd: { position: 'absolute', bottom: 0, left: 0, width: 1, height: '48%' },
  subRow: { marginTop: 10, marginLeft: 5 },
  subRowContent: { marginTop: 0 },
});
