/*
 * Builds the body of the top-up result card: labelled rows with a closing message after a success,
 * a single message after a failure. The success values are read from the event that is passed in,
 * whereas the failed amount is taken from the top-up state in the store. Both format money through
 * useMoney.
 */
import { useAppSelector } from '@common/state/store';
import { lineLimit } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { FORMAT_TYPE, formatDate } from '@general/features/myBookings/rules/dates';
import { translate } from '@general/translate';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardDivider } from '../components/BadgeCard';
import { CopyButton } from '../components/CopyButton';
import type { PaymentResultDetails, WalletEventRecord } from '../state/answers';
import { selectTopup } from '../state/selectors';
import { useMoney } from '../useMoney';
import { Marquee } from './Marquee';

const Row = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text size={14} color={Colors.white} numberOfLines={lineLimit(1)} style={styles.title}>
      {`${title}:`}
    </Text>
    {children}
  </View>
);

/**
 * Takes a plain string and keeps it to one line, which also lets the transaction id run as a
 * single strip inside Marquee.
 */
const Value = ({ children }: { children: string }) => (
  <Text medium size={14} color={Colors.white} numberOfLines={1}>
    {children}
  </Text>
);

const Message = ({ children }: { children: string }) => (
  <Text size={14} color={Colors.white} style={styles.message}>
    {children}
  </Text>
);

export const ResultSuccessValue = ({ event }: { event: WalletEventRecord }) => {
  const money = useMoney();
  // A missing id becomes an empty string and leaves out both the text and the copy button. The
  // comparison is with the string, so an id of 0 would still be shown as "0".
  const id = String(event.transaction_id ?? '');
  const time = event.updated_at ? formatDate(event.updated_at, FORMAT_TYPE.HOUR_DATE_FORMAT) : '';
  return (
    <>
      <Row title={translate('walletDetail.time')}>
        <Value>{time}</Value>
      </Row>
      <Row title={translate('walletDetail.transactionID')}>
        {id !== '' && (
          <View style={styles.id}>
            <Marquee>
              <Value>{id}</Value>
            </Marquee>
            <CopyButton text={id} />
          </View>
        )}
      </Row>
      <Row title={translate('walletDetail.amount')}>
        <Value>{money(event.amount)}</Value>
      </Row>
      <Row title={translate('walletDetail.administrativeFee')}>
        <Value>{money(event.fee)}</Value>
      </Row>
      <CardDivider />
      <Message>{translate('walletDetail.transactionSuccessContent')}</Message>
    </>
  );
};

export const ResultFailValue = ({ data }: { data: PaymentResultDetails }) => {
  const money = useMoney();
  // Turns the first ordinary space into one that can't break, so that an amount such as "X 500"
  // isn't split over two lines. A string pattern replaces only the first match.
  const value = money(useAppSelector(selectTopup).topUpValue).replace(' ', '\u00a0');
  const failed = translate('walletDetail.transactionFailed', { value });
  // Without a description, or with an empty one, this is falsy and the message is the failure
  // sentence alone. Otherwise the reason goes on a line of its own.
  const reason = data.description && `${translate('walletDetail.reason')}: ${data.description}`;
  return <Message>{reason ? `${failed}\n${reason}` : failed}</Message>;
};

/**
 * The id's part takes all the width that its title leaves, and the marquee inside it measures its
 * window from that.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  id: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  message: { textAlign: 'center' },
});
