/*
 * Holds the text being typed and hands it to onSearch on submit or when the field loses focus. The
 * last text handed over is remembered, so that the two events don't search twice. Once the slice
 * reports that no search is on, the field is emptied.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { translate } from '@general/translate';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useIsSearching } from '../hooks';

/** Finds a driver by his referral code, when the typing ends. */
export const SearchBar = ({ onSearch }: { onSearch: (code: string) => void }) => {
  const isSearching = useIsSearching();
  const [text, setText] = useState('');
  const searched = useRef('');

  // Runs on mount and when isSearching changes. The remembered code is cleared with the text, so
  // the same code can be searched for again later.
  useEffect(() => {
    if (isSearching) return;
    searched.current = '';
    setText('');
  }, [isSearching]);

  // Submitting usually blurs the field as well, so this runs twice. With AB12 typed, the first
  // call stores and sends it, and the second finds it unchanged and stops. A blur of an untouched
  // field sends nothing either.
  const search = () => {
    if (text === searched.current) return;
    searched.current = text;
    onSearch(text);
  };

  const placeholder = translate('addFavoriteUsingRefCode');
  return (
    <View style={styles.bar}>
      <View style={styles.box}>
        <Icons.Search fill={Colors.dimGray} />
        <TextInput
          value={text}
          onChangeText={setText}
          onSubmitEditing={search}
          onBlur={search}
          selectTextOnFocus
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={Colors.warmGreyTwo}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          returnKeyLabel={translate('search')}
          allowFontScaling={false}
          style={[styles.input, !text && styles.empty]}
          testID="edt_referral_code"
        />
      </View>
    </View>
  );
};

/**
 * The empty style comes after input in the array, so the placeholder is set in 14 italic in place
 * of 15 regular.
 */
const styles = StyleSheet.create({
  bar: { padding: 12, borderTopWidth: 1, borderTopColor: Colors.grayBorder },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 10,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 8,
    fontSize: 15,
    fontFamily: FONTS.REGULAR,
    color: Colors.text,
    ...noOutline,
  },
  empty: { fontSize: 14, fontFamily: FONTS.ITALIC },
});
