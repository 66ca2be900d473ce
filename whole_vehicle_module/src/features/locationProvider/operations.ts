import { checkTallyDistance } from './checkTallyDistance';
import { checkLogin } from './loginGate';
import { getRecentlyLocations, storeRecentLocation } from './recentPlaces';
import {
  enterPlacesSearch,
  getAddressAutocomplete,
  getLocationDetail,
  getPlaceDetail,
  onPinMap,
} from './search';

/** What the address picker's screens ask for. */
export const LocationProviderThunkAction = {
  getAddressAutocomplete,
  getPlaceDetail,
  getRecentlyLocations,
  checkTallyDistance,
  storeRecentLocation,
  getLocationDetail,
  enterPlacesSearch,
  onPinMap,
  checkLogin,
};
