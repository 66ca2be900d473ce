import { formatTimeLeft } from '@common/booking/duration';
import { useTimeLeft } from '@common/utils/useTimeLeft';
import { translate } from '@vehicle/translate';

/** The time left as a text, empty once it is over; `tickRef` has its milliseconds. */
export const useCountdown = (milliseconds: number, onFinish: () => void) => {
  const { left, tickRef } = useTimeLeft(milliseconds, onFinish);
  return { text: formatTimeLeft(left, translate), left, tickRef };
};
