import { Axios } from '@common/api/httpClient';
import { readList } from '@common/api/replies';
import { env } from '@common/env';
import type { Id, Received } from '@common/state/types';
import type { NotificationSettings, RecentBookingRecord, WalletReply } from '../core/types';

const customers = () => `${env.maritime.CORE_API}/api/${env.VERSION_API_V3}/customers`;

export const getBookingCardsApi = (company_ids?: Id[]) =>
  Axios.request<Received<{ data: (RecentBookingRecord | null)[] }> | null>({
    url: `${customers()}/recent_bookings`,
    params: { company_ids },
  }).then(readList);

export const getNumberOfOngoingBookingsApi = (company_ids?: Id[]) =>
  Axios.request<Received<{ pagination: Received<{ total_count: number }> }> | null>({
    url: `${customers()}/booking_cards`,
    params: { scope: 'upcoming', per_page: 1, company_ids },
  });

export const getWalletApi = (countryCode: string) =>
  Axios.request<WalletReply | null>({
    url: `${env.CATALOG_V1}/customers/me/get_wallets`,
    params: { country_code: countryCode.toLowerCase() },
  });

export const getSettingNotificationsApi = (countryCode: string) =>
  Axios.request<NotificationSettings | null>({
    url: `${env.GATEWAY_API_V1}/notifications/settings`,
    headers: { 'country-code': countryCode },
  });

export const convertTokenApi = (token: string, company_id: Id) =>
  Axios.request({ method: 'POST', url: env.AUTH_SERVICE, data: { token, company_id } });
