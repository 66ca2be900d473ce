/*
 * Draws the way from the destination port to the delivery address: the port with its name, the
 * vendor's truck at the middle of the curve, the final pin and the line between them. The port
 * waits until a label direction is known, while the rest is drawn without it.
 */
import { Colors } from '@common/ui/colors';
import { DIRECTION, drawPolyLine, SHOWROUTE_SECTION } from '@maritime/core/seaRoute';
import { usePointsAtGoingToDes } from '@maritime/state/driver/hooks';
import { useVeskSettings } from '@maritime/state/serverConfig/hooks';
import { legsOf } from '@maritime/ui/map/legs';
import { MarkerCustom } from '@maritime/ui/map/pins';
import { DotMap } from '../markers/DotMap';
import { InlandMarker } from '../markers/trucks';
import { Legs } from './Legs';
import type { OverlayProps } from './types';
import { useLabelDirection } from './useCoorDirection';

/** The last leg. Its truck is not tracked, and stands halfway. */
export const GoingToDestination = (props: OverlayProps) => {
  const { desPortPoint, desLandPoint, portName } = usePointsAtGoingToDes();
  const vendorIcon = useVeskSettings().icon_trucking_vendor;
  const direction = useLabelDirection(props.mapRef, desPortPoint);
  // The middle of the path's points. If the path has no such point, nothing is drawn.
  const middle = drawPolyLine([desPortPoint, desLandPoint], DIRECTION.UP)[SHOWROUTE_SECTION / 2];
  if (!middle || !desLandPoint) return null;

  // Longitude goes first, which gives an angle clockwise from north: due east is atan2(1, 0), or
  // 90°, and due west is -90°.
  const heading = Math.atan2(
    desLandPoint.longitude - middle.longitude,
    desLandPoint.latitude - middle.latitude,
  );
  return (
    <>
      {direction && (
        <DotMap
          type="to"
          position={desPortPoint}
          dotColor={Colors.sunflowerYellow}
          label={portName}
          direction={direction}
        />
      )}
      <InlandMarker
        position={middle}
        vehicleUri={typeof vendorIcon === 'string' ? vendorIcon : undefined}
        angle={(heading * 180) / Math.PI}
      />
      <MarkerCustom type="to" position={desLandPoint} />
      <Legs {...props} legs={legsOf({ desPortPoint, desLandPoint }, false)} />
    </>
  );
};
