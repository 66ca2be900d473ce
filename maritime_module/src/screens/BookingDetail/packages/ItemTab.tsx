/*
 * Lists the booking's packages under their summary. Title reads the same items from the store by
 * itself, so only the package cards get data passed down.
 */
import { recordsIn } from '@common/api/replies';
import { Colors } from '@common/ui/colors';
import { useItems } from '@maritime/state/bookingDetail/hooks';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PackageItem } from './PackageItem';
import { Title } from './Title';

export const ItemTab = memo(() => {
  // Empty entries are dropped before numbering, so the index given to a card, and with it the
  // package number and test ids, counts only real packages.
  const items = recordsIn(useItems());
  return (
    <View style={styles.tab} testID="packages_tab">
      <Title />
      <View style={styles.packages}>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a package is known by its position
          <PackageItem key={index} data={item} index={index} />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  tab: { flexGrow: 1 },
  packages: { flexGrow: 1, gap: 15, padding: 12, backgroundColor: Colors.whiteTwo },
});
