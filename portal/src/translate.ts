import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import type { PortalTextKey } from './lang';

/** The text of a key in the current language; call it when drawing. */
export const translate = (key: PortalTextKey, options?: Record<string, unknown>) =>
  commonTranslate(Modules.PORTAL_MODULE, key, options);
