/*
 * Offers customer service to someone who wants to change an email address or phone number.
 * Confirming closes the popup and then, after a pause, dispatches a thunk that opens either the
 * host's chat or the in-app form, with a message already written for the topic. Both roads are
 * tracked under the same event.
 */
import { Icons } from '@common/icons/Icons';
import { openRoute } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { DialogV1 } from '@common/ui/DialogV1';
import { isCustomerServiceWorking } from '@common/utils/workingHours';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { translate } from '@profile/translate';
import { useRef } from 'react';

export type ChatTopic = 'email' | 'phone';

const CHAT_EVENT = 'Customer clicks Chat With CS to update info';

/** The chat while somebody answers there, and else the form. */
const askCustomerService =
  (topic: ChatTopic): AppThunk =>
  (_, getState) => {
    // Read when the thunk runs, after the popup's delays, so the working hours are judged at the
    // moment of opening.
    const { setting, userProfile } = getState();
    const isEmail = topic === 'email';
    const message = translate(isEmail ? 'iWantToChangeEmail' : 'iWantToChangePhoneNumber');
    const data = { 'Info update': isEmail ? 'Email' : 'Mobile' };

    if (isCustomerServiceWorking(setting.serverConfig)) {
      // A missing or empty country code falls back to 'id'.
      const country = userProfile.user.country_code || 'id';
      ProfileHostBridge.openCsChatHelperV2(message, 'CS Chat 24/7', country);
      ProfileHostBridge.trackMoengageEvent(CHAT_EVENT, data, 'moengage');
    } else {
      openRoute(Modules.WHOLE_VEHICLE_MODULE, {
        stack: VEHICLE_SCREENS.CUSTOMER_SERVICE_SCREEN,
        customerService: { defaultMessage: message },
        // Left out, it would come from the launch values.
        booking: undefined,
      });
      // Without a source argument the event has no trackingSource key, unlike the chat's event
      // above.
      ProfileHostBridge.trackMoengageEvent(CHAT_EVENT, data);
    }
  };

type CsChatPopupProps = { visible: boolean; topic: ChatTopic; onClose: () => void };

export const CsChatPopup = ({ visible, topic, onClose }: CsChatPopupProps) => {
  const dispatch = useAppDispatch();
  const lastPress = useRef<ReturnType<typeof setTimeout>>(undefined);

  const chat = () => {
    // Each press restarts the wait, so a double tap opens one chat: presses at 0 and 200 ms close
    // the popup at 500 and open the chat at 1000.
    clearTimeout(lastPress.current);
    lastPress.current = setTimeout(() => {
      onClose();
      // The host can't present its chat while this popup is still fading.
      setTimeout(() => dispatch(askCustomerService(topic)), 500);
    }, 300);
  };

  return (
    <DialogV1
      isVisible={visible}
      backdropOpacity={0.8}
      icon={<Icons.CSIcon2 width={23} height={32} fill={Colors.grassFive} />}
      description={translate('chatWithCustomerService')}
      leftButtonTitle={translate('back')}
      onLeftBtnPress={onClose}
      rightButtonTitle={translate('chatWithCs')}
      onRightBtnPress={chat}
      onRequestClose={onClose}
    />
  );
};
