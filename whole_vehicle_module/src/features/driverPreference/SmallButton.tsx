/*
 * Gives the shared Button a compact outlined look, or a filled one with white text.
 */
import { Colors } from '@common/ui/colors';
import { Button } from '@vehicle/ui/Button';
import { StyleSheet } from 'react-native';

/**
 * The component takes isFilled out before it spreads the rest onto Button.
 */
type SmallButtonProps = { title: string; onPress: () => void; isFilled?: boolean; testID: string };

/** Stands at the right of a driver. */
export const SmallButton = ({ isFilled, ...button }: SmallButtonProps) => (
  <Button
    {...button}
    containerStyle={[styles.box, isFilled && styles.filled]}
    textStyle={[styles.title, isFilled && styles.white]}
  />
);

/**
 * The border stays in both looks, so filling the button does not change its size.
 */
const styles = StyleSheet.create({
  box: { minWidth: 80, paddingHorizontal: 6, borderWidth: 1, borderColor: Colors.gray1 },
  filled: { borderColor: Colors.grassThree, backgroundColor: Colors.grassThree },
  title: { fontSize: 14 },
  white: { color: Colors.white },
});
