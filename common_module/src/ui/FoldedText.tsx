/*
 * The text is laid out twice out of sight, once whole and once cut to `lines`, and the two heights
 * tell whether anything is hidden. Only then does the block act as a button and show the word for
 * more. A press switches the visible third copy between cut and whole; the hidden copies are not
 * affected by that, so the block can be folded again.
 */
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { NormalText } from './Text';

type FoldedTextProps = {
  text: string;
  /** How many show while it is folded. The word for more stands beside one, and under several. */
  lines?: number;
  size?: number;
  more: string;
  moreColor: string;
  testID?: string;
};

/** The beginning of a text. A longer one says so, and a press shows it whole. */
export const FoldedText = ({
  text,
  lines = 1,
  size = 14,
  more,
  moreColor,
  testID,
}: FoldedTextProps) => {
  const [isOpen, setOpen] = useState(false);
  // Heights are compared, because browsers don't count lines.
  const [wholeHeight, setWholeHeight] = useState(0);
  const [foldedHeight, setFoldedHeight] = useState(0);
  // The whole text must be taller by more than half a line, so rounding does not count as more
  // text. With two lines of 20 the folded height is 40 and the limit 50: a third line makes 60 and
  // counts, 41 does not. Before the first layout the height is 0 and the text counts as short.
  const isLong = foldedHeight > 0 && wholeHeight > foldedHeight * (1 + 0.5 / lines);

  const toggle = () => {
    // Must come before the state change, as it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  };
  // The hidden copies span the block's full width, so the word for more, which narrows the visible
  // text in a row, can't change the measurement. They are also hidden from screen readers, which
  // would otherwise read the text three times.
  return (
    <Pressable
      accessibilityRole={isLong ? 'button' : undefined}
      aria-expanded={isLong ? isOpen : undefined}
      disabled={!isLong}
      hitSlop={8}
      onPress={toggle}
      style={[styles.block, lines === 1 && styles.row]}
    >
      <View aria-hidden style={styles.unseen}>
        <NormalText
          size={size}
          onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
        >
          {text}
        </NormalText>
        <NormalText
          size={size}
          numberOfLines={lines}
          onLayout={({ nativeEvent }) => setFoldedHeight(nativeEvent.layout.height)}
        >
          {text}
        </NormalText>
      </View>
      <NormalText
        size={size}
        numberOfLines={isOpen ? undefined : lines}
        style={lines === 1 && styles.fill}
        testID={testID}
      >
        {text}
      </NormalText>
      {isLong && !isOpen && (
        <NormalText size={size} color={moreColor}>
          {more}
        </NormalText>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  block: { gap: 5, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  unseen: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  fill: { flex: 1 },
});
