/*
 * Holds the requests of the notification center and the shapes of their answers. Each request
 * takes the customer's country code and turns it into a header. The list of a category is already
 * read into an array here, while the reply with the categories is left for the slice to read.
 */
import { Axios } from '@common/api/httpClient';
import { readBareList } from '@common/api/replies';
import type { Id, Received } from '@common/state/types';
import { API_URL } from '@general/core/endpoints';

/**
 * `categoryKey` is the one field outside `Received`, as the tabs use it as their key. The others
 * need a fallback where they are read, as `name` gets an empty title in the screen.
 */
export type NotificationCategory = { categoryKey: string } & Received<{
  name: string;
  isCheckedByDefault: boolean;
}>;

export type CallToAction = Received<{ title: string; value: string; actionType: string }>;

export type NotificationItem = { id: Id } & Received<{
  title: string;
  message: string;
  image: string;
  action: (CallToAction | null)[];
  /** Also the key of the next page, which must go back as it came. */
  createdAt: string | number;
  isRead: boolean;
}>;

/**
 * When it is null, undefined or empty, the request adds no country header of its own.
 */
type CountryCode = string | null | undefined;
/** Where the customer's own country isn't known, the shared headers name the current one. */
const from = (countryCode: CountryCode) => (countryCode ? { 'country-code': countryCode } : {});

export const getNotificationCategoriesApi = (countryCode: CountryCode) =>
  Axios.request<NotificationCategory[] | null>({
    url: API_URL.NOTIFICATION_CATEGORIES,
    headers: from(countryCode),
  });

/**
 * `categoryKey` and `createdAt` go out as query params, and `readBareList` runs on the answer
 * before the caller gets it.
 */
export const getNotificationByCategoryApi = (
  params: { categoryKey: string } & Pick<NotificationItem, 'createdAt'>,
  countryCode: CountryCode,
) =>
  Axios.request<NotificationItem[] | null>({
    url: API_URL.NOTIFICATIONS_BY_CATEGORY,
    params,
    headers: from(countryCode),
  }).then(readBareList);

export const markAsReadApi = (data: { categoryKey?: string }, countryCode: CountryCode) =>
  Axios.request({
    method: 'PUT',
    url: API_URL.MARK_AS_READ_NOTIFICATONS,
    data,
    headers: from(countryCode),
  });
