/*
 * Shows the outcome of a top-up as a card in a modal for as long as the store holds a result. The
 * result's fail part decides the icon, the title and the buttons, while the body is built from
 * whichever of success and fail is present. No open flag is kept here: closing dispatches
 * setOpenTopupResultPopupValue without a value, and the selector decides what is shown next.
 */
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { NativeModal } from '@common/platform/NativeModal';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BadgeCard, CardButton } from '../components/BadgeCard';
import { retryTopup } from '../state/payment';
import { selectTopupResult } from '../state/selectors';
import { setOpenTopupResultPopupValue } from '../state/slice';
import type { WalletScreens } from '../types';
import { ResultFailValue, ResultSuccessValue } from './resultValues';

/**
 * The failed icon is given its size here, while the green one keeps its own default.
 */
const ResultIcon = ({ isFailure }: { isFailure: boolean }) =>
  isFailure ? <Icons.TopUpFailedIcon width={40} height={40} /> : <Icons.CheckIconGreen />;

/**
 * Viewing the wallet dispatches the same action as closing the card, so it navigates nowhere by
 * itself. After a failure that button turns grey and a retry button joins it; the retry is handed
 * the navigation object along with the dispatch.
 */
const TopUpPopupFooter = ({ isFail }: { isFail: boolean }) => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation<WalletScreens>();
  return (
    <>
      <CardButton
        isGrey={isFail}
        title={translate('walletDetail.viewWallet')}
        onPress={() => dispatch(setOpenTopupResultPopupValue())}
        testID="btn_view_wallet"
      />
      {isFail && (
        <CardButton
          title={translate('walletDetail.retry')}
          onPress={() => dispatch(retryTopup(navigation))}
          testID="btn_retry"
        />
      )}
    </>
  );
};

/** A window of its own, above the payment page, too. */
export const TopupResultPopup = () => {
  const dispatch = useAppDispatch();
  const result = useAppSelector(selectTopupResult);
  const { top, bottom } = useSafeAreaInsets();
  // This return has to stay below the hooks, so that they run in the same order with and without a
  // result.
  if (!result) return null;

  const { success, fail } = result;
  const close = () => {
    dispatch(setOpenTopupResultPopupValue());
  };
  // The safe area is added to a fixed margin of 16 points: a top inset of 44 keeps the card at
  // least 60 points from the upper edge.
  return (
    <PopupBoundary request={result} close={close}>
      <NativeModal transparent animationType="fade" onRequestClose={close}>
        <View style={[styles.backdrop, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}>
          <BadgeCard
            badge={<ResultIcon isFailure={!!fail} />}
            title={translate(fail ? 'walletDetail.paymentFailed' : 'walletDetail.fundsAdded')}
            buttons={<TopUpPopupFooter isFail={!!fail} />}
            testID="topup_result"
          >
            {success && <ResultSuccessValue event={success} />}
            {fail && <ResultFailValue data={fail} />}
          </BadgeCard>
        </View>
      </NativeModal>
    </PopupBoundary>
  );
};

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: Colors.blurBlackFive },
});
