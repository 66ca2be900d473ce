/*
 * Explains the schedule window in a notice whose one button calls the onClose it was given; no
 * state is read or changed here.
 */
import { Icons } from '@common/icons/Icons';
import type { LayerProps } from '@maritime/core/layers';
import { translate } from '@maritime/translate';
import { Badge, Message, Notice, OutlinedButton } from '@maritime/ui/Sheet';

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
