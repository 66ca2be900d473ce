/*
 * Shows a list of pictures in a gallery that can be swiped, zoomed and dismissed. The outer view
 * measures itself first, and the gallery is drawn once that size is known. Gallery and state hook
 * are tied by one id, through which the current index reaches the header and the dots. Each
 * picture loads on its own and reports its real size back to the gallery. Both the close button
 * and the dismissing swipe end in `onCancel`; the owner has to take the viewer away.
 */
import { Icons } from '@common/icons/Icons';
import { type ReactNode, useId, useState } from 'react';
import {
  ActivityIndicator,
  type LayoutRectangle,
  Pressable,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {
  GestureViewer,
  type GestureViewerProps,
  type GestureViewerRenderItemInfo,
  useGestureViewerState,
} from 'react-native-gesture-image-viewer';
import { Colors } from './colors';
import { Image } from './Image';
import { Images } from './images';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from './sizes';
import { spoken } from './spoken';

export type ViewedImage = { url: string };

/** For pictures as wide as the screen. */
export const WIDE_PICTURE = {
  width: SCREEN_WIDTH,
  height: SCREEN_HEIGHT / 1.3,
  paddingHorizontal: 0,
};

/**
 * "contain" enlarges a small picture to fill its room, "shrink" leaves it at its own size.
 */
type Fit = 'contain' | 'shrink';
type PictureProps = { url: string; info: GestureViewerRenderItemInfo; fit: Fit; style?: ViewStyle };

/**
 * Goes from "loading" to "shown" or "failed". After a failure the placeholder takes the picture's
 * place at a fixed 80 by 80, and the spinner goes.
 */
const Picture = ({ url, info, fit, style }: PictureProps) => {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  return (
    <View style={[styles.picture, style]}>
      <Image
        source={state === 'failed' ? Images.placeHolderImg : { uri: url }}
        resizeMode={fit}
        // A browser would take a mouse's swipe for dragging the picture away.
        draggable={false}
        accessibilityLabel={spoken('photo')}
        style={state === 'failed' ? styles.missing : styles.fill}
        onLoad={({ source }) => {
          // The gallery cannot know the size of a picture before it has loaded, so it is told
          // here.
          info.setItemDimensions({ width: source.width, height: source.height });
          // The placeholder also reports a load. Only "loading" may become "shown"; otherwise that
          // second load would undo "failed" and stretch the placeholder over the whole area.
          setState((before) => (before === 'loading' ? 'shown' : before));
        }}
        onError={() => setState('failed')}
      />
      {state === 'loading' && (
        <ActivityIndicator size="large" color={Colors.white} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
};

type DotsProps = { current: number; count: number; top: number };

/**
 * `pointerEvents="none"` lets a swipe that starts on the dots reach the gallery below. With
 * `count` 3 and `current` 1, the middle dot is drawn at 10 points and the others at 5.
 */
const Dots = ({ current, count, top }: DotsProps) => (
  <View style={[styles.dots, { top }]} pointerEvents="none" testID="image_viewer_dots">
    {Array.from({ length: count }, (_, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its position
      <View key={position} style={[styles.dot, position === current && styles.currentDot]} />
    ))}
  </View>
);

/** Every other property goes to the zoomable gallery and wins over the settings here. */
type ImageViewerProps = Partial<GestureViewerProps<ViewedImage>> & {
  /**
   * Its length also sets the number of dots.
   */
  imageUrls: ViewedImage[];
  onCancel?: () => void;
  /** Where the row of dots stands. Without it there is none. */
  top?: number;
  /**
   * Laid over the base style, so `WIDE_PICTURE`, for one, replaces its width, height and side
   * padding.
   */
  pictureStyle?: ViewStyle;
  pictureFit?: Fit;
  /** Takes the close button's place, and is told which picture shows. */
  renderHeader?: (current: number) => ReactNode;
};

/**
 * The close button also appears when `renderHeader` returns null or undefined, so a header that
 * wants no button must return something else. `gallery` is spread last: an `onDismiss` in it
 * replaces `onCancel` for the swipe, but not for the button.
 */
export const ImageViewerComponent = ({
  imageUrls,
  onCancel = () => {},
  top,
  pictureStyle,
  pictureFit = 'contain',
  renderHeader,
  ...gallery
}: ImageViewerProps) => {
  // One id for each mounted viewer, so that two of them don't share an index.
  const id = useId();
  const { currentIndex } = useGestureViewerState(id);
  // Undefined until the first layout. Later layouts, such as after a rotation, give the gallery
  // its new size.
  const [area, setArea] = useState<LayoutRectangle>();
  return (
    <View
      testID="image_viewer"
      style={styles.fill}
      onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
    >
      {area && (
        <GestureViewer
          id={id}
          data={imageUrls}
          width={area.width}
          height={area.height}
          // Counted from where the swipe is recognised, which takes 10 of its 80 points.
          dismiss={{ threshold: 70, resistance: 1 }}
          maxZoomScale={4}
          onDismiss={onCancel}
          renderItem={({ url }, _index, info) => (
            <Picture url={url} info={info} fit={pictureFit} style={pictureStyle} />
          )}
          {...gallery}
        />
      )}
      {renderHeader?.(currentIndex) ?? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={spoken('close')}
          hitSlop={12}
          onPress={onCancel}
          style={styles.close}
          testID="btn_close_image"
        >
          <Icons.XIcon mainColor={Colors.grassThree} />
        </Pressable>
      )}
      {top !== undefined && <Dots current={currentIndex} count={imageUrls.length} top={top} />}
    </View>
  );
};

/**
 * The side padding lies inside the picture's width: on a screen of 390 the box is 380 wide and
 * leaves 340 for the image. `close` needs its `zIndex` to stay above the gallery.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: {
    width: SCREEN_WIDTH - 10,
    height: '100%',
    paddingHorizontal: 20,
    justifyContent: 'center',
  },
  missing: { width: 80, height: 80, alignSelf: 'center' },
  close: { position: 'absolute', top: 12, right: 12, zIndex: 2, height: 20 },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  dot: { width: 5, height: 5, borderRadius: 5, backgroundColor: '#9B9999' },
  currentDot: { width: 10, height: 10, backgroundColor: Colors.grassFive },
});
