// What can be booked besides a vehicle. All of it goes into a booking, and adds to its price. What
// has no price that can be read isn't offered.
import {
  amount,
  code,
  flag,
  id,
  identified,
  list,
  number,
  record,
  shown,
  text,
} from '@common/api/read';
import { serverPopup, serverPopups } from '@common/api/serverPopup';

export const pricingOption = identified({
  fees: amount,
  level_price: id,
  display_level_price: text,
  display_fees: text,
  display_fees_without_currency: text,
  position: number,
  isSelected: flag,
});

/** An extra service that can be booked with a vehicle type. */
export const extraRequirement = identified({
  /** The same service has the same one in every company. */
  extra_requirement_id: id,
  name: text,
  name_on_pricing_list: text,
  unit_price: amount,
  /** The largest quantity. Above 1 it is counted. */
  amount: number,
  /** Without one, the server's default applies. */
  selected_amount: number,
  check_by_default: flag,
  can_toggle: flag,
  is_flat: flag,
  /** Long haul: by the unit, not by the working day. */
  is_per_unit_fee: flag,
  /** Long haul: chosen for each stop. */
  is_flat_per_location: flag,
  pricing_method: code<'by_options' | (string & {})>(),
  pricings: list(shown(pricingOption)),
  /** Whether "None" heads the options, by kind of time type. */
  allow_none_option_pricing_list: record({
    full_day: flag,
    long_haul: flag,
    regular_booking: flag,
  }),
  section_dropdown: flag,
  hide_from_services_selection: flag,
  position: number,
  allow_to_edit_when_customer_edit_booking: flag,
  popups: serverPopups,
  popup_icon_url: text,
});

export const customReimbursement = identified({
  /** The same reimbursement has the same one in every company. */
  custom_reimbursement_id: id,
  name: text,
  sub_text: text,
  popups: serverPopup,
  popup_icon_url: text,
  amount,
  /** Above 1 it is counted, up to this number. */
  unit: number,
  allow_user_to_enter_amount: flag,
  customer_maximum_cap_per_location: shown(amount),
  check_by_default: flag,
  can_toggle: flag,
  hide_from_more_options: flag,
  selected_amount: amount,
});

export const badge = identified({ name: text, selected_amount: number, check_by_default: flag });

/** What the server says beside its lists. */
const rest = {
  full_day_pricing: record({
    unit_price: amount,
    /** The most days that can be booked. */
    amount: number,
    /** Days; without one it is a single day. */
    selected_amount: number,
  }),
  company_settings: record({
    allow_tolls_fees: flag,
    allow_parking_fees: flag,
    allow_waiting_time_fees: flag,
    lock_check_tolls_fees: flag,
    lock_check_parking_fees: flag,
    lock_check_waiting_time_fees: flag,
  }),
  vehicle_type_settings: record({
    enable_tolls: flag,
    enable_parking: flag,
    enable_waiting_time: flag,
  }),
  auto_expand_more_options_reimbursement: flag,
};
export const extraServicesRest = record(rest);

const extras = record({ data: list(shown(extraRequirement)) });
const badges = record({ data: list(shown(badge)) });

export const extraServices = record({
  ...rest,
  extra_requirements: extras,
  /** A second group, which stands before the others. */
  extra_requirements_negative_position: extras,
  custom_reimbursements: list(shown(customReimbursement)),
  company_badges: badges,
  vehicle_type_badges: badges,
});
