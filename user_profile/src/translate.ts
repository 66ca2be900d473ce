import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import type { ProfileTexts } from './lang/en';

export type ProfileTextKey = keyof ProfileTexts;

/** The text of a key in the current language; call it when drawing. */
export const translate = (key: ProfileTextKey, values?: Record<string, string | number>) =>
  commonTranslate(Modules.USER_PROFILE_MODULE, key, values);
