type Stop = { arrived_at?: unknown; signature_updated_at?: unknown; has_signature?: unknown };

const isSigned = (stop?: Stop | null) => Boolean(stop?.signature_updated_at || stop?.has_signature);

/**
 * Which stop a driver on the road is at or heading for. The pickup, stop 0, lies behind him, also
 * where nobody has signed for it.
 */
export const walkStops = (stops: readonly (Stop | null | undefined)[]) => {
  // Those at the end may have been served first.
  const last = stops.findLastIndex((stop, i) => i > 0 && !isSigned(stop));
  if (last < 0) return { arrived: true, stop: stops.length - 1 };
  for (let i = last; i > 0; i--) {
    if (isSigned(stops[i])) return { arrived: false, stop: i + 1 };
    if (stops[i]?.arrived_at) return { arrived: true, stop: i };
  }
  return { arrived: false, stop: 1 };
};
