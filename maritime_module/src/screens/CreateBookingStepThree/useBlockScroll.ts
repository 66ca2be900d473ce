/*
 * Scrolls a view to offsets worked out from measured heights. Layout callbacks write these to a
 * ref, so measuring redraws nothing. The show functions read them when called.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

const PRICE_DELAY = 1000;

type Part = 'aboveServices' | 'fromPrice' | 'content';
type Heights = Record<Part, number>;

/**
 * With content 2000 high and 800 from the price down, the price starts at 1200; an unmeasured part
 * gives 0.
 */
const priceTop = ({ content, fromPrice }: Heights) => (fromPrice ? content - fromPrice : 0);

/** Brings a block into view. A second after the step has opened, that is the price. */
export const useBlockScroll = () => {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const heights = useRef<Heights>({ aboveServices: 0, fromPrice: 0, content: 0 });

  useEffect(() => {
    const timer = setInterval(() => {
      const y = priceTop(heights.current);
      // Heights not in yet: the interval stays on and tries again a second later.
      if (y <= 0) return;
      clearInterval(timer);
      scrollRef.current?.scrollTo({ y });
    }, PRICE_DELAY);
    return () => clearInterval(timer);
  }, []);

  return {
    scrollRef,
    measure: (part: Part, { nativeEvent }: LayoutChangeEvent) => {
      heights.current[part] = nativeEvent.layout.height;
    },
    measureContent: (_width: number, height: number) => {
      heights.current.content = height;
    },
    showServices: () => scrollRef.current?.scrollTo({ y: heights.current.aboveServices }),
    showPrice: () => scrollRef.current?.scrollTo({ y: priceTop(heights.current) }),
    showPolicies: () => scrollRef.current?.scrollToEnd(),
  };
};
