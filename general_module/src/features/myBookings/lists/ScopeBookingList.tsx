/*
 * Loads the bookings of one scope and shows a failure page, a loading page or the cards. Loading
 * starts on mount, on a new filter and when the held list has been emptied; a pull or the retry
 * button goes through onRefresh instead. The upcoming scope also depends on the inbound bookings,
 * which are fetched beside its own, and it waits for both before it draws cards. Results arrive
 * through the store, not as return values of the dispatches.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { ListLoading } from '@general/ui/ListLoading';
import { memo, useEffect, useEffectEvent } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { type KeyView, SCOPE, type Scope } from '../constants';
import { getInboundBookings, getMyBookings, getSubAccounts } from '../state/operations';
import { useMyBookings } from '../state/selectors';
import { CardList, type CardListProps } from './CardList';
import { EmptyComponent } from './EmptyComponent';
import { FailedPage } from './FailedPage';
import { FullListLoading } from './FullListLoading';
import { ListHeader } from './ListHeader';
import { useReloadWhenCleared } from './loading';
import { HEADER_EXPANDED_HEIGHT } from './sizes';

type ScopeBookingListProps = {
  scope: Scope;
  keyView: KeyView;
  handleScroll?: CardListProps['onScroll'];
  onMomentumScrollEnd?: CardListProps['onMomentumScrollEnd'];
};

/**
 * Kept outside the component so that the list gets the same object on each render.
 */
const INSETS = { top: HEADER_EXPANDED_HEIGHT };

/** The page of one tab. */
export const ScopeBookingList = memo(
  ({ scope, keyView, handleScroll, onMomentumScrollEnd }: ScopeBookingListProps) => {
    const dispatch = useAppDispatch();
    const isUpcoming = scope === SCOPE.UP_COMING;
    const held = useMyBookings(({ bookings }) => bookings[scope]);
    const filter = useMyBookings((state) => state.filter);
    // Reduces the inbound state to one word. Other scopes are ready at once, and a list already
    // held counts as ready even if a later request has failed, so a failed pull doesn't take the
    // cards away.
    const inbound = useMyBookings(
      ({
        bookings: {
          upcoming_inbound: { list, failed },
        },
      }) => {
        if (!isUpcoming || list) return 'ready';
        return failed ? 'failed' : 'loading';
      },
    );

    // Used for loads that the customer didn't pull for, so it leaves out scrollDownToRefresh and
    // the sub-accounts.
    const fetchBookings = () => {
      dispatch(getMyBookings({ scope, loading: true, refreshing: true }));
      if (isUpcoming) dispatch(getInboundBookings({ loading: true, isRefresh: true }));
    };
    const load = useEffectEvent(fetchBookings);
    // The filter is the only dependency: the effect event sees the latest scope and dispatch
    // without making the effect run again.
    useEffect(() => load(), [filter]);
    // No list, no request under way and no failure together mean that the list was emptied.
    // Without the check on failed, a failed load would count as emptied too and be repeated
    // without being asked for.
    useReloadWhenCleared(!held.list && !held.requestId && !held.failed, fetchBookings);

    // Also serves the retry button, so trying again asks for the sub-accounts and, in the upcoming
    // scope, the inbound bookings too.
    const onRefresh = () => {
      dispatch(getSubAccounts());
      const pull = { scrollDownToRefresh: true };
      dispatch(getMyBookings({ scope, refreshing: true, ...pull }));
      if (isUpcoming) dispatch(getInboundBookings({ isRefresh: true, ...pull }));
    };

    // Comes before the loading check, because after a failure the list is missing as well and the
    // page would go on loading for ever. A failure with a list still in hand passes through to the
    // cards.
    if (inbound === 'failed' || (!held.list && held.failed))
      return <FailedPage onRetry={onRefresh} />;
    if (!held.list || inbound === 'loading') return <ListLoading />;
    return (
      <View style={[styles.page, (filter || held.list.length > 0) && styles.grey]}>
        <CardList
          held={held}
          keyView={keyView}
          top={HEADER_EXPANDED_HEIGHT}
          loadPage={(nextPage) => dispatch(getMyBookings({ scope, loading: true, nextPage }))}
          ListHeaderComponent={<ListHeader scope={scope} keyView={keyView} />}
          ListEmptyComponent={<EmptyComponent keyView={keyView} />}
          refreshControl={
            <RefreshControl
              refreshing={held.refreshing}
              onRefresh={onRefresh}
              progressViewOffset={HEADER_EXPANDED_HEIGHT}
            />
          }
          scrollIndicatorInsets={INSETS}
          overScrollMode="never"
          alwaysBounceVertical={false}
          scrollEventThrottle={16}
          onScroll={handleScroll}
          onMomentumScrollEnd={onMomentumScrollEnd}
        />
        <FullListLoading keyView={keyView} />
      </View>
    );
  },
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  grey: { backgroundColor: Colors.whiteSix },
});
