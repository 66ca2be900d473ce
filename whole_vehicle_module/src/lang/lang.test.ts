/*
 * Holds the Thai and Indonesian texts against the English ones, which serve as the reference.
 * Nested tables are first flattened to dotted keys, so that keys, slots, line counts and outer
 * whitespace can be compared text by text. The last test registers the tables and looks texts up
 * through the module's own translate.
 */
import { i18nInstance, registerTexts, type TranslationTable } from '@common/i18n/translate';
import { translate } from '@vehicle/translate';
import { lang } from '.';

/**
 * The path carries its closing dot along: { a: { b: 'x' } } gives [['a.b', 'x']].
 */
const flatten = (table: TranslationTable, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([key, entry]) =>
    typeof entry === 'string' ? [[path + key, entry]] : flatten(entry, `${path}${key}.`),
  );
const english = new Map(flatten(lang.en));

/** What a screen fills in, splits or draws beside other texts. */
const form = (text: string) => ({
  slots: (text.match(/{{\w+}}|%s/g) ?? []).sort(),
  lines: text.split('\n').length,
  edges: [/^\s*/.exec(text)?.[0], /\s*$/.exec(text)?.[0]],
});

// Names, units and words that the languages share.
const SHARED = {
  th: [] as string[],
  id: [
    ...['format_short_month.month_0', 'format_short_month.month_1', 'format_short_month.month_2'],
    ...['format_short_month.month_3', 'format_short_month.month_5', 'format_short_month.month_6'],
    ...['format_short_month.month_8', 'format_short_month.month_10'],
    ...['km', 'm', 'tallyKm', 'tallyMinute', 'SubTotal', 'total', 'virtualAccount'],
    ...['ID', 'chat', 'fleetPartner', 'ok'],
  ],
};

// Shown in English in every language.
const ENGLISH_ONLY = ['tipOnlinePaymentServiceFee'];

it.each(['th', 'id'] as const)('has the keys of the English texts in %s', (language) => {
  const keys = flatten(lang[language]).map(([key]) => key);
  // A key of ENGLISH_ONLY that gets a translation after all would stand here twice and fail, so it
  // has to leave that list.
  expect([...keys, ...ENGLISH_ONLY].sort()).toEqual([...english.keys()].sort());
});

it.each(['th', 'id'] as const)('says everything in %s', (language) => {
  const texts = flatten(lang[language]);
  for (const [key, text] of texts) {
    // The key stands on both sides so that a failure names the text.
    expect({ key, ...form(text) }).toEqual({ key, ...form(english.get(key)!) });
  }
  const untranslated = texts.filter(([key, text]) => text === english.get(key)).map(([key]) => key);
  // Works both ways: a text left in English fails, and so does a shared key whose text now
  // differs.
  expect(untranslated.sort()).toEqual(SHARED[language].sort());
});

it('finds texts by key, group and built key', async () => {
  registerTexts('whole_vehicle_module', lang);
  await i18nInstance.changeLanguage('id');
  expect(translate('characterRemaining', { count: 1 })).toBe('Sisa 1 karakter');
  expect(translate('getCsHelp24/7')).toBe('Minta Bantuan CS (24/7)');
  expect(translate('tipOnlinePaymentServiceFee')).toBe('Tip Online Payment Service');
  // Months count from 0, so 7 is August.
  expect(translate(`format_short_month.month_${7}`)).toBe('Agt');
  // A key without a text comes back with the module's name in front.
  expect(translate('lazyAddressComponents.premise' as string)).toBe(
    'whole_vehicle_module.lazyAddressComponents.premise',
  );
  // @ts-expect-error No such key.
  translate('cancelBoking');
});
