type Key = 'tallyMinute' | 'tallyHour' | 'tallyHourMinute';
type Translate = (key: Key, values: Record<string, number>) => string;

/** "1h 30m", "1h" or "59m", in the words of the module that asks. */
export const formatDuration = (milliseconds: number, translate: Translate) => {
  const hour = Math.trunc(milliseconds / 3_600_000);
  const minute = Math.trunc((milliseconds % 3_600_000) / 60_000) || 0;
  if (!(hour > 0)) return translate('tallyMinute', { minute });
  return minute ? translate('tallyHourMinute', { hour, minute }) : translate('tallyHour', { hour });
};
