/*
 * A bottom sheet in which an amount is typed or picked and then paid. Its parts pass each other no
 * props: they meet in the top-up held by the store. The field and the presets write topUpValue,
 * and the pay button reads it back together with the fee, so a picked preset shows up in the field
 * and in the total at once. Whether the sheet is open is store state as well.
 */
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { Keyboard, Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RNModal } from '../components/RNModal';
import { HEADER_HEIGHT } from '../constants';
import { payTopup } from '../state/payment';
import { selectIsTopupOpen, selectTopup } from '../state/selectors';
import { closeOnlineTopupPopup, setTopUpValue } from '../state/slice';
import type { WalletScreens } from '../types';
import { useMoney } from '../useMoney';
import { AdministrativeFee } from './AdministrativeFee';
import { getFullAmount } from './amount';
import { SHEET_PADDING, sheet } from './sheet';
import { TopupCountryPicker } from './TopupCountryPicker';
import { TopupSelectOption } from './TopupSelectOption';

/**
 * Pressing the title puts the keyboard away without closing the sheet. That Pressable is not
 * accessible, so that a screen reader meets the heading inside it and not a nameless control.
 */
const TopupHeader = () => {
  const dispatch = useAppDispatch();
  // The close icon clears the amount before it closes the sheet. A press on the backdrop or on the
  // back button dispatches the closing action alone.
  const giveUp = () => {
    dispatch(setTopUpValue(''));
    dispatch(closeOnlineTopupPopup());
  };
  return (
    <View style={styles.header}>
      <Pressable accessible={false} onPress={Keyboard.dismiss} style={styles.title}>
        <Text medium size={18} accessibilityRole="header">
          {translate('walletDetail.addFundsToWallet')}
        </Text>
      </Pressable>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        hitSlop={8}
        onPress={giveUp}
        style={styles.close}
        testID="ic_close"
      >
        <Icons.CloseIcon fill="#444444" />
      </TouchableOpacity>
    </View>
  );
};

/**
 * The title shows what will be charged, not what was typed: '1000' with a fee of 2.5 percent reads
 * 1025, formatted as money. An empty amount leaves the bare word. payTopup is given the navigation
 * but no amount, so the store must already hold the right one when the button is pressed.
 */
const PayButton = () => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation<WalletScreens>();
  const topup = useAppSelector(selectTopup);
  const money = useMoney();
  const pay = translate('walletDetail.pay');
  return (
    <Button
      btnType="primary"
      size="lg"
      title={topup.topUpValue ? `${pay} ${money(getFullAmount(topup))}` : pay}
      onPress={() => dispatch(payTopup(navigation))}
      testID="btn_pay"
    />
  );
};

/**
 * The modal's default backdrop is off, and a Pressable that fills the room above the sheet closes
 * it instead. It keeps at least HEADER_HEIGHT, so there is always somewhere to press. When the
 * keyboard takes up room the sheet shrinks, and the scrolling middle gives way while the header
 * and the pay button keep their places.
 */
export const OnlineTopupPopup = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectIsTopupOpen);
  // Added to the sheet's own padding to keep the pay button clear of the system area: an inset of
  // 34 gives 34 + 16 = 50.
  const { bottom } = useSafeAreaInsets();
  const close = () => dispatch(closeOnlineTopupPopup());
  return (
    <RNModal
      isVisible={isOpen}
      useDefaultBackdrop={false}
      contentContainerStyle={styles.fill}
      onBackDropPress={close}
      onBackPress={close}
    >
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={0} style={styles.fill}>
        <Pressable
          accessible={false}
          onPress={close}
          style={styles.backdrop}
          testID="topup_backdrop"
        />
        <View style={[sheet, styles.sheet, { paddingBottom: bottom + SHEET_PADDING }]}>
          <TopupHeader />
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <TopupCountryPicker />
            <TopupSelectOption />
            <AdministrativeFee />
          </ScrollView>
          <PayButton />
        </View>
      </KeyboardAvoidingView>
    </RNModal>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { flexGrow: 1, minHeight: HEADER_HEIGHT },
  sheet: { flexShrink: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, paddingVertical: 16 },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: Colors.grayTwo,
  },
  content: { gap: 20, paddingBottom: 20 },
});
