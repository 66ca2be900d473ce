/*
 * Shows the two ends of the route from the booking state and dispatches a selection when one is
 * pressed. The service type decides what the first field is: a port for P2D, otherwise a door. The
 * second field is a door in both cases. The edit rules lock each end separately.
 */
import { useAppDispatch } from '@common/state/store';
import { SERVICE_TYPE } from '@maritime/core/constants';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { useRouteAddress, useServiceType } from '@maritime/state/createBooking/hooks';
import { onSelectLocation } from '@maritime/state/createBooking/openPicker';
import type { LclLocationData } from '@maritime/state/createBooking/types';
import { useLoadPorts } from '@maritime/state/serverConfig/hooks';
import { View } from 'react-native';
import { LineDash } from './LineDash';
import { LocationPicker } from './LocationPicker';
import { PortPicker } from './PortPicker';

type LocationProps = {
  /** Next was pressed with an end missing or not served. */
  hasErrors: boolean;
};

/** Both ends of the shipment, and between them the ports that it passes. */
export const Location = ({ hasErrors }: LocationProps) => {
  const dispatch = useAppDispatch();
  const { pickUpAddress, destinationAddress, departPort, berthingPort } = useRouteAddress();
  const serviceType = useServiceType();
  const editable = useEditFields();
  useLoadPorts();

  // A chosen door is wrong only if it was checked and found outside; one not yet checked isn't
  // marked. An empty end is wrong only when hasErrors is set. So checkedOSA true with isInside
  // false gives an error even before Next is pressed.
  const isWrong = (door?: LclLocationData | null) =>
    door ? Boolean(door.checkedOSA) && !door.isInside : hasErrors;

  // LineDash comes first so that the markers are painted over it.
  return (
    <View style={{ gap: 6 }}>
      <LineDash />
      {serviceType === SERVICE_TYPE.P2D ? (
        <PortPicker
          value={pickUpAddress}
          port={departPort}
          editable={editable.pickup}
          onSelect={() => dispatch(onSelectLocation(0, true))}
        />
      ) : (
        <LocationPicker
          type="pickUp"
          value={pickUpAddress}
          port={departPort}
          error={isWrong(pickUpAddress)}
          editable={editable.pickup}
          onSelect={() => dispatch(onSelectLocation(0))}
        />
      )}
      <LocationPicker
        type="destination"
        value={destinationAddress}
        port={berthingPort}
        error={isWrong(destinationAddress)}
        editable={editable.des}
        onSelect={() => dispatch(onSelectLocation(1))}
      />
    </View>
  );
};
