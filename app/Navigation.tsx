import { Axios } from '@common/api/httpClient';
import { answer, shown } from '@common/api/read';
import { i18nInstance } from '@common/i18n/translate';
import { type RootParams, resetRoutes } from '@common/navigation/navigation';
import { IsRootCovered, useRootView } from '@common/navigation/rootViews';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { redrawViews } from '@common/platform/redraw';
import {
  closeNetWorkingPopup,
  logoutAction,
  toggleFullScreenView,
  updateAppCountryCode,
  updateAppCurrentAreaId,
} from '@common/state/actions';
import { readSettings } from '@common/state/answers';
import { globalVariableService } from '@common/state/globalVariables';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { Colors } from '@common/ui/colors';
import { guardScreen, PopupBoundary } from '@common/ui/ErrorBoundary';
import { razTheme, ThemeProvider } from '@common/ui/theme';
import { useHasBeen } from '@common/utils/useHasBeen';
import { openProfile } from '@profile/state/openProfile';
import { NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { services as servicesOfArea } from '@vehicle/core/services';
import { getAppSettings } from '@vehicle/features/createBooking/services/getAppSettings';
import { reloadServices } from '@vehicle/features/createBooking/services/loadServices';
import { setServiceList } from '@vehicle/features/createBooking/state/firstStepSlice';
import { useEffect, useRef } from 'react';
import { Dimensions, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AppController } from './AppController';
import { AppHostBridge } from './AppHostBridge';
import { EventHandler } from './events/EventHandler';
import { type Launch, type LaunchProps, readLaunch, readRecord, withBearer } from './launchProps';
import { ModalCustomize } from './modals/ModalCustomize';
import { moduleHandler } from './registry';
import { requestUser } from './session';
import { setDeviceHeight, setHeaderLanguage, setInitData } from './state/settingSlice';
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

const readApplied = () => `${i18nInstance.language} ${globalVariableService.getIsTurnOnFP()}`;

/** The language and the front-page switch, for all code that runs outside the store. */
export const applyLaunch = (launch: Launch) => {
  const before = readApplied();
  const language = launch.header?.['Accept-Language'] || 'en';
  if (firstRoute(launch) !== Modules.USER_PROFILE_MODULE) {
    globalVariableService.setIsTurnOnFP(Boolean(launch.setting.turn_on_front_page));
    globalVariableService.setAppLanguage(language.toLowerCase());
  }
  if (i18nInstance.language !== language) i18nInstance.changeLanguage(language);
  if (readApplied() !== before) redrawViews();
};

/** The server writes texts, too: those that are shown are asked for in the new language. */
const followLanguage = ({ header }: Launch) => {
  const language = header?.['Accept-Language'];
  if (!language || language === Axios.getHeader()['Accept-Language']) return;
  const { dispatch } = getStore();
  Axios.setHeader({ 'Accept-Language': language });
  dispatch(setHeaderLanguage(language));
  dispatch(getAppSettings({}));
  dispatch(reloadServices);
};

/** The launch header, but not with a token that has been given up or replaced since. */
const presentHeader = ({ header }: Launch) => {
  const { Authorization, 'Accept-Language': language } = Axios.getHeader();
  if (!header) return undefined;
  const isSameToken = withBearer(header.Authorization) === Authorization;
  return {
    ...header,
    ...(language && { 'Accept-Language': language }),
    ...(!isSameToken && { Authorization: Authorization ?? '' }),
  };
};

/** What the host answered. When nothing in it can be read, what is known has to stay. */
const readAnswer = <Answer extends object>(answer: unknown) => {
  const record = readRecord<Answer>(answer);
  return record && Object.keys(record).length > 0 ? record : undefined;
};

const readServices = answer('cached services', shown(servicesOfArea));
const latestServiceType = createLatest();
const latestSettings = createLatest();

const loadServiceType = () => {
  const { dispatch, getState } = getStore();
  const known = getState().setting.currentAreaId;
  const isCurrent = latestServiceType.begin(() => getState().setting.currentAreaId === known);
  AppHostBridge.getCachedServiceType((answer) => {
    const services = readServices(readAnswer(answer));
    // An area that was chosen meanwhile stays, too.
    if (!services || !isCurrent()) return;
    dispatch(updateAppCurrentAreaId(services.area_id));
    dispatch(updateAppCountryCode(services.country_code));
    dispatch(setServiceList(services));
  });
};

const loadSettings = (launch: Launch) => {
  const { dispatch, getState } = getStore();
  const known = getState().setting.serverConfig;
  const isCurrent = latestSettings.begin(() => getState().setting.serverConfig === known);
  AppHostBridge.getAllSettings((answer) => {
    // The server may have been quicker than the host, and its settings are newer.
    const { serverConfig } = getState().setting;
    dispatch(
      setInitData({
        serverConfig: (isCurrent() && readSettings(readAnswer(answer))) || serverConfig,
        appHeader: presentHeader(launch),
        frontPage:
          firstRoute(launch) === Modules.PORTAL_MODULE ? launch.setting.front_page : undefined,
      }),
    );
  });
};

/**
 * Nobody hears the host while no root view stands: the next one may find the data of a customer who
 * has signed out since, or in whose place another has signed in.
 */
const forgetFormerCustomer = (launch: Launch, id: unknown) => {
  const { dispatch, getState } = getStore();
  const { user } = getState();
  if (!user.id || String(user.id) === String(id)) return;
  dispatch(logoutAction());
  // A forgotten password's token and old password came with this launch, and hold.
  if (firstRoute(launch) === Modules.USER_PROFILE_MODULE) {
    dispatch(openProfile(launch.navigationConfig.options));
  } else {
    // What the first screen has begun with is gone.
    resetRoutes({ name: firstRoute(launch) });
  }
};

/** What the launch values ask of the routes that the host can open directly. */
const initialParams = ({ navigationConfig, booking, notification }: Launch) => {
  const { stackName, wentFrom, needPayMore } = navigationConfig;
  const stack = navigationConfig.stack ?? undefined;
  const options = navigationConfig.options ?? {};
  const fields = readRecord(notification.object);
  const isForMyBookings =
    readRecord<{ stack?: string }>(notification.navigationConfig)?.stack ===
    MY_BOOKING_STACK.MY_BOOKINGS_SCREEN;

  return {
    profile: { stack: stackName || stack, options: navigationConfig.options ?? undefined },
    vehicle: {
      stack,
      ...(booking.booking_id && {
        booking: {
          bookingId: booking.booking_id,
          isInbound: booking.is_inbound ?? undefined,
          isEditFlow: options.isEditFlow as boolean | undefined,
          openExpRating: booking.open_rate_exp ?? undefined,
          needPayMore: needPayMore ?? false,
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
    } as RootParams['general_module'],
  };
};

/** What lies over every screen. */
const Modals = () => {
  const dispatch = useAppDispatch();
  const modal = useAppSelector(({ setting }) => setting.fullScreenLayout);
  const lostNetwork = useAppSelector(({ vehicle }) => vehicle.app.networkErrorModalProps);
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

type NavigationProps = { launchProps: LaunchProps; onGood: () => void };

/** The root navigator: one route for each feature module, and a few shared screens. */
export const Navigation = ({ launchProps, onGood }: NavigationProps) => {
  const launch = readLaunch(launchProps);
  const initialRoute = firstRoute(launch);
  const params = initialParams(launch);
  const isMeasured = useRef(false);
  const hasHostAnswered = useRef(false);
  const { attach, isCovered } = useRootView();

  // At every drawing of the root view: the host may have new launch values, or another customer.
  useEffect(() => {
    applyLaunch(launch);
    followLanguage(launch);
    requestUser((id) => {
      if (!hasHostAnswered.current) forgetFormerCustomer(launch, id);
      hasHostAnswered.current = true;
    });
  }, [launchProps, onGood]);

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
              ref={attach}
              onReady={onGood}
              onStateChange={(state) =>
                // Names only: parameters may hold tokens.
                console.log('onStateChange', state?.routes.map(({ name }) => name).join(' > '))
              }
            >
              <IsRootCovered value={isCovered}>
                <Stack.Navigator
                  initialRouteName={initialRoute}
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
              </IsRootCovered>
              <AppController />
              <EventHandler />
            </NavigationContainer>
            {!isCovered && <Modals />}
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
