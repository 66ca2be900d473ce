import { Icons } from '@common/icons/Icons';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { backAndOn } from '@vehicle/ui/dialogs/styles';

/** What a tag is for. */
export const SubAccountTag = (props: LayerProps<LAYER_NAME.SUB_ACCOUNT_TAG>) => (
  <DialogV1
    {...props}
    mainIcon={<Icons.SubAccountTagIcon />}
    title={translate('subAccountTag')}
    subTitle={translate('subAccountInfoScript')}
    {...backAndOn}
    firstTitleBtn={translate('back')}
    secondTitleBtn={translate('selectTag')}
  />
);
