/*
 * Shows the tab bar with a custom tab item, and AppModal in its default and its faded form. Stage
 * gets the functions that open the two windows, while the selected tab is kept apart, so opening a
 * window doesn't move the tabs.
 */
import { AppModal } from '@common/ui/AppModal';
import { Colors } from '@common/ui/colors';
import { Tab, type TabItemProps } from '@common/ui/Tab';
import { Text } from '@common/ui/Text';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Stage } from './Stage';

/**
 * The bottom border is 2 wide in both states and only its colour changes, so selecting a tab
 * doesn't shift the layout.
 */
const TabItem = ({ route, isSelected, changeTab }: TabItemProps) => (
  <Pressable
    accessibilityRole="tab"
    aria-selected={isSelected}
    onPress={changeTab}
    testID={`tab_${route.key}`}
    style={{
      flex: 1,
      padding: 12,
      borderBottomWidth: 2,
      borderColor: isSelected ? Colors.grass : Colors.white,
    }}
  >
    <Text h6 medium={isSelected} style={{ textAlign: 'center' }}>
      {route.title}
    </Text>
  </Pressable>
);

export default function OverlaysPage() {
  // Holds the name of the open window, or an empty string for none, so the two can't be open
  // together. The names set by the openers must equal those compared in the visible props.
  const [open, setOpen] = useState('');
  const [index, setIndex] = useState(0);
  const openers = {
    Sliding: () => setOpen('Sliding'),
    Fading: () => setOpen('Fading'),
  };
  // One element serves both windows, so they differ only in animation and margins.
  const content = (
    <View style={{ padding: 24, backgroundColor: 'white' }}>
      <Text h5>Top up by bank transfer</Text>
    </View>
  );
  return (
    <Stage openers={openers}>
      <Tab index={index} setIndex={setIndex} renderTabItem={TabItem}>
        <Tab.View keyView="business" title="ที่อยู่สำหรับธุรกิจ">
          <Text style={{ padding: 16 }}>Warehouse, Lat Krabang</Text>
        </Tab.View>
        <Tab.View keyView="personal" title="Lokasi pribadi">
          <Text style={{ padding: 16 }}>Home, Kemang</Text>
        </Tab.View>
      </Tab>
      <AppModal visible={open === 'Sliding'} onBackdropPress={() => setOpen('')}>
        {content}
      </AppModal>
      <AppModal
        visible={open === 'Fading'}
        onBackdropPress={() => setOpen('')}
        isFadedAnimation
        contentContainerStyle={{ marginBottom: 200, marginHorizontal: 20 }}
      >
        {content}
      </AppModal>
    </Stage>
  );
}
