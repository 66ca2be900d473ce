import { useTimeLeft } from '@common/utils/useTimeLeft';
import { translate } from '@vehicle/translate';

const timeText = (milliseconds: number) => {
  if (milliseconds < 0) return '';
  const total = Math.floor(milliseconds / 1000);
  const hour = Math.floor(total / 3600);
  const minute = Math.floor((total % 3600) / 60);
  if (hour > 0) return translate('tallyHourMinute', { hour, minute });
  const seconds = translate('tallySeconds', { seconds: total % 60 });
  return minute > 0 ? `${translate('tallyMinute', { minute })} ${seconds}` : seconds;
};

/** The time left as a text, empty once it is over; `tickRef` has its milliseconds. */
export const useCountdown = (milliseconds: number, onFinish: () => void) => {
  const { left, tickRef } = useTimeLeft(milliseconds, onFinish);
  return { text: timeText(left), left, tickRef };
};
