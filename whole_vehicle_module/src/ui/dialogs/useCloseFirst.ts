import { useRef } from 'react';

/** How long a popup takes to slide away. */
export const CLOSING_MS = 300;

/**
 * A dialog's button closes the popup first, and acts once it has slid away: by then the dialog may
 * have gone, and the action still runs. A closing dialog takes no second tap, on any button.
 */
export const useCloseFirst = (onClose?: () => void, milliseconds = CLOSING_MS) => {
  const isActing = useRef(false);
  return (action?: () => void) => () => {
    if (isActing.current) return;
    onClose?.();
    isActing.current = true;
    setTimeout(() => {
      isActing.current = false;
      action?.();
    }, milliseconds);
  };
};
