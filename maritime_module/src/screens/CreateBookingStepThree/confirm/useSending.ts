import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { useEffect, useRef } from 'react';
import { BOOKING_STACK, useBookingNavigation } from '../../../core/navigation';
import type { Steps } from './operations';

/** Sends one thing at a time: in the waits around a request, nothing covers the button. */
export const useSending = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const isUnderWay = useRef(false);
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return {
    isSending: () => isUnderWay.current,
    send: (operation: (steps: Steps) => AppThunk<Promise<void>>) => {
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      const steps = {
        areOpen: () => isMounted.current,
        showDetail: () => navigation.reset([{ name: BOOKING_STACK.BOOKING_DETAIL }]),
      };
      dispatch(operation(steps)).finally(() => {
        isUnderWay.current = false;
      });
    },
  };
};
