/*
 * Shares one list of suggestions among the components below the provider, so that they need no
 * props for it. The list lives in the provider's state, starts empty and is lost on unmount.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';
import type { PickedLocation } from '../../types';

type TextSearchingValues = {
  /** Suggestions for the text in the box, or the one place that an entered text stands for. */
  autocompletes: PickedLocation[];
  updateAutocompletes: (places: PickedLocation[]) => void;
};

const TextSearchingContext = createContext<TextSearchingValues | undefined>(undefined);

export const useTextSearchingValues = () => {
  const values = useContext(TextSearchingContext);
  // The context defaults to undefined, so a missing provider fails here at once. An empty list
  // still passes, because the value is an object.
  if (values) return values;
  throw new Error('useTextSearchingValues must be called from within TextSearchingProvider!');
};

export const TextSearchingProvider = ({ children }: { children: ReactNode }) => {
  const [autocompletes, updateAutocompletes] = useState<PickedLocation[]>([]);
  return (
    <TextSearchingContext.Provider value={{ autocompletes, updateAutocompletes }}>
      {children}
    </TextSearchingContext.Provider>
  );
};
