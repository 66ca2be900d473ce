import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { RootState } from '@common/state/types';
import type {
  CachedServiceType,
  FirstStepLocation,
  ServiceType,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE, PICKUP_KEY, PREFIX_DROP_OFF_KEY } from '@vehicle/core/locationKeys';
import { servicesOf } from '../services/servicesOf';
import { OUTCOMES } from './firstStepOutcomes';

/** A stop in Jakarta. Each number is another place; 0 is the pickup. */
export const aStop = (number: number, changes: Partial<FirstStepLocation> = {}) =>
  ({
    key: number === 0 ? PICKUP_KEY : `${PREFIX_DROP_OFF_KEY}${number}`,
    type: number === 0 ? LOCATION_TYPE.PICKUP : LOCATION_TYPE.DROP_OFF,
    address: `Jalan Melati ${number}`,
    latitude: -6.2 + number / 100,
    longitude: 106.8 + number / 100,
    addressComponents: [],
    countryCode: 'ID',
    ...changes,
  }) satisfies FirstStepLocation;

export const aVehicle = (changes: Partial<VehicleType> = {}): VehicleType => ({
  id: 11011,
  name: 'Van',
  quick_choices: [],
  ...changes,
  settings: {
    immediate_enabled: true,
    schedule_enabled: true,
    full_day_enabled: true,
    minimum_pickup_time_schedule: 30,
    eta_within_time: 30,
    ...changes.settings,
  },
});

export const aService = (changes: Partial<ServiceType> = {}): ServiceType => ({
  id: 1101,
  name: 'Van',
  booking_button_list: ['immediate', 'schedule', 'full_day'],
  vehicle_types: [aVehicle()],
  ...changes,
});

/** The services of the pickup and the account that the store holds, as if they had been loaded. */
export const servicesLoaded = (
  state: RootState,
  { data, ...serviceSetting }: CachedServiceType = { data: [aService()], country_code: 'ID' },
) => {
  const { latitude, longitude } = state.vehicle.firstStep.pickupLocation;
  return OUTCOMES.getServicesData.fulfilled({
    serviceList: data ?? [],
    serviceSetting,
    servicesFor: servicesOf(state, latitude, longitude),
  });
};

export const aQuickChoice = (id: number, changes = {}) => ({
  id,
  name_on_mobile: 'Within 1 hour',
  schedule_time: 60,
  time_type: FTL_TIME_TYPE.SCHEDULE,
  ...changes,
});
