/*
 * Lays out the body of the first step: a controller that draws nothing, an indicator, a picture
 * for when the map is off, and the map with its pickers. The map, the texture and the location
 * picker sit under one MapValueProvider, while the overlay takes its state straight from the
 * store.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Images } from '@vehicle/ui/images';
import { MAP_Z_INDEX } from '@vehicle/ui/layout';
import { MapValueProvider } from '@vehicle/ui/MapValueProvider';
import { StyleSheet, View } from 'react-native';
import { MapContainer } from '../../map/MapContainer';
import { PickOSAIndicator } from '../next/PickOSAIndicator';
import { LocationPicker } from '../panel/LocationPicker';
import { TextureComponent } from '../pickers/TextureComponent';
import { FirstStepController } from './FirstStepController';

/** The area's picture, while the map is off. */
const Overlay = () => {
  const isShowMap = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowMap);
  const address = useAppSelector(
    ({ vehicle }) => vehicle.firstStep.serviceAreaData?.booking_step_1_background_image_url,
  );
  if (isShowMap) return null;
  return (
    <View style={styles.overlay}>
      <Image
        source={address ? { uri: address } : Images.firstStepBackgroundImage}
        defaultSource={Images.firstStepBackgroundImage}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
};

export const FirstStepContainer = () => (
  <View style={styles.body}>
    <FirstStepController />
    <PickOSAIndicator />
    <Overlay />
    <MapValueProvider>
      <MapContainer />
      <TextureComponent />
      <LocationPicker />
    </MapValueProvider>
  </View>
);

/**
 * The overlay comes before the map among its siblings, so without a zIndex of its own the later
 * ones would be painted over it.
 */
const styles = StyleSheet.create({
  body: { flex: 1, zIndex: 1, backgroundColor: Colors.white },
  overlay: { ...StyleSheet.absoluteFill, zIndex: MAP_Z_INDEX.OVERLAY },
});
