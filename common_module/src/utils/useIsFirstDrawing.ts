import { useDeferredValue } from 'react';

/**
 * True in a view's first drawing. Another follows by itself, and gives way to touches and news:
 * the place for what is costly, and not what the customer waits for.
 */
export const useIsFirstDrawing = () => useDeferredValue(false, true);
