/*
 * Draws a checkbox row for a policy and turns it red when it was missed.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { MaritimeColors } from '@maritime/ui/colors';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

type PolicyBoxProps = {
  title: ReactNode;
  /** The title as a screen reader says it. */
  label: string;
  size: number;
  checked: boolean;
  /** Red, unless it is ticked. */
  isMarked: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * Marked and unticked gives a tomato outline on a light tomato fill. Ticking drops the fill even
 * while `isMarked` stays true, so the parent need not reset it.
 */
export const PolicyBox = ({ label, isMarked, ...box }: PolicyBoxProps) => (
  <CheckBox
    {...box}
    accessibilityLabel={label}
    uncheckedColor={isMarked ? MaritimeColors.tomato : undefined}
    forceBgColor={isMarked && !box.checked ? MaritimeColors.tomatoLight : undefined}
    containerStyle={styles.row}
  />
);

const styles = StyleSheet.create({ row: { alignItems: 'flex-start', paddingVertical: 6 } });
