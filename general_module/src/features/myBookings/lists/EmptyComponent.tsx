/*
 * Fills the place of a list without cards with an icon, a sentence and at most one button. What is
 * known about the user, the filter and the inbound bookings goes into one record, and the wording
 * helpers choose both the sentence and the button from it. The button then either starts a new
 * booking or drops the filter, and its look follows from which of the two it does.
 */
import { Icons } from '@common/icons/Icons';
import { resetToCreation } from '@common/navigation/home';
import { backToFirstRoute, openRoutes } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useUser } from '@general/core/hooks';
import { myBookingsTranslate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { KEY_VIEW, type KeyView } from '../constants';
import { useFilter } from '../search/useFilter';
import { insertFilter } from '../state/slice';
import { useShowsInbound } from './useShowsInbound';
import { emptyButtonOf, emptyKeyOf } from './wording';

/** The host can open My bookings with nothing below it. */
const createBooking = () => (openRoutes().length > 1 ? backToFirstRoute() : resetToCreation());

export const EmptyComponent = ({ keyView }: { keyView: KeyView }) => {
  const dispatch = useAppDispatch();
  // Passed on as it comes, perhaps undefined. Turning it into a boolean here would make an unknown
  // answer read as false, and emptyKeyOf would then say that the customer has no bookings.
  const { has_bookings: hasBookings } = useUser();
  const { isNoSearching } = useFilter();
  const showsInbound = useShowsInbound(keyView);
  const emptiness = { keyView, hasBookings, isSearching: !isNoSearching, showsInbound };
  // Undefined for the saved tab without a search, and then no button is drawn.
  const button = emptyButtonOf(emptiness);
  // Any other key is one of the "all bookings" labels, so this one flag decides the action as well
  // as the style.
  const creates = button === 'createNewBooking';
  // There is no request here: clearing the filter changes the value that ScopeBookingList's effect
  // depends on, and that effect loads the list again.
  const fetchAllBooking = () => dispatch(insertFilter(null));

  return (
    <View style={styles.empty} testID="empty_list">
      {keyView === KEY_VIEW.SAVED ? (
        <Icons.EmptySavedBooking width={79} height={64} />
      ) : (
        <Icons.EmptySearchIcon />
      )}
      <Text size={16} color={Colors.warmGreyTwo} style={styles.text}>
        {myBookingsTranslate(emptyKeyOf(emptiness))}
      </Text>
      {button && (
        <Button
          btnType={creates ? 'primary' : 'secondary'}
          title={myBookingsTranslate(button)}
          onPress={creates ? createBooking : fetchAllBooking}
          buttonStyle={[styles.button, creates ? styles.filled : styles.outlined]}
          titleStyle={[styles.label, !creates && styles.dark]}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  empty: { flexGrow: 1, padding: 20, alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 10, marginBottom: 20, textAlign: 'center' },
  button: { minHeight: 48, paddingHorizontal: 24 },
  filled: { backgroundColor: Colors.grassTwo },
  outlined: { borderColor: Colors.grayBorder },
  label: { fontSize: 18 },
  dark: { color: Colors.lightBlack },
});
