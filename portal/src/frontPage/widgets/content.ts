/*
 * Selects the front page's services and news from the store and prepares the news for layout.
 * Services fall back to built-in defaults, whereas news that is missing or not to be shown comes
 * out as undefined.
 */
import { useAppSelector } from '@common/state/store';
import type { FrontPageNews, MainServices, RootState } from '@common/state/types';
import { frontPageDefault } from '@common/ui/frontPageDefault';
import { IMAGE_POSITION } from '@portal/core/constants';

const selectMainServices = ({ setting }: RootState): MainServices => {
  if (setting.frontPage?.main_services) return setting.frontPage.main_services;
  const language = setting.appHeader['Accept-Language']?.toLowerCase();
  const country = setting.serverConfig.current_country_code?.toLowerCase();
  // Language 'id' wins whatever the country; 'en' in country 'id' gets 'en-id', and all other
  // pairs get 'en'.
  if (language === 'id') return frontPageDefault.id.main_services;
  return frontPageDefault[language === 'en' && country === 'id' ? 'en-id' : 'en'].main_services;
};

const selectNews = ({ setting }: RootState) => {
  const news = setting.frontPage?.what_new;
  return news?.show ? news : undefined;
};

export const useMainServices = () => useAppSelector(selectMainServices);
export const useWhatNews = () => useAppSelector(selectNews);

export const hasText = (position?: string | null) =>
  position === IMAGE_POSITION.TOP || position === IMAGE_POSITION.BOTTOM;

/** Whether an entry joins a row depends on the one before it, not on itself. */
export const newsRows = (entries: FrontPageNews[]) => {
  const rows: FrontPageNews[][] = [];
  for (const entry of entries) {
    const row = rows.at(-1);
    // For the positions top, none, none the rows are [top, none] and [none]: the first takes a
    // neighbour, the last entry starts afresh.
    if (row?.length === 1 && hasText(row[0]?.image_position)) row.push(entry);
    else rows.push([entry]);
  }
  return rows;
};
