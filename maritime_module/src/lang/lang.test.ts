/*
 * Compares the translated tables with the English ones and checks how texts are looked up and
 * filled in. The text instances are shared and the last test changes their language without
 * setting it back, so a test that expects English has to run before it.
 */
import { translate as message } from '../core/utils';
import { maritimeI18n, translate } from '../translate';
import { maritimeMessagesI18n } from './messages';

/**
 * Nested groups become dotted paths, so `min` within `liveTracking` is listed as
 * "liveTracking.min".
 */
const flatten = (table: object, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([key, entry]) =>
    typeof entry === 'string' ? [[path + key, entry]] : flatten(entry, `${path}${key}.`),
  );

/** What a screen fills in, splits or draws beside other texts. */
const form = (text: string) => ({
  slots: (text.match(/{{\w+}}|<\/?bold>/g) ?? []).sort(),
  lines: text.split('\n').length,
  edges: [text.startsWith(' '), text.endsWith(' ')],
});

// The number is the exact count of texts in that language and has to change whenever one is added
// or removed.
test.each([
  ['texts', 'th', 321, maritimeI18n],
  ['texts', 'id', 329, maritimeI18n],
  ['messages', 'vi', 247, maritimeMessagesI18n],
  ['messages', 'th', 391, maritimeMessagesI18n],
  ['messages', 'id', 390, maritimeMessagesI18n],
])('the %s in "%s" keep the form of the English ones', (_, language, count, instance) => {
  const english = new Map(flatten(instance.getResourceBundle('en', 'translation')));
  const texts = flatten(instance.getResourceBundle(language, 'translation'));
  expect(texts).toHaveLength(count);
  for (const [key, text] of texts) {
    // A key that English lacks is compared with itself and passes. The key is part of both objects
    // so that a failure names it.
    expect({ key, ...form(text) }).toEqual({ key, ...form(english.get(key) ?? text) });
  }
});

test('texts are found by key, group and count, and filled in as they are', () => {
  expect([0, 1, 2].map((count) => translate('package', { count }))).toEqual([
    'Packages',
    'Package',
    'Packages',
  ]);
  expect(translate('downloading...')).toBe('Downloading...');
  // The value is inserted without escaping, and a slot that gets no value stays visible.
  expect(translate('stepTitle', { a: '<b>' })).toBe('Step <b>/{{b}}');
  // The colon doesn't split the sentence into a namespace and a key.
  expect(translate('Sorry: no such key.' as string)).toBe('Sorry: no such key.');
});

test('what a language lacks is English, and so are all messages', async () => {
  await maritimeI18n.changeLanguage('vi');
  expect(translate('next')).toBe('Next');
  await maritimeI18n.changeLanguage('th');
  expect([translate('next'), translate('shipName')]).toEqual(['ถัดไป', 'Ship Name']);
  await maritimeI18n.changeLanguage('id');
  expect(translate('package', { count: 2 })).toBe('Muatan');
  // Indonesian is set on the other instance only, so the messages stay in English. The spaces
  // around the second one belong to it.
  expect([message('number'), message('error.min_quantity_is')]).toEqual([
    'Number',
    ' Min quantity is ',
  ]);
});
