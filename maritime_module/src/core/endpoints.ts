import { segment } from '@common/api/addresses';
import { env } from '@common/env';

/** Marks a request as one of sea freight. */
export const productHeader = { 'x-product-line': 'lcl' } as const;

/** For the settings, and for cancelling and editing a booking. */
export const maritimeHeader = { 'country-code': 'id', ...productHeader } as const;

const ROOT = `${env.maritime.ROOT_API}/${env.maritime.VERSION}`;
const CONFIGURATION = `${env.EX_API}/${env.VERSION_API}/configuration`;
const FTL = `${env.FTL_API}/${env.VERSION_API_V3}`;

type Part = string | number;
const BOOKINGS = `${env.maritime.ROOT_API}/v1/lcl/booking`;
const ACCOUNTS = `${env.maritime.ROOT_API}/v1/payment-gateway/virtual-account`;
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
  BANKS: `${env.maritime.ROOT_API}/v1/payment-gateway/virtual-account/id/banks`,
  DOWNLOAD_URL: `${env.maritime.ROOT_API}/v1/download/url`,
  ADDITIONAL_SERVICES: `${CONFIGURATION}/additional-services`,
  TIME_TRACKING: `${env.KARVELLON_API}/${env.VERSION_API}/service_areas/by_country?`,
  MAP_STYLE: `${FTL}/settings/map_style`,
  BOOKING_STEP1_BACKGROUND: `${FTL}/service_areas/3?only[]=booking_step_1_background_image_url`,
  CONTACTS: `${env.CORE_SERVICE_V3}/contacts`,

  // Making a booking
  SHIP_SCHEDULE: `${ROOT}/lcl/schedule/vessel`,
  PICKUP_TIME: `${ROOT}/lcl/schedule/pickup-time`,
  DRAFT: `${ROOT}/lcl/booking`,
  CONFIRMATION: `${ROOT}/lcl/booking/confirmation`,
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
  DETAIL: (version: Part, id: Part) =>
    `${env.maritime.ROOT_API}/${segment(version)}/lcl/booking/${segment(id)}/detail`,
  DETAIL_BY_NUMBER: (version: Part, number: Part) =>
    `${env.maritime.ROOT_API}/${segment(version)}/lcl/booking/number/${segment(number)}`,
  SEA_ROUTE: (from: Part, to: Part) =>
    `${env.maritime.ROOT_API}/v1/setting/route/origin/${segment(from)}/destination/${segment(to)}`,
  DEPOT: (id: Part) => `${env.maritime.ROOT_API}/v1/setting/depo/${segment(id)}`,
  PRESIGN: (countryCode: string) => `${ACCOUNTS}/${segment(countryCode)}/presign`,
  PAYMENT_INSTRUCTIONS: `${ACCOUNTS}/id/instructions`,

  // Its trucking leg
  REIMBURSEMENTS: (ftlId: Part) => `${TRUCKING}/${segment(ftlId)}/reimbursement_info`,
  CONFIRM_REIMBURSEMENTS: (ftlId: Part) => `${TRUCKING}/${segment(ftlId)}/reimbursements/confirm`,
  CONFIRM_REIMBURSEMENTS_ENTRY: (ftlId: Part) =>
    `${env.maritime.ROOT_API}/v1/bookings/${segment(ftlId)}/confirm_reimbursements`,
  DRIVER_PREFERENCE: (driverId: Part) =>
    `${env.maritime.CORE_API}/lcl_api/v1/drivers/${segment(driverId)}/preference_status`,
  PREFERENCE_DRIVERS: `${env.FTL_API}/v3/preference_drivers`,
  TRAFFIC_BUFFER: `${FTL}/traffic_buffers`,
} as const;
