/*
 * Shows a list in a sheet from the bottom and narrows it by the typed text. Items are first turned
 * into pairs of key and text, then filtered, and the chosen pair goes to the caller. Visibility
 * belongs to the caller: the sheet can only ask to be closed, while search and scroll position are
 * its own and start afresh once it is hidden.
 */
import { FONTS } from '@common/ui/fonts';
import { Modal } from '@common/ui/Modal';
import { responsiveHeight, SCREEN_HEIGHT } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { useState } from 'react';
import { FlatList, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { useDebounce } from '../core/useDebounce';
import { MaritimeColors } from './colors';

const SEARCH_MS = 100;

type ListModalProps<Item> = {
  visible: boolean;
  label?: string;
  data: readonly Item[];
  setVisibility: (visible: false) => void;
  onSelectItem: (choice: { key: unknown; value: string }) => void;
  /** The fields that hold an item's key and its text. Without one, the item itself is that. */
  schema?: { key?: keyof Item; value?: keyof Item };
};

/** A searchable list in a sheet. */
export const ListModal = <Item,>({
  visible,
  label,
  data,
  setVisibility,
  onSelectItem,
  schema,
}: ListModalProps<Item>) => {
  const [search, setSearch] = useState('');
  const [scrollOffset, setScrollOffset] = useState(0);
  // Setting state while rendering makes React render again at once. The conditions end this after
  // one round, as the values are then empty and 0.
  if (!visible && search) setSearch('');
  if (!visible && scrollOffset) setScrollOffset(0);

  // New data shows whole, until the search is changed again.
  const [searchedData, setSearchedData] = useState(data);
  const settled = useDebounce(search, SEARCH_MS);
  // An emptied search shows the full list at once, without the 100 ms wait. Otherwise the delayed
  // text counts, in lower case. Arrays are compared by identity, so a caller that passes a new
  // array switches the filter off until the next keystroke.
  const wanted = search && searchedData === data ? settled.toLowerCase() : '';

  // A missing text becomes `''`, so that item shows only while nothing is searched; a 0 stays '0'.
  // Every text includes the empty string, so an empty search keeps all items.
  const choices = data
    .map((item) => ({
      key: schema?.key ? item[schema.key] : item,
      value: String((schema?.value ? item[schema.value] : item) ?? ''),
    }))
    .filter(({ value }) => value.toLowerCase().includes(wanted));
  const close = () => setVisibility(false);

  return (
    <Modal
      isVisible={visible}
      style={styles.modal}
      swipeDirection="down"
      propagateSwipe
      scrollOffset={scrollOffset}
      scrollOffsetMax={responsiveHeight(64)}
      onSwipeComplete={close}
      onBackdropPress={close}
      onBackButtonPress={close}
    >
      <View style={styles.sheet}>
        <Text bold size={18} accessibilityRole="header" style={styles.title}>
          {label}
        </Text>
        <TextInput
          accessibilityLabel="Search"
          placeholder="Search"
          placeholderTextColor={MaritimeColors.warmGrey}
          autoCorrect={false}
          value={search}
          onChangeText={(text) => {
            // Ties the search to the list it was typed for.
            setSearch(text);
            setSearchedData(data);
          }}
          style={styles.search}
        />
        <FlatList
          data={choices}
          keyExtractor={(_, index) => String(index)}
          keyboardShouldPersistTaps="handled"
          onScroll={({ nativeEvent }) => setScrollOffset(nativeEvent.contentOffset.y)}
          renderItem={({ item }) => (
            <TouchableOpacity
              accessibilityRole="button"
              onPress={() => {
                // The caller learns of the choice before it is asked to hide the sheet.
                onSelectItem(item);
                close();
              }}
              style={styles.row}
            >
              <Text size={16}>{item.value}</Text>
            </TouchableOpacity>
          )}
        />
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  modal: { margin: 0, justifyContent: 'flex-end' },
  sheet: {
    height: SCREEN_HEIGHT * 0.6,
    paddingHorizontal: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: MaritimeColors.white,
  },
  title: { paddingVertical: 16, textAlign: 'center' },
  search: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteTwo,
    color: MaritimeColors.black,
    fontFamily: FONTS.REGULAR,
    fontSize: 16,
  },
  row: { paddingVertical: 14, borderBottomWidth: 1, borderColor: MaritimeColors.silverOne },
});
