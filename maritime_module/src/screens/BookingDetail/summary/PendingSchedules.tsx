// biome-ignore-all lint/suspicious/noArrayIndexKey: sailings have no ids, and never move
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { useSchedules, useServiceType } from '@maritime/state/bookingDetail/hooks';
import { checkIsD2d } from '@maritime/state/createBooking/rules/locations';
import type { VesselScheduleInfo } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Images } from '@maritime/ui/images';
import { DateAndHour, keyMomentOf, voyageOf } from '@maritime/ui/sailing';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * Spread into the label and into the date below it, so that the two read as one block and stop
 * growing at the same font scale.
 */
const SMALL = { size: 13, color: MaritimeColors.warmGrey, maxFontSizeMultiplier: 1.1 };

/**
 * Draws one sailing of fixed width. The voyage name grows to fill spare height, so in a row of
 * cards stretched to the tallest, the label and the moment stay at the bottom edge of each.
 */
export const VesselItem = ({ item }: { item: VesselScheduleInfo }) => {
  const serviceType = useServiceType();
  // Whether the service is door to door decides which moment of the sailing is told. The label is
  // split off for a text of its own, and what remains goes whole to DateAndHour.
  const { label, ...moment } = keyMomentOf(item, checkIsD2d(serviceType));
  return (
    <View accessible style={styles.card} testID="booked_sailing">
      <Image source={Images.vesk} resizeMode="contain" style={styles.logo} />
      <Text medium size={14} maxFontSizeMultiplier={1.1} style={styles.name}>
        {voyageOf(item)}
      </Text>
      <Text {...SMALL}>{label}</Text>
      <DateAndHour {...moment} textProps={SMALL} />
    </View>
  );
};

/** The booked sailings, one of which will take the cargo. */
export const PendingSchedules = () => {
  const sailings = useSchedules();
  return (
    <View style={styles.body}>
      <Text h7 color={Colors.brownishGrey}>
        {translate('departureWillBeEarly')}
      </Text>
      <ScrollView
        horizontal
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {sailings.map((sailing, position) => (
          <VesselItem key={position} item={sailing} />
        ))}
      </ScrollView>
    </View>
  );
};

/**
 * The card width is worked out once, when the module loads. On a screen 390 wide a card takes (390
 * - 70) / 3, about 107, so three cards with two gaps of 10 need 340 and fit without scrolling. A
 * fourth is reached by scrolling sideways.
 */
const styles = StyleSheet.create({
  body: { gap: 10, padding: 14 },
  row: { gap: 10 },
  card: {
    width: (SCREEN_WIDTH - 70) / 3,
    gap: 2,
    paddingVertical: 8,
    paddingLeft: 6,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteFour,
    backgroundColor: MaritimeColors.white,
  },
  logo: { width: 28, height: 24 },
  name: { flexGrow: 1 },
});
