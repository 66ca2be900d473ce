import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import type { Theme } from './ui/theme';

/**
 * All that the app shell knows of a feature module. Views are getters, so that a module's screens
 * load when they are first opened; only reducers, workflows and texts load at start.
 */
export type ModuleDescriptor = {
  id: string;
  readonly Component: ComponentType<never>;
  /** Store key to reducer. */
  reducer: Record<string, Reducer>;
  theme: Theme;
  sagas?: (() => Generator)[];
  /** Action creators by event name. */
  actions?: Record<string, (payload: unknown) => UnknownAction>;
  /** Screens that have a root route of their own. */
  readonly [extraScreen: string]: unknown;
};
