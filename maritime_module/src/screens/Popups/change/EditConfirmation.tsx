import { Icons } from '@common/icons/Icons';
import type { LayerProps } from '../../../core/layers';
import { useFTLRelation } from '../../../state/bookingDetail/hooks';
import { BackAnd, Badge, Message, Notice, SheetButton } from '../Sheet';
import { useOnce } from '../useOnce';
import { VesselCard } from './CarrierCard';
import { reviewTimeText } from './rules';

export const EditConfirmation = ({
  title,
  subTitle,
  rightBtnLabel,
  onPressRightBtn,
  enableVesselInfo,
  onClose,
}: LayerProps<'edit'>) => {
  const reviewTime = useFTLRelation()?.settings?.timeToReviewChanges;
  const accept = useOnce(() => {
    onPressRightBtn();
    onClose();
  }, onPressRightBtn);

  return (
    <Notice
      badge={
        <Badge flat>
          <Icons.EdittingBookingIcon width={50} height={50} />
        </Badge>
      }
      title={title}
      footer={
        <BackAnd onBack={onClose}>
          <SheetButton testID="btn_popup_accept" title={rightBtnLabel} onPress={accept} />
        </BackAnd>
      }
    >
      <Message>
        {typeof subTitle === 'function' ? subTitle(reviewTimeText(reviewTime)) : subTitle}
      </Message>
      {enableVesselInfo && <VesselCard />}
    </Notice>
  );
};
