import { type ComponentRef, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { SECTION_PADDING } from './components/Section';
import type { Side } from './contacts/contactForm';

const PRICE_DELAY = 1000;

type Part = 'view' | 'aboveServices' | 'services' | Side | 'fromPrice' | 'content';
type Heights = Record<Part, number>;

const priceTop = ({ content, fromPrice }: Heights) => (fromPrice ? content - fromPrice : 0);

/** The contacts stand right above the price, the destination's last. */
const contactTop = (heights: Heights, side: Side) =>
  priceTop(heights) -
  SECTION_PADDING -
  heights.desData -
  (side === 'pickData' ? heights.pickData : 0);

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
    pickData: 0,
    desData: 0,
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
    measure: (part: Part, { nativeEvent }: LayoutChangeEvent) => {
      heights.current[part] = nativeEvent.layout.height;
    },
    measureContent: (_width: number, height: number) => {
      heights.current.content = height;
    },
    showServices: () => scrollRef.current?.scrollTo({ y: servicesTop(heights.current) }),
    showContact: (side: Side) =>
      scrollRef.current?.scrollTo({ y: contactTop(heights.current, side) }),
    showPrice: () => scrollRef.current?.scrollTo({ y: priceTop(heights.current) }),
    showPolicies: () => scrollRef.current?.scrollToEnd(),
  };
};
