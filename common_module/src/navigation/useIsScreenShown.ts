import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { IsRootCovered } from './rootViews';

/** Whether the screen that holds a view is the one that the customer sees. */
export const useIsScreenShown = () => {
  const screen = useContext(NavigationContext);
  const isRootCovered = useContext(IsRootCovered);
  return useSyncExternalStore(
    (onChange) => {
      const endings = [
        screen?.addListener('focus', onChange),
        screen?.addListener('blur', onChange),
      ];
      return () => {
        for (const end of endings) end?.();
      };
    },
    () => !isRootCovered && (screen?.isFocused() ?? true),
  );
};
