/*
 * Checks that the three languages have the same texts with the same slots, and that lookups return
 * them unchanged. The tables are registered once, and each test sets its own language first.
 */
import { i18nInstance, registerTexts, type TranslationTable } from '@common/i18n/translate';
import { myBookingsTranslate, translate } from '../translate';
import { generalTranslations as lang } from '.';

/**
 * `{ a: { b: 'x' } }` becomes `[['a.b', 'x']]`.
 */
const flatten = (table: TranslationTable, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([key, entry]) =>
    typeof entry === 'string' ? [[path + key, entry]] : flatten(entry, `${path}${key}.`),
  );
/**
 * Sorted, since a translation may put its values in another order.
 */
const slots = (text = '') => (text.match(/{{\w+}}/g) ?? []).sort();

registerTexts('general_module', lang);

it.each(['en', 'th', 'id'] as const)(
  'finds every text in %s, dotted names too',
  async (language) => {
    await i18nInstance.changeLanguage(language);
    const texts = new Map(flatten(lang[language]));
    for (const [key, english] of flatten(lang.en)) {
      // The key is compared along with the slots so that a failure names the text.
      expect([key, slots(texts.get(key))]).toEqual([key, slots(english)]);
      if (!slots(english).length) expect(translate(key)).toBe(texts.get(key));
    }
  },
);

it('fills values in as they are, without plurals', async () => {
  await i18nInstance.changeLanguage('en');
  expect(myBookingsTranslate('booking', { count: 2 })).toBe('2 Booking');
  expect(translate('fleetPartnerName', { value: 'A & B' })).toBe('A & B, Fleet Partner');
  // Months count from 0, so 10 is November.
  expect(myBookingsTranslate(`format_short_month.month_${10}`)).toBe('Nov');
  expect(myBookingsTranslate(undefined)).toBe('');
  // @ts-expect-error No such key.
  myBookingsTranslate('bokings');
});
