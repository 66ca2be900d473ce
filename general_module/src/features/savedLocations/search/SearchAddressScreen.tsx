/*
 * Puts together the address search: header, input and result list. The parts pass no props to one
 * another and meet in the search slice, which this screen seeds with the address it was opened
 * with.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { Colors } from '@general/core/colors';
import { useGeneralParams } from '@general/core/navigation';
import { translate } from '@general/translate';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressList } from './AddressList';
import { useCloseSearch } from './hooks';
import { SearchInput } from './SearchInput';
import { setSelectedAddress } from './searchAddressSlice';

/** Searches the saved locations and the map at once. Only the host opens it. */
export const SearchAddressScreen = () => {
  const dispatch = useAppDispatch();
  // Only index 0 is titled as the pickup; any other value, a missing one included, reads as a
  // destination.
  const { location, locationIndex } = useGeneralParams<'SearchAddress'>();
  const close = useCloseSearch();

  // SearchInput reads this record back as its opening text. A location without an address is not
  // stored, so the input then starts empty.
  useEffect(() => {
    if (location?.address) dispatch(setSelectedAddress(location));
  }, [location?.address]);

  return (
    <View style={styles.screen}>
      <Header
        title={translate(locationIndex === 0 ? 'pickup' : 'destination')}
        onBackPress={close}
        RightIcon={<Icons.MapLocationIcon />}
      />
      <SearchInput />
      <AddressList />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
