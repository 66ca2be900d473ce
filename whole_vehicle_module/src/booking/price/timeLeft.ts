import { formatDuration } from '@common/booking/duration';
import { Colors } from '@common/ui/colors';
import { now } from '@common/utils/now';
import { translate } from '@vehicle/translate';

export const MILLIS_IN_1_HOUR = 3_600_000;
export const MILLIS_IN_10_MINUTE = 600_000;

/** Whole seconds until a time in seconds; negative once it has passed. */
export const getTimeDiff = (seconds: number) => Math.round((seconds * 1000 - now()) / 1000);

const partOf = (count: number) => (count < 10 ? count : String(count));

/** Nothing is padded: who shows two digits pads them. */
export const getTimeLabel = (seconds: number) =>
  seconds >= 0
    ? { minutes: partOf(Math.floor(seconds / 60)), seconds: partOf(seconds % 60) }
    : { minutes: '0', seconds: '00' };

/** Red when the time to confirm runs out, of which a company has more. */
export const getTextColor = (isBusiness: boolean, milliseconds: number) =>
  milliseconds <= (isBusiness ? MILLIS_IN_1_HOUR : MILLIS_IN_10_MINUTE)
    ? Colors.red
    : Colors.lightBlack;

/** "1h 30m", "1h" or "59m". */
export const formatEtaTime = (milliseconds: number) => formatDuration(milliseconds, translate);
