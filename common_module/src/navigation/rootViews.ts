import { closeView, onBackButton } from '@common/platform/backButton';
import { now } from '@common/utils/now';
import { createContext, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { navigationRef } from './navigation';

type Container = typeof navigationRef.current;

// The host may mount a second root view before it removes the first, or keep both.
let views: RootView[] = [];
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const followNewest = () => {
  navigationRef.current = views.at(-1)?.container ?? null;
};

class RootView {
  container: Container = null;

  readonly attach = (container: Container) => {
    this.container = container;
    followNewest();
  };
}

const setViews = (next: RootView[]) => {
  views = next;
  followNewest();
  for (const listener of listeners) listener();
};

/** Whether a newer root view lies over this one. What only one of them may show is then the other's. */
export const IsRootCovered = createContext(false);

/** The host takes a closed view away a moment later. */
const CLOSING_MS = 1000;

/** Gives the `ref` for a root view's navigation container. `navigationRef` is the newest living one. */
export const useRootView = () => {
  const [view] = useState(() => new RootView());
  useLayoutEffect(() => {
    setViews([...views, view]);
    return () => setViews(views.filter((other) => other !== view));
  }, [view]);
  // Set before its screens listen, so it gets what they leave: that would go back in the view beneath.
  useLayoutEffect(() => {
    let closedAt = 0;
    return onBackButton(() => {
      // A second press is meant for the view beneath, and would close that with all that it holds.
      if (views[0] === view || now() - closedAt < CLOSING_MS) return false;
      closedAt = now();
      closeView();
      return true;
    });
  }, [view]);
  const isCovered = useSyncExternalStore(subscribe, () => views.slice(0, -1).includes(view));
  return { attach: view.attach, isCovered };
};
