/*
 * Turns what a customer does with the open booking into an analytics event and hands it to the
 * native side. The thunk takes the booking from the store, `eventOf` picks the event's name and
 * assembles its fields from the small builders above it, and the result goes out as a pair of name
 * and fields. Names without a case, and a store without a booking, send nothing.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { checkBpUser } from '@common/state/business';
import type { AppThunk, RootState } from '@common/state/types';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

type Booking = VehicleBookingRecord;
type Extra = { screen?: string; tipAmount?: number };

/**
 * A time type without an entry here is reported as undefined.
 */
const TIME_TYPES: Record<string, string | undefined> = {
  [FTL_TIME_TYPE.IMMEDIATE]: 'Immediate',
  [FTL_TIME_TYPE.SCHEDULE]: 'Schedule',
  [FTL_TIME_TYPE.FULL_DAY]: 'Full day',
  [FTL_TIME_TYPE.LONG_HAUL]: 'Fixed Price Route',
};

/**
 * Fields shared by the cancellation and help events. An empty batch id becomes undefined, so it is
 * not reported as a batch.
 */
const baseOf = (booking: Booking, { user }: RootState) => ({
  'Customer Type': checkBpUser(user) ? 'BP' : 'Non-BP',
  'Time Type': TIME_TYPES[booking.time_type ?? ''],
  'Booking ID': booking.id,
  'Service Type ID': booking.service_type?.id,
  'Service Type Name': booking.service_type?.name,
  'Vehicle Type ID': booking.vehicle_type?.id,
  'Vehicle Type Name': booking.vehicle_type?.name,
  'Booking Status': booking.status,
  'Batch ID': booking.batch_id || undefined,
});

// The campaigns' reports read these flags as they are, whatever their names suggest.
const assignmentOf = ({ driver, fleet_partner }: Booking) => {
  // The driver is checked first, so a booking with both a driver and a fleet partner carries this
  // flag alone. With neither, it falls to the last one.
  if (driver) return { 'Is after Brisel timeout': true };
  return fleet_partner?.id ? { 'Is fleet accepted': true } : { 'Is driver accepted': true };
};

/**
 * An empty array flattens to nothing, so items without a value leave no gap: ids 7, null and 9
 * give "7, 9". A missing list gives an empty text.
 */
const listOf = <Item>(items: Item[] | null | undefined, field: keyof Item) =>
  (items ?? []).flatMap((item) => item[field] || []).join(', ');

/**
 * `new_gen_pod` decides COD only when no stop asks for either service. One stop with `need_pod`
 * and none with `need_cod` gives COD false, even if `new_gen_pod` is set.
 */
const servicesOf = (booking: Booking) => {
  const { booking_extra_requirements: extras, custom_reimbursements: claims } = booking;
  const hasCod = Boolean(booking.locations?.some(({ need_cod }) => need_cod));
  const hasPod = Boolean(booking.locations?.some(({ need_pod }) => need_pod));
  return {
    'Extra Service ID': listOf(extras, 'extra_requirement_id'),
    'Extra Service Name': listOf(extras, 'name'),
    'Reimbursement ID': listOf(claims, 'id'),
    'Reimbursement Name': listOf(claims, 'reimbursement_name'),
    COD: hasCod || hasPod ? hasCod : Boolean(booking.new_gen_pod),
    POD: hasPod,
    EMPOD: false,
  };
};

/**
 * A name without a case falls out of the switch as undefined, which the caller takes as nothing to
 * send.
 */
const eventOf = (
  name: string,
  extra: Extra,
  booking: Booking,
  state: RootState,
): [string, Record<string, unknown>] | undefined => {
  const id = { 'Booking ID': booking.id };
  switch (name) {
    case MOENGAGE_EVT.ADD_TIP_POPUP_CLOSED:
      return [name, id];
    case MOENGAGE_EVT.ADD_TIP_BUTTON_CLICKED:
      return [name, { ...id, Screen: extra.screen, 'Booking Status': booking.status }];
    case MOENGAGE_EVT.CONFIRM_ADD_TIP_CLICKED: {
      // The stored count covers earlier tips, so this one is the next: no count gives 1, and 2
      // gives 3.
      const Time = (state.vehicle.vendorTipping.tipping_times ?? 0) + 1;
      return [name, { ...id, Amount: extra.tipAmount, Time }];
    }
    // The name passed in only selects this case; the one sent depends on whether the booking has a
    // batch id.
    case MOENGAGE_EVT.CUSTOMER_CANCEL_AND_SAVE:
      return [
        booking.batch_id
          ? MOENGAGE_EVT.CUSTOMER_CANCELS_BATCH_BOOKING
          : MOENGAGE_EVT.CUSTOMER_CANCELS_SINGLE_BOOKING,
        { ...baseOf(booking, state), ...assignmentOf(booking) },
      ];
    // Chosen by batch in the same way, but this event also carries the extra services and
    // reimbursements.
    case MOENGAGE_EVT.CUSTOMER_CANCEL:
      return [
        booking.batch_id
          ? MOENGAGE_EVT.CLICK_CANCEL_ON_BATCH_MANAGEMENT
          : MOENGAGE_EVT.CLICK_CANCEL_ON_BOOKING_DETAIL,
        { ...baseOf(booking, state), ...assignmentOf(booking), ...servicesOf(booking) },
      ];
    case MOENGAGE_EVT.CUSTOMER_CHOOSE_CS_HELP:
    case MOENGAGE_EVT.CUSTOMER_CHOOSES_ONE_MORE_TRY:
    case MOENGAGE_EVT.CUSTOMER_CHOOSES_RETRY_WITH_LATER_TIME:
      return [name, baseOf(booking, state)];
  }
};

/** Reports what the customer did with the open booking. */
export const trackingMoEngage =
  (name: string, extra: Extra = {}): AppThunk =>
  (_dispatch, getState) => {
    const state = getState();
    const booking = state.vehicle.booking.detail;
    // Without a booking this stops before `eventOf`, which reads the booking's fields unchecked.
    const event = booking && eventOf(name, extra, booking, state);
    if (event) VehicleNativeFunction.trackMoengageEvent(...event, 'moengage');
  };
