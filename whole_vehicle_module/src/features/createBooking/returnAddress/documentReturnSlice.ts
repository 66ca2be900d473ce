import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import { updateContactFromMyLocationsToDocumentReturn } from '@common/state/actions';
import { withDialCode } from '@common/utils/phone';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddLocationData } from '@vehicle/core/firstStepTypes';
import type { DocumentReturnForm } from '../state/types';
import { getPlaceDetails } from './getPlaceDetails';

/** The address to which signed documents are brought back, while it is edited. */
type TempBookingTracking = {
  name?: string;
  /** With its dial code: "+62812". */
  phone?: string;
  address?: string;
  location?: Partial<MapPoint>;
  city?: string;
  state?: string;
  postalCode?: string;
  optionalNoteToDriver?: string;
  addressComponents?: AddressComponent[];
  /**
   * City, state and postal code are the customer's own. Without it the form takes them from the
   * address.
   */
  isCaching?: boolean;
};

type PhoneContact = { phoneNumber: string; dialCode: string; name: string };

export type DocumentReturnState = {
  tempBookingTracking?: TempBookingTracking;
  /** Picked from the phone's address book. */
  phoneContact?: PhoneContact;
  /** Of the address that is stored with the booking, as long as it isn't edited. */
  addressComponents?: AddressComponent[];
  /** The form marks what is missing at once. */
  forceValidate?: boolean;
  /** The look-up whose answer is awaited. */
  placeRequest?: string;
};

const initialState: DocumentReturnState = {};

/** The address to which signed documents are brought back, between its form and the picker. */
export const documentReturnSlice = createSlice({
  name: 'vehicle/documentReturn',
  initialState,
  reducers: {
    clearDocumentReturn: () => initialState,
    /** Another address: what was typed for the earlier one goes. */
    setAddressFromPickLocation: (state, { payload }: PayloadAction<AddLocationData>) => {
      const { address, location, addressComponents } = payload;
      const { latitude, longitude } = location;
      state.tempBookingTracking = {
        name: '',
        phone: '',
        address,
        location: { latitude, longitude },
        addressComponents,
      };
      delete state.addressComponents;
    },
    setPhoneContact: (state, { payload }: PayloadAction<Partial<PhoneContact>>) => {
      const { phoneNumber = '', dialCode = '', name = '' } = payload;
      state.phoneContact = { phoneNumber, dialCode, name };
    },
    storeTempBookingTracking: (state, { payload }: PayloadAction<DocumentReturnForm>) => {
      const { name = '', phone, latitude, longitude, ...typed } = payload;
      const { tempBookingTracking: earlier, addressComponents } = state;
      state.tempBookingTracking = {
        ...earlier,
        ...typed,
        name,
        phone: withDialCode(phone?.phone, phone?.dialCode),
        location: { latitude, longitude },
        addressComponents:
          addressComponents ?? earlier?.addressComponents ?? typed.addressComponents ?? [],
        isCaching: true,
      };
      delete state.addressComponents;
    },
    setForceValidate: (state, { payload }: PayloadAction<boolean>) => {
      state.forceValidate = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(updateContactFromMyLocationsToDocumentReturn, (state, { payload }) => {
        state.tempBookingTracking = payload;
        delete state.phoneContact;
        delete state.addressComponents;
      })
      .addCase(getPlaceDetails.pending, (state, { meta }) => {
        state.placeRequest = meta.requestId;
      })
      .addCase(getPlaceDetails.fulfilled, (state, { payload, meta }) => {
        if (state.placeRequest !== meta.requestId) return;
        delete state.placeRequest;
        const components = state.tempBookingTracking ? undefined : payload?.addressComponents;
        if (components) state.addressComponents = components;
        else delete state.addressComponents;
      }),
});

export const documentReturnReducer = documentReturnSlice.reducer;
export const DocumentReturnActions = documentReturnSlice.actions;
export const {
  clearDocumentReturn,
  setAddressFromPickLocation,
  setPhoneContact,
  storeTempBookingTracking,
  setForceValidate,
} = DocumentReturnActions;
