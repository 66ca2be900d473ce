import type { TextProps } from 'react-native';

/** A browser reports no lines, only the height that they take. */
export const whenWrapped = (onWrap: () => void, lineHeight: number): TextProps => ({
  onLayout: ({ nativeEvent }) => nativeEvent.layout.height > lineHeight * 1.5 && onWrap(),
});
