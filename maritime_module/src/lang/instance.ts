import i18next from 'i18next';

/** `next`, or a group and its key: `liveTracking.min`. */
export type KeyOf<Table> = {
  [K in keyof Table & string]: Table[K] extends string ? K : `${K}.${keyof Table[K] & string}`;
}[keyof Table & string];

export type Values = Record<string, string | number>;

/** A set of texts apart from the app's own. It answers in English until it is given a language. */
export const createTexts = (tables: Record<string, object>) => {
  const instance = i18next.createInstance({
    resources: Object.fromEntries(
      Object.entries(tables).map(([language, translation]) => [language, { translation }]),
    ),
    fallbackLng: 'en',
    compatibilityJSON: 'v3',
    interpolation: { escapeValue: false },
    // A sentence passed as a key comes back whole, even with a colon in it.
    nsSeparator: false,
    returnedObjectHandler: (key) => key,
    initImmediate: false,
  });
  instance.init();
  return instance;
};
