import type { RootState } from '@common/state/types';
import { isBookingPayByOnlinePayment } from '@vehicle/booking/stops';
import { buildPricingRequest } from '../request/priceRequest';
import {
  checkNormalEdit,
  getPayment,
  getPriceRecord,
  isCovered,
  takesOnlinePayment,
} from '../state/selectors';

/**
 * All that a price depends on, as one text. Contacts are typed after the price has come, and cost
 * nothing. The quote and the use of credit are read from the price itself.
 */
export const describeChoices = (state: RootState) => {
  const { quote_id, use_credit, locations_attributes, ...choices } = buildPricingRequest(state);
  const stops = locations_attributes.map((stop) => [
    stop.latitude,
    stop.longitude,
    Boolean(stop.need_cod),
    Boolean(stop.need_pod),
    stop.cod_invoice_fees,
    stop.extra_requirement_locations_attributes,
  ]);
  return JSON.stringify([state.user.id, choices, stops]);
};

/**
 * Whether it is known how the booking is to be paid. While the ways to pay are missing, a chosen card
 * would be priced, and booked, as cash. Who has chosen none pays the driver.
 */
export const isPaymentKnown = (state: RootState) => {
  const { vehicle } = state;
  const price = getPriceRecord(vehicle);
  if (!takesOnlinePayment(state) || isCovered(price)) return true;
  const edited = checkNormalEdit(vehicle) ? vehicle.booking.detail : undefined;
  if (edited) return !isBookingPayByOnlinePayment(edited) || Boolean(getPayment(vehicle));
  const { paymentSettings, paymentMethodSelected } = vehicle.createBooking;
  const isOpen = paymentMethodSelected === undefined && !price?.disable_change_payment_method;
  return Boolean(paymentSettings) || isOpen;
};

/** Only a `current` price may be booked. A `stale` one is missing, or that of other choices. */
export type PriceStatus = 'current' | 'loading' | 'failed' | 'stale';

export const getPriceStatus = (state: RootState): PriceStatus => {
  const { requests, pricing, hasPricingFailed } = state.vehicle.createBooking;
  // A code that is being checked is about to change the price.
  if (requests.price || requests.discount) return 'loading';
  if (hasPricingFailed || !isPaymentKnown(state)) return 'failed';
  return pricing?.object && pricing.pricedChoices === describeChoices(state) ? 'current' : 'stale';
};

/** Whether the held price is that of the choices on screen. */
export const isPriceCurrent = (state: RootState) => getPriceStatus(state) === 'current';
