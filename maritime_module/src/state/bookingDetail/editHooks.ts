/*
 * Gives screens the actions for editing, duplicating and bookmarking the open booking, along with
 * the fields an edit may touch. The work is done by the operations in `bookAgain`; the hooks add
 * the dispatch and, for an edit or a duplicate, a callback that leads to step one.
 */
import { useAppDispatch } from '@common/state/store';
import { now } from '@common/utils/now';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useNavigation } from '@react-navigation/native';
import { selectEditedBooking } from '../createBooking/selectors';
import { useSelector } from '../hooks';
import {
  type ShowStepOne,
  startDuplicate,
  startEdit,
  toggleBookmark,
} from './operations/bookAgain';
import { editFieldsOf } from './rules/editFields';
import { selectIsCargoAccepted } from './selectors';

const STEP_ONE = BOOKING_STACK.BOOKING_STEP_1;

/**
 * The returned function reads the stack when it is called, not when the hook is drawn, as the
 * operation may call it much later. If step one is already the first route, nothing moves.
 */
const useShowStepOne = (): ShowStepOne => {
  const navigation = useBookingNavigation();
  const stack = useNavigation();
  return (isNewBooking) => {
    if (stack.getState()?.routes[0]?.name === STEP_ONE) return;
    // A new booking replaces the whole stack, so going back can't reach the old detail. An edit is
    // put on top of it: Full_receipt, then BookingStep1.
    if (isNewBooking) navigation.reset([{ name: STEP_ONE }]);
    else navigation.navigate(STEP_ONE);
  };
};

/** There is no `editBooking` once the depot has accepted the cargo. */
export const useEditBooking = () => {
  const dispatch = useAppDispatch();
  const showStepOne = useShowStepOne();
  const isTooLate = useSelector(selectIsCargoAccepted);
  return { editBooking: isTooLate ? undefined : () => dispatch(startEdit(showStepOne)) };
};

export const useDuplicateBooking = () => {
  const dispatch = useAppDispatch();
  const showStepOne = useShowStepOne();
  return { duplicateBooking: () => dispatch(startDuplicate(showStepOne)) };
};

export const useSaveBooking = () => {
  const dispatch = useAppDispatch();
  return { saveBooking: () => dispatch(toggleBookmark()) };
};

export const useEditFields = () => {
  // The deadline for the packages is compared with the clock at every drawing.
  'use no memo';
  const hasShip = useSelector(({ createBooking }) => Boolean(createBooking.selectedSchedules));
  return editFieldsOf(useSelector(selectEditedBooking), now(), hasShip);
};
