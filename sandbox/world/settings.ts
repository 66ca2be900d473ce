/*
 * Puts together one flat settings object from a market, with optional parts for a customer, the
 * company she acts for and a language. With a market alone, as checkLocations calls it, there are
 * no joined companies, company_id and document_return_address are null, and post payment is off.
 * The order of a customer's companies matters: the first one has proof of delivery checked by
 * default and carries a note, while the others carry an attachment. The return address is filled
 * in when she acts for that first company, and is null otherwise. The dispute time comes from the
 * claims code, so that both use one number.
 */
import { DISPUTE_MINUTES } from './booking/claims';
import { dynamicTexts } from './dynamicTexts';
import { MARKETS, type MarketCode } from './markets';
import { COMPANY_ATTACHMENT } from './offers/offers';
import type { Company, Customer } from './people';
import { type Place, placesIn } from './places';

/** The same hours on every day: `workingHours('08:00', '17:00')`. */
export const workingHours = (from: string, to: string) =>
  ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'].map((date) => ({ date, from, to }));

/** A company's office, unless the customer names another place. */
const returnAddressOf = (market: MarketCode, { name, phone }: Customer) => {
  // The first place of the market serves as the office, so the market's list must not be empty, or
  // reading the name below throws. The recipient is the customer herself, not the company.
  const office = placesIn(market)[0] as Place;
  // Takes what follows the last comma and space, so 'Jalan Melati 4, Bandung' gives 'Bandung'. A
  // name without a comma is taken whole. The result fills both city and state.
  const city = office.name.split(', ').at(-1);
  return {
    enabled: true,
    recipient_name: name,
    recipient_phone: phone,
    address_1: office.name,
    address_components: office.address_components,
    latitude: office.latitude,
    longitude: office.longitude,
    city,
    state: city,
    postal_code: '10310',
  };
};

/**
 * The settings that the catalogue service holds for a customer and the company she acts for.
 * Whether the front page is on is the host's lever, and it alone says so.
 */
export const settingsFor = (
  market: MarketCode,
  customer?: Customer,
  company?: Company,
  language?: string,
) => ({
  current_country_code: market,
  joined_companies: (customer?.companies ?? []).map(({ id, name }, index) => ({
    id,
    name,
    check_pod_by_default: index === 0,
    can_toggle_pod: true,
    business_account_number_dropping_of_destination: 25,
    default_note: index === 0 ? 'Please ring the bell at the loading dock.' : '',
    booking_attachments: index === 0 ? [] : [COMPANY_ATTACHMENT],
  })),
  company_id: company?.id ?? null,
  customer_service_phone_numbers: Object.values(MARKETS).map(({ code, supportPhone }) => ({
    country_code: code.toLowerCase(),
    phone_number: supportPhone,
  })),
  contact_cs_business_chat_service: true,
  contact_cs_individual_chat_service: true,
  contact_cs_business_call_service: true,
  contact_cs_individual_call_service: market !== 'VN',
  cs_working_hours: workingHours('00:00', '24:00'),
  show_customer_faqs: true,
  enable_referral_function: true,
  allow_user_delete_account: true,
  privacy_policy_link: '/pictures/pages/notes/privacy-policy',
  my_locations_maximum_items_to_copy: 20,
  my_locations_reminder_large_copy: 10,
  customer_number_dropping_of_destination: 15,
  minimal_amount_of_favorite_drivers_to_selection: 1,
  customer_assign_driver_toggle: true,
  enable_booking_dispatching_service: true,
  enable_display_address_component_configurations: true,
  address_component_for_displaying: ['route', 'sublocality', 'locality'],
  address_component_for_displaying_for_popup: ['sublocality', 'locality'],
  address_component_booking_card: ['sublocality', 'locality'],
  components_specific_address: ['street_number', 'route'],
  components_validation_1: ['route'],
  show_more_autocomplete_result: true,
  enable_full_day_megazone: true,
  full_day_megazone_main_radius: 40,
  full_day_megazone_blog_link: '/pictures/pages/time-types/full_day',
  route_optimization_location_threshold: 3,
  allow_drop_off_inside_extend_area_for_immediate_booking: true,
  enable_parking_tolls_feature: true,
  allow_post_payment: company !== undefined,
  enable_cod_pod_new_rule: true,
  document_return_address:
    customer && company && company.id === customer.companies[0]?.id
      ? returnAddressOf(market, customer)
      : null,
  remaining_characters_in_note_fields: 20,
  show_phone_number_to_driver: true,
  booking_previous_require_signatures: false,
  ceb_enabled_feature: true,
  ceb_waiting_accept_timer: 300,
  update_booking_interval: 7000,
  enable_no_signal_icon: true,
  time_limit_to_display_no_signal_icon: 1,
  paid_reimbursement_confirmation_timeout_after: DISPUTE_MINUTES,
  tc_link: { bp: null, non_bp: '/pictures/pages/notes/terms' },
  driver_preference_blog_link: {
    [market.toLowerCase()]: { local: null, en: '/pictures/pages/notes/drivers' },
  },
  default_center_lat_lng: `${MARKETS[market].areas[0].latitude},${MARKETS[market].areas[0].longitude}`,
  enabled_ewallet: ['individual', 'business'],
  allow_add_funds_for_bp: true,
  enable_send_cargo_tab: market === 'PH',
  maritime_ph_jotform_link: market === 'PH' ? '/pictures/pages/send-cargo' : '',
  dynamic_texts: dynamicTexts(language),
});

/**
 * Derived from what settingsFor returns, so a field added or removed there changes this type too,
 * and code that reads a removed field stops compiling. Fields that depend on the customer or
 * company can be null here, and readers have to allow for that.
 */
export type Settings = ReturnType<typeof settingsFor>;

/** Quiet roads, quiet parks: the bookings are what counts on the map. */
export const MAP_STYLES = [
  { featureType: 'poi', elementType: 'labels', stylers: [{ visibility: 'off' }] },
  { featureType: 'transit', stylers: [{ visibility: 'off' }] },
  { featureType: 'water', elementType: 'geometry.fill', stylers: [{ color: '#cfe3ea' }] },
];
