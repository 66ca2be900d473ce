/*
 * Holds the search field above the drivers and decides when a request goes out. Typing alone sends
 * nothing; submitting sends the code through the login gate to the search. A ref remembers that a
 * search was submitted, so that emptying the field fetches the whole list only when a search may
 * have replaced it.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import {
  fetchPreferenceDriver,
  searchAssignDriver,
} from '@vehicle/features/createBooking/drivers/driverOperations';
import { checkUserIsLogin } from '@vehicle/features/createBooking/steps/loginGate';
import { translate } from '@vehicle/translate';
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';

/** Finds a driver by his referral code. Emptied after a search, it brings the whole list back. */
export const SearchInput = () => {
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  // A ref is enough, since nothing drawn depends on it and changing it needs no render.
  const hasSearched = useRef(false);

  // Serves both typing and the clear button. Typing a code and deleting it sends nothing;
  // submitting it first and then deleting it fetches the list once, as the flag is lowered before
  // the request.
  const change = (typed: string) => {
    setText(typed);
    if (typed || !hasSearched.current) return;
    hasSearched.current = false;
    dispatch(fetchPreferenceDriver({ flow: 'new' }));
  };
  const search = () => {
    // The code is sent without outer spaces and in lower case, so " AB12 " goes out as "ab12".
    // Spaces alone count as no code and leave the list as it is.
    const code = text.trim().toLowerCase();
    if (!code) return;
    // Raised before the login gate answers, so emptying the field brings the list back even if the
    // search is still held there.
    hasSearched.current = true;
    dispatch(checkUserIsLogin(() => dispatch(searchAssignDriver(code))));
  };

  // The placeholder is also the spoken label, which stays when typing has replaced the placeholder
  // on screen.
  const placeholder = translate('findDriverByReferralCode');
  return (
    <View style={styles.box}>
      <Icons.Search fill={Colors.dimGray} />
      <TextInput
        value={text}
        onChangeText={change}
        onSubmitEditing={search}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={Colors.warmGreyTwo}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        allowFontScaling={false}
        style={[styles.input, { fontFamily: text ? FONTS.REGULAR : FONTS.ITALIC }]}
        testID="edt_search"
      />
      {text ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={spoken('clear')}
          onPress={() => change('')}
          style={styles.clear}
          testID="btn_clear_search"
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
    margin: 15,
    paddingLeft: 12,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 10,
    fontSize: 15,
    color: Colors.text,
    ...noOutline,
  },
  clear: { padding: 16 },
});
