/** Tells seconds from milliseconds by the stamp's length. A missing stamp gives NaN: never due. */
export const convertSecondsTooMillis = (stamp: number | string | null | undefined) => {
  const millis = Number(stamp ?? Number.NaN);
  const { length } = String(stamp);
  if (length === 10) return millis * 1000;
  return length === 7 ? millis * 1_000_000 : millis;
};
