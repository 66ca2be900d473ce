/*
 * Lists the customer's wallets as rows of flag, country name and amount, or offers a retry when
 * the list couldn't be loaded. The wallets come in as a prop, while the failure is read from the
 * store. A tap puts the row's wallet into the store and opens the detail screen, which finds it
 * there and not in the route's parameters.
 */
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { globalVariableService } from '@common/state/globalVariables';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { LoadFailed } from '@common/ui/LoadFailed';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { getCountryName } from '@common/utils/getCountryName';
import { Colors } from '@general/core/colors';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { COMMON_STACK } from '@general/core/navigation';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Flag } from '../components/Flag';
import { openWallet } from '../state/loads';
import { selectHasListFailed } from '../state/selectors';
import { setSelectedWallet } from '../state/slice';
import type { WalletRecord, WalletScreens } from '../types';
import { moneyText } from '../useMoney';

/** The host knows the name in the customer's language. */
const useCountryName = (code: string) => {
  // Empty until the host answers, so a row first appears without its name. A failed call is turned
  // into an empty text, which leads to getCountryName and, if that gives nothing either, to no
  // name.
  const [name, setName] = useState('');
  useEffect(() => {
    GeneralHostBridge.getCountryDisplayName(globalVariableService.getAppLanguage(), code)
      .catch(() => '')
      .then((told) => setName(told || getCountryName(code) || ''));
  }, [code]);
  return name;
};

/**
 * Takes the row's own currency, since the wallets in one list may differ in it and none of them
 * need be selected yet.
 */
const TotalAmountInfoView = ({ amount, currency }: Pick<WalletRecord, 'amount' | 'currency'>) => (
  <>
    <Text bold size={16} color={Colors.grassTwo}>
      {moneyText(amount, currency)}
    </Text>
    <Icons.ChevronRight />
  </>
);

const CountryInfoView = ({ wallet }: { wallet: WalletRecord }) => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation<WalletScreens>();
  const name = useCountryName(wallet.countryCode);
  const open = () => {
    // The wallet must be in the store before the screen opens: the detail screen draws nothing
    // inside its frame without one.
    dispatch(setSelectedWallet(wallet));
    navigate(COMMON_STACK.WALLET_DETAIL_SCREEN);
  };
  return (
    <Touchable onPress={open} style={styles.row} testID={`btn_wallet_${wallet.countryCode}`}>
      <Flag countryCode={wallet.countryCode} />
      <Text size={16} numberOfLines={1} style={styles.fill}>
        {name}
      </Text>
      <TotalAmountInfoView amount={wallet.amount} currency={wallet.currency} />
    </Touchable>
  );
};

export const ListWallet = ({ wallets }: { wallets: WalletRecord[] }) => {
  const dispatch = useAppDispatch();
  // Looked at before the rows, so after a failure the retry stands in for them. It runs the whole
  // of openWallet, which also asks again for the bank transfer details. An empty list without a
  // failure gives an empty scroll view.
  const hasFailed = useAppSelector(selectHasListFailed);
  if (hasFailed) return <LoadFailed onRetry={() => dispatch(openWallet)} />;
  return (
    <ScrollView>
      {wallets.map((wallet) => (
        <CountryInfoView key={`${wallet.id} ${wallet.countryCode}`} wallet={wallet} />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayTwo,
  },
  fill: { flex: 1 },
});
