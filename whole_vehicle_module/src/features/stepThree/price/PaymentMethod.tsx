/*
 * Decides what the price card says about paying: a stamp, a list of methods to choose from, or
 * nothing. The price and the kind of account pick the case, and the methods come from
 * paymentSettings in the store. Choosing one dispatches choosePaymentMethod, and the chosen method
 * then shows its service fee under its name. In some edits the choice is locked.
 */
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { RadioButton } from '@common/ui/RadioButton';
import { NormalText } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type { PaymentMethodSetting } from '@vehicle/core/paymentMethod';
import {
  checkNormalEdit,
  getPriceRecord,
  isCovered,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { PayStamp } from '@vehicle/ui/price/PayStamp';
import { PRICE_GAP } from '@vehicle/ui/price/PriceRows';
import { StyleSheet, View } from 'react-native';
import { choosePaymentMethod } from './operations';
import { useAmounts, useChosenMethod, usePrice } from './usePrice';

/**
 * A normal edit locks the choice outright. In cancel-to-edit the price record decides, so the lock
 * can change with a new price, and without a price it is open.
 */
const isMethodLocked = (vehicle: VehicleState) =>
  checkNormalEdit(vehicle) ||
  (vehicle.app.bookingMode === BOOKING_MODE.CANCEL_TO_EDIT &&
    Boolean(getPriceRecord(vehicle)?.disable_change_payment_method));

type MethodProps = { method: PaymentMethodSetting };

/**
 * Puts the fee, in medium type, where the method's sentence has its key. Both hooks run before the
 * early return, so their order holds for methods without a sentence.
 */
const FeeLine = ({ method }: MethodProps) => {
  const fee = useAmounts().withCurrency(usePrice().display_payment_service_fee_setting);
  const { serviceTypeTextWithKey: sentence, replaceKey } = method.translations ?? {};
  if (!sentence || !replaceKey) return null;
  // The key is expected once: "A fee of KEY is added" gives "A fee of " and " is added", and the
  // fee goes between them.
  const [before, after] = sentence.split(replaceKey);
  return (
    <NormalText size={12} style={styles.detail}>
      {before}
      <NormalText medium size={12}>
        {fee}
      </NormalText>
      {after}
    </NormalText>
  );
};

/**
 * One radio button with name, logo and detail. The fee line is drawn for the chosen method alone,
 * since the price holds a single fee setting, not one per method.
 */
const Choice = ({ method, isFirst }: MethodProps & { isFirst: boolean }) => {
  const dispatch = useAppDispatch();
  const isChosen = isSameId(useChosenMethod()?.id, method.id);
  const isLocked = useVehicleSelector(isMethodLocked);
  const { serviceTypeName, serviceTypeDetail } = method.translations ?? {};
  const logo = method.settings?.logoUrl;
  return (
    <RadioButton
      checked={isChosen}
      disabled={isLocked}
      size={RADIO}
      customBgColor={isLocked && !isChosen ? Colors.grayBorder : undefined}
      onPress={() => dispatch(choosePaymentMethod(method.id))}
      containerStyle={[styles.choice, !isFirst && styles.divided]}
      testID={`payment_method_${method.id}`}
      title={
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <NormalText size={14} medium={isChosen} style={styles.name}>
              {serviceTypeName}
            </NormalText>
            {logo ? (
              <Image
                source={{ uri: logo }}
                resizeMode="contain"
                contentPosition="right"
                style={styles.logo}
              />
            ) : null}
          </View>
          {serviceTypeDetail ? (
            <NormalText size={12} color={Colors.brownishGrey} style={styles.detail}>
              {serviceTypeDetail}
            </NormalText>
          ) : null}
          {isChosen && <FeeLine method={method} />}
        </View>
      }
    />
  );
};

const PayCashToDriver = () => (
  <PayStamp text={translate(useIsBpUser() ? 'invoicedNoCash' : 'payCashToDriver')} />
);

/**
 * The order of the cases matters. Disabled online payment is tested first, so that a business
 * account gets its stamp too; after that, business accounts and covered prices show nothing.
 */
export const PaymentMethod = () => {
  const price = usePrice();
  const isBusiness = useIsBpUser();
  const methods = useVehicleSelector(({ createBooking }) => createBooking.paymentSettings);
  // Compared with false itself, so a price without this setting counts as allowing online payment.
  if (price.special_settings?.enable_online_payment === false) return <PayCashToDriver />;
  if (isBusiness || isCovered(price)) return null;
  // With no methods to offer, the stamp appears just when the price lists cash. Business accounts
  // have already returned, so it reads payCashToDriver here.
  if (!methods?.length) {
    return price.payment_method_for_non_bp?.includes('cash') ? <PayCashToDriver /> : null;
  }
  const title = translate('paymentMethod');
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.band}>
      <NormalText medium size={14} accessibilityRole="header">
        {title}
      </NormalText>
      {methods.map((method, position) => (
        <Choice key={method.id} method={method} isFirst={position === 0} />
      ))}
    </View>
  );
};

/**
 * Also the line height of the name and the height of the logo, which keeps the first line level
 * with the button.
 */
const RADIO = 20;

/**
 * The negative side margin lets the grey band reach past the card's padding, and the equal padding
 * brings its content back in line.
 */
const styles = StyleSheet.create({
  band: {
    marginTop: PRICE_GAP,
    marginHorizontal: -PRICE_GAP,
    paddingTop: 12,
    paddingHorizontal: PRICE_GAP,
    backgroundColor: Colors.greyThree,
  },
  choice: { alignItems: 'flex-start', paddingVertical: 12 },
  divided: { borderTopWidth: 1, borderTopColor: Colors.grayBorder },
  texts: { flex: 1, marginLeft: 10 },
  titleLine: { flexDirection: 'row', gap: 10 },
  name: { flex: 1, lineHeight: RADIO },
  logo: { width: 48, height: RADIO },
  detail: { marginTop: 4 },
});
