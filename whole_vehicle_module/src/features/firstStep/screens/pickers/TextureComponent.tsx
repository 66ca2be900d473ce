/*
 * Lays the booking pickers over the map: an edit label, a card with the services and their
 * vehicles, and the time types in a layer of their own. No props are passed down. The parts read
 * the store for what to show, and the animated values from useMapValues for where to stand.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { shadowStyle } from '@common/ui/sizes';
import { EditModeLabelForFirstStep } from '@vehicle/ui/EditModeLabel';
import { MAP_Z_INDEX, SERVICE_LAYOUT } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { ServiceTypes } from './ServiceTypes';
import { TimeTypes } from './TimeTypes';
import { VehicleTypes } from './VehicleTypes';

const { CONTAINER_PADDING, CONTAINER_BORDER_RADIUS } = SERVICE_LAYOUT;

const PickerCard = () => {
  const { translateValue, editLabelHeightValue } = useMapValues();
  // A label 20 high puts the card 20 lower, so the two don't overlap. The card leaves upwards
  // faster than translateValue grows: at 100 it has moved 150.
  const place = useAnimatedStyle(() => ({
    top: CONTAINER_PADDING + editLabelHeightValue.get(),
    transform: [{ translateY: -1.5 * translateValue.get() }],
  }));
  // The shadow stands inside: on Android it would lift the card over the layer of time types.
  return (
    <Animated.View style={[styles.card, place]}>
      <View style={styles.shadow}>
        <View style={styles.content}>
          <ServiceTypes />
          <VehicleTypes />
        </View>
      </View>
    </Animated.View>
  );
};

/** What is booked, and when: the pickers over the map. None where the pickup can't be served. */
export const TextureComponent = () => {
  // All three parts unmount together, so the time options are closed again when the pickers come
  // back.
  const isUnserved = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowPickupOSA);
  if (isUnserved) return null;
  return (
    <>
      <EditModeLabelForFirstStep />
      <PickerCard />
      <TimeTypes />
    </>
  );
};

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: CONTAINER_PADDING,
    right: CONTAINER_PADDING,
    zIndex: MAP_Z_INDEX.VEHICLE_TYPE,
  },
  shadow: {
    borderRadius: CONTAINER_BORDER_RADIUS,
    backgroundColor: Colors.white,
    ...shadowStyle.ELEVATION_6,
  },
  content: { borderRadius: CONTAINER_BORDER_RADIUS, overflow: 'hidden' },
});
