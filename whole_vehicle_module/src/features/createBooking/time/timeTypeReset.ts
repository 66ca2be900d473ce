import type { AppThunk } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import type { QuickChoice, ServiceType, VehicleType } from '@vehicle/core/firstStepTypes';
import { setTimeTypeSelected } from '../state/firstStepSlice';
import { isResetTimeType } from './timeTypeOffers';

type VehicleChange = {
  /** Without one, the chosen service stays. */
  service?: ServiceType | null;
  selectedVehicle?: VehicleType | null;
  preVehicle?: VehicleType | null;
};

/** Another vehicle may offer the same choice under an id of its own. */
const findSameChoice = (choice: QuickChoice, vehicle?: VehicleType | null) => {
  const choices = vehicle?.quick_choices ?? [];
  const isAlike = (one: QuickChoice) =>
    one.name_on_mobile === choice.name_on_mobile &&
    one.schedule_time === choice.schedule_time &&
    one.time_type === choice.time_type;
  return choices.find(({ id }) => isSameId(id, choice.id)) ?? choices.find(isAlike);
};

/** Keeps the chosen time type through a change of service or vehicle, where it still has a meaning. */
export const checkToResetTimeType =
  ({ service, selectedVehicle, preVehicle }: VehicleChange): AppThunk =>
  (dispatch, getState) => {
    const { timeTypeSelected, serviceSelected } = getState().vehicle.firstStep;
    if (!timeTypeSelected || !preVehicle) return;

    const { quickChoice } = timeTypeSelected;
    if (quickChoice?.id) {
      const same = findSameChoice(quickChoice, selectedVehicle);
      if (isSameId(same?.id, quickChoice.id)) return;
      const renewed = same && { ...timeTypeSelected, quickChoice: { ...quickChoice, id: same.id } };
      dispatch(setTimeTypeSelected(renewed ?? null));
      return;
    }
    const isReset = isResetTimeType({
      selectedService: service ?? serviceSelected,
      selectedVehicle,
      preVehicle,
      selectedTimeType: timeTypeSelected,
    });
    if (isReset) dispatch(setTimeTypeSelected(null));
  };
