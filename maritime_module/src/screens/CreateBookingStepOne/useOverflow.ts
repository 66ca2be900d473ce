import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Whether some content is higher than its room. Draws again only when that changes. */
export const useOverflow = () => {
  const heights = useRef({ room: Infinity, content: 0 });
  const [overflows, setOverflows] = useState(false);
  const measure = (part: 'room' | 'content', height: number) => {
    heights.current[part] = height;
    setOverflows(heights.current.content > heights.current.room + 1);
  };
  return {
    overflows,
    measureRoom: ({ nativeEvent }: LayoutChangeEvent) => measure('room', nativeEvent.layout.height),
    measureContent: (_: number, height: number) => measure('content', height),
  };
};
