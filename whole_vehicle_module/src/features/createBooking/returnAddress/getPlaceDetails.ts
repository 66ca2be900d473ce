import { createAppThunk } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { getLocationData } from '../stops/geocoding';

type StoredAddress = { address_1?: string | null; address?: string | null } | null;
type WithTracking = { booking_tracking?: StoredAddress } | null;

/** The address that documents go to as long as the customer has not chosen another one. */
const findStoredAddress = ({ vehicle, user, setting }: RootState, isBooked: boolean) => {
  const chosen = isBooked
    ? (vehicle.booking.detail as WithTracking)?.booking_tracking
    : vehicle.createBooking.bookingTracking;
  if (isBooked || chosen) return chosen?.address_1 || chosen?.address;

  const settings = user.id ? setting.serverConfig : vehicle.firstStep.serviceAreaData?.settings;
  return (settings?.document_return_address as StoredAddress | undefined)?.address_1;
};

/** Finds city, state and postal code of the stored address; null without one, and when overtaken. */
export const getPlaceDetails = createAppThunk(
  'documentReturn/GET_PLACE_DETAILS',
  async ({ navigateFromDetail }: { navigateFromDetail: boolean }, { getState, requestId }) => {
    const state = getState();
    if (state.vehicle.documentReturn.tempBookingTracking) return null;
    const address = findStoredAddress(state, navigateFromDetail);
    const found = address ? await getLocationData(address) : null;
    return getState().vehicle.documentReturn.placeRequest === requestId ? found : null;
  },
);

export const DocumentReturnThunkAction = { getPlaceDetails };
