/*
 * Puts the module's outline look on the app's secondary button. The container takes an equal share
 * of the row and keeps a gap of 10 on its right.
 */
import { Button, type ButtonProps } from '@common/ui/Button';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MaritimeColors } from './colors';

/**
 * `style` and `buttonStyle` both land on the button itself; where they differ, `style` wins
 * because it comes last.
 */
type MainBtnProps = Pick<ButtonProps, 'onPress' | 'containerStyle' | 'buttonStyle' | 'testID'> & {
  title: string;
  style?: StyleProp<ViewStyle>;
};

/** The outlined button that stands before a primary one in a row. */
export const MainBtn = ({ containerStyle, buttonStyle, style, ...button }: MainBtnProps) => (
  <Button
    {...button}
    btnType="secondary"
    containerStyle={[styles.container, containerStyle]}
    buttonStyle={[styles.button, buttonStyle, style]}
    titleStyle={styles.title}
  />
);

const styles = StyleSheet.create({
  container: { flex: 1, marginRight: 10 },
  button: {
    flexGrow: 1,
    paddingVertical: 8,
    borderRadius: 6,
    borderColor: MaritimeColors.warmGreyTwo,
  },
  title: { fontSize: 18, color: MaritimeColors.greyishBrown },
});
