/*
 * Groups one account's saved locations under the letters of an alphabet, and tells whether a
 * location matches a search text. A location's name decides its section and its place there, and a
 * missing name counts as empty text. Locations of other accounts are left out before the grouping,
 * and what begins with no listed letter ends up under "#".
 */
import type { Id } from '@common/state/types';
import type { AlphabetSection } from '@common/ui/AlphabetList';
import type { SavedLocationRecord } from '../types';

const LATIN = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';
const THAI = 'กขฃคฅฆงจฉชซฌญฎฏฐฑฒณดตถทธนบปผฝพฟภมยรลวศษสหฬอฮ';

const nameOf = ({ location_name }: SavedLocationRecord) => location_name ?? '';
/**
 * Undefined, null, 0 and '' all become "0", the personal account, and 7 equals '7'.
 */
const accountOf = (companyId?: Id | null) => String(companyId || 0);

const isThai = (location: SavedLocationRecord) => /^[\u0e00-\u0e7f]/.test(nameOf(location));
const byCodeUnits = (one: SavedLocationRecord, other: SavedLocationRecord) =>
  Number(nameOf(one) > nameOf(other)) - Number(nameOf(one) < nameOf(other));

/** One account's locations: a section for every letter, then "#" for all that begin otherwise. */
export const getLocationByAlphabet = (
  locations: readonly SavedLocationRecord[],
  companyId?: Id | null,
  language?: string | null,
): AlphabetSection<SavedLocationRecord>[] => {
  if (locations.length === 0) return [];
  const letters = [...(language === 'th' ? THAI : LATIN)];
  // The map keeps its insertion order, so the sections follow the alphabet even where they stay
  // empty.
  const byLetter = new Map(letters.map((letter) => [letter, [] as SavedLocationRecord[]]));
  const rest: SavedLocationRecord[] = [];
  for (const location of locations) {
    if (accountOf(location.company_id) !== accountOf(companyId)) continue;
    // An empty name gives '', which is no key, so it goes to the rest.
    (byLetter.get(nameOf(location).charAt(0).toUpperCase()) ?? rest).push(location);
  }

  const { compare } = new Intl.Collator();
  const others =
    language === 'th'
      ? [...rest.filter(isThai), ...rest.filter((one) => !isThai(one)).sort(byCodeUnits)]
      : rest;
  return [
    ...[...byLetter].map(([title, data]) => ({
      title,
      data: data.sort((one, other) => compare(nameOf(one), nameOf(other))),
    })),
    { title: '#', data: others },
  ];
};

export const matchesLocation = (location: SavedLocationRecord, searchText: string) => {
  const text = searchText.toLowerCase();
  const fields = [location.address, location.location_name, location.name];
  return text === '' || fields.some((field) => field?.toLowerCase().includes(text));
};
