/*
 * Turns a booking into the rows of its price card. A memoised selector first gathers the prices,
 * charges and payment state into one object of facts, and priceRowsOf then builds each group from
 * it. Whether the booking is partly paid is decided once in the selector, and it governs both the
 * highlights and the rows for paid and remaining. Conditions for a row are written as "test &&
 * row", and the false results are filtered out.
 */
import { ADDITIONAL_PAYMENT, PAY_METHOD, TRANSACTION_FEE } from '@maritime/core/constants';
import {
  selectBooking,
  selectPayMethod,
  selectPriceBreakdown,
} from '@maritime/state/bookingDetail/selectors';
import { toNumber } from '@maritime/state/createBooking/rules/numbers';
import { translate } from '@maritime/translate';
import { formatInsuranceFee, insuranceLabel } from '@maritime/ui/amounts';
import { createSelector } from '@reduxjs/toolkit';

export type PriceRow = {
  label: string;
  /**
   * Either a fee or a finished text, such as the translated "included" or the formatted insurance
   * fee.
   */
  amount?: number | string | null;
  /** It is part of what remains to be paid. */
  isHighlighted?: boolean;
  /**
   * Set only for rows drawn by PriceRows, since PriceTree does not pass it on.
   */
  testId?: string;
};

/**
 * Drops only false itself, so a condition must be a real boolean, which is why the callers use
 * "!!" or a comparison.
 */
const present = (...rows: (PriceRow | false)[]) => rows.filter((row) => row !== false);
/**
 * Fees may come as text, so both checks are needed: "0.00" is truthy, but its number is 0 and it
 * counts as not charged.
 */
const isCharged = (fee: unknown) => Boolean(fee) && Number(fee) !== 0;

export const selectPriceFacts = createSelector(
  [selectPriceBreakdown, selectBooking, selectPayMethod],
  (prices, { detail, ftlRelation }, method) => {
    // With 1.500.000 paid of 2.000.000 the booking is partly paid; with nothing paid, everything
    // paid or payment by invoice it is not. Both sums are made numbers first, so that "2000000"
    // and 2000000 compare as equal.
    const paid = toNumber(prices.paidPrice);
    return {
      ...prices,
      charges: detail?.additionalServices ?? [],
      laterFees: detail?.onlinePaymentFeeAdditionalServices ?? [],
      isReimbursementConfirmed: ftlRelation?.isReimbursementConfirmed,
      isPartlyPaid:
        paid > 0 && paid !== toNumber(prices.totalPrice) && method !== PAY_METHOD.invoice,
    };
  },
);

type PriceFacts = ReturnType<typeof selectPriceFacts>;

/**
 * The freight row is always there, even without an amount. It is marked only if the fee has
 * changed and the booking is partly paid.
 */
const freightOf = (facts: PriceFacts) =>
  present(
    {
      label: translate('oceanAndLandFreight'),
      amount: facts.oceanLandFreightFee,
      isHighlighted: facts.isPartlyPaid && Boolean(facts.isChangedOceanFee),
    },
    isCharged(facts.adminFee) && { label: translate('administrationFee'), amount: facts.adminFee },
  );

/**
 * An insurance fee of null leaves the row out, while 0 keeps it and is shown as free.
 */
const extrasOf = ({ extraLoadingServicesFee: loading, goodsInsurance, ...facts }: PriceFacts) =>
  present(
    isCharged(loading) && { label: translate('loadingAtPickup'), amount: loading },
    !!facts.electronicPodSelected && {
      label: translate('electronicPOD'),
      amount: translate('included'),
    },
    !!goodsInsurance &&
      goodsInsurance.fee !== null && {
        label: insuranceLabel(goodsInsurance.coverage),
        amount: formatInsuranceFee(goodsInsurance.fee),
      },
    ...facts.charges.map((charge) => {
      // Confirmed charges are still to be paid and paid ones are settled; both get a row, but only
      // the first kind is marked. A charge in another status, or an empty entry, yields false and
      // disappears.
      const isDue = charge?.status === ADDITIONAL_PAYMENT.CONFIRMED;
      return (
        (isDue || charge?.status === ADDITIONAL_PAYMENT.PAID) && {
          label: charge.serviceName ?? '',
          amount: charge.serviceFee,
          isHighlighted: isDue && facts.isPartlyPaid,
        }
      );
    }),
  );

/**
 * The first fee and the later ones share one label. The test id takes the position in the full
 * list, so an empty entry leaves a gap: with [null, fee] the only later row is extraOnlineFees_1.
 */
const paymentFeesOf = ({ onlinePaymentServiceFee: first, laterFees, isPartlyPaid }: PriceFacts) => {
  const label = translate('onlinePaymentService');
  return present(
    isCharged(first) && { label, amount: first, testId: 'onlinePaymentService' },
    ...laterFees.map(
      (later, position) =>
        !!later && {
          label,
          amount: later.fee,
          isHighlighted: isPartlyPaid && later.status === TRANSACTION_FEE.UNPAID,
          testId: `extraOnlineFees_${position}`,
        },
    ),
  );
};

/**
 * One flag for the whole booking decides here; until it is set no claim is listed, and after that
 * all claims in the facts are.
 */
const reimbursementsOf = ({ isReimbursementConfirmed, reimbursements }: PriceFacts): PriceRow[] =>
  isReimbursementConfirmed
    ? reimbursements.map((claim) => ({ label: claim.reimbursement_name ?? '', amount: claim.fees }))
    : [];

/**
 * The total always has a row. Paid and remaining come only with a partly paid booking, for example
 * 2.000.000 − 1.500.000 = 500.000 remaining.
 */
const totalsOf = ({ totalPrice, paidPrice, isPartlyPaid }: PriceFacts) =>
  present(
    {
      label: translate('total'),
      amount: totalPrice,
      isHighlighted: isPartlyPaid,
      testId: 'price_total',
    },
    isPartlyPaid && { label: translate('paid'), amount: paidPrice, testId: 'price_paid' },
    isPartlyPaid && {
      label: translate('remaining'),
      amount: toNumber(totalPrice) - toNumber(paidPrice),
      isHighlighted: true,
      testId: 'price_remaining',
    },
  );

/**
 * The keys stand in the order in which the card shows the groups, and the tests flatten them in
 * that order.
 */
export const priceRowsOf = (facts: PriceFacts) => ({
  freight: freightOf(facts),
  extras: extrasOf(facts),
  paymentFees: paymentFeesOf(facts),
  reimbursements: reimbursementsOf(facts),
  totals: totalsOf(facts),
});
