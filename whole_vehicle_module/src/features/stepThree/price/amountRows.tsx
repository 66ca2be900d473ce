// The rows that each show one amount of the price, or a few under a title.
import { useIsBpUser } from '@common/state/business';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { isQuelvantropeApp } from '@common/utils/application';
import { translate } from '@vehicle/translate';
import type { BookingInfoRowProps } from '@vehicle/ui/BookingInfoRow';
import { Images } from '@vehicle/ui/images';
import { AdjustmentIcon } from '@vehicle/ui/price/AdjustmentIcon';
import { type Amount, fillIn, isNonZero, isPositive } from '@vehicle/ui/price/amounts';
import { businessLines, freeLine, line, settlementLine } from '@vehicle/ui/price/lines';
import { AmountRow, RowGroup, SettlementBox, TotalRow } from '@vehicle/ui/price/PriceRows';
import { TooltipIcon } from '@vehicle/ui/price/TooltipIcon';
import { StyleSheet } from 'react-native';
import { useAmounts, useChosenMethod, usePrice } from './usePrice';

/**
 * The optional as picks which function of useAmounts writes the amount; without it the amount is
 * written plain.
 */
type RowProps = BookingInfoRowProps & { amount: Amount; as?: 'deducted' | 'adjustment' };

/** Nothing for an amount of zero. */
const Row = ({ amount, as, ...row }: RowProps) => {
  // The hook runs before the test for zero, because hooks may not depend on a condition.
  const write = useAmounts()[as ?? 'plain'];
  // The row's own props are spread last, so a rightTxt among them would replace the written
  // amount.
  return isNonZero(amount) ? <AmountRow rightTxt={write(amount)} {...row} /> : null;
};

/**
 * Shown by the flag of the price and not by its amount, so unlike a Row it can also show a
 * subtotal of 0.
 */
export const Subtotal = () => {
  const { showSubtotal, subtotal } = usePrice();
  const { plain } = useAmounts();
  if (!showSubtotal) return null;
  return <AmountRow leftTxt={translate('SubTotal')} rightTxt={plain(subtotal)} />;
};

export const VendorTipping = () => (
  <Row leftTxt={translate('tipForVendor')} amount={usePrice().vendor_tipping_amount} />
);

export const Reimbursements = () => {
  const price = usePrice();
  const amounts = useAmounts();
  const { free_reimbursements: free, free_reimbursement_max_cap: cap } = price;
  // Entries marked as hidden drop out before the list is tested for being empty, and a missing
  // list counts as empty.
  const listed = (price.custom_reimbursements_info ?? [])
    .filter(({ hide_from_price_summary }) => !hide_from_price_summary)
    .map(({ reimbursement_name, fees }) => line(reimbursement_name, amounts.orTBD(fees)));
  // Needs the flag and at least one visible entry. A free amount alone does not open the group: if
  // each entry is hidden, nothing is drawn.
  if (!price.showReimbursement || !listed.length) return null;
  // The free line comes after the listed ones and needs both a free amount and a cap above 0; with
  // a cap of 0 the group holds only the listed entries.
  const hasFree = isNonZero(free) && isPositive(cap);
  return (
    <RowGroup
      mainTitle={translate('reimbursementsToDriver')}
      list={hasFree ? [...listed, freeLine(free, cap, amounts)] : listed}
    />
  );
};

export const DiscountText = () => {
  const { discount_amount, first_time_discount_message } = usePrice();
  // An empty message falls back to the general label too, which ?? would not do.
  const label = first_time_discount_message || translate('discount');
  return <Row leftTxt={label} amount={discount_amount} as="deducted" />;
};

export const ReturnDiscount = () => (
  <Row
    leftTxt={translate('returnDiscount')}
    amount={usePrice().round_trip_discount_amount}
    as="deducted"
  />
);

export const Settlement = () => {
  const { settlement_details: settlement } = usePrice();
  const amounts = useAmounts();
  if (!settlement) return null;
  // A rejected settlement stays on the card, struck through on both sides. Otherwise look is
  // false, which React Native ignores as a style.
  const look = ['reject', 'rejected'].includes(settlement.status ?? '') && styles.struck;
  return (
    <SettlementBox
      line={{ ...settlementLine(settlement, amounts), leftTextStyle: look, rightTextStyle: look }}
      icon={<Image source={Images.eyeDark} resizeMode="contain" style={styles.eye} />}
    />
  );
};

export const SpecialAdjustment = () => {
  const { surcharges_adjustments, special_adjustment_dynamic_text: explanation } = usePrice();
  return (
    <Row
      leftTxt={translate('specialAdjustment')}
      leftIcon={<AdjustmentIcon kind="specialAdjustment" explanation={explanation} />}
      amount={surcharges_adjustments}
      as="adjustment"
    />
  );
};

/**
 * Hands on isNonZero, the same test by which a Row decides whether to appear.
 */
export const BussinessServices = () => (
  <RowGroup
    mainTitle={translate('businessServices')}
    list={businessLines(usePrice(), isNonZero, useAmounts())}
  />
);

/**
 * The fee row hangs on the chosen payment method: without one it is absent, whatever the fee is.
 */
export const PaymentTypeWrap = () => {
  const { payment_service_fee, payment_service_count: count } = usePrice();
  const method = useChosenMethod();
  if (!method) return null;
  const label = method.translations?.paymentServiceText || translate('onlinePaymentService');
  // The count is written only above 1: a count of 3 adds x3 to the label, while 1 or a missing
  // count leaves the label bare.
  return (
    <Row leftTxt={Number(count) > 1 ? `${label} x${count}` : label} amount={payment_service_fee} />
  );
};

export const TipPaymentTypeWrap = () => {
  const { tip_payment_service_fee } = usePrice();
  const method = useChosenMethod();
  if (!method) return null;
  // The wording that comes with the method goes first; a gap at any level of it leads to the
  // translated default.
  const label =
    method.tippingSettings?.tippingTranslations?.tippingPaymentServiceText ||
    translate('tipOnlinePaymentServiceFee');
  return <Row leftTxt={label} amount={tip_payment_service_fee} rightTestID={undefined} />;
};

/**
 * Unlike the service fee rows, this one does without a chosen method and then uses the general
 * label.
 */
export const PaidAmount = () => (
  <Row
    leftTxt={useChosenMethod()?.translations?.paidBy || translate('paidByVirtualAccount')}
    amount={usePrice().paid_amount}
    as="deducted"
  />
);

export const RefundToWallet = () => (
  <Row
    leftTxt={useChosenMethod()?.translations?.refundTo || translate('refundToKarvellonWallet')}
    amount={usePrice().refund_to_wallet}
  />
);

/** What is paid beyond the price, to reach the least that the gateway takes. */
export const TopupToWallet = () => {
  const { top_up_to_wallet, payment } = usePrice();
  const method = useChosenMethod();
  const { withCurrency } = useAmounts();
  // Returns only after the hooks above have run. The label and the tooltip text both come from the
  // method.
  if (!method) return null;
  const { topUp, minAmountValueText: sentence, replaceKey: key } = method.translations ?? {};
  // The default label depends on which app is running; a text from the method overrides it in
  // either.
  const label =
    topUp || translate(isQuelvantropeApp() ? 'topUpToQuelvantrope' : 'topUpToKarvellon');
  const minimum = payment?.minimum_amount;
  // A sentence with a key needs the minimum put into it. If the minimum is missing or 0 the
  // message is falsy and the tooltip is left out, so no unfilled sentence is shown. With a minimum
  // of 10000, fillIn gets that amount written with its currency. A sentence without a key is used
  // as it stands.
  const message =
    sentence && key ? minimum && fillIn(sentence, key, withCurrency(minimum)) : sentence;
  return (
    <Row
      leftTxt={label}
      leftIcon={message ? <TooltipIcon isV2 label={label} message={message} /> : null}
      amount={top_up_to_wallet}
    />
  );
};

/**
 * Not built on Row, so a total of 0 is still passed on; before there is a price the amount reads
 * '-'.
 */
export const Total = () => (
  <TotalRow
    isInvoice={useIsBpUser()}
    amount={useAmounts().plain(usePrice().total_fees)}
    testID="tv_total_fee"
  />
);

const styles = StyleSheet.create({
  eye: { width: 14, height: 14 },
  struck: { textDecorationLine: 'line-through', textDecorationColor: Colors.red },
});
