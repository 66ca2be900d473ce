import './texts';
import { Axios } from '@common/api/httpClient';
import { ModalTurns } from '@common/platform/NativeModal';
import { NetworkInspector } from '@common/platform/networkInspector';
import { Redrawn } from '@common/platform/redraw';
import { readHeader } from '@common/state/answers';
import type { AppHeader } from '@common/state/types';
import { AppLoading } from '@common/ui/AppLoading';
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { ScreenBoundary } from '@common/ui/ErrorBoundary';
import { SafeAreaView } from '@common/ui/SafeAreaView';
import { ToastHost } from '@common/ui/Toast';
import { useEffect, useState } from 'react';
import { LogBox, StyleSheet, View } from 'react-native';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { AppHostBridge } from './AppHostBridge';
import { FirebaseHelper } from './FirebaseHelper';
import {
  asksForInspector,
  type LaunchProps,
  readLaunch,
  readRecord,
  withBearer,
} from './launchProps';
import { applyLaunch, Navigation } from './Navigation';
import { setHeaderLanguage } from './state/settingSlice';
import { persistor, rootStore } from './store';

LogBox.ignoreAllLogs();

const installHeader = ({ Authorization, ...others }: AppHeader = {}) => {
  Axios.setHeader(others);
  // Or the first screen would choose its content in the language that stands for none.
  const language = others['Accept-Language'];
  if (language) rootStore.dispatch(setHeaderLanguage(language));
  Axios.setAuthorizationHeader(withBearer(Authorization));
};

const requestHeader = () => {
  const isCurrent = Axios.awaitToken();
  AppHostBridge.generateHeaderForApi((answer) => {
    const { Authorization, ...others } = readHeader(readRecord(answer)) ?? {};
    Axios.setHeader(others);
    // The customer may have signed out, or another one in, while the host was asked.
    if (Authorization && isCurrent()) Axios.setAuthorizationHeader(withBearer(Authorization));
  });
};

/** Gives the HTTP client its headers, once, before the first screen can ask for anything. */
export const useInitApp = (props: LaunchProps) => {
  const [navigateNotReady, setReady] = useState(true);
  const [initApp, setInitApp] = useState(false);

  useEffect(() => {
    const launch = readLaunch(props);
    if (asksForInspector(launch)) return;

    installHeader(launch.header);
    if (!launch.header) requestHeader();
    // Texts are looked up while drawing: the language has to stand before the first screen.
    applyLaunch(launch);
    setInitApp(true);
  }, []);

  return { navigateNotReady, setReady, initApp };
};

const Networking = () => (
  <SafeAreaProvider>
    <SafeAreaView style={styles.full}>
      <Button
        btnType="primary"
        title="Close"
        onPress={AppHostBridge.exitRN}
        containerStyle={styles.close}
      />
      <NetworkInspector />
    </SafeAreaView>
  </SafeAreaProvider>
);

/** What the host mounts, with its launch values. */
export const App = (props: LaunchProps) => {
  // The navigator draws again whenever this view does, and asks the host who is signed in.
  'use no memo';
  const { navigateNotReady, setReady, initApp } = useInitApp(props);
  if (asksForInspector(readLaunch(props))) return <Networking />;

  return (
    <Provider store={rootStore}>
      <PersistGate persistor={persistor}>
        <KeyboardProvider>
          <View style={styles.full}>
            {navigateNotReady && <AppLoading />}
            {initApp && (
              <>
                <Redrawn>
                  <ModalTurns>
                    <ScreenBoundary onError={() => setReady(false)}>
                      <Navigation launchProps={props} onGood={() => setReady(false)} />
                    </ScreenBoundary>
                  </ModalTurns>
                </Redrawn>
                <FirebaseHelper />
              </>
            )}
            <ToastHost />
          </View>
        </KeyboardProvider>
      </PersistGate>
    </Provider>
  );
};

const styles = StyleSheet.create({
  full: { flex: 1, backgroundColor: Colors.white },
  close: { padding: 12 },
});
