/*
 * Turns the way a customer picks locations into event properties with readable names and passes
 * them to the native bridge. Methods that concern a stop word it through `bookingLocation`, and
 * `send` drops absent values, so a method may pass on undefined for what it doesn't know.
 */
import { NativeFunction } from '@common/host/NativeFunction';

type Stop = { position?: number; sentTo?: string };
type Product = 'FTL' | 'LCL';
type ChosenLocation = Stop & {
  source: string;
  latLng?: { latitude: number; longitude: number };
  product?: Product;
  isOSA?: boolean;
};

/**
 * Without a position the stop goes by `sentTo`, which may itself be undefined. Position 0 gives
 * 'pickup' and 3 gives 'destination 3', or plain 'destination' when `isNumbered` is false.
 */
const bookingLocation = ({ position, sentTo }: Stop, isNumbered = true) => {
  if (position == null) return sentTo;
  if (position === 0) return 'pickup';
  return isNumbered ? `destination ${position}` : 'destination';
};

const send = (eventName: string, properties: Record<string, unknown>) => {
  // The loose comparison removes null and undefined but keeps false, 0 and '', so `isOSA: false`
  // is still reported.
  const present = Object.entries(properties).filter(([, value]) => value != null);
  NativeFunction.trackMoengageEvent(eventName, Object.fromEntries(present));
};

/** How customers choose the locations of a booking. `position` 0 is the pickup. */
export const CommonMoengage = {
  trackSetLocation: ({ source, latLng, product, isOSA, ...stop }: ChosenLocation) => {
    const isLcl = product === 'LCL';
    send('Set Location', {
      'Location source': source,
      'Outside service area': isLcl && source === 'Default location' ? undefined : isOSA,
      'Booking location': bookingLocation(stop, !isLcl),
      'GPS coordinate': latLng && `${latLng.latitude}, ${latLng.longitude}`,
      Product: product,
    });
  },

  trackGetGoogleResults: ({ value, ...stop }: Stop & { value: string }) =>
    send('Get Google Locations Results', {
      'Booking location': bookingLocation(stop),
      'Search Value': value,
    }),

  trackOpenMapOrClearLocation: ({
    product,
    isClear = false,
    ...stop
  }: Stop & { product?: Product; isClear?: boolean }) =>
    send(isClear ? 'Clear Location' : 'Open Map Screen', {
      'Booking location': bookingLocation(stop),
      Product: product,
    }),

  trackOptimizeRouteEnabled: (provider: string) =>
    send('Optimize Route Enabled', { Provider: provider }),
};
