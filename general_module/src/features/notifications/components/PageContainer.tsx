/*
 * Shows the categories as swipeable tabs under a bar of labels that scrolls sideways. One index
 * drives both: a tap on a label and a swipe between pages set the same state, and the bar then
 * scrolls to the current label. Each page learns its own place and the current one, from which it
 * decides whether to show its list.
 */
import { leaveSwipes } from '@common/ui/Tab';
import { NormalText } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { type CategoryTab, TabScreen } from './TabScreen';

/** Of the label before the current one, so that it shows that there are more. */
const PEEK = 60;

type TabBarProps = { routes: CategoryTab[]; index: number; onSelect: (index: number) => void };

const RenderTabBar = ({ routes, index, onSelect }: TabBarProps) => {
  const bar = useRef<ScrollViewInstance>(null);
  // Where each label begins, by its place in the bar. The labels report this one by one on layout,
  // so the setter builds on the latest known value; spreading the rendered one could lose reports
  // that came in together.
  const [starts, setStarts] = useState<Record<number, number>>({});
  // Stays 0 until the label is measured. Since the effect depends on this value, it runs again
  // once the measure arrives, which also brings a default tab far to the right into view.
  const start = starts[index] ?? 0;
  // A swipe can make a tab current whose label is out of sight.
  useEffect(() => {
    // A label starting at 200 scrolls the bar to 140; one at 40 would give -20, which is held at
    // 0.
    bar.current?.scrollTo({ x: Math.max(0, start - PEEK) });
  }, [start]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.bar}
      contentContainerStyle={styles.labels}
    >
      {routes.map(({ key, title }, place) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={place === index}
          onPress={() => onSelect(place)}
          onLayout={({ nativeEvent: { layout } }) =>
            setStarts((known) => ({ ...known, [place]: layout.x }))
          }
          style={[styles.tab, place === index && styles.current]}
        >
          <NormalText
            size={16}
            color={place === index ? Colors.forest : Colors.mainColorText}
            testID="tv_header"
          >
            {title}
          </NormalText>
        </Pressable>
      ))}
    </ScrollView>
  );
};

type PageContainerProps = { routes: CategoryTab[]; checkedIndex: number };

export const PageContainer = ({ routes, checkedIndex }: PageContainerProps) => {
  // `checkedIndex` counts only on the first render, so a later load doesn't move the user to
  // another tab. The clamp leaves `chosen` as it is: 4 with three routes shows tab 2. It needs at
  // least one route, which the screen ensures by not rendering this for an empty list.
  const [chosen, choose] = useState(checkedIndex);
  // A later load may bring fewer categories.
  const index = Math.min(chosen, routes.length - 1);
  // `indexOf` compares by identity, so the scene's route must be one of the objects in this
  // render's `routes`.
  return (
    <TabView
      navigationState={{ index, routes }}
      onIndexChange={choose}
      renderTabBar={() => <RenderTabBar routes={routes} index={index} onSelect={choose} />}
      renderScene={({ route }) => (
        <TabScreen route={route} tabIndex={routes.indexOf(route)} currentIndex={index} />
      )}
      pagerStyle={leaveSwipes}
    />
  );
};

/**
 * `flexGrow: 0` keeps the bar from taking height from the pages, as a ScrollView grows by default.
 * The labels share the width when they are few and scroll when they are many. The transparent
 * border holds the place of the current tab's line, so a switch doesn't shift the text.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: Colors.whiteTwo },
  labels: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    minHeight: 46,
    paddingHorizontal: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  current: { borderBottomColor: Colors.grass, backgroundColor: Colors.lightGrass },
});
