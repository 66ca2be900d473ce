import { CardHeader } from '@vehicle/ui/Card';
import { StyleSheet } from 'react-native';

/** A heading in the middle of a card. */
export const SectionHeader = ({ title }: { title: string }) => (
  <CardHeader title={title} containerStyle={styles.header} />
);

// It covers the line under the row before it, which would stop short of its edges.
const styles = StyleSheet.create({ header: { marginTop: -1 } });
