import { Modules } from '@common/navigation/routes';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { customerAppLang } from './customerAppLang';

export { customerAppLang } from './customerAppLang';

export type TranslationTable = { [key: string]: string | TranslationTable };
export type Language = 'en' | 'th' | 'id';

const groups: Record<Language, TranslationTable> = { en: {}, th: {}, id: {} };

/** One instance for all modules but the maritime one, which has its own plural rules. */
export const i18nInstance = i18next.createInstance({
  resources: {
    en: { translation: groups.en },
    th: { translation: groups.th },
    id: { translation: groups.id },
  },
  fallbackLng: 'en',
  compatibilityJSON: 'v3',
  interpolation: { escapeValue: false },
  // Keys step into groups by dots only.
  nsSeparator: false,
  returnedObjectHandler: (key) => key,
  initImmediate: false,
  debug: process.env.NODE_ENV === 'development',
});
i18nInstance.use(initReactI18next).init();

/**
 * Adds the texts of one group, which is named by its module's id. A language's table is read only
 * when a text is looked up in it: behind a getter, it isn't loaded before.
 */
export const registerTexts = (group: string, texts: Record<Language, TranslationTable>) => {
  for (const language of ['en', 'th', 'id'] as const) {
    Object.defineProperty(groups[language], group, {
      configurable: true,
      enumerable: true,
      get: () => texts[language],
    });
  }
};
registerTexts(Modules.CUSTOMER_APP, customerAppLang);

/** The text of a key, which may step into groups by dots; without one, the whole path. */
export const commonTranslate = (
  moduleId: string,
  key: string,
  options?: Record<string, unknown>,
): string => i18nInstance.t(`${moduleId}.${key}`, options ?? {});

/** For a failure that has no words of its own. */
export const somethingWentWrong = () =>
  commonTranslate(Modules.WHOLE_VEHICLE_MODULE, 'textErrorSomethingWentWrong');
