import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import type { HeldRequest, LayerModalProps, LayerName, PopupProps } from '@common/state/layerSlot';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Beneath } from '@common/ui/Beneath';
import { BottomSheet } from '@common/ui/BottomSheet';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import { useLinger } from '@common/utils/useLinger';
import type { UnknownAction } from '@reduxjs/toolkit';
import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Each popup's view, which is loaded when it is first shown. */
export type LayerViews<Table> = {
  [Name in keyof Table]: () => ComponentType<PopupProps<Table[Name]>>;
};

/** A module's slot and popups. */
export type Layers<Name extends LayerName> = {
  select: (state: RootState) => HeldRequest<Name>;
  closeLayer: () => UnknownAction;
  resetLayer: () => UnknownAction;
  /** The module checks its table with `LayerViews`. */
  views: { [Drawn in Name]?: () => unknown };
  /** Options of the sheet, where a request doesn't give its own. */
  sheet?: LayerModalProps;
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

type LayerHostProps<Name extends LayerName> = {
  layers: Layers<Name>;
  /** The module's screens. */
  children?: ReactNode;
};

/** Draws a module's one popup, whoever asked for it. */
export const LayerHost = <Name extends LayerName>({ layers, children }: LayerHostProps<Name>) => {
  const dispatch = useAppDispatch();
  const request = useAppSelector(layers.select);
  const { name, childProps, modalProps } = request;
  const { visible = false } = modalProps;
  const [sheetNumber, setSheetNumber] = useState(0);
  const [putAway, setPutAway] = useState<HeldRequest>();

  // A module may have several hosts open. Under another screen, a host keeps the popup that it was
  // showing, with what was entered there, and shows no other.
  const isCovered = !useIsScreenShown();
  const [shownName, setShownName] = useState<LayerName>('');
  if ((!isCovered || name === '') && shownName !== name) setShownName(name);
  const isDrawn = !isCovered || shownName === name;

  const isHeld = () => layers.select(getStore().getState()) === request;
  const reset = () => void dispatch(layers.resetLayer());
  // A dialog may ask once more when its work is done, and must not close the one that followed it.
  const close = () => {
    if (isHeld()) dispatch(layers.closeLayer());
  };
  /** The sheet is down. By now the slot may hold a newer popup, which stays. */
  const hasClosed = () => {
    // By hand, the sheet goes down before its popup is closed; a button closes that first.
    if (visible) setPutAway(request);
    if (isHeld()) (modalProps.onClose ?? reset)();
    // Put away by hand, the sheet went down with the newer one in it: that one gets a new sheet.
    else if (visible) setSheetNumber((number) => number + 1);
  };

  const withoutSheet = layers.drawWithoutSheet?.(request, { reset, isCovered });
  // A toast covers nothing, and a window of its own hides what lies beneath by itself.
  const hasSheet = isDrawn && name !== '' && visible && !withoutSheet;
  // The second tap on a button that has just gone must not press what lies beneath: it could book.
  const lastShown = useLinger(hasSheet ? request : undefined);
  const keepsTaps = lastShown && !hasSheet && lastShown !== putAway;
  return (
    <>
      {children && <Beneath isCovered={hasSheet}>{children}</Beneath>}
      {keepsTaps && <View collapsable={false} style={StyleSheet.absoluteFill} testID="kept_taps" />}
      <PopupBoundary request={request} close={reset}>
        {isDrawn &&
          (withoutSheet ?? (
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
          ))}
      </PopupBoundary>
    </>
  );
};
