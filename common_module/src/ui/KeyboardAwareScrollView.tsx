import type { ComponentProps } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ScrollViewProps,
  SectionList,
  type SectionListProps,
} from 'react-native';
import { KeyboardAwareScrollView as PlatformScrollView } from 'react-native-keyboard-controller';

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
