import { formatTimeLeft } from '@common/booking/duration';
import { useTimeLeft } from '@common/utils/useTimeLeft';
import { myBookingsTranslate } from '@general/translate';

/**
 * The time left as a text, empty once it is over. `onFinish` is for a deadline that comes before the
 * customer's eyes: while she is away anything may have happened, and `onMissed` runs on her return.
 */
export const useCountdown = (remaining: number, onFinish: () => void, onMissed = () => {}) => {
  const { left, tickRef } = useTimeLeft(remaining, onFinish, onMissed);
  return { text: formatTimeLeft(left, myBookingsTranslate), left, tickRef };
};
