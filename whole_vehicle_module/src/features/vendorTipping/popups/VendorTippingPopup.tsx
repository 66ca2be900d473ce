/*
 * Draws the sheet in which the customer picks or types a tip. VendorTippingPopup owns two refs,
 * one to the list of suggestions and one to the input, and through them each half tells the other
 * which price was chosen. The amount stays in the input until the button is pressed; only then is
 * it read and passed to handleSubmit from useVendorTipping, which also supplies the closing, the
 * note and the disabled state.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { useIsHasTippedAtLeastOnce } from '@vehicle/booking/hooks/payment';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { PopupSheet } from '@vehicle/ui/dialogs/PopupSheet';
import { Images } from '@vehicle/ui/images';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { type RefObject, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useVendorTipping } from '../useVendorTipping';
import { type AmountInputHandle, VendorTippingAmountInput } from './VendorTippingAmountInput';
import { type AmountListHandle, VendorTippingAmountList } from './VendorTippingAmountList';

const Header = ({ onClose }: { onClose: () => void }) => {
  // Once a tip has been given, the title speaks of adding more, and so does the button below.
  const hasTipped = useIsHasTippedAtLeastOnce();
  return (
    <View style={styles.header}>
      <Text size={20} medium accessibilityRole="header" style={styles.title}>
        {translate(hasTipped ? 'addMoreVendorTip' : 'addVendorTip')}
      </Text>
      <IconButton
        icon={<Image source={Images.circleXIcon} style={styles.close} />}
        onPress={onClose}
        hitSlop={10}
        accessibilityLabel={spoken('close')}
        testID="icon_close"
      />
    </View>
  );
};

type BodyProps = {
  inputRef: RefObject<AmountInputHandle | null>;
  tippingRef: RefObject<AmountListHandle | null>;
  text: string;
};

/**
 * The two halves call each other's handles instead of sharing state here: a picked suggestion goes
 * to the input by setPrice, and a price from the input goes to the list by setActive. The optional
 * chaining makes a call do nothing while the other half is not mounted.
 */
const VendorTippingBody = ({ inputRef, tippingRef, text }: BodyProps) => (
  <>
    <VendorTippingAmountList
      ref={tippingRef}
      setPrice={(price) => inputRef.current?.setPrice(price)}
    />
    <VendorTippingAmountInput
      ref={inputRef}
      setSuggestTipping={(price) => tippingRef.current?.setActive(price)}
    />
    <View style={styles.note}>
      <Text size={14} italic>
        {text}
      </Text>
    </View>
  </>
);

type BottomProps = { onSubmit: () => void; isDisable: boolean };

/**
 * isDisable both blocks the press and greys the button; the inert styles come last in their arrays
 * so that their colors win over the green and the white.
 */
const VendorTippingBottom = ({ onSubmit, isDisable }: BottomProps) => {
  const hasTipped = useIsHasTippedAtLeastOnce();
  return (
    <Button
      title={translate(hasTipped ? 'addMoreTip' : 'addTip')}
      onPress={onSubmit}
      disabled={isDisable}
      containerStyle={[styles.button, isDisable && styles.inert]}
      textStyle={[styles.buttonText, isDisable && styles.inertText]}
      testID="btn_submit_tip"
    />
  );
};

/** A tip for the driver who will take the booking. */
export const VendorTippingPopup = () => {
  const { onClose, handleSubmit, isDisable, text } = useVendorTipping();
  const inputRef = useRef<AmountInputHandle>(null);
  const tippingRef = useRef<AmountListHandle>(null);

  const onSubmit = () => {
    // An empty or zero amount ends here, before the keyboard is dismissed, so the customer can go
    // on typing.
    const amount = inputRef.current?.getText();
    if (!amount) return;
    Keyboard.dismiss();
    handleSubmit(amount);
  };

  return (
    <PopupSheet>
      <View style={styles.sheet}>
        <Header onClose={onClose} />
        <VendorTippingBody inputRef={inputRef} tippingRef={tippingRef} text={text} />
        <VendorTippingBottom onSubmit={onSubmit} isDisable={isDisable} />
      </View>
    </PopupSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { paddingVertical: 20, paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  title: { flex: 1 },
  close: { width: 26, height: 26 },
  note: { marginTop: 16, padding: 12, borderRadius: 6, backgroundColor: Colors.whiteSix },
  button: {
    marginTop: 20,
    borderWidth: 1,
    borderColor: Colors.grassTwo,
    backgroundColor: Colors.grassTwo,
  },
  buttonText: { fontSize: 20, color: Colors.white },
  inert: { borderColor: Colors.grayBorder, backgroundColor: Colors.greyThree },
  inertText: { color: Colors.warmGrey },
});
