/*
 * Renders a controlled multiline text field that focuses itself soon after it first appears. The
 * text stays with the caller: an edit goes out through onChange and shows once it comes back as
 * the text prop. The first layout event sets a flag, the flag starts a timer, and the timer
 * focuses the field through the ref.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance } from 'react-native';
import { Colors } from './colors';
import { FONTS } from './fonts';
import { noOutline } from './Input';
import { responsiveHeight } from './sizes';

export const LONGEST_NOTE = 255;
const FOCUS_DELAY = 200;

type NoteBoxProps = {
  text: string;
  placeholder?: string;
  onChange: (text: string) => void;
  color?: string;
  placeholderColor?: string;
  testID: string;
};

/** Where a note for the driver is written. It takes the keyboard by itself. */
export const NoteBox = ({
  text,
  placeholder,
  onChange,
  color = Colors.lightBlack,
  placeholderColor = Colors.gray1,
  testID,
}: NoteBoxProps) => {
  const input = useRef<TextInputInstance>(null);
  // Later layouts, such as the box growing with its text, set the same value again, so the effect
  // does not rerun and focus is not taken a second time.
  const [isLaidOut, setLaidOut] = useState(false);
  useEffect(() => {
    if (!isLaidOut) return;
    // A window that is still coming up would not get the keyboard.
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    // Unmounting within the 200 ms cancels the pending focus.
    return () => clearTimeout(timer);
  }, [isLaidOut]);

  return (
    <TextInput
      ref={input}
      accessibilityLabel={placeholder}
      multiline
      maxLength={LONGEST_NOTE}
      autoCorrect={false}
      spellCheck={false}
      value={text}
      placeholder={placeholder}
      placeholderTextColor={placeholderColor}
      onChangeText={onChange}
      onLayout={() => setLaidOut(true)}
      style={[styles.input, { color }, !text && styles.italic]}
      testID={testID}
    />
  );
};

const styles = StyleSheet.create({
  input: {
    minHeight: responsiveHeight(90),
    maxHeight: responsiveHeight(146),
    paddingTop: 12,
    paddingBottom: 12,
    paddingHorizontal: 15,
    fontFamily: FONTS.REGULAR,
    fontSize: 16,
    textAlignVertical: 'top',
    ...noOutline,
  },
  italic: { fontFamily: FONTS.ITALIC },
});
