import { HEADER_STATUS } from '../../../core/constants';
import { BOOKING_STACK, useBookingNavigation } from '../../../core/navigation';
import { useHeaderStatusId } from '../../../state/bookingDetail/hooks';
import { translate } from '../../../translate';
import { BandButton } from '../../../ui/band/parts';

export const LiveMapButton = () => {
  const navigation = useBookingNavigation();
  const status = useHeaderStatusId();
  if (status === HEADER_STATUS.CANCELED) return null;
  return (
    <BandButton
      title={translate(status === HEADER_STATUS.COMPLETED ? 'progress' : 'liveProgress')}
      onPress={() => navigation.navigate(BOOKING_STACK.LIVE_TRACKING)}
      testID="btn_live_progress"
    />
  );
};
