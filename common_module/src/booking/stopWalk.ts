type Stop = { arrived_at?: unknown; signature_updated_at?: unknown; has_signature?: unknown };

/** Which stop the driver is at or heading for. Stop 0 is the pickup; none lies beyond the last. */
export const walkStops = (stops: readonly (Stop | null | undefined)[]) => {
  const towards = (stop: number) => ({
    arrived: false,
    stop: Math.max(1, Math.min(stop, stops.length - 1)),
  });
  for (let i = stops.length - 1; i >= 0; i--) {
    const signed = stops[i]?.signature_updated_at || stops[i]?.has_signature;
    if (stops[i]?.arrived_at) return signed ? towards(i + 1) : { arrived: true, stop: i };
    if (signed && stops[i - 1]?.signature_updated_at) return towards(i);
  }
  return towards(1);
};
