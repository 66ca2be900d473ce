export const getSeparatorLabel = (symbol?: string | null) =>
  ['₫', 'Đ', 'Rp', 'rp'].includes(symbol ?? '') ? '.' : ',';

export const getFeeString = (amount: unknown, symbol?: string | null, withSymbol = true) => {
  const value = Number.isFinite(Number(amount)) ? Number(amount) : 0;
  const digits = String(Math.round(Math.abs(value))).replace(
    /\B(?=(\d{3})+$)/g,
    getSeparatorLabel(symbol),
  );
  return `${value < 0 ? '-' : ''}${symbol && withSymbol ? `${symbol} ` : ''}${digits}`;
};

export const getFeeNumberString = (text: string, symbol?: string | null) =>
  text.split(getSeparatorLabel(symbol)).join('');
