/*
 * Turns the kind of a stage's subtitle and its params into the text to show. Most kinds are also
 * translation keys: the plain ones need nothing more, the dated ones take dateTime, and the switch
 * handles those with other params. Dates are formatted for the place passed in.
 */
import type { Place } from '@common/booking/zones';
import { FORMAT_TYPE, type FormatType, formatDateAt } from '@maritime/core/dates';
import type { LclStage } from '@maritime/state/bookingDetail/types';
import { translate } from '@maritime/translate';

const PLAIN = [
  'queued',
  'delay_departure',
  'delay_in_berthing',
  'in_progress',
  'waiting',
  'waiting_for_unloading',
  'goods_unloaded',
] as const;

const DATED = [
  'ship_arrived_date_time',
  'created_date_time',
  'estimated_departure_date_time',
  'estimated_berthing_date_time',
  'berthing_started_date_time',
  'container_discharged_date_time',
  'finalized_date_time',
  'truck_departed_date_time',
  'ship_departed_date_time',
  'delivered_date_time',
  'scheduled_date_time',
  'actual_date_time',
  'goods_arrived_date_time',
  'goods_accepted_date_time',
  'estimated_date_time',
] as const;

/**
 * The cast is only for the compiler; the guard then narrows the kind to a known translation key.
 */
const isAmong = <Kind extends string>(kinds: readonly Kind[], kind: string): kind is Kind =>
  kinds.includes(kind as Kind);

/**
 * Params may hold anything: null or an object becomes an empty text, while 0 is kept.
 */
const readable = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? value : '';

/** The line under a stage's title. Only a stage without a kind shows the server's ready text. */
export const getSubTitle = (
  kind?: string | null,
  params?: LclStage['params'],
  fallback?: string | null,
  place?: Place,
) => {
  // An empty kind counts as none.
  if (!kind) return fallback ?? '';
  const dateOf = (value: unknown, layout?: FormatType) =>
    formatDateAt(place, readable(value), layout);
  const { dateTime, dateTimeFrom, dateTimeTo, closingTime, vessel, finalPrice } = params ?? {};
  if (isAmong(PLAIN, kind)) return translate(kind);
  if (isAmong(DATED, kind)) return translate(kind, { dateTime: dateOf(dateTime) });

  // The end carries its date in both kinds. On the same day the start is cut to the hour:
  // "Estimated 9:05 to 17:30, 3-Mar-25".
  const until = (from: string) =>
    translate('estimated_between_time', { from, to: dateOf(dateTimeTo) });
  switch (kind) {
    case 'final_price':
      // The currency is fixed; one sent in the params is not read.
      return translate(kind, { currency: 'Rp', finalPrice: readable(finalPrice) });
    case 'date_time':
      return dateOf(dateTime);
    case 'date_time_vessel':
      // Empty parts are dropped, so a missing vessel leaves no comma at the end.
      return [dateOf(dateTime), readable(vessel)].filter(Boolean).join(', ');
    case 'estimated_between_date_time':
      return until(dateOf(dateTimeFrom));
    case 'estimated_between_same_date':
      return until(dateOf(dateTimeFrom, FORMAT_TYPE.HOUR_FORMAT));
    case 'container_close_date_time':
    case 'closing_time':
      return translate(kind, { closingTime: dateOf(closingTime) });
    default:
      // An unknown kind shows nothing, even when there is a fallback.
      return '';
  }
};
