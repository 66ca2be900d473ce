/*
 * Shows the vehicle, the driver and the buttons for calling and chatting in the sheet's coloured
 * part. The caller passes prepared driver and fleet data along with flags that switch the contact
 * buttons off. On mount the unread count is requested from the native side and dispatched to the
 * store, while the badge takes its number from a selector. Pressing the texts opens the driver's
 * photo; pressing chat opens either the chat itself or a popup, depending on how many parties can
 * be written to.
 */
import { onDialCall } from '@common/host/calls';
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { keepPlateWhole } from '@common/ui/largeText';
import { NormalText, Text } from '@common/ui/Text';
import type { getDriverAndFleetInfo } from '@vehicle/booking/bookingInfo';
import { getChatParties } from '@vehicle/booking/commands/chats';
import { setfleetAndDriverMsg } from '@vehicle/booking/state/actions';
import { openContactPopup, openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BACKDROP } from '../popups/backdrop';
import { selectUnreadFromDriver } from '../selectors';
import { LARGEST_TEXT } from './LocationBlock';

type GroupContactButtonsProps = {
  disableCall: boolean;
  disableChat: boolean;
  borderBadgeColor: string;
  unreadNumber: number;
  onCallDriver: () => void;
  onChatWithDriver: () => void;
};

/**
 * Each button is left out, not greyed, when its flag is set. The unread number is also given as
 * the chat button's accessibility value, because the button's own label is read in place of the
 * badge inside it. Counts of 0 or less show no badge.
 */
export const GroupContactButtons = ({
  disableCall,
  disableChat,
  borderBadgeColor,
  unreadNumber,
  onCallDriver,
  onChatWithDriver,
}: GroupContactButtonsProps) => (
  <>
    {!disableCall && (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={commonTranslate('customer_app', 'textCall')}
        onPress={onCallDriver}
        style={styles.button}
        testID="btnCall"
      >
        <Icons.CallIcon color={borderBadgeColor} />
      </TouchableOpacity>
    )}
    {!disableChat && (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={commonTranslate('customer_app', 'textChat')}
        accessibilityValue={unreadNumber > 0 ? { text: String(unreadNumber) } : undefined}
        onPress={onChatWithDriver}
        style={styles.button}
        testID="btnChat"
      >
        <Icons.ChatIcon color={borderBadgeColor} />
        {unreadNumber > 0 && (
          <View style={[styles.badge, { borderColor: borderBadgeColor }]} testID="chat_unread">
            <NormalText size={11} bold color={Colors.white} maxFontSizeMultiplier={1.2}>
              {unreadNumber}
            </NormalText>
          </View>
        )}
      </TouchableOpacity>
    )}
  </>
);

type DriverInfoProps = {
  /**
   * Derived from the function that builds the data, so a change to its result shows up here as a
   * type error.
   */
  info: ReturnType<typeof getDriverAndFleetInfo>;
  bookingId: Id;
  isInbound: boolean;
  borderBadgeColor: string;
  disableChat?: boolean;
  disableCall?: boolean;
  /**
   * Removes both buttons whatever the two separate flags say.
   */
  disableCallandChat?: boolean;
  mediaChatEnable?: boolean;
};

/** Who is coming and in what, with the ways to reach them. */
export const DriverInfo = ({
  info,
  bookingId,
  isInbound,
  borderBadgeColor,
  disableChat = false,
  disableCall = false,
  disableCallandChat = false,
  mediaChatEnable = false,
}: DriverInfoProps) => {
  const dispatch = useAppDispatch();
  const unreadNumber = useAppSelector(selectUnreadFromDriver);
  const { driverId, fleetId, secondText, driverName, avatar } = info;
  // Trimmed so that a text of mere spaces counts as empty and leaves no blank line.
  const firstText = info.firstText.trim();

  // Requested once per mount, for the ids of the first render. Later changes to the count have to
  // reach the store by another way.
  useEffect(() => {
    let isShown = true;
    VehicleNativeFunction.unreadLCLMessageCount(
      { ftl_relation_id: String(bookingId), driver_id: driverId, fleet_id: fleetId },
      (count) => {
        // The native answer can arrive after the component is gone. The cleanup clears the flag,
        // so a late count is not written over what the store holds by then.
        if (isShown) dispatch(setfleetAndDriverMsg(count));
      },
    );
    return () => {
      isShown = false;
    };
  }, []);

  // BACKDROP is spread first, so the two settings after it win over any of the same name in it.
  const showPhoto = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.DRIVER_IMAGE_PREVIEW,
        modalProps: { ...BACKDROP, allowCollapse: false, turnOnAnimated: false },
        childProps: { url: avatar },
      }),
    );

  const chat = () => {
    const parties = getChatParties({ driver: info.driver, fleet_partner: info.fleetPartner });
    // With both a driver and a fleet partner the user has to choose, so the popup opens. With only
    // one of them there is no choice to make, and the chat opens directly.
    if (parties.driver && parties.fleet_partner) {
      dispatch(openContactPopup({ showFleetAndDriver: true }));
      return;
    }
    // Spreading `parties` passes on whichever party is there. The booking's id is turned into a
    // string, as in the unread request above.
    VehicleNativeFunction.openDriverChat({
      ...parties,
      ftl_relation_id: String(bookingId),
      media_chat_enable: mediaChatEnable,
      is_inbound: isInbound,
    });
  };

  // All the texts form one touch target for the photo, with the contact buttons beside it. The
  // optional parts use a ternary ending in null, because `&&` would hand an empty string straight
  // to a View, and React Native wants text inside a Text. The vehicle line has no line limit,
  // unlike the two below it, so a long one wraps.
  return (
    <View style={styles.row}>
      <TouchableOpacity accessibilityRole="imagebutton" onPress={showPhoto} style={styles.texts}>
        {firstText ? (
          <Text
            size={16}
            maxFontSizeMultiplier={LARGEST_TEXT}
            bold
            color={Colors.white}
            testID="tvVehicleTypeAndPlateNumber"
          >
            {keepPlateWhole(firstText)}
          </Text>
        ) : null}
        {secondText ? (
          <Text
            size={14}
            maxFontSizeMultiplier={LARGEST_TEXT}
            color={Colors.white}
            numberOfLines={1}
          >
            {secondText}
          </Text>
        ) : null}
        <View style={styles.driver}>
          {avatar ? <Image source={{ uri: avatar }} style={styles.avatar} /> : null}
          <Text
            size={14}
            maxFontSizeMultiplier={LARGEST_TEXT}
            medium
            color={Colors.white}
            numberOfLines={1}
            style={styles.name}
            testID="txtDriverName"
          >
            {driverName}
          </Text>
        </View>
      </TouchableOpacity>
      {!disableCallandChat && (
        <GroupContactButtons
          disableCall={disableCall}
          disableChat={disableChat}
          borderBadgeColor={borderBadgeColor}
          unreadNumber={unreadNumber}
          onCallDriver={() => onDialCall(info.phone)}
          onChatWithDriver={chat}
        />
      )}
    </View>
  );
};

/**
 * `texts` takes the width the buttons leave, and `name` may shrink so that a long one is cut off
 * beside the avatar. The badge is as wide as it is high, 22 points with a radius of 11: a circle
 * for one digit, stretching into a pill for longer numbers. Its negative offsets let it overlap
 * the button's corner.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 12,
    paddingBottom: 14,
    borderTopWidth: 1,
    borderTopColor: 'rgba(255, 255, 255, 0.25)',
  },
  texts: { flex: 1, gap: 2 },
  driver: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 2 },
  avatar: { width: 18, height: 18, borderRadius: 9, backgroundColor: Colors.white },
  name: { flexShrink: 1 },
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    minWidth: 22,
    height: 22,
    paddingHorizontal: 4,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.tomato,
  },
});
