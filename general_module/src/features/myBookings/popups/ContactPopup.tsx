import { onBackButton } from '@common/platform/backButton';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { AppModal } from '@common/ui/AppModal';
import { ContactDialog } from '@common/ui/ContactDialog';
import { closeContactPopup, selectContactPopup } from '@general/core/appSlice';
import { translate } from '@general/translate';
import { useEffect } from 'react';

/** A card's driver and fleet partner, to write to or to call. */
export const ContactPopup = () => {
  const dispatch = useAppDispatch();
  const { visible, booking } = useAppSelector(selectContactPopup);
  const close = () => void dispatch(closeContactPopup());
  // Otherwise the screen under the popup would go back, and the popup stay.
  useEffect(() => {
    if (!visible) return;
    return onBackButton(() => {
      dispatch(closeContactPopup());
      return true;
    });
  }, [visible, dispatch]);
  return (
    <AppModal visible={visible} isFadedAnimation useDefaultBackdrop={false} onBackdropPress={close}>
      {booking && (
        <ContactDialog
          booking={booking}
          isInbound={false}
          setting={{}}
          showFleetAndDriver
          translate={(key) => translate(key)}
          onClose={close}
        />
      )}
    </AppModal>
  );
};
