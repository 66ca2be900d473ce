import { FTL_TIME_TYPE } from '@common/booking/enums';
import { createAppThunk } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { getFavoriteDriverAmount } from '../api';
import { createLoad } from '../state/createLoad';
import { LOADS, UPDATE_ASSIGN_DRIVER_TYPE } from '../state/outcomes';
import type { AssignDriverType } from '../state/types';

/** Whether there are so many favourites that a booking may go to them first. */
export const hasEnoughFavorites = (
  { setting, vehicle }: RootState,
  amount = vehicle.createBooking.favoriteDriverAmount,
) => {
  const minimum = setting.serverConfig.minimal_amount_of_favorite_drivers_to_selection;
  return amount >= Number(minimum ?? 5);
};

/** Whom the booking is offered to, unless the customer has chosen. Null when the choice stays. */
export const updateAssignDriverType = createAppThunk(
  UPDATE_ASSIGN_DRIVER_TYPE,
  (favoriteDrivers: number, { getState }): AssignDriverType | null => {
    const state = getState();
    const { createBooking, firstStep } = state.vehicle;
    if (selectIsEditing(state)) return null;
    if (firstStep.timeTypeSelected?.type === FTL_TIME_TYPE.IMMEDIATE) return ASSIGN_DRIVER_TYPE.ALL;
    if (createBooking.assignDriverType) return null;
    return state.user.id && hasEnoughFavorites(state, favoriteDrivers)
      ? ASSIGN_DRIVER_TYPE.FAVORITE
      : ASSIGN_DRIVER_TYPE.ALL;
  },
);

/** Counts the favourite drivers who serve the area with the chosen vehicle. */
export const fetchFavoriteDriverAmount = createLoad(LOADS.favorites, {
  ask: ({ vehicle: { firstStep } }) =>
    getFavoriteDriverAmount({
      area_id: firstStep.serviceSetting?.area_id,
      country_code: firstStep.serviceSetting?.country_code,
      include_fleet_driver: true,
      item_type: 'favorite',
      vehicle_type_id: firstStep.vehicleSelected?.id,
    }),
  take: (reply, { asked, dispatch }) => {
    const amount = Number(reply) || 0;
    const { isRefreshing } = asked.vehicle.createBooking.preferenceDriver;
    if (!isRefreshing) dispatch(updateAssignDriverType(amount));
    return amount;
  },
});
