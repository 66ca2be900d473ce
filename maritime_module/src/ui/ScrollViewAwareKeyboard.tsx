/*
 * Wraps a ScrollView or a FlatList and, on iOS, lays an empty view under it that grows with the
 * keyboard, so the list shrinks instead of being covered. The wrapper's first layout tells how
 * much room lies between its bottom edge and that of the screen. The keyboard covers that room
 * first, so the spacer gets the keyboard's height less that room. On other platforms the list is
 * returned bare.
 */
import { isIOS } from '@common/platform/os';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { type ComponentRef, type Ref, useEffect, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  Keyboard,
  type LayoutRectangle,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type InnerProps<Item> =
  | ({ isFlatList: true; innerRef?: Ref<FlatList<Item>> } & FlatListProps<Item>)
  | ({ isFlatList?: false; innerRef?: Ref<ComponentRef<typeof ScrollView>> } & ScrollViewProps);

const Inner = <Item,>(props: InnerProps<Item>) => {
  if (props.isFlatList) {
    // `isFlatList` and `innerRef` belong to this wrapper and are taken out, so that the list gets
    // its own props alone.
    const { isFlatList: _, innerRef, ...list } = props;
    return <FlatList ref={innerRef} {...list} />;
  }
  const { isFlatList: _, innerRef, ...scroll } = props;
  return <ScrollView ref={innerRef} {...scroll} />;
};

const KeyboardSpacer = ({ topSpacing }: { topSpacing: number }) => {
  const [keyboard, setKeyboard] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) =>
      setKeyboard(endCoordinates.height),
    );
    const hidden = Keyboard.addListener('keyboardWillHide', () => setKeyboard(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  // With a keyboard of 300 and a `topSpacing` of -80 the spacer is 220 high; with -400 it stops at
  // 0. A hidden keyboard gives 0 at once, or a positive `topSpacing` would leave a gap.
  const height = keyboard && Math.max(keyboard + topSpacing, 0);
  return <View style={{ height }} testID="keyboard_spacer" />;
};

type ScrollViewAwareKeyboardProps<Item> = InnerProps<Item> & {
  /** The height of what stands above the parent. */
  keyboardOffset?: number;
};

/** Keeps its content above the keyboard. Android does that by itself. */
export const ScrollViewAwareKeyboard = <Item,>({
  keyboardOffset = 0,
  ...inner
}: ScrollViewAwareKeyboardProps<Item>) => {
  const { top } = useSafeAreaInsets();
  // Set once, by the first layout; later layouts leave it as it is.
  const [first, setFirst] = useState<LayoutRectangle>();
  if (!isIOS) return <Inner<Item> {...inner} />;

  // On a screen of 800, a wrapper 600 high at y 50, with a top inset of 40 and an offset of 30,
  // has 80 below it. `y` counts from the parent, which is why the inset and the offset are taken
  // off too.
  const roomBelow = SCREEN_HEIGHT - (first?.height ?? 0) - (first?.y ?? 0) - top - keyboardOffset;
  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => setFirst((held) => held ?? layout)}
    >
      <Inner<Item> {...inner} />
      <KeyboardSpacer topSpacing={-roomBelow} />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
