/*
 * Draws one tappable address row and decides what a tap does. The press handler either closes the
 * search at once or first asks getDetailAddress through callRequest, and then leaves by way of
 * useCloseSearch.
 */
import { Icons } from '@common/icons/Icons';
import { NormalText } from '@common/ui/Text';
import { callRequest } from '@general/core/callRequest';
import { Colors } from '@general/core/colors';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { getDetailAddress } from './api';
import { useCloseSearch } from './hooks';
import type { AddressRowRecord } from './searchAddressSlice';

type AddressItemProps = { data: AddressRowRecord; showSeparator: boolean };

export const AddressItem = ({ data, showSeparator }: AddressItemProps) => {
  const close = useCloseSearch();

  // A row without place_id needs no lookup and closes the search directly. With one, the detail
  // request must give a truthy answer first; otherwise the search stays open and the row can be
  // tapped again.
  const onPress = async () => {
    if (!data.place_id || (await callRequest(getDetailAddress, null, data.place_id))) close();
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => void onPress()}
      style={[styles.row, showSeparator && styles.separator]}
      testID="address_item"
    >
      <View style={styles.icon}>{!data.location_name && <Icons.CirclePlus />}</View>
      <NormalText size={15} style={styles.text}>
        {data.name ?? data.description}
      </NormalText>
    </TouchableOpacity>
  );
};

/**
 * The icon column keeps its width of 45 even when a row has no icon, so the names of all rows line
 * up.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, marginHorizontal: 12 },
  separator: { borderBottomWidth: 1, borderBottomColor: Colors.whiteFive },
  icon: { width: 45, alignItems: 'center' },
  text: { flex: 1, paddingVertical: 10 },
});
