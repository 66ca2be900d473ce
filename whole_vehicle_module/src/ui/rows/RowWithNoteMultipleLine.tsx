/*
 * Shows a title block above a note field for several lines. The caller owns the text: onChangeText
 * reports an edit, and value has to bring it back.
 */
import { StyleSheet, View } from 'react-native';
import { LeftTextBlock } from './LeftTextBlock';
import { RowInput } from './RowInput';
import type { RowWithNoteProps } from './RowWithNoteSingeLine';
import { styles } from './styles';

export const RowWithNoteMultipleLine = ({
  title,
  price,
  onPressEyeIcon,
  placeHolder,
  value,
  onChangeText,
  onBlur,
  inputContainerStyles,
  testID,
  containerStyle,
}: RowWithNoteProps) => (
  <View style={[styles.containerColumnDirection, containerStyle]}>
    <LeftTextBlock title={title} price={price} onPressEyeIcon={onPressEyeIcon} />
    <RowInput
      accessibilityLabel={title}
      multiline
      numberOfLines={5}
      placeholder={placeHolder}
      value={value}
      onChangeText={onChangeText}
      onBlur={onBlur}
      style={[own.field, inputContainerStyles]}
      testID={testID}
    />
  </View>
);

/**
 * Android would centre the text vertically without textAlignVertical. The caller's
 * inputContainerStyles come later in the list and can override both settings.
 */
const own = StyleSheet.create({ field: { minHeight: 68, textAlignVertical: 'top' } });
