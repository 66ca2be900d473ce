/*
 * Provides the parts of a driver row: a coloured card with avatar and text lines, a round icon
 * button and a status pill. The card doesn't work out the driver's state itself; the caller passes
 * isActive, the texts and, as children, the control at the right. isActive sets background and
 * text colour together, so the two keep matching. The long press works by touch and, as an
 * accessibility action on the text block, through a screen reader.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { Text } from '@common/ui/Text';
import { pictureOf } from '@common/utils/pictureOf';
import { translate } from '@general/translate';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { isFleet } from '../rules';
import type { PreferenceDriver } from '../types';

const getBgColor = (isActive: boolean) => (isActive ? Colors.green_00b100 : Colors.grey_cecece);
const getTxtColor = (isActive: boolean) => (isActive ? Colors.white : Colors.blackTwo);

/**
 * A fleet gets the shared fleet picture even if it has an image url. A driver for whom pictureOf
 * yields nothing gets the placeholder.
 */
const avatarOf = (driver: PreferenceDriver) => {
  if (isFleet(driver)) return Images.fleetPartnerAvatar;
  const uri = pictureOf(driver.driver_image_url);
  return uri ? { uri } : Images.noAvatar;
};

/**
 * Null and undefined are turned into NaN and draw nothing, because Number(null) is 0 and would
 * show as 0.0. A rating of 4.56 shows as 4.6.
 */
const Rating = ({ rating }: Pick<PreferenceDriver, 'rating'>) =>
  Number.isFinite(Number(rating ?? Number.NaN)) ? (
    <View style={styles.rating}>
      <Image source={Images.starIcon} style={styles.star} />
      <Text size={13} color={Colors.white}>
        {Number(rating).toFixed(1)}
      </Text>
    </View>
  ) : null;

type DriverCardProps = {
  driver: PreferenceDriver;
  /** Green, as against grey. */
  isActive: boolean;
  title?: string | null;
  /** The rating stands in the second line's place. */
  hasRating: boolean;
  second?: string | null;
  third?: string | null;
  onLongPress?: () => void;
  /** What stands at the right. */
  children: ReactNode;
};

export const DriverCard = (props: DriverCardProps) => {
  const { driver, isActive, title, hasRating, second, third, onLongPress, children } = props;
  const color = getTxtColor(isActive);
  // A missing or empty text gives no element at all, so the column's gap isn't spent on a blank
  // line.
  const line = (text?: string | null) =>
    text ? (
      <Text size={13} color={color} numberOfLines={2}>
        {text}
      </Text>
    ) : null;
  return (
    <Pressable
      // Its buttons must stay within a screen reader's reach.
      accessible={false}
      onLongPress={onLongPress}
      style={[styles.card, { backgroundColor: getBgColor(isActive) }]}
      testID={`preference_driver_${driver.id}`}
    >
      <Image source={avatarOf(driver)} defaultSource={Images.noAvatar} style={styles.avatar} />
      <View
        accessible
        accessibilityActions={onLongPress && LONG_PRESS}
        onAccessibilityAction={onLongPress}
        style={styles.lines}
      >
        <Text bold size={16} color={color} numberOfLines={2}>
          {title}
        </Text>
        {hasRating ? <Rating rating={driver.rating} /> : line(second)}
        {line(third)}
      </View>
      {children}
    </Pressable>
  );
};

/**
 * Declared below the card, yet set by the time it renders, since the module has run to its end by
 * then.
 */
const LONG_PRESS = [{ name: 'longpress' }];

/**
 * What is left over after label and children, onPress and testID, is spread first, so the role,
 * label and style set by the button win.
 */
type IconButtonProps = { label: string; onPress: () => void; testID: string; children: ReactNode };

/** On a white disc: a green heart would be lost on a green card. */
export const IconButton = ({ label, children, ...button }: IconButtonProps) => (
  <TouchableOpacity
    {...button}
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={4}
    style={styles.disc}
  >
    {children}
  </TouchableOpacity>
);

/**
 * Without onPress the pill is a mere label: it is disabled and has no button role.
 */
type StatusPillProps = { status?: 'resigned' | 'suspended'; onPress?: () => void };

/** Why a driver can't be had. Without a status he is only offline. */
export const StatusPill = ({ status, onPress }: StatusPillProps) => (
  <TouchableOpacity
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    hitSlop={8}
    style={[styles.pill, { backgroundColor: status ? Colors.grey_8e8e93 : Colors.orange_ff7a00 }]}
    testID="btn_driver_status"
  >
    <Text medium size={13} color={Colors.white} maxFontSizeMultiplier={1.1}>
      {translate(status ?? 'offline')}
    </Text>
  </TouchableOpacity>
);

/**
 * The disc is 40 wide and has a hitSlop of 4 on each side, which makes 48 to touch. Two discs side
 * by side are 10 apart, more than the 4 + 4 they reach out, so their touch areas don't overlap.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 78,
    padding: 12,
    borderRadius: 8,
  },
  avatar: { width: 50, height: 50, borderRadius: 25, backgroundColor: Colors.white },
  lines: { flex: 1, gap: 2 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  star: { width: 14, height: 14 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  pill: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 16 },
});
