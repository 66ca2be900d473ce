import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';

type TextWithMoreProps = { description: string; testID?: string };

/** One line of a text. A longer one says "More", and a press shows it whole. */
export const TextWithMore = ({ description, testID }: TextWithMoreProps) => {
  const [isOpen, setOpen] = useState(false);
  // Heights are compared, because browsers don't count lines.
  const [wholeHeight, setWholeHeight] = useState(0);
  const [lineHeight, setLineHeight] = useState(0);
  const isLong = lineHeight > 0 && wholeHeight > lineHeight * 1.5;

  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  };
  return (
    <Pressable
      accessibilityRole={isLong ? 'button' : undefined}
      aria-expanded={isLong ? isOpen : undefined}
      disabled={!isLong}
      hitSlop={8}
      onPress={toggle}
      style={styles.row}
    >
      <View aria-hidden style={styles.unseen}>
        <NormalText
          size={14}
          onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
        >
          {description}
        </NormalText>
        <NormalText
          size={14}
          numberOfLines={1}
          onLayout={({ nativeEvent }) => setLineHeight(nativeEvent.layout.height)}
        >
          {description}
        </NormalText>
      </View>
      <NormalText
        size={14}
        numberOfLines={isOpen ? undefined : 1}
        style={styles.text}
        testID={testID}
      >
        {description}
      </NormalText>
      {isLong && !isOpen && (
        <NormalText size={14} color={Colors.greenSecondary}>
          {translate('more')}
        </NormalText>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, overflow: 'hidden' },
  unseen: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  text: { flex: 1 },
});
