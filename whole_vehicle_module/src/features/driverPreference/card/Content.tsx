/*
 * Shows below the buttons what the current choice means: a sentence with the number of favourites,
 * or the assigned driver with a button to change him. Which one appears depends on the type in the
 * store, and each reads its own data there. Both lead to the list through openList, with the type
 * that is being shown.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { FORMAT_TYPE, formatDate } from '@vehicle/booking/dates';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import {
  getAssignDriverType,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { AVATAR, AVATAR_GAP, DriverSummary } from '../DriverSummary';
import type { DriverListType } from '../routes';
import { SmallButton } from '../SmallButton';

type Opening = { onPress: () => void };

const FavoriteLabel = ({ onPress }: Opening) => {
  // Zero favourites and an amount that is not there yet both show nothing.
  const amount = useVehicleSelector(({ createBooking }) => createBooking.favoriteDriverAmount);
  if (!amount) return null;
  // The space keeps the words off the heart. The sentence is nested in one text element, so that
  // it wraps as a whole while just its middle part, with the amount, can be pressed.
  const opening = ` ${translate('sendToYourEligible.left')}`;
  return (
    <NormalText size={14} style={styles.favorites} testID="txt_favorite_drivers">
      <Icons.Heart fill={Colors.warmGrey} />
      {opening}
      <NormalText
        medium
        size={14}
        color={Colors.greenSecondary}
        accessibilityRole="link"
        onPress={onPress}
      >
        {translate('sendToYourEligible.right', { amount })}
      </NormalText>
      {translate('sendToYourEligible.first')}
    </NormalText>
  );
};

const describePickup = (time: string) =>
  `${translate('pickup')}: ${formatDate(time, FORMAT_TYPE.HOUR_DAY_DATE_FORMAT)}`;

/**
 * Shows nothing until a driver is set. The pickup line needs an assignedTime, and the note about
 * the favourite list is left out for a driver who is already a favourite.
 */
const AssignedDriver = ({ onPress }: Opening) => {
  const driver = useVehicleSelector(({ createBooking }) => createBooking.assignDriver);
  if (!driver) return null;
  return (
    <View testID="assigned_driver">
      <View style={styles.driver}>
        <DriverSummary driver={driver} />
        <SmallButton title={translate('change')} onPress={onPress} testID="btn_change_driver" />
      </View>
      {driver.assignedTime ? (
        <NormalText size={14} color={Colors.greenSecondary} style={styles.remark}>
          {describePickup(driver.assignedTime)}
        </NormalText>
      ) : null}
      {driver.is_favorite_driver ? null : (
        <NormalText size={12} color={Colors.dimGray} style={styles.remark}>
          {translate('weWillAddThisDriverToYourFavoriteList')}
        </NormalText>
      )}
    </View>
  );
};

/** Whom the booking is going to be offered to. */
export const Content = ({ openList }: { openList: (type: DriverListType) => void }) => {
  // The comparison narrows the type, so it can be passed on as a DriverListType. ALL shows
  // nothing, as there is no list to open.
  const type = useVehicleSelector(getAssignDriverType);
  if (type === ASSIGN_DRIVER_TYPE.FAVORITE) return <FavoriteLabel onPress={() => openList(type)} />;
  if (type === ASSIGN_DRIVER_TYPE.ASSIGN) return <AssignedDriver onPress={() => openList(type)} />;
  return null;
};

/**
 * The remarks start 52 + 12 = 64 from the left, in line with the texts of DriverSummary.
 */
const styles = StyleSheet.create({
  favorites: { textAlign: 'center' },
  driver: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  remark: { marginTop: 3, marginLeft: AVATAR + AVATAR_GAP },
});
