import { Icons } from '@common/icons/Icons';
import type { LayerProps } from '../../../core/layers';
import { translate } from '../../../translate';
import { Badge, Message, Notice, OutlinedButton } from '../../../ui/Sheet';

export const ScheduleExplanation = ({ onClose }: LayerProps<'scheduleExplanation'>) => (
  <Notice
    badge={
      <Badge>
        <Icons.GuaranteeIcon />
      </Badge>
    }
    title={translate('aboutScheduleWindow')}
    footer={<OutlinedButton title={translate('gotIt')} onPress={onClose} />}
  >
    <Message>{translate('yourGoodsWillShip')}</Message>
  </Notice>
);
