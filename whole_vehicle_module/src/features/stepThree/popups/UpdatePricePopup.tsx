import { useIsBpUser } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { Images } from '@vehicle/ui/images';

const DEFAULT_LIMIT = 15;

/** Another account has other prices, and may have fewer stops. */
export const UpdatePricePopup = ({ onClose }: { onClose: () => void }) => {
  const isBusiness = useIsBpUser();
  const { serverConfig } = useAppSelector(({ setting }) => setting);
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.numberOfLocations) - 1;

  const limit = isBusiness
    ? serverConfig.business_account_number_dropping_of_destination
    : serverConfig.customer_number_dropping_of_destination;
  const isShortened = dropOffs > (Number(limit) || DEFAULT_LIMIT);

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
