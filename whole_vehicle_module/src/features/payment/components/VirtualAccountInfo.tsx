/*
 * Lists what the customer needs for a transfer, namely the bank, the account number and the
 * amount, and adds the receipt details once the payment is paid. The payment comes in as a prop,
 * while the customer's name, the price text and a spare payment time come from hooks. The rows
 * share one component, which shows a value and can offer to copy it.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { isProd } from '@common/utils/application';
import { formatDayRange } from '@vehicle/booking/dates';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { useUser } from '@vehicle/booking/hooks/store';
import type { BookingPaymentRecord } from '@vehicle/booking/state/types';
import { translate } from '@vehicle/translate';
import { useBookingPrice } from '@vehicle/ui/dialogs/bookingCard';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { StyleSheet, View } from 'react-native';
import { reportNumberCopied } from '../reports';

type SubRowProps = {
  title: string;
  /**
   * Null and undefined are shown as an empty value; the row and its title remain.
   */
  content?: string | number | null;
  /**
   * A wish only: with an empty value there is no icon, as there would be nothing to copy.
   */
  showCopyIcon?: boolean;
  /**
   * Called after the copy, for reporting. Rows without it are copied unreported.
   */
  onTracking?: () => void;
  testID?: string;
};

const SubRow = ({ title, content, showCopyIcon = false, onTracking, testID }: SubRowProps) => {
  // The ?? replaces only null and undefined, so a 0 is shown as '0' and can be copied.
  const text = String(content ?? '');
  const copy = () => {
    // Copies the very text on the screen, so the amount is copied in the form in which
    // useBookingPrice returns it.
    copyAndTell(text, translate('copied'));
    onTracking?.();
  };
  // The title is part of the copy button's label, because several such buttons are on the page and
  // a screen reader must tell them apart.
  return (
    <View style={styles.row}>
      <Text size={14} color={Colors.dimGray}>
        {title}
      </Text>
      <View style={styles.value}>
        <Text size={18} medium style={styles.shrink} testID={testID}>
          {text}
        </Text>
        {showCopyIcon && text !== '' && (
          <IconButton
            icon={<Icons.CopyIcon width={20} height={20} fill={Colors.grassTwo} />}
            onPress={copy}
            hitSlop={12}
            accessibilityLabel={`${spoken('copy')} ${title}`}
          />
        )}
      </View>
    </View>
  );
};

export const VirtualAccountInfo = ({ payment }: { payment: BookingPaymentRecord }) => {
  const amount = useBookingPrice(payment.amount);
  const { name } = useUser();
  // The news that it is paid comes without the time.
  const paidAt = useBookingField('paid_at');
  // The payment's own time wins, and the booking's fills in while that is missing. Both may be
  // absent, in which case the row for the time stays empty.
  const time = payment.paid_at ?? paidAt;
  // The payment id appears outside production only, and its title is therefore not translated.
  // Name, payment info and time depend on the status alone, so they appear as soon as it turns to
  // paid, even if their values are still missing.
  return (
    <View style={styles.box}>
      <View style={styles.bank}>
        <Text size={16} medium style={styles.shrink}>
          {payment.bank_name}
        </Text>
        {payment.bank_logo ? (
          <Image source={{ uri: payment.bank_logo }} resizeMode="contain" style={styles.logo} />
        ) : null}
      </View>
      <SubRow
        title={translate('virtualAccountNumber')}
        content={payment.code}
        showCopyIcon
        onTracking={reportNumberCopied}
        testID="txt_bank_number"
      />
      <SubRow title={translate('totalPayment')} content={amount} showCopyIcon testID="txt_amount" />
      {!isProd() && (
        <SubRow title="payment Id" content={payment.id} showCopyIcon testID="txt_paymentId" />
      )}
      {payment.status === PAYMENT_STATUS_ENUM.paid && (
        <>
          <SubRow title={translate('customerName')} content={name} />
          <SubRow title={translate('paymentInfo')} content={payment.payment_info} />
          <SubRow
            title={translate('paymentTime')}
            content={time ? formatDayRange(time) : ''}
            testID="txt_time_paid"
          />
        </>
      )}
    </View>
  );
};

/**
 * shrink lets a long bank name or value wrap, so that the logo or copy icon beside it stays within
 * the row.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: 16,
    marginHorizontal: 16,
    paddingBottom: 14,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.grayBorder,
  },
  bank: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  logo: { width: 48, height: 20 },
  row: { gap: 3, paddingTop: 14, paddingHorizontal: 14 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  shrink: { flexShrink: 1 },
});
