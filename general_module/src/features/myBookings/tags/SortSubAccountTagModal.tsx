/*
 * Offers the sort orders for tags as a radio sheet and keeps the chosen one in the myBookings
 * state. The whole option is stored, with its request params, while the check mark is found by
 * comparing ids. Nothing is loaded from here.
 */
import { useAppDispatch } from '@common/state/store';
import type { LAYER_NAME, LayerProps } from '@general/core/layers';
import { myBookingsTranslate } from '@general/translate';
import { SORT_DIR } from '../constants';
import { useMyBookings } from '../state/selectors';
import { DEFAULT_SORT_TAG, setSelectedSortTag } from '../state/slice';
import { ChoiceSheet } from '../ui/ChoiceSheet';

/**
 * Each id is also the row's `testID`, which `ChoiceSheet` uses as its React key, so the ids must
 * differ from each other.
 */
const SORT_OPTIONS = [
  DEFAULT_SORT_TAG,
  { id: 'a-z-2', title: 'sortKey.a_z', params: { sort_by: 'name', sort_dir: SORT_DIR.ASC } },
  {
    id: 'recently-used-3',
    title: 'sortKey.recentlyUsed',
    params: { sort_by: 'last_used_at', sort_dir: SORT_DIR.DESC },
  },
];

export const SortSubAccountTagModal = ({
  onClose,
}: LayerProps<LAYER_NAME.SORT_SUB_ACCOUNT_TAG>) => {
  const dispatch = useAppDispatch();
  const selectedId = useMyBookings((state) => state.selectedSortTag.id);
  return (
    <ChoiceSheet
      title={myBookingsTranslate('sortTagsBy')}
      choices={SORT_OPTIONS.map((option) => ({
        title: myBookingsTranslate(option.title),
        checked: option.id === selectedId,
        testID: option.id,
        onPress: () => {
          // Stores the choice before closing. Tapping the option that is already checked takes the
          // same path.
          dispatch(setSelectedSortTag(option));
          onClose();
        },
      }))}
    />
  );
};
