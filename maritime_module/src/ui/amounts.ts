import { unbroken } from '@common/ui/largeText';
import { MARITIME_COUNTRY } from '../core/constants';
import { formatPriceByCountryV2 } from '../core/formats';
import { toNumber } from '../state/createBooking/rules/numbers';
import { translate } from '../translate';

/** Without a sign: the price block's caption names the currency. */
export const formatAmount = (amount?: number | string | null) =>
  formatPriceByCountryV2(toNumber(amount), MARITIME_COUNTRY);

export const formatInsuranceFee = (fee?: number | null) =>
  toNumber(fee) ? formatAmount(fee) : translate('free');

/** The services may send an amount already written out. */
export const formatFee = (amount?: number | string | null) =>
  typeof amount === 'string' ? amount : formatAmount(amount);

export const insuranceLabel = (coverage?: string | null) =>
  `${translate('goodsInsurance')} ${String(coverage ?? '').replace(/\bRp (?=\d)/, unbroken)}`.trim();

const LONGEST_LINE = 39;

/** A long name in two lines, broken at a space a little before its middle if there is one. */
export const breakServiceName = (name: string) => {
  if (name.length <= LONGEST_LINE) return name;
  const start = Math.round(name.length / 2) - 3;
  const space = name.lastIndexOf(' ', start);
  const at = space > start / 2 ? space : start;
  return `${name.slice(0, at).trim()}\n${name.slice(at).trim()}`;
};
