/*
 * Shortens commodity aliases for use as a placeholder, and filters commodities by a search text;
 * both functions are pure.
 */
import { formatCommodityAllias } from '@maritime/core/formats';
import type { Commodity } from '@maritime/state/serverConfig/types';

const LONGEST_PLACEHOLDER = 25;

export const placeholderOf = ({ aliasName }: Commodity) => {
  const alias = aliasName ?? '';
  // Exactly 25 characters stay whole. The cut comes before the formatting, which therefore sees
  // the shortened alias.
  const isLong = alias.length > LONGEST_PLACEHOLDER;
  return formatCommodityAllias(isLong ? `${alias.slice(0, LONGEST_PLACEHOLDER)}...` : alias);
};

/** The remarks in parentheses are searched too, though no row shows them. */
export const findCommodities = (list: Commodity[], search: string, current?: Commodity) => {
  const wanted = search.toLowerCase();
  const matches = list.filter(({ aliasName }) => (aliasName ?? '').toLowerCase().includes(wanted));
  // Compared by reference: current must be the very object from the list to be moved first.
  return current && matches.includes(current)
    ? [current, ...matches.filter((match) => match !== current)]
    : matches;
};
