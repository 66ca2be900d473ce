/*
 * Draws the two-way switch above a sea-freight pickup and, under it, a sentence that explains the
 * active choice. It keeps no state: the parent passes the routes and the active index, and a press
 * reports the index of the pressed tab back through onTabChange.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { SearchRoute } from './searchRoute';

/**
 * The description is chosen by position, not by key: index 0 gets the door text and any other
 * index the port text. The door route therefore has to stay first in routes.
 */
type SearchTabBarProps = {
  navigationState: { routes: SearchRoute[] };
  activeIndex: number;
  onTabChange: (index: number) => void;
};

/** How the goods reach the ship: fetched at the door, or brought to a port. */
export const SearchTabBar = ({ navigationState, activeIndex, onTabChange }: SearchTabBarProps) => (
  <View style={styles.bar}>
    <View style={styles.tabs} accessibilityRole="tablist">
      {navigationState.routes.map(({ key, title }, index) => {
        const isActive = index === activeIndex;
        return (
          <TouchableOpacity
            key={key}
            onPress={() => onTabChange(index)}
            hitSlop={{ top: 6, bottom: 6 }}
            accessibilityRole="tab"
            aria-selected={isActive}
            style={[styles.tab, isActive && styles.active]}
            testID={`tab_${key}`}
          >
            <NormalText
              size={14}
              medium={isActive}
              color={isActive ? Colors.greenSecondary : Colors.lightBlack}
            >
              {title}
            </NormalText>
          </TouchableOpacity>
        );
      })}
    </View>
    <NormalText size={14} color={Colors.lightBlack} style={styles.description}>
      {translate(activeIndex === 0 ? 'textDoorDescription' : 'textPortDescription')}
    </NormalText>
  </View>
);

/**
 * Inactive tabs carry a border too, a transparent one, so that becoming active only changes
 * colours and the label doesn't move by the border's width.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
    gap: 6,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  tabs: { flexDirection: 'row', padding: 2, borderRadius: 6, backgroundColor: Colors.whiteFour },
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 100,
    minHeight: 32,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: 'transparent',
  },
  active: { borderColor: Colors.greenSecondary, backgroundColor: '#40AE291A' },
  description: { textAlign: 'center' },
});
