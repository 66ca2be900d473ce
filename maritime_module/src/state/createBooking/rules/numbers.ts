/** What is missing, or no number, counts as 0. */
export const toNumber = (value: unknown) => Number(value) || 0;

/** "1.234,6". Nothing for what is no number. */
export const formatToIndoNumber = (value?: number | string | null, maximumFractionDigits = 0) => {
  // Null would otherwise become 0 and be shown as a number. An empty text still does: it gives
  // "0".
  const number = Number(value ?? Number.NaN);
  if (!Number.isFinite(number)) return undefined;
  try {
    return new Intl.NumberFormat('id-ID', { maximumFractionDigits }).format(number);
  } catch {
    return undefined;
  }
};

export const formatBookingWeight = (weight?: number | string | null) =>
  formatToIndoNumber(weight, 1);
export const formatBookingCBM = (volume?: number | string | null) => formatToIndoNumber(volume, 2);

export const CM3_PER_CBM = 1_000_000;

/** From cubic centimetres. */
export const convertVolume = (volume: number) => {
  if (!volume) return '';
  // Two decimals of a cubic metre cannot show less than 10.000 cm³. So 5000 stays "5.000 cm³", and
  // 10_000 becomes "0,01 cbm".
  const isSmall = volume < 10_000;
  const amount = formatBookingCBM(isSmall ? volume : volume / CM3_PER_CBM);
  return amount ? `${amount} ${isSmall ? 'cm³' : 'cbm'}` : '';
};
