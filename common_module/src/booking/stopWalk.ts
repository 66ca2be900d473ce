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
 * Which stop he is at or heading for, as the headers and cards tell it: a card's stops have no
 * status. The pickup, stop 0, lies behind him, also where nobody has signed for it.
 */
export const walkStops = (stops: readonly (Stop | null | undefined)[]) => {
  const isAhead = (stop: Stop | null | undefined, i: number) => i > 0 && !isSigned(stop);
  const at = stops.findLastIndex((stop, i) => isAhead(stop, i) && Boolean(stop?.arrived_at));
  if (at > 0) return { arrived: true, stop: at };
  const next = stops.findIndex(isAhead);
  if (next > 0) return { arrived: false, stop: next };
  return { arrived: true, stop: stops.length - 1 };
};
