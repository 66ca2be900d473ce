import { View } from 'react-native';

/** An empty gap between two elements. */
export const SizedBox = ({ height = 0, width = 0 }: { height?: number; width?: number }) => (
  <View style={{ height, width }} />
);
