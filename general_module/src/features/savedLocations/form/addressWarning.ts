import type { ServerConfig } from '@common/state/types';
import { translate } from '@general/translate';
import type { ReceivedComponent } from '../types';

/** The ways in which an address can be exact enough, the best one first. */
export const levelsOf = (settings: ServerConfig) =>
  [
    settings.components_specific_address,
    settings.components_validation_1,
    settings.components_validation_2,
  ].flatMap((level) => (level?.length ? [level.map((type) => type.trim())] : []));

/** Names what the last level lacks; empty when the address satisfies any one of them. */
export const getAddressWarning = (
  components: ReceivedComponent[] | null | undefined,
  levels: string[][],
) => {
  if (!components?.length) return '';
  const given = new Set(components.flatMap(({ types }) => types ?? []));
  const missing = levels.map((level) => level.filter((type) => !given.has(type)));
  if (missing.some((types) => types.length === 0)) return '';

  const names = [...new Set(missing.at(-1)?.map((type) => translate(type)))];
  const last = names.pop();
  if (!last) return '';
  const list = names.length ? `${names.join(', ')} ${translate('and')} ${last}` : last;
  return `${translate('PleaseUseAMoreSpecificAddressThatIncludes')} ${list}.`;
};
