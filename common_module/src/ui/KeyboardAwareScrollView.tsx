import type { ComponentProps, ReactNode } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ScrollViewProps,
  SectionList,
  type SectionListProps,
} from 'react-native';
import {
  KeyboardStickyView,
  KeyboardAwareScrollView as PlatformScrollView,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** For a modal: on Android its window does not shrink for the keyboard, and the stock view misses it. */
export { KeyboardAvoidingView as ModalAboveKeyboard } from 'react-native-keyboard-controller';

// These keep the focused input above the keyboard.

export const KeyboardAwareScrollView = (props: ComponentProps<typeof PlatformScrollView>) => (
  <PlatformScrollView bottomOffset={24} keyboardShouldPersistTaps="handled" {...props} />
);

const renderScroll = (props: ScrollViewProps) => <KeyboardAwareScrollView {...props} />;

export const KeyboardAwareFlatList = <Item,>(props: FlatListProps<Item>) => (
  <FlatList {...props} renderScrollComponent={renderScroll} />
);

export const KeyboardAwareSectionList = <Item, Section>(props: SectionListProps<Item, Section>) => (
  <SectionList {...props} renderScrollComponent={renderScroll} />
);

/** A bar at the foot of the safe area, which rises with the keyboard. */
export const AboveKeyboard = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets();
  return <KeyboardStickyView offset={{ opened: bottom }}>{children}</KeyboardStickyView>;
};
