import { setOSAModalShow } from '@vehicle/core/appSlice';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import type { LocationProviderParams, PickedLocation } from '../types';

type Place = PickedLocation | null | undefined;

export type LocationError = {
  text: string;
  /** There is more to say about it. */
  isExplained: boolean;
};

const explained = (text: string): LocationError => ({ text, isExplained: true });
const plain = (text: string): LocationError => ({ text, isExplained: false });

/** A changed pickup on another island counts as one that isn't served. */
const isOtherIsland = (place: PickedLocation, { lcl }: LocationProviderParams) =>
  place.isErrWhenChangeDiffIsland && !lcl?.isPickup;

/** Why the chosen place can't be served, under the search box. */
export const getSearchError = (
  place: Place,
  params: LocationProviderParams,
): LocationError | undefined => {
  if (!place) return;
  if (isOtherIsland(place, params)) return plain(translate('textCannotEditToDiffIsland'));
  if (place.isFMZErr) return explained(translate('errTextOutSizeFMZ'));
  if (place.isDistanceErr) return explained(translate('isNotRecognizedErr'));
  if (place.isOSAError || place.isOutSideCountryErr) return explained(translate('isOSAErr'));
  if (place.lazyAddressErr) return plain(place.lazyAddressErr);
  return place.address && !isLocated(place) ? plain(translate('isNotRecognizedErr')) : undefined;
};

/**
 * The same on the map, which asks in its own order. What is missing in an address is told above the
 * map, everything else below it.
 */
export const getMapError = (
  place: Place,
  params: LocationProviderParams,
): (LocationError & { isAboveMap: boolean }) | undefined => {
  if (!place) return;
  const { lazyAddressErr, isDistanceErr, isOSAError, isFMZErr } = place;
  if (lazyAddressErr) return { ...plain(lazyAddressErr), isAboveMap: true };
  if (!isDistanceErr && !isOSAError && !isFMZErr) return;

  const tell = (error: LocationError) => ({ ...error, isAboveMap: false });
  if (isOtherIsland(place, params)) return tell(plain(translate('textCannotEditToDiffIsland')));
  if (isDistanceErr) return tell(explained(translate('isNotRecognizedErr')));
  return tell(explained(translate(isOSAError ? 'isOSAErr' : 'errTextOutSizeFMZ')));
};

/** Opens the sheet that explains the error. */
export const explainError = (
  location: PickedLocation,
  { locationIndex, lcl }: LocationProviderParams,
) => {
  const { isOSAError, isOutSideCountryErr, isDistanceErr, isFMZErr } = location;
  const request = { isVisible: true, location, isLCL: Boolean(lcl) };
  return setOSAModalShow(
    isOSAError || isOutSideCountryErr
      ? { ...request, isPickup: locationIndex === -1, isOutSideCountryErr }
      : { ...request, isDistanceErr, isFMZErr, isOSA: false },
  );
};
