import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import type { HeldRequest, LayerModalProps, LayerName, PopupProps } from '@common/state/layerSlot';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Beneath } from '@common/ui/Beneath';
import { BottomSheet } from '@common/ui/BottomSheet';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import type { UnknownAction } from '@reduxjs/toolkit';
import { type ComponentType, type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

/** Each popup's view, which is loaded when it is first shown. */
export type LayerViews<Table> = {
  [Name in keyof Table]: () => ComponentType<PopupProps<Table[Name]>>;
};

/** A module's slot and popups. A constant: the hosts of one module know each other by it. */
export type Layers<Name extends LayerName> = {
  select: (state: RootState) => HeldRequest<Name>;
  closeLayer: () => UnknownAction;
  resetLayer: () => UnknownAction;
  /** The module checks its table with `LayerViews`. */
  views: { [Drawn in Name]?: () => unknown };
  /** Options of the sheet, where a request doesn't give its own. */
  sheet?: LayerModalProps;
  /** The sheet outlasts its popups: after one that closed without a slide, the next is in at once. */
  keepsSheet?: boolean;
  /** A request's `modalProps.onClose` runs in the place of the reset. */
  requestMayClose?: boolean;
  /** For what doesn't stand in the sheet. Without an answer, the sheet is drawn. */
  drawWithoutSheet?: (
    request: HeldRequest<Name>,
    host: { reset: () => void; isCovered: boolean },
  ) => ReactElement | undefined;
};

type Inputs = { onClose: () => void } & Record<string, unknown>;

/** The inputs were checked when the popup was opened. */
const Layer = ({ load, inputs }: { load?: () => unknown; inputs: Inputs }) => {
  // The sheet then shows its backdrop alone.
  if (!load) return <View />;
  const Popup = load() as ComponentType<Inputs>;
  return <Popup {...inputs} />;
};

type OpenLayerProps<Name extends LayerName> = {
  layers: Layers<Name>;
  request: HeldRequest<Name>;
  isCovered: boolean;
};

const OpenLayer = <Name extends LayerName>({
  layers,
  request,
  isCovered,
}: OpenLayerProps<Name>) => {
  const dispatch = useAppDispatch();
  const [sheetNumber, setSheetNumber] = useState(0);
  const { name, childProps, modalProps } = request;
  const { visible = false } = modalProps;
  const currentRequest = () => layers.select(getStore().getState());
  const reset = () => void dispatch(layers.resetLayer());
  // A dialog may ask once more when its work is done, and must not close the one that followed it.
  const close = () => {
    if (currentRequest() === request) dispatch(layers.closeLayer());
  };

  if (name === '' && !layers.keepsSheet) return null;
  const withoutSheet = layers.drawWithoutSheet?.(request, { reset, isCovered });
  if (withoutSheet) return withoutSheet;

  /** The sheet that held this request is down. By now the slot may hold a newer one, which stays. */
  const hasClosed = () => {
    const current = currentRequest();
    if (current === request) return ((layers.requestMayClose && modalProps.onClose) || reset)();
    // The customer had put the older popup away by hand, and the sheet went down with the newer
    // one in it: that one gets a new sheet.
    if (visible && current.modalProps.visible) setSheetNumber((number) => number + 1);
  };

  return (
    <BottomSheet
      key={sheetNumber}
      {...layers.sheet}
      {...modalProps}
      visible={visible}
      isCovered={isCovered}
      onClose={hasClosed}
    >
      {name !== '' && (
        <Layer load={layers.views[name]} inputs={{ onClose: close, ...childProps }} />
      )}
    </BottomSheet>
  );
};

/** For each module: tells the host that was shown last that another one is shown now. */
const giveWay = new WeakMap<object, () => void>();

/**
 * Whether a host draws the request. Under another screen it keeps the popup that it was showing,
 * with what was entered there; a new popup waits until the screen is seen again.
 */
const useIsDrawn = (layers: object, request: HeldRequest, isShown: boolean) => {
  const [seen, setSeen] = useState<HeldRequest>();
  if (isShown && seen !== request) setSeen(request);
  useEffect(() => {
    if (!isShown) return;
    giveWay.get(layers)?.();
    giveWay.set(layers, () => setSeen(undefined));
  }, [layers, isShown]);
  return isShown || (seen?.name === request.name && seen.childProps === request.childProps);
};

type LayerHostProps<Name extends LayerName> = {
  layers: Layers<Name>;
  /** The module's screens. */
  children?: ReactNode;
};

/**
 * Draws a module's one popup, whoever asked for it. A module may have several hosts open, and only
 * the one that was shown last draws.
 */
export const LayerHost = <Name extends LayerName>({ layers, children }: LayerHostProps<Name>) => {
  const dispatch = useAppDispatch();
  const request = useAppSelector(layers.select);
  const isShown = useIsScreenShown();
  const isDrawn = useIsDrawn(layers, request, isShown);
  const reset = () => dispatch(layers.resetLayer());
  const isOpen = isDrawn && request.name !== '' && Boolean(request.modalProps.visible);
  // A toast covers nothing, and a window of its own hides what lies beneath by itself.
  const hasSheet = isOpen && !layers.drawWithoutSheet?.(request, { reset, isCovered: !isShown });
  return (
    <>
      {children && <Beneath isCovered={hasSheet}>{children}</Beneath>}
      <PopupBoundary request={request} close={reset}>
        {isDrawn && <OpenLayer layers={layers} request={request} isCovered={!isShown} />}
      </PopupBoundary>
    </>
  );
};
