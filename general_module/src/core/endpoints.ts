/*
 * Joins the base addresses of the environment with the paths of the services. The plain entries
 * are strings fixed when the module is first loaded, so a later change of the environment does not
 * reach them. The entries that take an argument are functions, which read the environment at the
 * call and pass their argument through segment before it enters the path.
 */
import { segment } from '@common/api/addresses';
import { env } from '@common/env';
import type { Id } from '@common/state/types';

/** Every server address of the module. Built once from the environment that start-up selected. */
export const API_URL = {
  MY_LOCATIONS: `${env.CORE_SERVICE_V3}/contacts`,
  DRIVER_PREFERENCES: `${env.CORE_SERVICE_V3}/preference_drivers`,
  UPDATE_DRIVER_LIST: `${env.CORE_SERVICE_V3}/preference_drivers/update_preference_list_drivers`,
  RECENT_DRIVERS: `${env.CATALOG_V1}/customers/me/available_drivers`,
  GET_MY_BOOKINGS: `${env.CORE_SERVICE_V3}/customers/get_booking_cards`,
  GET_ME_BOOKINGS: `${env.CORE_SERVICE_V3}/customers/me/bookings`,
  SETTINGS_CUSTOMER: `${env.CORE_SERVICE_V3}/settings/customers`,
  /** The batch's id follows at once. */
  BATCH_DETAIL: `${env.CORE_SERVICE_V3}/batches/`,
  GET_SUB_ACCOUNTS: `${env.CATALOG_V1}/customers/me/sub_accounts`,
  BOOKINGS: `${env.CORE_SERVICE_V3}/bookings`,
  CREDIT_ACCOUNTS: `${env.CORE_SERVICE_V3}/credit_accounts`,
  TOPUP_SETTING: `${env.CORE_SERVICE_V3}/top_up/settings`,
  CORE_BASE: `${env.EX_API}/${env.VERSION_API}`,
  /** The code is in lower case. */
  PAYMENT_PRESIGN: (countryCode: string) =>
    `${env.EX_API}/${env.VERSION_API}/payment-gateway/card/${segment(countryCode)}/presign`,
  CUSTOMER: `${env.CORE_SERVICE_V3}/customers/me`,
  EYE_POPUP: `${env.CORE_SERVICE_V3}/popups`,
  // The id stands in the middle of the path, with the note part after it, so it cannot simply be
  // appended as with BATCH_DETAIL.
  UPDATE_CONTACT_NOTE: (locationId: Id) =>
    `${env.CORE_SERVICE_V3}/locations/${segment(locationId)}/note`,
  PLACE_AUTOCOMPLETE: `${env.PLACES_SERVICE}/v1/place/autocomplete`,
  PLACES_LOCATIONS: `${env.PLACES_SERVICE_V1}/locations`,
  // Uses the catalogue base, while MY_LOCATIONS reads its contacts from the core service: neither
  // address can be derived from the other.
  GET_CONTACT_DETAIL: (contactId: Id) => `${env.CATALOG_V1}/contacts/${segment(contactId)}`,
  CONTACTS_SEARCH: `${env.CATALOG_V1}/contacts/search`,
  NOTIFICATION_CATEGORIES: `${env.GATEWAY_API_V1}/notifications/categories`,
  NOTIFICATIONS_BY_CATEGORY: `${env.GATEWAY_API_V1}/notifications`,
  MARK_AS_READ_NOTIFICATONS: `${env.GATEWAY_API_V1}/notifications/mark_as_read`,
} as const;
