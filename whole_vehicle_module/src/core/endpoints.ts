/*
 * Joins the base addresses in `env` with paths: plain strings where the path is fixed, functions
 * where an id belongs in it. The functions pass each id through `segment`, which encodes it so
 * that it stays a single part of the path. The strings are fixed when the module loads while the
 * functions read `env` at each call, so `env` must be settled before the first import and stay the
 * same afterwards. Keys with similar names may differ in service, version or kind of id, so
 * compare the whole address before swapping one for another.
 */
import { segment } from '@common/api/addresses';
import { env } from '@common/env';

/**
 * One type serves ids of bookings, areas, drivers and the rest, so the compiler does not notice
 * when the wrong kind is passed.
 */
type Segment = string | number;

/** Every server address of the module. Built once from the environment that start-up selected. */
export const API_URL = {
  GET_BOOKING_DETAIL: `${env.CORE_SERVICE_V3}/bookings`,
  BOOKINGS: `${env.CORE_SERVICE_V3}/bookings`,
  GET_SECTION_TYPE_BOOKING_DETAIL: `${env.CORE_SERVICE_V3}/customers/bookings`,
  CORE_API: `${env.CORE_SERVICE_V3}`,
  GET_MAP_BOX: `${env.CORE_SERVICE_V3}/traffic_buffers`,
  // For booking 12 the address ends in `/ftl_preparation/bookings/12`. An id of `../me?` would end
  // it in `..%2Fme%3F`, still one part below `bookings`.
  FETCH_FTL_PREPARATION: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/ftl_preparation/bookings/${segment(bookingId)}`,
  // The field is encoded like the id, so a slash in it cannot reach a deeper path.
  UPDATE_LOCATIONS: (locationId: Segment, field: Segment) =>
    `${env.CORE_SERVICE_V3}/locations/${segment(locationId)}/${segment(field)}`,
  // Ends in `cs_finding_driver`; the address that ends in `retry` belongs to `RE_ASSIGN_BOOKING`.
  RETRY_BOOKING: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/cs_finding_driver`,
  CHECK_CANCEL: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/check_cancelable`,
  REIMBURSEMENTS: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/reimbursement_info`,
  // Three keys confirm reimbursements at different paths: this one under `locations`, the full-day
  // one under `reimbursements`, and `CONFIRM_REIMBURSEMENT_V2` on `ROOT_API` with
  // `confirm_reimbursements`.
  CONFIRM_REIMBURSEMENT: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/locations/confirm`,
  CONFIRM_REIMBURSEMENT_FULLDAY: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/reimbursements/confirm`,
  FAVORITE: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/favorite`,
  UPDATE_PREFERENCE_LIST_DRIVERS: `${env.CORE_SERVICE_V3}/preference_drivers/update_preference_list_drivers`,
  // `CANCEL_BOOKING_ENTRY` ends in the same way but goes to the booking-entry path on `ROOT_API`.
  // `CHECK_CANCEL` and `CHECK_CANCEL_BOOKING_ENTRY` are split likewise.
  CANCEL_BOOKING: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/cancel`,
  // Needs the id of the cancel log, whereas `FINE_PAYMENT_ENTRY` needs that of the booking.
  FINE_PAYMENT: (cancelLogId: Segment) =>
    `${env.CORE_SERVICE_V3}/booking_cancel_logs/${segment(cancelLogId)}/fine_payment`,
  ACTION_REASONS: (areaId: Segment) =>
    `${env.CORE_SERVICE_V3}/service_areas/${segment(areaId)}/action_reasons`,
  // A path of its own, not a variant of `CANCEL_BOOKING` with other parameters.
  CANCEL_TO_EDIT: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/cancel_to_edit`,
  REQUEST_RECOVERY: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/request_recovery`,
  UPDATE_CPOD: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/update_cpod`,
  SUBMIT_VENDOR_TIPPING: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/vendor_tippings`,
  RE_ASSIGN_BOOKING: (bookingId: Segment) =>
    `${env.CORE_SERVICE_V3}/bookings/${segment(bookingId)}/retry`,
  GET_POPUP_AREA_BY_SECTION_TYPE: `${env.CORE_SERVICE_V3}/popups/area_by_section_type`,
  PREFERENCE_DRIVER_OLD: `${env.CORE_SERVICE_V3}/preference_drivers`,
  UPLOAD_ATTACHMENT: `${env.CORE_SERVICE_V3}/attachments/booking_attachment`,
  GET_CURRENT_SERVICE_AREA: `${env.CORE_SERVICE_V3}/service_areas/current`,
  AREA_KEEP_TRACKING: (areaId: Segment) =>
    `${env.CORE_SERVICE_V3}/service_areas/${segment(areaId)}/keep_track`,
  CASHBACK_CREDIT_AMOUNT: `${env.CORE_SERVICE_V3}/credit_accounts/cashback_credit_amount`,
  ASSIGN_DRIVER: `${env.CORE_SERVICE_V3}/assign_driver`,
  GET_PRICING_V4: `${env.CORE_SERVICE_V4}/pricing/calculate`,
  CORE_API_END_POINT: `${env.CORE_API}`,
  // Ends in `customer` after the id. `PAYMENT_GATEWAY_SETTING` has the same ending without an id,
  // on another base.
  GET_ONLINE_PAYMENT_SETTING: (paymentSettingId: Segment) =>
    `${env.ROOT_API}/v1/payment-gateway/setting/${segment(paymentSettingId)}/customer`,
  CHECK_CANCEL_BOOKING_ENTRY: (bookingId: Segment) =>
    `${env.ROOT_API}/v1/booking-entry/bookings/${segment(bookingId)}/check_cancelable`,
  CANCEL_BOOKING_ENTRY: (bookingId: Segment) =>
    `${env.ROOT_API}/v1/booking-entry/bookings/${segment(bookingId)}/cancel`,
  FINE_PAYMENT_ENTRY: (bookingId: Segment) =>
    `${env.ROOT_API}/v1/bookings/${segment(bookingId)}/cancel_logs/fine_payment`,
  CONFIRM_REIMBURSEMENT_V2: (bookingId: Segment) =>
    `${env.ROOT_API}/v1/bookings/${segment(bookingId)}/confirm_reimbursements`,
  VIRTUAL_ACCOUNT_INSTRUCTION: `${env.ROOT_API}/v3/payment-gateway/virtual-account/id/instructions`,
  PAYMENT_PRESIGN_VA: `${env.ROOT_API}/v2/payment-gateway/virtual-account/id/presign`,
  // `PRESIGN_PAYMENT_TIPPING_2C2P` has the same path after the version, but on `GATEWAY_API_V2`.
  PAYMENT_PRESIGN_2C2P: (countryCode: Segment) =>
    `${env.ROOT_API}/v2/payment-gateway/card/${segment(countryCode)}/presign`,
  PAYMENT_GATEWAY: `${env.GATEWAY_API_V1}/payment-gateway/setting`,
  PAYMENT_GATEWAY_SETTING: `${env.GATEWAY_API_V1}/payment-gateway/setting/customer`,
  VALIDATE_PAYMENT_METHOD: (paymentSettingId: Segment) =>
    `${env.GATEWAY_API_V1}/payment-gateway/setting/${segment(paymentSettingId)}/available`,
  // One level below `TIPPING_SETTING`: for setting 5 they end in `/5/tipping/verify` and
  // `/5/tipping`.
  VERIFY_TIPPING: (paymentSettingId: Segment) =>
    `${env.GATEWAY_API_V1}/payment-gateway/setting/${segment(paymentSettingId)}/tipping/verify`,
  TIPPING_SETTING: (paymentSettingId: Segment) =>
    `${env.GATEWAY_API_V1}/payment-gateway/setting/${segment(paymentSettingId)}/tipping`,
  MY_BOOKINGS: `${env.CORE_SERVICE_V3}/customers/get_booking_cards`,
  BOOKING_ENTRY: `${env.GATEWAY_API_V1}/booking-entry/bookings`,
  // Repeats the path of `BOOKING_ENTRY` and adds the id, so a change to that path has to be made
  // in both.
  UPDATE_BOOKING_ENTRY: (bookingId: Segment) =>
    `${env.GATEWAY_API_V1}/booking-entry/bookings/${segment(bookingId)}`,
  GET_PORTS: `${env.GATEWAY_API_V1}/setting/ports`,
  GATEWAY_API_V1_END_POINT: `${env.GATEWAY_API_V1}`,
  PRESIGN_PAYMENT_TIPPING: `${env.GATEWAY_API_V2}/payment-gateway/virtual-account/id/presign`,
  PRESIGN_PAYMENT_TIPPING_2C2P: (countryCode: Segment) =>
    `${env.GATEWAY_API_V2}/payment-gateway/card/${segment(countryCode)}/presign`,
  GET_SUB_ACCOUNTS: `${env.CATALOG_V1}/customers/me/sub_accounts`,
  GET_LATEST_BOOKING: `${env.CATALOG_V1}/customers/me/bookings/last_completed`,
  GET_EARLIEST_BOOKING: `${env.CATALOG_V1}/customers/me/earliest_booking`,
  GET_SERVICE_TYPE: `${env.CATALOG_V1}/service_types`,
  // The catalog calls the path `areas`, while `ACTION_REASONS` and `AREA_KEEP_TRACKING` use
  // `service_areas` on the core service.
  GET_SERVICE_AREA_SETTING: (areaId: Segment) => `${env.CATALOG_V1}/areas/${segment(areaId)}`,
  AREA_CORRECTION: `${env.CATALOG_V1}/areas/check_correct_area`,
  LOCATION_CORRECTION: `${env.CATALOG_V1}/locations/check_locations`,
  MY_LOCATION_SEARCH: `${env.CATALOG_V1}/contacts/search`,
  // Takes the id of a contact, not of a stop in a booking; `UPDATE_LOCATIONS` is the one that
  // takes a location's id.
  MY_LOCATIONS: (contactId: Segment) => `${env.CATALOG_V1}/contacts/${segment(contactId)}`,
  GET_APP_SETTINGS: `${env.CATALOG_V1}/customers/settings`,
  EXTRA_SERVICES: (vehicleTypeId: Segment) =>
    `${env.CATALOG_V1}/vehicle_types/${segment(vehicleTypeId)}/extra_services`,
  // Keyed by vehicle type like `EXTRA_SERVICES`, not by booking.
  SUMMARY_STEP: (vehicleTypeId: Segment) =>
    `${env.CATALOG_V1}/vehicle_types/${segment(vehicleTypeId)}/foot_notes`,
  FAVORITE_DRIVER_AMOUNT: `${env.CATALOG_V1}/customers/me/favorite_driver_amount`,
  PREFERENCE_DRIVER: `${env.CATALOG_V1}/customers/me/preference_drivers`,
  SEARCH_DRIVER: `${env.CATALOG_V1}/drivers/search`,
  // The path names only the driver, as does `ASSIGN_BLOCKING_TIME`.
  REQUIREMENT_NOT_MEET: (driverId: Segment) =>
    `${env.CATALOG_V1}/drivers/${segment(driverId)}/check_requirement`,
  ASSIGN_BLOCKING_TIME: (driverId: Segment) =>
    `${env.CATALOG_V1}/drivers/${segment(driverId)}/blocked_times`,
  // Has the area in its path, unlike `GET_POPUP_AREA_BY_SECTION_TYPE`, which is a fixed address on
  // the core service.
  POPUP_AREA: (areaId: Segment) => `${env.CATALOG_V1}/areas/${segment(areaId)}/popups`,
  CALCULATE_COD_POD: `${env.CATALOG_V1}/locations/calculate_cod_pod`,
  DISCOUNT: `${env.CATALOG_V1}/areas/check_discount_code`,
  SETTING_BY_AREA: `${env.CATALOG_V1}/customers/settings_by_area`,
  GET_WALLETS: `${env.CATALOG_V1}/customers/me/get_wallets`,
  GET_DIRECTION: `${env.PLACES_SERVICE_V1}/routes/direction`,
  GET_RECENTLY_LOCATIONS: `${env.PLACES_SERVICE_V1}/locations`,
  GET_ETA: `${env.PLACES_SERVICE_V2}/routes`,
  GET_DIRECTION_V2: `${env.PLACES_SERVICE_V2}/routes/direction`,
  GET_OPTIMIZE_ROUTE: `${env.PLACES_SERVICE_V2}/routes/optimize`,
  GET_ADDRESS_BY_GEO_CODE: `${env.PLACES_SERVICE_V2}/geocode/reverse`,
  PLACES_GEO_CODE_V2: `${env.PLACES_SERVICE_V2}/geocode`,
  ADDRESS_AUTOCOMPLETE: `${env.PLACES_SERVICE_V2}/place/autocomplete`,
  GET_PLACE_DETAIL: `${env.PLACES_SERVICE_V2}/place/details`,
  BOOKINGS_TALLY: `${env.TALLY_SERVICE_V1}/bookings`,
  TALLY_CALCULATE: `${env.TALLY_SERVICE_V1}/bookings/calculate`,
  FULLDAY_TRANSIT_TIME: `${env.TALLY_SERVICE_V1}/bookings/calculate_fullday_transit_time`,
} as const;
