/*
 * Holds the search text and turns it into searches once typing pauses. Each edit restarts a timer;
 * when it runs out, the text either restores the recent list, only hides it, or starts the map
 * search and the saved location search side by side. The results go to the slice, while the text
 * and the spinner stay local.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useSelectedAddress } from './hooks';
import {
  autoCompleteAddress,
  emptySearchAddress,
  searchAddressInContact,
  setShouldShowRecentList,
} from './searchAddressSlice';

/**
 * Milliseconds without an edit before the text is acted on.
 */
const QUIET_TIME = 700;
/**
 * Three characters hide the recent list but send no request; the fourth starts the search.
 */
const SHORTEST_SEARCH = 4;

export const SearchInput = () => {
  const dispatch = useAppDispatch();
  const opening = useSelectedAddress()?.address;
  // Undefined means not edited yet, which differs from an empty string, the text after clearing.
  const [typed, setTyped] = useState<string>();
  const [isSearching, setSearching] = useState(false);
  // The function is passed as the initializer, so one tracker lasts for the life of the component.
  const [latest] = useState(createLatest);
  // Before any edit the opening address shows. After clearing, typed is '' and ?? keeps it, so the
  // opening address does not come back.
  const text = typed ?? opening ?? '';

  useEffect(() => {
    // The opening address alone starts no search.
    if (typed === undefined) return;
    const timer = setTimeout(async () => {
      if (!typed) return dispatch(emptySearchAddress());
      dispatch(setShouldShowRecentList(false));
      if (typed.length < SHORTEST_SEARCH) return;
      // Begun before the requests go out, so that a later search makes this one outdated.
      const isCurrent = latest.begin();
      setSearching(true);
      // Waits for both lists, so the spinner lasts as long as the slower one.
      await Promise.all([
        dispatch(autoCompleteAddress(typed)),
        dispatch(searchAddressInContact(typed)),
      ]);
      // An older search that ends late must not switch off the spinner of a newer one.
      if (isCurrent()) setSearching(false);
    }, QUIET_TIME);
    // Runs before the next edit's effect and on unmount, so only the last text of a burst is
    // searched. It stops the timer, not requests already sent.
    return () => clearTimeout(timer);
  }, [typed]);

  return (
    <View style={styles.box}>
      <View style={styles.side}>
        {typed === undefined && opening ? (
          <Icons.CirclePlus fill={Colors.warmGrey} />
        ) : (
          <Icons.Search fill={Colors.warmGreyTwo} />
        )}
      </View>
      <TextInput
        value={text}
        onChangeText={setTyped}
        placeholder={translate('searchAddress')}
        placeholderTextColor={Colors.warmGreyThree}
        accessibilityLabel={translate('searchAddress')}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
        testID="edt_search_address"
      />
      {text !== '' && isSearching && (
        <ActivityIndicator color={Colors.forest} style={styles.side} testID="searching" />
      )}
      {text !== '' && !isSearching && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={spoken('clear')}
          onPress={() => setTyped('')}
          style={styles.side}
          testID="btn_clear_text"
        >
          <Icons.X />
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    margin: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.whiteSeven,
  },
  side: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontSize: 15,
    fontFamily: FONTS.REGULAR,
    color: Colors.mainColorText,
    ...noOutline,
  },
});
