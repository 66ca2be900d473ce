/*
 * Asks the customer to confirm an edit, with texts and action supplied by whoever opens the popup.
 * It adds the review time from the booking's settings and, on request, the vessel card.
 */
import { Icons } from '@common/icons/Icons';
import { useFirstPress } from '@common/utils/useFirstPress';
import type { LayerProps } from '@maritime/core/layers';
import { useFTLRelation } from '@maritime/state/bookingDetail/hooks';
import { BackAnd, Badge, CLOSING_MS, Message, Notice, SheetButton } from '@maritime/ui/Sheet';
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
  // In seconds. A function as `subTitle` receives it as text: 1800 becomes the 'minutes' text with
  // 30, and a missing time becomes an empty string.
  const reviewTime = useFTLRelation()?.settings?.timeToReviewChanges;
  const press = useFirstPress(CLOSING_MS);
  const accept = () =>
    press(() => {
      // The caller's action runs before the popup closes; the guard keeps a double tap from
      // running it twice.
      onPressRightBtn();
      onClose();
    });

  return (
    <Notice
      badge={
        <Badge flat>
          <Icons.EdittingBookingIcon />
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
