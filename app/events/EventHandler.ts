import { hostEvents } from '@common/platform/hostModules';
import { getStore } from '@common/state/store';
import { useEffect } from 'react';
import { AppHostBridge } from '../AppHostBridge';
import { handleHostEvent } from './hostEventHandlers';

// Root views that overlap share one subscription: an event is handled once, in the newest of them.
let subscription: { remove: () => void } | undefined;
let followers = 0;

const follow = () => {
  followers += 1;
  subscription ??= hostEvents().addListener('NativeCommunicationEvent', handleHostEvent);
  return () => {
    followers -= 1;
    if (followers > 0) return;
    console.log('===== REMOVE NATIVE COMMUNICATION EVENT =====');
    subscription?.remove();
    subscription = undefined;
  };
};

/** Follows the host's events for as long as the navigator stands. */
export const EventHandler = () => {
  useEffect(() => {
    const isFollowed = getStore().getState().setting.flagEventListener;
    let end: (() => void) | undefined;

    // The first event must find the routes ready.
    const timer = setTimeout(() => {
      console.log('=======EVENT LISTENER IS RUNNING==========');
      if (isFollowed) {
        console.log('=======EVENT LISTENER HAS BEEN RUNNING==========');
        return;
      }
      end = follow();
      AppHostBridge.initFrontPageCompleted();
    }, 100);

    return () => {
      clearTimeout(timer);
      end?.();
    };
  }, []);

  return null;
};
