/*
 * Builds the body of a price request from the whole state, for new bookings and edits alike. It
 * only reads, through the selectors and the shared formatters, and leaves the sending to its
 * caller. Company and edit fields are spread in under their own conditions, and the request type
 * is inferred from the result, so the two stay in step.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { isOnlineMethod } from '@common/booking/payment';
import { selectCompanyId } from '@common/state/business';
import type { RootState } from '@common/state/types';
import { BOOKING_MODE } from '@vehicle/core/enums';
import {
  checkNormalEdit,
  getGroup,
  getLocationsSelector,
  getPayment,
  getPriceRecord,
  hasReimbursementsPriced,
  takesOnlinePayment,
  type VehicleState,
} from '../state/selectors';
import { hasCodOrPod } from '../stops/stops';
import {
  formatAllBadges,
  formatAllExtras,
  formatPayment,
  handleFormatLocation,
  handleReimbursement,
  unlessEmpty,
} from './formatChoices';

/** What was asked for last, else what the price says, else what the edited booking did. */
const getUseCredit = (vehicle: VehicleState) => {
  // The steps use ?? so that a false is an answer too: asked false wins over a held true. Outside
  // an edit the booking's earlier choice is ignored, and the result may be undefined. Both edit
  // modes count here, whereas the edit fields of the request depend on checkNormalEdit.
  const { useCreditAsked, useCreditCheckedFromDetail } = vehicle.createBooking;
  const mode = vehicle.app.bookingMode;
  const isEdit = mode === BOOKING_MODE.NORMAL_EDIT || mode === BOOKING_MODE.CANCEL_TO_EDIT;
  const held = getPriceRecord(vehicle)?.use_credit;
  return useCreditAsked ?? (isEdit ? (held ?? useCreditCheckedFromDetail) : held);
};

export const buildPricingRequest = (state: RootState) => {
  const { vehicle } = state;
  const { firstStep, createBooking: form } = vehicle;
  // Before a time type is chosen, the empty object makes all three undefined instead of throwing.
  const { type: time_type, pickupTime, quickChoice } = firstStep.timeTypeSelected ?? {};
  const { bookingTracking, discount } = form;
  const isNormalEdit = checkNormalEdit(vehicle);
  const company_id = selectCompanyId(state);
  const stops = getLocationsSelector(vehicle);
  // For a full-day booking a missing or zero count goes out as 1; for other time types it is sent
  // as it stands.
  const days = form.extraServices?.full_day_pricing?.selected_amount;
  // If reimbursements aren't priced or none is chosen, this is undefined, and the include list
  // then doesn't ask for them either.
  const reimbursements = hasReimbursementsPriced(state)
    ? unlessEmpty(handleReimbursement(getGroup(vehicle, 'custom_reimbursements')))
    : undefined;
  // A chosen method isn't enough: its settings go along only if it is an online one and the
  // booking takes online payment.
  const method = getPayment(vehicle);

  // A discount code goes out only once it was found valid, and in lower case. The quote id is that
  // of the price held now, if there is one. The tracking position needs three things at once: a
  // stop with cash or proof of delivery, a known position and the location correction.
  return {
    booking_extra_requirements_attributes: formatAllExtras(vehicle, isNormalEdit),
    locations_attributes: stops.map(handleFormatLocation),
    pickup_time: pickupTime || undefined,
    include: [
      'badges',
      'settlements',
      'show_special_settings',
      'payment',
      ...(reimbursements ? ['reimbursements'] : []),
    ],
    vehicle_type_id: firstStep.vehicleSelected?.id,
    discount_code: discount?.status === 'valid' ? discount.code.toLowerCase() : undefined,
    time_type,
    full_day_selected_amount: time_type === FTL_TIME_TYPE.FULL_DAY ? days || 1 : days,
    round_trip_discount: firstStep.isReturnDiscount,
    enable_quote: true,
    service_type_id: firstStep.serviceSelected?.id,
    booking_id: form.bookingId,
    use_credit: getUseCredit(vehicle),
    quote_id: form.pricing?.quote_id || undefined,
    quick_choice_id: quickChoice?.id || undefined,
    ...(company_id !== undefined && {
      company_id,
      allow_tolls_fees: form.allow_tolls_fees,
      allow_parking_fees: form.allow_parking_fees,
      allow_waiting_time_fees: form.allow_waiting_time_fees,
    }),
    ...(isNormalEdit && {
      is_ceb: true,
      note: form.note,
      job_order_number: form.job_order_number,
      booking_badges_attributes: unlessEmpty(formatAllBadges(vehicle)),
    }),
    booking_tracking_attributes:
      hasCodOrPod(stops) && bookingTracking && firstStep.locationCorrection
        ? { latitude: bookingTracking.latitude, longitude: bookingTracking.longitude }
        : undefined,
    batch_id: form.batchId ?? undefined,
    booking_reimbursements_attributes: reimbursements,
    payment_attributes:
      method && isOnlineMethod(method) && takesOnlinePayment(state)
        ? formatPayment(method)
        : undefined,
  };
};
export type PricingRequest = ReturnType<typeof buildPricingRequest>;
