import { openRoute } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { useCloseFirst } from '@vehicle/ui/dialogs/useCloseFirst';
import { Images } from '@vehicle/ui/images';

const DEFAULT_LIMIT = 15;

/** Another account has other prices, and may have fewer stops: the booking starts over. */
export const UpdatePricePopup = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const isBusiness = useIsBpUser();
  const { serverConfig } = useAppSelector(({ setting }) => setting);
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.numberOfLocations) - 1;

  const limit = isBusiness
    ? serverConfig.business_account_number_dropping_of_destination
    : serverConfig.customer_number_dropping_of_destination;
  const isShortened = dropOffs > (Number(limit) || DEFAULT_LIMIT);

  const closeFirst = useCloseFirst(() => {
    onClose();
    dispatch(fullViewScreenAction.showAppLoading());
  });
  const startOver = closeFirst(() => {
    openRoute('creation_stack', { stack: CREATE_STACK.FIRST_STEP_SCREEN });
    dispatch(fullViewScreenAction.hideAppLoading());
  });

  return (
    <PopupArea onPress={startOver}>
      <DialogV2
        mainIcon={Images.karvellonIcon}
        subTitle={translate(
          isShortened ? 'weHaveUpdatedYourPriceAndDestination' : 'weHaveUpdatedYourPrice',
        )}
        onClose={startOver}
      />
    </PopupArea>
  );
};
