// The truck that takes the goods from the door to the loading port.
import type { MapPoint } from '@common/platform/map/types';
import { Colors } from '@common/ui/colors';
import { DIRECTION } from '@maritime/core/seaRoute';
import { useDriverDetail } from '@maritime/state/bookingDetail/hooks';
import {
  usePointsAtDepot,
  usePointsAtPickup,
  usePointsGoingToDepot,
  usePointsGoingToPickup,
} from '@maritime/state/driver/hooks';
import type { Projection } from '@maritime/ui/map/legs';
import { MarkerCustom } from '@maritime/ui/map/pins';
import type { ReactNode } from 'react';
import { DotMap } from '../markers/DotMap';
import { VehicleMarker } from '../markers/trucks';
import { useDriverFirebase, useMovingTime } from './driverHooks';
import { Legs } from './Legs';
import type { OverlayProps } from './types';
import { useLabelDirection } from './useCoorDirection';

const useVehicleUri = () => useDriverDetail().vehicleServiceType?.topViewIconUrl ?? '';

type LoadingPortProps = { mapRef?: Projection; position?: MapPoint; name?: string | null };

/**
 * The direction hook is called right in the attribute; that works because it runs on every render,
 * under no condition.
 */
const LoadingPort = ({ mapRef, position, name }: LoadingPortProps) => (
  <DotMap
    type="from"
    position={position}
    label={name}
    dotColor={Colors.aquaBlue}
    direction={useLabelDirection(mapRef, position)}
  />
);

/**
 * Both driving stages fill these from their own points hook; `target` is where the leg ends.
 */
type DrivingProps = OverlayProps & {
  driverLocation?: MapPoint;
  bearing: number;
  online: boolean;
  target?: MapPoint;
  /** The target's marker. */
  children: ReactNode;
};

/**
 * All hooks run before the early return, so listening starts even while there is no position to
 * draw yet.
 */
const Driving = (props: DrivingProps) => {
  // What is left in `map` is `mapRef` and `ref`, which go on to Legs unchanged.
  const { driverLocation, bearing, online, target, children, ...map } = props;
  const vehicleUri = useVehicleUri();
  useDriverFirebase(useDriverDetail().driver.id);
  const estimate = useMovingTime(driverLocation, target, online);
  if (!driverLocation || !target) return null;
  // The marker and the leg get the two coordinates and nothing else the location may carry.
  const from = { latitude: driverLocation.latitude, longitude: driverLocation.longitude };
  return (
    <>
      <VehicleMarker
        position={from}
        estimateArriveTime={estimate}
        vehicleUri={vehicleUri}
        bearing={bearing}
        online={online}
      />
      {children}
      <Legs {...map} legs={[{ name: 'driver', from, to: target, direction: DIRECTION.UP }]} />
    </>
  );
};

export const GoingToPickup = (props: OverlayProps) => {
  // The pickup point is taken out to become the target; the rest hands Driving the position,
  // bearing and online state.
  const { frLandPoint, ...driver } = usePointsGoingToPickup();
  return (
    <Driving {...props} {...driver} target={frLandPoint}>
      <MarkerCustom type="from" position={frLandPoint} />
    </Driving>
  );
};

/**
 * A truck that has arrived needs no listener, estimate or leg, so it is drawn without Driving. A
 * missing pickup point hides everything, while a missing driver position is passed on to the
 * marker.
 */
export const AtPickup = () => {
  const { driverLocation, frLandPoint } = usePointsAtPickup();
  const vehicleUri = useVehicleUri();
  if (!frLandPoint) return null;
  return (
    <>
      <VehicleMarker position={driverLocation} vehicleUri={vehicleUri} />
      <MarkerCustom type="from" position={frLandPoint} />
    </>
  );
};

/**
 * Same course as the way to the pickup, with the port as target. Its marker carries a label, hence
 * the `mapRef` that decides the label's side.
 */
export const GoingToDepot = (props: OverlayProps) => {
  const { frPortPoint, portName, ...driver } = usePointsGoingToDepot();
  return (
    <Driving {...props} {...driver} target={frPortPoint}>
      <LoadingPort mapRef={props.mapRef} position={frPortPoint} name={portName} />
    </Driving>
  );
};

/**
 * No leg is drawn here, so `mapRef` is taken for the port's label and `ref` has no use.
 */
export const AtDepot = ({ mapRef }: Pick<OverlayProps, 'mapRef'>) => {
  const { driverLocation, frPortPoint, portName } = usePointsAtDepot();
  const vehicleUri = useVehicleUri();
  if (!frPortPoint) return null;
  return (
    <>
      <VehicleMarker position={driverLocation} vehicleUri={vehicleUri} />
      <LoadingPort mapRef={mapRef} position={frPortPoint} name={portName} />
    </>
  );
};
