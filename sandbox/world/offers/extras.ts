/*
 * Builds the catalogue of extras, reimbursements and badges for one vehicle type, with prices in
 * the money of its market. Fixed tables describe the extras; extrasOf looks up the vehicle, gives
 * each row an id and lets extraOf turn it into the listed form. Ids are computed, not stored, so
 * the same vehicle, company type and table position give the same id on each call. Bookings refer
 * to extras by these ids, which makes the order of the tables part of the contract.
 */
import { MARKETS, type MarketCode, shareOf } from '../markets';
import type { Company } from '../people';
import { explanation, type Popup } from '../vehicles';
import { dayPriceOf, findVehicle } from './fare';

/**
 * One row of the tables below. Flags that are left out count as false; extraOf puts the defaults
 * in.
 */
type Kind = {
  name: string;
  /** Of what a small van costs without a kilometre. */
  share: number;
  /**
   * The most that can be booked at once, 1 if left out. Setting it also marks the fee as per unit,
   * which keeps a long haul from multiplying it by the working days.
   */
  amount?: number;
  /**
   * With options the customer picks one and pays its share; the row's own share is then left at 0.
   */
  options?: [name: string, share: number][];
  /**
   * Has no effect on a full day, where extraOf switches it off.
   */
  perLocation?: true;
  inMore?: true;
  byDefault?: true;
  /** The customer can't change it. */
  fixed?: true;
  /** It can't be changed once the booking exists. */
  final?: true;
  hidden?: true;
  /**
   * Charged once on a full day or a long haul, however many days it takes. Other bookings still
   * multiply by the amount.
   */
  isFlat?: true;
  explained?: string;
  /** A service's first vehicle type goes without it. */
  notOnFirst?: true;
};

/**
 * Append new rows at the end: the place in the list becomes the number within the id, so a row put
 * in between would shift the ids of those after it. 'Goods protection' is fourth, so vehicle 12
 * without a company lists it as 12 * 1000 + 4 = 12004. Ids stay distinct while numbers are below
 * 100 and company types below 10.
 */
const KINDS: Kind[] = [
  {
    name: 'Driver helps to load',
    share: 0.2,
    explained: 'Up to 25 kg a piece, on the ground floor.',
  },
  { name: 'Helper', share: 0.5, amount: 3, explained: 'A helper rides along, loads and unloads.' },
  { name: 'Loading at the stop', share: 0.3, amount: 4, perLocation: true },
  {
    name: 'Goods protection',
    share: 0,
    options: [
      ['Basic', 0.05],
      ['Extended', 0.15],
    ],
    explained: 'Pays for goods that are damaged or lost on the way.',
  },
  { name: 'Thermal cover', share: 0.25, inMore: true, isFlat: true, final: true },
  { name: 'Photo of the load', share: 0, inMore: true, byDefault: true },
  { name: 'Straps', share: 0.04, amount: 6, inMore: true },
  {
    name: 'Platform Fee',
    share: 0.03,
    byDefault: true,
    fixed: true,
    final: true,
    isFlat: true,
    notOnFirst: true,
  },
  { name: 'City permit', share: 0, byDefault: true, hidden: true, notOnFirst: true },
];

/** They stand in the full-day card. */
const DAY_KINDS: Kind[] = [
  { name: 'Fuel included', share: 0.8, explained: 'For up to 150 km a day.' },
  { name: 'Overtime hour', share: 0.3, amount: 4, final: true },
  {
    name: 'Night parking',
    share: 0,
    options: [
      ['Open yard', 0.2],
      ['Guarded', 0.4],
    ],
  },
];

/**
 * An explanation yields three popups, options yield one agreement. 'Goods protection' has both and
 * gets four, 'Night parking' has only the agreement.
 */
const popupsOf = ({ name, explained, options }: Kind): Popup[] => {
  const agreement = {
    popup_type: 'es_po',
    icon: '',
    popup_items: [
      { item_type: 'es_po_title', content: name },
      { item_type: 'es_po_content_checkbox', content: 'I have read the terms of this service.' },
    ],
  };
  const told = explained
    ? ['es_pe', 'es_fd_pe', 'es_lh_pe'].map((type) => explanation(type, name, explained, 'es_pe'))
    : [];
  return [...told, ...(options ? [agreement] : [])];
};

/**
 * Day kinds are recognised by identity and get a negative position, the sign by which a booking
 * later tells them apart. An option's id is the extra's id times ten plus its place: 12004 has
 * 120041 and 120042.
 */
const extraOf = (kind: Kind, id: number, number: number, market: MarketCode, timeType: string) => {
  // Groups thousands with dots for ID and VN and with commas elsewhere: 15.000 against 15,000.
  const written = (amount: number) =>
    amount.toLocaleString(market === 'ID' || market === 'VN' ? 'id-ID' : 'en-US');
  return {
    id,
    extra_requirement_id: number,
    name: kind.name,
    name_on_pricing_list: kind.options ? kind.name : null,
    unit_price: shareOf(market, kind.share),
    amount: kind.amount ?? 1,
    check_by_default: kind.byDefault ?? false,
    can_toggle: !kind.fixed,
    is_flat: kind.isFlat ?? false,
    is_per_unit_fee: kind.amount !== undefined,
    is_flat_per_location: Boolean(kind.perLocation) && timeType !== 'full_day',
    pricing_method: kind.options ? 'by_options' : 'by_unit',
    pricings: (kind.options ?? []).map(([name, share], index) => ({
      id: id * 10 + index + 1,
      fees: shareOf(market, share),
      level_price: index + 1,
      display_level_price: name,
      display_fees: `${MARKETS[market].currency} ${written(shareOf(market, share))}`,
      display_fees_without_currency: written(shareOf(market, share)),
      position: index + 1,
    })),
    allow_none_option_pricing_list: { full_day: true, long_haul: false, regular_booking: true },
    section_dropdown: kind.inMore ?? false,
    hide_from_services_selection: kind.hidden ?? false,
    position: DAY_KINDS.includes(kind) ? -number : number,
    allow_to_edit_when_customer_edit_booking: !kind.final,
    popups: popupsOf(kind),
    popup_icon_url: kind.explained ? '/pictures/van.svg' : null,
  };
};

export type Extra = ReturnType<typeof extraOf>;

/**
 * Each entry names only what differs from the defaults, which works because `own` is spread last.
 * The casts on the nulls keep the types wide enough for entries that do have a text or popup.
 */
const reimbursementsOf = (
  market: MarketCode,
  idOf: (number: number) => number,
  isStrict: boolean,
) =>
  [
    { name: 'Entry fee of the market', amount: shareOf(market, 0.1), unit: 3 },
    {
      name: 'Ferry ticket',
      sub_text: 'When the way crosses the river',
      amount: shareOf(market, 0.4),
      popups: explanation('cr_pe', 'Ferry ticket', 'The driver shows you the ticket.'),
    },
    {
      name: 'Porters at the stop',
      sub_text: 'What the driver may pay them',
      amount: isStrict ? shareOf(market, 0.2) : 0,
      check_by_default: isStrict,
      allow_user_to_enter_amount: true,
      customer_maximum_cap_per_location: shareOf(market, 1),
    },
  ].map((own, index) => ({
    id: idOf(91 + index),
    custom_reimbursement_id: index + 1,
    sub_text: null as string | null,
    unit: 1,
    allow_user_to_enter_amount: false,
    customer_maximum_cap_per_location: 0,
    check_by_default: false,
    can_toggle: true,
    hide_from_more_options: false,
    popups: null as Popup | null,
    popup_icon_url: null,
    ...own,
  }));

/** What can be booked besides a vehicle, as the catalogue service lists it. */
export const extrasOf = (
  vehicleTypeId: unknown,
  timeType = 'schedule',
  company?: Company,
  moreExtras = 0,
) => {
  // An unknown vehicle type gives undefined instead of an error, so the caller has to deal with
  // it.
  const found = findVehicle(vehicleTypeId);
  if (!found) return;
  const { vehicle, service, area, market } = found;
  // Each company has records of its own for the same services.
  const idOf = (number: number) =>
    vehicle.id * 1000 + (company?.company_type_id ?? 0) * 100 + number;
  // These follow the nine fixed kinds and take the numbers from 10 on. The day kinds start at 71,
  // so up to 61 of them fit without two extras sharing an id.
  const further = Array.from(
    { length: moreExtras },
    (_, index): Kind => ({
      name: `Service ${index + 1}`,
      share: 0.1,
    }),
  );
  // A skipped kind still uses up its number, because the index counts on. An extra thus has the
  // same number for every vehicle type of a service, including the first.
  const listOf = (kinds: Kind[], first: number) =>
    kinds.flatMap((kind, index) =>
      kind.notOnFirst && vehicle === service.vehicle_types[0]
        ? []
        : [extraOf(kind, idOf(first + index), first + index, market, timeType)],
    );
  const badge = (number: number, name: string, check_by_default = false) => ({
    id: idOf(number),
    name,
    check_by_default,
  });
  const isFullDay = timeType === 'full_day';
  // One company type gets the stricter set: porters and the safety vest are ticked beforehand,
  // tolls are locked and the reimbursements stand open.
  const isStrict = company?.company_type_id === 2;

  // Outside a full day the list of day extras is empty, so a booking that asks for one finds no
  // match.
  return {
    extra_requirements: { data: listOf([...KINDS, ...further], 1) },
    extra_requirements_negative_position: { data: isFullDay ? listOf(DAY_KINDS, 71) : [] },
    custom_reimbursements: reimbursementsOf(market, idOf, isStrict),
    company_badges: {
      data: company
        ? [badge(81, 'Knows our dock'), badge(82, 'Wears a safety vest', isStrict)]
        : [],
    },
    vehicle_type_badges: { data: [badge(86, 'Speaks English'), badge(87, 'Non-smoker')] },
    full_day_pricing: isFullDay ? { unit_price: dayPriceOf(area, vehicle), amount: 7 } : null,
    company_settings: company
      ? {
          allow_tolls_fees: true,
          allow_parking_fees: false,
          allow_waiting_time_fees: false,
          lock_check_tolls_fees: isStrict,
          lock_check_parking_fees: false,
          lock_check_waiting_time_fees: null,
        }
      : null,
    vehicle_type_settings: { enable_tolls: true, enable_parking: true, enable_waiting_time: true },
    auto_expand_more_options_reimbursement: isStrict,
  };
};

export type Catalogue = NonNullable<ReturnType<typeof extrasOf>>;
