// How far a driver has come. He may serve the stops in another order than they were booked in.
import { LOCATION_STATUS } from './enums';

type Stop = {
  arrived_at?: unknown;
  signature_updated_at?: unknown;
  has_signature?: unknown;
  status?: string | null;
};

export const isSigned = (stop?: Stop | null) =>
  Boolean(stop?.has_signature || stop?.signature_updated_at);

export const isFinishedLocation = (status?: string | null) =>
  status === LOCATION_STATUS.delivered || status === LOCATION_STATUS.failed;

/** He has left a stop when it is both signed and finished. */
export const isOpenForDriver = (stop: Stop) => !isSigned(stop) || !isFinishedLocation(stop.status);

/**
 * Which stop a card's driver is at or heading for: the last one that tells of him decides, as nobody
 * may have signed at an earlier one. He is past the pickup, stop 0.
 */
export const walkStops = (stops: readonly (Stop | null | undefined)[]) => {
  for (let stop = stops.length - 1; stop > 0; stop -= 1) {
    const wasLeft = isSigned(stops[stop]);
    if (stops[stop]?.arrived_at) return wasLeft ? { stop: stop + 1 } : { stop, arrived: true };
    if (wasLeft && stops[stop - 1]?.signature_updated_at) return { stop };
  }
  return { stop: 1 };
};
