/*
 * Turns a failed booking request into an error view or a popup. Status, code and message are first
 * brought into one form, then a chain of rules picks the reaction, with error codes tested ahead
 * of the statuses they may arrive with. The order of the branches therefore matters: code 4401
 * with status 503 asks for a refresh instead of announcing maintenance.
 */
import { fullViewScreenAction } from '@common/state/actions';
import type { ApiError, AppDispatch, ServerPopup } from '@common/state/types';
import { delay } from '@common/utils/delay';
import { translate } from '@vehicle/translate';
import { openLayer, setScrollToTopStep3 } from './appSlice';
import { BOOKING_ENTRY_ERROR_CODE } from './enums';
import { ERROR_CODE } from './errors';
import { LAYER_NAME } from './layerNames';
import { openRefusal, REFUSED_BOOKING } from './refusedBooking';

/** The price that the customer saw no longer holds. */
const PRICE_CODES = [
  BOOKING_ENTRY_ERROR_CODE.NOT_ENOUGH_CREDIT_TO_PAY,
  BOOKING_ENTRY_ERROR_CODE.NEED_UPDATE_PRICE,
  BOOKING_ENTRY_ERROR_CODE.QUOTE_ERROR,
  BOOKING_ENTRY_ERROR_CODE.QUOTE_NOT_FOUND,
];

/**
 * A server message is shown only for 400 to 499. From 500 on it is replaced, so "Stack trace" with
 * 500 becomes the text about being back soon, as does a 422 without a message.
 */
const getErrorMessage = (status: number | undefined, message: string | undefined) => {
  if (!status || status < 400) return translate('unfortunatelyTheProcessHasStopped');
  return (status < 500 && message) || translate('weWillBackOnlineInAFewMinutes');
};

/**
 * Shows why a booking could not be created or changed. The first rule that fits is the only one.
 * The waits let the loading view go before a popup comes.
 */
export const handleErrorBookingEntryApi = async (
  failure: ApiError & { statusCode?: number },
  dispatch: AppDispatch,
  _isNormalEdit = false,
  suspendPopup?: ServerPopup | null,
) => {
  // A `statusCode` outranks the status: 200 with `statusCode` 503 counts as 503.
  const status = failure.statusCode ?? failure.status;
  // A missing code becomes NaN, which matches none of the codes below.
  const errorCode = Number(failure.errorCode);
  const message = getErrorMessage(status, failure.message);
  const { popupType } = (failure.data ?? {}) as { popupType?: string };

  // Nothing is dispatched here, so the loading view stays up.
  if (status === ERROR_CODE.NETWORK_ERROR) return;

  if (errorCode === BOOKING_ENTRY_ERROR_CODE.INVALID_DISCOUNT_CODE) {
    dispatch(setScrollToTopStep3(true));
    // `showError` replaces the loading view itself, so no hiding is needed first.
    dispatch(fullViewScreenAction.showError(message));
  } else if (status === 404 || PRICE_CODES.includes(errorCode)) {
    await delay(1000);
    dispatch(fullViewScreenAction.hideAppLoading());
    await delay(1000);
    dispatch(
      openLayer({
        name: LAYER_NAME.FORCE_REFRESH_DIALOG,
        childProps: { message },
        modalProps: { allowCollapse: false, turnOnAnimated: false },
      }),
    );
  } else if (status === 503) {
    dispatch(fullViewScreenAction.hideAppLoading());
    await delay(1000);
    dispatch(
      openLayer({
        name: LAYER_NAME.SERVER_MAINTENANCE,
        childProps: { message },
        modalProps: { turnOnAnimated: false },
      }),
    );
  } else if (status === 405) {
    await delay(500);
    dispatch(fullViewScreenAction.hideAppLoading());
    await delay(500);
    dispatch(
      openLayer({
        name: LAYER_NAME.INVALID_ASSIGN_DRIVER,
        childProps: { message },
        modalProps: { allowCloseByPressBack: true, turnOnAnimated: false },
      }),
    );
  } else if (failure.status === 423 && popupType === REFUSED_BOOKING) {
    dispatch(fullViewScreenAction.hideAppLoading());
    // Gets the failure's own message, not the text worded above.
    dispatch(openRefusal(failure.message, suspendPopup));
  } else {
    // Also takes a 423 without the refusal's popup type.
    dispatch(fullViewScreenAction.showError(message));
  }
};
