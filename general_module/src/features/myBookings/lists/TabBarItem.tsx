/*
 * Draws one segment of the three-part tab bar and reports its own index when pressed. It keeps no
 * state: the selection comes in from the parent and goes back out through changeTab.
 */
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { Pressable, StyleSheet, View } from 'react-native';

type TabBarItemProps = {
  route: { key: string; title: string };
  isSelected: boolean;
  changeTab: (index: number) => void;
  index: number;
  /**
   * Needed beside isSelected by the middle segment, which draws the divider between the two
   * unselected tabs. With tab 0 active the line stands at its right edge, towards tab 2; with tab
   * 2 active, at its left. When the middle tab itself is selected there is no line.
   */
  activeIndex: number;
};

export const TabBarItem = ({
  route,
  isSelected,
  changeTab,
  index,
  activeIndex,
}: TabBarItemProps) => (
  <Pressable
    accessibilityRole="tab"
    aria-selected={isSelected}
    hitSlop={{ top: 6, bottom: 8 }}
    onPress={() => changeTab(index)}
    style={[styles.segment, index === 0 && styles.first, index === 2 && styles.last]}
    testID={isSelected ? 'selected' : 'notSelected'}
  >
    <View style={[styles.face, isSelected && styles.selected]}>
      <Text
        size={14}
        medium={isSelected}
        numberOfLines={1}
        color={isSelected ? Colors.greenSecondary : Colors.lightBlack}
      >
        {route.title}
      </Text>
    </View>
    {index === 1 && !isSelected && (
      <View style={[styles.divider, activeIndex === 0 ? styles.right : styles.left]} />
    )}
  </Pressable>
);

/**
 * Shared by the outer corners of the bar and the selected face, so that the face fits into the
 * rounded ends.
 */
const RADIUS = 6;

/**
 * Three segments share the screen's width less 28 points: a width of 388 gives 120 each. The face
 * has a transparent border even when unselected, so selecting it changes the colour without
 * shifting the title.
 */
const styles = StyleSheet.create({
  segment: {
    width: (SCREEN_WIDTH - 28) / 3,
    justifyContent: 'center',
    backgroundColor: Colors.grayTwo,
  },
  first: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  face: {
    minHeight: 38,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: RADIUS,
    borderColor: 'transparent',
  },
  selected: { borderColor: Colors.grassFive, backgroundColor: Colors.calendarActiveBackground },
  divider: { position: 'absolute', width: 1, height: 28, backgroundColor: Colors.white },
  left: { left: 0 },
  right: { right: 0 },
});
