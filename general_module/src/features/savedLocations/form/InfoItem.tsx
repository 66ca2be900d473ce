/*
 * Provides the rows of the location form: an icon, an optional prefix, and either an input or a
 * plain text. `InfoItem` lays out the row and hands the remaining props to `MyInput`, which can
 * also be used alone. Both ways of showing a value treat null and empty alike and put the same
 * error mark behind it.
 */
import { Icons } from '@common/icons/Icons';
import { DoneBar } from '@common/ui/DoneBar';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { markInvalid } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { LONGEST_TEXT } from './validation';

/**
 * Start of the ids that tie an input to its done bar. The `testID` is added to it, as in
 * `nativeAccessory_txt_address`, so inputs shown together need different ones.
 */
export const ACCESSORY_ID = 'nativeAccessory';

type MyInputProps = Omit<TextInputProps, 'value'> & {
  /**
   * May be null, as in a record; the input gets an empty string then, which keeps it controlled.
   */
  value?: string | null;
  isMarked?: boolean;
  testID: string;
};

/**
 * Tests find the mark by the field's own id, for example `txt_address_error`.
 */
const Mark = ({ testID }: { testID: string }) => <Icons.ErrorIcon testID={`${testID}_error`} />;

/**
 * The caller's props are spread after the defaults, so they can replace the length limit or the
 * label. `value` and `style` come later still and can't be replaced.
 */
export const MyInput = ({ value, isMarked, ...props }: MyInputProps) => {
  const accessory = `${ACCESSORY_ID}_${props.testID}`;
  return (
    <>
      <TextInput
        accessibilityLabel={props.placeholder}
        {...markInvalid(isMarked)}
        placeholderTextColor={Colors.warmGreyThree}
        maxLength={LONGEST_TEXT}
        autoCorrect={false}
        inputAccessoryViewID={accessory}
        {...props}
        value={value ?? ''}
        style={[styles.input, !value && styles.empty]}
      />
      {isMarked && <Mark testID={props.testID} />}
      <DoneBar id={accessory} />
    </>
  );
};

/**
 * Takes all that `MyInput` takes; a read-only row uses only the value, the placeholder, the mark
 * and the id.
 */
type InfoItemProps = MyInputProps & {
  icon: ReactNode;
  /** Between the icon and the input. */
  prefix?: ReactNode;
  /** Shows the value, or else the placeholder, as a text. */
  isReadOnly?: boolean;
};

/** One row of the form. */
export const InfoItem = ({ icon, prefix, isReadOnly, ...input }: InfoItemProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon}</View>
    {prefix}
    {isReadOnly ? (
      <>
        <NormalText
          size={15}
          italic={!input.value}
          color={input.value ? Colors.mainColorText : Colors.warmGreyThree}
          numberOfLines={2}
          style={styles.text}
          testID={input.testID}
        >
          {input.value || input.placeholder}
        </NormalText>
        {input.isMarked && <Mark testID={input.testID} />}
      </>
    ) : (
      <MyInput {...input} />
    )}
  </View>
);

/**
 * `minWidth: 0` lets the input shrink beside a prefix, and stretching it makes the row's full
 * height open to touches. The italic font of `empty` comes after `input` in the style list, so it
 * wins while there is no value.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingHorizontal: 16,
    gap: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteFive,
  },
  icon: { width: 24, alignItems: 'center' },
  text: { flex: 1, paddingVertical: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: 0,
    paddingVertical: 8,
    fontSize: 15,
    fontFamily: FONTS.REGULAR,
    color: Colors.mainColorText,
    ...noOutline,
  },
  empty: { fontFamily: FONTS.ITALIC },
});
