/*
 * Gives the wallet's screens a common wrapper, with a title bar whose back button leaves the
 * screen.
 */
import { useBackRN } from '@common/navigation/navigation';
import { Header } from '@common/ui/Header';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { translate } from '@general/translate';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HEADER_HEIGHT } from '../constants';

export const WalletFrame = ({ children }: { children: ReactNode }) => {
  const { goBack } = useBackRN();
  return (
    <ScreenWrapper>
      <Header
        title={translate('walletDetail.Wallet')}
        containerStyle={styles.header}
        onBackPress={goBack}
      />
      {children}
    </ScreenWrapper>
  );
};

/**
 * Shares its number with the popups' layout, so change the height in the constant and not here.
 */
const styles = StyleSheet.create({ header: { minHeight: HEADER_HEIGHT } });
