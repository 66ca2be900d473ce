import { Colors } from '@common/ui/colors';
import { TextInput, type TextInputProps } from 'react-native';
import { styles } from './styles';

/** The field of the note and price rows. */
export const RowInput = ({ style, multiline, ...props }: TextInputProps) => (
  <TextInput
    placeholderTextColor={Colors.warmGrey}
    multiline={multiline}
    {...props}
    style={[
      multiline ? styles.inputTextMuptipleLine : styles.inputText,
      props.value ? styles.normal : styles.italic,
      style,
    ]}
  />
);
