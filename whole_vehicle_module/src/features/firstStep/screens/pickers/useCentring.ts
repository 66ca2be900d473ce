import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native';

type Place = { x: number; width: number };

/** Brings one item of a horizontal list to its middle. What isn't laid out yet stays where it is. */
export const useCentring = (count: number) => {
  const list = useRef<ScrollViewInstance>(null);
  const listWidth = useRef(0);
  const places = useRef<Place[]>([]);

  // Items that have left the list must not be scrolled to.
  useEffect(() => {
    places.current.length = Math.min(places.current.length, count);
  }, [count]);

  const onListLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    listWidth.current = nativeEvent.layout.width;
  };
  const onItemLayout = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    places.current[index] = nativeEvent.layout;
  };
  const centre = (index: number) => {
    const place = places.current[index];
    if (!place || !listWidth.current) return;
    const x = place.x + (place.width - listWidth.current) / 2;
    list.current?.scrollTo({ x: Math.max(0, x), animated: true });
  };

  return { list, onListLayout, onItemLayout, centre };
};
