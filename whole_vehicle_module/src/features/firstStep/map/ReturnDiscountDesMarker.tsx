import { Marker } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { NormalText } from '@common/ui/Text';
import { useBriefViewChanges } from '@vehicle/features/routeMap/useBriefViewChanges';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { ImageBackground, StyleSheet } from 'react-native';

type TooltipProps = {
  coordinate: MapPoint;
  /** Stands to the right of a stop that has no room to its left. */
  isMirrored?: boolean;
};

/** Says at the last stop that the driver goes back to the pickup. */
export const ReturnDiscountDesMarker = (props: TooltipProps) => {
  const { latitude, longitude } = props.coordinate;
  return <Tooltip key={`${latitude}-${longitude}-${props.isMirrored}`} {...props} />;
};

/** Beyond the lower corner: the tooltip stands above the stop and beside it. */
const LEFT = { x: 1.18, y: 1.2 };
const RIGHT = { x: -0.18, y: 1.2 };

const Tooltip = ({ coordinate, isMirrored = false }: TooltipProps) => (
  <Marker
    coordinate={coordinate}
    anchor={isMirrored ? RIGHT : LEFT}
    zIndex={100}
    tracksViewChanges={useBriefViewChanges()}
  >
    <ImageBackground
      source={Images.yellowTooltipImage}
      resizeMode="stretch"
      style={isMirrored ? styles.right : styles.left}
      imageStyle={[styles.picture, isMirrored && styles.mirrored]}
    >
      <NormalText size={13} medium style={styles.text}>
        {translate('textDriverReturnToPickup')}
      </NormalText>
    </ImageBackground>
  </Marker>
);

const styles = StyleSheet.create({
  left: { padding: 8, paddingRight: 14 },
  right: { padding: 8, paddingLeft: 14 },
  picture: { width: '100%', height: '100%' },
  mirrored: { transform: [{ scaleX: -1 }] },
  text: { textAlign: 'center' },
});
