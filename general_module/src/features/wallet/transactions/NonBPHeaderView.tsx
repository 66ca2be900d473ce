/*
 * Draws the credits and settlements amounts as two tabs above the transaction lists. The selected
 * reason lives in the store, not here: a press dispatches it, and each tab compares its own reason
 * with it. A change made elsewhere, such as a swipe between the pages, therefore moves the
 * highlight as well.
 */
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { Pressable, StyleSheet, View } from 'react-native';
import { REASON, type Reason } from '../constants';
import { selectBalance, selectReasonType, selectSettlementsAmount } from '../state/selectors';
import { setSelectReasonType } from '../state/slice';
import { useMoney } from '../useMoney';

/**
 * The amount arrives already formatted. The reason is both the tab's identity and the value that a
 * press dispatches.
 */
type ItemProps = { reason: Reason; label: string; amount: string; testID: string };

/**
 * A press on the tab that is already selected dispatches nothing. A long amount shrinks to fit on
 * its one line instead of wrapping, and its growth with the system's text size is capped at 1.1
 * times.
 */
const NonBPHeaderItemView = ({ reason, label, amount, testID }: ItemProps) => {
  const dispatch = useAppDispatch();
  const isSelected = useAppSelector(selectReasonType) === reason;
  const color = isSelected ? Colors.white : Colors.warmGreyTwo;
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={() => isSelected || dispatch(setSelectReasonType(reason))}
      style={[styles.tab, isSelected && styles.selected]}
    >
      <View style={[styles.inside, isSelected && styles.bordered]}>
        <Text
          bold
          size={19}
          color={color}
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1.1}
          testID={testID}
        >
          {amount}
        </Text>
        <Text size={13} color={color} style={styles.label}>
          {label}
        </Text>
      </View>
    </Pressable>
  );
};

/** The two balances, which are also the tabs of their lists. */
export const NonBPHeaderView = () => {
  // The balances come from two separate selectors and share one formatter.
  const money = useMoney();
  const balance = useAppSelector(selectBalance);
  const settlements = useAppSelector(selectSettlementsAmount);
  // Changes only the wording of the second label; the reason and the amount behind that tab are
  // the same for both kinds of user.
  const isCompany = useIsBpUser();
  return (
    <View accessibilityRole="tablist" style={styles.header}>
      <NonBPHeaderItemView
        reason={REASON.CREDITS}
        label={translate('walletDetail.creditsAvailable')}
        amount={money(balance)}
        testID="tv_creditsAvailable"
      />
      <NonBPHeaderItemView
        reason={REASON.SETTLEMENTS}
        label={translate(`walletDetail.${isCompany ? 'companySettlements' : 'settlements'}`)}
        amount={money(settlements)}
        testID="tv_settlements"
      />
    </View>
  );
};

/**
 * Each tab has a border of 1 point, transparent until selected, so that selecting changes colours
 * without moving the text. As flexGrow fills the tab, the two boxes stay equally high when one
 * label wraps.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: 10, padding: 10 },
  tab: { flex: 1, padding: 3, borderRadius: 10, backgroundColor: Colors.grayTwo },
  selected: { backgroundColor: Colors.grassTwo },
  inside: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: 56,
    padding: 4,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  bordered: { borderColor: Colors.white },
  label: { textAlign: 'center' },
});
