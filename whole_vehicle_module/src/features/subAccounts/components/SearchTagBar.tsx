/*
 * Draws the search field and the sort button above the tags. The typed text is kept here and shown
 * at once, but it is reported to the parent only when typing pauses, by way of a single timer.
 * Clearing the field skips that wait. While there is text in the field, sorting is disabled.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';

/**
 * In milliseconds, counted from the last keystroke.
 */
const SEARCH_DELAY = 300;

type SearchTagBarProps = {
  placeHolder: string;
  /** The order in force. */
  tagTitle: string;
  onSearchTag: (text: string) => void;
  onPressSort: () => void;
};

export const SearchTagBar = ({
  placeHolder,
  tagTitle,
  onSearchTag,
  onPressSort,
}: SearchTagBarProps) => {
  // Starts empty on each mount and is never set from outside, so the stored search key has to be
  // reset with the screen, or the field and the list would disagree.
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  // Kept in a ref because changing the timer should not cause a render, and because each render
  // has to see the same timer.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A search still waiting when the bar unmounts is dropped, so it can't write an old text into
  // the store after the screen has reset it.
  useEffect(() => () => clearTimeout(timer.current), []);
  // Follows the field and not the reported search, so the button reacts to the first character
  // without the delay.
  const isSearching = text !== '';

  // Each keystroke replaces the timer of the one before: typing 'a' and then 'ab' 100 ms later
  // reports only 'ab', 400 ms after the start.
  const type = (typed: string) => {
    setText(typed);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onSearchTag(typed), SEARCH_DELAY);
  };
  const clear = () => {
    setText('');
    // Without this, a text typed just before would be reported after the empty one, filtering the
    // list under an empty field.
    clearTimeout(timer.current);
    onSearchTag('');
  };

  return (
    <View style={styles.bar}>
      <View style={[styles.box, styles.search, isFocused && styles.focused]}>
        <TextInput
          accessibilityLabel={placeHolder}
          autoCorrect={false}
          value={text}
          placeholder={placeHolder}
          placeholderTextColor={Colors.gray1}
          onChangeText={type}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.input, !isSearching && styles.italic]}
        />
        {isSearching && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={spoken('clear')}
            hitSlop={10}
            onPress={clear}
          >
            <Icons.X />
          </TouchableOpacity>
        )}
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${translate('sortTagsBy')} ${tagTitle}`}
        disabled={isSearching}
        onPress={onPressSort}
        style={[styles.box, styles.sort, isSearching && styles.disabled]}
        testID="btn_sort_tags"
      >
        <NormalText size={16} numberOfLines={1} style={styles.title}>
          {tagTitle}
        </NormalText>
        <Icons.IndentDownIcon color={isSearching ? Colors.gray1 : Colors.grass} />
      </TouchableOpacity>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 10, padding: 10 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 40,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 6,
  },
  search: { flex: 1 },
  focused: { borderColor: Colors.grass },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
    color: Colors.lightBlack,
    fontFamily: FONTS.REGULAR,
    fontSize: 16,
    ...noOutline,
  },
  italic: { fontFamily: FONTS.ITALIC },
  sort: { minWidth: '35%', maxWidth: '55%' },
  disabled: { backgroundColor: Colors.greyThree },
  title: { flexGrow: 1, flexShrink: 1 },
});
