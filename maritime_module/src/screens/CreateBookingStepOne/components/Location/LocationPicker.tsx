/*
 * Shows a door field for either end of the route, together with the port at that end. The type
 * settles the marker, label, texts, test id and colour, while error and editable pass straight
 * through to the field. A press first runs the caller's selection and then reports which end was
 * pressed.
 */
import { Icons } from '@common/icons/Icons';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import type { LclLocationData, LclPortData } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { SIDE_COLOR } from '../sides';
import { Field, MARKER_SIZE } from './Field';
import { PortRow } from './PortRow';

type LocationPickerProps = {
  type: 'pickUp' | 'destination';
  value?: LclLocationData | null;
  /** The port at this end of the sea leg. */
  port?: LclPortData | null;
  error: boolean;
  editable: boolean;
  onSelect: () => void;
};

/** A door, with its port on the side that faces the other end. */
export const LocationPicker = ({ type, value, port, onSelect, ...field }: LocationPickerProps) => {
  const isPickup = type === 'pickUp';
  const Marker = isPickup ? Icons.CircleFromIcon : Icons.CircleToIcon;
  const label = translate(isPickup ? 'FR' : 'TO');

  const select = () => {
    onSelect();
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_LOCATION_FIELD, {
      'Booking Location': isPickup ? 'PickUp' : 'Destination',
      Product: 'LCL',
    });
  };

  // The port goes above the destination but below the pickup, so the two ports end up next to each
  // other in the middle of the form.
  return (
    <>
      {!isPickup && <PortRow port={port} color={SIDE_COLOR.to} />}
      <Field
        {...field}
        testID={isPickup ? 'shipment_pickup' : 'shipment_destination'}
        marker={<Marker label={label} width={MARKER_SIZE} height={MARKER_SIZE} />}
        text={value?.address}
        placeholder={translate(isPickup ? 'selectDoorOrPort' : 'selectDestination')}
        onPress={select}
      />
      {isPickup && <PortRow port={port} color={SIDE_COLOR.from} />}
    </>
  );
};
