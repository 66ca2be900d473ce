// An app with the same libraries and nothing else: what `npm run bench` measures ours against.
import { loadFonts } from '@common/platform/fonts';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import * as Sentry from '@sentry/react-native';
import axios from 'axios';
import { initializeApp } from 'firebase/app';
import { getDatabase } from 'firebase/database';
import i18next from 'i18next';
import { initReactI18next, useTranslation } from 'react-i18next';
import { AppRegistry, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useSharedValue } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { Provider } from 'react-redux';
import { persistReducer, persistStore } from 'redux-persist';
import { PersistGate } from 'redux-persist/integration/react';
import createSagaMiddleware from 'redux-saga';

Sentry.init({ dsn: '' });
// The one text is given inline, so nothing has to be fetched before the screen can translate its
// key.
i18next.use(initReactI18next).init({
  // Phones don't have the plural rules that the newer forms need.
  compatibilityJSON: 'v3',
  lng: 'en',
  resources: { en: { translation: { a: 'Ready' } } },
});

/**
 * Gives the state back unchanged for every action. The default supplies the first state, which a
 * reducer may not leave undefined.
 */
const empty = (state: object = {}) => state;
const workflows = createSagaMiddleware();
const store = configureStore({
  reducer: combineReducers({
    setting: persistReducer({ key: 'blank', storage: AsyncStorage }, empty),
  }),
  // The actions of redux-persist carry functions, which the toolkit's serializable check would
  // warn about.
  middleware: (standard) => standard({ serializableCheck: false }).concat(workflows),
});
/**
 * Starts reading the stored state at once, while the module loads. PersistGate below holds back
 * the screen until that has finished, so the storage read is part of the time to the first screen.
 */
const persistor = persistStore(store);
const client = axios.create();
/**
 * The ns parameter names the database on a local emulator, whose address has no room for it in the
 * host name.
 */
const database = { projectId: 'sandbox', databaseURL: 'http://127.0.0.1:4010?ns=blank' };
/** After the start, as in our app. */
const connect = () => getDatabase(initializeApp(database));

/**
 * Uses translation, an animated style and a drawing once each, so that these libraries do real
 * work in the first render. The opacity stays at 1, and the request goes out only when the text is
 * pressed.
 */
const Screen = () => {
  const { t } = useTranslation();
  const opacity = useSharedValue(1);
  return (
    <View testID="blank" style={{ flex: 1, justifyContent: 'center', alignItems: 'center' }}>
      <Animated.View style={{ opacity }}>
        <Svg width={24} height={24}>
          <Path d="M4 12h16" stroke="black" />
        </Svg>
        <Text onPress={() => client.get('/')}>{t('a')}</Text>
      </Animated.View>
    </View>
  );
};

/**
 * Created once, outside the component: a navigator made during a render would be a new type each
 * time, and its screens would be mounted afresh.
 */
const Stack = createNativeStackNavigator();

/**
 * The store's provider is outermost and the gate comes next, so everything from the gesture root
 * inwards waits for the stored state. The database is connected five seconds after navigation is
 * ready, which keeps that work out of the start.
 */
const BlankApp = () => (
  <Provider store={store}>
    <PersistGate persistor={persistor}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <SafeAreaProvider>
          <NavigationContainer onReady={() => setTimeout(connect, 5000)}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Screen" component={Screen} />
            </Stack.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </PersistGate>
  </Provider>
);

// Called before the app is registered, so loading of the fonts is under way before the first
// render.
loadFonts();
// The name must be the one that the host asks AppRegistry to run; with another, nothing would be
// mounted.
AppRegistry.registerComponent('Freimondra', () => BlankApp);
