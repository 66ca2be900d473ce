/*
 * Lays a declining and an agreeing button side by side in equal widths, for popups that end in a
 * question. It holds no state and closes nothing: titles and handlers come from the caller, so a
 * handler that should also close the popup has to do so itself.
 */
import { Colors } from '@common/ui/colors';
import { Button } from '@vehicle/ui/Button';
import { StyleSheet, View } from 'react-native';

type ChoiceButtonsProps = { no: string; yes: string; onNo: () => void; onYes: () => void };

/** The two buttons under a green card. Both act at once. */
export const ChoiceButtons = ({ no, yes, onNo, onYes }: ChoiceButtonsProps) => (
  <View style={styles.row}>
    <Button
      title={no}
      onPress={onNo}
      containerStyle={styles.no}
      textStyle={styles.noTitle}
      testID="popup_first_btn"
    />
    <Button
      title={yes}
      onPress={onYes}
      containerStyle={styles.yes}
      textStyle={styles.yesTitle}
      testID="popup_second_btn"
    />
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', gap: 10 },
  no: { flex: 1, backgroundColor: Colors.gray_9d9d9d },
  noTitle: { color: Colors.white },
  yes: { flex: 1, backgroundColor: Colors.white },
  yesTitle: { color: Colors.grassTwo },
});
