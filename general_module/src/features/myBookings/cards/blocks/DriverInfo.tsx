/*
 * Shows the vehicle and driver of a booking and handles the taps on its call and chat buttons. The
 * unread count is asked from the host after the first draw and passed down for the chat button's
 * badge. A chat tap goes one of three ways: to support when calling is disabled, to a popup when
 * both a driver and a fleet are known, or else to the host's chat. chatRequestOf builds the
 * booking object that the last two share.
 */
import { onDialCall } from '@common/host/calls';
import { Icons } from '@common/icons/Icons';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { keepPlateWhole } from '@common/ui/largeText';
import { GeneralTracking } from '@general/core/analytics';
import { openContactPopup } from '@general/core/appSlice';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DriverFleetInfo } from '../../rules/cardData';
import { productOf } from '../rules';
import { GroupContactButtons } from './GroupContactButtons';
import { blockStyles, InfoLine } from './parts';

type Props = {
  info?: DriverFleetInfo | null;
  lclId?: Id | null;
  ftlId?: Id | null;
  disableCallandChat?: boolean;
  disableChat?: boolean;
  disableCall?: boolean;
  mediaChatEnable?: boolean | null;
  veskNumber?: string | null;
  borderBadgeColor?: string;
  isInboundCard?: boolean;
  /** The batch or tag buttons follow. */
  hasSpace?: boolean;
};

/**
 * A driver or fleet without an id is left out altogether, and the chat handler relies on that to
 * see whether there are two parties. Their ids become numbers, '12' to 12, while ftl_relation_id
 * becomes text, 2 to '2', or '' when there is none.
 */
const chatRequestOf = ({ driver, fleetPartner: fleet }: DriverFleetInfo, props: Props) => ({
  ...(driver?.id && {
    driver: {
      id: Number(driver.id),
      name: driver.name,
      phone: driver.phone,
      driver_image_url: driver.driver_image_url,
    },
  }),
  ...(fleet?.id && {
    fleet_partner: {
      id: Number(fleet.id),
      name: fleet.name,
      phone: fleet.phone,
      driver_image_url: fleet.photo_url,
      beta: fleet.beta,
    },
  }),
  lcl_booking_id: props.lclId,
  ftl_relation_id: String(props.ftlId ?? ''),
  vesk_number: props.veskNumber,
  is_inbound: props.isInboundCard,
  media_chat_enable: props.mediaChatEnable ?? false,
  options: { wentFrom: 'myBookings', bookingID: props.ftlId },
  ...(props.ftlId && { id: props.ftlId }),
});

/** The host is asked once in the block's life. */
const useUnreadCount = ({ info, lclId, ftlId, isInboundCard }: Props) => {
  const [count, setCount] = useState(0);
  // An effect event reads the latest props without being a dependency, so the effect below can
  // keep its empty list. An answer that is no number counts as 0, which shows no badge.
  const ask = useEffectEvent(() =>
    GeneralHostBridge.unreadLCLMessageCount(
      {
        ltl_id: lclId ?? '',
        ftl_relation_id: String(ftlId ?? ''),
        driver_id: info?.driverId,
        fleet_id: info?.fleetId,
        is_inbound: isInboundCard,
      },
      (answer) => setCount(Number(answer) || 0),
    ),
  );
  useEffect(() => {
    ask();
  }, []);
  return count;
};

export const DriverInfo = (props: Props) => {
  // disableCall wins over disableCallandChat: with both set the buttons still appear, without the
  // call button, so that chat can lead to support.
  const { info, disableCallandChat, disableCall, isInboundCard, hasSpace } = props;
  const dispatch = useAppDispatch();
  // Must stay above the early return, since React needs the same hooks on every draw.
  const unreadNumber = useUnreadCount(props);
  if (!info) return null;

  const product = productOf(props.lclId);
  const party = info.fleetId ? 'Fleet' : 'Driver';
  const onCallDriver = () => {
    GeneralTracking.trackingCallOnMyBookings(product, party);
    onDialCall(info.phone);
  };
  const onChatWithDriver = () => {
    // Leaves before the tracking, so a tap that leads to support isn't reported as a chat.
    if (disableCall) return dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));
    const booking = chatRequestOf(info, props);
    GeneralTracking.trackingChatOnMyBookings(product, party);
    // An inbound card skips the choice and goes to the host even with both parties known.
    if (booking.driver && booking.fleet_partner && !isInboundCard)
      dispatch(openContactPopup({ booking }));
    else GeneralHostBridge.openDriverChat(booking);
  };

  return (
    <View style={[blockStyles.block, hasSpace && styles.close, isInboundCard && styles.inbound]}>
      <View style={blockStyles.lines}>
        <InfoLine medium testID="vehicleInfo1">
          {keepPlateWhole(info.firstText.trim())}
        </InfoLine>
        <InfoLine medium testID="vehicleInfo2">
          {info.secondText}
        </InfoLine>
        <View style={blockStyles.row}>
          {info.avatar ? (
            <Image
              source={{ uri: info.avatar }}
              defaultSource={Images.noAvatar}
              style={styles.avatar}
            />
          ) : (
            <View style={styles.avatar}>
              <Icons.Avatar viewBox="0 0 16 16" width={10} height={10} />
            </View>
          )}
          <InfoLine testID="driverName">{info.driverName}</InfoLine>
        </View>
      </View>
      {(!disableCallandChat || disableCall) && (
        <GroupContactButtons
          disableCall={disableCall}
          disableChat={props.disableChat}
          borderBadgeColor={props.borderBadgeColor}
          unreadNumber={unreadNumber}
          onCallDriver={onCallDriver}
          onChatWithDriver={onChatWithDriver}
        />
      )}
    </View>
  );
};

/**
 * close overrides the lower half of the block's marginVertical, 10 to 2, as more buttons follow.
 */
const styles = StyleSheet.create({
  close: { marginBottom: 2 },
  inbound: { minHeight: 56 },
  avatar: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.grey_cecece,
  },
});
