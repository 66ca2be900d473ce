/*
 * Turns the drop-offs into the data of their map pins, leaving out the hidden one and those
 * without a place.
 */
import type { MapPoint } from '@common/platform/map/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';

export type PinType = 'from' | 'to' | 'order';
export type Pin = {
  key: string;
  location: MapPoint & { id: string };
  type: PinType;
  index: number;
};

/** A drop-off keeps its number while others have no place yet. A single one just says "TO". */
export const getPins = (
  dropOffs: FirstStepLocation[] | undefined,
  { isRoundTrip, hidden }: { isRoundTrip?: boolean; hidden?: number } = {},
): Pin[] =>
  (dropOffs ?? []).flatMap((dropOff, position, { length }) => {
    // An empty array makes flatMap drop the entry, while position still counts it: of three
    // drop-offs with the second unplaced, the pins are numbered 1 and 3.
    if (!isLocated(dropOff) || position === hidden) return [];
    const { key, latitude, longitude } = dropOff;
    return {
      key: `${key}${position}`,
      location: { id: key, latitude, longitude },
      type: length > 1 || isRoundTrip ? 'order' : 'to',
      index: position + 1,
    };
  });
