import { Icons } from '@common/icons/Icons';
import { returnToInnerScreen } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { type Closable, GREEN_SECOND, GREY_FIRST } from './parts';

const backToDetail = () =>
  returnToInnerScreen(Modules.WHOLE_VEHICLE_MODULE, ROOT_STACK.BOOKING_DETAIL_SCREEN);

/** Asked before the card page is left. */
export const CancelPayment = ({ onClose }: Closable) => (
  <DialogV1
    onClose={onClose}
    mainIcon={<Icons.AccountWarning width={46} height={46} />}
    title={translate('cancelPayment')}
    subTitle={translate('areYouSureYouWantToCancelYourPayment')}
    {...GREY_FIRST}
    firstTitleBtn={translate('yes')}
    onPressFirstBtn={backToDetail}
    {...GREEN_SECOND}
    secondTitleBtn={translate('no')}
  />
);
