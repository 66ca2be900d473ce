import { Icons } from '@common/icons/Icons';
import type { LAYER_NAME, LayerProps } from '@general/core/layers';
import { myBookingsTranslate } from '@general/translate';
import { BadgeSheet } from '../ui/BadgeSheet';

/** What a tag is for. */
export const SubAccountTagInfo = ({
  onBack,
  onSelect,
}: LayerProps<LAYER_NAME.SUB_ACCOUNT_TAG_INFO>) => (
  <BadgeSheet
    icon={<Icons.SubAccountTagIcon />}
    title={myBookingsTranslate('subAccountTag')}
    message={myBookingsTranslate('subAccountInfoScript')}
    actionTitle={myBookingsTranslate('selectTag')}
    onAction={onSelect}
    onBack={onBack}
    testID="tag_info"
  />
);
