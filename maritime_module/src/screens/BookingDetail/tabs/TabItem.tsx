/*
 * Draws one tab of the bar and reports presses to its parent, which holds the selected index. The
 * middle tab also draws the separators on both its sides, so the layout is meant for exactly three
 * tabs.
 */
import { Colors } from '@common/ui/colors';
import { detailFrame } from '@common/ui/detailFrame';
import { Text } from '@common/ui/Text';
import { type MaritimeTextKey, translate } from '@maritime/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

type TabItemProps = {
  route: { key: string; title: MaritimeTextKey };
  index: number;
  activeIndex: number;
  onFocus: () => void;
};

/** It parts the two tabs that are not selected. */
const Separator = ({ isShown }: { isShown: boolean }) => (
  <View style={[styles.separator, isShown && styles.shown]} />
);

export const TabItem = ({ route, index, activeIndex, onFocus }: TabItemProps) => {
  const isSelected = index === activeIndex;
  // A line is shown only between two unselected tabs. With the first selected it stands right of
  // the middle one, with the last selected left of it, and with the middle selected nowhere.
  const isMiddle = index === 1;
  return (
    <>
      {isMiddle && <Separator isShown={activeIndex === 2} />}
      <TouchableOpacity
        accessibilityRole="tab"
        aria-selected={isSelected}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={onFocus}
        style={[detailFrame.tab, isSelected && detailFrame.selectedTab]}
        testID={`tab_${route.key}`}
      >
        <Text
          h6
          medium={isSelected}
          color={isSelected ? Colors.emeraldGreen : undefined}
          maxFontSizeMultiplier={1.3}
          numberOfLines={1}
        >
          {translate(route.title)}
        </Text>
      </TouchableOpacity>
      {isMiddle && <Separator isShown={activeIndex === 0} />}
    </>
  );
};

/**
 * The separator has its width even when it has no colour, so the tabs don't move as the selection
 * changes.
 */
const styles = StyleSheet.create({
  separator: { alignSelf: 'center', width: 1, height: 29 },
  shown: { backgroundColor: Colors.white },
});
