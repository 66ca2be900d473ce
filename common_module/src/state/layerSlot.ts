// Each module has one slot in its state for its one popup: a new request takes the old one's place.
import type { BottomSheetProps } from '@common/ui/BottomSheet';
import type { PayloadAction } from '@reduxjs/toolkit';

export type LayerName = string | number;

/** Options of the sheet around a popup. `visible` is the slot's own. */
export type LayerModalProps = Omit<BottomSheetProps, 'children'>;

/** The inputs of a popup that takes none. */
export type None = { [input: string]: never };

type Closing = { onClose?: () => void };
type ChildProps<Inputs> = Inputs extends None
  ? { childProps?: Closing }
  : Record<never, never> extends Inputs
    ? { childProps?: Inputs & Closing }
    : { childProps: Inputs & Closing };

/** From a table of inputs by name: a popup with its own inputs. Another popup's don't fit. */
export type OpenRequestOf<Table> = {
  [Name in keyof Table]: { name: Name; modalProps?: LayerModalProps } & ChildProps<Table[Name]>;
}[keyof Table];

/** What a popup's view receives: its inputs, and an `onClose` that they may replace. */
export type PopupProps<Inputs> = (Inputs extends None ? unknown : Inputs) & { onClose: () => void };

/** A request as the slot holds it. The empty name means none; 0 is a popup. */
export type HeldRequest<Name extends LayerName = LayerName> = {
  name: Name | '';
  childProps?: Record<string, unknown>;
  modalProps: LayerModalProps;
};

export const NO_LAYER: HeldRequest<never> = {
  name: '',
  childProps: undefined,
  modalProps: { visible: false },
};

type Request<Name = LayerName> = {
  name: Name;
  childProps?: Record<string, unknown>;
  modalProps?: LayerModalProps;
};

export const shownLayer = <Name extends LayerName>(request: Request<Name>): HeldRequest<Name> => ({
  name: request.name,
  childProps: request.childProps,
  modalProps: { ...request.modalProps, visible: true },
});

type Slot = { layerFullScreen: HeldRequest };

/** To be spread into the reducers of the slice that holds `layerFullScreen`. */
export const layerReducers = <Open extends Request>() => ({
  openLayer: (state: Slot, { payload }: PayloadAction<Open>) => {
    state.layerFullScreen = shownLayer(payload);
  },
  /** The popup slides out: it keeps its name and inputs until `resetLayer`. */
  closeLayer: (state: Slot) => {
    state.layerFullScreen.modalProps.visible = false;
  },
  resetLayer: (state: Slot) => {
    state.layerFullScreen = NO_LAYER;
  },
});
