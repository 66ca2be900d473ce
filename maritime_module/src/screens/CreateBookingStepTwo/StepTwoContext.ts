import { createContext, type RefObject } from 'react';

export type CardList = {
  /** Brings a card to the top of the list. */
  scrollToIndex: (target: { index: number; animated: boolean }) => void;
};

export const StepTwoContext = createContext<{
  scrollRef?: RefObject<CardList | null>;
  headerHeightRef?: RefObject<number>;
}>({});
