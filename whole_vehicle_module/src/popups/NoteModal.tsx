import { LAYER_NAME } from '@vehicle/core/layerNames';
import { StyleSheet, View } from 'react-native';
import { PlaceholderDialog } from './placeholderDialogs';

type NoteModalProps = {
  onClose: () => void;
  /** Another screen lies over the one that asked: the note is kept, but its window must not show. */
  isCovered?: boolean;
} & Record<string, unknown>;

/** The driver's instructions for one stop, in a window of their own. */
export const NoteModal = (props: NoteModalProps) => (
  <View style={styles.window}>
    <PlaceholderDialog name={LAYER_NAME.LOCATION_NOTE} inputs={props} />
  </View>
);

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: 'rgba(0,0,0,0.8)' },
});
