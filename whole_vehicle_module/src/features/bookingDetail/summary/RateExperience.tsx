/*
 * Offers a full-width button to rate the trip once the booking is completed, and renders nothing
 * before that.
 */
import { isStatusCompleted } from '@common/booking/statusGroups';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useBookingStatus } from '@vehicle/booking/hooks/fields';
import { translate } from '@vehicle/translate';
import { View } from 'react-native';
import { openRating } from '../openRating';
import { OutlinedButton, styles } from './OutlinedButton';

export const RateExperience = () => {
  const dispatch = useAppDispatch();
  // The status hook runs inside the test, which is fine because no return comes before it.
  if (!isStatusCompleted(useBookingStatus())) return null;
  return (
    <View style={styles.row}>
      <OutlinedButton
        title={translate('rateExperience')}
        color={Colors.forest}
        onPress={() => dispatch(openRating())}
        testID="btn_rate_experience"
      />
    </View>
  );
};
