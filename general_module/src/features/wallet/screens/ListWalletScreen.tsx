import { selectAccount } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useUser } from '@general/core/hooks';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Popups } from '../components/Popups';
import { openWallet } from '../state/loads';
import { selectWallets } from '../state/selectors';
import { resetListWalletState } from '../state/slice';
import { ListWallet } from './ListWallet';
import { WalletDetail } from './WalletDetail';
import { WalletFrame } from './WalletFrame';

export const ListWalletScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const wallets = useAppSelector(selectWallets);
  const account = useAppSelector(selectAccount);
  const isSignedIn = Boolean(useUser().id);
  const isOpening = useRef(true);

  // For another account the wallet begins anew, from this screen.
  useEffect(() => {
    const stack = navigation.getState();
    if (stack?.index) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
    // Who has just signed out is not asked to sign in.
    if (isSignedIn || isOpening.current) dispatch(openWallet);
    isOpening.current = false;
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
