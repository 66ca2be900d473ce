import { longListRow } from '@common/platform/longList';
import { Colors } from '@common/ui/colors';
import { CardBoundary } from '@common/ui/ErrorBoundary';
import { spoken } from '@common/ui/spoken';
import { type ComponentProps, useCallback } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { GeneralBookingCard } from '../cards/GeneralBookingCard';
import type { KeyView } from '../constants';
import { type BookingListState, identityOf } from '../state/slice';
import type { BookingCardRecord } from '../types';
import { usePaging } from './loading';

// The ready-made animated list would wrap every card in an animated view of its own.
const List = Animated.createAnimatedComponent(FlatList<BookingCardRecord>);

const ROW = longListRow(280);
// Some two points of the list's height: scrolling can stop a fraction of one short of the end.
const AT_THE_END = 0.004;

const Footer = ({ hasMore }: { hasMore: boolean }) =>
  hasMore ? (
    <ActivityIndicator
      size="large"
      color={Colors.forest}
      accessibilityLabel={spoken('loading')}
      style={styles.footer}
      testID="page_loading"
    />
  ) : (
    <View style={styles.gap} />
  );

export type CardListProps = Omit<ComponentProps<typeof List>, 'data' | 'renderItem'> & {
  held: BookingListState;
  keyView: KeyView;
  loadPage: (nextPage: string) => void;
  /** Where the content begins. */
  top: number;
};

/** Booking cards, page by page. */
export const CardList = ({ held, keyView, loadPage, top, ...list }: CardListProps) => {
  const onLoadMore = usePaging(held, loadPage);
  // With `strictMode`, this keeps a further page from drawing the earlier rows again.
  const renderItem = useCallback(
    ({ item }: { item: BookingCardRecord }) => (
      <View style={ROW}>
        <CardBoundary record={item}>
          <GeneralBookingCard item={item} keyView={keyView} />
        </CardBoundary>
      </View>
    ),
    [keyView],
  );
  return (
    <List
      strictMode
      data={held.list}
      renderItem={renderItem}
      keyExtractor={identityOf}
      initialNumToRender={5}
      // A card that left the window would lose its countdown and its payment's listener.
      windowSize={500}
      onEndReached={onLoadMore}
      onEndReachedThreshold={AT_THE_END}
      ListFooterComponent={<Footer hasMore={Boolean(held.nextPage)} />}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={[styles.content, { paddingTop: top }]}
      testID={`list_${keyView}`}
      {...list}
    />
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 10 },
  gap: { height: 10 },
  footer: { height: 72 },
});
