import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { isUnknown } from '@common/api/unheard';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { SERVICE_TYPE, STATUS_ID } from '@maritime/core/constants';
import { endLoading, openLoading, showError } from '@maritime/core/fullScreen';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { delay } from '@maritime/core/utils';
import { setShowMapStepOne } from '@maritime/state/app/appSlice';
import {
  resetForm,
  updateDataFromDuplicateMode,
  updateDataFromEditMode,
} from '@maritime/state/createBooking/createBookingSlice';
import { getImageFromAWSPaths } from '@maritime/state/createBooking/operations';
import { clearPaymentSession } from '@maritime/state/payment/paymentSlice';
import type { UnknownAction } from '@reduxjs/toolkit';
import { clearData, setAcceptableEditBookingTime } from '../bookingDetailSlice';
import { parseDataFromDetailToCreate, toEditedForm } from '../rules/toForm';
import { beginWork, type Work } from './bookingThunks';
import { cancelToEdit, saveBooking } from './changes';

/** An edit lies over the booking's screens; a new booking takes their place. */
export type ShowStepOne = (isNewBooking: boolean) => void;

/** Time for a screen to be drawn, or to slide away. */
const SCREEN_DELAY = 500;

const fillForm = async ({ dispatch, isOpen }: Work, fill: UnknownAction, show: () => void) => {
  dispatch(resetForm());
  dispatch(setShowMapStepOne(false));
  dispatch(fill);
  await delay(SCREEN_DELAY);
  if (isOpen()) show();
  dispatch(endLoading());
};

const forgetBooking = async ({ dispatch, isOpen }: Work) => {
  await delay(SCREEN_DELAY);
  if (!isOpen()) return;
  dispatch(clearData());
  dispatch(clearPaymentSession());
};

const flows = createShared<void>();

const oneAtATime =
  (flow: (work: Work, showStepOne: ShowStepOne) => Promise<void>) =>
  (showStepOne: ShowStepOne): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const work = beginWork({ dispatch, getState });
    return flows.join(() => flow(work, showStepOne), work.booking.id);
  };

export const startEdit = oneAtATime(async (work, showStepOne) => {
  const { booking, dispatch, isOpen } = work;
  try {
    const form = toEditedForm(booking);
    dispatch(openLoading());
    let isNew = false;
    if (booking.serviceType !== SERVICE_TYPE.P2D) {
      // While no driver has it, the service withdraws the booking instead of holding it.
      const answer = await dispatch(cancelToEdit(booking.id ?? '')).unwrap();
      if (!answer) throw new Error('No answer');
      if (!isOpen()) return dispatch(endLoading());
      dispatch(setAcceptableEditBookingTime(answer.editBefore));
      isNew = answer.statusId === STATUS_ID.CANCELED_TO_EDIT;
    }
    const fill = isNew ? updateDataFromDuplicateMode : updateDataFromEditMode;
    await fillForm(work, fill(form), () => showStepOne(isNew));
    if (isNew) await forgetBooking(work);
  } catch (failure) {
    dispatch(showError(isUnknown(failure as ApiError) ? failure : 'Cannot edit'));
  }
});

const reportDuplicate = (number?: Id | null) => {
  MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.DUPLICATE_BOOKING, {
    'From Booking ID': number,
    Product: 'LCL',
  });
  for (const tracker of [PinpointUtils, OpenPanelUtils]) {
    tracker.trackingDuplicateOnBookingDetails({ from_booking_id: number ?? '', product: 'lcl' });
  }
};

export const startDuplicate = oneAtATime(async (work, showStepOne) => {
  const { booking, dispatch } = work;
  reportDuplicate(booking.providerRelation?.bookingNumber);
  const form = parseDataFromDetailToCreate(booking);
  dispatch(openLoading());
  await fillForm(work, updateDataFromDuplicateMode(form), () => showStepOne(true));
  await forgetBooking(work);
  dispatch(getImageFromAWSPaths(form.items));
});

export const toggleBookmark = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { id, bookingMarkedAsFavorite: wasSaved } = getState().maritime.bookingDetail;
  MaritimeHostBridge.trackMoengageEvent(
    wasSaved ? MOENGAGE_EVT.UNSAVE_BOOKING : MOENGAGE_EVT.SAVE_BOOKING,
  );
  dispatch(openLoading());
  await dispatch(saveBooking({ bookingId: id ?? '', isSaved: !wasSaved }));
  dispatch(endLoading());
};
