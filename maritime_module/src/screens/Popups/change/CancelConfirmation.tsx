/*
 * Asks for confirmation before a booking is cancelled, or sends the customer to support when
 * `isCancellable` says no. That one answer picks the message, the button and what the button does,
 * so the three agree. Going on leads to the reason step through `onOpenReason`, or to the support
 * chat through the host bridge; nothing is cancelled here.
 */
import { Icons } from '@common/icons/Icons';
import { useFirstPress } from '@common/utils/useFirstPress';
import type { LayerProps } from '@maritime/core/layers';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useBooking, useCargoReceivedDepot } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import {
  BackAnd,
  Badge,
  CLOSING_MS,
  Message,
  Notice,
  OutlinedButton,
  SheetButton,
} from '@maritime/ui/Sheet';
import { VesselCard } from './CarrierCard';
import { isCancellable } from './rules';

export const CancelConfirmation = ({ onClose, onOpenReason }: LayerProps<'cancelConfirmation'>) => {
  const booking = useBooking();
  // Worked out on each render, so a change in the booking or depot state switches the open popup
  // to the other variant.
  const canCancel = isCancellable(booking, useCargoReceivedDepot());

  const press = useFirstPress(CLOSING_MS);
  const goOn = () =>
    press(() => {
      // The popup closes first, whichever step follows.
      onClose();
      // A booking without an id has no chat to open, so the popup just closes.
      if (canCancel) onOpenReason();
      else if (booking.id) {
        // `?? undefined` turns a null country code into an omitted argument.
        MaritimeHostBridge.openChatCSByBookingId(booking.id, booking.countryCode ?? undefined);
      }
    });

  return (
    <Notice
      badge={
        <Badge flat>
          <Icons.PxCancel width={36} height={36} />
        </Badge>
      }
      title={translate('cancelBooking')}
      footer={
        <BackAnd onBack={onClose}>
          {canCancel ? (
            <OutlinedButton
              title={translate('cancelAndSave')}
              border={MaritimeColors.tomato}
              color={MaritimeColors.tomato}
              onPress={goOn}
            />
          ) : (
            <SheetButton title={translate('chat')} onPress={goOn} />
          )}
        </BackAnd>
      }
    >
      <Message>
        {translate(canCancel ? 'areYouSureYouWantToCancel' : 'yourGoodsHasCollected')}
      </Message>
      <VesselCard />
    </Notice>
  );
};
