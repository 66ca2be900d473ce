/*
 * Draws the root stack and what belongs around it. The launch values give the first route and the
 * initial parameters and go to useLaunch as well, while onGood tells the parent that the navigator
 * is ready. AppController and EventHandler sit inside the navigation container; the modals come
 * after it, so they lie over the screens, and are left out while isCovered is set. Most screens
 * are handed over as getters, so a component is taken from its module only when its route is
 * rendered.
 */
import type { RootParams } from '@common/navigation/navigation';
import { IsRootCovered, useRootView } from '@common/navigation/rootViews';
import { closeNetWorkingPopup, toggleFullScreenView } from '@common/state/actions';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { guardScreen, PopupBoundary } from '@common/ui/ErrorBoundary';
import { wrapScreen } from '@common/ui/ScreenWrapper';
import { razTheme, ThemeProvider } from '@common/ui/theme';
import { useHasBeen } from '@common/utils/useHasBeen';
import { NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useRef } from 'react';
import { Dimensions, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AppController } from './AppController';
import { EventHandler } from './events/EventHandler';
import { useLaunch } from './launch';
import { firstRoute, initialParams, type LaunchProps, readLaunch } from './launchProps';
import { ModalCustomize } from './modals/ModalCustomize';
import { moduleHandler } from './registry';
import { setDeviceHeight } from './state/settingSlice';
import { WebViewScreen } from './WebViewScreen';

/**
 * Read once when this module loads. The screens and the modals share this one tree and take their
 * components from it only at use.
 */
const modules = moduleHandler.getModulesTress();
/**
 * The mapped type copies RootParams into a type literal, which can satisfy the index signature the
 * navigator asks for. An interface could not.
 */
const Stack = createNativeStackNavigator<{ [Route in keyof RootParams]: RootParams[Route] }>();

/**
 * These hold for every route, as no screen below sets options of its own. With gestures off, a
 * swipe on iOS does not leave a root route, and a replace is animated like a push.
 */
const SCREEN_OPTIONS: NativeStackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'slide_from_right',
  animationTypeForReplace: 'push',
};

// A browser has none at first, and nothing is drawn without them.
const startMetrics = () =>
  initialWindowMetrics ?? {
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
    frame: { x: 0, y: 0, ...Dimensions.get('window') },
  };

/** What lies over every screen. */
const Modals = () => {
  const dispatch = useAppDispatch();
  // The same record serves as the request of the boundary below, and its close handler empties the
  // name in it.
  const modal = useAppSelector(({ setting }) => setting.fullScreenLayout);
  const lostNetwork = useAppSelector(({ vehicle }) => vehicle.app.networkErrorModalProps);
  // While this is false, the expression below stops before it reads CreationNetworkErrorModal, so
  // a start without a network error does not touch that component.
  const wasNetworkLost = useHasBeen(lostNetwork.isVisible);
  return (
    <>
      <PopupBoundary request={modal} close={() => dispatch(toggleFullScreenView({ name: '' }))}>
        <ModalCustomize />
      </PopupBoundary>
      <PopupBoundary request={lostNetwork} close={() => dispatch(closeNetWorkingPopup())}>
        {wasNetworkLost && <modules.vehicle.CreationNetworkErrorModal />}
      </PopupBoundary>
    </>
  );
};

/**
 * onGood goes both to useLaunch and to onReady, so it must bear being called more than once. The
 * one from App only sets a flag to false, which does.
 */
type NavigationProps = { launchProps: LaunchProps; onGood: () => void };

/** The root navigator: one route for each feature module, and a few shared screens. */
export const Navigation = ({ launchProps, onGood }: NavigationProps) => {
  // Read again on each render, but initialRouteName counts only when the navigator first builds
  // its state. The initial parameters last longer: they are merged into those of each later
  // opening of their route.
  const launch = readLaunch(launchProps);
  const params = initialParams(launch);
  // A ref and not state: the flag has to outlive a redraw, and setting it must not cause one.
  const isMeasured = useRef(false);
  // attach takes the ref of the container. isCovered is used twice: as context for the stack and
  // AppController, and to drop the modals.
  const { attach, isCovered } = useRootView();
  useLaunch(launch, onGood);

  // Stores the height of the first layout only. If 800 is measured first and 500 follows, because
  // the window shrinks or the device turns, the store keeps 800.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isMeasured.current) return;
    isMeasured.current = true;
    getStore().dispatch(setDeviceHeight(nativeEvent.layout.height));
  };

  // The maritime module is drawn by a callback, not a getter, because it takes the launch values
  // as props beside its route. guardScreen is the layout for all screens without one of their own.
  // For fresh_chat and notification_center wrapScreen takes its place and is not added to it.
  // EventHandler stands outside IsRootCovered, so it does not get that value, but still inside the
  // container.
  return (
    <ThemeProvider theme={razTheme}>
      <GestureHandlerRootView style={styles.full}>
        <View style={styles.container} onLayout={measure}>
          <SafeAreaProvider initialMetrics={startMetrics()}>
            <NavigationContainer
              ref={attach}
              onReady={onGood}
              onStateChange={(state) =>
                // Names only: parameters may hold tokens.
                console.log('onStateChange', state?.routes.map(({ name }) => name).join(' > '))
              }
            >
              <IsRootCovered value={isCovered}>
                <Stack.Navigator
                  initialRouteName={firstRoute(launch)}
                  screenOptions={SCREEN_OPTIONS}
                  screenLayout={guardScreen}
                >
                  <Stack.Screen
                    name="user_profile_module"
                    getComponent={() => modules.user.Component}
                    initialParams={params.profile}
                  />
                  <Stack.Screen
                    name="portal_module"
                    getComponent={() => modules.portal.Component}
                  />
                  <Stack.Screen
                    name="whole_vehicle_module"
                    getComponent={() => modules.vehicle.Component}
                    initialParams={params.vehicle}
                  />
                  <Stack.Screen name="maritime_module" initialParams={{}}>
                    {({ route }) => <modules.maritime.Component {...launchProps} route={route} />}
                  </Stack.Screen>
                  <Stack.Screen
                    name="general_module"
                    getComponent={() => modules.general.Component}
                    initialParams={params.general}
                  />
                  <Stack.Screen
                    name="creation_stack"
                    getComponent={() => modules.vehicle.Creation}
                  />
                  <Stack.Screen
                    name="location_provider"
                    getComponent={() => modules.vehicle.LocationProviderScreen}
                  />
                  <Stack.Screen name="web_view" getComponent={() => WebViewScreen} />
                  <Stack.Screen
                    name="document_return"
                    getComponent={() => modules.vehicle.DocumentReturn}
                  />
                  <Stack.Screen
                    name="customer_service"
                    getComponent={() => modules.vehicle.CustomerService}
                  />
                  <Stack.Screen
                    name="fresh_chat"
                    getComponent={() => modules.general.FreshChatScreen}
                    layout={wrapScreen}
                  />
                  <Stack.Screen
                    name="wallet"
                    getComponent={() => modules.general.WalletNavigationStack}
                  />
                  <Stack.Screen
                    name="notification_center"
                    getComponent={() => modules.general.NoticationCenter}
                    layout={wrapScreen}
                  />
                </Stack.Navigator>
                <AppController />
              </IsRootCovered>
              <EventHandler />
            </NavigationContainer>
            {!isCovered && <Modals />}
          </SafeAreaProvider>
        </View>
      </GestureHandlerRootView>
    </ThemeProvider>
  );
};

/**
 * The gesture root and the view in it both need flex: 1. Without it they would be only as high as
 * their content, and the measured height would not be that of the window.
 */
const styles = StyleSheet.create({
  full: { flex: 1 },
  container: { flex: 1, backgroundColor: Colors.white },
});
