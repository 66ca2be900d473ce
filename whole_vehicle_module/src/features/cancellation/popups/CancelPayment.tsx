import { Icons } from '@common/icons/Icons';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { GREEN_SECOND, GREY_FIRST } from './parts';

/** Asked before the card page is left. */
export const CancelPayment = ({ onLeave, onClose }: LayerProps<LAYER_NAME.CANCEL_2C2P_PAYMENT>) => (
  <DialogV1
    onClose={onClose}
    mainIcon={<Icons.AccountWarning width={30} height={30} />}
    title={translate('cancelPayment')}
    subTitle={translate('areYouSureYouWantToCancelYourPayment')}
    {...GREY_FIRST}
    firstTitleBtn={translate('yes')}
    onPressFirstBtn={onLeave}
    {...GREEN_SECOND}
    secondTitleBtn={translate('no')}
  />
);
