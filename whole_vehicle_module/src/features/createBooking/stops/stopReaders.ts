// For the views that show a stop of the form or, `fromDetail`, of the booking that is open.
// Position 0 is the pickup.
import { useAppSelector } from '@common/state/store';
import { createSelector } from '@reduxjs/toolkit';
import { hasSameLength } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getBooking, getBookingStop, type VehicleState } from '@vehicle/booking/state/getters';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { getShortenAddress } from '@vehicle/core/VehicleNativeFunction';
import { getLocationsSelector } from '../state/selectors';
import { formatAddressWithoutCountry } from './displayAddress';

/** Behind the drop-offs stands the way back, whatever its switch says. */
const getHeldStop = ({ firstStep }: VehicleState, position: number) =>
  position === 0
    ? firstStep.pickupLocation
    : (firstStep.locationPickerList[position - 1] ?? firstStep.returnDiscountLocation);

const getFormStop = (vehicle: VehicleState, position: number) => {
  const { locationPickerList, isReturnDiscount } = vehicle.firstStep;
  const isReturn = position > locationPickerList.length;
  return isReturn && !isReturnDiscount ? undefined : getHeldStop(vehicle, position);
};

export const getFieldByIdLocation = <Field extends keyof FirstStepLocation>(
  vehicle: VehicleState,
  position: number,
  field: Field,
) => getFormStop(vehicle, position)?.[field];

/** Cash and proof of delivery at a stop of the form. */
export const getCPODValueStepOne = createSelector(
  [getFormStop, ({ firstStep }: VehicleState) => firstStep.serviceSetting?.currency],
  (stop, currency) => ({
    codInvoiceFees: stop?.codInvoiceFees,
    podNote: stop?.podNote,
    codNote: stop?.codNote,
    needPod: Boolean(stop?.needPod),
    needCod: Boolean(stop?.needCod),
    currency: currency || '',
  }),
);

/** The form's stops, or the ids of the booking's. */
export const useLocationCPOD = (fromDetail?: boolean) =>
  useVehicleSelector<unknown[]>(
    (vehicle) =>
      fromDetail
        ? (getBooking(vehicle)?.locations ?? []).map(({ id }) => id)
        : getLocationsSelector(vehicle),
    fromDetail ? hasSameLength : undefined,
  );

export const useAddressNameOnCpod = (position: number, fromDetail?: boolean) =>
  useAppSelector(({ setting, vehicle }) => {
    const booked = getBookingStop(vehicle, position);
    const entered = getHeldStop(vehicle, position);
    const address = (fromDetail ? booked?.name : entered?.address) || '';
    if (setting.serverConfig.show_country_on_address) return address;
    const components = fromDetail ? booked?.address_components : entered?.addressComponents;
    return formatAddressWithoutCountry(components, address);
  });

/** The address by the parts that the server wants shown. */
export const useAddressName = (position: number, fromDetail?: boolean) =>
  useAppSelector(({ setting: { serverConfig }, vehicle }) => {
    const booked = getBookingStop(vehicle, position);
    const entered = getFormStop(vehicle, position);
    return getShortenAddress({
      shortenAddress: serverConfig.enable_display_address_component_configurations
        ? serverConfig.address_component_for_displaying
        : undefined,
      addressComponents: fromDetail ? booked?.address_components : entered?.addressComponents,
      name: fromDetail ? booked?.name : entered?.locationName || entered?.address,
    });
  });

/** Whether the signed documents come back by courier. */
export const useCheckIsNewGenPod = (fromDetail?: boolean) =>
  useVehicleSelector(({ booking, firstStep }) =>
    fromDetail
      ? Boolean(booking.detail?.new_gen_pod)
      : firstStep.locationCorrection?.cod_pod === 'new_gen_pod',
  );
