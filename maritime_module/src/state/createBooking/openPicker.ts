/*
 * Opens the shared address picker for the booking form. Both thunks read the form when dispatched,
 * describe it through one helper, and hand the picker the place to start from. Nothing is written
 * to the state here.
 */
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { BOOKING_FLOW } from '@maritime/core/navigation';
import type { MaritimeState } from '../hooks';
import type { LclLocationData } from './types';

/** What the address picker has to know of the form, whichever end is chosen. */
const formForPicker = ({ createBooking: form, bookingDetail }: MaritimeState) => {
  // The form holds null for an undecided service type, while the picker is given undefined.
  const serviceType = form.serviceType ?? undefined;
  const ends = { pickup: form.pickUpAddress, dropOff: form.destinationAddress, serviceType };
  // Any flow but an edit, a duplicate included, is presented to the picker as a creation.
  if (form.flow !== BOOKING_FLOW.EDIT) return { ...ends, flow: BOOKING_FLOW.CREATE };
  const contractDetailId = Number(bookingDetail.contractDetailId);
  return {
    ...ends,
    flow: BOOKING_FLOW.EDIT,
    editData: { pickupAddress: null, serviceType, contractDetailId, countryCode: '' },
  };
};

/**
 * Without a door the result is still an object, with its four fields undefined.
 */
const doorForPicker = (door?: LclLocationData | null) => ({
  latitude: door?.location?.latitude,
  longitude: door?.location?.longitude,
  address: door?.address,
  addressComponents: door?.addressComponents,
});

/** From a field of step one: 0 is the pickup, 1 the destination. */
export const onSelectLocation =
  (index: 0 | 1, isShowPort = false): AppThunk =>
  (_, getState) => {
    const { maritime } = getState();
    const { pickUpAddress, destinationAddress } = maritime.createBooking;
    const isPickup = index === 0;
    const held = isPickup ? pickUpAddress : destinationAddress;
    // The picker's index is one lower than the field's: the pickup, 0, becomes -1 and the
    // destination, 1, becomes 0. A choice among ports starts without a location.
    openRoute(Modules.LOCATION_PROVIDER, {
      from: 'LCL',
      lcl: { ...formForPicker(maritime), isPickup, isShowPort, isShowPortAsDefault: false },
      locationIndex: index - 1,
      location: isShowPort
        ? undefined
        : {
            ...doorForPicker(held),
            isOSAError: !held?.isInside,
            isErrWhenChangeDiffIsland: destinationAddress?.islandChangeDetected,
          },
    });
  };

/** After a pickup that we don't serve. */
export const choosePickupAgain =
  ({ amongPorts }: { amongPorts: boolean }): AppThunk =>
  (_, getState) => {
    const { maritime } = getState();
    const pickup = maritime.createBooking.pickUpAddress;
    // This is for the pickup alone, hence the fixed -1. An address that isn't inside the served
    // area is left out, so the picker doesn't start from the place just refused.
    openRoute(Modules.LOCATION_PROVIDER, {
      from: 'LCL',
      lcl: {
        ...formForPicker(maritime),
        isShowPort: amongPorts,
        isShowPortAsDefault: amongPorts,
        isPickup: true,
      },
      locationIndex: -1,
      location: pickup?.isInside ? doorForPicker(pickup) : undefined,
    });
  };
