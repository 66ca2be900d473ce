/*
 * Draws the dialogs for a payment whose time has run out, be it a booking's, an edit's or a tip's.
 * They share `Expired`, which fixes the icon, title and button and leaves the rest to its caller.
 */
import { Image } from '@common/ui/Image';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { translate } from '@vehicle/translate';
import { useBookingCard } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1, type DialogV1Props } from '@vehicle/ui/dialogs/DialogV1';
import { ICON_BOTTOM_SHEET } from '@vehicle/ui/dialogs/PopupBadge';
import { styles } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';

type Props = { onClose: () => void };

const ICON = { width: ICON_BOTTOM_SHEET, height: ICON_BOTTOM_SHEET };

/**
 * The caller's props are spread first, so the fixed ones below win over them.
 */
const Expired = (props: DialogV1Props) => (
  <DialogV1
    {...props}
    mainIcon={<Image source={Images.circleXRedIcon} style={ICON} />}
    title={translate('paymentTimeExpired')}
    thirdTitleBtn={translate('bookingDetails')}
    thirdBtnContainerStyle={styles.thirdGrassBtn}
    thirdBtnTextStyle={styles.textWhiteColor}
  />
);

export const PaymentTimeExpired = ({ onClose }: Props) => {
  // Used only as a yes or no: with an edit's payment in the store, the message speaks of the edit.
  const isOfEdit = useVehicleSelector(({ booking }) => booking.quotePayment?.id);
  const vehicle = useBookingCard();
  return (
    <Expired
      onClose={onClose}
      subTitle={translate(
        isOfEdit ? 'weWereUnableToUpdateYourEdit' : 'yourBookingHasExpiredDueToNonPayment',
      )}
      vehicle={vehicle}
    />
  );
};

export const PaymentTippingTimeExpired = ({ onClose }: Props) => (
  <Expired onClose={onClose} subTitle={translate('yourTipTransationHasExpired')} />
);
