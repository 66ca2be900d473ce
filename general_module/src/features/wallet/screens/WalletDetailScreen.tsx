import { useAppSelector } from '@common/state/store';
import { Popups } from '../components/Popups';
import { selectWallet } from '../state/selectors';
import { WalletDetail } from './WalletDetail';
import { WalletFrame } from './WalletFrame';

export const WalletDetailScreen = () => {
  // A second row can be tapped while this screen slides in.
  const wallet = useAppSelector(selectWallet);
  return (
    <>
      <WalletFrame>{wallet && <WalletDetail key={wallet.countryCode} />}</WalletFrame>
      <Popups />
    </>
  );
};
