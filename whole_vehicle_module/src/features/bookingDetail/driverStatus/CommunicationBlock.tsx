/*
 * Offers the buttons to call and to chat with the driver or the fleet, plus a badge with the
 * number of unread messages. useDisableChatAndCall decides which buttons appear. The badge asks
 * the native side for the count, puts the answer into the store and reads it back through
 * selectUnreadFromDriver, the selector that also gives the chat button its spoken value.
 */
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { openDriverChat } from '@vehicle/booking/commands/chats';
import { useBookingField, useBookingId } from '@vehicle/booking/hooks/fields';
import { useDisableChatAndCall } from '@vehicle/booking/hooks/rules';
import { useBgColorByBookingTimeType } from '@vehicle/booking/hooks/timeTypeColors';
import { setfleetAndDriverMsg } from '@vehicle/booking/state/actions';
import { openContactPopup } from '@vehicle/core/appSlice';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { selectUnreadFromDriver } from '@vehicle/features/liveTracking/selectors';
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

const UnReadMessage = () => {
  const dispatch = useAppDispatch();
  const id = useBookingId();
  const driver = useBookingField('driver');
  const fleet = useBookingField('fleet_partner');
  const count = useAppSelector(selectUnreadFromDriver);
  // The badge's border takes the background colour of the band around it, so the badge looks cut
  // out of the button it overlaps.
  const borderColor = useBgColorByBookingTimeType();

  useEffect(() => {
    // The count is asked for once per mount, and the native side may answer after the badge has
    // gone. The cleanup clears this flag so that a late answer is not dispatched.
    let isShown = true;
    VehicleNativeFunction.unreadLCLMessageCount(
      { ftl_relation_id: String(id), driver_id: driver?.id, fleet_id: String(fleet?.id ?? '') },
      (answer) => {
        if (isShown && answer) dispatch(setfleetAndDriverMsg(answer));
      },
    );
    return () => {
      isShown = false;
    };
  }, []);

  // This return has to stay below the effect. The request must go out even when there is nothing
  // to show yet, since its answer is what can make the badge appear.
  if (count <= 0) return null;
  return (
    <View style={[styles.badge, { borderColor }]} testID="txt_unread_chat">
      <NormalText size={12} maxFontSizeMultiplier={1.2}>
        {count}
      </NormalText>
    </View>
  );
};

/**
 * The call goes to the driver, or to the fleet while the booking has no driver. The choice falls
 * on the person and not on the number, and a missing phone reaches onCallDriver as an empty
 * string.
 */
export const CommunicationBlock = ({ onCallDriver }: { onCallDriver: (phone: string) => void }) => {
  const dispatch = useAppDispatch();
  const { showCall, showChat } = useDisableChatAndCall();
  const driver = useBookingField('driver');
  const fleet = useBookingField('fleet_partner');
  const unread = useAppSelector(selectUnreadFromDriver);
  if (!showCall && !showChat) return null;

  const chat = () => {
    // With both a driver and a fleet partner the contact popup is opened for the two of them. If
    // either is missing there is no choice to make, and the driver chat opens directly.
    if (driver && fleet) dispatch(openContactPopup({ showFleetAndDriver: true }));
    else dispatch(openDriverChat(''));
  };

  return (
    <View style={styles.row}>
      {showCall && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={commonTranslate('customer_app', 'textCall')}
          hitSlop={6}
          onPress={() => onCallDriver((driver ?? fleet)?.phone ?? '')}
          style={styles.button}
          testID="btn_call_driver"
        >
          <Icons.CallIcon />
        </TouchableOpacity>
      )}
      {showChat && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={commonTranslate('customer_app', 'textChat')}
          accessibilityValue={unread > 0 ? { text: String(unread) } : undefined}
          hitSlop={6}
          onPress={chat}
          style={styles.button}
          testID="btn_chat_driver"
        >
          <Icons.ChatIcon />
          <UnReadMessage />
        </TouchableOpacity>
      )}
    </View>
  );
};

/**
 * The badge has a radius of half its height, and its minimum width equals that height, so one
 * digit sits in a circle and a longer count stretches it into a pill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.socialApple015,
  },
  badge: {
    position: 'absolute',
    top: -12,
    right: -10,
    minWidth: 26,
    height: 26,
    paddingHorizontal: 2,
    borderRadius: 13,
    borderWidth: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.yellowChat,
  },
});
