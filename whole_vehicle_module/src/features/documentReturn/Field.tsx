/*
 * Draws the boxes of the document return's forms: a frame, a text input inside it, and plain text
 * that looks like an input. Field wraps its input in Frame and hands on the lock and the error. A
 * control that opens something on a tap can put FieldText in a Frame itself and look the same.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

type FrameProps = {
  isEditable?: boolean;
  hasError?: boolean;
  /**
   * Base for the mark's id: 'tv_address' gives 'tv_address_error'. Pass it wherever an error can
   * show, since the mark's id is built from it.
   */
  testID?: string;
  children: ReactNode;
};

/** Bordered where something can be changed, grey where not. */
export const Frame = ({ isEditable = true, hasError, testID, children }: FrameProps) => (
  <View style={[styles.frame, !isEditable && styles.locked, hasError && styles.faulty]}>
    {children}
    {hasError ? (
      <View
        accessible
        accessibilityRole="alert"
        accessibilityLabel={translate('required')}
        style={styles.mark}
        testID={`${testID}_error`}
      >
        <Icons.ErrorIcon />
      </View>
    ) : null}
  </View>
);

/**
 * The caller's props are spread after the defaults, so an accessibilityLabel of its own wins,
 * while style is merged last. The font follows value: an empty or missing one means italics, so a
 * field needs its value passed in to show typed text upright.
 */
type FieldProps = TextInputProps &
  Omit<FrameProps, 'children'> & {
    /** Stands before the text, behind a line. */
    prefix?: ReactNode;
  };

/** A text field of the document return. Its placeholder is its name. */
export const Field = ({ isEditable = true, hasError, prefix, style, ...input }: FieldProps) => (
  <Frame isEditable={isEditable} hasError={hasError} testID={input.testID}>
    {prefix ? <Prefix>{prefix}</Prefix> : null}
    <TextInput
      accessibilityLabel={input.placeholder}
      placeholderTextColor={Colors.warmGreyTwo}
      readOnly={!isEditable}
      {...input}
      style={[
        styles.text,
        styles.input,
        { fontFamily: input.value ? FONTS.REGULAR : FONTS.ITALIC },
        input.multiline && styles.lines,
        style,
      ]}
    />
  </Frame>
);

/**
 * React Native requires a bare string to sit inside a text component; other nodes are placed as
 * they are.
 */
export const Prefix = ({ children }: { children: ReactNode }) => (
  <View style={styles.prefix}>
    {typeof children === 'string' ? <NormalText size={15}>{children}</NormalText> : children}
  </View>
);

/**
 * An empty value shows the placeholder instead, grey and in italics.
 */
type FieldTextProps = { value: string; placeholder?: string; testID?: string };

/** Looks like a field's text, and takes no typing. */
export const FieldText = ({ value, placeholder, testID }: FieldTextProps) => (
  <NormalText italic={!value} style={[styles.text, !value && styles.placeholder]} testID={testID}>
    {value || placeholder}
  </NormalText>
);

/**
 * Frame lists faulty after locked, so a locked frame with an error keeps its grey fill and still
 * gets the tomato border.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  locked: { borderColor: Colors.greyThree, backgroundColor: Colors.greyThree },
  faulty: { borderColor: Colors.tomato },
  mark: { marginRight: 12 },
  prefix: {
    paddingHorizontal: 12,
    borderRightWidth: 1,
    borderRightColor: Colors.lightGray,
  },
  text: { flex: 1, paddingVertical: 11, paddingHorizontal: 12, fontSize: 15, color: Colors.text },
  placeholder: { color: Colors.warmGreyTwo },
  input: { minWidth: 0, ...noOutline },
  lines: { minHeight: 64, textAlignVertical: 'top' },
});
