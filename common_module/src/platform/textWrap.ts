import type { TextProps } from 'react-native';

/** The props of a text that tells when it is laid out on more than one line of this height. */
export const whenWrapped = (onWrap: () => void, _lineHeight: number): TextProps => ({
  onTextLayout: ({ nativeEvent }) => nativeEvent.lines.length > 1 && onWrap(),
});
