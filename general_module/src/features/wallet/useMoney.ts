import { useAppSelector } from '@common/state/store';
import { getFeeString } from '../myBookings/rules/money';
import { selectCurrency } from './state/selectors';

/** An amount that nobody knows isn't 0. */
export const moneyText = (amount: unknown, currency: string, withSymbol = true) =>
  amount == null ? '–' : getFeeString(amount, currency, withSymbol);

/** Writes amounts in the selected wallet's currency. */
export const useMoney = () => {
  const currency = useAppSelector(selectCurrency);
  return (amount: unknown, withSymbol = true) => moneyText(amount, currency, withSymbol);
};
