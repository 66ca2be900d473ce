/*
 * Sums the booking's items into a short header of package count, weight and volume. The kinds are
 * tried first on a line of their own; if that line turns out to wrap, state is set and the next
 * render moves the count in front of the measures instead.
 */
import { recordsIn } from '@common/api/replies';
import { whenWrapped } from '@common/platform/textWrap';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useItems } from '@maritime/state/bookingDetail/hooks';
import { formatBookingWeight } from '@maritime/state/createBooking/rules/numbers';
import { calculateItemSummary } from '@maritime/state/createBooking/rules/summary';
import { useHandlingUnits } from '@maritime/state/serverConfig/hooks';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Counted by the commas in the summary text, so a longer list is given up before any layout is
 * measured.
 */
const MOST_KINDS = 3;
/**
 * Serves both as the line height of the text and as the measure for detecting a wrap, so the two
 * must stay equal.
 */
const LINE = 20;

/** The cargo in sum. The kinds of package are named only if they fit on the first line. */
export const Title = () => {
  const items = recordsIn(useItems());
  const units = useHandlingUnits();
  // Never set back while mounted: once the line is gone there is nothing left to measure, and
  // showing it again would only make it wrap again.
  const [isTooLong, setTooLong] = useState(false);
  const { sumText, totalPackages, totalWeight, totalVolume } = calculateItemSummary(items, units);
  const kinds = sumText && sumText.split(',').length <= MOST_KINDS ? sumText : '';
  // An empty volume is filtered out together with its bullet, giving "0 kg" alone, while a known
  // one gives "0,1 kg • 6.000 cm³".
  const measures = [`${formatBookingWeight(totalWeight) ?? 0} kg`, totalVolume]
    .filter(Boolean)
    .join(' • ');
  const hasKinds = Boolean(kinds) && !isTooLong;

  return (
    <View style={styles.summary} testID="packages_summary">
      {hasKinds && (
        <NormalText size={15} {...whenWrapped(() => setTooLong(true), LINE)} style={styles.line}>
          {`${totalPackages} (${kinds})`}
        </NormalText>
      )}
      <NormalText size={15} style={styles.line}>
        {hasKinds ? measures : `${totalPackages} • ${measures}`}
      </NormalText>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: {
    gap: 2,
    paddingVertical: 12,
    paddingHorizontal: 15,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.whiteTwo,
    backgroundColor: Colors.white,
  },
  line: { lineHeight: LINE },
});
