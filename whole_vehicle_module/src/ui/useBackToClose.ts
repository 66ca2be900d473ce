import { onBackButton } from '@common/platform/backButton';
import { useEffect, useEffectEvent } from 'react';

/** The back button closes what is open over a screen, not the screen with all that it holds. */
export const useBackToClose = (isOpen: boolean, close: () => void) => {
  const onBack = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return;
    return onBackButton(() => {
      onBack();
      return true;
    });
  }, [isOpen]);
};
