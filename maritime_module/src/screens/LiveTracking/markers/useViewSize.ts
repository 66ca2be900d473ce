import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** A marker's anchor is a part of its size, which depends on its label. */
export const useViewSize = () => {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Under another screen a view may have none.
    if (layout.width && layout.height) setSize({ width: layout.width, height: layout.height });
  };
  return { size, onLayout };
};
