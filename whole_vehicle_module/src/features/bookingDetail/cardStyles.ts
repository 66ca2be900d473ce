import { Colors } from '@common/ui/colors';
import { StyleSheet } from 'react-native';

/** What the cards of the summary tab share. */
export const styles = StyleSheet.create({
  container: {
    marginHorizontal: 10,
    marginBottom: 15,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 6,
    overflow: 'hidden',
  },
  rowCtn: { flexDirection: 'row', alignItems: 'center' },
  smallTxt: { fontSize: 14 },
  headerCard: { paddingVertical: 10, paddingHorizontal: 15, backgroundColor: Colors.greyThree },
  bookingInfoBlockCtn: {
    marginTop: 15,
    padding: 10,
    borderRadius: 6,
    backgroundColor: Colors.whiteSix,
  },
});
