/*
 * Checks how the country lists are ordered and grouped in each language, and how a single country
 * is found by code or dial code. `names` reads one section of a list; the section with the empty
 * title holds the selected country and the home markets.
 */
import { clearDisplayLists, DisplayType, getDialCodeInfo, getDisplayList } from './countryList';

const { SHORT, LONG } = DisplayType;

const names = (code: string, type: DisplayType, lang: string, title: string) =>
  getDisplayList(code, type, lang)
    .find((section) => section.title === title)
    ?.data.map(({ name }) => name);

// Built lists are cached by code, type and language, so each test starts with an empty cache.
afterEach(clearDisplayLists);

// "??" matches no country, which leaves the four home markets alone. "vi" gets the English names.
test.each([
  ['VN', 'en', ['Vietnam', 'Indonesia', 'Philippines', 'Thailand']],
  ['ID', 'id', ['Indonesia', 'Filipina', 'Thailand', 'Viet Nam']],
  ['??', 'en', ['Indonesia', 'Philippines', 'Thailand', 'Vietnam']],
  ['VN', 'vi', ['Vietnam', 'Indonesia', 'Philippines', 'Thailand']],
  ['TH', 'th', ['ไทย', 'ฟิลิปปินส์', 'เวียดนาม', 'อินโดนีเซีย']],
])('%s in "%s" stands before the home markets', (code, lang, expected) => {
  expect(names(code, SHORT, lang, '')).toEqual(expected);
});

// All four sort under "S" and compare as equal, so the stable sort keeps the order of
// `SHORT_LIST`.
test('countries of one letter keep the order of their list', () => {
  expect(names('ID', SHORT, 'en', 'S')).toEqual([
    'South Korea',
    'Sweden',
    'Switzerland',
    'Singapore',
  ]);
  // A Latin letter without countries keeps its section, hence an empty list and not undefined.
  expect(names('ID', SHORT, 'en', 'Q')).toEqual([]);
});

test('Thai names stand under their first consonant, whatever vowel is written before it', () => {
  expect(names('TH', LONG, 'th', 'ย')).toEqual(expect.arrayContaining(['เยอรมนี', 'ยูเครน']));
  const listed = getDisplayList('TH', LONG, 'th').flatMap(({ data }) => data);
  expect(listed.length).toBeGreaterThan(230);
});

// Several countries share "+1", and the first in the table wins. "AN" stands in `LONG_LIST` but
// yields the empty record, so lists leave it out.
test.each([
  ['id', 'code', 'ID'],
  ['+1', 'dial_code', 'CA'],
  ['+44', 'dial_code', 'GG'],
  ['', 'code', ''],
  ['EU', 'code', ''],
  ['AN', 'code', ''],
] as const)('%s as %s finds "%s"', (value, field, code) => {
  expect(getDialCodeInfo(value, 'en', field).code).toBe(code);
});
