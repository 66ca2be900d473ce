/*
 * Turns one set of wishes into a complete price record. priceBooking first checks stops, company,
 * vehicle and days, then adds fare, extras and surcharges to a subtotal, takes off the discounts
 * to get what is owed, draws on credit, and lets onlineTerms put a payment fee on the rest. Each
 * amount builds on the ones before it, so the steps can't be reordered freely. For an edited
 * booking, the amounts already paid, tipped or drawn from the wallet flow back into the same
 * formulas. What can't be booked ends in a thrown Refusal, not in a partial price.
 */
import type { Booking } from '../booking/types';
import { routeKm } from '../bookings';
import { areaAt, distanceKm, MARKETS, type MarketCode, shareOf } from '../markets';
import type { Company, Customer } from '../people';
import { travelSeconds } from '../roads';
import { codPodOf } from '../serviceAreas';
import { SERVICES } from '../vehicles';
import { discountOf } from './discounts';
import { type Catalogue, extrasOf } from './extras';
import { codPodFeeOf, fareOf, findVehicle } from './fare';
import { badgeLines, extraLines, reimbursementLines, stopLines } from './lines';
import type { Offers, Switches } from './offers';
import { type PaymentMethod, serviceFeeOf } from './paymentMethods';
import { invalid, pickupTimeOf, Refusal, stopsOf, type Wishes } from './requests';

/** Who asks, and in which world. `edited` is the booking whose price is being changed. */
export type Occasion = {
  offers: Offers<unknown>;
  /**
   * In seconds: it stands in for a missing pickup time, which is multiplied by 1000 to make a
   * Date.
   */
  now: number;
  /**
   * When false, reimbursements are still listed in the price but not added to what is owed, except
   * for long haul.
   */
  pricesReimbursements: boolean;
  customer?: Customer;
  edited?: Booking;
};

/**
 * Taken of the distance and way point fees alone, whereas the business share is taken of the whole
 * subtotal.
 */
const ROUND_TRIP_SHARE = 0.15;
const BUSINESS_SHARE = 0.05;
const BANDUNG = 12;

/**
 * Decides both whether an asked payment method is looked at and what the price reports as
 * enable_online_payment.
 */
export const takesOnlinePayment = (areaId: number, { onlinePayment }: Switches) =>
  onlinePayment && areaId !== BANDUNG;

const sumOf = (lines: { fees: number }[]) => lines.reduce((sum, { fees }) => sum + fees, 0);
/**
 * A missing booking or an empty field counts as 0, so a first price and an edit can share the same
 * formulas.
 */
const amountOf = (booking: Booking | undefined, field: string) => Number(booking?.[field] ?? 0);

/**
 * The first stop alone decides the area. Without a wished vehicle, the first type of the first
 * service in that area is taken.
 */
const vehicleAt = (wishes: Wishes) => {
  const area = areaAt(stopsOf(wishes)[0] as Booking['locations'][number]);
  const first = SERVICES.find(({ area_id }) => area_id === area?.id)?.vehicle_types[0];
  const found = findVehicle(wishes.vehicle_type_id ?? first?.id);
  // Areas are compared as objects, so findVehicle and areaAt have to hand out the same instance; a
  // copy would get each vehicle refused.
  if (!found || found.area !== area) throw invalid('Nobody drives there with this vehicle');
  return found;
};

/**
 * An absent, null or zero id means a personal booking and gives undefined. Another id must be
 * among the customer's companies, so a request without a customer can't name one.
 */
const companyOf = ({ company_id }: Wishes, customer?: Customer) => {
  const company = customer?.companies.find(({ id }) => id === Number(company_id));
  if (Number(company_id) && !company) throw new Refusal(403, 'You do not belong to this company');
  return company;
};

const methodOf = ({ payment_attributes }: Wishes, market: MarketCode, { offers }: Occasion) => {
  // No payment attributes means that no online payment is asked for, which is no error.
  if (!payment_attributes) return;
  const asked = payment_attributes.virtual_account_attributes?.payment_method_setting_uuid;
  const method = offers.paymentMethods.find(
    ({ id, country }) => id === asked && country === market,
  );
  // Cash is in the same list but has no provider, so asking for it here is refused like an unknown
  // id.
  if (!method?.providerName) throw invalid('There is no such way to pay online');
  return method;
};

/**
 * The amount is shown whatever the status, but priceBooking adds it to the debt only while the
 * status is 'pending'.
 */
const settlementOf = ({ settlement }: Switches, market: MarketCode) =>
  settlement
    ? {
        status: settlement,
        amount: shareOf(market, 0.2),
        transactions: [{ reason: 'Waiting time of an earlier booking' }],
      }
    : null;

/** The second kind of company has a contract with better prices. */
const businessTerms = (company: Company | undefined, subtotal: number, market: MarketCode) => {
  // At a subtotal of 1,000 the discount is 50. The credit depends on the market and not on the
  // subtotal.
  const hasContract = company?.company_type_id === 2;
  return {
    company_type_discount: hasContract ? Math.round(subtotal * BUSINESS_SHARE) : 0,
    business_credit_amount: hasContract ? shareOf(market, 0.05) : 0,
  };
};

const nameOfPayment = (due: number, credit: number, discount: number, method?: PaymentMethod) => {
  // Nothing left to pay, because credit or a code covered it: both together give
  // 'paid_by_credit_and_code'. A zero in the list is dropped by the filter. If nothing is due
  // without either, the names below apply.
  if (!due && (credit || discount)) {
    return `paid_by_${[credit && 'credit', discount && 'code'].filter(Boolean).join('_and_')}`;
  }
  if (!method) return credit ? 'pay_by_credit_and_cash' : 'cash';
  // A card with some credit gives 'pay_by_credit_and_online_payment_2c2p'.
  return `pay_by_${credit ? 'credit_and_' : ''}online_payment${method.method === 'card' ? '_2c2p' : ''}`;
};

/** What is still to be paid online of `due`, with the fee for it, or what flows back. */
const onlineTerms = (due: number, method: PaymentMethod | undefined, paidBefore?: Booking) => {
  // What an earlier edit has given back is not given back again.
  const paid_amount =
    amountOf(paidBefore, 'paid_amount') - amountOf(paidBefore, 'refund_to_wallet');
  const earlierFees = amountOf(paidBefore, 'payment_service_fee');
  // Fees of earlier payments are added to the price before what was paid is taken off, so they are
  // not handed back. With 105 paid, 5 of it a fee, a new due of 130 leaves 30 open, and a due of
  // 80 gives -20, which goes to the wallet.
  const open = due + earlierFees - paid_amount;
  // A new fee is charged only when something is open and a method is chosen; otherwise the earlier
  // fees stand as they are.
  const isAsked = method !== undefined && open > 0;
  const fee = isAsked ? serviceFeeOf(method, open) : 0;
  const minimum_amount = method?.settings.minimumAmountValue ?? 0;
  // Lifts a small payment to the method's minimum. With a minimum of 50, 30 open and a fee of 5,
  // 15 goes to the wallet and total_fees is 50.
  const top_up_to_wallet = isAsked ? Math.max(minimum_amount - open - fee, 0) : 0;
  // The displayed fee is reckoned on the due amount when nothing is open, so a method can still
  // show what it would cost. The change status stays null until something has been paid.
  return {
    total_fees: Math.max(open, 0) + fee + top_up_to_wallet,
    payment_service_fee: earlierFees + fee,
    payment_service_count: amountOf(paidBefore, 'payment_service_count') + (isAsked ? 1 : 0),
    display_payment_service_fee_setting: method ? serviceFeeOf(method, isAsked ? open : due) : null,
    paid_amount,
    refund_to_wallet: Math.max(-open, 0),
    top_up_to_wallet,
    payment: method ? { minimum_amount } : null,
    payment_changed_price_status: paid_amount ? changeOf(open) : null,
  };
};

const changeOf = (difference: number) => {
  if (!difference) return 'unchanged';
  return difference > 0 ? 'increase' : 'decrease';
};

/** Another way, time or vehicle is more than the driver has agreed to. */
const isMajorChange = (wishes: Wishes, edited: Booking) => {
  const stops = stopsOf(wishes);
  // A full day without a destination is kept with its pickup twice.
  const kept = stops.length === 1 ? edited.locations.slice(1) : edited.locations;
  // A request without a time leaves the pickup as it was.
  const pickup = pickupTimeOf(wishes) ?? edited.pickup_time;
  // One difference is enough: another vehicle, a shift of 60 seconds or more, another number of
  // stops, or a stop moved by more than 10 metres. Stops are compared by position, so swapping two
  // distant ones counts too.
  return (
    wishes.vehicle_type_id !== edited.vehicle_type.id ||
    Math.abs(pickup - edited.pickup_time) >= 60 ||
    stops.length !== kept.length ||
    kept.some((stop, index) => distanceKm(stop, stops[index] ?? stop) > 0.01)
  );
};

/**
 * The one price of a booking, behind the tally, the price card and the booking itself. Its fields
 * are those of a booking's record. Throws a `Refusal` at what can't be booked.
 */
export const priceBooking = (wishes: Wishes, occasion: Occasion) => {
  const { offers, customer, edited } = occasion;
  const { switches } = offers;
  const { time_type } = wishes;
  const stops = stopsOf(wishes);
  const company = companyOf(wishes, customer);
  const pickup = pickupTimeOf(wishes) ?? occasion.now;
  const { vehicle, area, market } = vehicleAt(wishes);
  const catalogue = extrasOf(vehicle.id, time_type, company, switches.moreExtras) as Catalogue;
  const isLongHaul = time_type === 'long_haul';
  // The number of days is ignored for other time types, which count as one day.
  const days = time_type === 'full_day' ? (wishes.full_day_selected_amount ?? 1) : 1;
  // Written as a negated range so that NaN is refused too; testing for too small or too large
  // would let it pass. Without full-day pricing the limit is 1.
  if (!(days >= 1 && days <= (catalogue.full_day_pricing?.amount ?? 1))) {
    throw invalid(`A vehicle can't be booked for ${days} days`);
  }

  const fare = fareOf(area, vehicle, stops, time_type, days);
  const workingDays = fare.distance_fee_details?.total_working_days ?? 1;
  const extras = extraLines(catalogue, wishes, { timeType: time_type, days, workingDays });
  const atStops = stops.map((stop) => stopLines(catalogue, stop));
  const reimbursements = reimbursementLines(catalogue, wishes);
  // The full list is still returned as custom_reimbursements; this one holds what is charged.
  const pricedReimbursements = occasion.pricesReimbursements || isLongHaul ? reimbursements : [];
  const new_gen_pod = codPodOf(company, switches) === 'new_gen_pod';
  // The tally leaves this fee to the app, which asks for it apart.
  const paysForPapers =
    !isLongHaul && wishes.flow !== 'tally' && stops.some((stop) => stop.need_cod || stop.need_pod);
  const cod_pod_fees = paysForPapers ? codPodFeeOf(area, stops, new_gen_pod) : 0;
  const surcharges_fees = shareOf(market, switches.demandShare);
  // Kept apart from the subtotal because the round trip discount is taken of these two fees alone.
  const wayFees = fare.distance_fees + fare.way_point_fees;
  // Reimbursements, tip and settlement are left out here and join in `owed`, so discounts reckoned
  // on the subtotal don't grow with them.
  const subtotal =
    wayFees +
    fare.out_of_service_area_fee +
    surcharges_fees +
    cod_pod_fees +
    sumOf([...extras, ...atStops.flat()]);

  const discount = discountOf(wishes.discount_code);
  // Capped at the subtotal: a code worth 500 takes 300 off a subtotal of 300. No discount counts
  // as 0.
  const discount_amount = Math.min(discount?.worth(subtotal, market) ?? 0, subtotal);
  const round_trip_discount_amount = wishes.round_trip_discount
    ? Math.round(wayFees * ROUND_TRIP_SHARE)
    : 0;
  // A positive value lowers the price, as it is subtracted below.
  const surcharges_adjustments = shareOf(market, switches.adjustmentShare);
  const business = businessTerms(company, subtotal, market);
  const settlement_details = settlementOf(switches, market);
  // The tip of the edited booking goes first. `||` is needed, since amountOf gives 0 and not
  // undefined when there is none.
  const vendor_tipping_amount =
    amountOf(edited, 'vendor_tipping_amount') || shareOf(market, switches.tipShare);
  // The reductions are each worked out beforehand, not one on the result of another, so together
  // they can exceed the price; the floor keeps the debt from turning negative. A subtotal of 1,000
  // with a tip of 50 and a code worth 200 leaves 850.
  const owed = Math.max(
    subtotal +
      sumOf(pricedReimbursements) +
      vendor_tipping_amount +
      (settlement_details?.status === 'pending' ? settlement_details.amount : 0) -
      discount_amount -
      round_trip_discount_amount -
      surcharges_adjustments -
      business.company_type_discount -
      business.business_credit_amount,
    0,
  );

  // What the edited booking has taken from the wallet is the customer's to spend again.
  const balance = company
    ? (offers.cashback[company.id] ?? 0) + amountOf(edited, 'cashback_credit_used')
    : (offers.credit[customer?.id ?? 0] ?? 0) + amountOf(edited, 'credit_amount');
  // Covers no more than is owed: a balance of 300 against 200 uses 200 and leaves nothing due,
  // against 500 it uses 300 and leaves 200.
  const credit = wishes.use_credit ? Math.min(balance, owed) : 0;
  const due = owed - credit;
  const isOnline = takesOnlinePayment(area.id, switches);
  // A company is invoiced, so its payment attributes are ignored without a check.
  const method = isOnline && !company ? methodOf(wishes, market, occasion) : undefined;
  // An edited booking that was not paid yet is treated like a new one here, though its tip and
  // credit have counted above.
  const online = onlineTerms(due, method, edited?.paid_at ? edited : undefined);
  const transit_time =
    time_type === 'full_day' ? fullDaySeconds(vehicle.id, days) : travelSeconds(stops);

  // The spreads come first so that a field named below wins over one of the same name. Used credit
  // is written to credit_amount for a person and to cashback_credit_used for a company, the same
  // two fields from which the balance above is restored on an edit. A route of 12.34 km gives a
  // total_distance of 12.3 and an eta_locations_id of 12340.
  return {
    ...fare,
    ...business,
    ...online,
    vehicle_type_id: vehicle.id,
    country_code: market,
    currency: MARKETS[market].currency,
    pickup_time: new Date(pickup * 1000).toISOString(),
    full_day_selected_amount: time_type === 'full_day' ? days : null,
    total_distance: Math.round(routeKm(stops) * 10) / 10,
    transit_time,
    worst_transit_time: time_type === 'full_day' ? 0 : Math.round(transit_time * 1.3),
    /** The same for the same way. */
    eta_locations_id: Math.round(routeKm(stops) * 1000),
    subtotal,
    display_total_fees: online.total_fees,
    extras,
    atStops,
    booking_badges: badgeLines(catalogue, wishes),
    custom_reimbursements: reimbursements,
    custom_reimbursements_info: pricedReimbursements.length ? pricedReimbursements : null,
    free_reimbursements: 0,
    free_reimbursement_max_cap: null,
    new_gen_pod,
    cod_pod_fees,
    surge_ai: false,
    has_surcharge: surcharges_fees > 0,
    surcharges_fees,
    demand_adjustment_dynamic_text: surcharges_fees
      ? { text: 'Many people book at this time.', hyperlink_url: '/pictures/pages/notes/demand' }
      : null,
    surcharges_adjustments,
    special_adjustment_dynamic_text: surcharges_adjustments
      ? { text: 'This route has a price of its own today.', hyperlink_url: null }
      : null,
    discount_id: discount?.id ?? null,
    discount_amount,
    first_time_discount_message: discount?.firstTimeMessage ?? null,
    round_trip_discount_amount,
    settlement_details,
    vendor_tipping_amount,
    tip_payment_service_fee: 0,
    remove_tipping: switches.tipRemoved,
    use_credit: Boolean(wishes.use_credit),
    credit_amount: company ? 0 : credit,
    cashback_credit_used: company ? credit : 0,
    payment_method_for_non_bp: company
      ? 'invoice'
      : nameOfPayment(due, credit, discount_amount, method),
    disable_change_payment_method: Boolean(edited?.paid_at),
    special_settings: { enable_online_payment: isOnline },
    is_major: Boolean(wishes.is_ceb && edited && isMajorChange(wishes, edited)),
  };
};

/**
 * Derived from the function, so a field added to the record above is in the type at once.
 */
export type Price = ReturnType<typeof priceBooking>;

/** From the first morning until the last day's work is done; overtime makes each day longer. */
export const fullDaySeconds = (vehicleTypeId: unknown, days: number, overtimeHours = 0) => {
  const hours = Number(findVehicle(vehicleTypeId)?.vehicle.settings.full_day_working_time ?? 0);
  // Overtime is added once, as only the end of the last day moves the end of the whole. Two days
  // of 12 hours with 2 hours of overtime give 24 + 14 = 38 hours, or 136,800 seconds.
  return ((days - 1) * 24 + hours + overtimeHours) * 3600;
};

/** A price that was told, and can be booked until it runs out. */
export type Quote = { customerId?: number; wishes: Wishes; price: Price; expiresAt: number };
