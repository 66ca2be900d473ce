import { FTL_TIME_TYPE } from '@common/booking/enums';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { convertSecondsToHoursAndMinutes } from '@vehicle/booking/dates';
import { formatDistanceNumber, formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { isRouteShown } from '@vehicle/core/navigation';
import { translate } from '@vehicle/translate';
import { TALLY_HEIGHT } from '@vehicle/ui/layout';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCountryCode } from '../account/accountRules';
import { trackingTallyThunk } from '../reports/tallyReport';

const NOTHING = '-';
/** The first step's panel counts on the height of the bar. */
const MOST_SCALE = 1.15;

type CellProps = { value: string; label: string; testID: string; isWhole?: boolean };
const Cell = ({ value, label, testID, isWhole }: CellProps) => (
  <View
    style={[styles.cell, isWhole ? styles.whole : styles.share]}
    accessible
    accessibilityLabel={`${label}: ${value}`}
  >
    <NormalText
      medium
      size={14}
      color={Colors.text}
      testID={testID}
      numberOfLines={1}
      maxFontSizeMultiplier={MOST_SCALE}
      adjustsFontSizeToFit
      style={styles.value}
    >
      {value}
    </NormalText>
    <NormalText
      size={12}
      color={Colors.dimGray}
      numberOfLines={1}
      maxFontSizeMultiplier={MOST_SCALE}
      style={styles.label}
    >
      {label}
    </NormalText>
  </View>
);

/** Of what is chosen after the first step. */
const useExtrasPrice = () =>
  useAppSelector(
    ({ vehicle: { createBooking } }) =>
      createBooking.totalExtraPrice +
      createBooking.totalReimbursment +
      (createBooking.codPodFees ?? 0),
  );

const usePrice = (screen: string) => {
  const extras = useExtrasPrice();
  const country = useCountryCode();
  const tally = useAppSelector((state) => state.vehicle.createBooking.tallyResponse);
  const timeType = useAppSelector((state) => state.vehicle.firstStep.timeTypeSelected?.type);
  const isUpdateTally = useAppSelector((state) => state.vehicle.firstStep.isUpdateTally);
  const areaCurrency = useAppSelector((state) => state.vehicle.firstStep.serviceSetting?.currency);
  const isFullDayStart =
    timeType === FTL_TIME_TYPE.FULL_DAY && screen === CREATE_STACK.FIRST_STEP_SCREEN;
  // Coming back from step two, the first step goes on showing the extras until its next estimate.
  const hasExtras = isFullDayStart || !isUpdateTally;
  const price = (tally?.subtotal ?? 0) + (hasExtras ? extras : 0);
  if (!price) return NOTHING;
  const currency = tally?.currency || areaCurrency;
  return [currency, formatPriceByCountryV2(price, country)].filter(Boolean).join(' ');
};

/** Reports each price that step two shows. The first step reports its own. */
const useTallyReport = (screen: string) => {
  const dispatch = useAppDispatch();
  const extras = useExtrasPrice();
  useEffect(() => {
    if (screen === CREATE_STACK.BOOKING_STEP_TWO && isRouteShown(screen)) {
      dispatch(trackingTallyThunk(screen));
    }
  }, [dispatch, screen, extras]);
};

/** What the booking comes to so far. `screen` is the route name of the screen it stands on. */
export const TallyBar = ({ screen }: { screen: string }) => {
  const country = useCountryCode();
  const tally = useAppSelector((state) => state.vehicle.createBooking.tallyResponse);
  const price = usePrice(screen);
  useTallyReport(screen);

  const kilometres = tally?.total_distance ?? 0;
  const seconds = tally?.transit_time;
  const distance =
    kilometres >= 0.1
      ? translate('tallyKm', { distance: formatDistanceNumber(country, kilometres) })
      : NOTHING;
  return (
    <View style={styles.bar}>
      <Cell value={price} label={translate('tallyPrice')} testID="tv_tally_price" isWhole />
      <View style={styles.line} />
      <Cell value={distance} label={translate('tallyDistance')} testID="tv_tally_distance" />
      <View style={styles.line} />
      <Cell
        value={seconds ? convertSecondsToHoursAndMinutes(seconds) : NOTHING}
        label={translate('tallyTransit')}
        testID="tv_tally_duration"
        isWhole
      />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TALLY_HEIGHT,
    borderRadius: 6,
    backgroundColor: Colors.white,
  },
  cell: { alignItems: 'center', paddingHorizontal: 4 },
  share: { flex: 1 },
  // A third of the bar, and more where millions or a Thai duration need it.
  whole: { minWidth: '33.1%', maxWidth: '42%' },
  // One line height for all, as Thai letters stand higher than digits.
  value: { lineHeight: 20 },
  label: { lineHeight: 17 },
  line: { width: 1, height: 25, backgroundColor: Colors.whiteTwo },
});
