/*
 * Draws the stars and the reason chips of the rating popup. Neither control keeps state: the
 * caller passes in the rating and the selected ids, and taps go back through onRate and onToggle.
 */
import { Icons } from '@common/icons/Icons';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { NormalText, Text } from '@common/ui/Text';
import type { ActionReason } from '@vehicle/booking/state/api';
import { translate } from '@vehicle/translate';
import { Pressable, StyleSheet, View } from 'react-native';

/**
 * Both the row of stars and the total in the spoken label, such as "3 / 5", come from this list.
 */
const STARS = [1, 2, 3, 4, 5];

type StarsProps = { rating: number; disabled: boolean; onRate: (stars: number) => void };

/**
 * With a rating of 3, stars 1 to 3 keep the icon's own fill and 4 and 5 turn pale, while only star
 * 3 counts as checked, as in a radio group. A rating of 0 fills and checks none. The hitSlop of 7
 * on both sides makes 14, within the gap of 15, so neighbouring touch areas do not overlap.
 */
export const Stars = ({ rating, disabled, onRate }: StarsProps) => (
  <View style={styles.stars} accessibilityRole="radiogroup">
    {STARS.map((stars) => (
      <Pressable
        key={stars}
        onPress={() => onRate(stars)}
        disabled={disabled}
        hitSlop={7}
        accessibilityRole="radio"
        accessibilityLabel={`${stars} / ${STARS.length}`}
        aria-checked={stars === rating}
        testID={`star_${stars}`}
      >
        <Icons.Star fill={stars <= rating ? undefined : Colors.whiteTwo} />
      </Pressable>
    ))}
  </View>
);

type MiniButtonProps = { title?: string | null; isSelected: boolean; onPress: () => void };

/**
 * A hitSlop of 4 on each side just fills the gap of 8 between chips.
 */
const MiniButton = ({ title, isSelected, onPress }: MiniButtonProps) => (
  <Pressable
    onPress={onPress}
    hitSlop={4}
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    style={[styles.chip, isSelected && styles.selected]}
  >
    <NormalText size={12} medium={isSelected} color={isSelected ? Colors.grassThree : undefined}>
      {title}
    </NormalText>
  </Pressable>
);

type ReasonsProps = { reasons: ActionReason[]; selected: Id[]; onToggle: (id: Id) => void };

/**
 * Several reasons can be selected at once, hence check boxes and not radio buttons. The list
 * scrolls inside the sheet, which on Android needs nestedScrollEnabled.
 */
export const Reasons = ({ reasons, selected, onToggle }: ReasonsProps) => (
  <View style={styles.box}>
    <Text size={15} medium style={styles.title}>
      {translate('tellUsWhatWentWrong')}
    </Text>
    <SheetScrollView nestedScrollEnabled style={styles.area} contentContainerStyle={styles.chips}>
      {reasons.map(({ id, name }) => (
        <MiniButton
          key={id}
          title={name}
          isSelected={selected.includes(id)}
          onPress={() => onToggle(id)}
        />
      ))}
    </SheetScrollView>
  </View>
);

/**
 * In area, flexGrow 0 lets a short list take just its own height; a longer one stops at 160 and
 * scrolls.
 */
const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 15, marginTop: 16 },
  box: { marginTop: 20, padding: 12, borderWidth: 1, borderRadius: 6, borderColor: Colors.gray1 },
  title: { marginBottom: 10, textAlign: 'center' },
  area: { flexGrow: 0, maxHeight: 160 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  chip: {
    paddingVertical: 9,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: Colors.gray1,
  },
  selected: { borderColor: Colors.grassThree },
});
