/*
 * Shows a bordered row of equal-width titles and marks the one at `selectedIndex`. It keeps no
 * choice itself: a press hands the index to `onPress`, and the mark moves when the owner passes
 * the new index back.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Colors } from './colors';
import { Text } from './Text';

type ButtonGroupProps = {
  /**
   * Titles also serve as React keys, so they must differ from one another.
   */
  buttons: readonly string[];
  /**
   * Left out or out of range, no button is marked.
   */
  selectedIndex?: number;
  onPress?: (index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A row of buttons of which one is chosen. */
export const ButtonGroup = ({
  buttons,
  selectedIndex,
  onPress,
  containerStyle,
}: ButtonGroupProps) => (
  <View style={[styles.row, containerStyle]} accessibilityRole="radiogroup">
    {buttons.map((title, index) => {
      const checked = index === selectedIndex;
      return (
        <TouchableOpacity
          key={title}
          accessibilityRole="radio"
          aria-checked={checked}
          onPress={() => onPress?.(index)}
          style={[styles.button, index > 0 && styles.divided, checked && styles.chosen]}
        >
          <Text h6 medium color={checked ? Colors.white : Colors.grass} style={styles.title}>
            {title}
          </Text>
        </TouchableOpacity>
      );
    })}
  </View>
);

/**
 * `overflow` cuts the chosen button's ground to the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: Colors.grass,
    borderRadius: 4,
    overflow: 'hidden',
  },
  button: { flex: 1, minHeight: 40, padding: 8, justifyContent: 'center' },
  divided: { borderLeftWidth: 1, borderLeftColor: Colors.grass },
  chosen: { backgroundColor: Colors.grass },
  title: { textAlign: 'center' },
});
