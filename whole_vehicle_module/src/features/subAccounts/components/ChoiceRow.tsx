/*
 * Draws one radio row for a list of choices, holding no state: the caller says whether it is
 * checked and handles the press.
 */
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { RadioButton } from '@common/ui/RadioButton';
import { StyleSheet } from 'react-native';

type ChoiceRowProps = {
  title: string;
  checked: boolean;
  hasDivider?: boolean;
  onPress: () => void;
};

/** A tag, or a way to sort them. */
export const ChoiceRow = ({ title, checked, hasDivider = true, onPress }: ChoiceRowProps) => (
  <RadioButton
    checked={checked}
    size={20}
    title={title}
    titleStyle={[styles.title, checked && styles.checked]}
    containerStyle={[styles.row, hasDivider && styles.divider]}
    onPress={onPress}
  />
);

/**
 * `checked` follows `title` in the row's style list, so its medium font replaces the regular one;
 * reversed, a checked row would look unchecked.
 */
const styles = StyleSheet.create({
  row: { marginHorizontal: 15, paddingVertical: 15 },
  divider: { borderBottomWidth: 1, borderBottomColor: Colors.grayBorder },
  title: { flex: 1, fontSize: 16, fontFamily: FONTS.REGULAR },
  checked: { fontFamily: FONTS.MEDIUM },
});
