/*
 * Draws one notification: an unread stripe, the texts, an optional picture, its action buttons and
 * the date. The item arrives prepared, with its actions as a list and its picture measured. A
 * button reports the tap to tracking and then opens its link if the link passes the check.
 */
import { openAddress } from '@common/platform/openAddress';
import { Image } from '@common/ui/Image';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { GeneralTracking } from '@general/core/analytics';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { CallToAction } from '../api';
import { CONTENT_WIDTH, formatDateTime, isSafeLink, type PreparedNotification } from '../rules';

/**
 * `isWide` is set for a last button that would stand alone in its row, that is, one at an even
 * place. A single action (place 0) or the third of three (place 2) gets the full width; with two,
 * the last is at place 1 and both stay half wide.
 */
type ActionProps = { action: CallToAction; about?: string | null; isWide: boolean };

const ActionButton = ({ action: { title, value }, about, isWide }: ActionProps) => {
  // `||` also replaces an empty title. The label that is shown is the one that is tracked.
  const label = title || translate('viewDetails');
  const open = () => {
    // Tracked before the link is checked, so a tap counts even when nothing is opened.
    GeneralTracking.trackingNotificationCTAButtonClicked(about, label);
    if (isSafeLink(value)) openAddress(value.trim());
  };
  return (
    <TouchableOpacity
      accessibilityRole="link"
      onPress={open}
      style={[styles.button, isWide && styles.wide]}
    >
      <NormalText medium size={16} style={styles.label}>
        {label}
      </NormalText>
    </TouchableOpacity>
  );
};

/**
 * `index` only decides about the line above the row, which the first one goes without. `isPh` is
 * passed on to the date's format.
 */
type RenderItemProps = { item: PreparedNotification; index: number; isPh: boolean };

export const RenderItem = ({ item, index, isPh }: RenderItemProps) => {
  // A remote picture has no size of its own in React Native, so it is left out until
  // `imageDimension` is known. The stripe needs `isRead` to be exactly false; an item that lacks
  // the field isn't marked.
  const { title, message, image, imageDimension, action: actions, isRead } = item;
  return (
    <View style={[styles.row, index > 0 && styles.divided]} testID={`notification_${item.id}`}>
      {isRead === false && <View style={styles.unread} testID="ic_unread" />}
      <NormalText medium size={15} testID="tv_title">
        {title}
      </NormalText>
      <NormalText size={15} color={Colors.warmGreyTwo} testID="tv_message">
        {message}
      </NormalText>
      {image && imageDimension ? (
        <Image source={{ uri: image, ...imageDimension }} testID="img_notification" />
      ) : null}
      {actions.length > 0 && (
        <View style={styles.buttons}>
          {actions.map((action, place) => (
            <ActionButton
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and never move.
              key={place}
              action={action}
              about={title}
              isWide={place === actions.length - 1 && place % 2 === 0}
            />
          ))}
        </View>
      )}
      <NormalText italic size={14} color={Colors.warmGreyTwo} style={styles.time} testID="tv_date">
        {formatDateTime(item.createdAt, isPh)}
      </NormalText>
    </View>
  );
};

/**
 * Two buttons and their gap fill the row exactly: on a screen 360 wide each is 360 / 2 - 20 = 160,
 * and 160 + 10 + 160 = 330 is what the paddings of 15 leave. A change to the gap or the padding
 * must go with the 20. The stripe is positioned absolutely inside that padding, so it doesn't move
 * the text.
 */
const styles = StyleSheet.create({
  row: { gap: 5, paddingHorizontal: 15, paddingVertical: 12 },
  divided: { borderTopWidth: 1, borderTopColor: Colors.whiteTwo },
  unread: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: 5,
    backgroundColor: Colors.grass,
  },
  // A point to spare: rounding must not wrap the second button.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginVertical: 5, marginRight: -1 },
  button: {
    width: SCREEN_WIDTH / 2 - 20,
    minHeight: 40,
    paddingHorizontal: 6,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.lightGrey,
  },
  wide: { width: CONTENT_WIDTH },
  label: { textAlign: 'center' },
  time: { textAlign: 'right' },
});
