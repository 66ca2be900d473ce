import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.heading}>{title}</Text>
    <View style={styles.row}>{children}</View>
  </View>
);

type ChipProps = { label: string; chosen?: boolean; onPress: () => void };
export const Chip = ({ label, chosen = false, onPress }: ChipProps) => (
  <Pressable
    accessibilityRole="button"
    aria-pressed={chosen}
    style={[styles.chip, chosen && styles.chosen]}
    onPress={onPress}
  >
    <Text style={[styles.chipText, chosen && styles.chosenText]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { fontSize: 12, fontWeight: '600', color: '#607d8b' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { paddingVertical: 6, paddingHorizontal: 10, borderRadius: 6, backgroundColor: 'white' },
  chosen: { backgroundColor: '#37474f' },
  chipText: { fontSize: 13, color: '#37474f' },
  chosenText: { color: 'white' },
});
