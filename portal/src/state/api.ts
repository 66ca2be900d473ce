/*
 * Turns the portal's questions into HTTP requests through the shared `Axios` client. The four
 * reads build their address from `env` and hand the reply to `answer` with a label and a shape
 * from `./answers`, while `convertTokenApi` returns the client's reply as it comes.
 */
import { Axios } from '@common/api/httpClient';
import { answer } from '@common/api/read';
import { env } from '@common/env';
import type { Id } from '@common/state/types';
import { notificationSettings, ongoingBookings, recentBookings, wallets } from './answers';

/**
 * A function rather than a constant, so `env` is read at each call and not once when the module
 * loads.
 */
const customers = () => `${env.maritime.CORE_API}/api/${env.VERSION_API_V3}/customers`;

export const getBookingCardsApi = (company_ids?: Id[]) =>
  Axios.request({
    url: `${customers()}/recent_bookings`,
    params: { company_ids },
  }).then(answer('recent bookings', recentBookings));

/**
 * One entry a page is enough, because the thunk that calls this reads only
 * `pagination.total_count`.
 */
export const getNumberOfOngoingBookingsApi = (company_ids?: Id[]) =>
  Axios.request({
    url: `${customers()}/booking_cards`,
    params: { scope: 'upcoming', per_page: 1, company_ids },
  }).then(answer('ongoing bookings', ongoingBookings));

export const getWalletApi = (countryCode: string) =>
  Axios.request({
    url: `${env.CATALOG_V1}/customers/me/get_wallets`,
    params: { country_code: countryCode.toLowerCase() },
  }).then(answer('wallets', wallets));

export const getSettingNotificationsApi = (countryCode: string) =>
  Axios.request({
    url: `${env.GATEWAY_API_V1}/notifications/settings`,
    headers: { 'country-code': countryCode },
  }).then(answer('notification settings', notificationSettings));

export const convertTokenApi = (token: string, company_id: Id) =>
  Axios.request({ method: 'POST', url: env.AUTH_SERVICE, data: { token, company_id } });
