import { joinPages } from '@common/utils/joinPages';
import { useEffect, useState } from 'react';
import { getNotificationByCategoryApi, markAsReadApi, type NotificationCategory } from './api';
import { type PreparedNotification, prepare } from './rules';

const READING_TIME = 3000;

type Shown = { list?: PreparedNotification[]; hasFailed?: boolean; isRefreshing?: boolean };
type CountryCode = string | null | undefined;

/** The pages of one category, from the moment its tab is current until it no longer is. */
const createFeed = (categoryKey: string, country: CountryCode, show: (shown: Shown) => void) => {
  let shown: Shown = {};
  let isOpen = false;
  let isLoadingFirst = false;
  let isLoadingMore = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const change = (changes: Shown) => {
    shown = { ...shown, ...changes };
    show(shown);
  };
  const page = (createdAt?: PreparedNotification['createdAt']) =>
    getNotificationByCategoryApi({ categoryKey, createdAt }, country)
      .then(prepare)
      .catch(() => undefined);
  // What stays unread is marked at the next visit.
  const markAsRead = () =>
    markAsReadApi(categoryKey === 'all' ? {} : { categoryKey }, country).catch(() => {});

  const load = async (meanwhile: Shown = {}) => {
    if (isLoadingFirst) return;
    isLoadingFirst = true;
    change(meanwhile);
    const list = await page();
    isLoadingFirst = false;
    if (!isOpen) return;
    if (list?.length) timer = setTimeout(markAsRead, READING_TIME);
    change({ list: list ?? [], hasFailed: !list, isRefreshing: false });
  };

  const loadMore = async () => {
    const held = shown.list ?? [];
    const after = held.at(-1)?.createdAt;
    if (!after || isLoadingMore || !isOpen) return;
    isLoadingMore = true;
    const more = await page(after);
    isLoadingMore = false;
    // A first page has replaced it meanwhile.
    if (shown.list !== held) return;
    const list = joinPages(held, more ?? [], ({ id }) => id);
    if (list.length > held.length) change({ list });
  };

  return {
    load,
    loadMore: () => void loadMore(),
    refresh: () => void load({ isRefreshing: true }),
    retry: () => void load({ list: undefined }),
    open: () => {
      isOpen = true;
      return () => {
        isOpen = false;
        clearTimeout(timer);
      };
    },
  };
};

export const useNotifications = (category: NotificationCategory, country: CountryCode) => {
  const [shown, show] = useState<Shown>({});
  const [feed] = useState(() => createFeed(category.categoryKey, country, show));
  useEffect(() => feed.open(), [feed]);
  // Also when the categories have come anew.
  useEffect(() => {
    feed.load();
  }, [feed, category]);
  return { ...shown, loadMore: feed.loadMore, refresh: feed.refresh, retry: feed.retry };
};
