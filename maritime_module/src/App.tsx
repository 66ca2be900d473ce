import { CommonMoengage } from '@common/analytics/moengage';
import { readPosition } from '@common/host/answers';
import type { MaritimeModuleParams } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideLoading, openLoading } from './core/fullScreen';
import { MaritimeHostBridge } from './core/MaritimeHostBridge';
import type { MaritimeLaunchProps, NavigationConfig } from './core/navigation';
import { convertJSON } from './core/utils';
import { Navigation } from './Navigation';
import { LayerFullScreen } from './screens/Popups/LayerFullScreen';
import { resetLayer } from './state/app/appSlice';
import { setDefaultLocation } from './state/location/locationSlice';

/** Step one's map starts where the device is. */
const locateDevice: AppThunk = (dispatch) =>
  MaritimeHostBridge.getCurrentLocation((answer) => {
    const { latitude, longitude } = readPosition(answer) ?? {};
    dispatch(
      setDefaultLocation({ latitude: latitude ?? undefined, longitude: longitude ?? undefined }),
    );
    CommonMoengage.trackSetLocation({
      source: 'Default location',
      latLng: { latitude: latitude || 0, longitude: longitude || 0 },
      position: 0,
      product: 'LCL',
      isOSA: false,
    });
  });

type LaunchValues = Partial<Record<keyof MaritimeLaunchProps, unknown>>;
type AppProps = LaunchValues & { route?: { params?: MaritimeModuleParams } };

/**
 * The host's launch values last as long as its view, and may tell of the push that opened it. That is
 * nothing to a customer who comes from another module since.
 */
const overLaunch = (launch: LaunchValues, params: MaritimeModuleParams = {}) => {
  const { navigationConfig, booking, notification, ...lasting } = launch;
  const isFromModule =
    params.stack || convertJSON<NavigationConfig>(params.navigationConfig)?.navigationFromModule;
  return { ...(isFromModule ? lasting : launch), ...params } as MaritimeLaunchProps;
};

/** Sea freight: the host's launch values, with the route's params over them, say what opens. */
export const App = ({ route, ...launch }: AppProps) => {
  const dispatch = useAppDispatch();
  const nativeData = overLaunch(launch, route?.params);

  useEffect(() => {
    dispatch(openLoading());
    dispatch(locateDevice);
    // A popup that a push has swept away must not greet the next booking.
    return () => void dispatch(resetLayer());
  }, [dispatch]);

  return (
    <View style={styles.full}>
      <LayerFullScreen>
        <Navigation nativeData={nativeData} onSetupCompleted={() => dispatch(hideLoading())} />
      </LayerFullScreen>
    </View>
  );
};

const styles = StyleSheet.create({ full: { flex: 1 } });
