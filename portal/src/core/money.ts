import { groupThousands } from '@common/utils/formatPrice';

export { getUnitPrice } from '@common/utils/formatPrice';

/** With the sign where the currency has it, unlike the amounts of my bookings and the wallet. */
export const getFeeString = (amount: number | null | undefined, symbol?: string | null) => {
  if (amount == null) return undefined;
  if (symbol === '₫' || symbol === 'Đ') return `${groupThousands(amount, '.')} ₫`;
  if (symbol === '₱' || symbol === '฿') return `${symbol} ${groupThousands(amount, ',')}`;
  return `Rp ${groupThousands(amount, '.')}`;
};
