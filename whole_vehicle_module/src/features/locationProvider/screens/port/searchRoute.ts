/*
 * Defines the door and port tabs, in that order, and looks their titles up anew on each call.
 */
import { translate } from '@vehicle/translate';

export const SEARCH_KEY = { DOOR: 'DOOR', PORT: 'PORT' } as const;
export type SearchRoute = { key: keyof typeof SEARCH_KEY; title: string };

export const searchRoute = (): SearchRoute[] => [
  { key: SEARCH_KEY.DOOR, title: translate('textTabDoor') },
  { key: SEARCH_KEY.PORT, title: translate('textTabPort') },
];
