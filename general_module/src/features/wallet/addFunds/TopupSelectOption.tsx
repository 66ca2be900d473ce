/*
 * Offers preset amounts in a grid of three columns. A press writes the same topUpValue as the
 * amount field does, and there is no separate record of the choice: typing an amount equal to a
 * preset marks that preset as chosen.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { selectTopup } from '../state/selectors';
import { setTopUpValue } from '../state/slice';
import { useMoney } from '../useMoney';

/**
 * Each cell has half of this as padding on both sides, and the window reaches out by the same
 * half. Neighbours thus stand 5 + 5 = 10 apart, while the outer buttons line up with the text
 * above.
 */
const COLUMN_GAP = 10;

/**
 * The Set drops repeated presets and keeps their order; two equal ones would share a React key.
 * Taps are handled even while the keyboard is up, so the first press on a preset already counts.
 */
export const TopupSelectOption = () => {
  const dispatch = useAppDispatch();
  const { topupPreValue, topUpValue } = useAppSelector(selectTopup);
  const money = useMoney();
  return (
    <View>
      <Text size={14} color={Colors.warmGreyTwo}>
        {translate('walletDetail.orSelectAmount')}
      </Text>
      <ScrollView
        nestedScrollEnabled
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={styles.window}
        contentContainerStyle={styles.grid}
      >
        {[...new Set(topupPreValue)].map((preset) => {
          // A strict comparison: a preset is matched only if it is written just like the stored
          // amount, as '1000' is and '1000.0' is not.
          const isChosen = preset === topUpValue;
          return (
            <View key={preset} style={styles.cell}>
              <TouchableOpacity
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => dispatch(setTopUpValue(preset))}
                style={[styles.preset, isChosen && styles.chosen]}
              >
                <Text
                  medium
                  size={13}
                  color={isChosen ? Colors.white : Colors.forest}
                  maxFontSizeMultiplier={1.15}
                  style={styles.amount}
                >
                  {money(preset)}
                </Text>
              </TouchableOpacity>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
};

/**
 * Three cells of 33.33% stay just below the full width; anything above a third would push the last
 * one to the next row.
 */
const styles = StyleSheet.create({
  window: { maxHeight: 200, marginTop: 10, marginHorizontal: -COLUMN_GAP / 2 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 15 },
  cell: { width: '33.33%', paddingHorizontal: COLUMN_GAP / 2 },
  preset: {
    flexGrow: 1,
    justifyContent: 'center',
    minHeight: 44,
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.grassTwo,
  },
  chosen: { borderStyle: 'solid', backgroundColor: Colors.grassTwo },
  amount: { textAlign: 'center' },
});
