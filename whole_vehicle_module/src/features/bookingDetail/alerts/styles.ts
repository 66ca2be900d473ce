import { Colors } from '@common/ui/colors';
import { StyleSheet } from 'react-native';

/** The cream bands above the tabs, each with at most one yellow button. */
export const styles = StyleSheet.create({
  band: {
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.socialApple006,
    backgroundColor: Colors.eggshell,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  centred: { textAlign: 'center' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 4,
    minWidth: 72,
    paddingHorizontal: 6,
    borderRadius: 6,
    backgroundColor: Colors.sunflowerYellowTwo,
  },
});
