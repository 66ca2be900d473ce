import { useEffect, useRef, useState } from 'react';
import { getNotificationByCategoryApi, markAsReadApi, type NotificationCategory } from './api';
import { type PreparedNotification, prepare } from './rules';

const READING_TIME = 3000;

/** The pages of one category, for as long as its tab is current. */
export const useNotifications = (category: NotificationCategory, country?: string | null) => {
  const { categoryKey } = category;
  /** None at all where the first one failed. */
  const [pages, setPages] = useState<PreparedNotification[][]>();
  const [isRefreshing, setRefreshing] = useState(false);
  const isLoading = useRef(false);
  const reading = useRef<ReturnType<typeof setTimeout>>(undefined);

  const ask = (createdAt?: PreparedNotification['createdAt']) =>
    getNotificationByCategoryApi({ categoryKey, createdAt }, country).then(prepare);

  const load = async () => {
    if (isLoading.current) return;
    isLoading.current = true;
    const first = await ask().catch(() => undefined);
    isLoading.current = false;
    setPages(first ? [first] : []);
  };
  // Also when the categories have come anew.
  useEffect(() => {
    load();
  }, [category]);

  const list = pages?.flat();
  const loadMore = () => {
    const createdAt = list?.at(-1)?.createdAt;
    if (!pages || !createdAt) return;
    const add = (page: PreparedNotification[]) =>
      // It follows what was shown then, and nothing else.
      setPages((held) => (held === pages ? [...pages, page] : held));
    ask(createdAt).then(add, () => {});
  };

  const firstPage = pages?.[0];
  useEffect(() => {
    if (!firstPage?.length) return;
    const body = categoryKey === 'all' ? {} : { categoryKey };
    reading.current = setTimeout(() => {
      // What stays unread is marked at the next visit.
      markAsReadApi(body, country).catch(() => {});
    }, READING_TIME);
  }, [firstPage]);
  useEffect(() => () => clearTimeout(reading.current), []);

  const refresh = () => {
    setRefreshing(true);
    load().then(() => setRefreshing(false));
  };
  const retry = () => {
    setPages(undefined);
    load();
  };
  return { list, hasFailed: pages?.length === 0, isRefreshing, refresh, retry, loadMore };
};
