import { MARKETS } from '../markets';
import type { Booking, BookingFile, Payment, Scene, Stop } from './types';

export const MINUTE = 60;
export const HOUR = 3600;

export const fileOf = ({ world }: Scene, { id }: Pick<Booking, 'id'>): BookingFile => {
  const file = world.files.get(id) ?? {
    version: 0,
    formerDriverIds: [],
    payments: {},
    presigned: {},
    tips: 0,
    claimed: 0,
    paidOfTotal: 0,
  };
  world.files.set(id, file);
  return file;
};

const statusIn =
  (...statuses: string[]) =>
  ({ status }: Booking) =>
    statuses.includes(status);

export const isSearching = statusIn(
  'locating_driver',
  'assigning_driver',
  'cs_finding_driver',
  'recovering',
);
export const isGivenUp = statusIn(
  'locating_driver_timeout',
  'assigning_driver_timeout',
  'driver_declined_booking',
);
export const isAccepted = statusIn('driver_accept_booking', 'fleet_accept_booking');
export const isCompleted = statusIn('delivery_completed');
export const isCanceled = statusIn('canceled', 'cancel_to_edit');
export const isOver = (booking: Booking) => isCompleted(booking) || isCanceled(booking);
export const isOnTheRoad = statusIn('driver_accept_booking', 'delivery_in_progress');

export const awaitsDriversAnswer = (booking: Booking) => Boolean(booking.review_changes_timeout_at);
export const paysOnline = (booking: Booking) =>
  Boolean(booking.payment_method_for_non_bp?.includes('online_payment'));
export const isUnpaid = (booking: Booking) => paysOnline(booking) && !booking.paid_at;

export const isOpen = (payment?: Payment): payment is Payment =>
  ['initiated', 'created', 'presigned', 'virtual_account_created'].includes(payment?.status ?? '');

export const nextStopOf = ({ locations }: Booking): Stop | undefined =>
  locations.find((stop) => !stop.signature_updated_at);

export const amountOf = (booking: Booking, field: string) => Number(booking[field] ?? 0);

/** Raises fields of the price, each by the same amount. */
export const raise = (booking: Booking, fields: string[], amount: number) => {
  for (const field of fields) booking[field] = amountOf(booking, field) + amount;
};
export const TOTALS = ['total_fees', 'display_total_fees'];

export const priceText = ({ country_code }: Pick<Booking, 'country_code'>, amount: number) => {
  const { currency } = MARKETS[country_code];
  const separator = country_code === 'ID' || country_code === 'VN' ? '.' : ',';
  return `${currency} ${String(amount).replace(/\B(?=(\d{3})+$)/g, separator)}`;
};

export const proofUrl = (drawing: string, number: number, text?: string) =>
  `/pictures/proofs/${drawing}.svg?n=${number}${text ? `&text=${encodeURIComponent(text)}` : ''}`;
