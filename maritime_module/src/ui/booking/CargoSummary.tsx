/*
 * Sums up a booking's packages in a header: their number, their kinds in brackets, weight and
 * volume, and a hint under them. It starts with the kinds beside the number and the measures on a
 * line below. If the kinds turn out to need more than one line, they are dropped and the measures
 * move up beside the number. The figures come from `useGetSummary`, and `step` matters to the
 * wording of the hint alone.
 */
import { Text } from '@common/ui/Text';
import { useGetSummary } from '@maritime/state/createBooking/hooks';
import { getSubTextOnHeader } from '@maritime/state/createBooking/rules/chargeHints';
import { CM3_PER_CBM, formatBookingWeight } from '@maritime/state/createBooking/rules/numbers';
import { useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { MaritimeColors } from '../colors';

const LINE_HEIGHT = 22;

/**
 * React Native scales line heights with the user's font size, so the limit is scaled too. At scale
 * 1 it is 22 * 1.7 = 37.4, between one line of 22 and two of 44; at 1.5 it is 56.1, between 33 and
 * 66. The 1.7 leaves room for rounding on either side.
 */
const isWrapped = (height: number) => height > LINE_HEIGHT * PixelRatio.getFontScale() * 1.7;

/** The totals of all packages, and which of them the price goes by. */
export const CargoSummary = ({ step }: { step: 2 | 3 }) => {
  const { totalPackages, sumText, totalWeight, totalVolume, volumeValue } = useGetSummary();
  // For good, or the header would jump to and fro.
  const [hasWrapped, setHasWrapped] = useState(false);
  // `!!` makes a boolean of the text, so an empty `sumText` is not rendered as a bare string
  // inside a View.
  const showsKinds = !!sumText && !hasWrapped;
  // A weight that cannot be formatted, null or undefined, reads "0 kg".
  const weight = `${formatBookingWeight(totalWeight) ?? 0} kg`;
  const measures = totalVolume ? `${weight} • ${totalVolume}` : weight;

  return (
    <View accessible style={styles.summary} testID="cargoSummary">
      <View style={styles.row}>
        <Text medium size={16} style={[styles.line, !showsKinds && styles.rest]}>
          {showsKinds ? totalPackages : `${totalPackages} • ${measures}`}
        </Text>
        {showsKinds && (
          <Text
            size={15}
            color={MaritimeColors.warmGreyTwo}
            onLayout={({ nativeEvent }) => {
              // Setting the state takes this text off the screen, so it is not measured again.
              if (isWrapped(nativeEvent.layout.height)) setHasWrapped(true);
            }}
            style={[styles.line, styles.rest]}
          >
            ({sumText})
          </Text>
        )}
      </View>
      {showsKinds && (
        <Text medium size={16} style={styles.line}>
          {measures}
        </Text>
      )}
      {(totalWeight !== 0 || volumeValue !== 0) && (
        <Text italic size={14} color={MaritimeColors.warmGreyTwo} style={styles.line}>
          {getSubTextOnHeader(totalWeight, volumeValue / CM3_PER_CBM, step)}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  summary: {
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  line: { lineHeight: LINE_HEIGHT },
  rest: { flex: 1 },
});
