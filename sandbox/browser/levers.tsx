/*
 * Small pieces for a set of controls over the phone: a hook that keeps a list from the back end
 * fresh through the phone's `tell`, and titled rows of pressable chips. The chips hold no state of
 * their own, so whoever draws them passes `chosen` and changes it in `onPress`.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Phone } from './phone';

/**
 * Every capital becomes a space and its small letter: `frontPage` gives `front page`. A capital at
 * the start would leave a space in front.
 */
export const inWords = (name: string) =>
  name.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/** A list of the back end's, asked for every second: it changes in the phone, and by itself. */
export const usePolled = <Entry,>(phone: Phone, path: string) => {
  const [entries, setEntries] = useState<Entry[]>([]);
  useEffect(() => {
    // A failed request, or an answer that is no list, empties the entries, so an old list never
    // stays up as if it were current.
    const load = () =>
      phone.tell(path).then(
        (list) => setEntries(Array.isArray(list) ? list : []),
        () => setEntries([]),
      );
    load();
    const timer = setInterval(load, 1000);
    return () => clearInterval(timer);
  }, [phone, path]);
  return entries;
};

export const selectStyle = { flex: 1, padding: 8, border: 0, borderRadius: 6, background: 'white' };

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
