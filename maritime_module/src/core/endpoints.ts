/*
 * Joins the environment's hosts and versions into the addresses that the module's requests go to,
 * and gives the headers that mark those requests. The prefixes are joined while the module loads,
 * so the environment has to be settled before the first import. Fixed addresses are plain strings;
 * those that depend on an id, a version or a country are functions, which pass such parts through
 * `segment` on their way into the path. The shipment addresses with `[shipment_id]` hold it as
 * literal text, which nothing here replaces.
 */
import { segment } from '@common/api/addresses';
import { env } from '@common/env';

/** Marks a request as one of sea freight. */
export const productHeader = { 'x-product-line': 'lcl' } as const;

/** For the settings, and for cancelling and editing a booking. */
export const maritimeHeader = { 'country-code': 'id', ...productHeader } as const;

/**
 * The version comes from the environment, so whatever is built on this prefix moves to another
 * version together.
 */
const ROOT = `${env.maritime.ROOT_API}/${env.maritime.VERSION}`;
/**
 * `VERSION_API` is a separate setting from `maritime.VERSION`: changing one leaves the addresses
 * built on the other as they are.
 */
const EXCHANGE = `${env.EX_API}/${env.VERSION_API}`;
const CONFIGURATION = `${EXCHANGE}/configuration`;
const CARGO = `${env.KARVELLON_API}/${env.VERSION_API}`;
/**
 * It starts at the path, so whoever sends the request has to supply the host.
 */
const CUSTOMERS = `/api/${env.VERSION_API}/customers`;
/**
 * Follows a version setting of its own, so a new `VERSION_API` doesn't move these addresses.
 */
const FTL = `${env.FTL_API}/${env.VERSION_API_V3}`;

type Part = string | number;
/**
 * Fixed to v1, unlike `ROOT`: a new `maritime.VERSION` moves `DRAFT` and `CONFIRMATION`, but not
 * what is built on this.
 */
const BOOKINGS = `${env.maritime.ROOT_API}/v1/lcl/booking`;
const ACCOUNTS = `${env.maritime.ROOT_API}/v1/payment-gateway/virtual-account`;
/**
 * Another host setting than `BOOKINGS`, with v3 fixed in the path. It is addressed by the `ftlId`,
 * not by the id that `BOOKING` takes.
 */
const TRUCKING = `${env.maritime.CORE_API}/api/v3/bookings`;

/** Every server address of the module. Built once from the environment that start-up selected. */
export const MARITIME_API_URL = {
  // Settings and reference data
  HANDLE_UNIT: `${ROOT}/setting/package-units`,
  TRANSPORT_TYPE: `${ROOT}/setting/transport-types`,
  PORT_LIST: `${ROOT}/setting/ports`,
  SERVICE_TYPES: `${ROOT}/setting/service-types`,
  COMMODITIES: `${ROOT}/setting/commodities`,
  DYNAMIC_TEXTS: `${ROOT}/setting/dynamic-texts`,
  INSURANCES: `${ROOT}/setting/goods/insurances`,
  LCL_SETTINGS: `${ROOT}/setting/settings`,
  CANCEL_REASONS: `${ROOT}/setting/cancel-reasons`,
  FOOT_NOTES: (serviceType: string) =>
    `${ROOT}/setting/foot-note/service-type/${segment(serviceType)}`,
  DISCLAIMERS: (locale: string) =>
    `${ROOT}/setting/dynamic-text/lcl_disclaimer/locale/${segment(locale)}`,
  BANKS: `${env.maritime.ROOT_API}/v1/payment-gateway/virtual-account/id/banks`,
  DOWNLOAD_URL: `${env.maritime.ROOT_API}/v1/download/url`,
  ADDITIONAL_SERVICES: `${CONFIGURATION}/additional-services`,
  LOCATION_TYPE: `${CONFIGURATION}/location-types`,
  LOCATION_SERVICES: `${CONFIGURATION}/location-services`,
  GET_ALL_SETTINGS: `${CONFIGURATION}/settings`,
  TIME_TRACKING: `${CARGO}/service_areas/by_country?`,
  MAP_STYLE: `${FTL}/settings/map_style`,
  BOOKING_STEP1_BACKGROUND: `${FTL}/service_areas/3?only[]=booking_step_1_background_image_url`,
  CONTACTS: `${env.CORE_SERVICE_V3}/contacts`,
  EWALLET: `${env.EWALLET_API_KEY}/${env.VERSION_API}/credit_accounts`,

  // Making a booking
  SHIP_SCHEDULE: `${ROOT}/lcl/schedule/vessel`,
  PICKUP_TIME: `${ROOT}/lcl/schedule/pickup-time`,
  DRAFT: `${ROOT}/lcl/booking`,
  CONFIRMATION: `${ROOT}/lcl/booking/confirmation`,
  // Built on `ROOT`, so it follows the configured version, while `BOOKING` stays on v1 for the
  // same kind of path.
  EDIT_WITH_DRIVER: (id: string | number) => `${ROOT}/lcl/booking/${segment(id)}/edit`,
  LAST_COMPLETED: `${ROOT}/lcl/booking/last-completed`,
  UPLOAD_ATTACHMENT: `${ROOT}/uploader/temporary`,
  PRICING: `${env.maritime.PRICING_API}/${env.maritime.VERSION}/pricing`,
  EXTRA_INFOS: `${env.maritime.CORE_API}/lcl_api/${env.maritime.VERSION}/extra_infos`,
  AREA_POPUPS: `${env.maritime.CORE_API}/api/v3/popups/area_by_section_type`,
  CURRENT_SERVICE_AREA: `${env.maritime.CORE_API}/api/v3/service_areas/current`,
  ROAD_ROUTE: `${env.maritime.ROOT_API}/api/v1/routes`,

  // A booking that exists
  BOOKING: (id: Part, subject: string) => `${BOOKINGS}/${segment(id)}/${subject}`,
  // The caller picks the version for each request: version "v2" and id 15 end in
  // "/v2/lcl/booking/15/detail".
  DETAIL: (version: Part, id: Part) =>
    `${env.maritime.ROOT_API}/${segment(version)}/lcl/booking/${segment(id)}/detail`,
  // For a caller that holds the booking's number instead of its id. The extra "number" step in the
  // path tells the two apart.
  DETAIL_BY_NUMBER: (version: Part, number: Part) =>
    `${env.maritime.ROOT_API}/${segment(version)}/lcl/booking/number/${segment(number)}`,
  // The order matters: the first argument is the origin, and swapping the two asks for the
  // opposite direction.
  SEA_ROUTE: (from: Part, to: Part) =>
    `${env.maritime.ROOT_API}/v1/setting/route/origin/${segment(from)}/destination/${segment(to)}`,
  DEPOT: (id: Part) => `${env.maritime.ROOT_API}/v1/setting/depo/${segment(id)}`,
  // The country is the caller's choice here, whereas `BANKS` and `PAYMENT_INSTRUCTIONS` have "id"
  // written into their paths.
  PRESIGN: (countryCode: string) => `${ACCOUNTS}/${segment(countryCode)}/presign`,
  PAYMENT_INSTRUCTIONS: `${ACCOUNTS}/id/instructions`,

  // Its trucking leg
  REIMBURSEMENTS: (ftlId: Part) => `${TRUCKING}/${segment(ftlId)}/reimbursement_info`,
  // Goes to the same host and version as `REIMBURSEMENTS`, from which the reimbursement info is
  // read.
  CONFIRM_REIMBURSEMENTS: (ftlId: Part) => `${TRUCKING}/${segment(ftlId)}/reimbursements/confirm`,
  // Takes the same `ftlId` as `CONFIRM_REIMBURSEMENTS`, but goes to the maritime root on v1, so
  // the two can't stand in for each other.
  CONFIRM_REIMBURSEMENTS_ENTRY: (ftlId: Part) =>
    `${env.maritime.ROOT_API}/v1/bookings/${segment(ftlId)}/confirm_reimbursements`,
  // Stays on v1, although `EXTRA_INFOS` under the same "lcl_api" path follows the configured
  // version.
  DRIVER_PREFERENCE: (driverId: Part) =>
    `${env.maritime.CORE_API}/lcl_api/v1/drivers/${segment(driverId)}/preference_status`,
  PREFERENCE_DRIVERS: `${env.FTL_API}/v3/preference_drivers`,
  TRAFFIC_BUFFER: `${FTL}/traffic_buffers`,

  // The account: paths without a root
  LOGIN: `${CUSTOMERS}/sign_in`,
  REGISTER: `${CUSTOMERS}/sign_up`,
  VERIFY_CODE: `${CUSTOMERS}/check_verification_code`,
  RESEND_CODE: `${CUSTOMERS}/resend_sms_token`,
  REQUEST_RESET_LINK: `${CUSTOMERS}/password`,
  REQUEST_RESET_PASSWORD: `${CUSTOMERS}/password`,
  GET_USERS: `${CUSTOMERS}/me?include[]=account_list&`,
  UPDATE_PROFILE: `${CUSTOMERS}/me`,
  CHANGE_ACCOUNT: `${CUSTOMERS}/switch`,

  // Listed shipments and their quotes, which no screen offers
  ADVERT_DESCRIPTION: `${CONFIGURATION}/mobile/advertisements`,
  DELETE_REASONS: `${CONFIGURATION}/reasons/DeleteShipment`,
  REASONS_REJECT_QUOTE: `${CONFIGURATION}/reasons/RejectQuote`,
  REASONS_CANCEL_BOOKING: `${CONFIGURATION}/reasons`,
  SHIPMENT: `${EXCHANGE}/Shipment`,
  UPDATE_ADDRESS: `${EXCHANGE}/Shipment/address`,
  GET_SHIPMENTS: `${EXCHANGE}/search/Shipment/customer`,
  PIN_SHIPMENT: `${EXCHANGE}/Shipment/[shipment_id]/pin`,
  UNPIN_SHIPMENT: `${EXCHANGE}/Shipment/[shipment_id]/unpin`,
  CHANGE_STATUS_TO_DRAFT: `${EXCHANGE}/Shipment/[shipment_id]/change-status-to-draft`,
  GET_TARGET_PRICE: `${env.EX_API}/v1/shipment/noauth/get-minimum-target-price`,
  GET_CONFIG_QUOTE: `${CARGO}/quotes`,
  DRIVER: `${CARGO}/drivers`,
  WHOLE_VEHICLE: `${CARGO}/bookings`,
  POST_PAYMENT: `${FTL}/settings`,
  TRACKING_INFO: `${FTL}/bookings`,

  // Tokens and messages
  CONVERT_TOKEN: env.AUTH_SERVICE,
  GET_CUSTOM_TOKEN_FIREBASE: `${EXCHANGE}/communication/token`,
  USER_SYNC: `${EXCHANGE}/users`,
  NOTIFICATION: `${EXCHANGE}/notification`,
  REALTIME_NOTIFICATION: `${env.EX_API}/realtime/notify`,
  REALTIME_NOTIFICATION_STATUS: `${env.EX_API}/realtime/status`,
  CHAT_ATTACHMENT: `${EXCHANGE}/upload`,

  // The map providers
  DISTANCE_MATRIX: `${env.GOOGLE_API}/directions/json?key=${env.GOOGLE_API_KEY}`,
  GOOGLE_MAP_API: env.GOOGLE_API,
  GOOGLE_MAP_GEOCODE_API: `${env.GOOGLE_API}/geocode/json`,
  GOOGLE_MAP_DISTANCE_MATRIX: `${env.GOOGLE_API}/distancematrix/json`,
  MAPBOX: env.maritime.MAPBOX,
  // Keeps just the scheme and host of the `MAPBOX` setting and drops its path. Mapbox expects the
  // longitude first, so 106.8 and -6.2 end in "/mapbox.places/106.8,-6.2.json".
  MAPBOX_LOCATION: (first: number, second: number) =>
    `${new URL(env.maritime.MAPBOX).origin}/geocoding/v5/mapbox.places/${first},${second}.json`,
} as const;
