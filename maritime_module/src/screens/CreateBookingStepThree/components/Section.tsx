/*
 * Gives the step's blocks a common frame, a heading over a bordered card, and the contract by
 * which the screen validates them through a ref.
 */
import { MaritimeColors } from '@maritime/ui/colors';
import { HeaderSection } from '@maritime/ui/HeaderSection';
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** `validate` marks what is missing in a block, and tells whether nothing is. */
export type BlockHandle<Result = boolean> = { validate: () => Result };
/**
 * `Result` lets a block hand back more than a yes or no, but callers test it for truth, so a
 * failure must be falsy.
 */
export type BlockProps<Result = boolean> = { ref?: Ref<BlockHandle<Result>> };

/**
 * With the card's border of 1, content starts 10 + 1 + 12 = 23 from the section's edge.
 */
export const SECTION_MARGIN = 10;
export const SECTION_PADDING = 12;

type SectionProps = {
  title: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * `style` comes after the card's own styles and so wins over them, the padding included.
 */
export const Section = ({ title, children, style, testID }: SectionProps) => (
  <View style={styles.section} testID={testID}>
    <HeaderSection title={title} />
    <View style={[styles.card, style]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  section: { paddingTop: 15, paddingHorizontal: SECTION_MARGIN },
  card: {
    overflow: 'hidden',
    padding: SECTION_PADDING,
    borderWidth: 1,
    borderRadius: 6,
    borderTopLeftRadius: 0,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
});
