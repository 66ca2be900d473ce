/*
 * Sets up the navigation between the wallet list, the wallet detail and its web view, with
 * guardScreen as the layout around each screen.
 */
import { guardScreen } from '@common/ui/ErrorBoundary';
import { COMMON_STACK } from '@general/core/navigation';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ListWalletScreen } from './screens/ListWalletScreen';
import { WalletDetailScreen } from './screens/WalletDetailScreen';
import type { WalletScreens } from './types';

const { Navigator, Screen } = createNativeStackNavigator<WalletScreens, 'WalletStack'>();

/**
 * Headers and the swipe back are switched off for all three, so the screens must offer their own
 * way back. The web view's module is required only when that screen is first needed.
 */
export const WalletNavigationStack = () => (
  <Navigator
    id="WalletStack"
    screenLayout={guardScreen}
    screenOptions={{
      headerShown: false,
      gestureEnabled: false,
      animation: 'slide_from_right',
      animationTypeForReplace: 'push',
    }}
  >
    <Screen name={COMMON_STACK.LIST_WALLET_SCREEN} component={ListWalletScreen} />
    <Screen name={COMMON_STACK.WALLET_DETAIL_SCREEN} component={WalletDetailScreen} />
    <Screen
      name={COMMON_STACK.WALLET_DETAIL_WEBVIEW_SCREEN}
      getComponent={() => require('./topup/WalletDetailWebView').WalletDetailWebView}
    />
  </Navigator>
);
