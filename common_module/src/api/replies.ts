import { commonTranslate, somethingWentWrong } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import type { ApiError } from '@common/state/types';

const isMarkup = (text: string) => /^\s*<[!?a-z]/i.test(text);

/** Told by the body: services also label plain text as HTML. A store's XML receipt is no page. */
export const isWebPage = (body: unknown) =>
  typeof body === 'string' && isMarkup(body) && (!/^\s*<\?xml/.test(body) || /<html/i.test(body));

/** What can be shown of a failure's message, whatever the server has put in its place. */
export const messageOf = (told: unknown): string => {
  if (Array.isArray(told)) return told.map(messageOf).filter(Boolean).join('\n');
  return typeof told === 'string' && !isMarkup(told) ? told : '';
};

/** Whether these are the HTTP client's own words for a request that nobody has answered. */
export const isUnanswered = (message = '') =>
  /^(network error|timeout( of \d+ms)? exceeded|request aborted|unknown api error)$/i.test(message);

/** What a customer is told of a failure, also of one for which no service has given a reason. */
export const failureWords = ({ message }: ApiError = {}, otherwise = somethingWentWrong()) =>
  (!isUnanswered(message) && message) || otherwise;

/** The client's own status for a request that found no network. */
export const NO_NETWORK = 4004;

/**
 * Whether a failed request may have been carried out: its answer never came or can't be read, or a
 * gateway gave up on the service.
 */
export const isUnheard = ({ status, errorCode }: ApiError) =>
  status ? [NO_NETWORK, 502, 504].includes(status) : !errorCode;

/** The service could answer, and said no: to the same question it would say so again. */
export const isRefused = (error?: { status?: number } | null) => {
  const status = error?.status ?? 0;
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
};

/** The failure of a call whose answer can't be read, in the customer's language. */
export const unreadableAnswer = (): ApiError => ({
  message: commonTranslate(Modules.CUSTOMER_APP, 'textUnreadableAnswer'),
});

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Some services refuse with status 200. */
export const readSuccess = <Reply>(reply: Reply) => {
  if (isRecord(reply) && reply.success === false) {
    throw { message: messageOf(reply.message) } satisfies ApiError;
  }
  return reply;
};

/** The records of a list from outside. What is no list has none. */
export const recordsIn = <Entry>(list?: readonly Entry[] | null) =>
  (Array.isArray(list) ? list.filter(isRecord) : []) as NonNullable<Entry>[];

/** The record with nothing but records in the named lists. A sound one stays the same object. */
export const withRecordsIn = <Owner extends object>(owner: Owner, ...lists: (keyof Owner)[]) => {
  let read = owner;
  for (const name of lists) {
    const list = owner[name] ?? [];
    const isSound = Array.isArray(list) && list.every(isRecord);
    if (!isSound) read = { ...read, [name]: recordsIn(list as unknown[]) };
  }
  return read;
};

/**
 * For a reply that brings a list as its `data`. One that was cut off, or has something else there,
 * is a failure: the customer must not be told that there is nothing.
 */
export const readList = <Reply extends { data?: unknown } | null | undefined>(reply: Reply) => {
  if (!reply) return reply;
  if (!isRecord(reply) || !Array.isArray(reply.data ?? [])) throw unreadableAnswer();
  return withRecordsIn(reply, 'data') as Reply;
};

/** As above, for a reply that is the list itself. */
export const readBareList = <Reply extends readonly unknown[] | null | undefined>(reply: Reply) =>
  readList({ data: reply || null }).data as Reply | null;
