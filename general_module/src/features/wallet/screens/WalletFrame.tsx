import { useBackRN } from '@common/navigation/navigation';
import { Header } from '@common/ui/Header';
import { translate } from '@general/translate';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_HEIGHT } from '../constants';

export const WalletFrame = ({ children }: { children: ReactNode }) => {
  const { goBack } = useBackRN();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <Header
        title={translate('walletDetail.Wallet')}
        containerStyle={styles.header}
        onBackPress={goBack}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 }, header: { minHeight: HEADER_HEIGHT } });
