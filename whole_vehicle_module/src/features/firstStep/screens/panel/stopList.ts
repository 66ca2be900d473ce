import { CARD_PADDING } from '@vehicle/ui/layout';
import type { ScrollViewProps } from 'react-native';

/** The list of stops, whether or not they can be dragged. */
export const STOP_LIST: ScrollViewProps = {
  bounces: false,
  overScrollMode: 'never',
  decelerationRate: 0.1,
  removeClippedSubviews: false,
  keyboardShouldPersistTaps: 'handled',
  contentContainerStyle: { paddingLeft: CARD_PADDING, paddingRight: 12 },
  testID: 'rcv_locations',
};
