// What paying adds to the price, and what has been paid of it.
import { type FtlStatus, PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import {
  useBookingField,
  useBookingStatus,
  useIsBpBooking,
  useSettlementDetails,
} from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import type { BookingInfoRowProps } from '@vehicle/ui/BookingInfoRow';
import { type Amount, fillIn, isNonZero, isPositive } from '@vehicle/ui/price/amounts';
import { settlementLine } from '@vehicle/ui/price/lines';
import { AmountRow, SettlementBox, TotalRow } from '@vehicle/ui/price/PriceRows';
import { TooltipIcon } from '@vehicle/ui/price/TooltipIcon';
import { useAmounts, useGatewayTexts } from './useAmounts';

/** Only for an amount above zero. */
const Row = ({ amount, ...row }: BookingInfoRowProps & { amount: Amount }) => {
  // The spread comes after `rightTxt`, so a caller can replace the text while `amount` still
  // decides whether the row appears. YourCredit does this to show its amount as a deduction.
  const { plain } = useAmounts();
  return isPositive(amount) ? <AmountRow rightTxt={plain(amount)} {...row} /> : null;
};

export const PaymentService = () => {
  const fee = useBookingField('payment_service_fee');
  // `||` and not `??`, so a blank gateway text falls back to the translation too.
  const label = useGatewayTexts()?.paymentServiceText || translate('onlinePaymentService');
  const count = Number(useBookingField('payment_service_count'));
  // A count of 3 adds "(x3)" to the label. A count of 1 adds nothing, and neither does a missing
  // one, since NaN > 1 is false.
  return <Row leftTxt={count > 1 ? `${label} (x${count})` : label} amount={fee} />;
};

export const TipOnlinePaymentService = () => {
  // Tips have translations of their own, apart from those that `useGatewayTexts` returns.
  const texts = useVehicleSelector(
    ({ booking }) => booking.paymentSetting?.tippingSettings?.tippingTranslations,
  );
  return (
    <Row
      leftTxt={texts?.tippingPaymentServiceText || translate('tipOnlinePaymentService')}
      amount={useBookingField('tip_payment_service_fee')}
      rightTestID="txt_tip_online_payment_service_fee"
    />
  );
};

/**
 * These are statuses of the payment; the next group holds statuses of the booking.
 */
const isUnpaid = oneOf('presigned', 'created', 'virtual_account_created', 'initiated');
const isGivenUp = oneOf<FtlStatus>('canceled', 'canceled_rebook', 'cancel_to_edit');

/** Explains the top-up once the payment is over: until then the payment's own screen does. */
const RenderLeftIcon = ({ label }: { label: string }) => {
  const payment = useVehicleSelector(({ booking }) => booking.payment);
  const status = useBookingStatus();
  const { minAmountValueText: sentence, replaceKey } = useGatewayTexts() ?? {};
  const minimum = useAmounts().plain(payment?.minimum_amount);
  const isPaid = payment?.status === PAYMENT_STATUS_ENUM.paid;
  // A paid payment is explained at once, an unpaid one only after the booking is given up. A
  // payment in "created" shows no icon while the booking runs and gets one when it is canceled.
  if (!isPaid && !(isUnpaid(payment?.status) && isGivenUp(status))) return null;
  // The gateway's sentence is used only together with the key that marks where the minimum goes.
  // If either is missing, the fixed English sentence is shown.
  const message =
    sentence && replaceKey
      ? fillIn(sentence, replaceKey, minimum)
      : `Minimum transaction value for Virtual Account transfer is ${minimum}. Difference will be added to your Karvellon Wallet and can be used for any future bookings.`;
  // Without a minimum amount the message has no figure to quote, so the icon is disabled.
  return <TooltipIcon label={label} message={message} disabled={!payment?.minimum_amount} />;
};

export const TopUpWallet = () => {
  // The gateway's label is taken unchanged. Only the translated fallback has the brand name in it
  // replaced, at its first occurrence.
  const label =
    useGatewayTexts()?.topUp ||
    translate('topUpToKarvellon').replace('Karvellon', quelvantropeOrKarvellon());
  return (
    <Row
      leftTxt={label}
      leftIcon={<RenderLeftIcon label={label} />}
      amount={useBookingField('top_up_to_wallet')}
    />
  );
};

export const PaidByVirtualAccount = () => {
  const paid = useBookingField('paid_amount');
  const label = useGatewayTexts()?.paidBy || translate('paidByVirtualAccount');
  const { deducted } = useAmounts();
  // Money already paid is written as a deduction, as it reduces what is still owed.
  return isNonZero(paid) ? <AmountRow leftTxt={label} rightTxt={deducted(paid)} /> : null;
};

export const VendorTipping = () => (
  <Row leftTxt={translate('tipForVendor')} amount={useBookingField('vendor_tipping_amount')} />
);

export const RefundToKarvellonWallet = () => (
  <Row
    leftTxt={useGatewayTexts()?.refundTo || translate('refundToKarvellonWallet')}
    amount={useBookingField('refund_to_wallet')}
  />
);

export const Settlements = () => {
  const settlement = useSettlementDetails();
  const amounts = useAmounts();
  // Until there are transactions to list, no box is drawn.
  if (!settlement?.transactions) return null;
  return <SettlementBox line={settlementLine(settlement, amounts)} />;
};

export const YourCredit = () => {
  const isUsed = useBookingField('use_credit');
  // The condition picks the field and not whether the hook runs, so the hook order holds for
  // business bookings and others.
  const credit = useBookingField(useIsBpBooking() ? 'cashback_credit_used' : 'credit_amount');
  const { deducted } = useAmounts();
  // The credit passes two tests: it must be in use here, and above 0 in Row. A used credit of 0
  // shows nothing.
  if (!isUsed) return null;
  return <Row leftTxt={translate('yourCredit')} amount={credit} rightTxt={deducted(credit)} />;
};

/**
 * Has no condition, so a total of 0 is shown too. The recipient's card and the full one both use
 * it.
 */
export const TotalView = () => (
  <TotalRow
    hasLeader
    isInvoice={useIsBpBooking()}
    amount={useAmounts().plain(useBookingField('total_fees'))}
    testID="tv_price_dialog_total_price_label"
  />
);
