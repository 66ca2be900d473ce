import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useBookingField, useStandard, useTimeType } from '@vehicle/booking/hooks/fields';
import { translate } from '@vehicle/translate';
import { AmountRow, RowGroup } from '@vehicle/ui/price/PriceRows';
import { CustomPriceIcon } from '@vehicle/ui/price/priceImages';
import { RouteFare } from '@vehicle/ui/price/RouteFare';
import { getFullDayLines, hasCustomPrice } from './chargeLines';
import { useAmounts, useReceipt } from './useReceipt';

const FARE = 'tv_price_dialog_standard_fee';

const FullDayTimeType = () => {
  const amounts = useAmounts();
  const { distanceFees, fullDaySelectedAmount, fullDayWorkingTime } = useStandard();
  return (
    <RowGroup
      mainTitle={translate('fullDayFare', { value: fullDaySelectedAmount * fullDayWorkingTime })}
      rightMainTitle={amounts.orFree(distanceFees)}
      mainTitleRightTestID={FARE}
      list={getFullDayLines(useReceipt(), amounts)}
    />
  );
};

const OtherFare = () => {
  const booking = useReceipt();
  const { distanceFees, wayPointFees, totalDistance } = useStandard();
  const { orFree } = useAmounts();
  const isCustom = hasCustomPrice(booking);
  const stopFees = Math.max(Number(wayPointFees), 0);
  const isAllIn = isCustom && !stopFees;
  return (
    <AmountRow
      leftTxt={translate(isCustom ? 'fare' : 'standardFare', { value: totalDistance ?? 0 })}
      rightTxt={orFree(isAllIn ? booking.subtotal : Number(distanceFees) + stopFees)}
      rightIcon={isAllIn && <CustomPriceIcon />}
      rightIconPosition="left"
      rightTestID={FARE}
    />
  );
};

const Longhaul = () => (
  <RouteFare details={useBookingField('distance_fee_details')} amounts={useAmounts()} />
);

/** What vehicle and way cost. */
export const StandardFare = () => {
  const timeType = useTimeType();
  if (timeType === FTL_TIME_TYPE.FULL_DAY) return <FullDayTimeType />;
  return timeType === FTL_TIME_TYPE.LONG_HAUL ? <Longhaul /> : <OtherFare />;
};
