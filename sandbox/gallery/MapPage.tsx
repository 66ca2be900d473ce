import { Circle, MapView, Marker, Polyline } from '@common/platform/map/MapView';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { View } from 'react-native';

const P = { latitude: -6.1964, longitude: 106.8296 };
const Q = { latitude: -6.2607, longitude: 106.8137 };
export default function MapPage() {
  return (
    <View style={{ margin: -16, width: SCREEN_WIDTH, height: SCREEN_HEIGHT }}>
      <MapView
        style={{ flex: 1 }}
        initialRegion={{ ...P, latitudeDelta: 0.2, longitudeDelta: 0.2 }}
        testID="map"
      >
        <Circle center={P} radius={5000} fillColor="rgba(14, 115, 15, 0.1)" />
        <Polyline
          coordinates={[P, Q]}
          strokeColor="#0e730f"
          strokeWidth={4}
          lineCap="butt"
          lineDashPattern={[25, 25]}
        />
        <Marker coordinate={P}>
          <View style={{ width: 20, height: 20, backgroundColor: 'red' }} />
        </Marker>
      </MapView>
    </View>
  );
}
