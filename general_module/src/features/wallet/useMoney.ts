import { useAppSelector } from '@common/state/store';
import { getFeeString } from '../myBookings/rules/money';
import { selectCurrency } from './state/selectors';

/** Writes amounts in the selected wallet's currency. */
export const useMoney = () => {
  const currency = useAppSelector(selectCurrency);
  return (amount: unknown, withSymbol = true) => getFeeString(amount, currency, withSymbol);
};
