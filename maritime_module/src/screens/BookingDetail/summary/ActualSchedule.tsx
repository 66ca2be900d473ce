/*
 * Shows the vessel's voyage, name and actual time in a card that opens live tracking when pressed.
 * The header status steers two separate choices: whether the time is the arrival or the departure,
 * and whether a ship is drawn behind the right side. The caption and the time follow the same
 * flag, so they can't disagree.
 */
import { ColorBand } from '@common/ui/ColorBand';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { HEADER_STATUS } from '@maritime/core/constants';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useActualSchedule, useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Images } from '@maritime/ui/images';
import { DateAndHour, departureOf, momentOf, voyageOf } from '@maritime/ui/sailing';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

/**
 * Typed as plain numbers so that `includes` accepts any status. A status left out of this list
 * shows the departure.
 */
const ARRIVED: number[] = [
  HEADER_STATUS.AT_DESTINATION_PORT,
  HEADER_STATUS.STRIPPING,
  HEADER_STATUS.GOING_TO_DESTINATION,
  HEADER_STATUS.COMPLETED,
];

/**
 * Shared by the caption and the date, so the two lines look alike.
 */
const SMALL = { size: 13, color: MaritimeColors.warmGrey };

/** The vessel that the carrier has assigned. It leads to the live map. */
export const ActualSchedule = () => {
  const navigation = useBookingNavigation();
  // The voyage or the vessel's name may be absent; the title joins only what is there, so a lone
  // name gets no stray dash.
  const sailing = useActualSchedule();
  // The -1 keeps an unknown status a number for the comparisons below.
  const status = useHeaderStatusId() ?? -1;
  const hasArrived = ARRIVED.includes(status);
  // A range over the ids, both ends included, so it depends on their numeric order. A new status
  // numbered in between would show the ship as well.
  const showsShip = status >= HEADER_STATUS.CONFIRMED && status <= HEADER_STATUS.AT_SEA;
  // Arrival uses the berthing date, while the departure is left to `departureOf`, which gets the
  // whole sailing.
  const moment = hasArrived ? momentOf(sailing.berthingDate) : departureOf(sailing);

  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={() => navigation.navigate(BOOKING_STACK.LIVE_TRACKING)}
      testID="btn_actual_schedule"
    >
      {showsShip && (
        <View style={styles.band} testID="ship_band">
          <ColorBand isSideways from="#ffffff" to="#8ab4f9" toOpacity={2 / 3} />
          <Image source={Images.ship} resizeMode="contain" style={styles.ship} />
        </View>
      )}
      <View style={[styles.texts, showsShip && styles.besideShip]}>
        <Image source={Images.vesk} resizeMode="contain" style={styles.logo} />
        <Text medium size={14}>
          {[voyageOf(sailing), sailing.vesselName].filter(Boolean).join(' - ')}
        </Text>
        <Text {...SMALL}>{translate(hasArrived ? 'actualArrival' : 'actualDeparture')}</Text>
        <DateAndHour {...moment} textProps={SMALL} />
      </View>
    </TouchableOpacity>
  );
};

/**
 * The ship's band takes 40% from the right and the texts 68% from the left, so they overlap by 8%
 * of the width. The texts are drawn later and lie on top.
 */
const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '40%', alignItems: 'center' },
  ship: { width: '80%', height: '100%' },
  texts: { gap: 3, padding: 15 },
  besideShip: { width: '68%' },
  logo: { width: 28, height: 24 },
});
