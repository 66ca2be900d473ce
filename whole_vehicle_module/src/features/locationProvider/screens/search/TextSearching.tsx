/*
 * Lays out the text search panel and holds what its parts share: the current text, in a ref, and a
 * flag for the recent list, in state. The search box switches the flag through two callbacks, and
 * the result list reads both.
 */
import { useAppDispatch } from '@common/state/store';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setEmptyPlaces } from '../../locationProviderSlice';
import { Options } from './Options';
import { SearchBox } from './SearchBox';
import { SearchResultList } from './SearchResultList';

/** Places by their text: the box, quick options, and what was found or used before. */
export const TextSearching = () => {
  const dispatch = useAppDispatch();
  // A ref, so that changing the text doesn't render the panel again.
  const currentTextRef = useRef('');
  const [isRecentlyListShown, setRecentlyListShown] = useState(true);
  useEffect(() => {
    // Runs on mount too, as the flag starts as true.
    if (isRecentlyListShown) dispatch(setEmptyPlaces(false));
  }, [isRecentlyListShown]);

  return (
    <View style={styles.panel}>
      <SearchBox
        currentTextRef={currentTextRef}
        showRecentlyList={() => setRecentlyListShown(true)}
        hideRecentlyList={() => setRecentlyListShown(false)}
      />
      <Options />
      <SearchResultList currentTextRef={currentTextRef} isRecent={isRecentlyListShown} />
    </View>
  );
};

const styles = StyleSheet.create({ panel: { flex: 1 } });
