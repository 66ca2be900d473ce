/*
 * Pressing the header calls the owner's `onOpen`, waits a moment, then measures the header in the
 * window and stores the result as `place`. That one state decides everything: while it is set, the
 * modal is visible and the list is drawn at those coordinates. A press outside, the system's close
 * request or a new `toggleTrigger` clears it again. The list reports its own height after layout,
 * which corrects its position near the lower edge.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Colors } from './colors';
import { SCREEN_HEIGHT, shadowStyle } from './sizes';

/**
 * Smallest gap kept above and below the list. On a screen 800 high, a list 300 high with a header
 * ending at 600 starts at 492, and one taller than the screen starts at 8.
 */
const MARGIN = 8;
// An owner may scroll its screen as the list opens; the header is looked for after that.
const SCROLL_MS = 32;

export type DropdownProps = {
  headerComponent: ReactNode;
  children?: ReactNode;
  /** A counter: each change closes the open list. */
  toggleTrigger?: number;
  /** The list covers the header. */
  overlap?: boolean;
  onOpen?: () => void;
  disabled?: boolean;
  dropdownListContainerStyles?: StyleProp<ViewStyle>;
  animationInTiming?: number;
  animationOutTiming?: number;
  testID?: string;
};

/**
 * Window coordinates, because the modal does not share the header's parent.
 */
type Place = { left: number; top: number; width: number };

export const Dropdown = ({
  headerComponent,
  children,
  toggleTrigger,
  overlap = false,
  onOpen,
  disabled = false,
  dropdownListContainerStyles,
  animationInTiming = 200,
  animationOutTiming = 200,
  testID,
}: DropdownProps) => {
  const header = useRef<ComponentRef<typeof View>>(null);
  const [place, setPlace] = useState<Place>();
  // Zero until the first layout, so the first pass can only keep the list's top edge on the
  // screen.
  const [height, setHeight] = useState(0);
  const close = () => setPlace(undefined);

  // Also runs on mount, where nothing is open yet.
  useEffect(close, [toggleTrigger]);

  const open = () => {
    onOpen?.();
    setTimeout(() => {
      // A header at 100 that is 40 high puts the list at 140, or at 100 with `overlap`. If the
      // header has gone by now, nothing opens.
      header.current?.measureInWindow((left, top, width, headerHeight) =>
        setPlace({ left, top: overlap ? top : top + headerHeight, width }),
      );
    }, SCROLL_MS);
  };

  return (
    <View ref={header} collapsable={false}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={Boolean(place)}
        activeOpacity={0.7}
        disabled={disabled}
        onPress={open}
        testID={testID}
      >
        {headerComponent}
      </TouchableOpacity>
      <NativeModal visible={Boolean(place)} transparent onRequestClose={close}>
        <Pressable
          accessible={false}
          onPress={close}
          style={StyleSheet.absoluteFill}
          testID="dropdown_outside"
        />
        {place && (
          <Animated.View
            entering={FadeIn.duration(animationInTiming)}
            exiting={FadeOut.duration(animationOutTiming)}
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
            style={[
              styles.list,
              place,
              // Moved up where it would leave the screen.
              { top: Math.max(MARGIN, Math.min(place.top, SCREEN_HEIGHT - height - MARGIN)) },
              dropdownListContainerStyles,
            ]}
          >
            {children}
          </Animated.View>
        )}
      </NativeModal>
    </View>
  );
};

const styles = StyleSheet.create({
  list: { position: 'absolute', backgroundColor: Colors.white, ...shadowStyle.ELEVATION_4 },
});
