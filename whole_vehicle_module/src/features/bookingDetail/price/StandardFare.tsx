/*
 * Shows the base fare in one of three layouts, picked by the booking's time type. The choice is
 * made between components and not inside one, so each layout can call its own hooks without
 * upsetting their order when the time type changes.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import {
  useBookingField,
  useFullDaySelectedAmount,
  useFullDayWorkingTime,
  useStandard,
  useSubTotal,
  useTimeType,
} from '@vehicle/booking/hooks/fields';
import { translate } from '@vehicle/translate';
import { AmountRow, RowGroup } from '@vehicle/ui/price/PriceRows';
import { CustomPriceIcon } from '@vehicle/ui/price/priceImages';
import { RouteFare } from '@vehicle/ui/price/RouteFare';
import { useFullDayLines, useHasCustomPrice } from './chargeLines';
import { useAmounts } from './useAmounts';

/**
 * Shared by the full-day group and the single row, which are never drawn together.
 */
const FARE = 'tv_price_dialog_standard_fee';

const FullDayTimeType = () => {
  const amounts = useAmounts();
  const { distanceFees } = useStandard();
  // 2 days of 8 hours are announced as 16.
  const hours = useFullDaySelectedAmount() * useFullDayWorkingTime();
  const list = useFullDayLines();
  return (
    <RowGroup
      mainTitle={translate('fullDayFare', { value: hours })}
      rightMainTitle={amounts.orFree(distanceFees)}
      mainTitleRightTestID={FARE}
      list={list}
    />
  );
};

const OtherFare = () => {
  const subTotal = useSubTotal();
  const { distanceFees, wayPointFees, totalDistance } = useStandard();
  const { orFree } = useAmounts();
  const isCustom = useHasCustomPrice();
  // A negative stop fee counts as 0 and cannot lower the fare.
  const stopFees = Math.max(Number(wayPointFees), 0);
  // A custom price without stop fees shows the whole subtotal, marked with the icon. Otherwise the
  // row adds up: 100 for distance and 20 for stops give 120.
  const isAllIn = isCustom && !stopFees;
  return (
    <AmountRow
      leftTxt={translate(isCustom ? 'fare' : 'standardFare', { value: totalDistance ?? 0 })}
      rightTxt={orFree(isAllIn ? subTotal : Number(distanceFees) + stopFees)}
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
