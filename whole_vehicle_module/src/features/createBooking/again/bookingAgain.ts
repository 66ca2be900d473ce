/*
 * Fills the creation form from an existing booking, to change it or to copy it. Both ways load the
 * booking, switch the mode, open the first step, fill its stops and then set the values of the
 * later steps. Each run takes a ticket from latestFilling and checks it after its waits, so an
 * older run stops once a newer one has begun. Errors in loading or filling end in giveUp, which
 * offers the same thunk again.
 */
import { fullViewScreenAction, vehicleClearBooking } from '@common/state/actions';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { delay } from '@common/utils/delay';
import { clearQuotePayment } from '@vehicle/booking/state/actions';
import { setBookingMode } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE, BOOKING_MODE } from '@vehicle/core/enums';
import { handleError } from '@vehicle/core/errors';
import { resetToFirstStep } from '@vehicle/core/navigation';
import { translate } from '@vehicle/translate';
import { enterBookingAccount } from '../account/bookingAccount';
import { setVisitorThunk } from '../account/visitor';
import { endInFailure } from '../confirm/endings';
import { initValues } from '../state/createBookingSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import { getChoices, getOwnChoices } from './bookedChoices';
import { loadBooking, loadToEdit } from './bookingLoads';
import { fillFirstStep, latestFilling, waitForFirstStep } from './fillFirstStep';

/**
 * A booking of this type is not copied: the form opens, but stays unfilled and a message says why.
 */
const SPECIAL_PRICING = 'customized_total_price';

const giveUp =
  (error: unknown, isNewest: () => boolean, retry: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await delay(200);
    // The newest run owns the screen, so an outdated one fails silently.
    if (!isNewest()) return;
    const { status, message } = (error ?? {}) as ApiError;
    // An error without a status, such as a lost connection, has no message from the service to
    // show and is left to endInFailure.
    if (status) handleError(status, message);
    await dispatch(endInFailure(error, retry));
  };

/** Fills the form with the open booking, to change it. It may have been cancelled for that. */
export const prepareDataToEditThunk =
  (isCancelToEdit = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(enterBookingAccount))) return;
    GlobalEnv.setSwitchingAccount(false);
    // This is a snapshot from before the load and the reset, so the pickup location used below is
    // the one the form had then.
    const { firstStep, booking: open } = getState().vehicle;
    const bookingId = open.detail?.id;
    if (!bookingId) return;
    const isNewest = latestFilling.begin();
    const mode = isCancelToEdit ? BOOKING_MODE.CANCEL_TO_EDIT : BOOKING_MODE.NORMAL_EDIT;
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      const { booking, choices } = await dispatch(loadToEdit(bookingId, isCancelToEdit));
      if (!isNewest()) return;

      if (!isCancelToEdit) dispatch(clearQuotePayment());
      // The mode changes only after the load, so a failed load leaves the form in its old mode.
      dispatch(setBookingMode(mode));
      // The wait starts before the navigation, so that it is already running when the first step
      // opens.
      const opened = waitForFirstStep(200);
      dispatch(resetToFirstStep(isCancelToEdit));
      await opened;
      if (!isNewest()) return;

      dispatch(setVisitorThunk(booking.visitor_id));
      // The stops have to be filled first: what this returns is needed to add up the extras at the
      // stops.
      const stops = dispatch(fillFirstStep(booking, mode, firstStep.pickupLocation));
      dispatch(
        initValues({
          ...getChoices(booking, stops, mode),
          ...getOwnChoices(booking),
          ...choices,
          bookingId,
        }),
      );
      // Done last, since the load may have needed the open booking, and a retry after an error
      // finds its id there.
      if (isCancelToEdit) dispatch(vehicleClearBooking());
      dispatch(fullViewScreenAction.hideAppLoading());
    } catch (error) {
      const retry = () => dispatch(prepareDataToEditThunk(isCancelToEdit));
      await dispatch(giveUp(error, isNewest, retry));
    }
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
      const opened = waitForFirstStep(500);
      // When the creation screens are open there is no reset, but the wait for the first step
      // still applies.
      if (!isFromCreationStack) dispatch(resetToFirstStep(true));
      await opened;
      if (!isNewest()) return;

      // Checked only now, so that the message appears over the opened form. Loading is hidden
      // first, with a short pause before the toast.
      if (booking.booking_type === SPECIAL_PRICING) {
        dispatch(fullViewScreenAction.hideAppLoading());
        await delay(300);
        Toast.show(translate('oopsThisBookingHasASpecialPricing'));
        return;
      }

      const stops = dispatch(fillFirstStep(booking, mode, pickupLocation));
      // Only getChoices is used, so note, discount, attachments and tag id stay with the original.
      // The copy names its source and starts with all drivers.
      dispatch(
        initValues({
          ...getChoices(booking, stops, mode),
          replicatedBookingId: booking.id ?? undefined,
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
