/*
 * Three components without output that turn signals from outside the screen into actions: a
 * request to review a reimbursement, a change of the network, and a deeplink to the rating. Each
 * does its work in an effect and works independently of the other two.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { onNetworkChange } from '@common/platform/network';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useIsFocused } from '@react-navigation/native';
import { OPEN_EXP_RATING, ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import {
  closeNetWorkerErrorModal,
  forceOpenReimbursementAction,
  showNetWorkerErrorModal,
} from '@vehicle/core/appSlice';
import { useEffect } from 'react';
import { openRating } from '../openRating';
import { selectDeeplinkEvent, selectForceOpenReimbursement } from '../selectors';
import { afterInteractions } from './popups';

/** The host asks for the review of the driver's claims. */
export const WatchForceUpdate = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation<TrackingScreens>();
  const isAsked = useAppSelector(selectForceOpenReimbursement);
  useEffect(() => {
    if (!isAsked) return;
    // Lowered before leaving, so that a later request changes the value again and the effect runs
    // anew.
    dispatch(forceOpenReimbursementAction({ value: false }));
    navigate(ROOT_STACK.REVIEW_REIMBURSEMENT_SCREEN);
  }, [isAsked]);
  return null;
};

export const CheckingConnection = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // Subscribes anew when the focus changes, as the callback holds the isFocused of its own render.
  // The error shows when this screen is focused and offline; any other combination closes it.
  useEffect(
    () =>
      onNetworkChange((isConnected) =>
        dispatch(
          isFocused && !isConnected ? showNetWorkerErrorModal() : closeNetWorkerErrorModal(),
        ),
      ),
    [isFocused],
  );
  return null;
};

export const EventFromDeeplink = () => {
  const dispatch = useAppDispatch();
  const event = useAppSelector(selectDeeplinkEvent);
  useEffect(() => {
    // Waits like the popups do, so the rating doesn't open in the middle of a transition.
    if (event === OPEN_EXP_RATING) afterInteractions(() => dispatch(openRating()));
  }, [event]);
  return null;
};
