import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';

/** Draws over everything, modal windows included: these lie beside the root, at 9999. */
export const TopLayer = ({ children }: { children: ReactNode }) =>
  createPortal(
    <div
      style={{ position: 'fixed', inset: 0, zIndex: 10000, pointerEvents: 'none', display: 'flex' }}
    >
      {children}
    </div>,
    document.body,
  );
