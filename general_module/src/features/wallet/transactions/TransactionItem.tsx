/*
 * Draws one transaction as a row, with the date, the credit used and the reason on the left and
 * the signed amount on the right.
 */
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { FORMAT_TYPE, formatDate } from '@general/features/myBookings/rules/dates';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import type { WalletTransaction } from '../state/answers';
import { useMoney } from '../useMoney';

export const TransactionItem = ({ transaction }: { transaction: WalletTransaction }) => {
  // Credit used and reason are optional. They are tested with a ternary that ends in null, because
  // a credit of 0 with && would put a bare 0 outside a Text, which React Native rejects.
  const { created_at, credit_used, reason, amount } = transaction;
  const money = useMoney();
  // Only amounts above zero get the plus sign and the green colour: 50 does, while -50, 0 and a
  // missing amount don't. Any minus sign is left to the formatter.
  const isIncome = (amount ?? 0) > 0;
  return (
    <View accessible style={styles.row}>
      <View style={styles.texts}>
        <Text size={13} color={Colors.warmGreyTwo} testID="tv_date">
          {created_at ? formatDate(created_at, FORMAT_TYPE.FULL_DATE_FORMAT) : ''}
        </Text>
        {credit_used ? (
          <Text size={13} color={Colors.greyishBrownThree}>
            {translate('walletDetail.creditUsed', { value: money(credit_used, false) })}
          </Text>
        ) : null}
        {reason ? (
          <Text medium size={14} testID="tv_reason">
            {reason}
          </Text>
        ) : null}
      </View>
      <Text medium size={16} color={isIncome ? Colors.forest : undefined} testID="tv_amount">
        {`${isIncome ? '+' : ''}${money(amount, false)}`}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayTwo,
  },
  texts: { flex: 1, gap: 3 },
});
