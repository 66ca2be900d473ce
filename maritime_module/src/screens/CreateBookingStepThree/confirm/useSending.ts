/*
 * Ties the confirm thunks to the mounted page: send gives them a mount check and a way to the
 * detail, and starts them through one shared slot.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useEffect, useRef, useState } from 'react';
import type { Steps } from './operations';

/** Sends one thing at a time: in the waits around a request, nothing covers the button. */
export const useSending = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  // Passed uncalled, so React creates it on the first render and later renders keep the same one.
  const [sending] = useState(createShared<void>);
  const isMounted = useRef(true);
  useEffect(() => {
    // Set again here because React may run the cleanup and then the effect once more on a living
    // component.
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return {
    isSending: () => Boolean(sending.underWay()),
    send: (operation: (steps: Steps) => AppThunk<Promise<void>>) => {
      const steps = {
        areOpen: () => isMounted.current,
        showDetail: () => navigation.reset([{ name: BOOKING_STACK.BOOKING_DETAIL }]),
      };
      sending.join(() => dispatch(operation(steps)));
    },
  };
};
