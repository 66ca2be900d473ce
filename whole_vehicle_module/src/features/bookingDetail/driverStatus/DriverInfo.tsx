/*
 * Shows the driver's photo and name on a band coloured by the booking's time type, with the
 * contact buttons beside them. Below comes a row to open the live map and to share the tracking
 * link, present only when canFollow allows it. The parts read the booking through hooks, so the
 * only thing handed down is the dial function for CommunicationBlock. Without a name the whole
 * band is left out.
 */
import { onDialCall } from '@common/host/calls';
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { HostImage } from '@common/platform/HostImage';
import { isIOS } from '@common/platform/os';
import { shareText } from '@common/platform/share';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { NO_PICTURE } from '@common/utils/pictureOf';
import { useBookingField, useFromBooking } from '@vehicle/booking/hooks/fields';
import { useBookingCancelledOrCompleted, useDriver } from '@vehicle/booking/hooks/rules';
import { useBgColorByBookingTimeType } from '@vehicle/booking/hooks/timeTypeColors';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CommunicationBlock } from './CommunicationBlock';
import { canFollow } from './rules';

/**
 * Leads from the booking's reference_type to the text key of the chip, so 'favorite' is shown with
 * the text of 'favorited'. The key is typed as unknown so that whatever the field holds can be
 * looked up; a value not listed here falls back to 'favoriteOrBan'.
 */
const MARKS = new Map<unknown, 'favorited' | 'banned'>([
  ['favorite', 'favorited'],
  ['banned', 'banned'],
]);

const FavoriteOrBan = () => {
  const dispatch = useAppDispatch();
  const mark = useBookingField('reference_type');
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={12}
      onPress={() => dispatch(openLayer({ name: LAYER_NAME.BAN_OR_FAVORITE }))}
      style={styles.chip}
    >
      <NormalText size={12} color={Colors.white} style={styles.shrink} testID="tv_fav_ban_driver">
        {translate(MARKS.get(mark) ?? 'favoriteOrBan')}
      </NormalText>
      <Icons.ArrowDownIcon width={8} height={8} color={Colors.white} />
    </TouchableOpacity>
  );
};

const DriverBlock = () => {
  const { name, photoUrl } = useDriver();
  // Once the booking is over, only the first word of the name is shown: ' Jane Doe ' becomes
  // 'Jane'. The trim has to come before the split, because a leading space would make the first
  // part an empty string.
  const isOver = useBookingCancelledOrCompleted();
  // The mark belongs to a driver with an id, so a booking that so far has only a fleet shows no
  // chip, and neither does an inbound one.
  const canMark = useFromBooking(({ driver, isInbound }) => Boolean(driver?.id) && !isInbound);
  // When photoUrl equals NO_PICTURE the placeholder comes from the host's own images, whose name
  // differs between iOS and the other platform. The outer views use box-none so that the chip
  // stays pressable while the space around it lets touches through.
  return (
    <View pointerEvents="box-none" style={styles.driver} testID="driver-info">
      <View pointerEvents="none" style={styles.avatar}>
        {photoUrl === NO_PICTURE ? (
          <HostImage name={isIOS ? 'NoPhoto' : 'noavatar'} style={styles.photo} />
        ) : (
          <Image source={{ uri: photoUrl }} style={styles.photo} />
        )}
      </View>
      <View pointerEvents="box-none" style={styles.texts}>
        <NormalText
          size={16}
          medium
          color={Colors.white}
          numberOfLines={2}
          testID="txt_driver_name"
        >
          {isOver ? name.trim().split(' ')[0] : name}
        </NormalText>
        {canMark && <FavoriteOrBan />}
      </View>
    </View>
  );
};

const ButtonBottomGroup = () => {
  const { navigate } = useAppNavigation<TrackingScreens>();
  // The empty string keeps the word 'undefined' out of the shared message when the booking has no
  // tracking_url.
  const link = useBookingField('tracking_url') ?? '';
  // The hook sits inside the condition but still runs on each render, and no other hook follows
  // it, so returning here leaves the order of hooks intact.
  if (!useFromBooking(canFollow)) return null;
  return (
    <View style={styles.group} testID="btn_group">
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => navigate(ROOT_STACK.LIVE_MAP_SCREEN)}
        style={[styles.button, styles.map]}
        testID="btn_live_map"
      >
        <NormalText size={16} medium color={Colors.white}>
          {translate('liveMap')}
        </NormalText>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => shareText(`${translate('trackYourDelivery')} ${link}`)}
        style={[styles.button, styles.share]}
        testID="btn_track"
      >
        <NormalText size={16} medium color={Colors.white} numberOfLines={1}>
          {translate('share')}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};

/** The driver, or the fleet until it names one, with the ways to reach and to follow them. */
export const DriverInfo = () => {
  const backgroundColor = useBgColorByBookingTimeType();
  if (!useDriver().name) return null;
  return (
    <View pointerEvents="box-none" style={{ backgroundColor }}>
      <View pointerEvents="box-none" style={styles.row}>
        <DriverBlock />
        <CommunicationBlock onCallDriver={onDialCall} />
      </View>
      <ButtonBottomGroup />
    </View>
  );
};

/**
 * The share button asks for a tenth of the row but gets at least 110, and the map button fills the
 * rest. In a row 400 wide a tenth is 40, so the minimum applies and the map button gets 400 - 2 -
 * 110 = 288.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 15 },
  driver: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { borderRadius: 21, overflow: 'hidden', backgroundColor: Colors.socialApple015 },
  photo: { width: 42, height: 42 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: Colors.socialApple015,
  },
  shrink: { flexShrink: 1 },
  group: { flexDirection: 'row', gap: 2 },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  map: { flex: 1 },
  share: { width: '10%', minWidth: 110 },
});
