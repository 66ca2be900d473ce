// What the host and the services say of the customer and of her settings. The app has to start with
// whatever they say: of the settings, what can't be read is left out, and the rest holds.
import { addressComponents } from '@common/api/addressComponents';
import {
  answer,
  flag,
  id,
  list,
  needed,
  number,
  type Reader,
  record,
  shown,
  shownPosition,
  text,
} from '@common/api/read';
import { isRecord } from '@common/api/replies';

const texts = list(text);
const records = <Fields extends Parameters<typeof record>[0]>(fields: Fields) =>
  shown(list(shown(record(fields))));

/** Entries under keys that are data themselves. */
const byKey =
  <Entry>(read: Reader<Entry | undefined>): Reader<Record<string, Entry | undefined>> =>
  (value, path) =>
    Object.fromEntries(
      Object.entries(isRecord(value) ? value : {}).map(([key, entry]) => [
        key,
        entry == null ? undefined : read(entry, path),
      ]),
    );

export const company = record({
  id: needed(id),
  name: text,
  photo_url: text,
  email: text,
  company_type_id: id,
});

const employs = records({ company, is_selected: flag, invited_email: text });

/** The signed-in customer. Who she is, and for which company she acts, has to be readable. */
export const customer = record({
  access_token: text,
  id: needed(id),
  name: text,
  first_name: text,
  last_name: text,
  business_name: text,
  email: text,
  phone: text,
  referral_code: text,
  customer_type: text,
  allow_post_payment: flag,
  photo_url: text,
  avatar_square: text,
  country_code: text,
  // What is no record names no company.
  company: (value, path) => (isRecord(value) ? company(value, path) : null),
  last_login_employ_id: id,
  /** Android's host may hand the list over wrapped. */
  employs: (value, path) => employs(isRecord(value) ? value.values : value, path),
});

const attachments = records({});

/** The settings of a company that the customer belongs to. */
export const joinedCompany = record({
  id: needed(id),
  check_pod_by_default: flag,
  can_toggle_pod: flag,
  default_note: text,
  booking_attachments: attachments,
  business_account_number_dropping_of_destination: number,
});

const entry = { title: text, content: text, url: text, moe_event: text, appsflyer_event: text };

/** The front page's services and news. A service's `image` may be one of the app's own pictures. */
export const frontPage = record({
  main_services: shown(
    record({
      name: text,
      show: flag,
      /** The pictures are the app's own, not addresses. */
      isLocal: flag,
      body: records({ ...entry, data_type: text, target: text, image: id, label: text }),
    }),
  ),
  what_new: shown(
    record({
      name: text,
      show: flag,
      body: records({ ...entry, image: text, image_position: text }),
    }),
  ),
  background_image: text,
});

/** The customer settings of the catalogue service: switches, limits, links and texts. */
export const readSettings = answer(
  'settings',
  shown(
    record({
      turn_on_front_page: flag,
      /** In the launch value alone. */
      front_page: shown(frontPage),
      joined_companies: shown(list(shown(joinedCompany))),
      current_country_code: text,
      customer_service_phone_numbers: records({ country_code: text, phone_number: text }),
      contact_cs_business_chat_service: flag,
      contact_cs_individual_chat_service: flag,
      contact_cs_business_call_service: flag,
      contact_cs_individual_call_service: flag,
      show_customer_faqs: flag,
      allow_user_delete_account: flag,
      enable_referral_function: flag,
      /** The kinds of customer that have a wallet: "individual", "business". */
      enabled_ewallet: texts,
      privacy_policy_link: text,
      my_locations_maximum_items_to_copy: number,
      my_locations_reminder_large_copy: number,
      cs_working_hours: records({ date: text, from: text, to: text }),
      /** Minutes that a private customer has to dispute reimbursements. */
      paid_reimbursement_confirmation_timeout_after: number,
      ceb_enabled_feature: flag,
      /** The terms, for business and for private customers. */
      tc_link: record({ bp: text, non_bp: text }),
      enable_booking_dispatching_service: flag,
      dynamic_texts: byKey(shown(record({ text }))),
      default_center_lat_lng: text,
      default_note: text,
      booking_attachments: attachments,
      document_return_address: record({
        enabled: flag,
        recipient_name: text,
        recipient_phone: text,
        address_1: text,
        city: text,
        state: text,
        postal_code: text,
        notes: text,
        ...shownPosition,
        address_components: addressComponents,
      }),
      enable_grey_out_on_document_return: flag,
      enable_cod_pod_new_rule: flag,
      remaining_characters_in_note_fields: number,
      driver_preference_blog_link: byKey(shown(record({ local: text, en: text }))),
      customer_number_dropping_of_destination: number,
      minimal_amount_of_favorite_drivers_to_selection: number,
      components_specific_address: texts,
      components_validation_1: texts,
      components_validation_2: texts,
      address_component_for_displaying_for_popup: texts,
      allow_pickup_inside_extend_area_for_scheduled_booking: flag,
      allow_drop_off_inside_extend_area_for_immediate_booking: flag,
      route_optimization_location_threshold: number,
      route_optimization_usecase_by_threshold: text,
      show_more_autocomplete_result: flag,
      enable_trial_kvln_maps: flag,
      kvln_maps_trial_usecase_name: text,
      enable_full_day_megazone: flag,
      full_day_megazone_main_radius: number,
      full_day_megazone_blog_link: text,
      customer_service_phone_number: text,
      business_service_phone_number: text,
      enable_network_effect: flag,
      enable_no_signal_icon: flag,
      time_limit_to_display_no_signal_icon: number,
      update_booking_interval: number,
      enable_parking_tolls_feature: flag,
      customer_assign_driver_toggle: flag,
      show_phone_number_to_driver: flag,
      booking_previous_require_signatures: flag,
      default_payer_is_destination: flag,
      ceb_waiting_accept_timer: number,
      show_country_on_address: flag,
      enable_display_address_component_configurations: flag,
      address_component_for_displaying: texts,
      address_component_booking_card: texts,
      allow_post_payment: flag,
      allow_add_funds_for_bp: flag,
      enable_send_cargo_tab: flag,
      maritime_ph_jotform_link: text,
    }),
  ),
);

/** The request headers that the host proposes. */
export const readHeader = answer(
  'header',
  shown(
    record({
      'Accept-Language': text,
      Authorization: text,
      'App-Version': text,
      'Fcm-Token': text,
    }),
  ),
);
