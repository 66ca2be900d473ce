import { KeyboardDoneBar } from '@common/platform/KeyboardDoneBar';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { Colors } from './colors';

/** Closes the iOS keyboard of the field that names this `id`. Each field needs its own. */
export const DoneBar = ({ id }: { id: string }) => (
  <KeyboardDoneBar id={id}>
    <View style={styles.bar}>
      <Button type="clear" title="Done" onPress={() => Keyboard.dismiss()} />
    </View>
  </KeyboardDoneBar>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', backgroundColor: Colors.white },
});
