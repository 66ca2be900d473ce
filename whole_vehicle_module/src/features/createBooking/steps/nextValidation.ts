/*
 * Checks step one when Next is pressed and returns an outcome: go on, something is missing or too
 * early, or stay for another reason. Choices, addresses and their exactness are read from the
 * state first, and only then is the server asked, for distances and then about the stops. That
 * last answer goes through a list of rules, which may write to the store or open a sheet. A rule
 * returns undefined to leave the decision to the next one, and if none decides, the stops are
 * refused.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { CREATE_STACK } from '@common/navigation/routes';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, RootState } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { getLazyAddressComponentError } from '@vehicle/core/addressComponents';
import { selectIsEditing, setOSAModalShow } from '@vehicle/core/appSlice';
import { handleErrorFirstStep } from '@vehicle/core/errors';
import type {
  FirstStepLocation,
  LocationCorrection,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import type { OsaModalRequest } from '@vehicle/core/types';
import { FIRST_STEP_MISSING } from '../state/enums';
import { OUTCOMES } from '../state/firstStepOutcomes';
import {
  clearErrors,
  type FirstStepState,
  setLocationCorrectionData,
  setLocationPickerList,
  setLocationSelected,
  setLocationsErr,
  setLocationsLazyErr,
  setShowScreenLoading,
  setTimeTypeSelected,
} from '../state/firstStepSlice';
import { startsAtSamePlace } from '../stops/findPickup';
import { checkDistanceErrForAllLocations, checkFirstStepLocations } from '../stops/locationChecks';
import { isComplete } from '../stops/stops';
import { handleSwitchToLongHaul } from '../time/longHaul';
import { getMinPickupTimeV2, isValidBookingTime } from '../time/pickupTime';

const { SERVICE, VEHICLE, TIME_TYPE, LOCATION, NONE, NEXT, INVALID_TIME_SWITCH_LONG_HAUL } =
  FIRST_STEP_MISSING;
const { IMMEDIATE, SCHEDULE, FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;

/** What is missing, or the time type whose chosen time is too early. */
type NextOutcome = FIRST_STEP_MISSING | FtlTimeType;

/**
 * The order settles what is asked for first when several choices are missing. With nothing missing
 * the result is undefined, and the caller compares with exactly that, so even a falsy outcome
 * would count.
 */
const findMissingChoice = (firstStep: FirstStepState) => {
  const { serviceList, serviceSelected, vehicleSelected, timeTypeSelected } = firstStep;
  if (serviceList.length > 0 && !serviceSelected?.id) return SERVICE;
  if (!vehicleSelected?.id) return VEHICLE;
  if (!timeTypeSelected?.type) return TIME_TYPE;
};

/** Empty rows may stay, as long as the others make a route. */
const areStopsMissing = ({ pickupLocation, ...firstStep }: FirstStepState) => {
  // A full day may have no drop-offs, but those that are named still have to be complete.
  const isPickupEnough = firstStep.timeTypeSelected?.type === FULL_DAY;
  const named = firstStep.locationPickerList.filter(({ address }) => address);
  const isRoute = named.every(isComplete) && (isPickupEnough || named.length > 0);
  return !isComplete(pickupLocation) || !isRoute;
};

/** Asks for what an address lacks, stop by stop. */
const findLazyAddresses = ({ vehicle: { firstStep }, setting }: RootState) =>
  [firstStep.pickupLocation, ...firstStep.locationPickerList]
    .map((stop, position) => ({
      idx: position - 1,
      lazyAddressErr: stop.address ? getLazyAddressComponentError(stop, setting.serverConfig) : '',
    }))
    .filter(({ lazyAddressErr }) => lazyAddressErr);

const latestNext = createLatest();

type Answered = {
  dispatch: AppDispatch;
  state: RootState;
  answer: LocationCorrection;
  /** The stops that were sent. The answer counts them, the pickup as 0. */
  stops: FirstStepLocation[];
  vehicle: VehicleType;
  timeType: TimeTypeSelection;
};

const openSheet = (dispatch: AppDispatch, sheet: Omit<OsaModalRequest, 'isVisible' | 'screen'>) =>
  dispatch(setOSAModalShow({ isVisible: true, screen: CREATE_STACK.FIRST_STEP_SCREEN, ...sheet }));

/** A route with a fixed price is booked as one, if there is time enough for it. */
const switchToLongHaul = ({ dispatch, state, answer, vehicle, timeType }: Answered) => {
  if (!answer.long_haul_address_valid) return;
  const verdict = handleSwitchToLongHaul({
    selectedVehicle: vehicle,
    timeTypeSelected: timeType,
    isEditBooking: selectIsEditing(state),
  });
  if (verdict === INVALID_TIME_SWITCH_LONG_HAUL) return verdict;

  const { show_long_haul_time_type, long_haul_enabled } = vehicle.settings ?? {};
  const isOffered = show_long_haul_time_type && long_haul_enabled;
  // Where the long haul isn't offered as a time type, the customer keeps seeing the one that was
  // chosen, say schedule, though the booking is stored as LONG_HAUL.
  const displayType = isOffered ? undefined : timeType.displayType;
  dispatch(setTimeTypeSelected({ ...timeType, type: LONG_HAUL, displayType }));
  dispatch(setLocationCorrectionData(answer));
  return NEXT;
};

const findEarlyPickup = ({ state, vehicle, timeType }: Answered) => {
  const { type, quickChoice, pickupTime } = timeType;
  // An edited booking, an immediate one, a quick choice and a missing time aren't held to a lead.
  // Otherwise the outcome is the time type itself: with a minimum_pickup_time_schedule of 120, a
  // scheduled pickup 90 minutes ahead gives schedule.
  if (selectIsEditing(state) || type === IMMEDIATE || quickChoice?.id || !pickupTime) return;
  const lead = getMinPickupTimeV2(type, vehicle.settings);
  if (!isValidBookingTime(Date.parse(pickupTime), lead)) return type;
};

/** Stops there: what the server has said holds for a long haul. */
const switchToSchedule = ({ dispatch, answer, timeType }: Answered) => {
  if (!answer.change_longhaul_to_schedule) return;
  dispatch(setTimeTypeSelected({ ...timeType, type: SCHEDULE, displayType: SCHEDULE }));
  return NONE;
};

/** The two switches work in opposite senses: one allows drop-offs there, the other asks at pickups. */
const offerToSchedule = ({ dispatch, state, answer, stops, timeType }: Answered) => {
  if (timeType.type.toLowerCase() !== IMMEDIATE) return;
  // Takes the first extended position that is also outside: with [2, 3] and [3] that is 3. The
  // pickup is position 0, which is why the next line compares with undefined and doesn't test for
  // a falsy value.
  const position = answer.extended_list?.find((one) => answer.outside_list?.includes(one));
  if (position === undefined) return;
  const settings = state.setting.serverConfig;
  const isAsked =
    position === 0
      ? settings.allow_pickup_inside_extend_area_for_scheduled_booking
      : !settings.allow_drop_off_inside_extend_area_for_immediate_booking;
  if (!isAsked) return;

  const location = stops[position];
  // A position beyond the stops that were sent opens no sheet and leaves the decision to the next
  // rule.
  if (!location) return;
  openSheet(dispatch, {
    isOSA: false,
    isChangeTimeType: true,
    location,
    locationKey: location.key,
    locationIndex: position - 1,
  });
  return NONE;
};

const acceptStops = ({ dispatch, answer, stops }: Answered) => {
  if (!answer.is_inside) return;
  // Stored before the notice is considered, so the answer is kept even when the outcome is NONE.
  // One stop with isSkipCheckExtService is enough to skip the notice for the whole route.
  dispatch(setLocationCorrectionData(answer));
  const isNoticeDue = Boolean(answer.oos_popup_content?.length);
  if (!isNoticeDue || stops.some((stop) => stop.isSkipCheckExtService)) return NEXT;
  openSheet(dispatch, { isOSA: false });
  return NONE;
};

const refuseStops = ({ dispatch, state, answer, timeType }: Answered) => {
  const outside = answer.outside_list ?? [];
  const isFMZErr = timeType.type === FULL_DAY && outside.length > 0;
  const isOSA = !isFMZErr;
  // The answer counts from the pickup and the list from the first drop-off, so 3 becomes 2 and the
  // pickup becomes -1.
  const indexes = outside.map((position) => position - 1);
  dispatch(setLocationsErr({ isOSAError: isOSA, isFMZErr, indexes }));
  const { countryCode } = state.vehicle.firstStep.pickupLocation;
  openSheet(dispatch, { countryCode, isFMZErr, isOSA });
  return isFMZErr ? NONE : LOCATION;
};

/** In this order: a later rule counts on what the earlier ones have let pass. */
const RULES_OF_THE_ANSWER: ((answered: Answered) => NextOutcome | undefined)[] = [
  switchToLongHaul,
  findEarlyPickup,
  switchToSchedule,
  offerToSchedule,
  acceptStops,
];

/** Whether the customer may go on to step two. The first rule that objects gives the outcome. */
export const onFirstStepNext = createAppThunk(
  OUTCOMES.onFirstStepNext.type,
  async (_: undefined, { dispatch, getState, rejectWithValue }) => {
    dispatch(setLocationSelected(''));
    const given = getState().vehicle.firstStep;
    const missing = findMissingChoice(given);
    if (missing !== undefined) return missing;

    if (areStopsMissing(given)) {
      dispatch(setLocationsErr({ forAll: true, indexes: [], isEmptyErr: true }));
      return LOCATION;
    }
    const named = given.locationPickerList.filter(({ address }) => address);
    // The empty rows go before any index is worked out. The lazy address check then reads the
    // state anew, so its indexes fit the shortened list, and so do those of the server's answers.
    if (named.length < given.locationPickerList.length) dispatch(setLocationPickerList(named));

    const lazyAddresses = findLazyAddresses(getState());
    if (lazyAddresses.length > 0) {
      dispatch(setLocationsLazyErr(lazyAddresses));
      return LOCATION;
    }

    dispatch(clearErrors({ isDistanceErr: false }));
    // This snapshot is what the server is asked about and what the rules work on, even if the
    // store changes meanwhile. It is taken after the empty rows are gone.
    const state = getState();
    const { firstStep } = state.vehicle;
    const vehicle = firstStep.vehicleSelected as VehicleType;
    const timeType = firstStep.timeTypeSelected as TimeTypeSelection;
    const stops = [firstStep.pickupLocation, ...firstStep.locationPickerList];
    dispatch(setShowScreenLoading(true));

    // The customer may leave meanwhile, or a link bring another booking.
    const isCurrent = latestNext.begin(() => startsAtSamePlace(state, getState()));
    const indexes = await checkDistanceErrForAllLocations({
      locations: stops,
      vehicleId: vehicle.id,
      companyId: selectCompanyId(state),
    });
    // Without this, a late reply would mark stops of a booking that has been given up. The second
    // request is followed by the same check.
    if (!isCurrent()) return NONE;
    if (indexes) {
      dispatch(setLocationsErr({ indexes, isDistanceErr: true }));
      return LOCATION;
    }

    dispatch(clearErrors({ isOutSideCountryErr: false, isOSAError: false, isFMZErr: false }));
    let answer: LocationCorrection;
    try {
      // With no answer the rules find no flag to act on. Unless the pickup is too early, the press
      // then ends in refuseStops with no stop marked as outside.
      answer = (await checkFirstStepLocations(state)) ?? {};
    } catch (error) {
      const failure = error as ApiError;
      handleErrorFirstStep(failure.status);
      return rejectWithValue(failure);
    }
    if (!isCurrent()) return NONE;
    const answered = { dispatch, state, answer, stops, vehicle, timeType };
    // The first outcome ends the loop. With a long haul lead of 12 hours, a pickup 6 minutes ahead
    // on a fixed-price route gives INVALID_TIME_SWITCH_LONG_HAUL and doesn't get as far as
    // findEarlyPickup.
    for (const rule of RULES_OF_THE_ANSWER) {
      const outcome = rule(answered);
      if (outcome !== undefined) return outcome;
    }
    return refuseStops(answered);
  },
);
