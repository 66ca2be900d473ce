/*
 * Frames one kind of proof with a dividing line, a title marked as a header for screen readers,
 * and the content it is given.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** From one edge of a location's card to the other. */
export const Divider = () => <View style={styles.divider} />;

export const ProofBlock = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Divider />
    <NormalText medium size={14} accessibilityRole="header">
      {title}
    </NormalText>
    {children}
  </View>
);

/**
 * The side margins of -15 cancel a padding of 15 around the line, so they must change together
 * with it.
 */
const styles = StyleSheet.create({
  divider: {
    height: 1,
    marginVertical: 15,
    marginHorizontal: -15,
    backgroundColor: Colors.whiteTwo,
  },
});
