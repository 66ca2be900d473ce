import { Colors } from '@common/ui/colors';
import { noOutline } from '@common/ui/Input';
import { TextInput, type TextInputProps } from 'react-native';
import { styles } from './styles';

/** The field of the note and price rows. */
export const RowInput = ({ style, ...props }: TextInputProps) => (
  <TextInput
    placeholderTextColor={Colors.warmGrey}
    {...props}
    style={[styles.inputText, noOutline, props.value ? styles.normal : styles.italic, style]}
  />
);
