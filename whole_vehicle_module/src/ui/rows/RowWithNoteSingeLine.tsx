/*
 * Shows a title block, a one-line field and, below it, an optional warning. The text lives with
 * the caller, who gets each edit through onChangeText and returns it as value. The props shared
 * with the multi-line row are declared here, so a change to them reaches both rows.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { LeftTextBlock } from './LeftTextBlock';
import { RowInput } from './RowInput';
import { styles, type VehicleRowProps } from './styles';

export type RowWithNoteProps = Pick<
  VehicleRowProps,
  'title' | 'price' | 'onPressEyeIcon' | 'containerStyle'
> & {
  placeHolder?: string;
  /**
   * RowInput also picks its style by this: italic while it is empty or missing, normal otherwise.
   */
  value?: string;
  onChangeText?: (text: string) => void;
  onBlur?: () => void;
  /**
   * Lands on the text field itself, not on a box around it, hence a TextStyle.
   */
  inputContainerStyles?: StyleProp<TextStyle>;
  testID?: string;
};

type RowWithNoteSingeLineProps = RowWithNoteProps &
  Pick<VehicleRowProps, 'description'> &
  Pick<TextInputProps, 'keyboardType'> & {
    /** The warning that a limit is passed, while it is. */
    maxCap?: string;
  };

/**
 * No limit is checked here. The caller decides when maxCap has a text, and typing goes on while
 * the warning shows.
 */
export const RowWithNoteSingeLine = ({
  title,
  price,
  description,
  onPressEyeIcon,
  placeHolder,
  value,
  onChangeText,
  keyboardType,
  onBlur,
  inputContainerStyles,
  testID,
  containerStyle,
  maxCap,
}: RowWithNoteSingeLineProps) => (
  <View style={[styles.containerColumnDirection, containerStyle]}>
    <LeftTextBlock
      title={title}
      price={price}
      description={description}
      onPressEyeIcon={onPressEyeIcon}
    />
    <RowInput
      accessibilityLabel={title}
      placeholder={placeHolder}
      value={value}
      onChangeText={onChangeText}
      keyboardType={keyboardType}
      onBlur={onBlur}
      style={inputContainerStyles}
      testID={testID}
    />
    {maxCap ? (
      <NormalText
        size={13}
        color={Colors.red_f04533}
        accessibilityLiveRegion="polite"
        style={own.warning}
      >
        {maxCap}
      </NormalText>
    ) : null}
  </View>
);

const own = StyleSheet.create({ warning: { marginTop: 10 } });
