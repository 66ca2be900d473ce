/*
 * Shows either the recently used places or the current suggestions in a single list, as isRecent
 * tells. Each entry becomes an AutocompleteItem, and SearchHelps always closes the list as its
 * footer. The places come from the two contexts, so this component only chooses between them and
 * remembers whether the recent ones are expanded.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { TextButton } from '@vehicle/ui/PlainButtons';
import { type RefObject, useState } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { useLocationProviderValues } from '../../LocationContext';
import type { PickedLocation } from '../../types';
import { WaitingRow } from '../Waiting';
import { AutocompleteItem } from './AutocompleteItem';
import { SearchHelps } from './SearchHelps';
import { useTextSearchingValues } from './TextSearchingProvider';

/**
 * Number of recent places shown before the customer asks for more.
 */
const FIRST_SHOWN = 4;

/**
 * Uses the first id that is there, or else the address. The index keeps duplicates apart: a place
 * "p1" at positions 0 and 2 gets the keys "p1-0" and "p1-2".
 */
const keyOf = ({ recentId, placeId, contactId, address }: PickedLocation, index: number) =>
  `${recentId ?? placeId ?? contactId ?? address}-${index}`;

/**
 * An empty list alone doesn't mean that nothing was found, as it is also empty before a search.
 * The message waits for the flag in the store.
 */
const ListEmptyComponent = () => {
  const isTold = useAppSelector(({ vehicle }) => vehicle.locationProvider.showEmptyPlaces);
  if (!isTold) return null;
  return (
    <NormalText size={14} color={Colors.lightBlack} style={styles.nothing} testID="txt_no_results">
      {translate('textNoResults')}
    </NormalText>
  );
};

type SearchResultListProps = {
  currentTextRef: RefObject<string>;
  /** Places that were used before, in place of suggestions. */
  isRecent: boolean;
};

export const SearchResultList = ({ currentTextRef, isRecent }: SearchResultListProps) => {
  const { recentlyList, isRecentlyListAwaited } = useLocationProviderValues();
  const { autocompletes } = useTextSearchingValues();
  // Nothing sets this back, so the recent places stay expanded for as long as the list is mounted,
  // also after a turn to suggestions and back.
  const [isExpanded, setExpanded] = useState(false);
  // With 6 recent places 4 are shown, and since 6 > 4 the footer has its button. Once expanded
  // both lengths are 6 and it disappears; with 4 or fewer it never shows.
  const recent = isExpanded ? recentlyList : recentlyList.slice(0, FIRST_SHOWN);

  // An empty list has three cases: recent places still loading show the waiting row, none at all
  // show nothing, and suggestions leave it to ListEmptyComponent. Handled taps persist, so an
  // entry can be picked while the keyboard is up.
  return (
    <FlatList
      data={isRecent ? recent : autocompletes}
      keyExtractor={keyOf}
      renderItem={({ item }) => <AutocompleteItem entry={item} />}
      keyboardShouldPersistTaps="handled"
      onTouchStart={Keyboard.dismiss}
      style={styles.list}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        isRecent ? (
          <NormalText size={14} color={Colors.lightBlack} style={styles.heading}>
            {translate('recentlyUsedPlace')}
          </NormalText>
        ) : undefined
      }
      ListEmptyComponent={
        isRecent ? isRecentlyListAwaited ? <WaitingRow /> : undefined : ListEmptyComponent
      }
      ListFooterComponentStyle={styles.footer}
      ListFooterComponent={
        <>
          {isRecent && recentlyList.length > recent.length && (
            <View style={styles.more}>
              <TextButton
                text={translate('showMore')}
                textStyle={styles.moreText}
                buttonStyle={styles.moreButton}
                activeOpacity={0.5}
                onPress={() => setExpanded(true)}
                testID="btn_show_more"
              />
            </View>
          )}
          <SearchHelps
            canShowMore={!isRecent && autocompletes.length > 0}
            currentTextRef={currentTextRef}
          />
        </>
      }
      testID="location_results"
    />
  );
};

/**
 * Content and footer both grow, which hands the free height under a short list on to SearchHelps;
 * without either one its background would end early.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  heading: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: Colors.greyThree },
  nothing: { padding: 12 },
  footer: { flexGrow: 1 },
  more: { alignItems: 'flex-start' },
  moreButton: { minHeight: 44, paddingHorizontal: 12 },
  moreText: { color: Colors.grassFive },
});
