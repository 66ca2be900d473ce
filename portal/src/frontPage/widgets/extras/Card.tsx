/*
 * Stacks two children in a padded frame, where the separator can be switched off and the style
 * extended by the caller.
 */
import { surface } from '@portal/frontPage/Section';
import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type CardProps = { children: ReactNode; hasSeparator?: boolean; style?: StyleProp<ViewStyle> };

/** A white frame around two views, with a line between them. */
export const Card = ({ children, hasSeparator = true, style }: CardProps) => {
  // toArray drops null and false, so the first child that is really there takes the upper place.
  // Children after the second are not drawn.
  const [first, second] = Children.toArray(children);
  return (
    <View style={[styles.card, style]}>
      {first}
      {hasSeparator && <View style={styles.separator} testID="card_separator" />}
      {second}
    </View>
  );
};

/**
 * The separator's negative margin cancels this padding, so the line runs from edge to edge.
 */
const PADDING = 12;

const styles = StyleSheet.create({
  card: { ...surface, gap: PADDING, padding: PADDING, borderRadius: 8 },
  separator: { height: 1, marginHorizontal: -PADDING, backgroundColor: 'rgb(236,236,236)' },
});
