/*
 * Draws the inside of the bank transfer card: the balance, then the rows that listContent makes
 * from the customer's credit information and the wallet. listContent decides which rows there are
 * and in what order, and the table of components here decides how each type of row looks.
 */
import { useAppSelector } from '@common/state/store';
import { lineLimit } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { CopyButton } from '../components/CopyButton';
import { selectBalance, selectCreditInfo, selectWallet } from '../state/selectors';
import { useMoney } from '../useMoney';
import { type ContentRow, listContent } from './listContent';

/**
 * The outer view is accessible, so a screen reader speaks the label and the sum as one item. The
 * label takes the room that the sum leaves.
 */
const BankBalance = () => {
  const money = useMoney();
  const balance = useAppSelector(selectBalance);
  return (
    <View accessible style={styles.balance}>
      <Text size={14} color={Colors.white} numberOfLines={lineLimit(1)} style={styles.fill}>
        {translate('walletDetail.currentBalance')}
      </Text>
      <Text bold size={15} color={Colors.white} numberOfLines={1}>
        {money(balance)}
      </Text>
    </View>
  );
};

/**
 * Serves both plain and centred rows; for a plain one the style is false, which React Native
 * ignores.
 */
const RenderContent = ({ type, content }: ContentRow) => (
  <Text size={14} color={Colors.white} style={type === 'centerContent' && styles.centred}>
    {content}
  </Text>
);

/**
 * Nothing is drawn for an empty string, which is what listContent gives when the customer has no
 * virtual account. Otherwise there would be a copy button with nothing to copy.
 */
const RenderCopyTitle = ({ content }: ContentRow) =>
  content ? (
    <View style={[styles.line, styles.middle]}>
      <Text bold size={22} color={Colors.white} maxFontSizeMultiplier={1.1} style={styles.large}>
        {content}
      </Text>
      <CopyButton text={content} />
    </View>
  ) : null;

/**
 * The title stays even when the content is empty; only the value and its copy button go. The
 * caption above the list of account numbers relies on this. Without a titleFont the Text keeps its
 * own font.
 */
const RenderCopyContent = ({ title, titleFont, content }: ContentRow) => (
  <View style={styles.account}>
    <Text size={14} color={Colors.white} style={!!titleFont && { fontFamily: titleFont }}>
      {title}
    </Text>
    {content ? (
      <View style={styles.line}>
        <Text bold size={17} color={Colors.yellow} style={styles.fill}>
          {content}
        </Text>
        <CopyButton text={content} />
      </View>
    ) : null}
  </View>
);

/**
 * The two lines share the width that the heading leaves, and a long heading can shrink and wrap
 * between them.
 */
const RenderTitle = ({ content }: ContentRow) => (
  <View style={[styles.line, styles.heading]}>
    <View style={styles.rule} />
    <Text medium size={14} color={Colors.white} accessibilityRole="header" style={styles.large}>
      {content}
    </Text>
    <View style={styles.rule} />
  </View>
);

/**
 * Being a Record over the row types, this fails to compile if a type is added to ContentRow
 * without a component for it.
 */
const ROWS: Record<ContentRow['type'], ComponentType<ContentRow>> = {
  content: RenderContent,
  centerContent: RenderContent,
  copyTitle: RenderCopyTitle,
  copyContent: RenderCopyContent,
  title: RenderTitle,
};

/**
 * The customer or the wallet may be undefined here; listContent accepts both, and still gives the
 * fixed texts.
 */
export const DirectBankContent = () => {
  const customer = useAppSelector(selectCreditInfo);
  const wallet = useAppSelector(selectWallet);
  return (
    <>
      <BankBalance />
      {listContent(customer, wallet).map((row, position) => {
        // The capital letter matters: JSX takes a lower-case name for a built-in element and not
        // for this variable.
        const Row = ROWS[row.type];
        // biome-ignore lint/suspicious/noArrayIndexKey: rows have neither an id nor a state
        return <Row key={position} {...row} />;
      })}
    </>
  );
};

const styles = StyleSheet.create({
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 6,
    backgroundColor: Colors.blurBlackTwo,
  },
  fill: { flex: 1 },
  centred: { textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  middle: { justifyContent: 'center' },
  large: { flexShrink: 1, textAlign: 'center' },
  account: { gap: 2 },
  heading: { gap: 10 },
  rule: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Colors.white },
});
