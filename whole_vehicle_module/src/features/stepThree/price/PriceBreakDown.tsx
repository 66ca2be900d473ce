/*
 * Draws the price card of step three: a title with the currency, then either a spinner or the
 * rows. Opening the card dispatches initStepThree, and pricingLoading in the store decides which
 * of the two is shown. The rows get no props from here; they read the store themselves, and their
 * order in the list is their order on the card. A second effect watches for a tip that pricing has
 * taken out and tells the customer in a toast.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { Toast } from '@common/ui/Toast';
import { initStepThree } from '@vehicle/features/createBooking/confirm/stepThreeLoads';
import { updateShowTipRemoved } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  getPriceRecord,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { getPriceTitle } from '@vehicle/ui/price/amounts';
import { FootNotes } from '@vehicle/ui/price/FootNotes';
import { PRICE_GAP, PriceLook } from '@vehicle/ui/price/PriceRows';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import {
  BussinessServices,
  DiscountText,
  PaidAmount,
  PaymentTypeWrap,
  RefundToWallet,
  Reimbursements,
  ReturnDiscount,
  Settlement,
  SpecialAdjustment,
  Subtotal,
  TipPaymentTypeWrap,
  TopupToWallet,
  Total,
  VendorTipping,
} from './amountRows';
import { DiscountInput } from './DiscountInput';
import { Badges, ExtraService } from './ExtraService';
import { PaymentMethod } from './PaymentMethod';
import { StandardFare } from './StandardFare';
import { Tags } from './Tags';
import { UseCredit } from './UseCredit';

/**
 * The currency of the tally wins. The service setting steps in while the tally has none or an
 * empty one, and the result is undefined when neither has it.
 */
const getCurrency = ({ createBooking, firstStep }: VehicleState) =>
  createBooking.tallyResponse?.currency || firstStep.serviceSetting?.currency;

/**
 * A missing price record counts as no removal, so nothing is announced before there is a price.
 */
const isTipRemovalUntold = (vehicle: VehicleState) =>
  !vehicle.createBooking.hasShownTipRemovedYet && Boolean(getPriceRecord(vehicle)?.remove_tipping);

const FootNote = () => (
  <FootNotes notes={useVehicleSelector(({ createBooking }) => createBooking.footNotes)} />
);

/** Each row knows whether it has something to show. */
const Rows = () => (
  <PriceLook value="quote">
    <StandardFare />
    <ExtraService />
    <Badges />
    <Subtotal />
    <VendorTipping />
    <Reimbursements />
    <DiscountText />
    <ReturnDiscount />
    <Settlement />
    <UseCredit />
    <SpecialAdjustment />
    <BussinessServices />
    <PaymentTypeWrap />
    <TipPaymentTypeWrap />
    <PaidAmount />
    <RefundToWallet />
    <TopupToWallet />
    <DiscountInput />
    <Total />
    <PaymentMethod />
    <Tags />
    <FootNote />
  </PriceLook>
);

/** What the booking is going to cost, and how it is paid. It asks for the price when it opens. */
export const PriceBreakDown = () => {
  const dispatch = useAppDispatch();
  const currency = useVehicleSelector(getCurrency);
  const isLoading = useVehicleSelector(({ createBooking }) => createBooking.pricingLoading);
  const isTipRemoved = useVehicleSelector(isTipRemovalUntold);

  // The empty dependency list asks once per mount, so the renders that follow a change of
  // pricingLoading start no further request.
  useEffect(() => {
    dispatch(initStepThree);
  }, []);

  // Runs when isTipRemoved changes, not whenever the price does: a new price that still has
  // remove_tipping leaves the value true and brings no second toast.
  useEffect(() => {
    if (!isTipRemoved) return;
    Toast.show(translate('tipRemoveDueToLackOfCredits'));
    // Recorded in the store, since local state would be lost when the card unmounts.
    dispatch(updateShowTipRemoved(true));
  }, [isTipRemoved]);

  // The rows are unmounted while pricingLoading is set, so local state inside a row starts afresh
  // after each loading.
  return (
    <CardWrapper>
      <CardHeader title={getPriceTitle(currency)} />
      <View style={styles.body} testID="price_breakdown">
        {isLoading ? (
          <ActivityIndicator
            size="large"
            color={Colors.grass}
            accessibilityLabel={spoken('loading')}
            style={styles.spinner}
          />
        ) : (
          <Rows />
        )}
      </View>
    </CardWrapper>
  );
};

const styles = StyleSheet.create({
  body: { paddingHorizontal: PRICE_GAP, paddingBottom: PRICE_GAP },
  spinner: { height: 120, marginTop: PRICE_GAP },
});
