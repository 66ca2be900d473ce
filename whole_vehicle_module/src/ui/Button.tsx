/*
 * A pressable box with a centred title, which has no colours of its own: callers add them through
 * the two style props, which come last and so override the defaults.
 */
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type ButtonProps = {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Goes on both the touchable and its text, so a query by it can match two elements.
   */
  testID?: string;
};

export const Button = ({
  title,
  onPress,
  disabled,
  containerStyle,
  textStyle,
  testID,
}: ButtonProps) => (
  <Touchable
    onPress={onPress}
    disabled={disabled}
    style={[styles.box, containerStyle]}
    testID={testID}
  >
    <NormalText medium style={[styles.title, textStyle]} testID={testID}>
      {title}
    </NormalText>
  </Touchable>
);

const styles = StyleSheet.create({
  box: { paddingVertical: 10, borderRadius: 5, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, textAlign: 'center' },
});
