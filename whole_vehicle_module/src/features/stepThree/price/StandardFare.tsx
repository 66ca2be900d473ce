/*
 * Shows the fare at the top of the price card in one of three forms, picked by the time type. A
 * long haul hands its fee details to RouteFare, a full day gets a group titled with its hours
 * above the chosen extras, and other types get a single row with the distance. The last two share
 * one sum of distance and way point fees.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { getItems } from '@vehicle/features/createBooking/extras/extraRules';
import {
  getGroup,
  getTimeType,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { AmountRow, RowGroup } from '@vehicle/ui/price/PriceRows';
import { RouteFare } from '@vehicle/ui/price/RouteFare';
import { shallowEqual } from 'react-redux';
import { getPricedSize, isListed, toExtraLine } from './extraLines';
import { useAmounts, usePrice } from './usePrice';

/**
 * A missing or non-numeric fee counts as 0, and a negative sum is raised to 0: fees of 120 and
 * nothing give 120, while -30 and 10 give 0.
 */
const useFare = () => {
  const { distance_fees, way_point_fees } = usePrice();
  const fare = (Number(distance_fees) || 0) + (Number(way_point_fees) || 0);
  return useAmounts().orFree(Math.max(fare, 0));
};

const Orther = () => {
  const value = useVehicleSelector(
    ({ createBooking }) => createBooking.tallyResponse?.total_distance ?? 0,
  );
  return <AmountRow leftTxt={translate('standardFare', { value })} rightTxt={useFare()} />;
};

const FullDayTimeType = () => {
  const country = useCountryCode();
  // getPricedSize builds a new object on each call, so without shallowEqual every store update
  // would render this group again.
  const size = useVehicleSelector(getPricedSize, shallowEqual);
  const hours = useVehicleSelector(
    ({ firstStep }) => Number(firstStep.vehicleSelected?.settings?.full_day_working_time) || 0,
  );
  const extras = useVehicleSelector((vehicle) =>
    getGroup(vehicle, 'extra_requirements_negative_position'),
  );
  // The title shows days times hours: 2 selected at 8 hours each give 16, and a missing setting
  // gives 0.
  return (
    <RowGroup
      mainTitle={translate('fullDayFare', { value: size.fullDaySelectedAmount * hours })}
      rightMainTitle={useFare()}
      mainTitleRightTestID="txt_fee"
      showVerticalLine
      list={getItems(extras)
        .filter((extra) => !extra.section_dropdown && isListed(extra))
        .map((extra) => toExtraLine(extra, country, size))}
    />
  );
};

const Longhaul = () => (
  <RouteFare details={usePrice().distance_fee_details} amounts={useAmounts()} />
);

/** What vehicle and way cost. */
export const StandardFare = () => {
  const timeType = useVehicleSelector(getTimeType);
  if (timeType === FTL_TIME_TYPE.FULL_DAY) return <FullDayTimeType />;
  return timeType === FTL_TIME_TYPE.LONG_HAUL ? <Longhaul /> : <Orther />;
};
