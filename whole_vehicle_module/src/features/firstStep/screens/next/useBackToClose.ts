import { onBackButton } from '@common/platform/backButton';
import { useEffect } from 'react';

/** The back button closes what is open over the first step, not the step with all that it holds. */
export const useBackToClose = (isOpen: boolean, close: () => void) => {
  useEffect(() => {
    if (!isOpen) return;
    return onBackButton(() => {
      close();
      return true;
    });
  }, [isOpen]);
};
