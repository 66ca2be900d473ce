/**
 * Reads a launch value or a host answer: text is parsed, broken text gives an empty record, and
 * anything else is taken as it is.
 */
export const convertJSON = <Value = Record<string, unknown>>(value: unknown): Value | undefined => {
  if (typeof value !== 'string') return value as Value | undefined;
  try {
    return JSON.parse(value) as Value;
  } catch {
    return {} as Value;
  }
};
