// biome-ignore-all lint/suspicious/noArrayIndexKey: a cell is known by its place
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { formatPriceByCountryV2, formatPriceStringToNumber } from '@common/utils/formatPrice';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { getTipAmounts } from '../selectors';

/**
 * An empty text takes the mark away, and so does an amount that isn't in the list.
 */
export type AmountListHandle = { setActive: (text: string) => void };

/**
 * Has to agree with the widths in `getPercentWidth`, which decide how many cells really fit in a
 * row.
 */
const COLUMNS = 3;
/** Below this width an amount fills its cell at the usual text size. */
const NARROW_CELL = 120;

/**
 * The share of the row that one cell takes. Two cells fill 0.98 of it and three fill 0.96;
 * `space-between` makes the gaps out of the rest. Four or more also get 0.32 each and wrap after
 * the third.
 */
const getPercentWidth = (count: number) => {
  if (count === 1) return 1;
  return count === 2 ? 0.49 : 0.32;
};

type Props = { ref: Ref<AmountListHandle>; setPrice: (text: string) => void };

/**
 * Offers the suggested tips as radio cells. A press hands the formatted text to `setPrice` and
 * marks the cell here; a price from outside comes in through `setActive`, which parses it so that
 * numbers are compared and not formats.
 */
export const VendorTippingAmountList = ({ ref, setPrice }: Props) => {
  const amounts = useVehicleSelector(getTipAmounts) ?? [];
  const currency = useBookingField('currency') ?? '';
  const country = useBookingField('country_code');
  // Kept as an amount, not as a place: the list may be reloaded while the sheet is open.
  const [chosen, setChosen] = useState<number>();
  useImperativeHandle(ref, () => ({
    setActive: (text) => setChosen(text ? Number(formatPriceStringToNumber(text)) : undefined),
  }));
  // Stays below the hooks: React needs the same hooks in each render, and the amounts may come or
  // go between two of them.
  if (amounts.length === 0) return null;

  // Is -1 when nothing is chosen or the chosen amount isn't offered, and then no cell is marked.
  // If an amount occurs twice, only its first cell is.
  const active = amounts.findIndex((amount) => Number(amount) === chosen);
  // On a screen 360 wide, three amounts get 328 * 0.32, about 105 each. That is below
  // `NARROW_CELL`, so the text doesn't grow with the system's font size. Two amounts get about 161
  // and let it grow.
  const width = (SCREEN_WIDTH - 32) * getPercentWidth(amounts.length);
  // True from the seventh amount on, which starts a third row. Two rows of 40 with 8 above each
  // take 96 and fit the list's height of 100; three would take 144 and must scroll.
  const isLong = amounts.length > 2 * COLUMNS;
  // Spread apart, two cells alone in the last row would leave their columns.
  const needsFiller = amounts.length > COLUMNS && amounts.length % COLUMNS === 2;
  return (
    <ScrollView
      style={styles.list}
      contentContainerStyle={styles.cells}
      showsVerticalScrollIndicator={isLong}
      persistentScrollbar={isLong}
      alwaysBounceVertical={false}
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
    >
      {amounts.map((amount, index) => {
        const text = formatPriceByCountryV2(amount, country);
        return (
          <Pressable
            key={index}
            accessibilityRole="radio"
            aria-checked={index === active}
            onPress={() => {
              setPrice(text);
              setChosen(Number(amount));
            }}
            style={[styles.cell, { width }, index === active && styles.active]}
          >
            <Text
              size={16}
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.7}
              maxFontSizeMultiplier={width < NARROW_CELL ? 1 : undefined}
            >
              {`+ ${currency} ${text}`}
            </Text>
          </Pressable>
        );
      })}
      {needsFiller && <View style={{ width }} />}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: 100 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  cell: {
    height: 40,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
  },
  active: { borderColor: Colors.grassTwo, backgroundColor: Colors.grass010 },
});
