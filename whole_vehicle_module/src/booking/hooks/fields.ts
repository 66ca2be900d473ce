// One hook for each thing that the screens read of the open booking.
import { COUNTRY_CODE } from '@common/booking/enums';
import { isBpBooking } from '@common/state/business';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { shallowEqual } from 'react-redux';
import { getBooking } from '../state/getters';
import { useVehicleSelector } from './store';

/**
 * Lets readers take fields without a null check before a booking has come; each field then reads
 * as undefined.
 */
const NO_BOOKING: VehicleBookingRecord = {};

/** Reads the open booking; before it has come, one without fields. */
export const useFromBooking = <Value>(
  read: (booking: VehicleBookingRecord) => Value,
  isEqual?: (one: Value, other: Value) => boolean,
) => useVehicleSelector((vehicle) => read(getBooking(vehicle) ?? NO_BOOKING), isEqual);

/**
 * The field comes as it is stored, null or undefined included. Hooks that promise a default add it
 * themselves.
 */
export const useBookingField = <Field extends keyof VehicleBookingRecord>(field: Field) =>
  useFromBooking((booking) => booking[field]);

/**
 * Equal lengths count as no change, whatever the items are: if one stop replaces another, the
 * selector keeps the earlier value. Two missing lists are equal, but a missing list and an empty
 * one are not, since undefined is not 0.
 */
export const hasSameLength = (one?: unknown[] | null, other?: unknown[] | null) =>
  one?.length === other?.length;

/**
 * Unlike the field hooks, this passes on what `getBooking` returns, so callers must handle a
 * missing booking.
 */
export const useBooking = () => useVehicleSelector(getBooking);
export const useBookingId = () => useBookingField('id');
export const useCustomerId = () => useBookingField('customer_id');
export const useBookingStatus = () => useBookingField('status');
export const useHeaderStatus = useBookingStatus;
export const useTimeType = () => useBookingField('time_type');
export const useBookingType = () => useBookingField('booking_type');
export const useIsBpBooking = () => useFromBooking(isBpBooking);
/**
 * A missing flag reads as false.
 */
export const useIsInbound = () => Boolean(useBookingField('isInbound'));
export const useAttachments = () => useBookingField('booking_attachments');

/** The booking's own market, in lower case. */
export const useCountryCode = () => useBookingField('country_code')?.toLowerCase() || 'id';
/**
 * Relies on the lower-case code from `useCountryCode`. A booking without a country counts as "id",
 * so this is false for it.
 */
export const useIsBookingPhilippines = () => useCountryCode() === COUNTRY_CODE.PH;

/**
 * Follows the list itself, so it also notices changes inside it that replace the list, which the
 * two hooks below ignore.
 */
export const useLocations = () => useBookingField('locations');

/** Follows only the number of stops. */
export const useLocationByIds = () =>
  useFromBooking(({ locations }) => (locations ?? []).map(({ id }) => id), hasSameLength);

/** Follows only the number of stops. */
export const useLocationReimbursements = () =>
  useVehicleSelector(
    ({ booking }) => booking.reimbursement?.location_reimbursements,
    hasSameLength,
  );

// --- The price ---

const fullDaysOf = (booking: VehicleBookingRecord) => booking.full_day_selected_amount ?? 0;
/**
 * The vehicle type and its settings may each be missing; the working time is then 0.
 */
const workingTimeOf = ({ vehicle_type }: VehicleBookingRecord) =>
  vehicle_type?.settings?.full_day_working_time ?? 0;

/**
 * `||` turns null, undefined and an empty text alike into 0.
 */
export const useSubTotal = () => useBookingField('subtotal') || 0;
/**
 * Shares its reader with `useStandard`, so both show the same amount and the same default.
 */
export const useFullDaySelectedAmount = () => useFromBooking(fullDaysOf);
export const useFullDayWorkingTime = () => useFromBooking(workingTimeOf);
export const useTotalWorkingDay = () =>
  useFromBooking(({ distance_fee_details }) => distance_fee_details?.total_working_days ?? 0);
export const useSurchargesAdjustments = () => useBookingField('surcharges_adjustments') || 0;
/**
 * Anything empty becomes null, so callers have a single value to test for.
 */
export const useCustomReimbursements = () => useBookingField('custom_reimbursements_info') || null;
export const useBookingExtraRequirements = () => useBookingField('booking_extra_requirements');
export const useBookingExtraRequirementsNegativePosition = () =>
  useBookingField('booking_extra_requirements_negative_position');
export const useBookingBadges = () => useBookingField('booking_badges');
export const useSettlementDetails = () => useBookingField('settlement_details');
/**
 * Foot notes lie beside the booking's detail in the state, not in the record, so `useFromBooking`
 * cannot reach them.
 */
export const useFootNotes = () => useVehicleSelector(({ booking }) => booking.footNotes);

/**
 * The reader makes a new object on each run. `shallowEqual` compares its fields one by one;
 * without it, the result would look changed each time the selector ran, even with the same fees.
 */
export const useStandard = () =>
  useFromBooking(
    (booking) => ({
      distanceFees: booking.distance_fees || 0,
      bookingType: booking.booking_type,
      totalDistance: booking.total_distance,
      wayPointFees: booking.way_point_fees ?? 0,
      fullDaySelectedAmount: fullDaysOf(booking),
      fullDayWorkingTime: workingTimeOf(booking),
    }),
    shallowEqual,
  );

/**
 * No defaults here: a fee the booking lacks stays undefined, so a view can tell it from a fee of
 * 0. New fields should stay flat, as `shallowEqual` compares nested objects by reference.
 */
export const useExtraServicesParams = () =>
  useFromBooking(
    (booking) => ({
      newGenPod: booking.new_gen_pod,
      codPodFees: booking.cod_pod_fees,
      afterHourServiceFees: booking.after_hour_service_fees,
      surchargesFees: booking.surcharges_fees,
      outOfServiceArea: booking.out_of_service_area_fee,
    }),
    shallowEqual,
  );

/**
 * Both amounts fall back to 0 only for null and undefined.
 */
export const useInitBusinessService = () =>
  useFromBooking(
    (booking) => ({
      companyTypeDiscount: booking.company_type_discount ?? 0,
      businessCreditAmount: booking.business_credit_amount ?? 0,
    }),
    shallowEqual,
  );

/**
 * Three kinds of value: fees default to 0, the permissions become real booleans, and the two
 * free-reimbursement fields pass through unchanged, possibly undefined.
 */
export const useReimbursementParam = () =>
  useFromBooking(
    (booking) => ({
      tollsFees: booking.tolls_fees ?? 0,
      parkingFees: booking.parking_fees ?? 0,
      waitingTimeFees: booking.waiting_time_fees ?? 0,
      // Never 0, which a view would draw.
      allowTollFees: Boolean(booking.allow_tolls_fees),
      allowParkingFees: Boolean(booking.allow_parking_fees),
      allowWaitingTimeFees: Boolean(booking.allow_waiting_time_fees),
      freeReimbursements: booking.free_reimbursements,
      freeReimbursementMaxCap: booking.free_reimbursement_max_cap,
    }),
    shallowEqual,
  );
