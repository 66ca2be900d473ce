/*
 * Draws the price card of a booking as a stack of rows that take no props. The rows read their own
 * figures through the booking hooks and format them with the formatters for the booking's country,
 * so this component fixes their order and leaves the conditions to them. The one fork is at the
 * top: an inbound booking gets a short card with the total and how it is paid, or no card at all,
 * and other bookings get the full list.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import {
  useBookingField,
  useBookingStatus,
  useFootNotes,
  useIsBpBooking,
  useIsInbound,
} from '@vehicle/booking/hooks/fields';
import { translate } from '@vehicle/translate';
import { CardWrapper } from '@vehicle/ui/Card';
import { Images } from '@vehicle/ui/images';
import { getPriceTitle, isPositive } from '@vehicle/ui/price/amounts';
import { FootNotes } from '@vehicle/ui/price/FootNotes';
import { PRICE_GAP } from '@vehicle/ui/price/PriceRows';
import { CustomPriceIcon } from '@vehicle/ui/price/priceImages';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCalledOff, useHasCustomPrice } from './chargeLines';
import {
  Badge,
  BusinessService,
  DiscountCode,
  ExtraServices,
  Reimbursements,
  RoundTripDiscount,
  SpecialAdjustment,
  SubTotal,
} from './chargeRows';
import { PaidByAndPayStatus, usePaymentType } from './PaidByAndPayStatus';
import {
  PaidByVirtualAccount,
  PaymentService,
  RefundToKarvellonWallet,
  Settlements,
  TipOnlinePaymentService,
  TopUpWallet,
  TotalView,
  VendorTipping,
  YourCredit,
} from './paymentRows';
import { StandardFare } from './StandardFare';
import { useAmounts } from './useAmounts';

/**
 * The currency hook sits inside the JSX. That is allowed because nothing here can return before
 * it, so it runs on each render.
 */
const Header = () => (
  <NormalText
    medium
    size={14}
    color={Colors.blackTwo}
    accessibilityRole="header"
    style={styles.header}
    testID="tv_price_breakdown"
  >
    {getPriceTitle(useBookingField('currency'))}
  </NormalText>
);

const Card = ({ children }: { children: ReactNode }) => (
  <View style={styles.card} testID="price_breakdown">
    <CardWrapper>
      <Header />
      <View style={styles.body}>{children}</View>
    </CardWrapper>
  </View>
);

/**
 * Asks the same question as the fare row and the extras, so this notice appears exactly when their
 * texts switch to custom pricing.
 */
const CustomPrice = () =>
  useHasCustomPrice() ? (
    <View style={styles.notice}>
      <CustomPriceIcon />
      <NormalText size={12} style={styles.noticeText}>
        {translate('customPricing')}
      </NormalText>
    </View>
  ) : null;

const FootNoteList = () => <FootNotes notes={useFootNotes()} />;

/**
 * The hooks all run before the early return, so their order stays the same when the amount or the
 * status changes.
 */
const CashBack = () => {
  const amount = useBookingField('cash_back_amount');
  const currency = useBookingField('currency');
  const status = useBookingStatus();
  const { plain } = useAmounts();
  if (!isPositive(amount) || isCalledOff(status)) return null;
  // Without a currency the text would start with a blank, which `trim` removes: "THB" and "50"
  // give "THB 50", no currency gives "50".
  const value = `${currency ?? ''} ${plain(amount)}`.trim();
  return (
    <View style={[styles.notice, styles.cashback]}>
      <Image source={Images.iconCashbackFull} resizeMode="contain" style={styles.coin} />
      <NormalText
        size={14}
        color={Colors.greenSecondary}
        style={styles.noticeText}
        testID="txt_fee"
      >
        {translate('cashbackCreditedToYourWallet', { value })}
      </NormalText>
    </View>
  );
};

/** A recipient is told only what there is to pay. */
const InboundBlock = () => {
  // Both values are read before the test. Called inside the `||`, the second hook would be skipped
  // for a business booking.
  const isBusiness = useIsBpBooking();
  const type = usePaymentType();
  if (isBusiness || type === 'credits') return null;
  return (
    <Card>
      <TotalView />
      <PaidByAndPayStatus />
    </Card>
  );
};

/** The receipt of the open booking. Each row knows whether it has something to show. */
export const PriceBreakdown = () =>
  useIsInbound() ? (
    <InboundBlock />
  ) : (
    <Card>
      <StandardFare />
      <ExtraServices />
      <Badge />
      <SubTotal />
      <Reimbursements />
      <DiscountCode />
      <RoundTripDiscount />
      <SpecialAdjustment />
      <PaymentService />
      <TipOnlinePaymentService />
      <TopUpWallet />
      <PaidByVirtualAccount />
      <VendorTipping />
      <RefundToKarvellonWallet />
      <BusinessService />
      <Settlements />
      <YourCredit />
      <TotalView />
      <CustomPrice />
      <PaidByAndPayStatus />
      <FootNoteList />
      <CashBack />
    </Card>
  );

/**
 * The negative margins of `cashback` cancel the padding of `body` at the sides and the bottom, so
 * its coloured band reaches the edges of the card. That works only while CashBack is the last row
 * and both use PRICE_GAP.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10 },
  header: { paddingVertical: 10, paddingHorizontal: PRICE_GAP, backgroundColor: Colors.greyThree },
  body: { paddingHorizontal: PRICE_GAP, paddingBottom: PRICE_GAP },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    marginTop: PRICE_GAP,
  },
  noticeText: { flexShrink: 1 },
  cashback: {
    marginHorizontal: -PRICE_GAP,
    marginBottom: -PRICE_GAP,
    paddingVertical: 10,
    paddingHorizontal: PRICE_GAP,
    backgroundColor: Colors.calendarActiveBackground,
  },
  coin: { width: 20, height: 20 },
});
