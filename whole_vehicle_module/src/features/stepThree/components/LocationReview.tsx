/*
 * Builds the card that repeats the vehicle, the pickup time, the distance and the expected
 * arrival. `LocationReview` reads the store, passes the raw values to `handleDistance` and
 * `getTallyInfo` from the estimate module, and lays out the texts they return. `Vehicle` reads its
 * own data from the store, and `useExplanation` fetches the popup behind the question button. The
 * card is drawn just where both the service area and the chosen vehicle have estimates switched
 * on.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { keepDateWhole, unbroken } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { formatDateTimeByCountryCode } from '@vehicle/booking/dates';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { fetchPopupArea } from '@vehicle/features/createBooking/services/areaPopups';
import {
  getLocationSize,
  getPriceRecord,
  getTimeType,
  getTimeTypeSelected,
} from '@vehicle/features/createBooking/state/selectors';
import { openExplanation } from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import { BookingInfoRow } from '@vehicle/ui/BookingInfoRow';
import { CardWrapper } from '@vehicle/ui/Card';
import { Images } from '@vehicle/ui/images';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTallyInfo, handleDistance } from '../estimate';
import { QuestionButton } from './QuestionButton';

/**
 * Translation key and text colour for a time type. `as const` keeps the keys as literal types
 * instead of widening them to plain strings.
 */
const TIME_TYPES = {
  [FTL_TIME_TYPE.IMMEDIATE]: { label: 'timeTypeStep3.now', color: Colors.time_type_quick },
  [FTL_TIME_TYPE.SCHEDULE]: { label: 'timeTypeStep3.schedule', color: Colors.time_type_schedule },
  [FTL_TIME_TYPE.LONG_HAUL]: { label: 'timeTypeStep3.longHaul', color: Colors.time_type_long_haul },
  [FTL_TIME_TYPE.FULL_DAY]: { label: 'timeTypeStep3.fullDay', color: Colors.time_type_full_day },
} as const;

/**
 * Takes no props: icon, name and time type come straight from the store, so a change there redraws
 * this part by itself.
 */
const Vehicle = () => {
  const icon = useVehicleSelector(({ firstStep }) => firstStep.serviceSelected?.active_icon_url);
  const name = useVehicleSelector(({ firstStep }) => firstStep.vehicleSelected?.name);
  const timeType = useVehicleSelector(getTimeType);
  // Without a time type there is no look either, and the text below falls back to an empty string
  // without a colour of its own.
  const look = timeType && TIME_TYPES[timeType];
  return (
    <View style={styles.vehicle}>
      <Image
        source={{ uri: icon }}
        defaultSource={Images.defaultImage}
        resizeMode="contain"
        style={styles.icon}
      />
      <View style={styles.names}>
        <NormalText medium size={16}>
          {name}
        </NormalText>
        <View style={styles.timeType}>
          {timeType === FTL_TIME_TYPE.LONG_HAUL && (
            <Icons.Tag viewBox="0 0 24 20" width={18} height={20} />
          )}
          <NormalText size={14} color={look?.color} testID="tv_time_type">
            {look ? translate(look.label) : ''}
          </NormalText>
        </View>
      </View>
    </View>
  );
};

/** What the area says about its estimates, if anything. */
const useExplanation = () => {
  const dispatch = useAppDispatch();
  const isFullDay = useVehicleSelector(getTimeType) === FTL_TIME_TYPE.FULL_DAY;
  // Undefined until the reply is in, and still undefined after a failed request. The card shows
  // its question button for a truthy popup, so in both cases the row simply has no icon.
  const [popup, setPopup] = useState<ServerPopup | null>();
  useEffect(() => {
    // The empty dependency list makes this a single request per mount, and the time type at that
    // moment decides which popup is asked for. The empty rejection handler is needed because
    // `unwrap` turns a failed request into a rejected promise, which would otherwise go unhandled.
    dispatch(fetchPopupArea({ popup_type: isFullDay ? 'ar_fd_ts_est' : 'ar_non_fd_ts_est' }))
      .unwrap()
      // The request reports its own failure.
      .then(
        (reply) => setPopup(reply?.object),
        () => {},
      );
  }, []);
  return popup;
};

/** What was chosen on the first step, and how long it will take. */
export const LocationReview = () => {
  const dispatch = useAppDispatch();
  const popup = useExplanation();
  const country = useCountryCode();
  // The empty object lets the destructuring work when nothing has been selected; `type` and
  // `pickupTime` are then undefined.
  const { type, pickupTime } = useVehicleSelector(getTimeTypeSelected) ?? {};
  // The pickup time that the price was calculated for. It goes before the chosen time in the row
  // below, which is used while there is no price record or the record has no time.
  const pricedTime = useVehicleSelector((vehicle) => getPriceRecord(vehicle)?.pickup_time);
  const stopCount = useVehicleSelector(getLocationSize);
  const tally = useVehicleSelector(({ createBooking }) => createBooking.tallyResponse);
  const settings = useVehicleSelector(({ firstStep }) => firstStep.vehicleSelected?.settings);
  const hasEstimates = useVehicleSelector(
    ({ firstStep }) => firstStep.serviceAreaData?.settings?.enable_tally_and_transit_time,
  );
  // Has to stay below the hooks: React needs the same hooks in the same order on each render, and
  // these settings can change between renders. The popup request above therefore goes out even
  // when no card is drawn.
  if (!hasEstimates || !settings?.tally_enabled) return null;

  // May be missing, hence the optional chaining in the row. A part in brackets is passed through
  // `unbroken` on its own: from a text such as "12 km (3 stops)" the pattern picks "(3 stops)" and
  // leaves the rest as it is.
  const distance = handleDistance(tally, stopCount, country, type, settings);
  const arrival = getTallyInfo(type, pickupTime, country, tally, settings);
  return (
    <CardWrapper>
      <View style={styles.body}>
        <Vehicle />
        <BookingInfoRow
          leftTxt={translate('pickup')}
          rightTxt={formatDateTimeByCountryCode(pricedTime || pickupTime, country, true)}
          mediumRightText={false}
        />
        <BookingInfoRow
          leftTxt={distance?.leftText}
          rightTxt={distance?.rightText.replace(/\(.+\)/, unbroken)}
          mediumRightText={false}
          containerStyle={styles.distance}
        />
      </View>
      <BookingInfoRow
        leftTxt={arrival?.leftText}
        leftIcon={popup && <QuestionButton onPress={() => dispatch(openExplanation(popup))} />}
        rightTxt={keepDateWhole(arrival?.rightText ?? '')}
        mediumRightText={false}
        containerStyle={styles.arrival}
      />
    </CardWrapper>
  );
};

/**
 * The arrival row lies outside `body`, so that its background is not held in by the body's
 * padding. It repeats the horizontal 15 to keep its text in line with the rows above.
 */
const styles = StyleSheet.create({
  body: { padding: 15 },
  vehicle: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 36, height: 36 },
  names: { flex: 1, gap: 2 },
  timeType: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  distance: { marginTop: 10 },
  arrival: {
    marginTop: 0,
    paddingVertical: 10,
    paddingHorizontal: 15,
    backgroundColor: Colors.grassTen,
  },
});
