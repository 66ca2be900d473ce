import type { RootState } from '@common/state/types';
import { buildPricingRequest } from '../request/priceRequest';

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

/** Only a `current` price may be booked. A `stale` one is missing, or that of other choices. */
export type PriceStatus = 'current' | 'loading' | 'failed' | 'stale';

export const getPriceStatus = (state: RootState): PriceStatus => {
  const { requests, pricing, hasPricingFailed } = state.vehicle.createBooking;
  // A code that is being checked is about to change the price.
  if (requests.price || requests.discount) return 'loading';
  if (hasPricingFailed) return 'failed';
  return pricing?.object && pricing.pricedChoices === describeChoices(state) ? 'current' : 'stale';
};

/** Whether the held price is that of the choices on screen. */
export const isPriceCurrent = (state: RootState) => getPriceStatus(state) === 'current';
