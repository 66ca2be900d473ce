import { readFields } from '@common/api/readFields';

/** Text is parsed, broken text gives an empty record, and anything else is taken as it is. */
export const parseJSON = (value: unknown): unknown => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return {};
  }
};

/** Reads a launch value or a host answer: as above, without the fields of the wrong form. */
export const convertJSON = <Value = Record<string, unknown>>(value: unknown) =>
  readFields(parseJSON(value)) as Value | undefined;
