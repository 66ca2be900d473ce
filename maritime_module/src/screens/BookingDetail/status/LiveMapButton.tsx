/*
 * Draws a button to the live tracking screen, titled as plain progress once the booking is
 * completed and as live progress before that.
 */
import { HEADER_STATUS } from '@maritime/core/constants';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { BandButton } from '@maritime/ui/band/parts';

export const LiveMapButton = () => {
  const navigation = useBookingNavigation();
  const status = useHeaderStatusId();
  // Only a canceled booking hides the button; a status that isn't known yet still shows it.
  if (status === HEADER_STATUS.CANCELED) return null;
  return (
    <BandButton
      title={translate(status === HEADER_STATUS.COMPLETED ? 'progress' : 'liveProgress')}
      onPress={() => navigation.navigate(BOOKING_STACK.LIVE_TRACKING)}
      testID="btn_live_progress"
    />
  );
};
