import { isEarlierDone, makeSure, unlessDone } from '@common/api/unheard';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { hideLoading, showError } from '@maritime/core/fullScreen';
import { LAYER_NAME } from '@maritime/core/layers';
import { getRoadDistance } from '@maritime/core/routeInfo';
import { closeLayer, openLayer } from '@maritime/state/app/appSlice';
import isEmpty from 'lodash/isEmpty';
import { CONFIRM_BOOKING } from '../actionTypes';
import { confirmBookingApi } from '../api';
import { setDraftBooking } from '../createBookingSlice';
import { type LclBookingBody, prepareCommonBookingParams } from '../requests/bookingBody';
import { selectIsConfirming } from '../selectors';
import { CANNOT_CREATE, isBooked } from './draft';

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

export const measured = async (body: LclBookingBody): Promise<LclBookingBody> => {
  const [{ port, location }] = body.destinationAddresses;
  const distanceFromPortToDestination = await getRoadDistance(port?.location, location);
  return { ...body, detail: { ...body.detail, distanceFromPortToDestination } };
};

const send = async (body: LclBookingBody) => {
  const reply = await confirmBookingApi(body);
  if (isEmpty(reply)) throw { message: CANNOT_CREATE };
  return reply;
};

/**
 * Turns the draft into a booking, once. Whenever it fails it has dealt with the caller's loading
 * view. A call made while another is on its way does nothing, and has `meta.condition` set.
 */
export const confirmBooking = createAppThunk<unknown>(
  CONFIRM_BOOKING,
  async (_, { dispatch, getState, rejectWithValue }) => {
    const { maritime, user } = getState();
    try {
      const body = prepareCommonBookingParams(maritime, 'update');
      const { id } = body;
      if (!id) throw { message: CANNOT_CREATE };
      const find = async () => (await isBooked(id)) || undefined;
      const write = () => unlessDone<unknown>(async () => send(await measured(body)), find);
      const content = JSON.stringify(body);
      return await makeSure(write, find, { subject: `shipment ${user.id}`, content });
    } catch (failure) {
      // The earlier draft is a booking now: what the form holds gets one of its own.
      if (isEarlierDone(failure as ApiError)) dispatch(setDraftBooking(null));
      dispatch(tellRefusal(failure as ApiError));
      return rejectWithValue(failure as ApiError);
    }
  },
  { condition: (_, { getState }) => !selectIsConfirming(getState().maritime) },
);
