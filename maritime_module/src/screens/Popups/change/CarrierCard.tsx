/*
 * Draws the card with the carrier's logo that the change popups share. `CarrierCard` takes its
 * lines from the caller, and `VesselCard` fills it with the booking number and the actual sailing
 * from the state.
 */
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { useActualSchedule, useBookingCode } from '@maritime/state/bookingDetail/hooks';
import { MaritimeColors } from '@maritime/ui/colors';
import { Images } from '@maritime/ui/images';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The carrier's logo, with a few lines beside it. */
export const CarrierCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.logoBox}>
      <Image source={Images.vesk} resizeMode="contain" style={styles.logo} />
    </View>
    <View style={styles.lines}>{children}</View>
  </View>
);

/**
 * Needs no props, so a popup can place it without passing the booking along.
 */
export const VesselCard = () => {
  const bookingNumber = useBookingCode();
  // The sailing may be absent. `join` writes missing parts as empty text, so a lone voyage number
  // '12' gives ' 12' and not 'undefined 12'.
  const sailing = useActualSchedule();
  return (
    <CarrierCard>
      <Text h6 medium>
        {bookingNumber}
      </Text>
      <Text h6 medium>
        {[sailing?.vesselId, sailing?.voyageNumber].join(' ')}
      </Text>
      <Text h6>{sailing?.vesselName}</Text>
    </CarrierCard>
  );
};

/**
 * The logo has a fixed size and `lines` takes the rest of the width, so long names wrap beside it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: MaritimeColors.whiteSix,
  },
  logoBox: { padding: 8, borderRadius: 6, backgroundColor: MaritimeColors.white },
  logo: { width: 40, height: 40 },
  lines: { flex: 1, gap: 2 },
});
