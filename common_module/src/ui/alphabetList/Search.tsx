/*
 * A search field that shows each keystroke at once and passes the text on to `onSearch` through a
 * throttle. Typing and the clear button both go through `type`, so the shown and the reported text
 * come from one call. Focus and text together drive `setEnableSlidebar`: it gets false on focus,
 * and on blur it gets true only if the field is empty.
 */
import { Icons } from '@common/icons/Icons';
import { throttle } from '@common/utils/throttle';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../colors';
import { DoneBar } from '../DoneBar';
import { FONTS } from '../fonts';
import { noOutline } from '../Input';
import { Dimension } from '../sizes';
import { spoken } from '../spoken';
import { fontSize } from '../theme';

type SearchProps = {
  defaultValue?: string;
  placeholder?: string;
  /** The function of the first drawing is used for the field's whole life. */
  onSearch: (text: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
  setEnableSlidebar: (isEnabled: boolean) => void;
};

const SEARCH_INTERVAL = 600;
/**
 * Ties the text field to its `DoneBar`: both must carry the same id.
 */
const DONE_BAR = 'nativeAccessory';

export const Search = ({
  defaultValue = '',
  placeholder,
  onSearch,
  containerStyle,
  style,
  setEnableSlidebar,
}: SearchProps) => {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [text, setText] = useState(defaultValue);
  // The lazy initialiser builds the throttle once. One built on every draw would know nothing of
  // the calls before it, and each keystroke causes a draw.
  const [report] = useState(() => throttle(onSearch, SEARCH_INTERVAL));
  // A report still waiting when the field unmounts is dropped, so `onSearch` is not called for a
  // field that is gone.
  useEffect(() => () => report.cancel(), [report]);

  // A keyboard can be hidden while the field keeps its focus, as with Android's back button.
  // Blurring it here makes `onBlur` run, which decides about the slidebar.
  const onKeyboardHidden = useEffectEvent(() => {
    if (input.current?.isFocused()) input.current.blur();
  });
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => onKeyboardHidden());
    return () => subscription.remove();
  }, []);

  const type = (next: string) => {
    setText(next);
    report(next);
  };

  return (
    <View style={[styles.box, containerStyle]}>
      <TextInput
        ref={input}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={Colors.warmGreyThree}
        accessibilityLabel={placeholder}
        accessibilityRole="search"
        autoCorrect={false}
        inputAccessoryViewID={DONE_BAR}
        onChangeText={type}
        onFocus={() => setEnableSlidebar(false)}
        onBlur={() => setEnableSlidebar(text === '')}
        returnKeyType="search"
        style={[styles.input, text === '' && styles.empty, style]}
        testID="alphabet_search"
      />
      {text === '' ? (
        <Pressable
          accessible={false}
          focusable={false}
          onPress={() => input.current?.focus()}
          style={styles.button}
        >
          <Icons.Search />
        </Pressable>
      ) : (
        <Pressable
          accessibilityLabel={spoken('clear')}
          accessibilityRole="button"
          onPress={() => {
            type('');
            // A focused field is left to its later `onBlur`, which then finds the text empty. A
            // field that has already lost focus gets no further blur, so the slidebar is enabled
            // here.
            if (!input.current?.isFocused()) setEnableSlidebar(true);
          }}
          style={styles.button}
          testID="alphabet_search_clear"
        >
          <Icons.X width={10} height={10} backgroundColor={Colors.dimGray} fill={Colors.gray1} />
        </Pressable>
      )}
      <DoneBar id={DONE_BAR} />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    margin: Dimension.D3,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: Dimension.D2,
    paddingLeft: Dimension.D3,
    fontFamily: FONTS.REGULAR,
    fontSize: fontSize.size.h6,
    color: Colors.lightBlack,
    ...noOutline,
  },
  empty: { fontFamily: FONTS.ITALIC },
  button: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
