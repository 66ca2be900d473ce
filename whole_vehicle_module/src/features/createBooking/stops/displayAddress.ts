import type { AddressComponent } from '@common/state/actions';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { getLocationsSelector } from '../state/selectors';

/** The address up to its country, whose name stands last: streets may be named after it, too. */
export const formatAddressWithoutCountry = (
  components: AddressComponent[] | null | undefined,
  address = '',
) => {
  const country = components?.find(({ types }) => types?.includes('country'))?.long_name;
  if (!country || !address) return address;
  const end = address.lastIndexOf(country);
  return (end < 0 ? address : address.slice(0, end)).trim().replace(/,$/, '');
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
