/*
 * Shows a horizontal row of banner pages with dots below, and scrolls on to the next page every
 * three seconds. The list reports which page is in view, follow stores it in current, and current
 * sets both the marked dot and the next scroll target. A swipe by hand takes the same path, so the
 * timer goes on from where the user stopped.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import deployment from 'deployment-settings';
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

/**
 * One step is PAGE + GAP, which must match the page's width plus its right margin. At a screen
 * width of 400 that is 360 + 16 = 376.
 */
const PAGE = SCREEN_WIDTH * 0.9;
const GAP = 16;
const LAST_PAGE = 4;
const VISIBLE = { itemVisiblePercentThreshold: 80 };

type Visibility = { changed: { isViewable: boolean; index?: number | null }[] };

/** Banners that turn by themselves. */
export const Slider = ({ items }: { items: readonly unknown[] }) => {
  const list = useRef<FlatList<unknown>>(null);
  const [current, setCurrent] = useState(0);
  // The list takes no other function later.
  const [follow] = useState(() => ({ changed: [first] }: Visibility) => {
    // A report that starts with a page leaving the view is ignored, so current keeps its value
    // until another page shows.
    if (first?.isViewable) setCurrent(first.index ?? 0);
  });
  // With 3 items this is min(4, 2) = 2. In a longer list the automatic turning goes back to the
  // start after index 4.
  const last = Math.min(LAST_PAGE, items.length - 1);

  useEffect(() => {
    // From page 1 of 3 the target is 2 steps; from the last page, or one beyond it, the target is
    // 0.
    const offset = (current >= last ? 0 : current + 1) * (PAGE + GAP);
    const timer = setInterval(() => list.current?.scrollToOffset({ offset }), 3000);
    // Each change of page clears the old timer and starts a new one, so a page just reached gets
    // its full three seconds.
    return () => clearInterval(timer);
  }, [current, last]);

  return (
    <View>
      <FlatList
        ref={list}
        horizontal
        data={items}
        keyExtractor={(_, index) => String(index)}
        renderItem={() => (
          <Image source={{ uri: deployment.frontPage?.bannerPicture }} style={styles.page} />
        )}
        snapToInterval={PAGE + GAP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        viewabilityConfig={VISIBLE}
        onViewableItemsChanged={follow}
      />
      <View style={styles.dots}>
        {items.map((_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot stands for its place
          <View key={index} style={[styles.dot, index === current && styles.current]} />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    width: PAGE,
    height: PAGE / 2.5,
    marginRight: GAP,
    borderRadius: 12,
    backgroundColor: Colors.grassTen,
  },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, padding: 10 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.lightGray },
  current: { width: 16, backgroundColor: Colors.grassTwo },
});
