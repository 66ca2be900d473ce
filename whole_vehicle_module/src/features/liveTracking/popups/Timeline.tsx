/*
 * Lays the booking's steps over the screen, under a live map header that is told it stands on the
 * timeline. The entries come ready from the store, and each is drawn either as a divider or as a
 * step. Whatever height the list leaves free is one large button that closes the view.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { useBooking } from '@vehicle/booking/hooks/fields';
import { TIMELINE_TYPE } from '@vehicle/core/enums';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LiveMapHeader } from '../components/LiveMapHeader';
import { selectTimelines } from '../selectors';
import { TimelineDivider, TimelineItem } from './TimelineItem';

/** How far a shared booking has come, step by step, over the live map. */
export const Timeline = ({ onClose }: { onClose: () => void }) => {
  const booking = useBooking();
  const timelines = useAppSelector(selectTimelines);
  const { top } = useSafeAreaInsets();
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render.
  if (!booking) return null;

  // Each step learns whether a divider follows, so that it draws no line down to it. After the
  // last entry the lookup gives undefined, which counts as no divider. The keys join type and
  // index, because several deliveries can share a type.
  return (
    <View style={styles.screen} accessibilityViewIsModal testID="popup_view">
      <View style={{ height: top, backgroundColor: Colors.white }} />
      <LiveMapHeader booking={booking} isOnTimeline />
      <ScrollView alwaysBounceVertical={false} style={styles.list}>
        {timelines.map((timeline, index) =>
          timeline.type === TIMELINE_TYPE.DIVIDER ? (
            <TimelineDivider key={`others_${timeline.from}`} timeline={timeline} />
          ) : (
            <TimelineItem
              key={`${timeline.type}_${timeline.index}`}
              timeline={timeline}
              index={index}
              isDividerNext={timelines[index + 1]?.type === TIMELINE_TYPE.DIVIDER}
            />
          ),
        )}
      </ScrollView>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        onPress={onClose}
        style={styles.rest}
        testID="popup_outside"
      />
    </View>
  );
};

/**
 * The list is as tall as its rows until the screen runs out, and then it shrinks and scrolls. The
 * closing area takes only what is left.
 */
const styles = StyleSheet.create({
  screen: { flexBasis: SCREEN_HEIGHT, flexGrow: 1, flexShrink: 1 },
  list: { flexGrow: 0, flexShrink: 1, backgroundColor: Colors.white },
  rest: { flex: 1 },
});
