/*
 * Provides an outlined text button together with the row style its users wrap around it.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { StyleSheet, TouchableOpacity } from 'react-native';

/**
 * `color` applies only while the button is enabled; a disabled one turns grey by itself.
 */
type OutlinedButtonProps = {
  title: string;
  color: string;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
};

/** Stands in a row below the cards, and shares its width with the others there. */
export const OutlinedButton = ({
  title,
  color,
  disabled,
  onPress,
  testID,
}: OutlinedButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={styles.button}
    testID={testID}
  >
    <NormalText size={15} medium color={disabled ? Colors.warmGrey : color} style={styles.title}>
      {title}
    </NormalText>
  </TouchableOpacity>
);

/**
 * `flex: 1` gives the buttons in a row equal widths, and a lone button the full width. `minHeight`
 * lets a title that wraps make the button taller.
 */
export const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginHorizontal: 10, marginBottom: 15 },
  button: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 46,
    padding: 6,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 6,
  },
  title: { textAlign: 'center' },
});
