import { isIOS } from '@common/platform/os';
import { type CountryDialCodeRecord, countryDialCode } from '@common/utils/countries';
import type { AlphabetSection } from './alphabetList/sections';

const LANGUAGES = ['en', 'id', 'th'] as const;
type CountryLanguage = (typeof LANGUAGES)[number];

/** A record of the country table with its name in one language. */
export type Country = { name: string; dial_code: string; code: string };

export enum DisplayType {
  SHORT = 0,
  LONG = 1,
}

export const DEFAULT_SUPPORT = ['ID', 'PH', 'TH', 'VN'];

export const SHORT_LIST =
  'ID PH TH AU BE BR CA CN FR DE IN JP NL NZ NO PK RO RU KR SE CH UA GB US IR IE SG IT'.split(' ');

export const LONG_LIST = (
  'AF AL DZ AS AD AO AI AG AR AM AW AU AT AZ BS BH BD BB BY BE BZ BJ BM BT BA BW BR IO BG BF BI ' +
  'KH CM CA CV KY CF TD CL CN CX CO KM CG CK CR HR CU CY CZ DK DJ DM DO EC EG SV GQ ER EE ET FO ' +
  'FJ FI FR GF PF GA GM GE DE GH GI GR GL GD GP GU GT GN GW GY HT HN HU IS IN ID IQ IE IL IT JM ' +
  'JP JO KZ KE KI KW KG LV LB LS LR LI LT LU MG MW MY MV ML MT MH MQ MR MU YT MX MC MN ME MS MA ' +
  'MM NA NR NP NL AN NC NZ NI NE NG NU NF MP NO OM PK PW PA PG PY PE PH PL PT PR QA RO RW WS SM ' +
  'SA SN RS SC SL SG SK SI SB ZA GS ES LK SD SR SZ SE CH TJ TH TG TK TO TT TN TR TM TC TV UG UA ' +
  'AE GB US UY UZ VU WF YE ZM ZW BO BN CC CD CI FK GG VA HK IR IM JE KP KR LA LY MO MK FM MD MZ ' +
  'PS PN RE RU BL SH KN LC MF PM VC ST SO SJ SY TW TZ TL VE VN VG VI AQ AX BV BQ CW TF SX SS EH'
).split(' ');

type Field = 'code' | 'dial_code';
type Index = Map<string, CountryDialCodeRecord>;

const indices: Partial<Record<Field, Index>> = {};

/** The first record of each value wins, as several countries share a dial code. */
const indexBy = (field: Field) => {
  const index: Index = indices[field] ?? new Map();
  if (!indices[field]) {
    for (const record of countryDialCode) {
      const key = record[field].toLowerCase();
      if (!index.has(key)) index.set(key, record);
    }
    indices[field] = index;
  }
  return index;
};

/**
 * The country with this code, or dial code with its plus sign; a record of empty texts if none. Its
 * name is English for a language, such as Vietnamese, in which no country has a name.
 */
export const getDialCodeInfo = (
  value: string | null | undefined,
  lang: string,
  field: Field = 'code',
): Country => {
  const record = value ? indexBy(field).get(value.toLowerCase()) : undefined;
  const name = record?.name[lang as CountryLanguage] ?? record?.name.en;
  return record && name ? { ...record, name } : { name: '', dial_code: '', code: '' };
};

/** The name of the flag's image in the host application. */
export const getFlagFromCountryCode = (code: string) =>
  isIOS ? `${code.toUpperCase()}.png` : code;

const isBetween = (value: number, first: number, last: number) => value >= first && value <= last;

/** Whether a text begins with a Latin letter or a Thai consonant. */
export const isAlphabetCharacter = (text: string) => {
  const first = text.codePointAt(0) ?? 0;
  return isBetween(first, 65, 90) || isBetween(first, 97, 122) || isBetween(first, 0x0e01, 0x0e2e);
};

/** Thai writes some vowels before the consonant that is spoken, and sorted, first. */
const initialOf = (name: string) =>
  name
    .replace(/^[เ-ไ]+/, '')
    .charAt(0)
    .toUpperCase();

const sortByName = (countries: Country[]) =>
  [...countries].sort((a, b) => initialOf(a.name).localeCompare(initialOf(b.name)));

const find = (codes: string[], lang: string) =>
  codes.map((code) => getDialCodeInfo(code, lang)).filter(({ code }) => code !== '');

const LATIN_LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

const buildList = (selectedCode: string, displayType: DisplayType, lang: string) => {
  const homeCodes = DEFAULT_SUPPORT.filter((code) => code !== selectedCode);
  const home = [...find([selectedCode], lang), ...sortByName(find(homeCodes, lang))];

  const others = (displayType === DisplayType.SHORT ? SHORT_LIST : LONG_LIST).filter(
    (code) => code !== selectedCode && !DEFAULT_SUPPORT.includes(code),
  );
  const byLetter = new Map<string, Country[]>();
  for (const country of sortByName(find(others, lang))) {
    const letter = initialOf(country.name);
    if (isAlphabetCharacter(letter)) {
      byLetter.set(letter, [...(byLetter.get(letter) ?? []), country]);
    }
  }
  // Of the 44 Thai consonants most begin no country's name: only the others are offered.
  const letters = lang === 'th' ? [...byLetter.keys()] : LATIN_LETTERS;

  return [
    { title: '', data: home },
    ...letters.map((title) => ({ title, data: byLetter.get(title) ?? [] })),
  ];
};

const lists = new Map<string, AlphabetSection<Country>[]>();

/**
 * The selected country and the home markets, then the other countries by their first letter. In
 * English for a language, such as Vietnamese, in which no country has a name.
 */
export const getDisplayList = (selectedCode: string, displayType: DisplayType, lang: string) => {
  const named = LANGUAGES.find((language) => language === lang) ?? 'en';
  const key = [selectedCode, displayType, named].join();
  const list = lists.get(key) ?? buildList(selectedCode, displayType, named);
  lists.set(key, list);
  return list;
};

export const clearDisplayLists = () => lists.clear();

export const matchesCountry = ({ name, code, dial_code }: Country, searchText: string) => {
  const text = searchText.toLowerCase();
  return [name, code, dial_code].some((value) => value.toLowerCase().includes(text));
};
