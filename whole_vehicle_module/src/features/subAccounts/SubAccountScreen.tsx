/*
 * Shows the sub-account tags in the order the store holds, filtered by the search text, and
 * applies the picked one. The route's parameter decides whether the pick goes into the new
 * booking's form or to the server for the open booking, and the same choice decides which tag is
 * marked. Tags are fetched on arrival, and leaving resets the slice.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id, RootState } from '@common/state/types';
import { Header } from '@common/ui/Header';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { isSameId } from '@common/utils/isSameId';
import { useRoute } from '@react-navigation/native';
import { createSelector } from '@reduxjs/toolkit';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { selectSubAccount } from '../createBooking/state/createBookingSlice';
import { SearchTagBar } from './components/SearchTagBar';
import { SubAccountTagList } from './components/SubAccountTagList';
import { getSubAccounts, updateSubAccountTag } from './operations';
import { onSearchTag, resetSortTag } from './subAccountSlice';

/** From step three the tag is the new booking's; from anywhere else, the open one's. */
export type SubAccountParams = { navigationFrom?: string } | undefined;

/**
 * Filtering builds a new array on every run, so the result is memoised on the slice; otherwise
 * each store update would look like a new list and render again. An empty key matches every tag,
 * and 'BRANCH' finds 'Branch 2'.
 */
const getFoundIds = createSelector(
  [({ vehicle }: RootState) => vehicle.subAccounts],
  ({ ids, list, searchKey }) =>
    ids.filter((id) => (list?.[id]?.name ?? '').toLowerCase().includes(searchKey.toLowerCase())),
);

/**
 * This is a translation key, which the screen translates before showing it.
 */
const getSortTitle = ({ vehicle }: RootState) => vehicle.subAccounts.selectedSortTag.title;

const getName = ({ vehicle }: RootState, id: Id) => vehicle.subAccounts.list?.[id]?.name ?? '';

/**
 * The two checks share one signature with `getName`, so the list can take either and each row can
 * read just its own id.
 */
const isOnNewBooking = ({ vehicle }: RootState, id: Id) =>
  isSameId(id, vehicle.createBooking.subAccountSelected);
const isOnOpenBooking = ({ vehicle }: RootState, id: Id) =>
  isSameId(id, vehicle.booking.detail?.sub_account_tag?.sub_account_id);

/** The account's tags, to pick one for a booking. */
export const SubAccountScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const params = useRoute().params as SubAccountParams;
  const isNew = params?.navigationFrom === CREATE_STACK.BOOKING_STEP_THREE;
  const ids = useAppSelector(getFoundIds);
  const sortTitle = useAppSelector(getSortTitle);
  useEffect(() => {
    dispatch(getSubAccounts());
    // The sort and the search text live in the store and would outlast the screen, so the next
    // visit would open with the old ones.
    return () => void dispatch(resetSortTag());
  }, []);

  const goBack = () => {
    Keyboard.dismiss();
    navigation.goBack();
  };
  // Only opens the menu; the order is chosen in that layer, outside this screen.
  const sort = () => {
    Keyboard.dismiss();
    dispatch(
      openLayer({
        name: LAYER_NAME.SORT_SUB_ACCOUNT_TAG,
        modalProps: { backDropColor: 'rgba(0,0,0, 0.8)' },
      }),
    );
  };

  return (
    <ScreenWrapper>
      <Header title={translate('selectSubAccountTagTitle')} onBackPress={goBack} />
      <SearchTagBar
        placeHolder={translate('search')}
        tagTitle={translate(sortTitle)}
        onSearchTag={(text) => dispatch(onSearchTag(text))}
        onPressSort={sort}
      />
      <SubAccountTagList
        list={ids}
        getIsChecked={isNew ? isOnNewBooking : isOnOpenBooking}
        getName={getName}
        updateSubAccountTag={(id) =>
          isNew ? dispatch(selectSubAccount(id)) : dispatch(updateSubAccountTag(id))
        }
      />
    </ScreenWrapper>
  );
};
