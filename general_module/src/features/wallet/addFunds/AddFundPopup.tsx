/*
 * Shows the sheet on which the customer picks a way to add funds and hands over to the popup for
 * that way. Whether it is visible and whether cards are accepted come from the wallet state.
 * Either choice closes this sheet first, then opens the next one through the slice: the bank popup
 * after a short delay, the online top-up at once.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { Text } from '@common/ui/Text';
import { GeneralTracking } from '@general/core/analytics';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RNModal } from '../components/RNModal';
import { selectAddFundPopup, selectCountryCode } from '../state/selectors';
import {
  closeAddFundPopup,
  openOnlineTopupPopup,
  setOpenDirectBankPopup,
  setTopUpValue,
} from '../state/slice';
import { SHEET_PADDING, sheet } from './sheet';

/**
 * The time this sheet gets to go away before the bank popup is opened.
 */
const POPUP_GAP_MS = 300;

/** The choice between a bank transfer and a card. */
export const AddFundPopup = () => {
  const dispatch = useAppDispatch();
  // Without card payments the second button stays in view but is disabled, in the secondary look
  // and with a note below it.
  const { visible, enableTopupPaymentGateway: takesCards } = useAppSelector(selectAddFundPopup);
  // Changes only the wording of the two buttons; what they do is the same in every country.
  const isThai = useAppSelector(selectCountryCode) === 'TH';
  const { bottom } = useSafeAreaInsets();
  // A ref keeps the timer across renders, and closing the sheet causes one.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancels a waiting opening on unmount, so the bank popup does not appear after the customer has
  // left.
  useEffect(() => () => clearTimeout(timer.current), []);

  const close = () => dispatch(closeAddFundPopup());
  const transfer = () => {
    close();
    GeneralTracking.trackOpenWalletDepositPopup();
    // A second quick press replaces the waiting timer, so the popup is opened once.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => dispatch(setOpenDirectBankPopup(true)), POPUP_GAP_MS);
  };
  const topUp = () => {
    close();
    GeneralTracking.trackOpenWalletOnlineTopupPopup();
    // Emptied before the popup opens, so it does not start with the amount of an earlier top-up.
    dispatch(setTopUpValue(''));
    dispatch(openOnlineTopupPopup());
  };

  // A tap outside and the back button both close the sheet without choosing. The bottom inset is
  // added to the padding to keep the buttons clear of the screen's edge.
  return (
    <RNModal isVisible={visible} onBackDropPress={close} onBackPress={close}>
      <View style={[sheet, styles.sheet, { paddingBottom: bottom + SHEET_PADDING }]}>
        <Text medium size={16} accessibilityRole="header" style={styles.title}>
          {translate('walletDetail.selectPaymentMethodToProceed')}
        </Text>
        <Button
          btnType="primary"
          size="lg"
          title={translate(
            isThai
              ? 'walletDetail.directBankTransfer'
              : 'walletDetail.onlineTransferOrBankDeposit(FREE)',
          )}
          onPress={transfer}
          testID="btn_bank_transfer"
        />
        <Button
          btnType={takesCards ? 'primary' : 'secondary'}
          size="lg"
          title={translate(isThai ? 'textOnlineTopUpTH' : 'textOnlineTopUp')}
          disabled={!takesCards}
          onPress={topUp}
          testID="btn_online_topup"
        />
        {!takesCards && (
          <Text italic size={13} color={Colors.tomato} style={styles.unavailable}>
            {`${translate('walletDetail.temporarilyUnavailable')} `}
          </Text>
        )}
      </View>
    </RNModal>
  );
};

/**
 * The negative margin draws the note closer to the button it belongs to: 12 of gap less 4 leaves
 * 8.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, paddingTop: 20 },
  title: { marginBottom: 6, textAlign: 'center' },
  unavailable: { marginTop: -4, textAlign: 'center' },
});
