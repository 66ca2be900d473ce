import type { AddressComponent } from '@common/state/actions';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import escapeRegExp from 'lodash/escapeRegExp';
import { getLocationsSelector } from '../state/selectors';

/** The address up to its country. Streets and places may be named after it, too: those stay. */
export const formatAddressWithoutCountry = (
  components: AddressComponent[] | null | undefined,
  address = '',
) => {
  const country = components?.find(({ types }) => types?.includes('country'))?.long_name;
  if (!country || !address) return address;
  const name = escapeRegExp(country);
  // After a comma, with at most a postal code behind it; or at the very end.
  const places = new RegExp(`,\\s*${name}(?=[\\s\\d-]*(,|$))|${name}\\s*$`, 'g');
  const cut = [...address.matchAll(places)].at(-1)?.index;
  return address.slice(0, cut).trim().replace(/,$/, '');
};

const getDisplayAddress = ({ setting, vehicle }: RootState, position: number) => {
  const { address, addressComponents } = getLocationsSelector(vehicle)[position] ?? {};
  return setting.serverConfig.show_country_on_address
    ? (address ?? '')
    : formatAddressWithoutCountry(addressComponents, address ?? '');
};

/** The address of a stop as it is shown. Position 0 is the pickup. */
export const useDisplayFullAddress = (position: number) =>
  useAppSelector((state) => getDisplayAddress(state, position));
