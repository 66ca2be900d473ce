/*
 * Puts the front page in a drawer and that drawer in a native stack, beside a screen for web
 * pages. As the stack is the outer one, a web page covers the side menu too. Both navigators pass
 * their screens through `guardScreen`.
 */
import { guardScreen } from '@common/ui/ErrorBoundary';
import { WebPage } from '@common/ui/WebPage';
import { createDrawerNavigator } from '@react-navigation/drawer';
import {
  createNativeStackNavigator,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';
import { PORTAL_SCREEN, type PortalScreens, STACKS } from './core/constants';
import { Home } from './frontPage/Home';
import { DrawerCustom } from './sideMenu/DrawerCustom';

const Stack = createNativeStackNavigator<PortalScreens>();
const Drawer = createDrawerNavigator<{ [PORTAL_SCREEN]: undefined }>();

const DrawerNavigator = () => {
  // The drawer takes five sixths of the window, 300 of 360, and follows the width when the window
  // changes.
  const { width } = useWindowDimensions();
  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, drawerStyle: { width: width / 1.2 } }}
      screenLayout={guardScreen}
      drawerContent={(drawer) => <DrawerCustom {...drawer} />}
    >
      <Drawer.Screen name={PORTAL_SCREEN} component={Home} />
    </Drawer.Navigator>
  );
};

/**
 * The route can be opened without parameters, hence the optional reads.
 */
const WebViewScreen = ({ route }: NativeStackScreenProps<PortalScreens, 'WebView'>) => (
  <WebPage uri={route.params?.uri} title={route.params?.title} />
);

export const Navigation = () => (
  <Stack.Navigator
    initialRouteName={STACKS.HOME}
    screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'slide_from_right' }}
    screenLayout={guardScreen}
  >
    <Stack.Screen name={STACKS.HOME} component={DrawerNavigator} />
    <Stack.Screen name={STACKS.WEB_VIEW} component={WebViewScreen} />
  </Stack.Navigator>
);
