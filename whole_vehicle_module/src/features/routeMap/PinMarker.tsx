import { Icons } from '@common/icons/Icons';
import { Marker } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { translate } from '@vehicle/translate';
import type { PinType } from './stopPins';

type PinMarkerProps = {
  location: MapPoint & { id: string | number };
  type: PinType;
  index: number;
};

/** The dot at the foot of a pin marks the place. */
const FOOT = { x: 0.5, y: 47 / 52 };

/** The pin of one stop. An earlier stop lies above a later one. */
export const PinMarker = ({ location, type, index }: PinMarkerProps) => (
  <Marker
    key={location.id}
    coordinate={location}
    anchor={FOOT}
    zIndex={-index}
    tracksViewChanges={isIOS}
  >
    {type === 'from' && <Icons.LocationPinPicker label={translate('FR')} />}
    {type === 'to' && <Icons.LocationPinDestination label={translate('TO')} />}
    {type === 'order' && <Icons.PinToNumber number={index} />}
  </Marker>
);
