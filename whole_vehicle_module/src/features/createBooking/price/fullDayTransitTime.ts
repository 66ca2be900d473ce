/*
 * Asks the server how long a full-day booking lasts and writes the answer into the estimate
 * already held, then reports it. The request is built from the present days, extras, vehicle and
 * pickup time, so it has to be sent again after any of them changes.
 */
import { CREATE_STACK } from '@common/navigation/routes';
import { selectCompanyId } from '@common/state/business';
import { calculateFulldayTransitTimeApi } from '../api';
import { trackingTallyThunk } from '../reports/tallyReport';
import { formatAllExtras } from '../request/formatChoices';
import { updateTransitTime } from '../state/createBookingSlice';
import { createLoad } from '../state/createLoad';
import { LOADS } from '../state/outcomes';
import { getFullDaySelectedAmount } from '../state/selectors';

/** How long a full-day booking lasts with its days and its extras, such as overtime. */
export const fetchFulldayTransitTime = createLoad(LOADS.transitTime, {
  ask: (state) => {
    const { timeTypeSelected, vehicleSelected } = state.vehicle.firstStep;
    return calculateFulldayTransitTimeApi({
      full_day_selected_amount: getFullDaySelectedAmount(state.vehicle),
      booking_extra_requirements_attributes: formatAllExtras(state.vehicle),
      time_type: timeTypeSelected?.type,
      company_id: selectCompanyId(state),
      vehicle_type_id: vehicleSelected?.id,
      pickup_time: timeTypeSelected?.pickupTime,
    });
  },
  take: (reply, { dispatch }) => {
    // Written before the report is sent, so that the report finds the new duration in the state. A
    // missing duration becomes 0.
    dispatch(updateTransitTime(reply?.transit_time ?? 0));
    dispatch(trackingTallyThunk(CREATE_STACK.BOOKING_STEP_TWO));
    // The result has already been stored by the dispatch above, so the load itself has nothing to
    // hand on.
    return undefined;
  },
});
