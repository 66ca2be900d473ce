/*
 * Shows a web page under a header and watches each finished load for the final address. When that
 * address is seen, it asks for the transaction's status and hands over goBack for the answer to
 * use. A success that reaches the store also leads back, so two paths may try to leave, and both
 * go through the same check that this route is still on top.
 */
import { WebView } from '@common/platform/WebView';
import type { WebPage } from '@common/platform/webViewProps';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { useUser } from '@general/core/hooks';
import { translate } from '@general/translate';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { HEADER_HEIGHT } from '../constants';
import { getTransactionStatus } from '../state/payment';
import { selectTopupResult } from '../state/selectors';
import type { WalletScreens } from '../types';

/** The address of the provider's last page holds this. */
const FINAL_PAGE = '/info/';

/** The card provider's page, or the explanation of the fee. */
export const WalletDetailWebView = ({
  navigation,
  route,
}: NativeStackScreenProps<WalletScreens, 'WalletDetailWebView'>) => {
  const { uri, title } = route.params;
  const dispatch = useAppDispatch();
  const { id } = useUser();
  const success = useAppSelector(selectTopupResult)?.success;

  // Answers come late and twice: once this page has gone, they must not close the wallet below it.
  const goBack = () => {
    if (navigation.getState().routes.at(-1)?.key === route.key) navigation.goBack();
  };

  // As an effect event it always runs the latest goBack without being a dependency, so the effect
  // below runs again only when success changes.
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (success) leave();
  }, [success]);

  // Runs after each load, so a final page that loads twice asks for the status twice. The address
  // is matched by a part of it, and a load without one is ignored.
  const loaded = ({ url }: WebPage) => {
    if (url?.includes(FINAL_PAGE)) {
      dispatch(getTransactionStatus({ customerId: String(id ?? ''), goBack }));
    }
  };

  return (
    <ScreenWrapper>
      <Header
        title={title ?? translate('walletDetail.Wallet')}
        containerStyle={styles.header}
        onBackPress={goBack}
      />
      <WebView source={{ uri }} onLoadEnd={loaded} testID="wallet_page" />
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ header: { minHeight: HEADER_HEIGHT } });
