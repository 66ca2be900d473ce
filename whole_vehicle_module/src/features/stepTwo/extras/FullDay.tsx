/*
 * Draws the full-day card of step two: the arrival time, the number of days and the custom extras
 * of the full-day group. Showing the card also starts the fetch of the transit time. The day
 * counter keeps no state of its own: it reads the selected amount from the store and dispatches
 * changeDays with a direction, not with a new number.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { formatDateTimeByCountryCode } from '@vehicle/booking/dates';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { fetchFulldayTransitTime } from '@vehicle/features/createBooking/price/fullDayTransitTime';
import {
  getFullDaySelectedAmount,
  getNegativeExtraService,
  getTimeTypeSelected,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import {
  getVehiclePopup,
  openExplanation,
} from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { RowWithCounter, RowWithRightArrow, styles } from '@vehicle/ui/rows';
import { useEffect } from 'react';
import { View } from 'react-native';
import { changeDays, FULL_DAY_GROUP } from './changeExtra';
import { CustomRows } from './Services';

const getDayPricing = ({ createBooking }: VehicleState) =>
  createBooking.extraServices?.full_day_pricing;
const getVehicleIcon = ({ firstStep }: VehicleState) => firstStep.vehicleSelected?.popup_icon_url;

const Arrival = () => {
  const country = useCountryCode();
  const timeType = useVehicleSelector(getTimeTypeSelected);
  return (
    <RowWithRightArrow
      hideArrow
      title={translate('arrival')}
      iconLabel={formatDateTimeByCountryCode(timeType?.pickupTime, country)}
      iconLabelColor={Colors.blackTwo}
      containerStyle={styles.separate}
    />
  );
};

const Days = () => {
  const dispatch = useAppDispatch();
  const country = useCountryCode();
  const pricing = useVehicleSelector(getDayPricing);
  const days = useVehicleSelector(getFullDaySelectedAmount);
  const popup = useVehicleSelector((vehicle) => getVehiclePopup(vehicle, 'vt_fd_s2'));
  const icon = useVehicleSelector(getVehicleIcon);
  // With no negative extra services to follow it, the row counts as the last one and drops the
  // line under it.
  const isLast = useVehicleSelector(getNegativeExtraService).length === 0;
  // Where the service sells no further days, the record holds their number alone. Those of an earlier
  // choice are still booked: they can be taken back.
  const isSold = pricing?.unit_price != null || pricing?.amount != null;
  // Unsold with 3 days, the counter runs from 1 to 3, so the days can go down but not up; at 1 the
  // row disappears.
  if (!isSold && days === 1) return null;

  // A unit price of 50 for 3 days gives 150. A price of 0 reads as free where days are sold and
  // stays blank where they are not.
  const price = (pricing?.unit_price ?? 0) * days;
  const free = isSold ? translate('free') : undefined;
  return (
    <View testID="full_days">
      <RowWithCounter
        title={translate('days')}
        price={price ? formatPriceByCountryV2(price, country, false) : free}
        onPressEyeIcon={popup && (() => dispatch(openExplanation({ ...popup, icon })))}
        selectedAmount={days}
        minimun={1}
        maximum={isSold ? (pricing.amount ?? undefined) : days}
        inscreaseAmount={() => dispatch(changeDays('inscrease'))}
        descreaseAmount={() => dispatch(changeDays('descrease'))}
        containerStyle={!isLast && styles.separate}
      />
    </View>
  );
};

const PermanentRows = () => (
  <>
    <Arrival />
    <Days />
  </>
);

export const FullDay = () => {
  const dispatch = useAppDispatch();
  // The empty dependency list ties the request to mounting: later renders don't repeat it.
  useEffect(() => {
    dispatch(fetchFulldayTransitTime());
  }, []);
  return (
    <CardWrapper>
      <CardHeader title={translate('fullDayBooking')} />
      <PermanentRows />
      <CustomRows group={FULL_DAY_GROUP} />
    </CardWrapper>
  );
};
