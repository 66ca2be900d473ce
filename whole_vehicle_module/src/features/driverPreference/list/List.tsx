/*
 * Loads the drivers on offer and shows them in sections, with more pages fetched as the user
 * scrolls. Mounting checks the network, requests a new list and then loads the explanation that
 * the rows of busy drivers need; unmounting clears the preference state in the store. The rows
 * share one assign handler, and all of them read what the store holds, so a reload started
 * elsewhere shows up here too.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { fetchPreferenceDriver } from '@vehicle/features/createBooking/drivers/driverOperations';
import { fetchFavoriteDriverAmount } from '@vehicle/features/createBooking/drivers/favoriteDrivers';
import { clearDriverPreference } from '@vehicle/features/createBooking/state/createBookingSlice';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import type { DriverSection } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { useEffect, useState } from 'react';
import { ActivityIndicator, SectionList, StyleSheet } from 'react-native';
import { loadExplanation } from '../explanations';
import type { DriverListType } from '../routes';
import { DriverRow } from './DriverRow';
import { EmptyList } from './EmptyList';
import { RecientDriver } from './RecentDrivers';
import { useAssignDriver } from './useAssignDriver';

/**
 * The end of the list can be reached again while a page is still on its way, and the flag drops
 * those extra calls. It is read from the store at the moment of the dispatch, so it cannot be left
 * over from an earlier render.
 */
const loadMore: AppThunk = (dispatch, getState) => {
  const isLoading = getState().vehicle.createBooking.requests.drivers;
  if (!isLoading) dispatch(fetchPreferenceDriver({ flow: 'loadMore' }));
};

/**
 * The title of a section is a translation key, not a text to show as it is.
 */
const renderHeader = ({ section }: { section: DriverSection }) =>
  section.hideHeader ? null : (
    <NormalText medium size={14} accessibilityRole="header" style={styles.header}>
      {translate(section.title)}
    </NormalText>
  );

/**
 * The size is also the name of a style: large fills the space and small only adds a margin.
 * Renaming either style would leave the spinner without it.
 */
const Spinner = ({ size }: { size: 'small' | 'large' }) => (
  <ActivityIndicator
    size={size}
    color={Colors.grassThree}
    accessibilityLabel={spoken('loading')}
    style={styles[size]}
  />
);

export const List = ({ type }: { type?: DriverListType }) => {
  const dispatch = useAppDispatch();
  const { data, pagination, isRefreshing } = useVehicleSelector(
    ({ createBooking }) => createBooking.preferenceDriver,
  );
  const [explanation, setExplanation] = useState<ServerPopup>();
  const assign = useAssignDriver(type);

  useEffect(() => {
    let isOpen = true;
    async function start() {
      // Passes itself on as the step to retry, so a retry repeats the whole sequence, the check
      // included.
      const { isLostConnection } = await checkNetworkToShowPopup(start);
      // The screen may have closed during the check. Fetching now would fill the state that the
      // cleanup has just cleared.
      if (isLostConnection || !isOpen) return;
      dispatch(fetchPreferenceDriver({ flow: 'new' }));
      // The list request above is not awaited, so the two loads run side by side. Until this one
      // ends, the rows get an undefined explanation.
      setExplanation(await dispatch(loadExplanation('freeTimes')));
    }
    start();
    return () => {
      isOpen = false;
      dispatch(clearDriverPreference());
    };
  }, []);

  // Also runs on mount, hence the guard. The flag has to fall back to false before another refresh
  // can start here, as only a change of value runs the effect again.
  useEffect(() => {
    if (!isRefreshing) return;
    dispatch(fetchFavoriteDriverAmount());
    dispatch(fetchPreferenceDriver({ flow: 'new' }));
  }, [isRefreshing]);

  // Missing data means not loaded yet. An empty array passes on to the list, which then shows
  // EmptyList.
  if (!data) return <Spinner size="large" />;
  // The length compared with 2 below counts sections, not drivers. The next page is asked for once
  // the end is within 0.6 of the visible height.
  return (
    <>
      <SectionList
        sections={data}
        extraData={explanation}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <DriverRow driver={item} onAssign={assign} explanation={explanation} />
        )}
        renderSectionHeader={renderHeader}
        ListEmptyComponent={<EmptyList type={type} />}
        ListFooterComponent={pagination?.next_page ? <Spinner size="small" /> : undefined}
        onEndReached={() => dispatch(loadMore)}
        onEndReachedThreshold={0.6}
        keyboardShouldPersistTaps="handled"
        style={styles.large}
        testID="rcv_drivers"
      />
      {data.length === 2 && <RecientDriver />}
    </>
  );
};

const styles = StyleSheet.create({
  large: { flex: 1 },
  small: { margin: 15 },
  header: { paddingVertical: 8, paddingHorizontal: 15, backgroundColor: Colors.greyThree },
});
