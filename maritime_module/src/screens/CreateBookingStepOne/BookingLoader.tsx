/*
 * Renders nothing and works through two effects. On mount, an edit or duplicate that has a booking
 * id but no loaded booking fetches the details behind the loading view. Once the booking counts as
 * loaded, whether by that fetch or from before, the second effect starts the matching fill.
 */
import { useAppDispatch } from '@common/state/store';
import { endLoading, openLoading } from '@maritime/core/fullScreen';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useDuplicateBooking } from '@maritime/state/bookingDetail/editHooks';
import { useBookingId, useBookingLoaded } from '@maritime/state/bookingDetail/hooks';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { useAskToEdit } from '@maritime/state/bookingDetail/useAskToEdit';
import { useDuplicateMode, useEditMode } from '@maritime/state/createBooking/hooks';
import { selectDestinationAddress } from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Fills the form when the module was opened on step one to edit or duplicate a booking. */
export const BookingLoader = () => {
  const dispatch = useAppDispatch();
  const isEdit = useEditMode();
  const isDuplicate = useDuplicateMode();
  const bookingId = useBookingId();
  const isLoaded = useBookingLoaded();
  const destination = useSelector(selectDestinationAddress);
  const navigation = useBookingNavigation();
  const askToEdit = useAskToEdit(() => {
    navigation.reset([{ name: BOOKING_STACK.BOOKING_DETAIL }]);
    dispatch(endLoading());
  });
  const { duplicateBooking } = useDuplicateBooking();
  // Tells the fetch that a fill has begun. Loading may turn true before the awaited fetch resumes,
  // and without this flag the fetch would close the loading view under the fill.
  const isFilling = useRef(false);

  const load = useEffectEvent(async () => {
    if (!(isEdit || isDuplicate) || !bookingId || isLoaded) return;
    dispatch(openLoading());
    const outcome = await dispatch(getBookingDetail());
    // A failure has put its error in the loading view's place, and the filling has its own.
    if (getBookingDetail.fulfilled.match(outcome) && !isFilling.current) dispatch(endLoading());
  });
  // The void keeps the promise from being returned to React as a cleanup.
  useEffect(() => void load(), []);

  const fill = useEffectEvent(() => {
    const start = (isEdit && askToEdit) || (isDuplicate && duplicateBooking);
    // A destination already in the form means that it has been filled, so it isn't overwritten.
    if (destination || !start) return;
    isFilling.current = true;
    start();
  });
  useEffect(() => {
    if (isLoaded) fill();
  }, [isLoaded]);

  return null;
};
