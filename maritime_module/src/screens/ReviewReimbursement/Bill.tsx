/*
 * Draws the bill under the claims: one row for each kind that is left to pay, then a line with the
 * total. The rows are worked out here by billRowsOf, while the total is handed in, so the caller
 * must take it from the same claims or the two won't agree. Amounts go through formatFee, which
 * shows a missing one as 0.
 */
import { NormalText } from '@common/ui/Text';
import type { ReimbursementItem } from '@maritime/state/bookingDetail/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, View } from 'react-native';
import { billRowsOf, formatFee } from './claims';

/**
 * With every claim disputed there are no rows, and the total line still stands with the price for
 * 0.
 */
export const Bill = ({ data, totalAmount }: { data: ReimbursementItem[]; totalAmount: number }) => (
  <View style={styles.bill} testID="reimbursement_bill">
    <NormalText size={16} medium accessibilityRole="header">
      {translate('reimbursements')}
    </NormalText>
    {billRowsOf(data).map(({ kind, name, amount }) => (
      <View key={kind} accessible style={styles.row}>
        <NormalText size={14} style={styles.name}>
          {name}
        </NormalText>
        <NormalText size={14}>{formatFee(amount)}</NormalText>
      </View>
    ))}
    <View accessible style={[styles.row, styles.total]}>
      <NormalText size={15} bold color={MaritimeColors.grassTwo} style={styles.name}>
        {translate('totalReimbursement')}
      </NormalText>
      <NormalText size={15} medium color={MaritimeColors.grassTwo} testID="tv_total_reimbursement">
        {formatFee(totalAmount)}
      </NormalText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  bill: {
    gap: 12,
    padding: 15,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteTwo,
  },
  row: { flexDirection: 'row', gap: 10 },
  name: { flex: 1 },
  total: { paddingTop: 12, borderTopWidth: 1, borderTopColor: MaritimeColors.grassTwo },
});
