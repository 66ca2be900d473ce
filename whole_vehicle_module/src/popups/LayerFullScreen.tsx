import { IsRootCovered } from '@common/navigation/rootViews';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { BottomSheet } from '@common/ui/BottomSheet';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { NavigationContext } from '@react-navigation/native';
import { closeLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerRequest } from '@vehicle/core/layers';
import { useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { CustomToast } from './CustomToast';
import { Layer } from './Layer';
import { NoteModal, type NoteModalProps } from './NoteModal';

const currentRequest = () => getStore().getState().vehicle.app.layerFullScreen;

const OpenLayer = ({ request, isCovered }: { request: LayerRequest; isCovered: boolean }) => {
  const dispatch = useAppDispatch();
  const [sheetNumber, setSheetNumber] = useState(0);
  const { name, childProps, modalProps } = request;
  const { visible = false } = modalProps;
  const reset = () => void dispatch(resetLayer());
  // A dialog may ask once more when its work is done, and must not close the one that followed it.
  const close = () => {
    if (currentRequest() === request) dispatch(closeLayer());
  };

  if (name === '') return null;
  // It has a window of its own, and may ask something more after it was told to close.
  if (name === LAYER_NAME.LOCATION_NOTE) {
    const inputs = { onClose: reset, ...childProps } as NoteModalProps;
    return <NoteModal {...inputs} isCovered={isCovered} />;
  }
  if (name === LAYER_NAME.CUSTOM_TOAST && visible) {
    const content = String(childProps?.content ?? '');
    return <CustomToast key={content} content={content} closeModal={reset} />;
  }

  /** The sheet that held this request is down. By now the slot may hold a newer one, which stays. */
  const hasClosed = () => {
    const current = currentRequest();
    if (current === request) return (modalProps.onClose ?? reset)();
    // The customer had put the older popup away by hand, and the sheet went down with the newer
    // one in it: that one gets a new sheet.
    if (visible && current.modalProps.visible) setSheetNumber((number) => number + 1);
  };

  return (
    <BottomSheet
      key={sheetNumber}
      backDropColor="rgba(0, 0, 0, 0.8)"
      {...modalProps}
      visible={visible}
      isCovered={isCovered}
      onClose={hasClosed}
    >
      <Layer name={name} inputs={{ onClose: close, ...childProps }} />
    </BottomSheet>
  );
};

/** Whether the screen that holds the host is the one that the customer sees. */
const useIsScreenShown = () => {
  const screen = useContext(NavigationContext);
  const isRootCovered = useContext(IsRootCovered);
  return useSyncExternalStore(
    (onChange) => {
      const endings = [
        screen?.addListener('focus', onChange),
        screen?.addListener('blur', onChange),
      ];
      return () => {
        for (const end of endings) end?.();
      };
    },
    () => !isRootCovered && (screen?.isFocused() ?? true),
  );
};

/** Tells the host that was shown last that another one is shown now. */
let giveWay: (() => void) | undefined;

/**
 * Whether a host draws the request. Under another screen it keeps the popup that it was showing,
 * with what was entered there; a new popup waits until the screen is seen again.
 */
const useIsDrawn = (request: LayerRequest, isShown: boolean) => {
  const [seen, setSeen] = useState<LayerRequest>();
  if (isShown && seen !== request) setSeen(request);
  useEffect(() => {
    if (!isShown) return;
    giveWay?.();
    giveWay = () => setSeen(undefined);
  }, [isShown]);
  return isShown || (seen?.name === request.name && seen.childProps === request.childProps);
};

/**
 * Draws the module's one popup, whoever asked for it. Booking creation and booking tracking have
 * one host each; both may be open, and only the one that was shown last draws.
 */
export const LayerFullScreen = () => {
  const dispatch = useAppDispatch();
  const request = useAppSelector(({ vehicle }) => vehicle.app.layerFullScreen);
  const isShown = useIsScreenShown();
  const isDrawn = useIsDrawn(request, isShown);
  useEffect(() => () => console.log('deinit Modaole'), []);
  return (
    <PopupBoundary request={request} close={() => dispatch(resetLayer())}>
      {isDrawn && <OpenLayer request={request} isCovered={!isShown} />}
    </PopupBoundary>
  );
};
