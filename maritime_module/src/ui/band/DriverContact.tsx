/*
 * Offers a round call button and, where the chat setting is on, a chat button with a count of
 * unread messages. The caller hands in the phone number, while the chat button reads its driver
 * and its count from state and opens the chat through the host bridge. The call button is drawn
 * even without a number, and `openDialCall` then gets the null or undefined as it is.
 */
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { openDialCall } from '@maritime/core/phoneLinks';
import { useCountUnreadMsg, useEnabledChatFTLSetting } from '@maritime/state/bookingDetail/hooks';
import { useDriverInfoForChat } from '@maritime/state/driver/hooks';
import { translate } from '@maritime/translate';
import { StyleSheet, View } from 'react-native';
import { commonStyle, RoundButton } from './parts';

/**
 * Handed to `useFirstPress`, through which presses on the chat button pass before the host is
 * asked to open the chat.
 */
const CHAT_QUIET_MS = 1000;

/**
 * A component of its own, so that its hooks run just while the chat button is shown. A hook cannot
 * be called behind a condition inside `DriverContact`.
 */
const ChatButton = () => {
  const chat = useDriverInfoForChat();
  // A count of 3 draws the badge and is added to the spoken label after a comma; 0 does neither.
  const unread = useCountUnreadMsg();
  const press = useFirstPress(CHAT_QUIET_MS);
  return (
    <RoundButton
      accessibilityLabel={unread ? `${translate('chat')}, ${unread}` : translate('chat')}
      onPress={() => press(() => MaritimeHostBridge.openDriverChat(chat))}
      testID="chatIcon"
    >
      <Icons.ChatIcon />
      {unread ? (
        <View style={styles.badge} testID="txt_unread_chat">
          <Text h7 numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {unread}
          </Text>
        </View>
      ) : null}
    </RoundButton>
  );
};

/** Call and chat, with the driver or with the fleet that has yet to name one. */
export const DriverContact = ({ phone }: { phone?: string | null }) => {
  const hasChat = useEnabledChatFTLSetting();
  return (
    <View style={commonStyle.row}>
      <RoundButton
        accessibilityLabel={commonTranslate('customer_app', 'textCall')}
        onPress={() => openDialCall(phone)}
        testID="callIcon"
      >
        <Icons.CallIcon />
      </RoundButton>
      {hasChat ? <ChatButton /> : null}
    </View>
  );
};

/**
 * Least width and height are both 26 and the radius is half of that, so a short count sits in a
 * circle and a longer one widens it to a pill. The height is fixed, which is why the count's text
 * has a cap on its font scaling.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -12,
    right: -10,
    minWidth: 26,
    height: 26,
    paddingHorizontal: 2,
    borderRadius: 13,
    borderWidth: 3,
    borderColor: Colors.tealBlue,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.yellowChat,
  },
});
