import { Marker } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { NormalText } from '@common/ui/Text';
import { useBriefViewChanges } from '@vehicle/features/routeMap/useBriefViewChanges';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { ImageBackground, StyleSheet } from 'react-native';

type TooltipProps = { coordinate: MapPoint };

/** Says at the last stop that the driver goes back to the pickup. */
export const ReturnDiscountDesMarker = ({ coordinate }: TooltipProps) => (
  <Tooltip key={`${coordinate.latitude}-${coordinate.longitude}`} coordinate={coordinate} />
);

/** Beyond the lower right corner: the tooltip stands above the stop and to its left. */
const ANCHOR = { x: 1.18, y: 1.2 };

const Tooltip = ({ coordinate }: TooltipProps) => (
  <Marker
    coordinate={coordinate}
    anchor={ANCHOR}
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
