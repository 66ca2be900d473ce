/** Text is parsed, broken text gives an empty record, and anything else is taken as it is. */
export const parseJSON = (value: unknown): unknown => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return {};
  }
};

/** Reads a launch value or a host answer, as above. */
export const convertJSON = <Value = Record<string, unknown>>(value: unknown) =>
  parseJSON(value) as Value | undefined;
