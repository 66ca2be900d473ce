/*
 * Shows the search field and the sort button above the sub-account tags. What is typed stays in
 * the component and goes to the slice after a pause, where the loaded tags are filtered without a
 * request. The sort order lives in the slice and is chosen in a layer; when it changes, the tags
 * are loaded again.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { lineLimit } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { openLayer } from '@general/core/appSlice';
import { LAYER_NAME } from '@general/core/layers';
import { myBookingsTranslate } from '@general/translate';
import { ClearableTextInput } from '@general/ui/ClearableTextInput';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getSubAccounts } from '../state/operations';
import { useMyBookings } from '../state/selectors';
import { onSearchTag, resetSortTag } from '../state/slice';

const TYPING_PAUSE = 300;

export const SearchTagBar = () => {
  const dispatch = useAppDispatch();
  const sort = useMyBookings((state) => state.selectedSortTag);
  // Undefined until something is typed, whereas an emptied field gives '', which has to be sent to
  // end the search.
  const [key, setKey] = useState<string>();

  // Runs on opening and after each new sort order; `sort` is listed only to trigger it.
  useEffect(() => {
    dispatch(getSubAccounts());
  }, [dispatch, sort]);
  // The next opening starts with the default order again. `void` is there because a cleanup should
  // return nothing.
  useEffect(() => () => void dispatch(resetSortTag()), [dispatch]);

  useEffect(() => {
    if (key === undefined) return;
    // Each keystroke cancels the timer before it, so "s" and "h" typed 100 ms apart give one
    // search, 300 ms after the "h".
    const timer = setTimeout(() => dispatch(onSearchTag({ key })), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [dispatch, key]);

  const openSort = () => {
    Keyboard.dismiss();
    dispatch(
      openLayer({
        name: LAYER_NAME.SORT_SUB_ACCOUNT_TAG,
        modalProps: { backDropColor: 'rgba(0,0,0, 0.8)' },
      }),
    );
  };

  // Sorting is off while a key is typed: the search result is filtered once from the loaded tags,
  // and a newly sorted list would not reach it.
  return (
    <View style={styles.row}>
      <ClearableTextInput
        autoFocus={false}
        autoCorrect={false}
        placeholder={myBookingsTranslate('search')}
        onChangeText={setKey}
        containerStyle={styles.field}
        testID="input_search_tag"
      />
      <Touchable
        disabled={Boolean(key)}
        accessibilityHint={myBookingsTranslate('sortTagsBy')}
        onPress={openSort}
        style={[styles.sort, key ? styles.disabled : null]}
        testID="btn_sort_tags"
      >
        <Text
          size={14}
          numberOfLines={lineLimit(1)}
          color={key ? Colors.warmGrey : Colors.lightBlack}
          style={styles.field}
        >
          {myBookingsTranslate(sort.title)}
        </Text>
        <Icons.ChevronDown />
      </Touchable>
    </View>
  );
};

/**
 * `field` also stretches the title inside the sort button, which pushes the arrow to the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, padding: 10, backgroundColor: Colors.whiteSix },
  field: { flex: 1 },
  sort: {
    width: '35%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  disabled: { backgroundColor: Colors.grayTwo },
});
