/*
 * Splits the saved locations into a company tab and a personal one. Both hold the same
 * LocationList with the same opener and reload; the personal one gets no companyId, which is how
 * the list tells the accounts apart. The chosen location lives in the store, so the two tabs share
 * it.
 */
import type { Id } from '@common/state/types';
import { Tab, type TabItemProps } from '@common/ui/Tab';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { LocationList } from './LocationList';

const TabItem = ({ route, isSelected, changeTab }: TabItemProps) => (
  <Pressable
    accessibilityRole="tab"
    aria-selected={isSelected}
    onPress={changeTab}
    style={[styles.tab, isSelected && styles.selected]}
    testID={`tab_${route.key}`}
  >
    <Text
      medium
      size={14}
      color={isSelected ? Colors.grass : Colors.warmGreyTwo}
      style={styles.title}
    >
      {route.title}
    </Text>
  </Pressable>
);

type LocationTabProps = { companyId: Id; navigateFrom?: string | null; onRefresh: () => void };

/** A booking can be sent to the company's locations, and to the customer's own. */
export const LocationTab = ({ companyId, ...list }: LocationTabProps) => {
  // The company's tab comes first, so it is the one open at the start.
  const [index, setIndex] = useState(0);
  return (
    <Tab index={index} setIndex={setIndex} renderTabItem={TabItem}>
      <Tab.View keyView="business" title={translate('businessProgram')}>
        <LocationList companyId={companyId} {...list} />
      </Tab.View>
      <Tab.View keyView="personal" title={translate('personal')}>
        <LocationList {...list} />
      </Tab.View>
    </Tab>
  );
};

/**
 * The bottom border is there in both states and changes just its colour, so the title doesn't
 * shift when a tab is selected.
 */
const styles = StyleSheet.create({
  tab: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 2,
    borderBottomColor: Colors.whiteFive,
  },
  selected: { borderBottomColor: Colors.grass },
  title: { textAlign: 'center' },
});
