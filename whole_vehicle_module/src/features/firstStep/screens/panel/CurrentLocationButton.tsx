/*
 * Draws a button over the map that centres it on the device's position. A press goes to the
 * permission thunk, which receives two callbacks: one that moves the camera, and one that opens
 * the pickup picker.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Toast } from '@common/ui/Toast';
import {
  getCurrentLocation,
  openPickupPicker,
  safeAnimateCamera,
  showLocationPermissionPopupThunk,
} from '@vehicle/features/createBooking/stops/location';
import { useGPSCheck } from '@vehicle/features/locationProvider/useGPSCheck';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { Image, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

type CurrentLocationButtonProps = { containerAnimatedStyle?: StyleProp<AnimatedStyle<ViewStyle>> };

/** Moves the map to where the device is. */
export const CurrentLocationButton = ({ containerAnimatedStyle }: CurrentLocationButtonProps) => {
  const dispatch = useAppDispatch();
  const { mapRef } = useMapValues();
  const { isGPSEnabled } = useGPSCheck();
  const isShowMap = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowMap);
  // Without a map there is nothing to move, and without GPS no position to move to. The check
  // stands below the hooks, which have to run on every render.
  if (!isShowMap || !isGPSEnabled) return null;

  const onSuccessByPopup = () => dispatch(openPickupPicker(true));
  // The position is asked for anew on each press. When none is found, the camera stays where it is
  // and a toast tells the customer why nothing moved.
  const centre = async () => {
    const center = await getCurrentLocation();
    if (center) await safeAnimateCamera(mapRef, { center });
    else Toast.show(translate('canNotDetectLocation'));
  };
  return (
    <Animated.View style={containerAnimatedStyle}>
      <TouchableOpacity
        onPress={() => void dispatch(showLocationPermissionPopupThunk(centre, onSuccessByPopup))}
        accessibilityRole="button"
        accessibilityLabel={translate('textCurrentLocation')}
        testID="img_current_location"
      >
        <Image source={Images.currentLocationIcon} style={styles.icon} />
      </TouchableOpacity>
    </Animated.View>
  );
};

const styles = StyleSheet.create({ icon: { width: 32, height: 32 } });
