/*
 * Tells the customer to add the tip again, and reloads the payment with its terms when the button
 * is pressed. The tip flow opens this dialog when the check of an online tip's settings is
 * rejected. No tip is given from here.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { styles } from '@vehicle/ui/dialogs/styles';
import { reloadTippingTerms } from '../addTipFlow';

export const ActionNeeded = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={<Icons.RetryBooking />}
      title={translate('actionNeeded')}
      subTitle={translate('someUpdatesHaveBeenMadePleaseAddYourTipAgain')}
      thirdTitleBtn={translate('ok')}
      thirdBtnContainerStyle={styles.thirdGrassBtn}
      thirdBtnTextStyle={styles.textWhiteColor}
      onPressThirdBtn={() => dispatch(reloadTippingTerms)}
    />
  );
};
