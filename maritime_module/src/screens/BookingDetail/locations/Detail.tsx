/*
 * Builds the Locations tab as a chain of four cards: pickup, departure port, arrival port and
 * door. The booking and the hooks beside it supply the data, and each card receives its own
 * completion flag and a time already formatted for its place. For a port-to-door booking the first
 * card is the depot, whose instruction file is fetched separately. Notes saved on the door cards
 * come back here and are dispatched to the store.
 */
import { useAppDispatch } from '@common/state/store';
import { SERVICE_TYPE, LIVE_TRACKING_STATUS_ID as STAGE } from '@maritime/core/constants';
import { formatDateAt } from '@maritime/core/dates';
import {
  useActualSchedule,
  useBooking,
  useIsLiveTrackingV2,
  useProgressInfo,
  useStages,
} from '@maritime/state/bookingDetail/hooks';
import { getDepotInstruction, updateLocationNote } from '@maritime/state/bookingDetail/operations';
import { placeOfStage } from '@maritime/state/bookingDetail/rules/places';
import type { LocationNote } from '@maritime/state/bookingDetail/types';
import type { LclDepot } from '@maritime/state/createBooking/types';
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { DoorLocation } from './DoorLocation';
import { PortLocation } from './PortLocation';
import { PortNodeLocation } from './PortNodeLocation';

/** The booking comes without them, at every load. */
const useDepotInstruction = (depot?: LclDepot | null) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // A file name on the depot ends the fetching. After a failure the depot is unchanged, so the
    // effect rests until the next load brings a new depot object; a depot without an id is never
    // asked for.
    if (depot?.cyId && !depot.instructionFileName) dispatch(getDepotInstruction(depot.cyId));
  }, [dispatch, depot]);
};

/** The Locations tab: from the pickup, by the two ports, to the door. */
export const Detail = memo(() => {
  const dispatch = useAppDispatch();
  const booking = useBooking();
  const { serviceType, pickupAddress, destinationAddresses, ftlRelation, detail } = booking;
  const stages = useStages();
  const progress = useProgressInfo();
  const schedule = useActualSchedule();
  const isNewTimeline = useIsLiveTrackingV2();
  const isFromPort = serviceType === SERVICE_TYPE.P2D;
  // Called before the early return below, as hooks must run in the same order on every render.
  // Other service types pass undefined, and then nothing is fetched.
  useDepotInstruction(isFromPort ? pickupAddress?.depot : undefined);

  const destination = destinationAddresses?.[0];
  // Both ends are needed, and only the first destination is used. An empty destination object is
  // enough to go on.
  if (!pickupAddress || !destination) return null;

  // By position: 0 is the stop at the pickup door and 1 the one at the departure port. A
  // port-to-door booking gets none, even if the reply has some.
  const truckStops = isFromPort ? undefined : ftlRelation?.locations;
  // The stage decides both the moment and the clock: 02:05 UTC reads 9:05 for a stage in Jakarta.
  // A list with null entries is tolerated, and a stage not found has no time.
  const timeOf = (stageId: number) =>
    formatDateAt(
      placeOfStage(booking, stageId),
      stages.find((stage) => stage?.stageId === stageId)?.completedTime,
    );
  // The cards do not wait for the result. The delivery card calls itself `Des`, but its note must
  // be saved under `Destination`.
  const saveNote = (change: LocationNote) => void dispatch(updateLocationNote(change));

  return (
    <View style={styles.chain} testID="locations_tab">
      {isFromPort ? (
        <PortLocation
          depot={pickupAddress.depot}
          addressType="Pickup"
          schedule={schedule}
          isCompleted={progress.deliverToPickupDeport}
          completedAt={timeOf(STAGE.DEPARTURE_PORT)}
        />
      ) : (
        <DoorLocation
          addressType="Pickup"
          data={pickupAddress}
          ftlLocationInfo={truckStops?.[0]}
          onSaveNote={(note) => saveNote({ note, addressType: 'Pickup' })}
          isCompleted={progress.deliverToPickupDeport}
          completedAt={timeOf(STAGE.PICKUP)}
        />
      )}
      <PortNodeLocation
        type="from"
        data={pickupAddress.port}
        ftlLocationInfo={truckStops?.[1]}
        isCompleted={progress.deliverToDesDeport}
        completedAt={timeOf(STAGE.GOODS_ACCEPTANCE)}
      />
      <PortNodeLocation
        type="to"
        data={destination.port}
        isCompleted={progress.deliverToWareHouse}
        completedAt={timeOf(isNewTimeline ? STAGE.STRIPPING : STAGE.DESTINATION_PORT)}
      />
      <DoorLocation
        progressIndicator
        addressType="Des"
        data={destination}
        showEPOD={detail?.electronicPodSelected}
        onSaveNote={(note) => saveNote({ note, addressType: 'Destination' })}
        isCompleted={progress.cargoIsDelivered}
        completedAt={timeOf(STAGE.INLAND_DELIVERY)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ chain: { padding: 12 } });
