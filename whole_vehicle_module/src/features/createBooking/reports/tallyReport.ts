/*
 * Gathers one estimate from the first step and the booking form, and reports it to Moengage,
 * Pinpoint and OpenPanel. Fees, distance, time and the need for delivery papers are worked out
 * once, then written into two records: one for Moengage that leaves out what is undefined, and one
 * for the other two that keeps every key. A caller can pass in overrides where the store doesn't
 * hold the values to be reported.
 */
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { CREATE_STACK } from '@common/navigation/routes';
import type { AppThunk, Id } from '@common/state/types';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import type { TimeTypeSelection } from '@vehicle/core/firstStepTypes';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import type { TallyResponse } from '../state/types';

/**
 * Each value given here goes before the one in the store; what is left out is read from the store.
 */
type Overrides = {
  tallyResponse?: TallyResponse;
  prevTimeTypeSelected?: TimeTypeSelection;
  prevVehicleSelectedId?: Id;
};

const { SCHEDULE, FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;
/**
 * A type without an entry, such as an immediate booking, comes out as undefined, and present then
 * drops the property.
 */
const MOENGAGE_TIME_TYPES: Record<string, string> = {
  [SCHEDULE]: 'schedule',
  [FULL_DAY]: 'full day',
  [LONG_HAUL]: 'fpr',
};

/**
 * Drops only undefined: null, 0 and false are kept and sent.
 */
const present = (record: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));
/**
 * Keeps 0, false and empty strings; only null and undefined turn into the word.
 */
const orNull = (value: unknown) => value ?? 'null';
const asFlag = (value: unknown) => String(Boolean(value));
/**
 * A missing time has to stay undefined. Parsing it would give NaN, which neither present nor
 * orNull would catch.
 */
const toMilliseconds = (time?: string) => (time ? new Date(time).getTime() : undefined);

/** Reports the estimate that the customer sees. Each service has its own names and roundings. */
export const trackingTallyThunk =
  (screen: string = CREATE_STACK.FIRST_STEP_SCREEN, overrides: Overrides = {}): AppThunk =>
  (_, getState) => {
    const { firstStep, createBooking } = getState().vehicle;
    const { vehicleSelected, timeTypeSelected, locationCorrection } = firstStep;
    // Only the estimate is replaced; extras, reimbursements and paper fees in the total still come
    // from the store.
    const tally = overrides.tallyResponse ?? createBooking.tallyResponse;
    const timeType = overrides.prevTimeTypeSelected ?? timeTypeSelected;
    const isFirstStep = screen === CREATE_STACK.FIRST_STEP_SCREEN;

    // The return stop counts only while the return discount is on. Otherwise null stands in the
    // list, which the optional chaining below passes over.
    const returnLeg = firstStep.isReturnDiscount ? firstStep.returnDiscountLocation : null;
    const stops = [firstStep.pickupLocation, ...firstStep.locationPickerList, returnLeg];
    const isPod = stops.some((stop) => stop?.needPod);
    const isCod = stops.some((stop) => stop?.needCod);
    // The form needed comes from the location check, while the stops tell whether it is wanted at
    // all; a flag is true only when both agree.
    const isSignedForm = locationCorrection?.cod_pod === 'cpod';
    const isNewGeneration = locationCorrection?.cod_pod === 'new_gen_pod';

    // With a subtotal of 100, extras of 20, reimbursements of 5 and paper fees of 3, the total is
    // 128. A missing subtotal adds nothing.
    const totalFees =
      (createBooking.totalReimbursment || 0) +
      (tally?.subtotal || 0) +
      createBooking.totalExtraPrice +
      (createBooking.codPodFees || 0);
    const distance = tally?.total_distance || 0;
    const minutes = (tally?.transit_time || 0) / 60;

    VehicleNativeFunction.trackMoengageEvent(
      MOENGAGE_EVT.TALLY_INFO,
      present({
        'Total Fees': totalFees,
        Distance: distance,
        Duration: Math.floor(minutes),
        'Booking Step': isFirstStep ? 'Step 1' : 'Step 2',
        'Surge AI': tally?.surge_ai,
        Surge: tally?.surcharges_fees,
        'Special Adjustment': tally?.surcharges_adjustments,
        'Distance Fee': tally?.distance_fees,
        'Added Location Fee': tally?.way_point_fees,
        'Vehicle Type ID': overrides.prevVehicleSelectedId ?? vehicleSelected?.id,
        'Time Type': MOENGAGE_TIME_TYPES[timeType?.type ?? ''],
        'Quick Choice Schedule Time': timeType?.quickChoice?.schedule_time,
        'Quick Choice Time Type': timeType?.quickChoice?.time_type,
        'Pickup Time': toMilliseconds(timeType?.pickupTime),
        'SF POD': asFlag((isPod || isCod) && isSignedForm),
        'EM POD': asFlag(isPod && isNewGeneration),
      }),
      'moengage',
    );

    // Missing values go as the word "null" and flags as "true" or "false", so the keys are the
    // same for every estimate. The duration is rounded to the nearest minute here: 90 seconds give
    // 2, where Moengage gets 1.
    const report = {
      total_fees: totalFees,
      distance,
      duration: Math.round(minutes),
      booking_step: isFirstStep ? 'step_1' : 'step_2',
      vehicle_type_id: orNull(vehicleSelected?.id),
      time_type: timeType?.type === LONG_HAUL ? 'fpr' : timeType?.type || 'null',
      quick_choice_schedule_time: orNull(timeTypeSelected?.quickChoice?.schedule_time),
      quick_choice_time_type: orNull(timeType?.quickChoice?.time_type),
      pickup_time: orNull(toMilliseconds(timeTypeSelected?.pickupTime)),
      sf_pod: asFlag(isPod && isSignedForm),
      em_pod: asFlag(isPod && isNewGeneration),
      surge_ai: asFlag(tally?.surge_ai),
      surge: orNull(tally?.surcharges_fees),
      special_adjustment: orNull(tally?.surcharges_adjustments),
      distance_fee: orNull(tally?.distance_fees),
      added_location_fee: orNull(tally?.way_point_fees),
    };
    PinpointUtils.trackingTally(report);
    OpenPanelUtils.trackingTally(report);
  };
