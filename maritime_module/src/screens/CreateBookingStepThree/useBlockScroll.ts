import { type ComponentRef, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

const PRICE_DELAY = 1000;

type Heights = Record<'view' | 'aboveServices' | 'services' | 'fromPrice' | 'content', number>;

const priceTop = ({ content, fromPrice }: Heights) => (fromPrice ? content - fromPrice : 0);

/** The policy box ends the block: on a small screen the block's top has to give way to it. */
const servicesTop = ({ aboveServices, services, view }: Heights) =>
  aboveServices + Math.max(services - view, 0);

/** Brings a block into view. A second after the step has opened, that is the price. */
export const useBlockScroll = () => {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const heights = useRef<Heights>({
    view: 0,
    aboveServices: 0,
    services: 0,
    fromPrice: 0,
    content: 0,
  });

  useEffect(() => {
    const timer = setInterval(() => {
      const y = priceTop(heights.current);
      if (y <= 0) return;
      clearInterval(timer);
      scrollRef.current?.scrollTo({ y });
    }, PRICE_DELAY);
    return () => clearInterval(timer);
  }, []);

  return {
    scrollRef,
    measure: (part: keyof Heights, { nativeEvent }: LayoutChangeEvent) => {
      heights.current[part] = nativeEvent.layout.height;
    },
    measureContent: (_width: number, height: number) => {
      heights.current.content = height;
    },
    showServices: () => scrollRef.current?.scrollTo({ y: servicesTop(heights.current) }),
    showPrice: () => scrollRef.current?.scrollTo({ y: priceTop(heights.current) }),
    showPolicies: () => scrollRef.current?.scrollToEnd(),
  };
};
