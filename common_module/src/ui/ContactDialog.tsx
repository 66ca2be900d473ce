/*
 * Lists the ways to contact someone about a booking, in a column over the screen with free space
 * around it that closes it. On mount, two requests fill two lists: the main rows, which replace
 * the spinner once they arrive, and the other rows, which stay folded under a header until it is
 * pressed. The unread counts are handed on to the rows of both lists. Visibility is not kept here:
 * the parent reacts to `onClose`.
 */
import {
  type ContactBooking,
  type ContactDialogRow,
  type ContactDialogSetting,
  getUser,
  handleData,
  handleOtherData,
  type UnreadByChannel,
} from '@common/booking/contactRules';
import { Icons } from '@common/icons/Icons';
import { useAppSelector } from '@common/state/store';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Colors } from './colors';
import { Row } from './contactDialog/Row';
import { SafeAreaView } from './SafeAreaView';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from './sizes';
import { spoken } from './spoken';
import { Text } from './Text';

export type ContactDialogProps = {
  /**
   * Read once on mount, like the settings beside it; a booking that changes later leaves the open
   * rows as they are.
   */
  booking?: ContactBooking | null;
  /** The signed-in customer is a recipient of the booking, not its booker. */
  isInbound: boolean;
  setting: ContactDialogSetting;
  /**
   * Goes into the building of the main rows, and when true also hides the section of other
   * contacts.
   */
  showFleetAndDriver: boolean;
  translate: (key: string) => string;
  onClose: () => void;
  unreadMsgByChannel?: UnreadByChannel | null;
};

/**
 * `isFirst` marks the one area exposed to a screen reader. The others still take a tap but are
 * hidden from it, so that "close" isn't announced twice.
 */
type FreeSpaceProps = { onPress: () => void; isFirst?: boolean };

/** Around the rows. One of them is the way out for a screen reader. */
const FreeSpace = ({ onPress, isFirst = false }: FreeSpaceProps) => (
  <Pressable
    accessible={isFirst}
    accessibilityRole="button"
    accessibilityLabel={spoken('close')}
    aria-hidden={!isFirst}
    onPress={onPress}
    style={styles.freeSpace}
    testID="contact_close"
  />
);

type OtherHeaderProps = { title: string; isExpanded: boolean; onPress: () => void };

/**
 * Keeps no state of its own: the dialog passes `isExpanded` in, and a change turns the chevron by
 * half a turn within 200 ms.
 */
const OtherHeader = ({ title, isExpanded, onPress }: OtherHeaderProps) => (
  <Pressable
    accessibilityRole="button"
    aria-expanded={isExpanded}
    onPress={onPress}
    style={styles.otherHeader}
    testID="contact_other"
  >
    <Text size={18} medium color={Colors.white} style={styles.otherTitle}>
      {title}
    </Text>
    <Animated.View
      style={[
        styles.chevron,
        {
          transform: [{ rotate: isExpanded ? '180deg' : '0deg' }],
          transitionProperty: 'transform',
          transitionDuration: 200,
        },
      ]}
    >
      <Icons.ChevronDown />
    </Animated.View>
  </Pressable>
);

/** Everyone whom the customer may write to or call about a booking. */
export const ContactDialog = ({
  booking,
  isInbound,
  setting,
  showFleetAndDriver,
  translate,
  onClose,
  unreadMsgByChannel,
}: ContactDialogProps) => {
  const user = useAppSelector(getUser);
  // Undefined means still loading, which is not the same as an empty list: with `[]` the spinner
  // goes and only the free space is drawn.
  const [rows, setRows] = useState<ContactDialogRow[]>();
  const [otherRows, setOtherRows] = useState<ContactDialogRow[]>([]);
  const [isExpanded, setExpanded] = useState(false);

  // The rows are those of the moment at which the dialog opened.
  useEffect(() => {
    // Neither request waits for the other. If the main rows arrive first, the dialog shows at once
    // and the header for the others joins it later.
    handleOtherData({ booking, user, translate, setting }).then(setOtherRows);
    handleData({ booking, isInbound, setting, user, showFleetAndDriver, translate }).then(setRows);
  }, []);

  if (!rows) {
    return (
      <SafeAreaView style={styles.dialog} testID="popup_view">
        <ActivityIndicator size="large" color={Colors.forest} style={styles.freeSpace} />
      </SafeAreaView>
    );
  }
  // All three conditions must hold. Two other rows with `isInbound` true give no header at all,
  // and the same two rows with both flags false give a folded one. Rows are keyed by `mainText`,
  // so it has to be unique within each list.
  const hasOthers = otherRows.length > 0 && !isInbound && !showFleetAndDriver;
  return (
    <SafeAreaView style={styles.dialog} testID="popup_view">
      <FreeSpace onPress={onClose} isFirst />
      {rows.map((row) => (
        <Row key={row.mainText} row={row} unreadMsgByChannel={unreadMsgByChannel} />
      ))}
      {hasOthers && (
        <OtherHeader
          title={translate('other')}
          isExpanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
        />
      )}
      {hasOthers && isExpanded ? (
        <ScrollView style={styles.others} contentContainerStyle={styles.othersContent}>
          {otherRows.map((row) => (
            <Row key={row.mainText} row={row} unreadMsgByChannel={unreadMsgByChannel} isOther />
          ))}
          <FreeSpace onPress={onClose} />
        </ScrollView>
      ) : (
        <FreeSpace onPress={onClose} />
      )}
    </SafeAreaView>
  );
};

/**
 * `freeSpace` starts from 24 and grows but doesn't shrink, so the areas above and below share the
 * spare height equally and centre the rows. It also centres the spinner.
 */
const styles = StyleSheet.create({
  dialog: { alignSelf: 'center', width: SCREEN_WIDTH - 40, height: SCREEN_HEIGHT },
  freeSpace: { flexGrow: 1, flexShrink: 0, flexBasis: 24 },
  otherHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 15,
    marginBottom: 1,
    backgroundColor: Colors.gray44,
  },
  otherTitle: { flex: 1 },
  chevron: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  others: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  othersContent: { flexGrow: 1 },
});
