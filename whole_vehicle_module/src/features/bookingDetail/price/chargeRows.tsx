// What is added to the fare, and what is taken off.
import {
  useBookingField,
  useExtraServicesParams,
  useInitBusinessService,
  useSubTotal,
  useSurchargesAdjustments,
} from '@vehicle/booking/hooks/fields';
import { useShowSubTotal } from '@vehicle/booking/hooks/rules';
import { translate } from '@vehicle/translate';
import { AdjustmentIcon } from '@vehicle/ui/price/AdjustmentIcon';
import { isNonZero, isPositive } from '@vehicle/ui/price/amounts';
import { businessLines, line, present } from '@vehicle/ui/price/lines';
import { AmountRow, RowGroup } from '@vehicle/ui/price/PriceRows';
import { useBadgeLines, useExtraLines, usePapersLine, useReimbursementLines } from './chargeLines';
import { useAmounts } from './useAmounts';

/**
 * Collects the extras, the papers and two surcharges into one group, in that order. The hooks are
 * all called before the list is built, because the conditions inside it would skip some of them.
 */
export const ExtraServices = () => {
  const amounts = useAmounts();
  const {
    afterHourServiceFees,
    surchargesFees: demand,
    outOfServiceArea: farOut,
  } = useExtraServicesParams();
  const explanation = useBookingField('demand_adjustment_dynamic_text');
  const extras = useExtraLines();
  const papers = usePapersLine();
  const demandIcon = <AdjustmentIcon kind="demandAdjustment" explanation={explanation} />;
  // An after-hour fee suppresses the demand line: with 30 for after hours and 20 for demand, no
  // demand adjustment is listed. The out-of-area line does not depend on either.
  const list = present(
    ...extras,
    papers,
    !isNonZero(afterHourServiceFees) &&
      isNonZero(demand) &&
      line(translate('demandAdjustment'), amounts.plain(demand), demandIcon),
    isNonZero(farOut) && line(translate('outOfServiceArea'), amounts.plain(farOut)),
  );
  return <RowGroup mainTitle={translate('extraServices')} list={list} />;
};

export const Badge = () => <RowGroup mainTitle={translate('badges')} list={useBadgeLines()} />;

export const SubTotal = () => {
  // The amount is worked out even when the row stays hidden, so the hooks behind it run on each
  // render.
  const amount = useAmounts().plain(useSubTotal());
  return useShowSubTotal() ? <AmountRow leftTxt={translate('SubTotal')} rightTxt={amount} /> : null;
};

export const Reimbursements = () => (
  <RowGroup mainTitle={translate('reimbursementsToDriver')} list={useReimbursementLines()} />
);

export const DiscountCode = () => {
  const discount_id = useBookingField('discount_id');
  const discount_amount = useBookingField('discount_amount');
  const isFirst = useBookingField('first_time_discount_message');
  const { plain, deducted } = useAmounts();
  // A discount id is enough to get a row, even before there is an amount. With an id and an amount
  // of 0 the row shows a plain 0, unless the first-time message is set: then the label changes and
  // the amount is written as a deduction.
  if (!isPositive(discount_amount) && !discount_id) return null;
  return (
    <AmountRow
      leftTxt={translate(isFirst ? '1stBookingDiscount' : 'Discount')}
      rightTxt={(isFirst || isPositive(discount_amount) ? deducted : plain)(discount_amount)}
    />
  );
};

export const RoundTripDiscount = () => {
  const isGranted = useBookingField('round_trip_discount');
  const amount = useBookingField('round_trip_discount_amount');
  const { deducted } = useAmounts();
  // Being granted is not enough: an amount of exactly 0 hides the row as well.
  if (!isGranted || amount === 0) return null;
  return <AmountRow leftTxt={translate('returnDiscount')} rightTxt={deducted(amount)} />;
};

export const SpecialAdjustment = () => {
  const amount = useSurchargesAdjustments();
  const explanation = useBookingField('special_adjustment_dynamic_text');
  const { adjustment } = useAmounts();
  // Tests for non-zero and not for positive, since an adjustment can go either way. The
  // `adjustment` formatter gets the amount with its sign.
  if (!isNonZero(amount)) return null;
  return (
    <AmountRow
      leftTxt={translate('specialAdjustment')}
      leftIcon={<AdjustmentIcon kind="specialAdjustment" explanation={explanation} />}
      rightTxt={adjustment(amount)}
    />
  );
};

/**
 * Renames the two values to the field names that `businessLines` reads, and hands it `isPositive`
 * as the test for them.
 */
export const BusinessService = () => {
  const { companyTypeDiscount, businessCreditAmount } = useInitBusinessService();
  const list = businessLines(
    { company_type_discount: companyTypeDiscount, business_credit_amount: businessCreditAmount },
    isPositive,
    useAmounts(),
  );
  return <RowGroup mainTitle={translate('businessServices')} list={list} />;
};
