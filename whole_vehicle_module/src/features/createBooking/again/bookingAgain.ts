import { fullViewScreenAction, vehicleClearBooking } from '@common/state/actions';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { delay } from '@common/utils/delay';
import { fetchBooking } from '@vehicle/booking/state/api';
import { setBookingMode } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE, BOOKING_MODE } from '@vehicle/core/enums';
import { handleError } from '@vehicle/core/errors';
import { resetToFirstStep } from '@vehicle/core/navigation';
import { translate } from '@vehicle/translate';
import { endInFailure } from '../confirm/endings';
import { initValues } from '../state/createBookingSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import { getChoices } from './bookedChoices';
import { type Booked, fillFirstStep, latestFilling } from './fillFirstStep';

const SPECIAL_PRICING = 'customized_total_price';

const loadBooking = async (id: Id) => {
  const booking = await fetchBooking(id);
  if (!booking) throw { status: 404 } satisfies ApiError;
  return booking as Booked;
};

const giveUp =
  (error: unknown, isNewest: () => boolean, retry: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await delay(200);
    if (!isNewest()) return;
    const { status, message } = (error ?? {}) as ApiError;
    if (status) handleError(status, message);
    await dispatch(endInFailure(error, retry));
  };

/** Starts a new booking as a copy of another one. The creation screens may be open already. */
export const prepareDataToDuplicateThunk =
  (bookingId: Id, isFromCreationStack = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = latestFilling.begin();
    const mode = BOOKING_MODE.DUPLICATE;
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      const booking = await loadBooking(bookingId);
      if (!isNewest()) return;

      GlobalEnv.setSwitchingAccount(false);
      const { pickupLocation } = getState().vehicle.firstStep;
      dispatch(setBookingMode(mode));
      if (!isFromCreationStack) dispatch(resetToFirstStep(true));
      await delay(500);
      if (!isNewest()) return;

      if (booking.booking_type === SPECIAL_PRICING) {
        dispatch(fullViewScreenAction.hideAppLoading());
        await delay(300);
        Toast.show(translate('oopsThisBookingHasASpecialPricing'));
        return;
      }

      const stops = dispatch(fillFirstStep(booking, mode, pickupLocation));
      dispatch(
        initValues({
          ...getChoices(booking, stops, mode),
          replicatedBookingId: booking.id,
          assignDriverType: ASSIGN_DRIVER_TYPE.ALL,
          markedAsFavorite: false,
        }),
      );
      if (!isFromCreationStack) dispatch(vehicleClearBooking());
      dispatch(fullViewScreenAction.hideAppLoading());
    } catch (error) {
      const retry = () => dispatch(prepareDataToDuplicateThunk(bookingId, isFromCreationStack));
      await dispatch(giveUp(error, isNewest, retry));
    }
  };
