/*
 * Shapes what the server sends about drivers into the sections that the picker shows. A first page
 * is split into recent and other drivers, a further page extends the second section, and a search
 * gives one headerless section instead. The three functions return new lists and share no state;
 * the caller hands in the held driver, and the list so far when it adds a page.
 */
import { isSameId } from '@common/utils/isSameId';
import { joinPages } from '@common/utils/joinPages';
import type { DriverPage, PreferenceDriver, PreferenceDriverList } from './types';

// The list from which a driver is picked. The one who is assigned stands in it once, with the time
// that was picked for him.

export const NO_DRIVERS: PreferenceDriverList = {
  data: null,
  pagination: { next_page: null, page: 0, per_page: 0, previous_page: null, total_count: 0 },
  message: null,
};

export const fromFirstPage = (page: DriverPage, held?: PreferenceDriver): PreferenceDriverList => {
  const isRecent = ({ id }: PreferenceDriver) => isSameId(id, page.recently_assigned_driver_id);
  const others = (page.data ?? []).filter(({ id }) => !isSameId(id, held?.id));
  const recent = others.filter(isRecent);
  const all = others.filter((driver) => !isRecent(driver));
  // Taken out above and put back on top, so he cannot appear twice. A favourite who is not the
  // recent one leads 'all'; otherwise he leads the recent section.
  if (held) (isRecent(held) || !held.is_favorite_driver ? recent : all).unshift(held);

  const sections = [
    { title: 'recentlyAssigned', data: recent, hideHeader: recent.length === 0 },
    { title: 'all', data: all, hideHeader: all.length === 0 },
  ] as const;
  return { ...page, isSearching: false, data: recent.length || all.length ? [...sections] : [] };
};

export const withFurtherPage = (
  { data, recently_assigned_driver_id }: PreferenceDriverList,
  page: DriverPage,
  held?: PreferenceDriver,
): PreferenceDriverList => {
  const added = (page.data ?? []).filter(
    ({ id }) => !isSameId(id, recently_assigned_driver_id) && !isSameId(id, held?.id),
  );
  return {
    recently_assigned_driver_id,
    pagination: page.pagination,
    message: page.message,
    isSearching: false,
    data: (data ?? []).map((section) =>
      section.title === 'all' && added.length
        ? { ...section, data: joinPages(section.data, added, ({ id }) => id), hideHeader: false }
        : section,
    ),
  };
};

export const fromSearch = (
  found?: PreferenceDriver[] | null,
  held?: PreferenceDriver,
): PreferenceDriverList => {
  // The order of the spreads matters: fresh server fields win, while fields that only the held
  // driver has survive.
  const data = (found ?? []).map((driver) => ({
    ...(isSameId(driver.id, held?.id) && held),
    ...driver,
    isFromSearching: true,
  }));
  return { data: data.length ? [{ title: 'all', data, hideHeader: true }] : [], isSearching: true };
};
