import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from './Text';
import { useTheme } from './theme';

/** What check boxes and radio buttons have in common. */
export type ControlProps = {
  checked?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  disabledTitleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabledContainerStyle?: StyleProp<ViewStyle>;
  checkedColor?: string;
  uncheckedColor?: string;
  /** These two take the place of the mark. */
  checkedIcon?: ReactNode;
  uncheckedIcon?: ReactNode;
};

export const isText = (title: ReactNode) => typeof title === 'string' || typeof title === 'number';

type ControlTitleProps = Pick<
  ControlProps,
  'title' | 'disabled' | 'titleStyle' | 'disabledTitleStyle' | 'testID'
>;

/** A text in the look of the theme's check boxes; anything else as it is. */
export const ControlTitle = ({
  title,
  disabled,
  titleStyle,
  disabledTitleStyle,
  testID,
}: ControlTitleProps) => {
  const { checkBox, color } = useTheme();
  if (!isText(title)) return title;
  return (
    <Text
      testID={testID}
      style={[
        styles.title,
        { fontSize: checkBox.fontSize, color: disabled ? color.warmGrey : checkBox.fontColor },
        titleStyle,
        disabled && disabledTitleStyle,
      ]}
    >
      {title}
    </Text>
  );
};

const styles = StyleSheet.create({ title: { flexShrink: 1 } });
