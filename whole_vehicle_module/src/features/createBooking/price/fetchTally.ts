import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { CREATE_STACK } from '@common/navigation/routes';
import { createLatest } from '@common/state/latest';
import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { handleError } from '@vehicle/core/errors';
import type { TimeTypeSelection } from '@vehicle/core/firstStepTypes';
import { isRouteShown } from '@vehicle/core/navigation';
import isEqual from 'lodash/isEqual';
import { getCompanyId } from '../account/account';
import { fetchDistanceFeeV1Api, fetchDistanceFeeV2Api, type TallyRequest } from '../api';
import { trackingTallyThunk } from '../reports/tallyReport';
import { setTallyData } from '../state/createBookingSlice';
import { setIsUpdateTally } from '../state/firstStepSlice';
import type { TallyResponse } from '../state/types';
import { getStops, isLocated } from '../stops/stops';

/** Whether the area has estimates, and the chosen vehicle type doesn't refuse them. */
export const isTallyOn = ({
  serviceAreaData,
  vehicleSelected,
}: RootState['vehicle']['firstStep']) =>
  Boolean(serviceAreaData?.settings?.enable_tally_and_transit_time) &&
  (!vehicleSelected || Boolean(vehicleSelected.settings?.tally_enabled));

const getLocated = ({ vehicle }: RootState) => getStops(vehicle.firstStep).filter(isLocated);

const getRoute = (state: RootState) =>
  getLocated(state).map(({ latitude, longitude }) => [latitude, longitude]);

const buildRequest = (
  state: RootState,
  time_type: FtlTimeType | undefined,
  isFirstStep: boolean,
): TallyRequest => {
  const { firstStep, createBooking } = state.vehicle;
  const days = createBooking.extraServices?.full_day_pricing?.selected_amount || 1;
  return {
    vehicle_type_id: firstStep.vehicleSelected?.id,
    time_type,
    round_trip_discount: firstStep.isReturnDiscount,
    pickup_time: firstStep.timeTypeSelected?.pickupTime,
    company_id: getCompanyId(state),
    full_day_selected_amount: isFirstStep ? 1 : days,
    locations_are_changed: firstStep.areLocationChanged,
    eta_locations_id: createBooking.tallyResponse?.eta_locations_id,
    locations_attributes: getLocated(state).map((stop) => ({
      address_components: stop.addressComponents,
      latitude: stop.latitude,
      longitude: stop.longitude,
      name: stop.locationName,
      need_cod: stop.needCod ?? false,
      need_pod: stop.needPod ?? false,
      cod_invoice_fees: stop.codInvoiceFees ?? '',
    })),
    flow: 'tally',
    booking_id: createBooking.bookingId,
  };
};

const latestTally = createLatest();

type TallyArgument = {
  /** In place of the chosen one. */
  timeType?: FtlTimeType;
  /** The route name of the screen that asks. */
  screen?: string;
};

/**
 * Asks what the booking would cost and how far and long it would go. The held estimate stays until
 * a new one comes. An answer is dropped when a newer request is out or the route has changed.
 */
export const fetchTally = createAppThunk(
  'VEHICLE/GET_TALLY',
  async (
    { timeType, screen = CREATE_STACK.FIRST_STEP_SCREEN }: TallyArgument,
    { dispatch, getState },
  ): Promise<TallyResponse | undefined> => {
    const isNewest = latestTally.begin();
    const state = getState();
    const { firstStep, app } = state.vehicle;
    const route = getRoute(state);
    const isCurrent = () => isNewest() && isEqual(route, getRoute(getState()));

    try {
      if (!isTallyOn(firstStep)) return;
      const { timeTypeSelected, vehicleSelected } = firstStep;
      const isFirstStep = screen === CREATE_STACK.FIRST_STEP_SCREEN;
      const type = timeType || timeTypeSelected?.type;
      const request = buildRequest(state, type, isFirstStep);
      const headers = { 'X-Visitor-Id': app.visitorId, 'X-Api-Version': 'v2' };
      const reply =
        type === FTL_TIME_TYPE.LONG_HAUL
          ? await fetchDistanceFeeV2Api<{ object?: TallyResponse } | undefined>(request, headers)
          : await fetchDistanceFeeV1Api(request, headers);
      if (!isCurrent()) return;

      dispatch(setTallyData(reply?.object));
      if (isFirstStep) {
        const prevTimeTypeSelected = { ...timeTypeSelected, type } as TimeTypeSelection;
        dispatch(
          trackingTallyThunk(screen, {
            prevTimeTypeSelected,
            prevVehicleSelectedId: vehicleSelected?.id,
            tallyResponse: reply?.object,
          }),
        );
      }
      return reply?.object;
    } catch (error) {
      const { status, message } = error as ApiError;
      if (isCurrent() && status !== 500) handleError(status, message);
    } finally {
      if (isNewest()) dispatch(setIsUpdateTally(isRouteShown('FirstStep')));
    }
  },
);
