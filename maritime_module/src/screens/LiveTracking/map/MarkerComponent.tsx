/*
 * Chooses the overlay for the booking's current stage. The header status picks the case, and the
 * active stage settles the one status that has two pictures, the depot. The map's projection and
 * the overlay's ref come from the map that draws this component and are passed on to the overlays
 * that take them.
 */
import { Colors } from '@common/ui/colors';
import { HEADER_STATUS, LIVE_TRACKING_STATUS_ID, STAGE_STATUS } from '@maritime/core/constants';
import {
  useActiveStage,
  useHeaderStatusId,
  useIsLiveTrackingV2,
} from '@maritime/state/bookingDetail/hooks';
import type { Projection } from '@maritime/ui/map/legs';
import { Fragment, type Ref } from 'react';
import { GoingToDestination } from '../overlays/GoingToDestination';
import { AtDepot, AtPickup, GoingToDepot, GoingToPickup } from '../overlays/toPort';
import type { OverlayHandle, OverlayProps } from '../overlays/types';
import { Booked, SeaRoute } from '../overlays/wholeRoute';

const TRAVELLED = Colors.emeraldGreen;

const overlayAt = (status: number | null | undefined, isUnloading: boolean, map: OverlayProps) => {
  // Shared by two cases: goods accepted, and a depot visit where unloading is over. Creating the
  // element mounts nothing until it is returned.
  const atLoadingPort = <SeaRoute {...map} hideVessel showGoodsIconAtFrom />;
  switch (status) {
    case HEADER_STATUS.ASSIGNING:
    case HEADER_STATUS.CONFIRMED:
      return <Booked {...map} />;
    case HEADER_STATUS.GOING_TO_PICKUP:
      return <GoingToPickup {...map} />;
    case HEADER_STATUS.AT_PICKUP:
      return <AtPickup />;
    case HEADER_STATUS.GOING_TO_DEPOT:
      return <GoingToDepot {...map} />;
    case HEADER_STATUS.AT_DEPOT:
      // AtDepot takes no ref, so in this case the map's handle stays empty and its request to
      // resize dashes does nothing.
      return isUnloading ? <AtDepot mapRef={map.mapRef} /> : atLoadingPort;
    case HEADER_STATUS.GOODS_ACCEPTANCE:
      return atLoadingPort;
    case HEADER_STATUS.AT_SEA:
      return <SeaRoute {...map} showGoodsAtVessel />;
    case HEADER_STATUS.AT_DESTINATION_PORT:
    case HEADER_STATUS.STRIPPING:
      return <SeaRoute {...map} hideVessel showGoodsIconAtDes seaPolylineColor={TRAVELLED} />;
    case HEADER_STATUS.GOING_TO_DESTINATION:
      return <GoingToDestination {...map} />;
    case HEADER_STATUS.COMPLETED:
      return (
        <SeaRoute {...map} hideVessel seaPolylineColor={TRAVELLED} desPolylineColor={TRAVELLED} />
      );
    // An unknown or missing status leaves the map without an overlay.
    default:
      return null;
  }
};

type MarkerComponentProps = { mapRef?: Projection; childRef: Ref<OverlayHandle> };

/** What the map shows at the booking's stage. */
export const MarkerComponent = ({ mapRef, childRef }: MarkerComponentProps) => {
  const status = useHeaderStatusId();
  const stage = useActiveStage();
  // The two versions differ when there is no active stage: V2 then counts the truck as still
  // unloading, while the older one, which needs a matching stage id, does not.
  const isUnloading = useIsLiveTrackingV2()
    ? stage?.status !== STAGE_STATUS.PASSED
    : stage?.stageId === LIVE_TRACKING_STATUS_ID.DEPARTURE_PORT;
  return (
    // Each stage starts afresh.
    <Fragment key={status}>{overlayAt(status, isUnloading, { mapRef, ref: childRef })}</Fragment>
  );
};
