/*
 * Puts together the price card of a booking: the fee rows, the totals, the block for the current
 * payment state and the foot notes. Price facts come from one selector and are turned into groups
 * of rows, which are drawn in the order freight, extras, payment fees, reimbursements and totals.
 * The payment block reads its own status from the store and does not depend on the rows.
 */
import { FORMAT_TYPE, formatDate } from '@maritime/core/dates';
import {
  PAYMENT_STATUS,
  usePaymentStatus,
  useServiceType,
} from '@maritime/state/bookingDetail/hooks';
import { useSelector } from '@maritime/state/hooks';
import { usePaymentInfo } from '@maritime/state/payment/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { FootNoteList } from '@maritime/ui/notes/FootNoteList';
import { StyleSheet, View } from 'react-native';
import { TitledCard } from '../summary/TitledCard';
import { PriceRows, PriceTree } from './PriceRows';
import { MeasuredCargoPayment, PaidPayment, UnMeasuredCargoPayment } from './paymentBlocks';
import { priceRowsOf, selectPriceFacts } from './rows';

/**
 * Picks one block by payment status. Both hooks run before the first return, since React needs the
 * same hooks in the same order on every render.
 */
const PaymentBlock = () => {
  const status = usePaymentStatus();
  const { bankName, paidTime } = usePaymentInfo();
  if (status === PAYMENT_STATUS.NOT_YET) return <UnMeasuredCargoPayment />;
  if (status === PAYMENT_STATUS.ONGOING) return <MeasuredCargoPayment />;
  // A status other than the three handled here shows no block at all.
  if (status !== PAYMENT_STATUS.PAID) return null;
  return (
    <PaidPayment
      bankName={bankName}
      paidTime={formatDate(paidTime, FORMAT_TYPE.HOUR_DATE_FORMAT)}
    />
  );
};

export const PriceBreakdown = () => {
  const facts = useSelector(selectPriceFacts);
  const serviceType = useServiceType();
  // Built at render and not inside the memoised selector, because the rows hold translated labels;
  // cached ones could outlive a change of language.
  const rows = priceRowsOf(facts);
  return (
    <TitledCard
      title={`${translate('priceBreakdown')} (${facts.customerCurrency})`}
      testID="shipment_price"
    >
      <View style={styles.rows}>
        <PriceRows rows={rows.freight} />
        <PriceTree title={translate('extraServices')} rows={rows.extras} />
        <PriceRows rows={rows.paymentFees} />
        <PriceTree title={translate('reimbursementToDriver')} rows={rows.reimbursements} />
        <View style={styles.separator} />
        <PriceRows isTotal rows={rows.totals} />
      </View>
      <PaymentBlock />
      <FootNoteList serviceType={serviceType} containerStyle={styles.footNotes} />
    </TitledCard>
  );
};

/**
 * The side margin of the separator matches the 15 points of padding in the price rows, so the line
 * ends where the text does.
 */
const styles = StyleSheet.create({
  rows: { paddingVertical: 8 },
  separator: {
    height: 1,
    marginVertical: 8,
    marginHorizontal: 15,
    backgroundColor: MaritimeColors.whiteTwo,
  },
  footNotes: { margin: 15 },
});
