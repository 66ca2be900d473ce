/*
 * Shows a badge and a card that holds a translated title and an explanation with the app's name
 * filled in. It keeps no state: whoever mounts it has to take it away again in onClose. The same
 * callback is set twice because the inner Pressable claims the touches that land on the badge and
 * the card, so the area around it wouldn't answer those.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import { Pressable, StyleSheet, View } from 'react-native';
import { PopupArea } from '../dialogs/DialogV2';
import { ICON_POPUP_CENTER, PopupBadge } from '../dialogs/PopupBadge';
import { Images } from '../images';

/** Says what a settlement is. A tap anywhere closes it. */
export const SettlementsPopup = ({ onClose }: { onClose: () => void }) => (
  <PopupArea onPress={onClose}>
    <Pressable accessibilityRole="button" onPress={onClose} testID="popup_view">
      <PopupBadge icon={Images.iconSettlements} size={ICON_POPUP_CENTER} />
      <View style={styles.card}>
        <Text medium size={22} color={Colors.sunflowerYellowTwo} style={styles.text}>
          {translate('Settlements')}
        </Text>
        <Text size={18} color={Colors.white} style={styles.text}>
          {translate('settlementAreWhen', { appName: quelvantropeOrKarvellon() })}
        </Text>
      </View>
    </Pressable>
  </PopupArea>
);

const styles = StyleSheet.create({
  card: {
    gap: 10,
    marginHorizontal: 20,
    padding: 20,
    paddingTop: 40,
    borderRadius: 16,
    backgroundColor: Colors.grassFive,
  },
  text: { textAlign: 'center' },
});
