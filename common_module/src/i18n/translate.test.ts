/*
 * Checks how a text is found in the shared i18n instance and how its placeholders are filled. The
 * language is state of that one instance, so it carries over from line to line and each test sets
 * what it relies on.
 */
import { commonTranslate, i18nInstance, registerTexts } from './translate';

registerTexts('a_module', {
  en: { greeting: 'Hello {{name}}', only_english: 'Yes: all of it', months: { month_0: 'Jan' } },
  th: { greeting: 'สวัสดี {{name}}', months: { month_0: 'ม.ค.' } },
  id: {},
});

test('gives the current language, else English, else the path', async () => {
  // Looks the text up anew at each call, since a stored result would keep the old language.
  const call = () => commonTranslate('customer_app', 'textCall');
  expect(call()).toBe('Call');
  // Thai comes last on purpose: the lookups after the loop are still made in Thai. 'vi' and 'ID'
  // have no table and fall back to English.
  for (const [language, text] of Object.entries({
    id: 'Telepon',
    'id-ID': 'Telepon',
    vi: 'Call',
    ID: 'Call',
    th: 'โทรออก',
  })) {
    await i18nInstance.changeLanguage(language);
    expect(call()).toBe(text);
  }
  expect(commonTranslate('a_module', 'months.month_0')).toBe('ม.ค.');
  expect(commonTranslate('a_module', 'only_english')).toBe('Yes: all of it');
  expect(commonTranslate('a_module', 'months')).toBe('a_module.months');
  expect(commonTranslate('maritime_module', 'a.b')).toBe('maritime_module.a.b');
});

test('fills placeholders with the values as they are', async () => {
  await i18nInstance.changeLanguage('en');
  const greeting = (options?: object) => commonTranslate('a_module', 'greeting', { ...options });
  // Markup, `$t(` and `&` in a value must come through unescaped and unexpanded.
  expect(greeting({ name: '<b>$t(x) & Co' })).toBe('Hello <b>$t(x) & Co');
  expect(greeting()).toBe('Hello {{name}}');
});
