/*
 * Draws the back and confirm buttons side by side at equal width and hands their presses straight
 * to the caller, which does all the checking.
 */
import { Colors } from '@common/ui/colors';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';

type CancelAndConfirmButtonProps = {
  onSubmit?: () => void;
  onBack?: () => void;
  /** Only looks disabled: `onSubmit` is still called, and tells the customer what is missing. */
  disableSubmit?: boolean;
};

/**
 * `disableSubmit` only adds the faded style and is not passed on as `disabled`, so `onSubmit` has
 * to check for itself that the form is complete.
 */
export const CancelAndConfirmButton = ({
  onSubmit,
  onBack,
  disableSubmit = false,
}: CancelAndConfirmButtonProps) => (
  <View style={styles.row}>
    <Button
      title={translate('back')}
      onPress={onBack}
      containerStyle={[styles.button, styles.back]}
      testID="btn_back"
    />
    <Button
      title={translate('confirm')}
      onPress={onSubmit}
      containerStyle={[styles.button, styles.confirm, disableSubmit && styles.faded]}
      textStyle={styles.confirmTitle}
      testID="btn_confirm"
    />
  </View>
);

/**
 * `flex: 1` on both buttons splits the width evenly, however long the translated titles are.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 20, padding: 20 },
  button: { flex: 1, borderWidth: 1 },
  back: { borderColor: Colors.gray1 },
  confirm: { borderColor: Colors.grassThree, backgroundColor: Colors.grassThree },
  confirmTitle: { color: Colors.white },
  faded: { opacity: 0.5 },
});
