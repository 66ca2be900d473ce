/*
 * A modal card with the details for a bank transfer and the buttons that suit the wallet's
 * country. The store holds whether it is open, and each way out sets that to false. The buttons
 * ask transferCountry for the country, just as listContent does for the rows, so the two agree on
 * which case applies.
 */
import { openRoute } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { translate } from '@general/translate';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BadgeCard, CardButton } from '../components/BadgeCard';
import { RNModal } from '../components/RNModal';
import { HEADER_HEIGHT } from '../constants';
import { selectHasOwnChat, selectIsBankPopupOpen, selectWallet } from '../state/selectors';
import { setOpenDirectBankPopup } from '../state/slice';
import { DirectBankContent } from './DirectBankContent';
import { transferCountry } from './listContent';
import { showVerifyDepositThunk } from './verifyDeposit';

/**
 * Going back is offered in every country, chat only for 'th' and verifying only for 'ph'. A wallet
 * with the code 'ID' therefore gets the back button alone. Without a wallet the country is 'ph',
 * and verifying is offered.
 */
const DirectBankTransferButton = ({ close }: { close: () => void }) => {
  const dispatch = useAppDispatch();
  const country = transferCountry(useAppSelector(selectWallet));
  const hasOwnChat = useAppSelector(selectHasOwnChat);

  // The popup is closed first so that the modal does not stay above the chat. The flag then picks
  // between a route of the app and the live chat of the host.
  const chat = () => {
    close();
    if (hasOwnChat) openRoute('fresh_chat');
    else GeneralHostBridge.openHotlineLiveChat();
  };
  // Closing first loses nothing, since the thunk takes the customer's details from the store and
  // not from this popup.
  const verify = () => {
    close();
    dispatch(showVerifyDepositThunk());
  };
  return (
    <>
      <CardButton isGrey title={translate('back')} onPress={close} testID="btn_bank_back" />
      {country === 'th' && (
        <CardButton title={translate('walletDetail.chat')} onPress={chat} testID="btn_bank_chat" />
      )}
      {country === 'ph' && (
        <CardButton
          title={translate('walletDetail.verifyDeposits')}
          onPress={verify}
          testID="btn_verify_deposit"
        />
      )}
    </>
  );
};

/**
 * The default backdrop is off and no handler for backdrop presses is given, so the ways out are
 * the back press and the buttons.
 */
export const DirectBankTransferPopup = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectIsBankPopupOpen);
  const { bottom } = useSafeAreaInsets();
  const close = () => dispatch(setOpenDirectBankPopup(false));
  return (
    <RNModal
      isVisible={isOpen}
      isFadedAnimation
      useDefaultBackdrop={false}
      contentContainerStyle={[styles.place, { paddingBottom: bottom + 50 }]}
      onBackPress={close}
    >
      <BadgeCard
        badge={<Image source={Images.addFundPopupIcon} style={styles.icon} />}
        title={translate('walletDetail.addFundsToWallet')}
        buttons={<DirectBankTransferButton close={close} />}
        testID="bank_transfer"
      >
        <DirectBankContent />
      </BadgeCard>
    </RNModal>
  );
};

/**
 * The top padding keeps a tall card, centred in the space left, below the height of the header.
 */
const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', paddingTop: HEADER_HEIGHT },
  icon: { width: 40, height: 40 },
});
