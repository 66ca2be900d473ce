/*
 * Loads the wallets of the present account and shows them in the common frame. With exactly one
 * wallet the list is skipped and its detail is shown at once, together with the popups, which
 * otherwise come with the detail screen.
 */
import { selectAccount } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useEffect } from 'react';
import { Popups } from '../components/Popups';
import { openWallet } from '../state/loads';
import { selectWallets } from '../state/selectors';
import { resetListWalletState } from '../state/slice';
import { ListWallet } from './ListWallet';
import { WalletDetail } from './WalletDetail';
import { WalletFrame } from './WalletFrame';

export const ListWalletScreen = () => {
  const dispatch = useAppDispatch();
  const wallets = useAppSelector(selectWallets);
  // Another account has other wallets. Who has just signed out is not asked to sign in.
  const account = useAppSelector(selectAccount);
  // On a change of account React runs the cleanup before the new effect, so the old wallets are
  // gone before the next load begins. The reset also drops the awaited request's id, and a late
  // answer for the old account is ignored.
  useEffect(() => {
    if (account) dispatch(openWallet);
    return () => {
      dispatch(resetListWalletState());
    };
  }, [account]);

  return (
    <>
      <WalletFrame>
        {wallets.length === 1 ? <WalletDetail /> : <ListWallet wallets={wallets} />}
      </WalletFrame>
      {wallets.length === 1 && <Popups />}
    </>
  );
};
