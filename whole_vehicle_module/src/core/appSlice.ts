import {
  closeNetWorkingPopup,
  openNetWorkingPopup,
  setNotificationForFeesReceived,
} from '@common/state/actions';
import { layerReducers, NO_LAYER } from '@common/state/layerSlot';
import type { AppThunk, Id, RootState } from '@common/state/types';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { BOOKING_MODE, type BookingMode } from './enums';
import type { LAYER_NAME } from './layerNames';
import type { LayerRequest, OpenLayerRequest } from './layers';
import type { OsaModalRequest } from './types';

/** The push notification that opened the booking, or that changed it since. */
type NotificationEvent = {
  event?: string;
  booking_id?: Id;
  object_id?: Id;
  [field: string]: unknown;
};
/** The host's word on an edit: "needPayMore" when more has to be paid. */
type EditFlowUpdate = { action?: string; [field: string]: unknown };

// The host sends these by their types.
export const forceUpdateBooking = createAction<EditFlowUpdate>('VEHICLE/FORCE_UPDATE_BOOKING');
export const driverFeeReceived = createAction<{ booking_id?: Id } | undefined>(
  'BOOKING/REIMBURSEMENT_DRIVER_FEE_RECEIVED',
);

export const forceOpenReimbursementAction = createAction<{ value?: boolean } | null | undefined>(
  'NATIVE/GO_TO_REIMBURSEMENT_FROM_BOOKING_DETAIL',
);

export type VehicleAppState = {
  /** The module's one popup: a new one takes its place. */
  layerFullScreen: LayerRequest;
  /** How the creation flow is being used. */
  bookingMode: BookingMode;
  /** The live map has lost the network. */
  isShowNetworkErrorModal: boolean;
  /** Booking creation, or any module that asks, has lost the network; `fn` tries again. */
  networkErrorModalProps: { isVisible: boolean; fn: () => void };
  osaModal: OsaModalRequest;
  contactPopup: { visible: boolean; showFleetAndDriver: boolean };
  deeplinkEvent: { event: string };
  /** While there is one, back leads to the front page or the first step. */
  navigationEvent?: NotificationEvent;
  /** The root route that opened booking detail. */
  wentFrom: string;
  /** Goes out with price and creation requests of private customers. */
  visitorId?: string;
  /** An edit of the open booking has been paid, and the customer is yet to be told. */
  forceChangeConfirmPopUp: boolean;
  forceOpenReimbursement: boolean;
  scrollToTopStep3: boolean;
  scrollToTopDetail: boolean;
  /** A link has brought the locations: no default pickup is looked for. */
  isCreateFTLDeepLinkFlow: boolean;
  isLocationPermissionCustomPopupVisible: boolean;
  navigationEditFlowIOS?: EditFlowUpdate;
};

const nothing = () => {};
const NO_NETWORK_ERROR = { isVisible: false, fn: nothing };

const initialState: VehicleAppState = {
  layerFullScreen: NO_LAYER,
  bookingMode: BOOKING_MODE.CREATE,
  isShowNetworkErrorModal: false,
  networkErrorModalProps: NO_NETWORK_ERROR,
  osaModal: { isVisible: false },
  contactPopup: { visible: false, showFleetAndDriver: false },
  deeplinkEvent: { event: '' },
  navigationEvent: undefined,
  wentFrom: '',
  visitorId: undefined,
  forceChangeConfirmPopUp: false,
  forceOpenReimbursement: false,
  scrollToTopStep3: false,
  scrollToTopDetail: false,
  isCreateFTLDeepLinkFlow: false,
  isLocationPermissionCustomPopupVisible: false,
  navigationEditFlowIOS: undefined,
};

/** What the module's screens share that is not a booking. */
export const appSlice = createSlice({
  name: 'vehicle/app',
  initialState,
  reducers: {
    ...layerReducers<OpenLayerRequest>(),
    setBookingMode: (state, { payload }: PayloadAction<BookingMode>) => {
      state.bookingMode = payload;
    },
    setIsCreateFTLDeepLinkFlow: (state, { payload }: PayloadAction<boolean>) => {
      state.isCreateFTLDeepLinkFlow = payload;
    },
    /** Forgets why booking detail was opened, and what was still to be said there. */
    clearAppData: (state) => {
      state.forceChangeConfirmPopUp = false;
      state.navigationEditFlowIOS = undefined;
      state.navigationEvent = undefined;
      state.deeplinkEvent = { event: '' };
      state.forceOpenReimbursement = false;
    },
    showNetWorkerErrorModal: (state) => {
      state.isShowNetworkErrorModal = true;
    },
    closeNetWorkerErrorModal: (state) => {
      state.isShowNetworkErrorModal = false;
    },
    showCreationNetWorkerErrorModal: (state, { payload }: PayloadAction<() => void>) => {
      state.networkErrorModalProps = { isVisible: true, fn: payload };
    },
    closeCreationNetWorkerErrorModal: (state) => {
      state.networkErrorModalProps = NO_NETWORK_ERROR;
    },
    setNotificationEvent: (state, { payload }: PayloadAction<NotificationEvent | undefined>) => {
      state.navigationEvent = payload;
    },
    setDeeplinkEvent: (state, { payload }: PayloadAction<string>) => {
      state.deeplinkEvent.event = payload;
    },
    setForceChangeConfirmPopUp: (state, { payload }: PayloadAction<boolean>) => {
      state.forceChangeConfirmPopUp = payload;
    },
    setWentFrom: (state, { payload }: PayloadAction<string>) => {
      state.wentFrom = payload;
    },
    /** Hiding keeps the rest, so that the sheet doesn't change while it slides out. */
    setOSAModalShow: (state, { payload }: PayloadAction<OsaModalRequest>) => {
      if (payload.isVisible) state.osaModal = payload;
      else state.osaModal.isVisible = false;
    },
    setScrollToTopStep3: (state, { payload }: PayloadAction<boolean>) => {
      state.scrollToTopStep3 = payload;
    },
    setScrollToTopDetail: (state, { payload }: PayloadAction<boolean>) => {
      state.scrollToTopDetail = payload;
    },
    setVisitorId: (state, { payload }: PayloadAction<string>) => {
      state.visitorId = payload;
    },
    clearVisitorId: (state) => {
      state.visitorId = undefined;
    },
    openContactPopup: (state, { payload }: PayloadAction<{ showFleetAndDriver?: boolean }>) => {
      state.contactPopup = {
        visible: true,
        showFleetAndDriver: Boolean(payload.showFleetAndDriver),
      };
    },
    closeContactPopup: (state) => {
      state.contactPopup = { visible: false, showFleetAndDriver: false };
    },
    setVisibleLocationCustomPopup: (state, { payload }: PayloadAction<boolean>) => {
      state.isLocationPermissionCustomPopupVisible = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(setNotificationForFeesReceived, (state, { payload }) => {
        state.navigationEvent = payload;
      })
      .addCase(driverFeeReceived, (state, { payload }) => {
        state.navigationEvent = { booking_id: payload?.booking_id, event: 'fees_received' };
      })
      .addCase(forceUpdateBooking, (state, { payload }) => {
        state.navigationEditFlowIOS = payload;
      })
      .addCase(forceOpenReimbursementAction, (state, { payload }) => {
        state.forceOpenReimbursement = payload?.value ?? false;
      })
      .addCase(openNetWorkingPopup, (state, { payload }) => {
        state.networkErrorModalProps = { isVisible: true, fn: payload.todo };
      })
      .addCase(closeNetWorkingPopup, (state) => {
        state.networkErrorModalProps = NO_NETWORK_ERROR;
      }),
});

/** A booking that exists is changed, rather than a new one made. */
export const selectIsEditing = ({ vehicle }: Pick<RootState, 'vehicle'>) =>
  vehicle.app.bookingMode === BOOKING_MODE.NORMAL_EDIT;

/** The booking that the notification is about. */
export const selectNotificationBookingId = ({ vehicle: { app } }: Pick<RootState, 'vehicle'>) =>
  app.navigationEvent?.booking_id || app.navigationEvent?.object_id || '';

export const {
  openLayer,
  closeLayer,
  resetLayer,
  setBookingMode,
  setIsCreateFTLDeepLinkFlow,
  clearAppData,
  showNetWorkerErrorModal,
  closeNetWorkerErrorModal,
  showCreationNetWorkerErrorModal,
  closeCreationNetWorkerErrorModal,
  setNotificationEvent,
  setDeeplinkEvent,
  setForceChangeConfirmPopUp,
  setWentFrom,
  setOSAModalShow,
  setScrollToTopStep3,
  setScrollToTopDetail,
  setVisitorId,
  clearVisitorId,
  openContactPopup,
  closeContactPopup,
  setVisibleLocationCustomPopup,
} = appSlice.actions;

/** Closes that popup, unless another has taken its place. */
export const closeLayerNamed =
  (name: LAYER_NAME): AppThunk =>
  (dispatch, getState) => {
    if (getState().vehicle.app.layerFullScreen.name === name) dispatch(closeLayer());
  };
