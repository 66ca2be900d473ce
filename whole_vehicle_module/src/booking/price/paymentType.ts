type Amount = number | null;

type PaymentFacts = {
  isBpUser?: boolean;
  isOnlinePaymentMethod?: boolean;
  totalFees?: Amount;
  discountAmount?: Amount;
  creditAmount?: Amount;
  displayTotalFees?: Amount | string;
};

/** The text key under the total, for each way in which it is paid. */
const LABELS = {
  cash: 'payCashToDriver',
  creditsAndCash: 'payCashToDriver',
  discountCodeAndCash: 'payCashToDriver',
  credits: 'paidWithCredit',
  discountCode: 'paidWithDiscountCode',
  creditsAndCode: 'paidWithCredit/code',
  invoice: 'invoicedNoCash',
} as const;
export type PaymentType = keyof typeof LABELS;

/** How the total is paid. An online payment has none of these ways. */
export const getPaymentType = (facts: PaymentFacts): PaymentType | undefined => {
  const { totalFees, creditAmount, displayTotalFees } = facts;
  const hasDiscount = (facts.discountAmount ?? 0) > 0;
  const hasCredit = (creditAmount ?? 0) > 0;

  if (facts.isBpUser) {
    if (!hasDiscount || typeof displayTotalFees !== 'number') return 'invoice';
    if (displayTotalFees === 0) return 'discountCode';
    return displayTotalFees > 0 ? 'creditsAndCode' : 'invoice';
  }
  if (facts.isOnlinePaymentMethod) return undefined;
  if (totalFees !== 0) {
    if (hasDiscount) return 'discountCodeAndCash';
    return hasCredit ? 'creditsAndCash' : 'cash';
  }
  if (hasDiscount) return hasCredit ? 'creditsAndCode' : 'discountCode';
  // Nothing is left to pay: only a credit that is known to be none can't have paid it.
  return hasCredit || typeof creditAmount !== 'number' ? 'credits' : 'cash';
};

export const getPaymentLabelKey = (type?: PaymentType) => (type ? LABELS[type] : 'total');
