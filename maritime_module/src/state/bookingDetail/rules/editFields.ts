import { checkIsD2d } from '@maritime/state/createBooking/rules/locations';
import dayjs from 'dayjs';
import type { LclBookingDetail } from '../types';
import { isCargoAccepted } from './progress';

/**
 * Which fields of the form may be changed. Without a booking that is being edited, all may. It has
 * a ship until it goes by way of other ports.
 */
export const editFieldsOf = (edited: LclBookingDetail | undefined, now: number, hasShip = true) => {
  const isNew = !edited;
  const isDoor = checkIsD2d(edited?.serviceType);
  const pickupStop = edited?.ftlRelation?.locations?.[0];
  const cargo = isNew || !isCargoAccepted(edited);
  const route = isDoor ? !pickupStop?.completedAt : cargo;
  const truck = isNew || (isDoor && route);
  const deadline = edited?.allowToEditBookingTime;
  const isInTime = !!deadline && dayjs(deadline).isAfter(now);
  return {
    pickup: route,
    des: route,
    schedule: cargo && !(isDoor && hasShip),
    serviceType: isNew,
    packages: isDoor ? !pickupStop?.arrivedAt && isInTime : cargo,
    commodity: cargo,
    pkgDescription: cargo,
    pkgUnit: cargo,
    attachments: cargo,
    pickupTime: truck,
    loadingServices: truck,
    insurance: cargo,
    pickupContact: route,
    destinationContact: cargo,
    paymentMethod: cargo,
    requireSignature: !isDoor || route,
    electronicPodSelected: cargo,
  };
};

export type EditFields = ReturnType<typeof editFieldsOf>;
