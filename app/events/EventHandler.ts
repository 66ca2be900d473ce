import { hostEvents } from '@common/platform/hostModules';
import { getStore } from '@common/state/store';
import { useEffect } from 'react';
import { AppHostBridge } from '../AppHostBridge';
import { handleHostEvent } from './hostEventHandlers';

/** Follows the host's events for as long as the navigator stands. */
export const EventHandler = () => {
  useEffect(() => {
    const isFollowed = getStore().getState().setting.flagEventListener;
    let subscription: { remove: () => void } | undefined;

    // The first event must find the routes ready.
    const timer = setTimeout(() => {
      console.log('=======EVENT LISTENER IS RUNNING==========');
      if (isFollowed) {
        console.log('=======EVENT LISTENER HAS BEEN RUNNING==========');
        return;
      }
      subscription = hostEvents().addListener('NativeCommunicationEvent', handleHostEvent);
      AppHostBridge.initFrontPageCompleted();
    }, 100);

    return () => {
      clearTimeout(timer);
      if (!subscription) return;
      console.log('===== REMOVE NATIVE COMMUNICATION EVENT =====');
      subscription.remove();
    };
  }, []);

  return null;
};
