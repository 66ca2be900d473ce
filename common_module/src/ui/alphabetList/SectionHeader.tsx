/*
 * Draws a section's title in upper case with a thin line filling the rest of the row, or nothing
 * if the section has no header.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../colors';
import { Dimension } from '../sizes';
import { Text } from '../Text';

type Section = { title: string; data: readonly unknown[] };

/**
 * A section "Q" without rows has no header, nor has one with rows but an empty title. Code that
 * adds up header heights must use this same test, or its offsets drift from what is drawn.
 */
export const hasSectionHeader = ({ title, data }: Section) => title !== '' && data.length > 0;

export const SectionHeader = ({ section }: { section: Section }) =>
  hasSectionHeader(section) ? (
    <View style={styles.row}>
      {/* The row's height is fixed, for jumps to land on it. */}
      <Text h5 accessibilityRole="header" maxFontSizeMultiplier={1.1} style={styles.title}>
        {section.title.toLocaleUpperCase()}
      </Text>
      <View style={styles.line} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Dimension.D5,
    paddingHorizontal: Dimension.D4,
  },
  title: { marginRight: Dimension.D2 },
  line: { flex: 1, height: 1, backgroundColor: Colors.whiteTwo },
});
