import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { type ComponentProps, createContext, type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { BookingInfoMultipleRows } from '../BookingInfoMultipleRows';
import { BookingInfoRow, type BookingInfoRowProps } from '../BookingInfoRow';
import { InfoIcon } from './InfoIcon';
import type { PriceLine } from './lines';

/** The space above a row, and at the card's sides. */
export const PRICE_GAP = 15;

/** A quote has light amounts and indented groups; a receipt has heavy ones, and groups on a line. */
export const PriceLook = createContext<'quote' | 'receipt'>('receipt');

export const AmountRow = (row: BookingInfoRowProps) => (
  <BookingInfoRow
    isReceipt
    mediumRightText={use(PriceLook) === 'receipt'}
    rightTestID="txt_fee"
    {...row}
  />
);

type RowGroupProps = ComponentProps<typeof BookingInfoMultipleRows> & { list: PriceLine[] };

/** Nothing without lines, unless the title has an amount of its own. */
export const RowGroup = ({ containerStyle, ...group }: RowGroupProps) => {
  const isReceipt = use(PriceLook) === 'receipt';
  const { list, rightMainTitle, showVerticalLine = isReceipt } = group;
  if (!list.length && !rightMainTitle) return null;
  return (
    <BookingInfoMultipleRows
      isReceipt
      mediumRightText={isReceipt}
      rightTestID="txt_fee"
      {...group}
      showVerticalLine={showVerticalLine}
      containerStyle={[styles.group, containerStyle]}
      subItemContainerStyle={!showVerticalLine && styles.indented}
    />
  );
};

/** What is owed from an earlier booking. `icon` takes the place of the question mark. */
export const SettlementBox = ({ line, icon }: { line: PriceLine; icon?: ReactNode }) => {
  const dispatch = useAppDispatch();
  const title = translate('Settlements');
  const explain = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.SETTLEMENT_POPUP,
        modalProps: { allowCollapse: false, turnOnAnimated: false },
      }),
    );
  return (
    <RowGroup
      mainTitle={title}
      mainTileIcon={
        <InfoIcon label={title} onPress={explain} testID="ic_settlements">
          {icon}
        </InfoIcon>
      }
      list={[line]}
      containerStyle={styles.settlement}
    />
  );
};

type TotalRowProps = { amount: string; isInvoice: boolean; hasLeader?: boolean; testID: string };

export const TotalRow = ({ amount, isInvoice, hasLeader, testID }: TotalRowProps) => (
  <View accessible accessibilityLiveRegion="polite">
    <BookingInfoRow
      leftTxt={translate(isInvoice ? 'invoice' : 'total')}
      rightTxt={amount}
      isReceipt={hasLeader}
      leftTextStyle={styles.total}
      rightTextStyle={styles.total}
      rightTestID={testID}
    />
  </View>
);

const styles = StyleSheet.create({
  group: { marginTop: PRICE_GAP },
  // The group indents its rows by 5 itself.
  indented: { marginLeft: PRICE_GAP - 5 },
  settlement: {
    paddingVertical: 10,
    paddingHorizontal: PRICE_GAP,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  total: { fontSize: 18, lineHeight: 24, fontFamily: FONTS.MEDIUM },
});
