/*
 * Draws the bill of the confirmed claims from the summary in the store: one row for each kind, the
 * custom rows, the allowance and the total. The amounts are not added up here. The allowance row
 * is the exception to plain reading: while it is mounted, it has the free fees worked out again
 * whenever the claims record changes, and the result comes back through the same summary.
 */
import { Icons } from '@common/icons/Icons';
import { isBpBooking } from '@common/state/business';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useBookingField, useFromBooking } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import type { ReimbursementRow } from '@vehicle/booking/state/types';
import { isUsedCash } from '@vehicle/booking/stops';
import { translate } from '@vehicle/translate';
import { BookingInfoRow } from '@vehicle/ui/BookingInfoRow';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { caculateFreeFees } from '../freeFees';
import { usePrice } from './usePrice';

type RowProps = { label: string; amount?: number; testID?: string };

const Row = ({ label, amount, testID = 'price-bill' }: RowProps) => {
  const price = usePrice();
  // An undefined amount means that nobody claimed this kind, so the row is left out. An amount of
  // 0, as when its claims are all disputed, still gets a row.
  if (amount === undefined) return null;
  return (
    <BookingInfoRow isReceipt leftTxt={label} rightTxt={price.plain(amount)} rightTestID={testID} />
  );
};

const FreeFees = ({ cap, amount }: { cap: number; amount: number }) => {
  const dispatch = useAppDispatch();
  const price = usePrice();
  const record = useVehicleSelector(({ booking }) => booking.reimbursement);
  // Before the frame, so that no total shows with the allowance of the claims before.
  useLayoutEffect(() => {
    // The effect runs again for each new record object, so the action dispatched by
    // caculateFreeFees must leave booking.reimbursement itself untouched, or the two would keep
    // triggering each other.
    if (record) dispatch(caculateFreeFees(record));
  }, [dispatch, record]);
  return (
    <Row
      label={translate('freeMax', { value: price.plain(cap) })}
      amount={amount}
      testID="txt_free_fees"
    />
  );
};

/**
 * A predefined claim named Gate with fees of 10 reads "Gate (Predefined)"; with fees of 0 it is
 * just "Gate". A row with neither name nor tag gets a dash, so that the amount does not stand
 * alone.
 */
const labelOf = ({ name, canDispute, fees }: ReimbursementRow) =>
  !canDispute && fees > 0 ? `${name ?? ''} (${translate('Predefined')})` : name || '-';

const PayDriverNotice = () => (
  <View style={styles.notice}>
    <NormalText size={13} style={styles.noticeText}>
      {translate('pleaseArrangeReinburseOfThisAmountDirectlyToYourDriver')}
    </NormalText>
    <Icons.ArrowAndLineUp />
  </View>
);

/**
 * The custom rows use their name as key, which relies on the summary holding one row for each
 * name. The allowance row depends on the cap being set, not on the amount, so it also shows when
 * nothing is taken off.
 */
export const Bill = () => {
  const price = usePrice();
  const summary = useVehicleSelector(({ booking }) => booking.summaryReimbursement);
  const cap = useBookingField('free_reimbursement_max_cap');
  // The notice is for cash outside a business booking, where the customer settles the total with
  // the driver directly.
  const paysDriver = useFromBooking((booking) => !isBpBooking(booking) && isUsedCash(booking));
  // There is no summary until the claims have been read.
  if (!summary) return null;
  return (
    <View style={styles.bill}>
      <NormalText size={16} medium accessibilityRole="header">
        {translate('reimbursements')}
      </NormalText>
      <Row label={translate('Tolls')} amount={summary.tolls} />
      <Row label={translate('Parking')} amount={summary.parking} />
      <Row
        label={translate('extraWaitTimeWithMinus', { time: summary.waitingTimeMinutes ?? 0 })}
        amount={summary.extraWaitTime}
      />
      {summary.custom.map((row) => (
        <Row key={String(row.name)} label={labelOf(row)} amount={row.fees} />
      ))}
      {cap ? <FreeFees cap={cap} amount={summary.freeFees ?? 0} /> : null}
      <BookingInfoRow
        isReceipt
        leftTxt={translate('totalReimbursement')}
        rightTxt={price.withSign(summary.total)}
        rightTestID="price-bill"
        containerStyle={styles.total}
        leftTextStyle={styles.green}
        rightTextStyle={[styles.green, styles.large]}
      />
      {paysDriver && <PayDriverNotice />}
    </View>
  );
};

const styles = StyleSheet.create({
  bill: {
    marginTop: 5,
    marginHorizontal: 15,
    padding: 15,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.whiteThree,
  },
  total: { paddingTop: 15, borderTopWidth: 1, borderTopColor: Colors.greenSecondary },
  green: { color: Colors.greenSecondary },
  large: { fontSize: 16 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 12,
    padding: 10,
    borderRadius: 4,
    backgroundColor: Colors.sunflowerYellow,
  },
  noticeText: { flex: 1 },
});
