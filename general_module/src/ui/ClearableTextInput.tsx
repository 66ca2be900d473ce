/*
 * Draws a text field that owns its text and shows a clear button while there is any. Typing and
 * clearing both go through `change`, which stores the text and then tells the caller. A caller who
 * wants to read or replace the text uses the ref, whose `setValue` stores it silently. The text is
 * held twice: as state for drawing and in a ref for reading at once.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

export type ClearableTextInputHandle = {
  readonly value: string;
  /** Doesn't call `onChangeText`. */
  setValue: (text: string) => void;
  focus: () => void;
  isFocused: () => boolean;
};

/**
 * `value` is left out because the field isn't controlled from outside.
 */
type ClearableTextInputProps = Omit<TextInputProps, 'value'> & {
  ref?: Ref<ClearableTextInputHandle>;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<TextStyle>;
};

/** A search field that keeps its own text, with a button that empties it. */
export const ClearableTextInput = ({
  ref,
  autoFocus = true,
  containerStyle,
  inputContainerStyle,
  style,
  onChangeText,
  onFocus,
  onBlur,
  ...rest
}: ClearableTextInputProps) => {
  const field = useRef<TextInputInstance>(null);
  const [text, setText] = useState('');
  // Starts as `autoFocus`, so the border is already green on the first draw, before any focus
  // event.
  const [isFocused, setFocused] = useState(autoFocus);
  // A caller may read the text before it has been drawn.
  const latest = useRef('');
  // Both copies must change together, or the handle would report a text other than the one drawn.
  const setValue = (next: string) => {
    latest.current = next;
    setText(next);
  };
  const change = (next: string) => {
    // Stored first, so that a caller who reads `value` within `onChangeText` gets the new text.
    setValue(next);
    onChangeText?.(next);
  };

  useImperativeHandle(ref, () => ({
    // A getter, so that each read returns the latest text and not the one from when the handle was
    // made.
    get value() {
      return latest.current;
    },
    setValue,
    focus: () => field.current?.focus(),
    // Asks the field itself; before it is mounted the answer is false.
    isFocused: () => field.current?.isFocused() ?? false,
  }));

  return (
    <View style={[styles.box, isFocused && styles.focused, containerStyle]}>
      <TextInput
        accessibilityLabel={rest.placeholder}
        placeholderTextColor={Colors.gray1}
        {...rest}
        ref={field}
        autoFocus={autoFocus}
        value={text}
        onChangeText={change}
        onFocus={(event) => {
          // `onFocus` and `onBlur` are taken out of `rest` so that the border can follow the focus
          // and the caller's handlers still run.
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.field, !text && styles.empty, inputContainerStyle, style]}
      />
      {text ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={spoken('clear')}
          hitSlop={10}
          onPress={() => change('')}
          style={styles.clear}
          testID="btn_clear_text"
        >
          <Icons.X />
        </TouchableOpacity>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  focused: { borderColor: Colors.mediumGreen },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: 0,
    fontSize: 16,
    fontFamily: FONTS.REGULAR,
    color: Colors.lightBlack,
    ...noOutline,
  },
  empty: { fontStyle: 'italic' },
  clear: { padding: 12, paddingLeft: 6 },
});
