/*
 * Keeps the one booking that is open in the detail. Setters write what the app itself knows, while
 * answers from the service arrive as outcomes and are dropped by `whileOpen` if their booking is
 * no longer open. A saved bookmark is matched by booking id instead. Logging out and `clearData`
 * both bring back the initial booking.
 */
import { logoutAction } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as outcome from './actionTypes';
import { initialBooking } from './initialBooking';
import type { LclBookingDetail, LclPaymentMethod, ReceivedBooking } from './types';

/**
 * The service sends the payment method as JSON text. '{"method":"Invoice"}' becomes that object,
 * while broken text, or a bare value such as 5 or null, becomes { method: '' }, so readers always
 * get an object.
 */
const readPaymentMethod = (text?: string | null): LclPaymentMethod => {
  try {
    // Parsing '' throws, which sends a missing text down the same path as a broken one.
    const value: unknown = JSON.parse(text ?? '');
    return value && typeof value === 'object' ? value : { method: '' };
  } catch {
    return { method: '' };
  }
};

/**
 * Decides what a load replaces. A field that `initialBooking` doesn't list is neither copied from
 * an answer nor cleared by one, which is how `notificationEventName` outlives a load.
 */
const LOADED_FIELDS = Object.keys(initialBooking) as (keyof ReceivedBooking)[];

export const bookingDetailSlice = createSlice({
  name: 'bookingDetail',
  initialState: initialBooking,
  reducers: {
    setBookingId: (state, { payload }: PayloadAction<Id>) => {
      state.id = payload;
    },
    setBookingNumber: (state, { payload }: PayloadAction<Id>) => {
      // Spreading null or undefined gives an empty object, so this also works before the relation
      // has been loaded.
      state.providerRelation = { ...state.providerRelation, bookingNumber: payload };
    },
    setAcceptableEditBookingTime: (
      state,
      { payload }: PayloadAction<string | null | undefined>,
    ) => {
      state.allowToEditBookingTime = payload;
    },
    setNotificationEventName: (state, { payload }: PayloadAction<string>) => {
      state.notificationEventName = payload;
    },
    setIsExistedVirtualAccount: (state, { payload }: PayloadAction<boolean>) => {
      state.detail = { ...state.detail, isExistedVirtualAccount: payload };
    },
    clearData: () => initialBooking,
  },
  extraReducers: (builder) => {
    // Registers a reducer that runs only while the answered booking is open. The function half of
    // the first parameter's type is there to infer `Result` from the action creator; at run time
    // only `type` is read. `store` has to change the draft in place, because what it returns is
    // ignored.
    const whileOpen = <Result>(
      { type }: { type: string } & ((result: Result) => unknown),
      store: (booking: LclBookingDetail, result: Result) => void,
    ) =>
      builder.addCase<string, PayloadAction<Result, string, outcome.Answered>>(
        type,
        (state, { payload, meta }) => {
          if (meta.isOpen) store(state, payload);
        },
      );

    whileOpen(outcome.detailLoaded, (state, answer) => {
      // A field missing from the answer is set to undefined, so nothing of the previous load
      // lingers. The object after `fields` is assigned later and therefore wins, which keeps the
      // raw payment text out of the state.
      const fields = Object.fromEntries(LOADED_FIELDS.map((field) => [field, answer[field]]));
      Object.assign(state, fields, {
        // Without it the booking could not be asked for again.
        id: answer.id ?? state.id,
        paymentMethod: readPaymentMethod(answer.paymentMethod),
        // It is told when an edit begins. A reload in the middle must not lock the packages.
        allowToEditBookingTime: answer.allowToEditBookingTime ?? state.allowToEditBookingTime,
      });
    });
    whileOpen(outcome.noteUpdated, (state, { note, addressType }) => {
      // Only the first destination can get a note. If the address isn't there, the note is
      // dropped.
      const addresses = {
        Pickup: state.pickupAddress,
        Destination: state.destinationAddresses?.[0],
      };
      const address = addresses[addressType];
      if (address) address.note = note;
    });
    whileOpen(outcome.driverImagesLoaded, (state, images) => {
      // Looks at the first two stops only. An image that has its address keeps it; one without a
      // match stays undefined and is tried again with the next answer.
      for (const stop of state.ftlRelation?.locations?.slice(0, 2) ?? []) {
        for (const image of [stop?.signature, ...(stop?.proofPhotos ?? [])]) {
          if (!image || image.imageUrl) continue;
          image.imageUrl = images.find(({ s3Key }) => s3Key === image.s3Key)?.imageUrl;
        }
      }
    });
    whileOpen(outcome.paymentMethodUpdated, (state, text) => {
      state.paymentMethod = readPaymentMethod(text);
      // The account was the other bank's. The next load tells whether this one has any.
      if (!state.detail) return;
      state.detail.isExistedVirtualAccount = false;
      state.detail.currentVirtualAccountNumber = null;
    });
    whileOpen(outcome.reimbursementConfirmed, ({ ftlRelation }) => {
      if (ftlRelation) ftlRelation.isWaitingForUpdateReimburse = true;
    });
    whileOpen(outcome.depotInstructionLoaded, ({ pickupAddress }, instruction) => {
      // Merged into the depot, so that its other fields stay.
      if (pickupAddress?.depot) Object.assign(pickupAddress.depot, instruction);
    });
    whileOpen(outcome.podImagesLoaded, ({ providerRelation }, images) => {
      // An empty answer must not mark anything. Past this point a document that has no address and
      // gets none is set to '', which tells it apart from one still undefined.
      if (images.length === 0) return;
      for (const document of providerRelation?.electronicPodDocuments ?? []) {
        if (!document) continue;
        // Only documents without an address were asked for: the others keep theirs.
        document.uri =
          images.find(({ s3Key }) => s3Key === document.xPath)?.imageUrl ?? document.uri ?? '';
      }
    });
    whileOpen(outcome.breakTimeLoaded, (state, items) => {
      state.breakTime = items;
    });
    builder
      .addCase(outcome.bookingSaved, (state, { payload, meta }) => {
        // `meta.arg` is what the save was started with. Without the comparison, a bookmark saved
        // for one booking would show on another opened in the meantime.
        if (isSameId(meta.arg.bookingId, state.id)) state.bookingMarkedAsFavorite = payload;
      })
      .addCase(logoutAction, () => initialBooking);
  },
});

export const {
  setBookingId,
  setBookingNumber,
  setAcceptableEditBookingTime,
  setNotificationEventName,
  setIsExistedVirtualAccount,
  clearData,
} = bookingDetailSlice.actions;
