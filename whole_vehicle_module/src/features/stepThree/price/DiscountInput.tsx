/*
 * Lets the customer tick a box, type a discount code and send it to be checked, then shows the
 * verdict. The tick and the typed text are local state, while the checked code and its status live
 * in the store as discount. Once discount is set, it takes over the field, locks it and turns the
 * button from apply to remove.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { NormalText } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import type { DiscountCodeState } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { CheckRow } from './CheckRow';
import { applyDiscountCode, declineDiscountCode, removeDiscountCode } from './operations';

/**
 * Any status other than valid is drawn as a refusal, with the message stored beside the code.
 */
const Verdict = ({ status, discountInvalidMessage }: DiscountCodeState) => {
  const isValid = status === 'valid';
  const text = isValid ? translate('discountCodeApplied') : discountInvalidMessage;
  const color = isValid ? Colors.greenSecondary : Colors.redSecondary;
  const Icon = isValid ? Icons.CheckedIcon : Icons.ErrorIcon;
  return (
    <View accessibilityLiveRegion="polite" style={styles.verdict}>
      <Icon height={18} />
      <NormalText size={13} color={color} style={styles.verdictText} testID="tv_discount_status">
        {text}
      </NormalText>
    </View>
  );
};

/** A code that has been checked, whatever the verdict, can only be removed. */
export const DiscountInput = () => {
  const dispatch = useAppDispatch();
  const discount = useVehicleSelector(({ createBooking }) => createBooking.discount);
  // Local state starts from the store, so a code checked before this was mounted shows at once in
  // an open box.
  const [isTicked, setIsTicked] = useState(Boolean(discount));
  const [typed, setTyped] = useState(discount?.code ?? '');
  // A stored discount holds the box open whatever the tick says, so closing takes effect only once
  // the discount has left the store.
  const isOpen = isTicked || Boolean(discount);
  // The verdict is on the code that was sent, whatever has been typed since.
  const code = discount?.code ?? typed;

  // Closing dispatches the decline even when no discount is stored yet, because a check may still
  // be under way. The typed text is kept, so ticking again shows it ready to be applied.
  const toggle = () => {
    setIsTicked(!isOpen);
    if (isOpen) dispatch(declineDiscountCode);
  };

  const apply = () => {
    // Keyboards and copied messages leave spaces around it.
    const asked = typed.trim();
    // Spaces alone count as nothing typed: no request goes out and the keyboard stays up.
    if (!asked) return;
    Keyboard.dismiss();
    dispatch(applyDiscountCode(asked));
  };

  // The typed text has to go too, or the field would fall back to it and show the removed code
  // again as soon as discount is gone.
  const remove = () => {
    setTyped('');
    dispatch(removeDiscountCode);
  };

  return (
    <>
      <CheckRow
        label={translate('useDiscountCode')}
        checked={isOpen}
        onPress={toggle}
        testID="cb_discount_code"
      />
      {isOpen && (
        <View style={[styles.box, discount && styles[discount.status]]}>
          <TextInput
            accessibilityLabel={translate('enterDiscountCode')}
            placeholder={translate('enterDiscountCode')}
            placeholderTextColor={Colors.warmGrey}
            value={code}
            editable={!discount}
            onChangeText={setTyped}
            onSubmitEditing={discount ? undefined : apply}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            style={[
              styles.input,
              !code && styles.empty,
              discount?.status === 'error' && styles.refused,
            ]}
            testID="edt_discount_code"
          />
          {code ? (
            // A button of its own for each, so that a touch that began on Apply doesn't remove.
            <TouchableOpacity
              key={discount ? 'remove' : 'apply'}
              accessibilityRole="button"
              onPress={discount ? remove : apply}
              style={styles.action}
              testID="apply_remove_discount"
            >
              <NormalText
                medium
                size={14}
                color={discount ? Colors.redSecondary : Colors.greenSecondary}
              >
                {translate(discount ? 'remove' : 'apply')}
              </NormalText>
            </TouchableOpacity>
          ) : null}
        </View>
      )}
      {discount && <Verdict {...discount} />}
    </>
  );
};

/**
 * The keys valid and error are looked up by discount.status, so they must keep the names of those
 * statuses.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    minHeight: 44,
    marginTop: 10,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 6,
  },
  valid: { borderColor: Colors.grassTwo, backgroundColor: Colors.grass010 },
  error: { borderColor: Colors.redSecondary, backgroundColor: Colors.tomatoFour },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: 12,
    fontSize: 14,
    fontFamily: FONTS.REGULAR,
    color: Colors.lightBlack,
  },
  empty: { fontFamily: FONTS.ITALIC },
  refused: { color: Colors.redSecondary },
  action: { justifyContent: 'center', paddingHorizontal: 12 },
  verdict: { flexDirection: 'row', gap: 6, marginTop: 8 },
  verdictText: { flex: 1, lineHeight: 18 },
});
