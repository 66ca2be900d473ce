/*
 * Fits a held choice of service, vehicle and time to a newly loaded list of services. Each level
 * depends on the one above: the vehicle is sought only within the service found, and the time
 * survives only if both exist. Nothing held is changed; a new selection is returned.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { isSameId } from '@common/utils/isSameId';
import type { ServiceType, TimeTypeSelection, VehicleType } from '@vehicle/core/firstStepTypes';
import { getQuickPickupTime } from '../time/pickupTime';
import { isResetTimeType } from '../time/timeTypeOffers';

type Selection = {
  serviceSelected: ServiceType | null;
  vehicleSelected: VehicleType | null;
  timeTypeSelected: TimeTypeSelection | null;
};

const keepTimeType = (
  held: Selection,
  service: ServiceType | null,
  vehicle: VehicleType | null,
): TimeTypeSelection | null => {
  const { timeTypeSelected: timeType, vehicleSelected: preVehicle } = held;
  if (!timeType || !service || !vehicle) return null;

  // A quick choice must still be offered by the new vehicle. Its record is renewed, while a pickup
  // time already held wins over a computed one.
  if (timeType.quickChoice?.id) {
    const quickChoice = vehicle.quick_choices?.find(({ id }) =>
      isSameId(id, timeType.quickChoice?.id),
    );
    if (!quickChoice) return null;
    const pickupTime = timeType.pickupTime || getQuickPickupTime(quickChoice).toISOString();
    return { ...timeType, quickChoice, displayType: FTL_TIME_TYPE.IMMEDIATE, pickupTime };
  }
  const change = { selectedService: service, selectedVehicle: vehicle, preVehicle };
  // Without an earlier vehicle there is nothing to compare, so the time stays.
  const isReset = preVehicle && isResetTimeType({ ...change, selectedTimeType: timeType });
  return isReset ? null : timeType;
};

/**
 * What remains of the customer's choice when an area's services arrive. A booking that is made
 * again brings ids alone: here they become full records.
 */
export const resolveSelection = (held: Selection, services: ServiceType[]): Selection => {
  const serviceId = held.serviceSelected?.id;
  const service = services.find(({ id }) => isSameId(id, serviceId)) ?? null;
  const vehicles = service?.vehicle_types ?? [];
  const vehicleId = held.vehicleSelected?.id;
  const same = vehicles.find(({ id }) => isSameId(id, vehicleId));
  // A sole vehicle is chosen even if another or none was held; among two or more, no match means
  // null.
  const vehicle = same ?? (vehicles.length === 1 ? vehicles[0] : undefined) ?? null;
  return {
    serviceSelected: service,
    vehicleSelected: vehicle,
    timeTypeSelected: keepTimeType(held, service, vehicle),
  };
};
