import { closeNetWorkingPopup, openNetWorkingPopup } from '@common/state/actions';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LAYER_NAME } from './layerNames';

export const BOOKING_MODE = {
  CREATE: 'create',
  NORMAL_EDIT: 'normal_edit',
  DUPLICATE: 'duplicate',
  CANCEL_TO_EDIT: 'cancel_to_edit',
} as const;
export type BookingMode = (typeof BOOKING_MODE)[keyof typeof BOOKING_MODE];

/** The module's one popup: opening replaces what is shown. */
export type LayerRequest = {
  name: LAYER_NAME | '';
  childProps?: Record<string, unknown>;
  modalProps?: { visible?: boolean; turnOnAnimated?: boolean; [option: string]: unknown };
};

export const forceOpenReimbursementAction = createAction<{ value: boolean }>(
  'NATIVE/GO_TO_REIMBURSEMENT_FROM_BOOKING_DETAIL',
);

const nothing = () => {};

export type VehicleAppState = {
  layerFullScreen: LayerRequest;
  bookingMode: BookingMode;
  networkErrorModalProps: { isVisible: boolean; fn: () => void };
  forceOpenReimbursement: boolean;
  isCreateFTLDeepLinkFlow: boolean;
};

const initialState: VehicleAppState = {
  layerFullScreen: { name: '', modalProps: { visible: false } },
  bookingMode: 'create',
  networkErrorModalProps: { isVisible: false, fn: nothing },
  forceOpenReimbursement: false,
  isCreateFTLDeepLinkFlow: false,
};

export const appSlice = createSlice({
  name: 'vehicle/app',
  initialState,
  reducers: {
    openLayer: (state, { payload }: PayloadAction<LayerRequest>) => {
      state.layerFullScreen = { ...payload, modalProps: { ...payload.modalProps, visible: true } };
    },
    setBookingMode: (state, { payload }: PayloadAction<BookingMode>) => {
      state.bookingMode = payload;
    },
    setIsCreateFTLDeepLinkFlow: (state, { payload }: PayloadAction<boolean>) => {
      state.isCreateFTLDeepLinkFlow = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(forceOpenReimbursementAction, (state, { payload }) => {
        state.forceOpenReimbursement = payload.value;
      })
      .addCase(openNetWorkingPopup, (state, { payload }) => {
        state.networkErrorModalProps = { isVisible: true, fn: payload.todo };
      })
      .addCase(closeNetWorkingPopup, (state) => {
        state.networkErrorModalProps = { isVisible: false, fn: nothing };
      }),
});

export const { openLayer, setBookingMode, setIsCreateFTLDeepLinkFlow } = appSlice.actions;
