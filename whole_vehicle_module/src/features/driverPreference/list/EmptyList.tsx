import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { useUser } from '@vehicle/booking/hooks/store';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import {
  fetchPreferenceDriver,
  searchAssignDriver,
} from '@vehicle/features/createBooking/drivers/driverOperations';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { LoadFailure } from '@vehicle/ui/LoadFailure';
import { StyleSheet, View } from 'react-native';
import type { DriverListType } from '../routes';
import { RecentDriverButton } from './RecentDrivers';

export const EmptyList = ({ type }: { type?: DriverListType }) => {
  const dispatch = useAppDispatch();
  const isSignedIn = Boolean(useUser().id);
  const hasSearched = useVehicleSelector(
    ({ createBooking }) => createBooking.isSearchingAssignDriver,
  );
  const { hasFailed, searchedCode } = useVehicleSelector(
    ({ createBooking }) => createBooking.preferenceDriver,
  );
  // A guest's list can't be loaded, and is empty.
  if (hasFailed && isSignedIn) {
    const retry = () => {
      if (searchedCode) dispatch(searchAssignDriver(searchedCode));
      else dispatch(fetchPreferenceDriver({ flow: 'new' }));
    };
    return <LoadFailure failure={{}} onRetry={retry} retryTestID="btn_retry_drivers" />;
  }
  if (hasSearched) {
    return (
      <NormalText size={16} color={Colors.dimGray} style={styles.notFound}>
        {translate('noDriverFound')}
      </NormalText>
    );
  }
  const isAssigning = type === ASSIGN_DRIVER_TYPE.ASSIGN;
  return (
    <View style={styles.block}>
      <Image
        source={isAssigning ? Images.noFavoriteDriverAssign : Images.noFavoriteDriver}
        resizeMode="contain"
        style={styles.picture}
      />
      <NormalText medium size={18} accessibilityRole="header" style={styles.centred}>
        {translate('noFavoriteDrivers')}
      </NormalText>
      <NormalText size={14} color={Colors.dimGray} style={styles.centred}>
        {translate('directlyAssignToYour')}
      </NormalText>
      <RecentDriverButton />
    </View>
  );
};

const styles = StyleSheet.create({
  notFound: { margin: 30, textAlign: 'center' },
  block: {
    minHeight: SCREEN_HEIGHT - 250,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    padding: 20,
  },
  picture: { width: 160, height: 120 },
  centred: { textAlign: 'center' },
});
