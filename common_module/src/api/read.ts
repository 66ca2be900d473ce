// What the app relies on in an answer is said once, and gives its type as well:
//
//   const bill = record({ total_fees: amount, paid_at: time, note: text });
//   type Bill = Read<typeof bill>;
//   Axios.request({ url }).then(answer('bill', bill));
//
// Any field may be null, empty or missing, and what isn't named passes as it comes. A field that
// can't be read counts as missing. Only what is `needed`, as amounts and positions are, then costs
// the nearest record that is `shown`, or else fails the call.
import { crashReporter } from '@common/platform/crashReporter';
import type { Id, Received } from '@common/state/types';
import { isRecord, unreadableAnswer } from './replies';

/** Gives the value in the form of its type, or throws. `path` is where it was found. */
export type Reader<Value> = (value: unknown, path: string) => Value;
export type Read<From> = From extends Reader<infer Value> ? Value : never;

// Tells the form only: the value may be a customer's. Where no text is expected, an empty one says
// that there is no value.
const refuse = (value: unknown, path: string): never => {
  if (value === '') return null as never;
  throw new TypeError(`${path} came as ${Array.isArray(value) ? 'list' : typeof value}`);
};

const told = new Set<string>();
const report = (fault: unknown) => {
  const { message } = fault as Error;
  if (told.has(message)) return;
  told.add(message);
  console.warn('Unreadable answer:', message);
  crashReporter.captureMessage(message, 'Unreadable answer');
};

class NeededFault extends TypeError {}

/** Without it a wrong sum would be shown or charged, or somebody taken for somebody else. */
export const needed =
  <Value>(read: Reader<Value>): Reader<Value> =>
  (value, path) => {
    try {
      return read(value, path);
    } catch (fault) {
      throw new NeededFault((fault as Error).message);
    }
  };

const DIGITS = /^-?\d+(\.\d+)?$/;

/** Some services write their numbers as texts. */
export const number: Reader<number> = (value, path) => {
  if (typeof value === 'number') return value;
  return typeof value === 'string' && DIGITS.test(value) ? Number(value) : refuse(value, path);
};

/** Some services and hosts write a decimal comma. */
const degrees = (most: number) =>
  needed<number>((value, path) => {
    const given = number(typeof value === 'string' ? value.trim().replace(',', '.') : value, path);
    return Math.abs(given) <= most ? given : refuse(value, path);
  });
/** The fields of a point on the globe. */
export const position = { latitude: degrees(90), longitude: degrees(180) };

/** Money. The text "98.000" may be 98 or 98,000; "0.500" is a half. */
export const amount = needed<number>((value, path) =>
  typeof value === 'string' && /^-?[1-9]\d{0,2}\.\d{3}$/.test(value)
    ? refuse(value, path)
    : number(value, path),
);

const ISO_DATE = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d[\d:.]*) ?(Z|UTC|[+-]\d\d:?\d\d)?)?$/;
/** The one form of an offset that every engine reads. */
const offsetOf = (zone: string) => zone.replace('UTC', 'Z').replace(/(\d\d)(\d\d)$/, '$1:$2');
/** As seconds, this is the year 5138. */
const FIRST_MILLISECONDS = 1e11;

/** Whole seconds since 1970, also of milliseconds or a date. One without a zone is in the phone's. */
export const time: Reader<number> = (value, path) => {
  const [isDate, day, hour = '00:00', zone = ''] =
    (typeof value === 'string' && ISO_DATE.exec(value)) || [];
  const given = isDate ? Date.parse(`${day}T${hour}${offsetOf(zone)}`) / 1000 : number(value, path);
  if (Number.isNaN(given)) return refuse(value, path);
  // An empty text has given null, which would be floored to 1970.
  return given && Math.floor(given < FIRST_MILLISECONDS ? given : given / 1000);
};

/** A date that a service has written out, in whatever way. Stamps would be read as other dates. */
export const date: Reader<string> = (value, path) =>
  typeof value === 'string' && !DIGITS.test(value) ? value : refuse(value, path);

export const id: Reader<Id> = (value, path) =>
  typeof value === 'string' || typeof value === 'number' ? value : refuse(value, path);

/** A word that decides something: a status, a country, a way to pay. */
export const code =
  <Value extends string = string>(): Reader<Value> =>
  (value, path) =>
    String(id(value, path)) as Value;

/** Taken as it comes. */
export const given =
  <Value>(): Reader<Value> =>
  (value) =>
    value as Value;

/** Some services write them as texts or digits. */
export const flag: Reader<boolean> = (value) =>
  value !== 'false' && value !== '0' && Boolean(value);

/** Without it the customer is told less, but nothing untrue. */
export const shown =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (value, path) => {
    try {
      return read(value, path);
    } catch (fault) {
      report(fault);
      return undefined;
    }
  };
export const text = shown(code());
/** As `position`, in a record that holds without it. */
export const shownPosition = {
  latitude: shown(position.latitude),
  longitude: shown(position.longitude),
};

/** Without what is null, or unreadable and only `shown`. Where places count, `blank` fills them. */
export const list =
  <Item>(read: Reader<Item>, blank?: NoInfer<Item>): Reader<Exclude<Item, undefined>[]> =>
  (value, path) => {
    // Some services write an empty list as an empty record, or the other way round.
    if (isRecord(value) && !Object.keys(value).length) return [];
    if (!Array.isArray(value)) return refuse(value, path);
    const items = value.map((item) => (item == null ? blank : (read(item, path) ?? blank)));
    return items.filter((item) => item !== undefined) as Exclude<Item, undefined>[];
  };

type Fields = Record<string, Reader<unknown>>;
type ReadFields<Readers> = Received<{ [Name in keyof Readers]: Read<Readers[Name]> }>;

export const record = <Readers extends Fields>(fields: Readers): Reader<ReadFields<Readers>> => {
  const readers = Object.entries(fields);
  return (value, path) => {
    if (Array.isArray(value) && !value.length) return {};
    if (!isRecord(value)) return refuse(value, path);
    const read = { ...value };
    for (const [name, reader] of readers) {
      const field = value[name];
      if (field == null) continue;
      try {
        read[name] = reader(field, `${path}.${name}`);
      } catch (fault) {
        if (fault instanceof NeededFault) throw fault;
        report(fault);
        delete read[name];
      }
    }
    return read as ReadFields<Readers>;
  };
};

/** A record that is of use only if it says which one it is. */
export const identified = <Readers extends Fields>(fields: Readers) => {
  const readRecord = record({ ...fields, id });
  return ((value, path) => {
    const read = readRecord(value, path);
    return read.id == null ? refuse(read.id, `${path}.id`) : read;
  }) as Reader<ReadFields<Readers> & { id: Id }>;
};

/** For the end of a call. `name` is what reports call the answer; an empty body gives none. */
export const answer =
  <Value>(name: string, read: Reader<Value>) =>
  (body: unknown) => {
    if (body == null || body === '') return undefined;
    try {
      return read(body, name);
    } catch (fault) {
      report(fault);
      throw unreadableAnswer();
    }
  };

/** For a realtime listener: a record that can't be read is no news. */
export const news = <Value>(
  name: string,
  read: Reader<Value>,
  tell: (record: Value | null) => void,
) => {
  const readNews = answer(name, read);
  return (value: unknown) => {
    let record: Value | undefined;
    try {
      record = readNews(value);
    } catch {
      return;
    }
    tell(record ?? null);
  };
};
