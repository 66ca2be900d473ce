/*
 * Shows the contact dialog in a modal for as long as the store's contact popup state says it is
 * visible. Opening and closing both go through that state: the close action is dispatched here,
 * and the next render takes the dialog away. The dialog is mounted only while visible, so its
 * reading of the booking and its hold on the back button start and end with it.
 */
import { onBackButton } from '@common/platform/backButton';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { AppModal } from '@common/ui/AppModal';
import { ContactDialog } from '@common/ui/ContactDialog';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { useBooking } from '@vehicle/booking/hooks/fields';
import { closeContactPopup } from '@vehicle/core/appSlice';
import { translate } from '@vehicle/translate';
import { useEffect } from 'react';
import { selectServerConfig } from '../selectors';

type DialogProps = { showFleetAndDriver: boolean; onClose: () => void };

const Dialog = ({ showFleetAndDriver, onClose }: DialogProps) => {
  const booking = useBooking();
  const unreadMessage = useAppSelector(({ vehicle }) => vehicle.booking.unreadMessage);
  const config = useAppSelector(selectServerConfig);

  // Otherwise the screen under the popup would go back, and the popup stay.
  useEffect(
    () =>
      onBackButton(() => {
        // The effect runs once and keeps the first `onClose` it was given. That is enough, since
        // every render's `close` dispatches the same action.
        onClose();
        return true;
      }),
    [],
  );

  // The booking's own phone numbers win over the configured ones. `||` also passes over an empty
  // string, and '' is left when neither has a number. A switch that is missing from the settings
  // counts as off.
  return (
    <ContactDialog
      booking={booking}
      isInbound={Boolean(booking?.isInbound)}
      setting={{
        enableBusinessChatService: Boolean(config.contact_cs_business_chat_service),
        enableBusinessCallService: Boolean(config.contact_cs_business_call_service),
        enableIndividualChatService: Boolean(config.contact_cs_individual_chat_service),
        enableIndividualCallService: Boolean(config.contact_cs_individual_call_service),
        customerServicePhoneNumber:
          booking?.customer_service_phone_number || config.customer_service_phone_number || '',
        businessServicePhoneNumber:
          booking?.business_service_phone_number || config.business_service_phone_number || '',
        enableNetWorkEffect: Boolean(config.enable_network_effect),
      }}
      showFleetAndDriver={showFleetAndDriver}
      translate={translate}
      unreadMsgByChannel={unreadMessage}
      onClose={onClose}
    />
  );
};

/** Whom the customer can reach about the open booking, over any of its screens. */
export const ContactPopup = () => {
  const dispatch = useAppDispatch();
  const { visible, showFleetAndDriver } = useAppSelector(({ vehicle }) => vehicle.app.contactPopup);
  // `void` drops what dispatch returns, because this function also serves as an effect's cleanup,
  // which should return nothing.
  const close = () => void dispatch(closeContactPopup());

  // A booking that ends under the popup must not leave it open for the next one.
  useEffect(() => close, []);

  return (
    <AppModal visible={visible} isFadedAnimation useDefaultBackdrop={false}>
      <PopupBoundary request={visible} close={close}>
        {visible && <Dialog showFleetAndDriver={showFleetAndDriver} onClose={close} />}
      </PopupBoundary>
    </AppModal>
  );
};
