import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

type Callbacks = { onActiveCallback?: () => void; onBackgroundCallback?: () => void };

/**
 * Tells when the customer comes back to the application or leaves it, a system dialog included.
 * The callbacks of the first drawing stay in use.
 */
export const useAppChange = ({ onActiveCallback, onBackgroundCallback }: Callbacks) => {
  const subscription = useRef<{ remove: () => void }>(undefined);
  const unsubscribe = () => {
    subscription.current?.remove();
    subscription.current = undefined;
  };

  useEffect(() => {
    let wasActive = AppState.currentState === 'active';
    subscription.current = AppState.addEventListener('change', (state) => {
      const isActive = state === 'active';
      if (isActive === wasActive) return;
      wasActive = isActive;
      if (isActive) onActiveCallback?.();
      else onBackgroundCallback?.();
    });
    return unsubscribe;
  }, []);

  return { unsubscribe };
};
