/*
 * Lets the user pick a goods insurance from a radio list and stores the pick at confirmation. The
 * list comes from the server config and is reordered so that the insurance selected on opening
 * stands first. A tap changes local state alone; the confirm button closes the sheet and
 * dispatches the chosen id. Leaving in another way therefore keeps the booking's insurance as it
 * was.
 */
import { useAppDispatch } from '@common/state/store';
import { RadioButton } from '@common/ui/RadioButton';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { Text } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { MARITIME_COUNTRY } from '@maritime/core/constants';
import { formatPriceByCountryV2 } from '@maritime/core/formats';
import type { LayerProps } from '@maritime/core/layers';
import { setGoodInsuranceSelected } from '@maritime/state/createBooking/createBookingSlice';
import { useGoodInsurances } from '@maritime/state/serverConfig/hooks';
import type { GoodInsurance } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { Sheet } from '@maritime/ui/Sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The chosen one and the first one change places. */
const chosenFirst = (list: GoodInsurance[], chosen?: GoodInsurance | null) => {
  // Matching goes by id, so the chosen object may be another instance than the listed one; the
  // listed one is what gets shown.
  const found = list.find(({ id }) => isSameId(id, chosen?.id));
  const [first, ...others] = list;
  // An empty list, or a choice that is no longer offered, leaves the list in the order it came.
  if (!found || !first) return list;
  // With [A, B, C] and C chosen, the others are [B, C]; C gives way to A and the result is [C, B,
  // A]. If A is chosen, it isn't among the others and the order stays. A new array is built, so
  // the list in the store is not mutated.
  return [found, ...others.map((other) => (other === found ? first : other))];
};

const feeText = ({ fee }: GoodInsurance) => {
  // This test must come before the next one: Number(null) is 0, so an unknown fee would be shown
  // as free.
  if (fee === null || fee === undefined) return ' ';
  // Number lets a fee that arrives as the text "0" count as free too.
  return Number(fee) === 0
    ? translate('free')
    : formatPriceByCountryV2(fee, MARITIME_COUNTRY, false);
};

export const SelectGoodInsurance = ({
  selectedInsurance,
  onClose,
}: LayerProps<'selectGoodInsurance'>) => {
  const dispatch = useAppDispatch();
  // Ordered by the selection the sheet was opened with, not by chosenId, so the rows don't change
  // places under the finger at each tap.
  const insurances = chosenFirst(useGoodInsurances() ?? [], selectedInsurance);
  // Starts from the prop and then follows the taps; it reaches the store through confirm.
  const [chosenId, setChosenId] = useState(selectedInsurance?.id);

  const confirm = () => {
    onClose();
    dispatch(setGoodInsuranceSelected(chosenId));
  };

  return (
    <Sheet style={styles.sheet}>
      <Text h4 medium accessibilityRole="header" style={styles.title}>
        {translate('goodsInsurance')}
      </Text>
      <View style={styles.captions}>
        <Text h6 color={MaritimeColors.warmGreyTwo}>
          {translate('coverage')}
        </Text>
        <Text h6 color={MaritimeColors.warmGreyTwo}>
          {translate('price')}
        </Text>
      </View>
      <SheetScrollView style={styles.list}>
        {insurances.map((insurance) => {
          const isChosen = isSameId(insurance.id, chosenId);
          // Undefined leaves the colour to Text itself; the chosen row asks for white because it
          // gets a grassTwo background.
          const color = isChosen ? MaritimeColors.white : undefined;
          return (
            <RadioButton
              key={insurance.id}
              size={20}
              checked={isChosen}
              checkedColor={MaritimeColors.white}
              customBgColor={isChosen ? 'transparent' : undefined}
              containerStyle={[styles.row, isChosen && styles.chosenRow]}
              onPress={() => setChosenId(insurance.id)}
              title={
                <View style={styles.texts}>
                  <Text medium size={17} color={color} style={styles.coverage}>
                    {insurance.coverage}
                  </Text>
                  <Text h5 color={color} style={styles.fee}>
                    {feeText(insurance)}
                  </Text>
                </View>
              }
            />
          );
        })}
      </SheetScrollView>
      <NextStepButton
        testID="btn_confirm_insurance"
        title={translate('confirm')}
        containerStyle={styles.footer}
        onPressNextStep={confirm}
      />
    </Sheet>
  );
};

/**
 * The list is as high as its rows up to 300 and scrolls beyond that, so a long list doesn't push
 * the confirm button away.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: 20, paddingHorizontal: 20 },
  title: { textAlign: 'center' },
  captions: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingTop: 16,
    paddingBottom: 8,
  },
  list: { flexGrow: 0, maxHeight: 300, borderRadius: 8, backgroundColor: MaritimeColors.whiteSix },
  row: { minHeight: 52, paddingHorizontal: 12, paddingVertical: 8 },
  chosenRow: { backgroundColor: MaritimeColors.grassTwo },
  // Where two amounts don't fit side by side, the price goes below.
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    marginLeft: 10,
  },
  coverage: { flexShrink: 1 },
  fee: { marginLeft: 'auto' },
  footer: { marginVertical: 16 },
});
