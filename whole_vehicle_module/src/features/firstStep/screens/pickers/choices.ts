/*
 * Takes a pressed service or vehicle into the store. Both thunks wrap the choice in a function and
 * hand it to the guard, which runs it at once or after the customer has agreed. The choice
 * therefore reads the state inside, when it really runs.
 */
import type { AppThunk } from '@common/state/types';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { DISABLED_TYPE, setDisabledEditType } from '@vehicle/core/editLock';
import type { ServiceType, VehicleType } from '@vehicle/core/firstStepTypes';
import {
  setServiceSelected,
  setVehicleSelected,
  toggleComingServicePopup,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import { checkToResetTimeType } from '@vehicle/features/createBooking/time/timeTypeReset';

/** `onChosen` runs only when the customer's choice has changed, which may be after a question. */
export const chooseService =
  (service: ServiceType, onChosen: () => void): AppThunk =>
  (dispatch, getState) => {
    const choose = () => {
      // A coming service only opens its notice; the selection and the events stay as they were.
      if (service.is_coming) {
        dispatch(toggleComingServicePopup({ visible: true, data: service }));
        return;
      }
      const { serviceSelected, vehicleSelected } = getState().vehicle.firstStep;
      if (service.id === serviceSelected?.id) return;

      VehicleMoengage.trackServiceTypeSelected(service.id, service.name ?? undefined);
      const selectedVehicle = service.vehicle_types?.[0];
      // Comes before the service is stored, since that replaces the vehicle too. A service without
      // vehicles passes undefined as the new one.
      dispatch(checkToResetTimeType({ preVehicle: vehicleSelected, selectedVehicle, service }));
      dispatch(setServiceSelected(service));
      onChosen();
    };
    dispatch(showChangeBookingRequirementIfNeeded(choose));
  };

export const chooseVehicle =
  (vehicle: VehicleType, onChosen: () => void): AppThunk =>
  (dispatch, getState) => {
    const choose = () => {
      const { vehicleSelected } = getState().vehicle.firstStep;
      // Checked before the edit lock, so a press on the chosen vehicle does nothing, even in an
      // edited booking.
      if (vehicle.id === vehicleSelected?.id) return;
      if (selectIsEditing(getState())) {
        dispatch(setDisabledEditType(DISABLED_TYPE.VEHICLE));
        return;
      }
      dispatch(checkToResetTimeType({ preVehicle: vehicleSelected, selectedVehicle: vehicle }));
      dispatch(setVehicleSelected(vehicle));
      onChosen();
      VehicleMoengage.trackVehicleTypeSelected(vehicle.id, vehicle.name ?? undefined);
    };
    dispatch(showChangeBookingRequirementIfNeeded(choose));
  };
