/*
 * Hands a point to the phone's map app by link, and asks the module's distance endpoint for the
 * road leg between two points. The lookup never rejects because of the request: a failed call, a
 * status other than OK and a reply without routes all leave no leg, and the result is built from
 * that.
 */
import { Axios } from '@common/api/httpClient';
import type { MapPoint } from '@common/platform/map/types';
import { openAddress } from '@common/platform/openAddress';
import { isIOS } from '@common/platform/os';
import type { Received } from '@common/state/types';
import { MARITIME_API_URL, productHeader } from '../endpoints';
import { extractNumberFromString } from '../formats';

export const openNativeSupport = openAddress;

const LABEL = 'Custom Label';

/** Shows a point in the phone's own map. */
export const openMap = (latitude: number, longitude: number) => {
  const point = `${latitude},${longitude}`;
  // The label stands before the point in the iOS link and in brackets after it in the other one.
  return openNativeSupport(isIOS ? `maps:0,0?q=${LABEL}@${point}` : `geo:0,0?q=${point}(${LABEL})`);
};

type Measure = Received<{ value: number; text: string }>;
type Leg = Received<{ distance: Measure; duration: Measure }>;
type Directions = Received<{ status: string; routes: Received<{ legs: Leg[] }>[] }>;

const pointText = ({ latitude, longitude }: MapPoint) => `${latitude},${longitude}`;

/** Kilometres and minutes by road; 0 for what the provider doesn't tell. */
export const getTotalDistance = async (origin: MapPoint, destination: MapPoint) => {
  const reply = await Axios.request<Directions | null>({
    url: MARITIME_API_URL.DISTANCE_MATRIX,
    headers: productHeader,
    params: {
      origin: pointText(origin),
      destination: pointText(destination),
      travelMode: 'DRIVING',
    },
  }).catch(() => undefined);
  // One origin and one destination are sent, so the first leg of the first route is the one read.
  const leg = reply?.status === 'OK' ? reply.routes?.[0]?.legs?.[0] : undefined;
  // A distance value of 12500 becomes 12.5. The duration is taken from the display text, not from
  // the leg's numeric value.
  return {
    distance: (leg?.distance?.value ?? 0) / 1000,
    duration: extractNumberFromString(leg?.duration?.text),
  };
};
