import { useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

/** The heights are measured in fractions of a point. */
const TOLERANCE = 1;

/**
 * For the content of a bottom sheet. It takes the finger only when there is something to scroll to:
 * otherwise the sheet can be dragged by it.
 */
export const SheetScrollView = (
  props: Omit<ScrollViewProps, 'onLayout' | 'onContentSizeChange'>,
) => {
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const isTooLong = contentHeight > height + TOLERANCE;
  return (
    <ScrollView
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      {...props}
      scrollEnabled={isTooLong}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onContentSizeChange={(_, measured) => setContentHeight(measured)}
    />
  );
};
