/*
 * Stacks the whole first step inside the gesture root: a spacer for the status bar, the header, a
 * web view, the step's body, a loading veil and the popups. Whether the web view shows is local
 * state here, because the header changes it and the web view reads it. The veil and the popups are
 * mounted all the time and are not passed any booking data.
 */
import { Modules } from '@common/navigation/routes';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { BottomErrorModal } from '@vehicle/features/locationProvider/popups/BottomErrorModal';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FirstStepIsComingService } from '../next/FirstStepIsComingService';
import { FirstStepOptionsModal } from '../next/FirstStepOptionsModal';
import { FullDayConfirmPopup } from '../next/FullDayConfirmPopup';
import { FirstStepHeader } from '../strips/FirstStepHeader';
import { FirstStepWebView } from '../strips/FirstStepWebView';
import { FirstStepContainer } from './FirstStepContainer';

const Loading = () => {
  // Either flag is enough to keep the veil up, so it goes only when both are off.
  const isLoading = useAppSelector(
    ({ vehicle: { firstStep } }) => firstStep.isShowScreenLoading || firstStep.loadingAfterLogin,
  );
  if (!isLoading) return null;
  return (
    <View style={styles.loading} testID="first_step_loading">
      <ActivityIndicator size="large" color={Colors.white} />
    </View>
  );
};

export const FirstStepScreen = () => {
  const [showWebView, setShowWebView] = useState(false);
  const { top } = useSafeAreaInsets();
  return (
    <GestureHandlerRootView style={styles.screen}>
      <View style={[styles.inset, { height: top }]} />
      <FirstStepHeader showWebView={showWebView} setShowWebView={setShowWebView} />
      <FirstStepWebView isShow={showWebView} />
      <FirstStepContainer />
      <Loading />
      <BottomErrorModal screen={Modules.CREATION_STACK} isLocationProvider={false} />
      <FirstStepOptionsModal />
      <FullDayConfirmPopup />
      <FirstStepIsComingService />
    </GestureHandlerRootView>
  );
};

/**
 * The veil's 999 has to stay above the inset's 99, or the strip at the top would remain undimmed
 * while loading.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  inset: { zIndex: 99, backgroundColor: Colors.white },
  loading: {
    ...StyleSheet.absoluteFill,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.33)',
  },
});
