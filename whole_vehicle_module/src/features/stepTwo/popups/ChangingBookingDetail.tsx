import { showLoading } from '@common/state/showLoading';
import { useAppDispatch } from '@common/state/store';
import { translate } from '@vehicle/translate';
import { DialogV1, type DialogV1Props } from '@vehicle/ui/dialogs/DialogV1';
import { backAndOn } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';

type ChangingBookingDetailProps = DialogV1Props & { todo?: () => void };

/** The change that was asked for costs the booking its assigned driver. */
export const ChangingBookingDetail = ({ todo, ...props }: ChangingBookingDetailProps) => {
  const dispatch = useAppDispatch();

  // Not before the sheet has gone for good: the change may draw the whole screen anew. Until then a
  // second tap would press what lies beneath, Next or Confirm, for the booking as it was.
  const proceed = () => {
    if (!todo) return;
    const hideLoading = dispatch(showLoading);
    setTimeout(() => {
      hideLoading();
      todo();
    }, 500);
  };

  return (
    <DialogV1
      {...props}
      mainIcon={Images.changeBookingRequirment}
      title={translate('changingBookingDetails')}
      subTitle={translate('ifYouChangeTheseBookingDetails')}
      {...backAndOn}
      firstTitleBtn={translate('goBack')}
      secondTitleBtn={translate('proceed')}
      onPressSecondBtn={proceed}
    />
  );
};
