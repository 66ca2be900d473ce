/*
 * Draws the deletion reasons as checkboxes. It keeps no selection of its own: the parent owns the
 * ids, and a press only reports the reason back.
 */
import type { Id } from '@common/state/types';
import { CheckBox } from '@common/ui/CheckBox';
import { FONTS } from '@common/ui/fonts';
import type { DeleteReason } from '@profile/state/types';
import { StyleSheet } from 'react-native';

type ReasonProps = { title: string; checked: boolean; onPress: () => void };

export const ReasonCheckbox = (props: ReasonProps) => (
  <CheckBox {...props} containerStyle={styles.row} titleStyle={props.checked && styles.bold} />
);

type ListProps = {
  data?: DeleteReason[];
  selectedList: Id[];
  onItemPress: (reason: DeleteReason) => void;
};

/**
 * Nothing is drawn while the data is missing. Ids are matched by strict equality, so 3 and "3"
 * would count as different.
 */
export const ReasonCheckboxList = ({ data, selectedList, onItemPress }: ListProps) =>
  data?.map((reason) => (
    <ReasonCheckbox
      key={reason.id}
      title={reason.name ?? ''}
      checked={selectedList.includes(reason.id)}
      onPress={() => onItemPress(reason)}
    />
  ));

const styles = StyleSheet.create({
  row: { minHeight: 44, paddingVertical: 4 },
  bold: { fontFamily: FONTS.BOLD },
});
