/** A count that the host gives as a number or as its digits. Anything else is none. */
export const readCount = (answer: unknown) => {
  const isCount = typeof answer === 'number' || typeof answer === 'string';
  return isCount && /^\d+$/.test(String(answer)) ? Number(answer) : undefined;
};
