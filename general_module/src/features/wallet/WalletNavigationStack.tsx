import { guardScreen } from '@common/ui/ErrorBoundary';
import { Colors } from '@general/core/colors';
import { COMMON_STACK } from '@general/core/navigation';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ListWalletScreen } from './screens/ListWalletScreen';
import { WalletDetailScreen } from './screens/WalletDetailScreen';
import type { WalletScreens } from './types';

const { Navigator, Screen } = createNativeStackNavigator<WalletScreens, 'WalletStack'>();

export const WalletNavigationStack = () => {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.stack, { paddingTop: top }]} testID="wallet">
      <Navigator
        id="WalletStack"
        screenLayout={guardScreen}
        screenOptions={{
          headerShown: false,
          gestureEnabled: false,
          animation: 'slide_from_right',
          animationTypeForReplace: 'push',
          contentStyle: styles.stack,
        }}
      >
        <Screen name={COMMON_STACK.LIST_WALLET_SCREEN} component={ListWalletScreen} />
        <Screen name={COMMON_STACK.WALLET_DETAIL_SCREEN} component={WalletDetailScreen} />
        <Screen
          name={COMMON_STACK.WALLET_DETAIL_WEBVIEW_SCREEN}
          getComponent={() => require('./topup/WalletDetailWebView').WalletDetailWebView}
        />
      </Navigator>
    </View>
  );
};

const styles = StyleSheet.create({ stack: { flex: 1, backgroundColor: Colors.white } });
