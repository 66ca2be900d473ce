// The lines that step three and the booking detail word alike. Each card says when they show.
import { translate } from '@vehicle/translate';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { Amount, Amounts } from './amounts';

export type PriceLine = {
  leftTxt: string;
  rightTxt: string;
  leftIcon?: ReactNode;
  leftTextStyle?: StyleProp<TextStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
};

/** A row without a label isn't drawn, and its amount would be missed in the sum. */
export const line = (label: string | null | undefined, rightTxt: string, leftIcon?: ReactNode) => ({
  leftTxt: label || '-',
  rightTxt,
  leftIcon,
});

export const present = (...lines: (PriceLine | false)[]) => lines.filter((one) => one !== false);

export const freeLine = (free: Amount, cap: Amount, { plain }: Amounts) =>
  line(translate('freeMax', { value: plain(cap) }), plain(free));

type BusinessTerms = { company_type_discount?: Amount; business_credit_amount?: Amount };

export const businessLines = (
  { company_type_discount: discount, business_credit_amount: credit }: BusinessTerms,
  counts: (amount: Amount) => boolean,
  { deducted }: Amounts,
) =>
  present(
    counts(discount) && line(translate('businessDiscount'), deducted(discount)),
    counts(credit) && line(translate('businessCredit'), deducted(credit)),
  );

type Settlement = { amount?: Amount; transactions?: { reason?: string | null }[] | null };

export const settlementLine = ({ amount, transactions }: Settlement, { plain }: Amounts) =>
  line(
    transactions?.length === 1 ? transactions[0]?.reason : translate('multipleEvents'),
    plain(amount),
  );
