import { type Form, formOf } from './fieldForms';
import { isRecord } from './replies';

const WRONG = Symbol('wrong form');

/** Gives the value, a mended copy or `WRONG`. `name` is the field that holds it. */
type Reader = (value: unknown, name: string) => unknown;

const told = new Set<string>();

/** The name only: the value may be a customer's. */
const tellOnce = (name: string) => {
  if (!told.has(name)) console.warn(`"${name}" came in the wrong form, and is left out`);
  told.add(name);
};

/** Android hands nested values over as JSON text: whoever parses it comes here again. */
export const isJsonText = (value: unknown) => typeof value === 'string' && /^\s*[[{]/.test(value);

const isWritten = (value: unknown) => typeof value === 'string' || typeof value === 'number';

const readEach = (record: Record<string, unknown>, readField: Reader) => {
  let read = record;
  for (const name of Object.keys(record)) {
    const given = record[name];
    const value = given == null ? given : readField(given, name);
    if (Object.is(value, given)) continue;
    if (read === record) read = { ...record };
    read[name] = value;
    if (value !== WRONG) continue;
    delete read[name];
    tellOnce(name);
  }
  return read;
};

const readRecord: Reader = (value, owner) => {
  if (!isRecord(value)) return WRONG;
  return readEach(value, (field, name) => {
    const form = formOf(name, owner);
    return form ? READERS[form](field, name) : field;
  });
};

const listOf =
  (readItem: Reader): Reader =>
  (value, name) => {
    if (!Array.isArray(value)) return isJsonText(value) ? value : WRONG;
    const items = value.map((item) => readItem(item, name)).filter((item) => item !== WRONG);
    const isSame = items.length === value.length && items.every((item, at) => item === value[at]);
    return isSame ? value : items;
  };

const orUnderData =
  (readList: Reader): Reader =>
  (value, owner) =>
    isRecord(value) && 'data' in value
      ? readEach(value, (field, name) => (name === 'data' ? readList(field, owner) : field))
      : readList(value, owner);

const readText: Reader = (value) => (isWritten(value) ? String(value) : WRONG);

const PLAIN_NUMBER = /^-?\d+(\.\d+)?$/;

/** Some services write decimals as texts: added to a price, one would be set behind its digits. */
const readNumber: Reader = (value) => {
  if (!isWritten(value) || !/\d|^$/.test(String(value))) return WRONG;
  return PLAIN_NUMBER.test(String(value)) ? Number(value) : value;
};

const readSingle: Reader = (value) => (value && typeof value === 'object' ? WRONG : value);

const readRecords = listOf(readRecord);

const readAny: Reader = (value, name) => {
  if (Array.isArray(value)) return listOf(readAny)(value, name);
  return isRecord(value) ? readRecord(value, name) : value;
};

const READERS: Record<Form, Reader> = {
  text: readText,
  textOrRecord: (value, name) =>
    isRecord(value) && Object.keys(value).some((field) => formOf(field, name))
      ? readRecord(value, name)
      : readText(value, name),
  number: readNumber,
  single: readSingle,
  texts: listOf(readText),
  textOrTexts: (value, name) => (Array.isArray(value) ? READERS.texts : readText)(value, name),
  numbers: listOf(readNumber),
  singles: listOf(readSingle),
  records: readRecords,
  wrapped: orUnderData(readRecords),
  stops: orUnderData(listOf((stop, name) => (isRecord(stop) ? readRecord(stop, name) : {}))),
  map: (value, name) => (isRecord(value) ? readEach(value, (one) => readAny(one, name)) : WRONG),
  any: readAny,
};

/**
 * The door for whatever a service, the realtime database or the host says. A field of the wrong
 * form becomes a missing one, which every reader has to expect anyway. Fields without a known form
 * pass unread, with all that they hold, and a sound value stays the same object.
 */
export const readFields = <Value>(value: Value) => readAny(value, '') as Value;

/** A count that the host gives as a number or as its digits. Anything else is none. */
export const readCount = (answer: unknown) =>
  isWritten(answer) && /^\d+$/.test(String(answer)) ? Number(answer) : undefined;
