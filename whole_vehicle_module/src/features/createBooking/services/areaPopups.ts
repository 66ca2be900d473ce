import { getPopupAreaBySectionApi } from '@vehicle/booking/state/api';
import { REFUSED_BOOKING } from '@vehicle/core/refusedBooking';
import { fetchPopupAreaApi } from '../api';
import { createLoad, createRequest } from '../state/createLoad';
import { LOADS } from '../state/outcomes';

/** One of the area's explanations. The screen that asks keeps it. */
export const fetchPopupArea = createRequest(
  'VEHICLE/FETCH_POPUP_AREA',
  ({ vehicle }, { popup_type }: { popup_type: string }) =>
    fetchPopupAreaApi({ area_id: vehicle.firstStep.serviceSetting?.area_id ?? 0, popup_type }),
);

/** What the area says to a customer who may not book for now; shown if the booking is refused. */
export const getPopupForSuspendNewBooking = createLoad(LOADS.suspension, {
  ask: ({ vehicle }) =>
    getPopupAreaBySectionApi({
      section_type: 'step_2_to_3',
      area_id: vehicle.firstStep.serviceAreaData?.id ?? 0,
    }),
  take: (reply) => reply?.data?.find(({ popup_type }) => popup_type === REFUSED_BOOKING) ?? null,
  fail: (error) => {
    throw error;
  },
});
