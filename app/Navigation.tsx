import { i18nInstance } from '@common/i18n/translate';
import { navigationRef, type RootParams } from '@common/navigation/navigation';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { updateAppCountryCode, updateAppCurrentAreaId } from '@common/state/actions';
import { globalVariableService } from '@common/state/globalVariables';
import { getStore } from '@common/state/store';
import type { ServerConfig } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { razTheme, ThemeProvider } from '@common/ui/theme';
import { NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import {
  type CachedServiceType,
  setServiceList,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { useEffect, useRef } from 'react';
import { Dimensions, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AppController } from './AppController';
import { AppHostBridge } from './AppHostBridge';
import { EventHandler } from './events/EventHandler';
import { type Launch, type LaunchProps, readLaunch, readRecord } from './launchProps';
import { ModalCustomize } from './modals/ModalCustomize';
import { moduleHandler } from './registry';
import { requestUser } from './session';
import { setDeviceHeight, setInitData } from './state/settingSlice';
import { WebViewScreen } from './WebViewScreen';

const modules = moduleHandler.getModulesTress();
const Stack = createNativeStackNavigator<{ [Route in keyof RootParams]: RootParams[Route] }>();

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

const firstRoute = ({ navigationConfig, setting }: Launch) => {
  if (navigationConfig.module === Modules.USER_PROFILE_MODULE) return Modules.USER_PROFILE_MODULE;
  return setting.turn_on_front_page ? Modules.PORTAL_MODULE : Modules.CREATION_STACK;
};

/** The language and the front-page switch, for all code that runs outside the store. */
export const applyLaunch = (launch: Launch) => {
  const language = String(launch.header?.['Accept-Language'] || 'en');
  if (firstRoute(launch) !== Modules.USER_PROFILE_MODULE) {
    globalVariableService.setIsTurnOnFP(Boolean(launch.setting.turn_on_front_page));
    globalVariableService.setAppLanguage(language.toLowerCase());
  }
  if (i18nInstance.language !== language) i18nInstance.changeLanguage(language);
};

/** What the host answered. When nothing in it can be read, what is known has to stay. */
const readAnswer = <Answer extends object>(answer: unknown) => {
  const record = readRecord<Answer>(answer);
  return record && Object.keys(record).length > 0 ? record : undefined;
};

const loadServiceType = () => {
  const { dispatch, getState } = getStore();
  const known = getState().setting.currentAreaId;
  AppHostBridge.getCachedServiceType((answer) => {
    const services = readAnswer<CachedServiceType>(answer);
    // An area that was chosen meanwhile stays, too.
    if (!services || getState().setting.currentAreaId !== known) return;
    dispatch(updateAppCurrentAreaId(services.area_id));
    dispatch(updateAppCountryCode(services.country_code));
    dispatch(setServiceList(services));
  });
};

const loadSettings = (launch: Launch) => {
  const { dispatch, getState } = getStore();
  const known = getState().setting.serverConfig;
  AppHostBridge.getAllSettings((answer) => {
    // The server may have been quicker than the host, and its settings are newer.
    const { serverConfig } = getState().setting;
    dispatch(
      setInitData({
        serverConfig: (serverConfig === known && readAnswer<ServerConfig>(answer)) || serverConfig,
        appHeader: launch.header,
        frontPage:
          firstRoute(launch) === Modules.PORTAL_MODULE ? launch.setting.front_page : undefined,
      }),
    );
  });
};

/** What the launch values ask of the routes that the host can open directly. */
const initialParams = ({ navigationConfig, booking, notification }: Launch) => {
  const { stack, stackName, options = {}, wentFrom, needPayMore = false } = navigationConfig;
  const fields = readRecord(notification.object);
  const isForMyBookings =
    readRecord<{ stack?: string }>(notification.navigationConfig)?.stack ===
    MY_BOOKING_STACK.MY_BOOKINGS_SCREEN;

  return {
    profile: { stack: stackName || stack, options: navigationConfig.options },
    vehicle: {
      stack,
      ...(booking.booking_id && {
        booking: {
          bookingId: booking.booking_id,
          isInbound: booking.is_inbound,
          isEditFlow: options.isEditFlow as boolean | undefined,
          openExpRating: booking.open_rate_exp,
          needPayMore,
        },
        notification: fields,
      }),
    },
    general: {
      product: options.product,
      tabSelected: options.tabSelected,
      addLocationData: options.data,
      navigateFrom: options.navigateFrom,
      itemAtIndex: options.itemAtIndex,
      stack,
      wentFrom,
      notification: isForMyBookings ? fields : undefined,
    },
  };
};

type NavigationProps = { launchProps: LaunchProps; onGood: () => void };

/** The root navigator: one route for each feature module, and a few shared screens. */
export const Navigation = ({ launchProps, onGood }: NavigationProps) => {
  const launch = readLaunch(launchProps);
  const initialRoute = firstRoute(launch);
  const params = initialParams(launch);
  const isMeasured = useRef(false);

  // At every drawing: the host may have new launch values, or another customer.
  useEffect(() => {
    applyLaunch(launch);
    requestUser();
  });

  useEffect(() => {
    console.log(`======== PUSHED FROM NATIVE: ${initialRoute} =======`);
    loadServiceType();
    loadSettings(launch);
    return () => console.log(`======== REMOVED FROM NATIVE: ${initialRoute} =======`);
  }, []);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isMeasured.current) return;
    isMeasured.current = true;
    getStore().dispatch(setDeviceHeight(nativeEvent.layout.height));
  };

  return (
    <ThemeProvider theme={razTheme}>
      <GestureHandlerRootView style={styles.full}>
        <View style={styles.container} onLayout={measure}>
          <SafeAreaProvider initialMetrics={startMetrics()}>
            <NavigationContainer
              ref={navigationRef}
              onReady={onGood}
              onStateChange={(state) =>
                // Names only: parameters may hold tokens.
                console.log('onStateChange', state?.routes.map(({ name }) => name).join(' > '))
              }
            >
              <Stack.Navigator initialRouteName={initialRoute} screenOptions={SCREEN_OPTIONS}>
                <Stack.Screen
                  name="user_profile_module"
                  getComponent={() => modules.user.Component}
                  initialParams={params.profile}
                />
                <Stack.Screen name="portal_module" getComponent={() => modules.portal.Component} />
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
                <Stack.Screen name="creation_stack" getComponent={() => modules.vehicle.Creation} />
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
                />
                <Stack.Screen
                  name="wallet"
                  getComponent={() => modules.general.WalletNavigationStack}
                />
                <Stack.Screen
                  name="notification_center"
                  getComponent={() => modules.general.NoticationCenter}
                />
              </Stack.Navigator>
              <AppController />
              <EventHandler />
            </NavigationContainer>
            <ModalCustomize />
            <modules.vehicle.CreationNetworkErrorModal />
          </SafeAreaProvider>
        </View>
      </GestureHandlerRootView>
    </ThemeProvider>
  );
};

const styles = StyleSheet.create({
  full: { flex: 1 },
  container: { flex: 1, backgroundColor: Colors.white },
});
