import { StyleSheet } from 'react-native';
import { Colors } from './colors';

const card = {
  padding: 15,
  borderWidth: 1,
  borderColor: Colors.whiteTwo,
  overflow: 'hidden',
} as const;

/** The cards of a booking's detail, by road and by sea. */
export const commonStyles = StyleSheet.create({
  container: { ...card, marginTop: 10, borderRadius: 6 },
  locationContainer: { ...card, borderRadius: 8 },
  itemContainer: { flexDirection: 'row' },
  /** Out of the flow, at the card's very edge: `itemRightContent` leaves room for it. */
  itemLeftIcon: { position: 'absolute', left: -15, width: 50, alignItems: 'center' },
  itemRightContent: { flex: 1, marginLeft: 32 },
});
