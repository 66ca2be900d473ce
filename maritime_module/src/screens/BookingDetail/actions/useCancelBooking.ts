import { MY_BOOKING_TAB } from '@common/booking/enums';
import { replaceRoute } from '@common/navigation/navigation';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { forceReloadBookings, setDefaultTabMyBooking } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { endLoading, openLoading, showError } from '@maritime/core/fullScreen';
import { delay } from '@maritime/core/utils';
import { useNavigationFromModule } from '@maritime/state/app/hooks';
import { cancelBooking, saveBooking } from '@maritime/state/bookingDetail/operations';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { useNavigation } from '@react-navigation/native';

/** The reasons fade out before the loading view comes. */
const REQUEST_DELAY = 400;
/** Counted from the way back: My bookings is in sight before it changes. */
const TAB_DELAY = 200;
const RELOAD_DELAY = 400;

const SAVED_TAB = { tabSelected: MY_BOOKING_TAB.SAVED };

const cancellations = createShared<void>();

const cancelAndSave =
  (reasonId: Id | undefined, leave: () => void): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { id, bookingMarkedAsFavorite: wasSaved } = getState().maritime.bookingDetail;
    const bookingId = id ?? '';

    return cancellations.join(async () => {
      await delay(REQUEST_DELAY);
      // The customer may have left, and opened another one.
      if (getState().maritime.bookingDetail.id !== id) {
        return void dispatch(showError('Cannot cancel booking'));
      }
      dispatch(openLoading());
      const outcome = await dispatch(cancelBooking(reasonId));
      if (cancelBooking.rejected.match(outcome)) {
        dispatch(showError(outcome.payload, 'Cannot cancel booking'));
        return;
      }

      if (!wasSaved) {
        const saving = dispatch(saveBooking({ bookingId, isSaved: true }));
        // A list that was quicker than the bookmark lacks the booking.
        saving.then(() => dispatch(forceReloadBookings()));
      }
      dispatch(endLoading());
      leave();
    }, bookingId);
  };

/** Cancels the open booking, with a reason or without, and shows it among the saved ones. */
export const useCancelBooking = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const opener = useNavigationFromModule();
  const { clearBookingData } = useBackDetail();

  const leave = () => {
    // A customer who has gone elsewhere meanwhile is left there.
    if (!navigation.isFocused()) return void dispatch(forceReloadBookings());
    if (opener !== Modules.GENERAL_MODULE) {
      clearBookingData();
      const stack = MY_BOOKING_STACK.MY_BOOKINGS_SCREEN;
      return replaceRoute(Modules.GENERAL_MODULE, { stack, ...SAVED_TAB });
    }
    // Out of the module: the live map may lie between the detail and the list.
    (navigation.getParent() ?? navigation).goBack();
    setTimeout(() => dispatch(setDefaultTabMyBooking(SAVED_TAB)), TAB_DELAY);
    setTimeout(() => dispatch(forceReloadBookings()), RELOAD_DELAY);
  };

  return (reasonId?: Id) => dispatch(cancelAndSave(reasonId, leave));
};
