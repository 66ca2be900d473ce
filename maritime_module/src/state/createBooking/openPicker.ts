import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { BOOKING_FLOW } from '../../core/navigation';
import type { MaritimeState } from '../hooks';

/** What the address picker has to know of the form, whichever end is chosen. */
export const formForPicker = ({ createBooking: form, bookingDetail }: MaritimeState) => {
  const serviceType = form.serviceType ?? undefined;
  const ends = { pickup: form.pickUpAddress, dropOff: form.destinationAddress, serviceType };
  if (form.flow !== BOOKING_FLOW.EDIT) return { ...ends, flow: BOOKING_FLOW.CREATE };
  const contractDetailId = Number(bookingDetail.contractDetailId);
  return {
    ...ends,
    flow: BOOKING_FLOW.EDIT,
    editData: { pickupAddress: null, serviceType, contractDetailId, countryCode: '' },
  };
};

/** After a pickup that we don't serve. */
export const choosePickupAgain =
  ({ amongPorts }: { amongPorts: boolean }): AppThunk =>
  (_, getState) => {
    const { maritime } = getState();
    const pickup = maritime.createBooking.pickUpAddress;
    openRoute(Modules.LOCATION_PROVIDER, {
      from: 'LCL',
      lcl: {
        ...formForPicker(maritime),
        isShowPort: amongPorts,
        isShowPortAsDefault: amongPorts,
        isPickup: true,
      },
      locationIndex: -1,
      location: pickup?.isInside
        ? {
            latitude: pickup.location?.latitude,
            longitude: pickup.location?.longitude,
            address: pickup.address,
            addressComponents: pickup.addressComponents,
          }
        : undefined,
    });
  };
