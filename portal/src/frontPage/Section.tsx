/*
 * Gives the blocks of the front page a common frame: side margins, an even gap and an optional
 * heading row. The margin is exported because a child that scrolls to the screen's edges has to
 * cancel it.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Between the page's content and the screen's sides. */
export const MARGIN = 20;
export const GAP = 12;

/** What the page's white cards share. */
export const surface = {
  borderRadius: 14,
  backgroundColor: Colors.white,
  boxShadow: '0 2px 10px rgba(20, 45, 20, 0.1)',
} satisfies ViewStyle;

type SectionProps = {
  title?: string | null;
  action?: ReactNode;
  children?: ReactNode;
};

/**
 * The action is drawn only beside a title: an empty or null title drops the whole heading row,
 * action included.
 */
export const Section = ({ title, action, children }: SectionProps) => (
  <View style={styles.section}>
    {title ? (
      <View style={styles.heading}>
        <Text bold size={18} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: GAP, paddingHorizontal: MARGIN },
  heading: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  title: { flex: 1 },
});
