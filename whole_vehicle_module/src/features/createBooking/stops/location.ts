import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { checkPermission, requestPermission } from '@common/platform/permissions';
import { readPosition } from '@common/platform/position';
import { setDidShowLocationPermissionPopup } from '@common/state/actions';
import type { AppDispatch, AppThunk } from '@common/state/types';
import {
  PERMISSION_REQUEST_ACTIONS,
  type PermissionPopupResult,
} from '@common/utils/notificationPermission';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { setVisibleLocationCustomPopup } from '@vehicle/core/appSlice';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { pointOf } from './stops';

export const checkLocationPermission = async () => {
  const status = await checkPermission('location');
  if (status === 'granted') return PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO;
  return status === 'denied'
    ? PERMISSION_REQUEST_ACTIONS.DENIED
    : PERMISSION_REQUEST_ACTIONS.SHOW_CUSTOM_TOOLTIP;
};

/** Shows the system's prompt, where it still can be shown. */
export const showLocationPermissionPopup = async (
  dispatch: AppDispatch,
): Promise<PermissionPopupResult> => {
  const action = await checkLocationPermission();
  if (action !== PERMISSION_REQUEST_ACTIONS.DENIED) {
    const isGranted = action === PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO;
    return { isGranted, isPopupShown: false, isBlocked: !isGranted };
  }
  const answer = await requestPermission('location');
  // iOS asks once: there a refusal is an answer, not yet a reason to explain.
  const isBlocked = !isIOS && (answer === 'blocked' || answer === 'unavailable');
  if (!isBlocked) dispatch(setDidShowLocationPermissionPopup(true));
  return { isGranted: answer === 'granted', isPopupShown: true, isBlocked };
};

const CUSTOM_POPUP_IS_NEXT = 'SHOULD_SHOW_LOCATION_CUSTOM_TOOLTIP';

/** On Android the first refusal is left at that; from the next start on our own popup explains. */
export const setShouldShowLocationPermissionCustomPopup = (isNext: boolean) =>
  AsyncStorage.setItem(CUSTOM_POPUP_IS_NEXT, isNext ? 'true' : '').catch(() => {});

const shouldExplain = async () => {
  if (isIOS || (await AsyncStorage.getItem(CUSTOM_POPUP_IS_NEXT).catch(() => ''))) return true;
  await setShouldShowLocationPermissionCustomPopup(true);
  return false;
};

export const openPickupPicker =
  (isFetchCurrentLocation: boolean): AppThunk =>
  (_, getState) => {
    const location = getState().vehicle.firstStep.pickupLocation;
    openRoute(Modules.LOCATION_PROVIDER, {
      from: 'FTL_FIRST_STEP',
      locationKey: location.key,
      location,
      locationIndex: -1,
      isFetchCurrentLocation,
    });
  };

/**
 * Asks for the permission once in a run, then goes on with `onDone`. `onAnswered` follows on the
 * system's prompt; without it the pickup's address picker opens.
 */
export const showLocationPermissionPopupThunk =
  (onDone: () => void, onAnswered?: () => void, skipWhenBlocked = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().setting.didShowLocationPermissionPopup) return onDone();
    const { isGranted, isPopupShown, isBlocked } = await showLocationPermissionPopup(dispatch);
    if (isGranted && !isPopupShown) return onDone();
    if (!isBlocked) return onAnswered ? onAnswered() : dispatch(openPickupPicker(isGranted));
    if (skipWhenBlocked) return onDone();
    dispatch(setDidShowLocationPermissionPopup(true));
    if (await shouldExplain()) dispatch(setVisibleLocationCustomPopup(true));
  };

/** Where the device is, if it may be known. Never opens a prompt. */
export const getCurrentLocation = async (): Promise<MapPoint | undefined> => {
  try {
    const action = await checkLocationPermission();
    if (action !== PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO) return;
    if (!isIOS) {
      return await new Promise((resolve) =>
        VehicleNativeFunction.getAndroidCurrentLocation(resolve),
      );
    }
    return pointOf(await readPosition());
  } catch {
    return undefined;
  }
};

export const ASIA_CENTER: MapPoint = { latitude: 12.256559, longitude: 115.234049 };
export const FALLBACK_ZOOM = 2;

/** The centre of a map that has nothing else to show; the text is "latitude,longitude". */
export const getDefaultCenterLocation = (text?: string | null) => {
  const [latitude = Number.NaN, longitude = Number.NaN] = (text ?? '')
    .split(',')
    .map((part) => Number.parseFloat(part));
  const isFallback = Number.isNaN(latitude) || Number.isNaN(longitude);
  return isFallback ? { ...ASIA_CENTER, isFallback } : { latitude, longitude, isFallback };
};

type AnimatedMap<Camera, Options> = {
  getCamera: () => Promise<Camera>;
  setCamera: (camera: Camera) => void;
  animateCamera: (camera: Partial<Camera>, options?: Options) => void;
};

/** Ends a movement that is going on, then moves the camera. */
export const safeAnimateCamera = async <Camera, Options>(
  map: { current: AnimatedMap<Camera, Options> | null },
  camera: Partial<Camera>,
  options?: Options,
) => {
  try {
    const now = await map.current?.getCamera();
    if (now) map.current?.setCamera(now);
    if (now) map.current?.animateCamera(camera, options);
  } catch {
    // The map was closed meanwhile.
  }
};
