/*
 * Chooses which addresses the search shows and lays them out as AddressItem rows. The search slice
 * says whether the recent list or the search result is wanted; only the expansion of the recent
 * list is local state.
 */
import { Button } from '@common/ui/Button';
import { NormalText } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AddressItem } from './AddressItem';
import { useSearchAddress } from './hooks';
import type { AddressRowRecord } from './searchAddressSlice';

const FIRST_RECENT = 3;
/** Predictions fill the list up to this; saved locations are never left out. */
const FULL_LIST = 10;

export const AddressList = () => {
  const { recentLocations, searchResult, shouldShowRecentList } = useSearchAddress();
  const { myLocation, mapApi } = searchResult;
  // Goes only from false to true; a new mount starts collapsed again.
  const [isExpanded, setExpanded] = useState(false);

  // With 4 saved locations there is room for 10 - 4 = 6 predictions. With 12 the difference is -2,
  // and Math.max turns it into 0; a bare slice(0, -2) would let in all but the last two
  // predictions. An undefined end takes the whole recent list.
  const rows: AddressRowRecord[] = shouldShowRecentList
    ? recentLocations.slice(0, isExpanded ? undefined : FIRST_RECENT)
    : [...myLocation, ...mapApi.slice(0, Math.max(0, FULL_LIST - myLocation.length))];

  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      {shouldShowRecentList && (
        <NormalText medium size={13} color={Colors.warmGreyTwo} style={styles.heading}>
          {translate('recentlyUsed')}
        </NormalText>
      )}
      {rows.map((row, index) => (
        <AddressItem
          key={row.place_id ?? row.id ?? index}
          data={row}
          showSeparator={index < rows.length - 1}
        />
      ))}
      {shouldShowRecentList && !isExpanded && (
        <Button type="clear" title={translate('showMore')} onPress={() => setExpanded(true)} />
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({ heading: { paddingHorizontal: 16, paddingVertical: 8 } });
