/*
 * Shows the chosen way to pay and opens the layer where it can be changed. The method and bank are
 * read from the store, and nothing is handed back by the layer to this component, so the label
 * follows the store. When the booking's edit rights exclude the payment method, the box is locked
 * but still shows the choice.
 */
import { useAppDispatch } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { PAY_METHOD } from '@maritime/core/constants';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { usePaymentMethod } from '@maritime/state/createBooking/hooks';
import { selectChosenBank } from '@maritime/state/createBooking/prices';
import { useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Chevron, fields } from '../components/fields';

/**
 * There are three cases: no method gives the prompt to select one, invoice gives its translated
 * name, and any other method is shown by its bank. A bank without a name yields an empty label and
 * not the word undefined.
 */
const labelOf = (method?: string | null, bankName?: string | null) => {
  if (!method) return translate('selectPaymentMethod');
  const isInvoice = method.toLowerCase() === PAY_METHOD.invoice.toLowerCase();
  return isInvoice ? translate('invoice') : (bankName ?? '');
};

export const PayUsing = ({ hasError }: { hasError: boolean }) => {
  const dispatch = useAppDispatch();
  const method = usePaymentMethod();
  // The label is used twice, as the visible text and in the spoken name of the button.
  const label = labelOf(method, useSelector(selectChosenBank)?.bankName);
  const isEnabled = useEditFields().paymentMethod;

  const choose = () => {
    // The keyboard may still be open from a contact field, and is put away before the layer comes
    // up.
    Keyboard.dismiss();
    dispatch(
      openLayer({
        name: LAYER_NAME.PAYMENT_METHOD_CREATE,
        modalProps: { allowCollapse: false, backDropColor: 'rgba(0, 0, 0, 0.9)' },
      }),
    );
  };

  return (
    <View style={styles.block}>
      <Text medium size={15}>
        {translate('paymentMethod')}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${translate('paymentMethod')}: ${label}`}
        disabled={!isEnabled}
        onPress={choose}
        style={[
          fields.box,
          fields.padded,
          styles.box,
          !isEnabled && fields.locked,
          hasError && fields.error,
        ]}
        testID="btn_payment_method"
      >
        <View style={fields.fill}>
          {!!method && method !== PAY_METHOD.invoice && (
            <Text size={12} color={MaritimeColors.warmGreyTwo}>
              {translate('virtualAccount')}
            </Text>
          )}
          <Text size={15} italic={!method} color={method ? undefined : MaritimeColors.warmGrey}>
            {label}
          </Text>
        </View>
        <Chevron isEnabled={isEnabled} />
      </TouchableOpacity>
    </View>
  );
};

/**
 * The minimum height keeps the box from shrinking when the label has one line and no virtual
 * account line above it.
 */
const styles = StyleSheet.create({ block: { gap: 6, marginTop: 6 }, box: { minHeight: 54 } });
