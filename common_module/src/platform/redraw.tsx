'use no memo';

import { createContext, type ReactNode, useSyncExternalStore } from 'react';

/** Counts the redrawings. Every compiled view reads it, through `compilerRuntime`. */
export const Drawing = createContext(0);

let drawing = 0;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * Draws every view anew, without closing any. For the two launch values that views read through
 * plain functions, whose results the React Compiler keeps: the language and the front-page switch.
 */
export const redrawViews = () => {
  drawing += 1;
  for (const listener of listeners) listener();
};

export const Redrawn = ({ children }: { children: ReactNode }) => (
  <Drawing value={useSyncExternalStore(subscribe, () => drawing)}>{children}</Drawing>
);
