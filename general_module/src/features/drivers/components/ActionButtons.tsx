/*
 * Draws the bar for a list in selection mode, with cancel at the left and remove at the right. It
 * holds no state: the type picks just the label of the second button, and what gets removed is up
 * to onSubmit.
 */
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { PREFERENCE_VIEW, type PreferenceView } from '../types';

type ActionButtonsProps = {
  type: PreferenceView;
  /**
   * Blocks the remove button alone, so selection mode can still be left while no driver is ticked.
   */
  disabled: boolean;
  onSubmit: () => void;
  onCancel: () => void;
};

export const ActionButtons = ({ type, disabled, onSubmit, onCancel }: ActionButtonsProps) => (
  <View style={styles.bar}>
    <Button
      btnType="secondary"
      size="md"
      title={translate('cancel')}
      onPress={onCancel}
      containerStyle={styles.button}
      buttonStyle={styles.face}
      testID="btn_cancel_selection"
    />
    <Button
      btnType="primary"
      size="md"
      title={translate(type === PREFERENCE_VIEW.FAVORITE ? 'unfavorite' : 'unbanned')}
      disabled={disabled}
      onPress={onSubmit}
      containerStyle={styles.button}
      buttonStyle={styles.face}
      testID="btn_remove_selection"
    />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.grayBorder,
  },
  button: { flex: 1 },
  face: { flexGrow: 1 },
});
