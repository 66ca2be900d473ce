import { Marker } from '@common/platform/map/MapView';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { ImageBackground, StyleSheet } from 'react-native';
import type { MapPoint } from '../types';
import { useBriefViewChanges } from './useBriefViewChanges';

/** Says at the last stop that the driver goes back to the pickup. */
export const ReturnDiscountDesMarker = ({ coordinate }: { coordinate: MapPoint }) => (
  <Tooltip key={`${coordinate.latitude}-${coordinate.longitude}`} coordinate={coordinate} />
);

/** Beyond the bottom right corner: the tooltip stands above the stop, to its left. */
const BESIDE = { x: 1.18, y: 1.2 };

const Tooltip = ({ coordinate }: { coordinate: MapPoint }) => (
  <Marker
    coordinate={coordinate}
    anchor={BESIDE}
    zIndex={100}
    tracksViewChanges={useBriefViewChanges()}
  >
    <ImageBackground
      source={Images.yellowTooltipImage}
      resizeMode="stretch"
      style={styles.tooltip}
      imageStyle={styles.picture}
    >
      <NormalText size={13} medium style={styles.text}>
        {translate('textDriverReturnToPickup')}
      </NormalText>
    </ImageBackground>
  </Marker>
);

const styles = StyleSheet.create({
  tooltip: { padding: 8, paddingRight: 14 },
  picture: { width: '100%', height: '100%' },
  text: { textAlign: 'center' },
});
