/*
 * Draws the whole journey from pickup to destination: markers, the vessel and up to three legs.
 * The booked points are compared with one another to decide which legs make sense, and that one
 * decision also governs the dots at the two ports. The two exported variants differ in the vessel
 * and the pickup colour they pass in.
 */
import { Colors } from '@common/ui/colors';
import { usePointsBooked } from '@maritime/state/driver/hooks';
import { type LegName, legsOf } from '@maritime/ui/map/legs';
import { MarkerCustom } from '@maritime/ui/map/pins';
import isEqual from 'lodash/isEqual';
import { DotMap } from '../markers/DotMap';
import { MarkerFromCustom } from '../markers/MarkerFromCustom';
import { VesselMarker } from '../markers/VesselMarker';
import { Legs } from './Legs';
import type { OverlayProps } from './types';
import { useLabelDirection } from './useCoorDirection';

type SeaRouteProps = OverlayProps & {
  hideVessel?: boolean;
  showGoodsIconAtFrom?: boolean;
  showGoodsIconAtDes?: boolean;
  showGoodsAtVessel?: boolean;
  seaPolylineColor?: string;
  desPolylineColor?: string;
};

/**
 * `look` gathers the colours and switches; `mapRef` and `ref` are kept apart for the labels and
 * Legs.
 */
const WholeRoute = ({ mapRef, ref, ...look }: SeaRouteProps & { pickupColor?: string }) => {
  const points = usePointsBooked();
  const { frLandPoint, frPortPoint, desLandPoint, desPortPoint } = points;
  // Both directions are asked for even if no dot is drawn, because hooks can't depend on the
  // comparisons below.
  const fromDirection = useLabelDirection(mapRef, frPortPoint);
  const desDirection = useLabelDirection(mapRef, desPortPoint);

  // Compared by value, and two missing points count as equal.
  const isSamePickup = isEqual(frLandPoint, frPortPoint);
  const isSameDestination = isEqual(desLandPoint, desPortPoint);
  const isSameRoute = isEqual(frLandPoint, desLandPoint) && isEqual(frPortPoint, desPortPoint);
  const hasBothPickups = Boolean(frLandPoint && frPortPoint);
  const hasBothDestinations = Boolean(desLandPoint && desPortPoint);

  // A falsy entry drops the leg, an object sets its colour. With a port P but no pickup address,
  // `hasBothPickups` is false: no pickup leg or dot is drawn, and the first marker stands at P
  // with the port's name.
  const drawn: Partial<Record<LegName, { color?: string } | false>> = {
    pickup: hasBothPickups && !isSamePickup && { color: look.pickupColor },
    sea: !isSameRoute && { color: look.seaPolylineColor },
    destination: hasBothDestinations &&
      !isSameRoute &&
      !isSameDestination && { color: look.desPolylineColor },
  };
  // Filters and recolours in one pass: an empty array removes the leg, and the entry's colour is
  // spread last so that it wins.
  const legs = legsOf(points, true).flatMap((leg) =>
    drawn[leg.name] ? { ...leg, ...drawn[leg.name] } : [],
  );

  return (
    <>
      <MarkerFromCustom
        type="from"
        position={frLandPoint ?? frPortPoint}
        color={look.pickupColor}
        label={hasBothPickups ? undefined : points.pickupPortName}
        showSubLableIcon={look.showGoodsIconAtFrom}
      />
      {drawn.pickup && (
        <DotMap
          type="from"
          position={frPortPoint}
          dotColor={Colors.aquaBlue}
          label={points.pickupPortName}
          direction={fromDirection}
          showSubLableIcon={look.showGoodsIconAtFrom}
        />
      )}
      {drawn.destination && (
        <DotMap
          type="to"
          position={desPortPoint}
          dotColor={Colors.sunflowerYellow}
          label={points.desPortName}
          direction={desDirection}
          showSubLableIcon={look.showGoodsIconAtDes}
        />
      )}
      {!isSamePickup && hasBothDestinations && (
        <MarkerCustom type="to" position={desLandPoint} color={look.desPolylineColor} />
      )}
      {!look.hideVessel && frPortPoint && desPortPoint && (
        <VesselMarker
          from={frPortPoint}
          to={desPortPoint}
          showGoodsAtVessel={look.showGoodsAtVessel}
        />
      )}
      <Legs mapRef={mapRef} ref={ref} legs={legs} />
    </>
  );
};

/** The route as it is planned. */
export const Booked = (props: OverlayProps) => <WholeRoute {...props} hideVessel />;

/** The route once the goods have reached the loading port. */
export const SeaRoute = (props: SeaRouteProps) => (
  <WholeRoute {...props} pickupColor={Colors.emeraldGreen} />
);
