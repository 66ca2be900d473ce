/*
 * Shows explanations as a paged carousel that turns by itself. `current` in Slides is the state
 * they share: it is set by a finished swipe or by the timer, it decides which dot is filled, and
 * each change of it starts a new wait. Positions are counted in whole screen widths, both when
 * scrolling to a slide and when reading where a swipe ended. Without data nothing is drawn.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useScrollEnd } from '@common/platform/scrollEnd';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { cutIntoRuns } from '@common/ui/textRuns';
import type { TimeTypeExplanation } from '@vehicle/core/firstStepTypes';
import { getTimeTypeColor } from '@vehicle/features/createBooking/time/timeTypes';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { IconButton } from '@vehicle/ui/PlainButtons';
import type { WebViewScreenParams } from '@vehicle/ui/WebViewScreen';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Milliseconds that a slide stays before the next one comes.
 */
const SHOWN_FOR = 3500;

export const ExplanationsItem = ({ data }: { data: TimeTypeExplanation }) => {
  const { navigate } = useAppNavigation<{ WebViewScreen: WebViewScreenParams }>();
  const { bottom } = useSafeAreaInsets();
  const { time_type, icon, title, content, link_text, link_url } = data;
  // The time type may be missing or one that the enum lacks, and the slide then falls back to
  // light black instead of asking for a colour.
  const isKnown = Object.values<unknown>(FTL_TIME_TYPE).includes(time_type);
  // Shared by the link in the text and the info button, so the page can be reached even when the
  // text holds no link. Nulls become undefined for the screen's parameters.
  const openPage = () =>
    navigate(VEHICLE_SCREENS.WEB_VIEW_SCREEN, {
      uri: link_url ?? undefined,
      title: link_text ?? undefined,
    });

  // Only the first match of link_text becomes a link, so `kind` is enough as its key, and plain
  // runs are bare strings. 'Learn more or more.' with 'more' gives one link; an empty or absent
  // link_text gives none.
  return (
    <View
      style={[
        styles.slide,
        {
          paddingBottom: bottom + 10,
          backgroundColor: isKnown ? getTimeTypeColor(time_type) : Colors.lightBlack,
        },
      ]}
    >
      <View style={styles.head}>
        <Image
          source={{ uri: icon }}
          defaultSource={Images.defaultImage}
          resizeMode="contain"
          style={styles.icon}
        />
        <NormalText bold size={18} color={Colors.white} style={styles.title}>
          {title}
        </NormalText>
      </View>
      <View style={styles.body}>
        <NormalText size={16} color={Colors.white} style={styles.text}>
          {cutIntoRuns(content ?? '', link_text ?? '').map(({ text, kind }) =>
            kind === 'plain' ? (
              text
            ) : (
              <NormalText
                key={kind}
                size={16}
                color={Colors.green_44e952}
                style={styles.link}
                accessibilityRole="link"
                onPress={openPage}
              >
                {text}
              </NormalText>
            ),
          )}
        </NormalText>
        <IconButton
          icon={<Image source={Images.infoWhiteIcon} style={styles.infoIcon} />}
          onPress={openPage}
          accessibilityLabel={translate('details')}
          style={styles.info}
          testID="btn_time_type_info"
        />
      </View>
    </View>
  );
};

const Slides = ({ data }: { data: TimeTypeExplanation[] }) => {
  // Worked out once and then kept, so later data does not move the starting offset. With no slide
  // marked, findIndex gives -1 and Math.max turns it into 0.
  const [start] = useState(() =>
    Math.max(
      0,
      data.findIndex((slide) => slide.shown_as_default),
    ),
  );
  const [current, setCurrent] = useState(start);
  const list = useRef<ScrollViewInstance>(null);
  // Rounding absorbs an offset that is slightly off: at a width of 390, an x of 389.6 is slide 1.
  const rest = useScrollEnd(list, (x) => setCurrent(Math.round(x / SCREEN_WIDTH)));

  const show = (index: number, animated: boolean) =>
    list.current?.scrollTo({ x: index * SCREEN_WIDTH, animated });
  // As an effect event it sees the latest `current` and `data` when the timer fires, so new data
  // alone need not restart the wait.
  const advance = useEffectEvent(() => {
    // Of three slides, 2 is followed by 0. The comparison is >= so that a list which has become
    // shorter than `current` also starts again at 0.
    const next = current >= data.length - 1 ? 0 : current + 1;
    show(next, true);
    // Set at once, without waiting for the scroll to end. With a single slide the value stays 0,
    // so no further timer is started.
    setCurrent(next);
  });
  const isEmpty = data.length === 0;
  // One timeout for each slide, not an interval: a swipe to another slide clears the old one and
  // gives the new slide its full time, while a swipe that ends on the same slide changes nothing.
  // An empty list starts no timer until slides arrive.
  useEffect(() => {
    if (isEmpty) return;
    const timer = setTimeout(advance, SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [current, isEmpty]);

  // The layout handler scrolls to `current` and not to `start`, so a later layout pass keeps the
  // slide that is being shown. The dots lie over the slides and let touches through.
  return (
    <View style={styles.carousel} testID="time_type_explanations">
      <ScrollView
        {...rest}
        ref={list}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: start * SCREEN_WIDTH, y: 0 }}
        // Where the first offset is ignored.
        onLayout={() => show(current, false)}
        testID="explanation_slides"
      >
        {data.map((slide, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: slides have no name of their own
          <ExplanationsItem key={index} data={slide} />
        ))}
      </ScrollView>
      <View style={styles.dots} pointerEvents="none" testID="explanation_dots">
        {data.map((_, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its position
            key={index}
            style={[styles.dot, index === current && styles.current]}
            testID={index === current ? 'current_explanation' : undefined}
          />
        ))}
      </View>
    </View>
  );
};

/** What the time types mean, slide by slide, while the customer chooses one. */
export const Explanations = ({ data }: { data?: TimeTypeExplanation[] | null }) =>
  data ? <Slides data={data} /> : null;

/**
 * Carousel and slides must both stay SCREEN_WIDTH wide, since the paging and the index arithmetic
 * rely on it. The dots stand over the head's right padding: six of them take 62 points and 6 more
 * to the edge, within the 70 that the slide and the head leave free.
 */
const styles = StyleSheet.create({
  carousel: { position: 'absolute', left: 0, bottom: 0, width: SCREEN_WIDTH, zIndex: 6 },
  slide: { flexGrow: 1, width: SCREEN_WIDTH, padding: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingRight: 60 },
  icon: { width: 24, height: 24 },
  title: { flexShrink: 1 },
  body: { flexDirection: 'row', gap: 10, marginTop: 5 },
  text: { flex: 1 },
  link: { textDecorationLine: 'underline' },
  info: { alignSelf: 'flex-start', marginTop: 10 },
  infoIcon: { width: 18, height: 18 },
  dots: { position: 'absolute', top: 10, right: 6, flexDirection: 'row', gap: 4 },
  dot: { width: 7, height: 7, borderRadius: 3.5, borderWidth: 0.5, borderColor: Colors.white },
  current: { backgroundColor: Colors.white },
});
