/*
 * Formats and unformats fees with the thousands separator that goes with the currency symbol.
 */
import { groupThousands } from '@common/utils/formatPrice';

export const getSeparatorLabel = (symbol?: string | null) =>
  ['₫', 'Đ', 'Rp', 'rp'].includes(symbol ?? '') ? '.' : ',';

export const getFeeString = (amount: unknown, symbol?: string | null, withSymbol = true) => {
  const value = Number(amount);
  const digits = groupThousands(Math.abs(value), getSeparatorLabel(symbol));
  return `${value < 0 ? '-' : ''}${symbol && withSymbol ? `${symbol} ` : ''}${digits}`;
};

/**
 * Undoes the grouping for the same symbol: "1.235" with "Rp" becomes "1235".
 */
export const getFeeNumberString = (text: string, symbol?: string | null) =>
  text.split(getSeparatorLabel(symbol)).join('');
