/*
 * Gives components two price formatters bound to the booking's country, which differ in the last
 * argument passed to the shared formatter.
 */
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { useCountryCode } from '@vehicle/booking/hooks/fields';

type Amount = number | null | undefined;

/** Amounts as the booking's market writes them. */
export const usePrice = () => {
  const country = useCountryCode();
  return {
    plain: (amount: Amount) => formatPriceByCountryV2(amount, country),
    withSign: (amount: Amount) => formatPriceByCountryV2(amount, country, false),
  };
};
