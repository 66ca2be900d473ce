/*
 * Draws the two ends of a trip as one pressable row: the pickup, and below it the last stop when
 * there is one. The block takes both places from `location` and hands each to a section, which
 * sets a pin beside a name and an optional time. Only the block decides whether the pins are
 * joined, so the section needs no knowledge of what follows it. A press anywhere on the row leads
 * to `onOpenDetail`.
 */
import { Icons } from '@common/icons/Icons';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { DashedLine } from '@common/ui/DashedLine';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import type { getLocationBlockData } from '@vehicle/booking/bookingInfo';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

/** The sheet opens only so far and must leave the pins free, whatever the size of the phone's texts. */
export const LARGEST_TEXT = 1.1;

const PIN = 22;

type LocationSectionProps = {
  icon: ReactNode;
  /**
   * An empty `time` leaves out the second text altogether, so no blank line takes up height.
   */
  data: { name: string; time: string };
  /**
   * Changes nothing that is seen: it only selects the test IDs.
   */
  isPickup?: boolean;
  /** A dashed line leads down to the next pin. */
  isJoined?: boolean;
};

export const LocationSection = ({
  icon,
  data,
  isPickup = false,
  isJoined = false,
}: LocationSectionProps) => (
  <View style={styles.section}>
    <View style={styles.pins}>
      {icon}
      {isJoined && (
        <View style={styles.dashes}>
          <DashedLine.Vertical height={90} width={2} x1={1} x2={1} color={Colors.lightGray} />
        </View>
      )}
    </View>
    <View style={[styles.texts, isJoined && styles.aboveNext]}>
      <Text
        size={14}
        medium
        numberOfLines={2}
        maxFontSizeMultiplier={LARGEST_TEXT}
        testID={isPickup ? 'tvPickupLocation' : 'tvFinalDropOff'}
      >
        {data.name}
      </Text>
      {data.time ? (
        <Text
          size={13}
          color={Colors.dimGray}
          numberOfLines={2}
          maxFontSizeMultiplier={LARGEST_TEXT}
          testID={isPickup ? 'tvPickUpTime' : 'tvDropOffTime'}
        >
          {keepDateWhole(data.time)}
        </Text>
      ) : null}
    </View>
  </View>
);

type LocationBlockProps = {
  location: ReturnType<typeof getLocationBlockData>;
  onOpenDetail: () => void;
};

/** The pickup and the last stop. */
export const LocationBlock = ({ location, onOpenDetail }: LocationBlockProps) => {
  // Without `desLocation` the pickup stands alone, and its dashes must go too or they would lead
  // to nothing.
  const { pickupLocation, desLocation } = location;
  return (
    <TouchableOpacity
      accessible={!isIOS}
      accessibilityRole="button"
      onPress={onOpenDetail}
      style={styles.block}
    >
      <View style={styles.fill}>
        <LocationSection
          isPickup
          isJoined={Boolean(desLocation)}
          data={pickupLocation}
          icon={<Icons.From label={pickupLocation.iconLabel} />}
        />
        {desLocation && (
          <LocationSection
            data={desLocation}
            icon={
              <Icons.From
                label={desLocation.iconLabel}
                pinColor={Colors.yellowChat}
                textColor={Colors.text}
              />
            }
          />
        )}
      </View>
      <View testID="btnLocationArrow">
        <Icons.ChevronRight />
      </View>
    </TouchableOpacity>
  );
};

/**
 * `dashes` is positioned absolutely so that its line, 90 high, cannot stretch the row: `top` and
 * `bottom` tie it to the row's height and `overflow` cuts the rest. `aboveNext` comes after
 * `texts` and raises the minimum height from 22 to 38, which leaves at least 38 - 24 - 2 = 12 for
 * the dashes.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  block: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 14 },
  section: { flexDirection: 'row', gap: 12 },
  pins: { width: PIN },
  dashes: {
    position: 'absolute',
    top: PIN + 2,
    bottom: 2,
    left: PIN / 2 - 1,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: 2, paddingTop: 2, minHeight: PIN },
  aboveNext: { paddingBottom: 12, minHeight: PIN + 16 },
});
