/*
 * Draws the footer for a booking that has a driver or a fleet: two lines of text, a name with a
 * portrait, and buttons to call and to chat. The driver's details come first and the fleet's fill
 * the gaps. The unread count comes back from the host through a callback, and the flags passed in
 * decide which buttons appear and where the chat leads.
 */
import { onDialCall } from '@common/host/calls';
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { Modules } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { keepPlateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import { Portrait } from '@portal/core/Portrait';
import type { UnreadCountRequest } from '@portal/core/types';
import { joined, openCSSupportPopup } from '@portal/core/utils';
import { openChat } from '@portal/state/serverConfigSlice';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ChatIds, chatRequestOf, type DriverAndFleetInfo, type Reach } from './footerRules';
import { FooterLine, Frame, RoundButton, Row } from './parts';

/** Asked when the card appears, and with each pull to refresh. */
const useUnreadCount = (request: UnreadCountRequest, refreshing: boolean) => {
  const [count, setCount] = useState(0);
  // A ref, since it only marks the first run of the effect and changing it needs no new render.
  const isNew = useRef(true);
  // Depends on `refreshing` alone: the request is a new object on each render and, as a
  // dependency, would be sent again each time.
  useEffect(() => {
    // The effect also runs when `refreshing` falls back to false. This test skips that run, so a
    // pull asks once and not twice.
    if (isNew.current || refreshing) {
      // An answer that isn't a number counts as 0, which hides the badge.
      PortalHostBridge.unreadLCLMessageCount(request, (answer) => setCount(Number(answer) || 0));
    }
    isNew.current = false;
  }, [refreshing]);
  return count;
};

type DriverInfoProps = ChatIds &
  Reach & { info: DriverAndFleetInfo; refreshing: boolean; bubbleBorderColor: string };

export const DriverInfo = ({
  info,
  disableCall = false,
  disableChat = false,
  disableCallandChat = false,
  refreshing,
  bubbleBorderColor,
  ...ids
}: DriverInfoProps) => {
  const dispatch = useAppDispatch();
  const { driver, fleet } = info;
  // Each field falls back by itself, and on an empty string too: a driver with a name but no phone
  // is shown by name and called on the fleet's number.
  const name = driver.name || fleet.name;
  const phone = driver.phone || fleet.phone;
  const unread = useUnreadCount(
    {
      ltl_id: ids.lclId ?? '',
      ftl_relation_id: ids.ftlId,
      driver_id: driver.id,
      fleet_id: fleet.id,
    },
    refreshing,
  );

  const chat = () => {
    // The fleet has named no driver in time: only customer service can help.
    if (disableCall) return openCSSupportPopup();
    // A request that names both a driver and a fleet partner opens the chat through the store. Any
    // other goes to the host app.
    const request = chatRequestOf(info, ids);
    if (request.driver && request.fleet_partner) dispatch(openChat(request));
    else PortalHostBridge.openDriverChat(request);
  };

  const buttons = (
    <>
      {!disableCall && !!phone && (
        <RoundButton
          label={joined([commonTranslate(Modules.CUSTOMER_APP, 'textCall'), name], ', ')}
          onPress={() => onDialCall(phone)}
          testID="btn_card_call"
        >
          <Icons.CallIcon />
        </RoundButton>
      )}
      {!disableChat && (
        <RoundButton
          label={joined([commonTranslate(Modules.CUSTOMER_APP, 'textChat'), name, unread], ', ')}
          onPress={chat}
          testID="btn_card_chat"
        >
          <Icons.ChatIcon />
          {unread !== 0 && (
            <View style={[styles.badge, { borderColor: bubbleBorderColor }]}>
              <Text h8 bold allowFontScaling={false} testID="txt_card_unread">
                {unread}
              </Text>
            </View>
          )}
        </RoundButton>
      )}
    </>
  );

  // disableCallandChat removes both buttons unless disableCall is set as well. In that case the
  // chat button stays, unless disableChat hides it, because it then leads to customer service.
  return (
    <Frame buttons={(!disableCallandChat || disableCall) && buttons} testID="footer_driver">
      <FooterLine medium>{keepPlateWhole(info.firstText)}</FooterLine>
      <FooterLine>{info.secondText}</FooterLine>
      {name ? (
        <Row>
          <Portrait address={driver.avatar || fleet.avatar} size={20} />
          <FooterLine>{name}</FooterLine>
        </Row>
      ) : null}
    </Frame>
  );
};

/**
 * The badge is a circle of 22 for a short count and widens for a longer one. Its height is fixed,
 * which is why the count inside doesn't follow the phone's font size.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    minWidth: 22,
    height: 22,
    paddingHorizontal: 2,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.yellowChat,
  },
});
