import { translate } from '@vehicle/translate';
import { DialogV1, type DialogV1Props } from '@vehicle/ui/dialogs/DialogV1';
import { backAndOn } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';

type ChangingBookingDetailProps = DialogV1Props & { todo?: () => void };

/** The change that was asked for costs the booking its assigned driver. */
export const ChangingBookingDetail = ({ todo, ...props }: ChangingBookingDetailProps) => (
  <DialogV1
    {...props}
    mainIcon={Images.changeBookingRequirment}
    title={translate('changingBookingDetails')}
    subTitle={translate('ifYouChangeTheseBookingDetails')}
    {...backAndOn}
    firstTitleBtn={translate('goBack')}
    secondTitleBtn={translate('proceed')}
    // Not before the sheet has gone for good: the change may draw the whole screen anew.
    onPressSecondBtn={() => todo && setTimeout(todo, 500)}
  />
);
