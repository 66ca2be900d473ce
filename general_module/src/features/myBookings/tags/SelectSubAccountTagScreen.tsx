/*
 * Lets the user pick one sub-account tag for a booking from a searchable radio list. The booking
 * and the key of the list view come from the route params, while the rows come from the myBookings
 * state. Choosing a row goes back and dispatches the update for that booking. However the screen
 * is left, its unmount clears the tag filter and loads the sub-accounts again.
 */
import { useAppDispatch } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { isSameId } from '@common/utils/isSameId';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useGeneralNavigation, useGeneralParams } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { useEffect } from 'react';
import { FlatList, Keyboard } from 'react-native';
import { KEY_VIEW, type KeyView } from '../constants';
import { getSubAccounts, updateSubAccountTag } from '../state/operations';
import { useMyBookings } from '../state/selectors';
import { clearFilterTags } from '../state/slice';
import type { BookingCardRecord, SubAccountRecord } from '../types';
import { Choice, Divider } from '../ui/Choice';
import { SearchTagBar } from './SearchTagBar';

type TagItemProps = {
  item: SubAccountRecord;
  booking?: BookingCardRecord;
  onChecked: (tag: SubAccountRecord) => void;
};

const TagItem = ({ item, booking, onChecked }: TagItemProps) => {
  // Also guards the press: `isChecked || onChecked(item)` stops at the row that is already the
  // booking's tag, so tapping it neither closes the screen nor sends an update.
  const isChecked = isSameId(item.id, booking?.sub_account_tag?.sub_account_id);
  return (
    <>
      <Choice
        title={item.name ?? ''}
        checked={isChecked}
        onPress={() => isChecked || onChecked(item)}
        testID={`tag_${item.id}`}
      />
      <Divider />
    </>
  );
};

type SubAccountTagListProps = { booking?: BookingCardRecord; keyView: KeyView };

const SubAccountTagList = ({ booking, keyView }: SubAccountTagListProps) => {
  const dispatch = useAppDispatch();
  const { goBack } = useGeneralNavigation();
  // `??` falls back only on null or undefined, so a search that found nothing (an empty array)
  // shows an empty list and not all the tags.
  const tags = useMyBookings(({ subAccounts }) => subAccounts.searchList ?? subAccounts.list);
  // One guard is shared by all the rows, so quick taps on two different rows pass through the same
  // `press`.
  const press = useFirstPress(500);
  const choose = (subAccountTag: SubAccountRecord) =>
    press(() => {
      goBack();
      // Without a booking in the params there is nothing to update, and a choice just closes the
      // screen.
      if (booking) dispatch(updateSubAccountTag({ booking, subAccountTag, keyView }));
    });
  return (
    <FlatList
      accessibilityRole="radiogroup"
      data={tags}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <TagItem item={item} booking={booking} onChecked={choose} />}
      initialNumToRender={16}
      keyboardShouldPersistTaps="handled"
    />
  );
};

export const SelectSubAccountTagScreen = () => {
  const dispatch = useAppDispatch();
  const { goBack } = useGeneralNavigation();
  const { booking, keyView } = useGeneralParams<'SelectSubAccountTagScreen'>();

  // The cards get their tags back in the usual order.
  useEffect(
    () => () => {
      // Runs as the effect's cleanup, so the header's button, a choice and the system's back
      // gesture all pass through here. The filter is cleared before the new load starts.
      dispatch(clearFilterTags());
      dispatch(getSubAccounts());
    },
    [dispatch],
  );
  const leave = () => {
    Keyboard.dismiss();
    goBack();
  };

  return (
    <KeyboardAvoidingView behavior="padding" testID="select_tag_screen">
      <Header title={myBookingsTranslate('selectSubAccountTagTitle')} onBackPress={leave} />
      <SearchTagBar />
      <SubAccountTagList booking={booking} keyView={keyView ?? KEY_VIEW.ON_GOING} />
    </KeyboardAvoidingView>
  );
};
