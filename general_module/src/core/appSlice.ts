/*
 * Keeps the state of what is drawn over the module's screens: one popup, an error, a loading layer
 * and a contact popup, along with a booking whose reimbursement is to be opened. Screens change it
 * through the slice's own actions, while shared actions and those with fixed types change it
 * through the extra reducers. Components read it with the selectors at the end, and a logout puts
 * everything back to the beginning.
 */
import type { ContactBooking } from '@common/booking/contactRules';
import { customerCancelFtlBooking, logoutAction } from '@common/state/actions';
import { layerReducers, NO_LAYER, shownLayer } from '@common/state/layerSlot';
import type { Id, RootState } from '@common/state/types';
import { convertJSON } from '@common/utils/convertJSON';
import { createAction, createSlice, type Draft, type PayloadAction } from '@reduxjs/toolkit';
import { LAYER_NAME, type LayerRequest, type OpenLayerRequest } from './layers';
import type { ChangeConfirmedData } from './types';

/**
 * The type is a fixed text outside the slice's own names, so whoever sends it by text depends on
 * its spelling.
 */
export const forceOpenReimbursementAction = createAction<
  { bookingID?: Id | null } | null | undefined
>('NATIVE/GO_TO_REIMBURSEMENT_FROM_MY_BOOKINGS');

/** The host sends it by its type, with a record or JSON text. */
export const customerChangeMinorFtlBooking = createAction<ChangeConfirmedData | string>(
  'GENERAL/MY_BOOKINGS/CUSTOMER_CHANGE_MINOR_FTL_BOOKING',
);

/**
 * The parts are independent of each other: an error can be visible while a popup is open or
 * something loads.
 */
export type GeneralAppState = {
  /** The module's one popup: a new one takes its place. */
  layerFullScreen: LayerRequest;
  error: { visible: boolean; message: string };
  loading: boolean;
  /** The booking whose reimbursement review My bookings has to open. */
  forceOpenReimbursement: { bookingID: Id | null };
  contactPopup: { visible: boolean; booking?: ContactBooking };
};

/**
 * Also what a logout returns to, so a new field needs its resting value here.
 */
const initialState: GeneralAppState = {
  layerFullScreen: NO_LAYER,
  error: { visible: false, message: '' },
  loading: false,
  forceOpenReimbursement: { bookingID: null },
  contactPopup: { visible: false },
};

/** What lies over the module's screens. */
export const appSlice = createSlice({
  name: 'general/app',
  initialState,
  reducers: {
    ...layerReducers<OpenLayerRequest>(),
    // There is no queue: a second error replaces the message of the first.
    showError: (state, { payload }: PayloadAction<string>) => {
      state.error = { visible: true, message: payload };
    },
    hideError: (state) => {
      state.error = initialState.error;
    },
    // A switch and not a counter: when two tasks overlap, the first to finish hides the loading
    // layer for both.
    setAppLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.loading = payload;
    },
    // The cast is for the types only and copies nothing.
    openContactPopup: (state, { payload }: PayloadAction<{ booking: ContactBooking }>) => {
      state.contactPopup = { visible: true, booking: payload.booking as Draft<ContactBooking> };
    },
    // Drops the booking as well, so no old one is left for the next opening.
    closeContactPopup: (state) => {
      state.contactPopup = { visible: false };
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(customerCancelFtlBooking, (state) => {
        // Takes the popup's slot, so a popup that is open at the time of the cancellation gives
        // way to the toast.
        state.layerFullScreen = shownLayer({ name: LAYER_NAME.TOAST_YOU_CANCELED });
      })
      .addCase(customerChangeMinorFtlBooking, (state, { payload }) => {
        // The payload may be JSON text, so '{"bookingId":7}' has to become a record before the
        // popup gets it.
        const childProps = { data: convertJSON(payload) };
        state.layerFullScreen = shownLayer({ name: LAYER_NAME.CHANGE_CONFIRMED, childProps });
      })
      .addCase(forceOpenReimbursementAction, (state, { payload }) => {
        // Stays set until the action comes again or the user logs out. Sending it without an id
        // clears it.
        state.forceOpenReimbursement.bookingID = payload?.bookingID ?? null;
      })
      .addCase(logoutAction, () => initialState),
});

/**
 * The selectors return the stored objects themselves, so a component draws again only when its own
 * part has changed. They rely on the slice being mounted at `general.app`.
 */
export const selectLayer = ({ general }: RootState) => general.app.layerFullScreen;
export const selectError = ({ general }: RootState) => general.app.error;
export const selectIsAppLoading = ({ general }: RootState) => general.app.loading;
export const selectContactPopup = ({ general }: RootState) => general.app.contactPopup;
export const selectForcedReimbursementId = ({ general }: RootState) =>
  general.app.forceOpenReimbursement.bookingID;

export const {
  openLayer,
  closeLayer,
  resetLayer,
  showError,
  hideError,
  setAppLoading,
  openContactPopup,
  closeContactPopup,
} = appSlice.actions;
