/*
 * Tells the customer that the price has been updated, with a longer text if the stops now exceed
 * the destination limit. Closing is left to the caller's onClose.
 */
import { useAppSelector } from '@common/state/store';
import { getDestinationLimit } from '@vehicle/features/createBooking/account/accountRules';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { Images } from '@vehicle/ui/images';

/** Another account has other prices, and may have fewer stops. */
export const UpdatePricePopup = ({ onClose }: { onClose: () => void }) => {
  // One location is not a drop-off: 4 locations make 3, which counts as shortened under a limit of
  // 2.
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.numberOfLocations) - 1;
  const isShortened = dropOffs > useAppSelector(getDestinationLimit);

  return (
    <PopupArea onPress={onClose}>
      <DialogV2
        mainIcon={Images.karvellonIcon}
        subTitle={translate(
          isShortened ? 'weHaveUpdatedYourPriceAndDestination' : 'weHaveUpdatedYourPrice',
        )}
        onClose={onClose}
      />
    </PopupArea>
  );
};
