import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { CREATE_STACK } from '@common/navigation/routes';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, RootState } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { handleError } from '@vehicle/core/errors';
import type { TimeTypeSelection } from '@vehicle/core/firstStepTypes';
import { isRouteShown } from '@vehicle/core/navigation';
import { estimateLongHaulApi, fetchDistanceFeeV1Api, type TallyRequest } from '../api';
import { trackingTallyThunk } from '../reports/tallyReport';
import { areServicesCurrent } from '../services/servicesOf';
import { setTallyData } from '../state/createBookingSlice';
import { setIsUpdateTally } from '../state/firstStepSlice';
import { getFullDaySelectedAmount } from '../state/selectors';
import type { TallyResponse } from '../state/types';
import { isNotServed } from '../stops/locationChecks';
import { getLocatedStops, getStops, isLocated } from '../stops/stops';

/** Whether the area has estimates, and the chosen vehicle type doesn't refuse them. */
export const isTallyOn = ({
  serviceAreaData,
  vehicleSelected,
}: RootState['vehicle']['firstStep']) =>
  Boolean(serviceAreaData?.settings?.enable_tally_and_transit_time) &&
  (!vehicleSelected || Boolean(vehicleSelected.settings?.tally_enabled));

/** Two stops, or the pickup of a full day. From where nobody drives, there is no price. */
export const hasRouteToPrice = (firstStep: RootState['vehicle']['firstStep']) => {
  const { pickupLocation, timeTypeSelected } = firstStep;
  if (isNotServed(pickupLocation)) return false;
  const isFullDay = timeTypeSelected?.type === FTL_TIME_TYPE.FULL_DAY;
  return getLocatedStops(firstStep).length > 1 || (isFullDay && isLocated(pickupLocation));
};

const buildRequest = (
  state: RootState,
  time_type: FtlTimeType | undefined,
  isFirstStep: boolean,
): TallyRequest => {
  const { firstStep, createBooking } = state.vehicle;
  const days = getFullDaySelectedAmount(state.vehicle);
  return {
    vehicle_type_id: firstStep.vehicleSelected?.id,
    time_type,
    round_trip_discount: firstStep.isReturnDiscount,
    pickup_time: firstStep.timeTypeSelected?.pickupTime,
    company_id: selectCompanyId(state),
    full_day_selected_amount: isFirstStep ? 1 : days,
    locations_are_changed: firstStep.areLocationChanged,
    eta_locations_id: createBooking.tallyResponse?.eta_locations_id,
    locations_attributes: getStops(firstStep)
      .filter(isLocated)
      .map((stop) => ({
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

/**
 * Step two adds the further full days to the fare of one, and asks itself how long they last. An
 * estimate that comes after it must undo neither.
 */
const keepFullDays = (tally: TallyResponse | undefined, asked: TallyRequest, state: RootState) => {
  const held = state.vehicle.createBooking.tallyResponse;
  if (!tally || asked.time_type !== FTL_TIME_TYPE.FULL_DAY) return tally;
  const days = asked.full_day_selected_amount;
  if (days > 1) return { ...tally, subtotal: held?.subtotal ?? (tally.subtotal ?? 0) / days };
  const isLater = [CREATE_STACK.BOOKING_STEP_TWO, CREATE_STACK.BOOKING_STEP_THREE].some(
    isRouteShown,
  );
  return held && isLater ? { ...tally, transit_time: held.transit_time } : tally;
};

const latestTally = createLatest();

/** The choice has changed: an estimate that is on its way is for the one before. */
export const cancelTally = latestTally.cancel;

/** The present choice has no estimate, and that of an earlier one would be taken for it. */
export const forgetTally: AppThunk = (dispatch, getState) => {
  if (getState().vehicle.createBooking.tallyResponse) dispatch(setTallyData(undefined));
};

type TallyArgument = {
  /** In place of the chosen one. */
  timeType?: FtlTimeType;
  /** The route name of the screen that asks. */
  screen?: string;
};

/**
 * Asks what the booking would cost and how far and long it would go. The held estimate stays until
 * a new one comes, or fails to. Whatever changes the first step asks anew: only the newest counts.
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
    const isFirstStep = screen === CREATE_STACK.FIRST_STEP_SCREEN;

    try {
      // The vehicle may still be one of another area, or of another account.
      const isWaiting = isFirstStep && !areServicesCurrent(state);
      if (isWaiting || !isTallyOn(firstStep) || !hasRouteToPrice(firstStep)) {
        return void dispatch(forgetTally);
      }
      const { timeTypeSelected, vehicleSelected } = firstStep;
      const type = timeType || timeTypeSelected?.type;
      const request = buildRequest(state, type, isFirstStep);
      const headers = { 'X-Visitor-Id': app.visitorId, 'X-Api-Version': 'v2' };
      const reply =
        type === FTL_TIME_TYPE.LONG_HAUL
          ? await estimateLongHaulApi(request, headers)
          : await fetchDistanceFeeV1Api(request, headers);
      if (!isNewest()) return;

      const tally = reply?.object ?? undefined;
      dispatch(setTallyData(keepFullDays(tally, request, getState())));
      if (isFirstStep) {
        const prevTimeTypeSelected = { ...timeTypeSelected, type } as TimeTypeSelection;
        dispatch(
          trackingTallyThunk(screen, {
            prevTimeTypeSelected,
            prevVehicleSelectedId: vehicleSelected?.id,
            tallyResponse: tally,
          }),
        );
      }
      return tally;
    } catch (error) {
      if (!isNewest()) return;
      // Later steps ask for another pickup time alone: the way is as far and as long as before.
      if (isFirstStep) dispatch(forgetTally);
      const { status, message } = error as ApiError;
      if (status !== 500) handleError(status, message);
    } finally {
      if (isNewest()) dispatch(setIsUpdateTally(isRouteShown('FirstStep')));
    }
  },
);
