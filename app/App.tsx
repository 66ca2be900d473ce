/*
 * Mounts the React Native tree for the host, or just a network inspector when the launch values
 * ask for one. On mount an effect reads those values, dispatches the header and applies the
 * launch, and only then may the navigator mount. A loading view is drawn with it until the
 * navigator reports that it is good, or its boundary catches an error, so a failed start does not
 * stay behind the loader. The texts are imported first, for their side effect, so they run before
 * the modules imported below.
 */
import './texts';
import { ModalTurns } from '@common/platform/NativeModal';
import { NetworkInspector } from '@common/platform/networkInspector';
import { Redrawn } from '@common/platform/redraw';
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
import { applyLaunch, installHeader } from './launch';
import { asksForInspector, type LaunchProps, readLaunch } from './launchProps';
import { Navigation } from './Navigation';
import { persistor, rootStore } from './store';

LogBox.ignoreAllLogs();

/** Applies what has to stand before the first screen, once. */
export const useInitApp = (props: LaunchProps) => {
  // True means still loading. It turns false through onGood or the error boundary, and nothing
  // here sets it back to true.
  const [navigateNotReady, setReady] = useState(true);
  const [initApp, setInitApp] = useState(false);

  // The empty dependency list ties this to the mount: launch values that change later are not
  // applied again here.
  useEffect(() => {
    const launch = readLaunch(props);
    // For the inspector initApp stays false, and nothing is dispatched to the store.
    if (asksForInspector(launch)) return;

    rootStore.dispatch(installHeader(launch));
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
  // Stands after the hook, because hooks must run in the same order on every render. This branch
  // mounts no store Provider.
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
