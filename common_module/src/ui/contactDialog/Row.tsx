/*
 * Draws one contact with its name, an optional info mark and round buttons for writing and
 * calling. On mounting, `Row` asks `askChannel` about the contact's channel and keeps the answer
 * as state; `writingOf` picks chat or SMS from it, so the writing button may change when the
 * answer arrives. `InfoMark` measures its own place in the window when pressed and passes it to
 * `MiniToolTip` as the anchor.
 */
import {
  askChannel,
  type ChannelState,
  type ContactDialogRow,
  hasUnread,
  type UnreadByChannel,
} from '@common/booking/contactRules';
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { isIOS } from '@common/platform/os';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../colors';
import { Text } from '../Text';
import { type Anchor, MiniToolTip } from './MiniToolTip';

/**
 * The host's image names differ by platform. A new kind of button needs an entry in both maps and
 * in `LABELS`.
 */
const IMAGES = isIOS
  ? { chat: 'ico-chat', sms: 'ico-sms', call: 'ico-phone' }
  : { chat: 'ic_chat_white', sms: 'ic_sms_white', call: 'ic_popup_call_white' };

/**
 * Functions, so that a text is translated when a button is drawn and not once when the module
 * loads.
 */
const LABELS = {
  chat: () => commonTranslate('customer_app', 'textChat'),
  sms: () => 'SMS',
  call: () => commonTranslate('customer_app', 'textCall'),
};

type RoundButtonProps = {
  kind: keyof typeof IMAGES;
  party: string;
  onPress: () => void;
  unread?: unknown;
};

/**
 * `hasUnread` decides both the badge and the value read out by a screen reader, so the two agree.
 */
const RoundButton = ({ kind, party, onPress, unread }: RoundButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${LABELS[kind]()}, ${party}`}
    accessibilityValue={hasUnread(unread) ? { text: String(unread) } : undefined}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    testID={`contact_${kind}`}
  >
    <HostImage name={IMAGES[kind]} style={styles.image} />
    {hasUnread(unread) && (
      <View style={styles.badge}>
        <Text h8 bold color={Colors.white} maxFontSizeMultiplier={1.2}>
          {String(unread)}
        </Text>
      </View>
    )}
  </Pressable>
);

/** Which of the two ways of writing a row offers, once it is known whether its channel exists. */
const writingOf = (row: ContactDialogRow, isExisted: boolean) => {
  // Without a handler on the row there is no such way of writing, and no button for it.
  const chat = row.onPressChat && { kind: 'chat' as const, onPress: row.onPressChat };
  const sms = row.onPressSms && { kind: 'sms' as const, onPress: row.onPressSms };
  // A row with both handlers offers chat if no check is asked for. If one is, it offers SMS while
  // `isExisted` is false and chat once it is true, and the other way does not step in when the
  // chosen one has no handler.
  if (row.shouldCheckIsExistedChannel) return isExisted ? chat : sms;
  return chat ?? sms;
};

const InfoMark = ({ message }: { message: string }) => {
  // Points at a view marked `collapsable={false}`: Android may otherwise leave a plain view out of
  // the native tree, and there would be nothing to measure.
  const mark = useRef<ComponentRef<typeof View>>(null);
  // Also tells whether the tooltip is open: it is drawn while an anchor is set, and closing clears
  // it.
  const [anchor, setAnchor] = useState<Anchor>();
  const open = ({ nativeEvent }: GestureResponderEvent) => {
    const touchedAt = nativeEvent.pageY;
    // `left + 11` is the middle of the icon, which is 22 wide. For a mark measured at top 100, a
    // touch at 110 is less than 16 below it and puts the anchor at 116, while a touch at 120
    // leaves it at 100.
    mark.current?.measureInWindow((left, top) =>
      setAnchor({ left: left + 11, top: touchedAt - top < 16 ? top + 16 : top }),
    );
  };
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message}
        hitSlop={12}
        onPress={open}
        testID="contact_info"
      >
        <View ref={mark} collapsable={false} style={styles.info}>
          <Icons.InfoOutlineIcon width={22} height={22} fill={Colors.white} />
        </View>
      </Pressable>
      {anchor && (
        <MiniToolTip message={message} anchor={anchor} onClose={() => setAnchor(undefined)} />
      )}
    </>
  );
};

type RowProps = {
  row: ContactDialogRow;
  unreadMsgByChannel?: UnreadByChannel | null;
  /** A row of the group that opens below the main list. */
  isOther?: boolean;
};

export const Row = ({ row, unreadMsgByChannel, isOther = false }: RowProps) => {
  // Until the answer arrives, the channel counts as missing and without unread messages, so a row
  // that asks for the check starts with SMS.
  const [channel, setChannel] = useState<ChannelState>({ unread: 0, isExisted: false });
  // The question is put once, when the row mounts; later values of the props do not repeat it.
  useEffect(() => {
    askChannel(row, unreadMsgByChannel).then(setChannel);
  }, []);

  const { mainText, smallText, tooltipMessage, onPressCall } = row;
  // The unread count goes to whichever writing button is chosen, and the call button gets none.
  const writing = writingOf(row, channel.isExisted);
  return (
    <View style={[styles.row, isOther && styles.other]} testID="contact_row">
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text size={18} medium color={Colors.white} style={styles.mainText}>
            {mainText}
          </Text>
          {row.isShowIconInfo && tooltipMessage ? <InfoMark message={tooltipMessage} /> : null}
        </View>
        {isOther && smallText ? (
          <Text size={16} color={Colors.white}>
            {smallText}
          </Text>
        ) : null}
      </View>
      {writing && <RoundButton {...writing} party={mainText} unread={channel.unread} />}
      {onPressCall && <RoundButton kind="call" party={mainText} onPress={onPressCall} />}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 15,
    marginBottom: 1,
    backgroundColor: Colors.grass,
  },
  other: { backgroundColor: Colors.gray44 },
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center' },
  mainText: { flexShrink: 1 },
  info: { marginLeft: 8 },
  button: { width: 44, height: 44, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  image: { width: 30, height: 30 },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    minWidth: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    backgroundColor: Colors.redSecondary,
  },
});
