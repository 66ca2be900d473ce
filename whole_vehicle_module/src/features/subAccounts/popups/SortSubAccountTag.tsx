/*
 * Shows the sort choices with the current one ticked, and applies the one that is pressed. The
 * modal only draws the rows; the component around it reads the store and acts on the choice.
 */
import { useAppDispatch } from '@common/state/store';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { translate } from '@vehicle/translate';
import { ListSheet } from '@vehicle/ui/dialogs/ListSheet';
import { ChoiceRow } from '../components/ChoiceRow';
import { getSubAccounts } from '../operations';
import { type SortOption, setSortTag, sorts } from '../subAccountSlice';

type SortSubAccountTagModalProps = {
  selectedSortTagId: string;
  onCheck: (option: SortOption) => void;
};

const SortSubAccountTagModal = ({ selectedSortTagId, onCheck }: SortSubAccountTagModalProps) => (
  <ListSheet title={translate('sortTagsBy')}>
    {sorts.map((option, index) => (
      <ChoiceRow
        key={option.id}
        title={translate(option.title)}
        checked={option.id === selectedSortTagId}
        hasDivider={index < sorts.length - 1}
        onPress={() => onCheck(option)}
      />
    ))}
  </ListSheet>
);

/** The server sorts the tags: each choice loads them again. */
export const SortSubAccountTag = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const selectedId = useVehicleSelector(({ subAccounts }) => subAccounts.selectedSortTag.id);
  const choose = (option: SortOption) => {
    // Comes before the load, which reads the selected sort from the store; the other way round it
    // could ask for the old order.
    dispatch(setSortTag(option));
    dispatch(getSubAccounts());
    // Closes without waiting for the answer. Pressing the ticked choice loads the list again too.
    onClose();
  };
  return <SortSubAccountTagModal selectedSortTagId={selectedId} onCheck={choose} />;
};
