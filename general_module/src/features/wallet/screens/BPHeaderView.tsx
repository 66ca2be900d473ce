/*
 * Draws two rows of icon, label and amount: the selected wallet's balance above the amount kept as
 * settlementsAmount. Both figures come from the store and pass through the same formatter from
 * useMoney. Nothing is loaded here; the figures change when a page of transactions arrives and the
 * slice takes the amounts that come with it.
 */
import { useAppSelector } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { selectBalance, selectSettlementsAmount } from '../state/selectors';
import { useMoney } from '../useMoney';

/**
 * The icon is a number because React Native gives a bundled image as a numeric asset id.
 */
type ItemProps = { icon: number; label: string; amount: string; testID: string };

/**
 * As one accessible element, the row is read out with its label and amount together. An amount too
 * long for its line loses its beginning, not its last digits.
 */
const BPHeaderItemView = ({ icon, label, amount, testID }: ItemProps) => (
  <View accessible style={styles.row}>
    <View style={styles.disc}>
      <Image source={icon} style={styles.icon} />
    </View>
    <Text size={14} color={Colors.white} style={styles.label}>
      {label}
    </Text>
    <Text
      bold
      size={17}
      color={Colors.white}
      numberOfLines={1}
      ellipsizeMode="head"
      style={styles.amount}
      testID={testID}
    >
      {amount}
    </Text>
  </View>
);

/** The figures of a company that pays by invoice. */
export const BPHeaderView = () => {
  const money = useMoney();
  // Undefined while no wallet is selected or its amount couldn't be read, so the formatter must
  // take that too. The brackets below are put around the balance whatever its sign.
  const balance = useAppSelector(selectBalance);
  const credits = useAppSelector(selectSettlementsAmount);
  return (
    <View style={styles.header}>
      <BPHeaderItemView
        icon={Images.creditBalanceIcon}
        label={translate('walletDetail.balance')}
        amount={`(${money(balance)})`}
        testID="tv_balance"
      />
      <BPHeaderItemView
        icon={Images.walletCreditsIcon}
        label={translate('walletDetail.creditsAvailable')}
        amount={money(credits)}
        testID="tv_creditsAvailable"
      />
    </View>
  );
};

/**
 * The amount may take up to 65% of the row, and the label fills what is left.
 */
const styles = StyleSheet.create({
  header: { gap: 10, padding: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.grassTwo,
  },
  disc: { padding: 5, borderRadius: 16, backgroundColor: Colors.white },
  icon: { width: 22, height: 22 },
  label: { flex: 1, paddingVertical: 4 },
  amount: { maxWidth: '65%', textAlign: 'right' },
});
