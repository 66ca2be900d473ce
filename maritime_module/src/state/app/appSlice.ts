import { logoutAction, onReceivePickup } from '@common/state/actions';
import { layerReducers, NO_LAYER } from '@common/state/layerSlot';
import { LAYER_NAME, type LayerRequest, type OpenLayerRequest } from '@maritime/core/layers';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** `endPointY` is where the keyboard's top edge is on the screen. */
type KeyboardAttr = { height: number; endPointY: number };

export type MaritimeAppState = {
  /** The only field that survives a restart. */
  country_code: string;
  language: string;
  isInitialize: boolean;
  /** Step one shows its map in place of the plain background. */
  showMapStepOne: boolean;
  keyboardAttr: KeyboardAttr;
  /** The module's one popup: a new one takes its place. */
  layerFullScreen: LayerRequest;
  /** The root route that opened the module. Empty when the host did. */
  navigationConfig: { navigationFromScreen?: string; navigationFromModule: string };
};

const initialState: MaritimeAppState = {
  country_code: '',
  language: '',
  isInitialize: false,
  showMapStepOne: false,
  keyboardAttr: { height: 0, endPointY: 0 },
  layerFullScreen: NO_LAYER,
  navigationConfig: { navigationFromScreen: '', navigationFromModule: '' },
};

/** What belongs to one opening of the module, and not to a booking. */
export const appSlice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setAppData: (state, { payload }: PayloadAction<Partial<MaritimeAppState>>) => {
      Object.assign(state, payload);
    },
    setShowMapStepOne: (state, { payload }: PayloadAction<boolean>) => {
      state.showMapStepOne = payload;
    },
    ...layerReducers<OpenLayerRequest>(),
    setKeyboardAttr: (state, { payload }: PayloadAction<KeyboardAttr>) => {
      state.keyboardAttr = { ...payload };
    },
  },
  extraReducers: (builder) =>
    builder
      // A popup's inputs may be a customer's booking.
      .addCase(logoutAction, (state) => {
        state.layerFullScreen = NO_LAYER;
      })
      // A port says nothing of being inside, and counts as served.
      .addCase(onReceivePickup, (state, { payload }) => {
        state.layerFullScreen =
          payload.isInside === false
            ? {
                name: LAYER_NAME.OUTSIDE_OF_SERVICE,
                childProps: {},
                modalProps: { allowCollapse: false, visible: true },
              }
            : NO_LAYER;
      }),
});

export const { setAppData, setShowMapStepOne, openLayer, closeLayer, resetLayer, setKeyboardAttr } =
  appSlice.actions;
