// What is added to the fare, and what is taken off.
import { useSubTotal } from '@vehicle/booking/hooks/fields';
import { useShowSubTotal } from '@vehicle/booking/hooks/rules';
import { translate } from '@vehicle/translate';
import { AdjustmentIcon } from '@vehicle/ui/price/AdjustmentIcon';
import { isNonZero, isPositive } from '@vehicle/ui/price/amounts';
import { businessLines, line, present } from '@vehicle/ui/price/lines';
import { AmountRow, RowGroup } from '@vehicle/ui/price/PriceRows';
import { getBadgeLines, getExtraLines, getPapersLine, getReimbursementLines } from './chargeLines';
import { useAmounts, useReceipt } from './useReceipt';

export const ExtraServices = () => {
  const booking = useReceipt();
  const amounts = useAmounts();
  const { surcharges_fees: demand, out_of_service_area_fee: farOut } = booking;
  const demandIcon = (
    <AdjustmentIcon kind="demandAdjustment" explanation={booking.demand_adjustment_dynamic_text} />
  );
  const list = present(
    ...getExtraLines(booking, amounts),
    getPapersLine(booking, amounts),
    !isNonZero(booking.after_hour_service_fees) &&
      isNonZero(demand) &&
      line(translate('demandAdjustment'), amounts.plain(demand), demandIcon),
    isNonZero(farOut) && line(translate('outOfServiceArea'), amounts.plain(farOut)),
  );
  return <RowGroup mainTitle={translate('extraServices')} list={list} />;
};

export const Badge = () => (
  <RowGroup mainTitle={translate('badges')} list={getBadgeLines(useReceipt(), useAmounts())} />
);

export const SubTotal = () => {
  const amount = useAmounts().plain(useSubTotal());
  return useShowSubTotal() ? <AmountRow leftTxt={translate('SubTotal')} rightTxt={amount} /> : null;
};

export const Reimbursements = () => (
  <RowGroup
    mainTitle={translate('reimbursementsToDriver')}
    list={getReimbursementLines(useReceipt(), useAmounts())}
  />
);

export const DiscountCode = () => {
  const { discount_id, discount_amount, first_time_discount_message: isFirst } = useReceipt();
  const { plain, deducted } = useAmounts();
  if (!isPositive(discount_amount) && !discount_id) return null;
  return (
    <AmountRow
      leftTxt={translate(isFirst ? '1stBookingDiscount' : 'Discount')}
      rightTxt={(isFirst || isPositive(discount_amount) ? deducted : plain)(discount_amount)}
    />
  );
};

export const RoundTripDiscount = () => {
  const { round_trip_discount, round_trip_discount_amount: amount } = useReceipt();
  const { deducted } = useAmounts();
  if (!round_trip_discount || amount === 0) return null;
  return <AmountRow leftTxt={translate('returnDiscount')} rightTxt={deducted(amount)} />;
};

export const SpecialAdjustment = () => {
  const { surcharges_adjustments: amount, special_adjustment_dynamic_text } = useReceipt();
  const { adjustment } = useAmounts();
  if (!isNonZero(amount)) return null;
  return (
    <AmountRow
      leftTxt={translate('specialAdjustment')}
      leftIcon={
        <AdjustmentIcon kind="specialAdjustment" explanation={special_adjustment_dynamic_text} />
      }
      rightTxt={adjustment(amount)}
    />
  );
};

export const BusinessService = () => (
  <RowGroup
    mainTitle={translate('businessServices')}
    list={businessLines(useReceipt(), isPositive, useAmounts())}
  />
);
