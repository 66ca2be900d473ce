/*
 * Stacks the blocks of the summary tab, leaving out the account, attachments, edit and rating
 * blocks when the booking is inbound. The component takes no props, so memo lets it sit out its
 * parent's renders, and it draws again when one of its two hooks reports a change.
 */
import { useBookingField, useIsInbound } from '@vehicle/booking/hooks/fields';
import { memo } from 'react';
import { PriceBreakdown } from '../price/PriceBreakdown';
import { EditCancelBtn } from './EditCancelBtn';
import { RateExperience } from './RateExperience';
import { SubAccount } from './SubAccount';
import { Summary } from './Summary';
import { YourAttachments } from './YourAttachments';

/** A recipient sees the card, and the price only if it is theirs to pay. */
export const SummaryTab = memo(function SummaryTab() {
  const isInbound = useIsInbound();
  const isPayer = useBookingField('isPayer');
  return (
    <>
      <Summary />
      {!isInbound || isPayer ? <PriceBreakdown /> : null}
      {!isInbound && (
        <>
          <SubAccount />
          <YourAttachments />
          <EditCancelBtn />
          <RateExperience />
        </>
      )}
    </>
  );
});
