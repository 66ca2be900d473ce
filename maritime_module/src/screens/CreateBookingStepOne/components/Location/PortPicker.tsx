import { Icons } from '@common/icons/Icons';
import type { LclPortData } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { Field, MARKER_SIZE } from './Field';
import { PortInfo, portTitle } from './PortRow';

type PortPickerProps = {
  value?: LclPortData | null;
  /** The same port as the sailings name it, with its city. */
  port?: LclPortData | null;
  editable: boolean;
  onSelect: () => void;
};

/** The pickup of a shipment that the customer brings to the port. */
export const PortPicker = ({ value, port, editable, onSelect }: PortPickerProps) => (
  <Field
    testID="shipment_pickup"
    marker={<Icons.CircleFromIcon width={MARKER_SIZE} height={MARKER_SIZE} />}
    text={portTitle(value)}
    placeholder={translate('selectDoorOrPort')}
    detail={port?.cityName}
    aside={<PortInfo port={value} />}
    editable={editable}
    onPress={onSelect}
  />
);
