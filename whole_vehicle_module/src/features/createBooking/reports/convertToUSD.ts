/*
 * Divides a local amount by its country's fixed rate, found under the lower-cased code.
 */
import { COUNTRY_CODE, EXCHANGE_RATES } from '../state/enums';

const RATES: Record<string, number | undefined> = {
  [COUNTRY_CODE.PH_CODE]: EXCHANGE_RATES.PH_EXCHANGE_RATES,
  [COUNTRY_CODE.TH_CODE]: EXCHANGE_RATES.TH_EXCHANGE_RATES,
  [COUNTRY_CODE.ID_CODE]: EXCHANGE_RATES.ID_EXCHANGE_RATES,
  [COUNTRY_CODE.VN_CODE]: EXCHANGE_RATES.VN_EXCHANGE_RATES,
};

/** Roughly, for analytics: to a tenth of a dollar. */
export const convertToUSD = (amount: number, countryCode?: string | null) => {
  const rate = RATES[countryCode?.toLowerCase() ?? ''];
  // A country without a rate gets the amount back unrounded; at a rate of 50, 1234 becomes 24.7.
  return rate ? Math.round((amount / rate) * 10) / 10 : amount;
};
