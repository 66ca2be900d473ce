/*
 * Draws the round call and chat buttons, each left out by its own flag, and leaves the taps to the
 * callbacks it is given. The unread number shows twice, as a badge and at the end of the chat
 * button's spoken label, e.g. ', 3'; at 0 both drop it.
 */
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';
import { RoundButton } from './parts';

type Props = {
  disableCall?: boolean;
  disableChat?: boolean;
  borderBadgeColor?: string;
  unreadNumber: number;
  onCallDriver: () => void;
  onChatWithDriver: () => void;
};

export const GroupContactButtons = ({ borderBadgeColor, unreadNumber, ...props }: Props) => (
  <View style={styles.buttons}>
    {!props.disableCall && (
      <RoundButton
        accessibilityLabel={commonTranslate('customer_app', 'textCall')}
        onPress={props.onCallDriver}
        testID="callIcon"
      >
        <Icons.CallIcon />
      </RoundButton>
    )}
    {!props.disableChat && (
      <RoundButton
        accessibilityLabel={`${commonTranslate('customer_app', 'textChat')}${unreadNumber > 0 ? `, ${unreadNumber}` : ''}`}
        onPress={props.onChatWithDriver}
        testID="chatIcon"
      >
        <Icons.ChatIcon />
        {unreadNumber > 0 && (
          <View style={[styles.badge, { borderColor: borderBadgeColor }]} testID="unreadBadge">
            <NormalText medium size={12} color={Colors.text} allowFontScaling={false}>
              {unreadNumber}
            </NormalText>
          </View>
        )}
      </RoundButton>
    )}
  </View>
);

/**
 * The badge hangs over the button's top right corner and takes no room in the row. Its radius is
 * half of 21, so one digit sits in a circle and a longer number stretches it to a pill. The height
 * is fixed, and text that scaled with the font setting could outgrow it.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 18 },
  badge: {
    position: 'absolute',
    top: -8,
    right: -7,
    minWidth: 21,
    height: 21,
    paddingHorizontal: 2,
    borderRadius: 10.5,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.yellowBadge,
  },
});
