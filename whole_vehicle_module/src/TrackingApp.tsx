/*
 * Shows one existing booking: loads it, keeps a placeholder until it has arrived, then mounts the
 * screens together with the realtime listeners. `BookingTracking` gives each booking id its own
 * `OneBooking`, which opens a visit on mounting and closes it on leaving. `open` stores the load
 * in `retry`, which the network error popup and a new sign-in use to run it again.
 */
import { openInnerScreen } from '@common/navigation/navigation';
import { endError } from '@common/state/showLoading';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBackPastStepThree } from './booking/hooks/useBackDetail';
import { useFirebaseBookingEvent } from './booking/realtime/bookingListener';
import { useFirebasePaymentEvent } from './booking/realtime/paymentListener';
import { ROOT_STACK, type TrackingRouteParams } from './booking/routes';
import { ContactPopup } from './features/liveTracking/popups/ContactPopup';
import { LiveMapNetworkErrorModal } from './features/liveTracking/popups/NetworkErrorModal';
import { getSubAccounts } from './features/subAccounts/operations';
import { useFirebasePaymentTippingEvent } from './features/vendorTipping/tippingListener';
import { LayerFullScreen } from './popups/LayerFullScreen';
import { isTrackingScreen, Navigation } from './TrackingNavigation';
import { beginVisit, closeBooking, loadBooking, noteOccasion } from './trackingVisit';
import { Placeholder } from './ui/Placeholder';

/**
 * One shared object keeps the identity of `params` stable; a new `{}` at each drawing would rerun
 * the effect that watches it.
 */
const NO_PARAMS: TrackingRouteParams = {};

/** Keeps the booking and its payments up to date. Draws nothing. */
const Firebase = () => {
  useFirebasePaymentEvent();
  useFirebaseBookingEvent();
  useFirebasePaymentTippingEvent();
  return null;
};

/**
 * False while a load is running, so a new token can't start a second one beside it.
 */
const selectIsMissing = ({ vehicle: { booking } }: RootState) =>
  !booking.loading && Boolean(booking.failedLoad);

/** What was refused is loaded again for whoever has signed in since, also the same customer anew. */
const useLoadForCustomer = (load: RefObject<(() => void) | undefined>) => {
  const dispatch = useAppDispatch();
  const token = useAppSelector(({ user }) => user.access_token);
  const isMissing = useAppSelector(selectIsMissing);
  // Starts with the token at mounting and is updated before the load, so each new token leads to
  // one attempt, even if that fails too.
  const askedWith = useRef(token);
  useEffect(() => {
    if (!isMissing || !token || token === askedWith.current) return;
    askedWith.current = token;
    dispatch(endError);
    load.current?.();
  }, [token, isMissing]);
};

const OneBooking = ({ params }: { params: TrackingRouteParams }) => {
  const dispatch = useAppDispatch();
  const { stack, booking, isLiveMapLoading, customerService } = params;
  const hasBooking = Boolean(booking?.bookingId);
  const [isLoaded, setIsLoaded] = useState(false);
  const retry = useRef<() => void>(undefined);
  const stopLoading = useRef<() => void>(undefined);
  const takenParams = useRef(params);
  useLoadForCustomer(retry);

  // Reads the latest `params` whenever it is called, so a visit that is opened again loads what
  // its route asks for now.
  const open = useEffectEvent(() => {
    takenParams.current = params;
    dispatch(noteOccasion(params));
    retry.current = () => {
      // Ends the load before it, so two loads of this entry don't run side by side.
      stopLoading.current?.();
      stopLoading.current = dispatch(loadBooking(params, () => setIsLoaded(true)));
    };
    retry.current();
  });

  // What `beginVisit` returns becomes the cleanup of the mounting effect. Without a booking there
  // is no visit, and only the sub-accounts are loaded.
  const enter = useEffectEvent(() => {
    dispatch(getSubAccounts());
    if (!hasBooking) return;
    return beginVisit({
      open,
      close: () => {
        // The load is stopped before the booking is closed, so a late reply can't fill the state
        // that was just cleared.
        stopLoading.current?.();
        setIsLoaded(false);
        dispatch(closeBooking(params));
      },
    });
  });
  useEffect(() => enter(), []);

  // A notification, or a submitted edit, leads to the booking that is open already.
  const comeAgain = useEffectEvent(() => {
    // On mounting, the params are the ones already taken, so the first run does nothing.
    if (takenParams.current === params) return;
    if (hasBooking) open();
    // Before the booking is loaded there is no navigator to move; it will start on `stack` when it
    // mounts.
    if (isLoaded && isTrackingScreen(stack)) openInnerScreen(stack);
  });
  useEffect(() => comeAgain(), [params]);

  // Customer service is the one screen that is shown without a booking.
  const isShown = hasBooking ? isLoaded : stack === ROOT_STACK.CUSTOMER_SERVICE_SCREEN;
  return (
    <View style={styles.screen}>
      {isShown ? (
        <>
          <LayerFullScreen>
            <Navigation
              screen={stack}
              isLiveMapLoading={isLiveMapLoading}
              defaultMessageForCs={customerService?.defaultMessage}
            />
          </LayerFullScreen>
          <Firebase />
          <ContactPopup />
        </>
      ) : (
        // Without a booking nothing will come, and the way back must be there.
        <Placeholder loading screen={hasBooking ? stack : undefined} />
      )}
      <LiveMapNetworkErrorModal retryFnRef={retry} />
    </View>
  );
};

/** A booking that exists: loads it, shows its screens, and forgets it when they are left. */
export const BookingTracking = ({ route }: { route: { params?: TrackingRouteParams } }) => {
  const params = route.params ?? NO_PARAMS;
  useBackPastStepThree();
  // Another booking id changes the key, so React unmounts the old visit, which closes it, and
  // starts a new one. New params with the same id reach the mounted entry through `comeAgain`.
  return <OneBooking key={String(params.booking?.bookingId)} params={params} />;
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
