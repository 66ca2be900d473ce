/*
 * Draws the price breakdown and the choice of payment, and hands the chosen method to the parent
 * through `ref`. Prices, method and bank come from the store, and the amounts pass through
 * `quoted`, which decides between figure and spinner. Local state holds just the error flag: a
 * failed `validate` raises it, `PayUsing` shows it, and a valid method clears it.
 */
import { PAY_METHOD } from '@maritime/core/constants';
import {
  usePaymentMethod,
  useServiceType,
  useTargetPrices,
} from '@maritime/state/createBooking/hooks';
import { selectChosenBank } from '@maritime/state/createBooking/prices';
import { useSelector } from '@maritime/state/hooks';
import { useLoadBankList } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { formatAmount } from '@maritime/ui/amounts';
import { MaritimeColors } from '@maritime/ui/colors';
import { FootNoteList } from '@maritime/ui/notes/FootNoteList';
import { useEffect, useImperativeHandle, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { type BlockProps, Section } from '../components/Section';
import { ExtraServices } from './ExtraServices';
import { PayUsing } from './PayUsing';
import { PriceItem } from './PriceItem';
import { Reimbursement } from './Reimbursement';

type PriceSectionProps = BlockProps<string | undefined> & { isSubmitting: boolean };

/** Its `validate` gives the chosen payment method. */
export const PriceSection = ({ ref, isSubmitting }: PriceSectionProps) => {
  const prices = useTargetPrices();
  const chosen = usePaymentMethod();
  const bank = useSelector(selectChosenBank);
  // A loaded booking may name a bank that is no longer offered: nobody could pay into it.
  const method = chosen === PAY_METHOD.invoice ? chosen : bank?.bankCode;
  const serviceType = useServiceType();
  const [hasError, setHasError] = useState(false);
  // Clears the error in the same pass in which a method appears. The condition is false on the
  // next render, so this can't loop.
  if (hasError && method) setHasError(false);

  useLoadBankList();
  // Runs once after mounting, so that the next change of layout is animated.
  useEffect(() => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut), []);
  // Without a dependency list the handle is rebuilt after each render, so `validate` sees the
  // current method.
  useImperativeHandle(ref, () => ({
    validate: () => {
      setHasError(!method);
      // A missing choice reaches the caller in a single form, as undefined.
      return method || undefined;
    },
  }));

  // While prices load the amount is blank, so an outdated figure can't be read as the current one.
  // During submission the spinner is held back too, and the row then shows its name alone.
  const quoted = (amount: number) => ({
    rightText: prices.isLoading ? '' : formatAmount(amount),
    isLoading: prices.isLoading && !isSubmitting,
  });

  // The administration and online payment rows are left out at a fee of 0, while freight and total
  // always have a row.
  return (
    <Section
      title={`${translate('priceBreakdown')} (Rp)`}
      style={styles.card}
      testID="section_price"
    >
      <PriceItem
        leftText={translate('oceanAndLandFreight')}
        {...quoted(prices.oceanAndLandFreight)}
      />
      {prices.adminFee !== 0 && (
        <PriceItem leftText={translate('administrationFee')} {...quoted(prices.adminFee)} />
      )}
      <ExtraServices price={prices.extraServices} />
      {prices.onlinePaymentService !== 0 && (
        <PriceItem
          leftText={translate('onlinePaymentService')}
          {...quoted(prices.onlinePaymentService)}
        />
      )}
      <View style={styles.divider} />
      <Reimbursement />
      <PriceItem
        leftText={translate('total')}
        {...quoted(prices.total)}
        leftTextProps={{ size: 18 }}
        rightTextProps={{ size: 18, medium: true }}
        testID="tv_total_price"
      />
      <PayUsing hasError={hasError} />
      <FootNoteList serviceType={serviceType} containerStyle={styles.footNotes} />
    </Section>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8 },
  divider: { height: 1, marginVertical: 2, backgroundColor: MaritimeColors.whiteThree },
  footNotes: { marginTop: 6 },
});
