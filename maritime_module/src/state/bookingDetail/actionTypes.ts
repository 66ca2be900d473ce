// The slice loads at start, operations when they are first used: the two meet here, by type.
import type { Id } from '@common/state/types';
import { createAction } from '@reduxjs/toolkit';
import type { TextItem } from '../serverConfig/types';
import type { DepotInstruction, LocationNote, ReceivedBooking, StoredImage } from './types';

/**
 * These strings are the whole link between an operation and the reducers. Two operations with the
 * same one would be taken for each other, so each must stay unique.
 */
export const FETCH_BOOKING_DETAIL = 'MARITIME/BOOKING_DETAIL/FETCH_BOOKING_DETAIL';
export const UPDATE_BOOKING_DETAIL = 'MARITIME/BOOKING_DETAIL/UPDATE_BOOKING_DETAIL';
export const UPDATE_LOCATION_NOTE = 'MARITIME/BOOKING_DETAIL/UPDATE_LOCATION_NOTE';
export const CHANGE_STAGE_TO_GOING_TO_PICKUP =
  'MARITIME/BOOKING_DETAIL/CHANGE_STAGE_TO_GOING_TO_PICKUP';
export const PARSE_DRIVER_IMAGES = 'MARITIME/BOOKING_DETAIL/PARSE_DRIVER_IMAGES';
export const ESTIMATE_PORTS_DISTANCE = 'MARITIME/BOOKING_DETAIL/ESTIMATE_PORTS_DISTANCE';
export const UPDATE_PAYMENT_METHOD = 'MARITIME/BOOKING_DETAIL/UPDATE_PAYMENT_METHOD';
export const CANCEL_BOOKING = 'MARITIME/BOOKING_DETAIL/CANCEL_BOOKING';
/**
 * No creator for its result stands below: useClaims takes the claims from the outcome of the
 * dispatch and keeps them itself.
 */
export const FETCH_REIMBURSEMENT = 'MARITIME/BOOKING_DETAIL/FETCH_REIMBURSEMENT';
export const CONFIRM_REIMBURSEMENT = 'MARITIME/BOOKING_DETAIL/CONFIRM_REIMBURSEMENT';
export const CHECK_EDIT_BOOKING_TYPE = 'MARITIME/BOOKING_DETAIL/CHECK_EDIT_BOOKING_TYPE';
export const CANCEL_TO_EDIT = 'MARITIME/BOOKING_DETAIL/CANCEL_TO_EDIT';
export const SAVE_BOOKING = 'MARITIME/BOOKING_DETAIL/SAVE_BOOKING';
export const EDIT_BOOKING_AFTER_DRIVER_ACCEPT =
  'MARITIME/BOOKING_DETAIL/EDIT_BOOKING_AFTER_DRIVER_ACCEPT';
export const GET_DEPOT_INSTRUCTION = 'MARITIME/BOOKING_DETAIL/GET_DEPOT_INSTRUCTION';
export const GET_BREAKING_TIME_BY_DEPOT = 'MARITIME/BOOKING_DETAIL/GET_BREAKING_TIME_BY_DEPOT';
export const PARSE_ELECTRONIC_POD_IMAGES = 'MARITIME/BOOKING_DETAIL/PARSE_ELECTRONIC_POD_IMAGES';

/** Whether the booking that was asked about is still the open one. */
export type Answered = { isOpen: boolean };

/**
 * Makes a creator whose type ends as createAsyncThunk ends a success, so CANCEL_BOOKING gives
 * 'MARITIME/BOOKING_DETAIL/CANCEL_BOOKING/fulfilled'. A reducer can then match the operation's
 * action without importing the operation. Matching goes by type alone: the payload's type is a
 * promise that the operation has to keep. Called with a payload only, it counts the booking as
 * still open.
 */
const fulfilled = <Result>(type: string) =>
  createAction(`${type}/fulfilled`, (payload: Result, meta: Answered = { isOpen: true }) => ({
    payload,
    meta,
  }));

export const detailLoaded = fulfilled<ReceivedBooking>(FETCH_BOOKING_DETAIL);
export const noteUpdated = fulfilled<LocationNote>(UPDATE_LOCATION_NOTE);
export const driverImagesLoaded = fulfilled<StoredImage[]>(PARSE_DRIVER_IMAGES);
export const paymentMethodUpdated = fulfilled<string>(UPDATE_PAYMENT_METHOD);
/**
 * The payload is `unknown`, so a reducer can rely on the fact of the cancellation but not on what
 * was answered.
 */
export const bookingCancelled = fulfilled<unknown>(CANCEL_BOOKING);
/**
 * Built by hand because its meta differs: it carries the operation's argument, with the id of the
 * booking that was saved, and no `isOpen`.
 */
export const bookingSaved = createAction(
  `${SAVE_BOOKING}/fulfilled`,
  (payload: boolean, arg: { bookingId: Id }) => ({ payload, meta: { arg } }),
);
export const reimbursementConfirmed = fulfilled<boolean>(CONFIRM_REIMBURSEMENT);
export const depotInstructionLoaded = fulfilled<DepotInstruction>(GET_DEPOT_INSTRUCTION);
/**
 * The payload may be undefined, so a reducer has to cope with an answer without texts.
 */
export const breakTimeLoaded = fulfilled<TextItem[] | undefined>(GET_BREAKING_TIME_BY_DEPOT);
export const podImagesLoaded = fulfilled<StoredImage[]>(PARSE_ELECTRONIC_POD_IMAGES);
