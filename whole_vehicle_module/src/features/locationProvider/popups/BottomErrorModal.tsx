/*
 * Shows the error sheet while the store holds a visible request and the given root route is on
 * top. BottomErrorModal picks one of two forms: on the first step closing just hides the sheet, on
 * the address picker it can also return the place. Both end in Sheet, which joins the request with
 * the navigation state and draws the content.
 */
import { navigationRef, openRoutes, type RootRoute } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { AppModal } from '@common/ui/AppModal';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { useLinger } from '@common/utils/useLinger';
import { setOSAModalShow } from '@vehicle/core/appSlice';
import { useBackToClose } from '@vehicle/ui/useBackToClose';
import { type ComponentProps, useSyncExternalStore } from 'react';
import { useLocationProviderValues } from '../LocationContext';
import { useLocationProviderBack } from '../useLocationProviderBack';
import { BottomErrorContent } from './BottomErrorContent';

/**
 * Kept outside the component so that its identity is stable; otherwise each render would subscribe
 * anew. addListener returns the function that unsubscribes.
 */
const onNavigation = (listener: () => void) => navigationRef.addListener('state', listener);
const topRoute = () => openRoutes().at(-1);

/**
 * `request` is left out because Sheet reads it from the store itself.
 */
type SheetProps = Omit<ComponentProps<typeof BottomErrorContent>, 'request'> & {
  screen: RootRoute;
};

const Sheet = ({ screen, close, ...picker }: SheetProps) => {
  const request = useAppSelector(({ vehicle }) => vehicle.app.osaModal);
  const isOnTop = useSyncExternalStore(onNavigation, topRoute) === screen;
  const visible = request.isVisible && isOnTop;
  // The content follows this lingering value and not `visible`, so it doesn't vanish at the moment
  // of hiding.
  const drawn = useLinger(visible ? request : undefined);
  useBackToClose(visible, () => close());
  // An unrecognised address can't be dismissed by the backdrop. The arrow around `close` keeps a
  // press event from arriving as `isPlaceReturned`.
  return (
    <AppModal visible={visible} onBackdropPress={request.isDistanceErr ? undefined : () => close()}>
      {drawn && <BottomErrorContent request={drawn} close={close} {...picker} />}
    </AppModal>
  );
};

const useHide = () => {
  const dispatch = useAppDispatch();
  return () => dispatch(setOSAModalShow({ isVisible: false }));
};

const PickerSheet = ({ screen }: { screen: RootRoute }) => {
  const hide = useHide();
  const { onBack } = useLocationProviderBack();
  const { showMap, toggleShowMap } = useLocationProviderValues();
  const location = useAppSelector(({ vehicle }) => vehicle.app.osaModal.location);
  const close = (isPlaceReturned = false) => {
    // Hides before going back. `location` was read during render, so it is still at hand whatever
    // hiding does to the store.
    hide();
    if (isPlaceReturned && location) onBack(location);
  };
  return <Sheet screen={screen} close={close} showMap={showMap} toggleShowMap={toggleShowMap} />;
};

type BottomErrorModalProps = {
  /** On the address picker; off on the first step. */
  isLocationProvider?: boolean;
  /** The root route that it lies on: it shows while that is on top. */
  screen: RootRoute;
};

/** Says why a place can't be used as it is. */
export const BottomErrorModal = ({ isLocationProvider = true, screen }: BottomErrorModalProps) => {
  const hide = useHide();
  const request = useAppSelector(({ vehicle }) => vehicle.app.osaModal);
  // On the first step `hide` serves as `close` and ignores its argument, so a returned place has
  // no effect there.
  return (
    <PopupBoundary request={request} close={hide}>
      {isLocationProvider ? (
        <PickerSheet screen={screen} />
      ) : (
        <Sheet screen={screen} close={hide} />
      )}
    </PopupBoundary>
  );
};
