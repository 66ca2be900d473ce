import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { PinMarker } from './PinMarker';
import { getPins } from './stopPins';

type PinsProps = {
  locations?: FirstStepLocation[];
  /** Leaves out the pin at `locationIndex`: the address picker draws it in the middle of its map. */
  isHide?: boolean;
  locationIndex?: number;
  isReturnDiscountChecked?: boolean;
};

/** The drop-offs that have a place. */
export const Pins = ({
  locations,
  isHide,
  locationIndex,
  isReturnDiscountChecked = false,
}: PinsProps) =>
  getPins(locations, {
    isRoundTrip: isReturnDiscountChecked,
    hidden: isHide ? locationIndex : undefined,
  }).map(({ key, ...pin }) => <PinMarker key={key} {...pin} />);
