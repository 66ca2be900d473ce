/*
 * Assembles the body of a booking request from the whole form: the first step, the chosen extras,
 * the price and the payment. The helpers here each build one part, and buildBookingRequest joins
 * them, reading the state without changing it. Two questions steer much of the result: whether a
 * booking id exists yet, and whether checkNormalEdit holds. In a normal edit, stops and their
 * extras first get the ids of the booked records, and only then are formatted.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { selectCompanyId } from '@common/state/business';
import type { RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { now } from '@common/utils/now';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { isTallyOn } from '../price/fetchTally';
import {
  checkNormalEdit,
  getFullDaySelectedAmount,
  getGroup,
  getLocationsSelector,
  getPayment,
  getPriceRecord,
  getTag,
  isPaidOnline,
  type VehicleState,
} from '../state/selectors';
import type { FeeSwitches, PriceRecord } from '../state/types';
import { hasCodOrPod } from '../stops/stops';
import {
  formatAllBadges,
  formatAllExtras,
  formatLocation,
  formatPayment,
  handleFormatExtraRequirement,
  handleReimbursement,
  unlessEmpty,
} from './formatChoices';

const DUPLICATE = 'customer_duplicate';

/** Credit that was taken off the total is booked, also where its switch isn't shown. */
const getUseCredit = (price: PriceRecord = {}) => {
  // Only a strict true counts as used. Where the switch is shown, the answer is a plain true or
  // false.
  const isUsed = price.use_credit === true;
  if (price.showUseCredit) return isUsed;
  // The amounts may be missing: Number(undefined) is NaN, and NaN > 0 is false.
  const isDeducted = Number(price.credit_amount) > 0 || Number(price.cashback_credit_used) > 0;
  // Gives true or undefined, never false: a hidden switch with 5 of cashback used gives true, and
  // with both amounts at 0 the field stays undefined.
  return (isUsed && isDeducted) || undefined;
};

const formatFeeSwitches = ({ createBooking: form }: VehicleState) => {
  // The form's own value wins even when it is false; the company's setting fills in only for null
  // or undefined.
  const chosen = (field: keyof FeeSwitches) =>
    form[field] ?? form.extraServices?.company_settings?.[field];
  return {
    allow_parking_fees: chosen('allow_parking_fees'),
    allow_tolls_fees: chosen('allow_tolls_fees'),
    allow_waiting_time_fees: chosen('allow_waiting_time_fees'),
  };
};

const formatEstimate = ({ firstStep, createBooking }: VehicleState) => {
  const { total_distance, transit_time, worst_transit_time, eta_locations_id } =
    createBooking.tallyResponse ?? {};
  const isOn = isTallyOn(firstStep);
  // Without a valid pickup time the parse gives NaN, and the trip is reckoned from the present
  // moment.
  const start = Date.parse(firstStep.timeTypeSelected?.pickupTime ?? '') || now();
  // Seconds are added to the start: 3600 after a pickup at 10:00 UTC gives 11:00 UTC. Zero or a
  // missing value gives no time, so the worst case can be absent while the expected arrival is
  // there.
  const after = (seconds?: number | null) =>
    seconds ? new Date(start + seconds * 1000).toISOString() : undefined;
  return {
    total_distance: isOn ? total_distance : undefined,
    estimate_transit_times_attributes:
      isOn && transit_time
        ? [{ eta: after(transit_time), worst_case_eta: after(worst_transit_time) }]
        : undefined,
    eta_locations_id: transit_time ? eta_locations_id : undefined,
  };
};

const formatSubAccount = (vehicle: VehicleState) => {
  const tag = getTag(vehicle);
  if (!tag) return;
  // The id is that of the record already tied to the booking and goes along only in a normal edit;
  // sub_account_id names the chosen tag itself.
  return {
    id: checkNormalEdit(vehicle) ? vehicle.createBooking.subAccountTagId : undefined,
    sub_account_id: tag.id,
    sub_account_name: tag.name,
  };
};

/**
 * In an edit, a stop and its extras are named as the booking names them, or they would be added a
 * second time. The form itself knows the ids of its stops alone, and none of the way back.
 */
const withBookedIds = (stop: FirstStepLocation, { booked }: VehicleState['createBooking']) => {
  // The way back is the last booked location, but only if the booking had the round trip discount;
  // without it, the last one is an ordinary drop-off.
  const returnLeg = booked?.round_trip_discount ? booked.locations?.at(-1) : undefined;
  // The way back is found by its place in the booking, the other stops by their id.
  const held = stop.isRoundTripLocation
    ? returnLeg
    : booked?.locations?.find(({ id }) => isSameId(id, stop.id));
  // Extras are matched by the requirement they stand for, within the same booked stop. One that
  // was not booked there gets an undefined id and so counts as new.
  const extraRequirementLocations = stop.extraRequirementLocations?.map((extra) => ({
    ...extra,
    id: held?.extra_requirement_locations?.find(({ extra_requirement_id }) =>
      isSameId(extra_requirement_id, extra.extra_requirement_id),
    )?.id,
  }));
  // The id has to come after the spread to replace the form's own. With stops 11 and 12 booked, a
  // form stop 12 keeps its id, and a stop that matches neither goes without one.
  return { ...stop, id: held?.id ?? undefined, extraRequirementLocations };
};

/** The booking as it is created or changed, but for the device's position. */
export const buildBookingRequest = (state: RootState) => {
  const { vehicle } = state;
  const { firstStep, createBooking: form } = vehicle;
  const { type, displayType, pickupTime, quickChoice } = firstStep.timeTypeSelected ?? {};
  const { assignDriver: driver, replicatedBookingId } = form;
  const isNormalEdit = checkNormalEdit(vehicle);
  // Not simply the opposite of isNormalEdit: this one looks at the booking id alone, and the two
  // are used for different fields below.
  const isNew = !form.bookingId;
  const company_id = selectCompanyId(state);
  const price = getPriceRecord(vehicle);
  const settlement = price?.settlement_details;
  const stops = getLocationsSelector(vehicle);
  const badges = unlessEmpty(formatAllBadges(vehicle));
  const method = getPayment(vehicle);
  // Tracking data goes along only if a stop needs papers and the location check answered with the
  // new kind.
  const sendsPapers = hasCodOrPod(stops) && firstStep.locationCorrection?.cod_pod === 'new_gen_pod';

  // Fields left undefined vanish when the object becomes JSON, which is why empty codes and ids
  // are turned into undefined. A new booking sends all groups of extras, a changed one the plain
  // extra requirements only. An immediate booking carries a pickup time only with a quick choice.
  // Fee switches go out only together with a company id, payment only for online payment outside a
  // normal edit, and a rejected settlement counts as none.
  return {
    quote_id: form.pricing?.quote_id || undefined,
    time_type: type,
    display_time_type: displayType,
    full_day_selected_amount:
      type === FTL_TIME_TYPE.FULL_DAY ? getFullDaySelectedAmount(vehicle) : undefined,
    related_attachment_ids: (form.itemAttachmentFiles ?? []).flatMap(({ id }) => id || []),
    vehicle_type_id: firstStep.vehicleSelected?.id,
    service_type_id: firstStep.serviceSelected?.id,
    note: form.note,
    job_order_number: form.job_order_number,
    discount_code: form.discount?.code || undefined,
    marked_as_favorite: form.markedAsFavorite,
    send_first_to_favorite: form.assignDriverType === ASSIGN_DRIVER_TYPE.FAVORITE,
    round_trip_discount: firstStep.isReturnDiscount,
    use_credit: getUseCredit(price),
    require_signatures: form.requireSignature,
    booking_extra_requirements_attributes: isNew
      ? formatAllExtras(vehicle, isNormalEdit)
      : handleFormatExtraRequirement(getGroup(vehicle, 'extra_requirements'), type, isNormalEdit),
    booking_badges_attributes: badges?.filter(({ selected_amount }) => selected_amount),
    locations_attributes: stops.map((stop) =>
      formatLocation(isNormalEdit ? withBookedIds(stop, form) : stop, isNormalEdit),
    ),
    pickup_time: type !== FTL_TIME_TYPE.IMMEDIATE || quickChoice ? pickupTime : undefined,
    quick_choice_id: quickChoice?.id || undefined,
    display_quick_choice_id: quickChoice?.id || undefined,
    ...(company_id !== undefined && { company_id, ...formatFeeSwitches(vehicle) }),
    booking_tracking_attributes: (sendsPapers && form.bookingTracking) || undefined,
    assign_driver_booking_attributes: driver && {
      driver_id: driver.id,
      fleet_partner_id: driver.fleet_partner_id || undefined,
    },
    ...(isNormalEdit && {
      is_ceb: true,
      has_update_price: form.pricing?.has_update_price ?? false,
    }),
    has_settlement: Boolean(settlement) && settlement?.status !== 'rejected',
    ...formatEstimate(vehicle),
    booking_reimbursements_attributes: unlessEmpty(
      handleReimbursement(getGroup(vehicle, 'custom_reimbursements')),
    ),
    sub_account_tag_attributes: formatSubAccount(vehicle),
    payment_attributes:
      !isNormalEdit && method && isPaidOnline(vehicle) ? formatPayment(method) : undefined,
    ...(replicatedBookingId != null && {
      source_type: DUPLICATE,
      // The service takes the word here, and the id below.
      source_id: DUPLICATE,
      replicated_booking_source_attributes: {
        source_type: DUPLICATE,
        source_id: replicatedBookingId,
      },
    }),
    optimize_route: isNew ? Boolean(firstStep.isOptimizeRoute) : undefined,
  };
};
/**
 * Derived from the function, so a field added above is in the type at once.
 */
export type BookingEntryRequest = ReturnType<typeof buildBookingRequest>;
