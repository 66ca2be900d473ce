/*
 * Picks the panel that matches the booking's header status: the search animation, the assistant,
 * the driver, or nothing. An expired payment hides the panel whatever the status is. While a
 * driver is being assigned or located, a second choice decides between the payment band and the
 * animation.
 */
import { FTL_STATUS } from '@common/booking/enums';
import { isWaitingForPayment } from '@common/booking/statusGroups';
import { useAppSelector } from '@common/state/store';
import { useFromBooking, useHeaderStatus } from '@vehicle/booking/hooks/fields';
import {
  useIsOnlinePaymentMethod,
  useIsPaymentExpired,
  usePaymentStatus,
} from '@vehicle/booking/hooks/payment';
import { selectCustomerTimeoutAt } from '../selectors';
import { BriselAssistant } from './BriselAssistant';
import { DriverInfo } from './DriverInfo';
import { LocatingDriverAnimation } from './LocatingDriverAnimation';
import { isUnderReview } from './rules';
import { WaitingForPayment } from './WaitingForPayment';

/** The search for a driver begins when the booking is paid. */
const AssingingStage = () => {
  const isPaidOnline = useIsOnlinePaymentMethod();
  const timeoutAt = useAppSelector(selectCustomerTimeoutAt);
  const isPending = isWaitingForPayment(usePaymentStatus());
  // The payment band needs all three: an online method, no customer timeout yet, and a payment
  // that is still waiting. Once a timeout is set the animation takes over, even if the payment
  // status still reads as pending.
  return isPaidOnline && !timeoutAt && isPending ? (
    <WaitingForPayment />
  ) : (
    <LocatingDriverAnimation />
  );
};

/** Who drives, or what is being done to find somebody. */
export const DriverStatus = () => {
  const status = useHeaderStatus();
  const isReviewed = useFromBooking(isUnderReview);
  if (useIsPaymentExpired()) return null;

  switch (status) {
    case FTL_STATUS.assigning_driver:
    case FTL_STATUS.locating_driver:
      return <AssingingStage />;
    case FTL_STATUS.recovering:
      return <LocatingDriverAnimation />;
    case FTL_STATUS.driver_accept_booking:
      return isReviewed ? <LocatingDriverAnimation /> : <DriverInfo />;
    case FTL_STATUS.cs_finding_driver:
      return <BriselAssistant />;
    case FTL_STATUS.locating_driver_timeout:
      return null;
    default:
      // Statuses not named above land here; DriverInfo itself renders nothing while there is no
      // name to show.
      return <DriverInfo />;
  }
};
