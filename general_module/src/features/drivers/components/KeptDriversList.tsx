/*
 * Runs one kept list from loading to removal. A row's own button picks that single driver and
 * opens the dialog; a long press starts selection mode, where drivers are ticked first and the bar
 * opens the same dialog. Both ways fill selectedDrivers in the slice, and confirming hands them to
 * the removal. In the favourites tab a search puts its results in the same list, and the rows'
 * buttons then add instead of remove.
 */
import { useAppDispatch } from '@common/state/store';
import { DialogV1 } from '@common/ui/DialogV1';
import { isSameId } from '@common/utils/isSameId';
import { translate } from '@general/translate';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetSelectedDriver, selectDriver, toggleSelection } from '../driverSlice';
import { useDriverList, useIsSearching } from '../hooks';
import { favour, LOADS, removeBannedDrivers, removeFavoriteDrivers } from '../operations';
import { type KeptList, PREFERENCE_VIEW, type PreferenceDriver } from '../types';
import { ActionButtons } from './ActionButtons';
import { DriverItem } from './DriverItem';
import { DriverList, ScreenLoading } from './DriverList';
import { BanPopupIcon, BrokenHeartIcon } from './LocalIcons';
import { SearchBar } from './SearchBar';

const KINDS = {
  favorites: {
    view: PREFERENCE_VIEW.FAVORITE,
    remove: removeFavoriteDrivers,
    question: 'removeFromFavorites',
    icon: <BrokenHeartIcon />,
  },
  banned: {
    view: PREFERENCE_VIEW.BANNED,
    remove: removeBannedDrivers,
    question: 'removeFromBanned',
    icon: <BanPopupIcon />,
  },
} as const;

/** One tab: the favourites, which also show what a search has found, or the banned drivers. */
const KeptDriversList = ({ type }: { type: KeptList }) => {
  const dispatch = useAppDispatch();
  const { view, remove, question, icon } = KINDS[type];
  const { list, isSelection, selectedDrivers } = useDriverList(type);
  // The hook stands before the type check, so it is called on every render; the other way round,
  // && could skip it.
  const isSearching = useIsSearching() && type === 'favorites';
  const [isAsking, setAsking] = useState(false);
  // Holds the last code searched for, so that a retry after a failed search can repeat it. As a
  // ref it changes without a render.
  const code = useRef('');

  useEffect(() => {
    dispatch(LOADS[type]({ loading: true }));
  }, [dispatch, type]);

  const search = (referral_code: string) => {
    code.current = referral_code;
    dispatch(LOADS[type]({ referral_code, loading: true }));
  };
  const setSelecting = (isOn: boolean) => dispatch(toggleSelection({ type, isSelection: isOn }));
  // A dispatched thunk resolves even when it fails, so the outcome is read from meta. After a
  // failed refresh the old rows are still there, and so are the ticks; after a good one selection
  // mode ends.
  const refresh = async () => {
    const { meta } = await dispatch(LOADS[type]({ refreshing: true }));
    if (meta.requestStatus === 'fulfilled') setSelecting(false);
  };
  const select = (driver: PreferenceDriver) => dispatch(selectDriver({ type, driver }));
  const askAbout = (driver: PreferenceDriver) => {
    // A double tap would take him out of the selection again.
    dispatch(resetSelectedDriver({ type }));
    select(driver);
    setAsking(true);
  };
  // Outside selection mode the one driver picked by askAbout is dropped again. In selection mode
  // the ticks stay, so cancelling the dialog doesn't undo them.
  const close = () => {
    if (!isSelection) dispatch(resetSelectedDriver({ type }));
    setAsking(false);
  };
  // close may empty the selection in the store, but selectedDrivers is still this render's array.
  // With driver A picked by his button, the store holds none after close, and remove still gets A.
  // An empty selection sends nothing.
  const confirm = () => {
    close();
    if (selectedDrivers.length) dispatch(remove(selectedDrivers));
  };

  // Pulling is switched off during a search. Once the list is empty, the bar with the remove
  // button goes even if selection mode is on, and the favourites tab has its search field back.
  return (
    <View style={styles.tab}>
      <DriverList
        name={type}
        emptyText={translate(isSearching ? 'noResultFound' : 'noDriverInYourList')}
        onRefresh={isSearching ? undefined : refresh}
        onRetry={() => search(isSearching ? code.current : '')}
        renderItem={({ item }) => (
          <DriverItem
            data={item}
            type={isSearching ? PREFERENCE_VIEW.ON_SEARCH : view}
            isSelectionMode={isSelection}
            isSelected={selectedDrivers.some(({ id }) => isSameId(id, item.id))}
            onActionPress={isSearching ? (driver) => dispatch(favour(driver)) : askAbout}
            onItemLongPress={() => setSelecting(true)}
            onSelectItem={select}
          />
        )}
      />
      {isSelection && list.length > 0 ? (
        <ActionButtons
          type={view}
          disabled={selectedDrivers.length === 0}
          onSubmit={() => setAsking(true)}
          onCancel={() => setSelecting(false)}
        />
      ) : (
        type === 'favorites' && <SearchBar onSearch={search} />
      )}
      <ScreenLoading screen={type} />
      <DialogV1
        isVisible={isAsking}
        backdropOpacity={0.8}
        icon={icon}
        title={translate(question)}
        description={translate(
          selectedDrivers.length > 1
            ? 'areYouSureRemoveTheseDrivers'
            : 'areYouSureRemoveThisDriver',
        )}
        leftButtonTitle={translate('cancel')}
        onLeftBtnPress={close}
        onRequestClose={close}
        rightButtonTitle={translate('remove')}
        onRightBtnPress={confirm}
      />
    </View>
  );
};

export const FavoriteDriversList = () => <KeptDriversList type="favorites" />;
export const BannedDriversList = () => <KeptDriversList type="banned" />;

const styles = StyleSheet.create({ tab: { flex: 1 } });
