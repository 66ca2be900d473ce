import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { closeLayer, openLayer } from '@maritime/state/app/appSlice';
import isEmpty from 'lodash/isEmpty';
import { STATUS_ID } from '../../../core/constants';
import { hideLoading, showError } from '../../../core/fullScreen';
import { LAYER_NAME } from '../../../core/layers';
import { getRoadDistance } from '../../../core/routeInfo';
import { findBooking } from '../../bookingDetail/api';
import { CONFIRM_BOOKING } from '../actionTypes';
import { confirmBookingApi } from '../api';
import { setSentId } from '../createBookingSlice';
import { prepareCommonBookingParams } from '../requests/bookingBody';
import { selectIsConfirming } from '../selectors';
import type { BookingForm } from '../types';
import { CANNOT_CREATE } from './draft';
import { requireQuote } from './stepThree';

const AREA_REFUSAL = 'ar_bp_snb';
const POPUP_DELAY = 500;

/** Takes the loading view's place: with the area's own popup if it has one, else with the error. */
const tellRefusal =
  (failure: ApiError): AppThunk =>
  (dispatch, getState) => {
    const popupType = (failure.data as { popupType?: string } | null | undefined)?.popupType;
    const popup =
      failure.status === 423 &&
      popupType === AREA_REFUSAL &&
      getState().maritime.createBooking.popupAreaBySection.find(
        (one) => one?.popup_type === popupType,
      );
    if (!popup) {
      dispatch(showError(failure));
      return;
    }
    const { popup_type, popup_items, icon } = popup;
    setTimeout(() => {
      dispatch(hideLoading());
      dispatch(
        openLayer({
          name: LAYER_NAME.EYE_POPUP,
          childProps: {
            popup: { popup_type, popup_items, icon },
            typePopup: 'eye',
            onClose: () => dispatch(closeLayer()),
            onPressLink: () => {},
          },
          modalProps: { turnOnAnimated: false, allowCollapse: false },
        }),
      );
    }, POPUP_DELAY);
  };

const STILL_TO_CONFIRM: unknown[] = [STATUS_ID.DRAFT, STATUS_ID.CANCELED_TO_EDIT, null, undefined];

const isRefusal = ({ status = 0 }: ApiError) => status >= 400 && status < 500;

const isBookedAlready = async (bookingId: Id, { sentId }: BookingForm) => {
  if (bookingId !== sentId) return false;
  const booking = await findBooking({ bookingId }).catch((failure: ApiError) => {
    if (isRefusal(failure)) return undefined;
    throw failure;
  });
  return !STILL_TO_CONFIRM.includes(booking?.statusId);
};

/**
 * Turns the draft into a booking, once. Whenever it fails it has dealt with the caller's loading
 * view. A call made while another is on its way does nothing, and has `meta.condition` set.
 */
export const confirmBooking = createAppThunk<unknown>(
  CONFIRM_BOOKING,
  async (_, { dispatch, getState, rejectWithValue }) => {
    try {
      const body = prepareCommonBookingParams(getState().maritime, 'update');
      if (!body.id) throw { message: CANNOT_CREATE };
      if (await isBookedAlready(body.id, getState().maritime.createBooking)) return;
      if (!dispatch(requireQuote())) {
        dispatch(hideLoading());
        return rejectWithValue({ message: 'No quote' });
      }
      dispatch(setSentId(body.id));
      const [{ port, location }] = body.destinationAddresses;
      body.detail.distanceFromPortToDestination = await getRoadDistance(port?.location, location);
      const reply = await confirmBookingApi(body);
      if (isEmpty(reply)) throw { message: CANNOT_CREATE };
      return reply;
    } catch (failure) {
      if (isRefusal(failure as ApiError)) dispatch(setSentId(undefined));
      dispatch(tellRefusal(failure as ApiError));
      return rejectWithValue(failure as ApiError);
    }
  },
  { condition: (_, { getState }) => !selectIsConfirming(getState().maritime) },
);
