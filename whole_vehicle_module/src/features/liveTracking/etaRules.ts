import { TIME_1_HOURS, TIME_1_MINUTE } from '@vehicle/booking/dates';
import { translate } from '@vehicle/translate';

const UNITS = [
  { length: 86_400, text: 'day' },
  { length: 3600, text: 'hr' },
  { length: 60, text: 'min' },
] as const;

const unitOf = (seconds: number) => UNITS.find(({ length }) => seconds >= length);

/** The number in the driver's bubble. */
export const convertSecondToTime = (seconds: number) => {
  const unit = unitOf(seconds);
  return unit ? Math.round(seconds / unit.length) : seconds;
};

/** The unit under that number. */
export const convertTimeToText = (seconds: number) => translate(unitOf(seconds)?.text ?? 'sec');

const RUNGS = [
  { above: 48 * TIME_1_HOURS, wait: 24 * TIME_1_HOURS },
  { above: 24 * TIME_1_HOURS, wait: 12 * TIME_1_HOURS },
  { above: 12 * TIME_1_HOURS, wait: 6 * TIME_1_HOURS },
  { above: 6 * TIME_1_HOURS, wait: 2 * TIME_1_HOURS },
  { above: 2 * TIME_1_HOURS, wait: TIME_1_HOURS },
  { above: TIME_1_HOURS, wait: 10 * TIME_1_MINUTE },
  { above: 30 * TIME_1_MINUTE, wait: 5 * TIME_1_MINUTE },
  { above: 10 * TIME_1_MINUTE, wait: 2 * TIME_1_MINUTE },
];

/** Milliseconds until the ETA is asked for again: the nearer the driver, the sooner. */
export const getTimeUpdateEta = (seconds: number) =>
  RUNGS.find(({ above }) => seconds * 1000 > above)?.wait ?? TIME_1_MINUTE;

/** So near that the arrival at the stop is watched for. */
export const checkConditionToCallDepart = (seconds: number) => seconds * 1000 <= 30 * TIME_1_MINUTE;

/** Travel time lengthened by so many percent for the traffic. */
export const withTrafficBuffer = (seconds: number, percent: number) =>
  // Multiplied first: 1.15 has no exact form, and 100 s would come out as 114.
  percent ? Math.floor((seconds * (100 + percent)) / 100) : seconds;
