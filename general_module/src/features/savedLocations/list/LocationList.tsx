/*
 * Shows the saved locations of one account in alphabetical sections with a search, above a bar of
 * actions. The locations, the loading and failure flags and copy mode come from the store; the
 * account, the opener and the reload come from the parent. Row heights are computed rather than
 * measured, and the same figure goes to the list's layout and to the row. The bar follows the
 * mode: copying comes first, then an opener that waits for a location, then plain editing.
 */
import type { Id } from '@common/state/types';
import { AlphabetList } from '@common/ui/AlphabetList';
import { LoadFailed } from '@common/ui/LoadFailed';
import { Dimension } from '@common/ui/sizes';
import { Colors } from '@general/core/colors';
import { useLanguage } from '@general/core/hooks';
import { translate } from '@general/translate';
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CancelAndCopyButton } from '../copy/CancelAndCopyButton';
import { useCopy, useHasFailed, useLoading, useLocation } from '../hooks';
import type { SavedLocationRecord } from '../types';
import { AddNewButton, EditAndSetButton, EditButton } from './buttons';
import { EmptyList } from './EmptyList';
import { isBookingOpener } from './handOver';
import { CHECK_BOX_WIDTH, LocationItemClass } from './LocationItemClass';
import { rowHeightOf } from './rowHeight';
import { getLocationByAlphabet, matchesLocation } from './sections';

type LocationListProps = {
  /** None for the personal account. */
  companyId?: Id;
  /** The opener. Some wait for a location. */
  navigateFrom?: string | null;
  onRefresh: () => void;
};

const keyOf = ({ id }: SavedLocationRecord) => String(id);

/** The locations of one account, and what can be done with them. */
export const LocationList = ({ companyId, navigateFrom, onRefresh }: LocationListProps) => {
  const locations = useLocation();
  const language = useLanguage();
  const isLoading = useLoading();
  const hasFailed = useHasFailed();
  const isCopying = useCopy();
  const { width, fontScale } = useWindowDimensions();
  // Set by AlphabetList. While it is false, the add button stays away unless the load has failed.
  const [hasRows, setHasRows] = useState(false);

  // Copy mode and window size aren't among the inputs, so a change of either redraws the rows
  // without grouping them again.
  const sections = useMemo(
    () => getLocationByAlphabet(locations, companyId, language),
    [locations, companyId, language],
  );
  // Less width can make a text wrap, so copy mode has its own heights: in a window 390 wide, the
  // room is 390 - 29 = 361. The object is new on each render, but just the resulting number
  // reaches the row, so the row's memo still works.
  const room = { width: width - (isCopying ? CHECK_BOX_WIDTH : 0), fontScale };

  return (
    <View style={styles.fill} testID={companyId ? 'company_locations' : 'personal_locations'}>
      <AlphabetList<SavedLocationRecord>
        sections={sections}
        language={language ?? undefined}
        searchPlaceHolder={translate('search')}
        containerSearchStyle={styles.search}
        validateSearch={matchesLocation}
        setShowNewLocationBtn={setHasRows}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <LocationItemClass location={item} height={rowHeightOf(item, room)} />
        )}
        customItemLayout={{
          // Has to agree with the height given to the row in renderItem; if the two differed, the
          // list's offsets would drift from what is on screen.
          getItemHeight: (location) => rowHeightOf(location, room),
          getSeparatorHeight: () => 0,
          getSectionHeaderHeight: () => Dimension.D5,
          getSectionFooterHeight: () => 0,
        }}
        extraScrollOffset={25}
        ListEmptyComponent={hasFailed ? <LoadFailed onRetry={onRefresh} /> : EmptyList}
        refreshing={isLoading}
        onRefresh={onRefresh}
        keyboardShouldPersistTaps="handled"
        testID="location_list"
      />
      <View style={styles.bar}>
        {(hasRows || hasFailed) && !isCopying ? <AddNewButton /> : <View style={styles.spacer} />}
        <View style={styles.buttons}>
          {isCopying ? (
            <CancelAndCopyButton />
          ) : isBookingOpener(navigateFrom) ? (
            <EditAndSetButton navigateFrom={navigateFrom} />
          ) : (
            <EditButton />
          )}
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: { borderWidth: 1, borderColor: Colors.whiteSeven },
  bar: { borderTopWidth: 1, borderTopColor: Colors.whiteFive, backgroundColor: Colors.white },
  spacer: { height: 12 },
  buttons: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingBottom: 12 },
});
