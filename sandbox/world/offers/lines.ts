/*
 * Turns what a customer asks for into priced lines, taking names and prices from the catalogue and
 * not from the request. Each exported function handles one kind of wish, looks it up by id and
 * throws for anything the catalogue doesn't list. The catalogue has to be the one for the same
 * vehicle, company and time type, since the ids depend on the first two and the day extras on the
 * last. A wish list that is absent gives no lines.
 */
import type { Catalogue, Extra } from './extras';
import { type AskedExtra, type AskedStop, invalid, type Wishes } from './requests';

/**
 * Accepts whole numbers from 1 to `most`; a missing amount, 0 and 1.5 all throw. The check on
 * undefined is what makes the cast at the end hold.
 */
const countOf = (asked: number | undefined, most: number, name: string) => {
  if (!Number.isInteger(asked) || Number(asked) < 1 || Number(asked) > most) {
    throw invalid(`${name} can't be booked ${asked} times`);
  }
  return asked as number;
};

const offered = (list: Extra[], asked: AskedExtra) => {
  const extra = list.find(({ id }) => id === asked.extra_requirement_id);
  if (!extra) throw invalid(`The extra service ${asked.extra_requirement_id} is not offered`);
  return extra;
};

/** An extra as a booking carries it. `fees` is what it costs in all. */
const lineOf = (extra: Extra, asked: AskedExtra, selected_amount: number, fees: number) => ({
  id: asked.id ?? 0,
  extra_requirement_id: extra.id,
  name: extra.name,
  name_on_pricing_list: extra.name_on_pricing_list,
  pricing_method: extra.pricing_method,
  is_flat: extra.is_flat,
  is_flat_per_location: extra.is_flat_per_location,
  is_per_unit_fee: extra.is_per_unit_fee,
  position: extra.position,
  unit_price: extra.unit_price,
  selected_amount,
  fees,
});

type Duration = { timeType?: string; days: number; workingDays: number };

const feesOf = (extra: Extra, count: number, { timeType, days, workingDays }: Duration) => {
  // At a unit price of 10, 2 pieces for 3 full days cost 60, a flat extra 10. On a long haul with
  // 2 working days a per-unit extra costs 20 for 2 pieces, and one that isn't per unit costs 20
  // for its single piece. Ordinary bookings ignore is_flat.
  const { unit_price, is_flat, is_per_unit_fee } = extra;
  if (timeType === 'full_day') return is_flat ? unit_price : unit_price * count * days;
  if (timeType !== 'long_haul') return unit_price * count;
  return is_flat ? unit_price : unit_price * count * (is_per_unit_fee ? 1 : workingDays);
};

export const extraLines = (catalogue: Catalogue, wishes: Wishes, duration: Duration) => {
  const { extra_requirements, extra_requirements_negative_position } = catalogue;
  // Both lists are searched together, so a request need not say which card an extra stands in.
  const list = [...extra_requirements.data, ...extra_requirements_negative_position.data];
  return (wishes.booking_extra_requirements_attributes ?? []).map((asked) => {
    const extra = offered(list, asked);
    if (extra.pricing_method !== 'by_options') {
      const count = countOf(asked.selected_amount, extra.amount, extra.name);
      return lineOf(extra, asked, count, feesOf(extra, count, duration));
    }
    // The option must belong to this very extra. Its fee is charged once, and the amount asked for
    // is not looked at.
    const option = extra.pricings.find(({ id }) => id === asked.extra_requirement_pricing_id);
    if (!option) throw invalid(`Say which kind of ${extra.name}`);
    // Overrides the extra's own unit price, which says nothing about the option chosen.
    return {
      ...lineOf(extra, asked, 1, option.fees),
      unit_price: option.fees,
      extra_requirement_pricing_id: option.id,
      display_level_price: option.display_level_price,
    };
  });
};

export const stopLines = (catalogue: Catalogue, stop: AskedStop) =>
  (stop.extra_requirement_locations_attributes ?? []).map((asked) => {
    // Day extras are left out of this search, so they can't be booked at a stop. The fee doesn't
    // depend on days either.
    const extra = offered(catalogue.extra_requirements.data, asked);
    const count = countOf(asked.selected_amount, extra.amount, extra.name);
    return lineOf(extra, asked, count, extra.unit_price * count);
  });

export const reimbursementLines = (catalogue: Catalogue, wishes: Wishes) =>
  (wishes.booking_reimbursements_attributes ?? []).map((asked) => {
    const { vehicle_type_reimbursement_id } = asked;
    const kind = catalogue.custom_reimbursements.find(
      ({ id }) => id === vehicle_type_reimbursement_id,
    );
    if (!kind) throw invalid(`The reimbursement ${vehicle_type_reimbursement_id} is not offered`);
    const isTyped = kind.allow_user_to_enter_amount;
    const unit = countOf(asked.unit, kind.unit, kind.name);
    // The customer's amount counts only where the catalogue lets it be typed; elsewhere the listed
    // one is used and a sent amount is ignored.
    const amount = isTyped ? asked.amount : kind.amount;
    // Written as a negated range so that a missing amount or NaN is refused too: comparisons with
    // them are false, and `amount < 0 || amount > cap` would let them through.
    if (isTyped && !(amount >= 0 && amount <= kind.customer_maximum_cap_per_location)) {
      throw invalid(`${kind.name}: the amount is not allowed`);
    }
    // selectedAmount holds money for a typed amount and a count otherwise. Three units at 10 give
    // selectedAmount 3 and fees 30; a typed 25 gives 25 for both.
    return {
      id: kind.id,
      vehicle_type_reimbursement_id,
      custom_reimbursement_id: kind.custom_reimbursement_id,
      reimbursement_name: kind.name,
      allow_user_to_enter_amount: isTyped,
      allowUserEnterAmount: isTyped,
      selectedAmount: isTyped ? amount : unit,
      isConfirmed: false,
      hide_from_price_summary: false,
      unit,
      amount,
      fees: unit * amount,
    };
  });

export const badgeLines = (catalogue: Catalogue, wishes: Wishes) =>
  (wishes.booking_badges_attributes ?? [])
    .filter(({ selected_amount }) => selected_amount)
    .map((asked) => {
      // Any other relation type is looked up among the vehicle's badges. Without a company its
      // list is empty, so asking for a company badge is refused.
      const isCompanys = asked.badgeable_relation_type === 'CompanyBadge';
      const { data } = isCompanys ? catalogue.company_badges : catalogue.vehicle_type_badges;
      const badge = data.find(({ id }) => id === asked.badgeable_relation_id);
      if (!badge) throw invalid(`The badge ${asked.badgeable_relation_id} is not offered`);
      return { ...asked, id: badge.id, name: badge.name, unit_price: 0 };
    });
