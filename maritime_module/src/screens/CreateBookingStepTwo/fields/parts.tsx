/*
 * The small pieces from which the fields are put together: texts under a control, the two halves
 * of a list button, and a framed number input. They keep no state; value, error and editability
 * come in as props.
 */
import { Icons } from '@common/icons/Icons';
import { markInvalid } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { boxStyle, fieldStyles, INPUT_HEIGHT } from './layout';

/**
 * Without a text nothing is drawn at all, so that the top margin of `below` leaves no gap under
 * the control.
 */
export const Hint = ({ text }: { text?: string }) =>
  text ? (
    <Text italic size={13} color={MaritimeColors.warmGrey} style={styles.below}>
      {text}
    </Text>
  ) : null;

export const ErrorMessage = ({ text }: { text: string }) =>
  text ? (
    <Text accessibilityRole="alert" size={13} color={MaritimeColors.tomato} style={styles.below}>
      {text}
    </Text>
  ) : null;

export const Unit = ({ text }: { text: string }) => (
  <Text size={15} color={MaritimeColors.warmGreyTwo}>
    {text}
  </Text>
);

/** What a field with a list shows: the choice, or a request to make one. */
export const Choice = ({ label }: { label?: string }) => (
  <Text
    italic={label === undefined}
    size={16}
    useRF={false}
    color={label === undefined ? MaritimeColors.warmGrey : MaritimeColors.greyishBrown}
    numberOfLines={1}
    style={fieldStyles.fill}
  >
    {label ?? translate('select')}
  </Text>
);

export const Chevron = ({ editable }: { editable: boolean }) => (
  <Icons.IndentDownIcon color={editable ? MaritimeColors.grass : MaritimeColors.grayTwo} />
);

/**
 * `error` and `unit` are taken out, and the remaining props go to the input as they are. A `style`
 * given by the caller has no effect, since the box sets its own after them.
 */
type NumberBoxProps = TextInputProps & { editable: boolean; error: boolean; unit?: string };

/** The input fills the box, so that a tap anywhere on it, the unit included, starts typing. */
export const NumberBox = ({ error, unit, ...input }: NumberBoxProps) => (
  <View style={[boxStyle(input.editable, error), styles.numberBox]}>
    {unit ? (
      <View style={styles.unit}>
        <Unit text={unit} />
      </View>
    ) : null}
    <TextInput
      {...input}
      {...markInvalid(error)}
      style={[fieldStyles.text, fieldStyles.fill, styles.input, !!unit && styles.beforeUnit]}
    />
  </View>
);

/**
 * The side padding moves from the box to the input, which makes the edges tappable. `zIndex` lifts
 * the input over the unit, `beforeUnit` keeps digits from running under it, and the 2 taken from
 * the height is the box's border above and below.
 */
const styles = StyleSheet.create({
  below: { marginTop: 5 },
  numberBox: { paddingHorizontal: 0 },
  input: { zIndex: 1, minHeight: INPUT_HEIGHT - 2, paddingVertical: 0, paddingHorizontal: 12 },
  beforeUnit: { paddingRight: 36 },
  unit: { position: 'absolute', right: 12 },
});
