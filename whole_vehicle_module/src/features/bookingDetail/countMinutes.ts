import { TIME_1_MINUTE } from '@vehicle/booking/dates';

/** Moves a count once a minute, for the first time after two. Gives the function that stops it. */
export const countMinutes = (
  start: number,
  step: (count: number) => number,
  show: (count: number) => void,
) => {
  let count = start;
  const timer = setInterval(() => {
    show(count);
    count = step(count);
  }, TIME_1_MINUTE);
  return () => clearInterval(timer);
};
