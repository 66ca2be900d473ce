type Key = 'tallySeconds' | 'tallyMinute' | 'tallyHour' | 'tallyHourMinute';
type Translate = (key: Key, values: Record<string, number>) => string;

const partsOf = (milliseconds: number) => ({
  hour: Math.trunc(milliseconds / 3_600_000),
  minute: Math.trunc((milliseconds % 3_600_000) / 60_000) || 0,
});

/** "1h 30m", "1h" or "59m", in the words of the module that asks. */
export const formatDuration = (milliseconds: number, translate: Translate) => {
  const { hour, minute } = partsOf(milliseconds);
  if (!(hour > 0)) return translate('tallyMinute', { minute });
  return minute ? translate('tallyHourMinute', { hour, minute }) : translate('tallyHour', { hour });
};

/** What is left of a countdown: "1h 0m", "59m 5s" or "5s", and nothing once it is over. */
export const formatTimeLeft = (milliseconds: number, translate: Translate) => {
  if (!(milliseconds >= 0)) return '';
  const { hour, minute } = partsOf(milliseconds);
  if (hour) return translate('tallyHourMinute', { hour, minute });
  const seconds = translate('tallySeconds', {
    seconds: Math.floor((milliseconds % 60_000) / 1000),
  });
  return minute ? `${translate('tallyMinute', { minute })} ${seconds}` : seconds;
};
