/*
 * Lists the extras, badges and reimbursements for one vehicle type, priced for its market. The
 * vehicle type leads to its service, the service's area to the market, and the market's base price
 * turns each share into an amount. Ids are computed from the vehicle type and the position in the
 * list, so repeated calls agree.
 */
import { MARKETS } from './markets';
import { SERVICES } from './vehicles';

type Option = { id: number; name: string; share: number };
/**
 * What a kind leaves out becomes false in the answer, and a missing amount becomes 1.
 */
type Kind = {
  name: string;
  /** Of what a small van costs without a kilometre. */
  share: number;
  amount?: number;
  /**
   * With options the extra is priced 'by_options', each fee coming from the option's own share.
   */
  options?: Option[];
  perLocation?: true;
  inMore?: true;
  byDefault?: true;
  isFlat?: true;
};

/**
 * The position gives extra_requirement_id and the record id, so a new kind belongs at the end:
 * inserting one earlier renumbers those behind it.
 */
const KINDS: Kind[] = [
  { name: 'Driver helps to load', share: 0.2 },
  { name: 'Helper', share: 0.5, amount: 3 },
  { name: 'Loading at the stop', share: 0.3, amount: 4, perLocation: true },
  {
    name: 'Goods protection',
    share: 0,
    options: [
      { id: 1, name: 'Basic', share: 0.05 },
      { id: 2, name: 'Extended', share: 0.15 },
    ],
  },
  { name: 'Thermal cover', share: 0.25, inMore: true, isFlat: true },
  { name: 'Photo of the load', share: 0, inMore: true, byDefault: true },
];

/** What can be booked besides a vehicle, as the catalogue service lists it. */
export const extrasOf = (vehicleTypeId: number, timeType = 'schedule', isCompany = false) => {
  const service = SERVICES.find(({ vehicle_types }) =>
    vehicle_types.some(({ id }) => id === vehicleTypeId),
  );
  const market = Object.values(MARKETS).find(({ areas }) =>
    areas.some(({ id }) => id === service?.area_id),
  );
  // An unknown vehicle type has no service, thus no market, and the caller gets undefined.
  if (!market) return;
  const { base, rounding } = market.rates;
  // With a base of 50,000 and a rounding of 1,000, a share of 0.25 is 12,500 and becomes 13,000.
  // The vehicle's own price factor plays no part.
  const costs = (share: number) => Math.round((base * share) / rounding) * rounding;
  // A company has records of its own for the same services.
  const idOf = (index: number) => vehicleTypeId * 100 + (isCompany ? 50 : 0) + index + 1;

  // For vehicle type 12 the first extra is 1201, or 1251 for a company; the second option of the
  // fourth extra is 12042.
  const extras = KINDS.map((kind, index) => ({
    id: idOf(index),
    extra_requirement_id: index + 1,
    name: kind.name,
    unit_price: costs(kind.share),
    amount: kind.amount ?? 1,
    check_by_default: kind.byDefault ?? false,
    can_toggle: true,
    is_flat: kind.isFlat ?? false,
    is_per_unit_fee: false,
    is_flat_per_location: kind.perLocation ?? false,
    pricing_method: kind.options ? 'by_options' : 'by_unit',
    pricings: (kind.options ?? []).map(({ id, name, share }) => ({
      id: idOf(index) * 10 + id,
      fees: costs(share),
      level_price: id,
      display_level_price: name,
      display_fees: `${market.currency} ${costs(share)}`,
      display_fees_without_currency: String(costs(share)),
      position: id,
    })),
    allow_none_option_pricing_list: { full_day: true, long_haul: false, regular_booking: true },
    section_dropdown: kind.inMore ?? false,
    hide_from_services_selection: false,
    position: index + 1,
    allow_to_edit_when_customer_edit_booking: true,
    popups: [],
    popup_icon_url: '',
  }));

  // The positions 80, 85 and 90 lie far behind the last kind, which keeps these ids apart from the
  // extras'.
  return {
    extra_requirements: { data: extras },
    extra_requirements_negative_position: { data: [] },
    custom_reimbursements: [
      {
        id: idOf(90),
        custom_reimbursement_id: 1,
        name: 'Entry fee of the market',
        amount: costs(0.1),
        unit: 3,
        allow_user_to_enter_amount: false,
        check_by_default: false,
        can_toggle: true,
        hide_from_more_options: false,
      },
    ],
    company_badges: { data: isCompany ? [{ id: idOf(80), name: 'Knows our dock' }] : [] },
    vehicle_type_badges: { data: [{ id: idOf(85), name: 'Speaks English' }] },
    full_day_pricing: timeType === 'full_day' ? { unit_price: costs(4) } : null,
    company_settings: isCompany
      ? { allow_tolls_fees: true, allow_parking_fees: false, allow_waiting_time_fees: false }
      : null,
    vehicle_type_settings: {},
    auto_expand_more_options_reimbursement: false,
  };
};
