/*
 * Takes the customer from the packages to step three. A press checks the items first and, if one
 * fails, scrolls to it and stops. Otherwise it makes sure the form has a draft, creating one
 * behind a loading overlay if needed, then starts loading step three and navigates shortly after.
 * Each press that isn't ignored reports one verdict, from the check or from the draft.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { endLoading, openLoading, showError } from '@maritime/core/fullScreen';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { setForceValidationFlag } from '@maritime/state/createBooking/createBookingSlice';
import { createBooking, fetchInitialStepThree } from '@maritime/state/createBooking/operations';
import { CANNOT_CREATE } from '@maritime/state/createBooking/operations/draft';
import * as read from '@maritime/state/createBooking/selectors';
import { translate } from '@maritime/translate';
import { NextStepButton as PrimaryButton } from '@maritime/ui/NextStepButton';
import { type RefObject, useRef } from 'react';
import { fieldStyles } from './fields/layout';
import { formSchema } from './rules/formSchema';
import type { CardList } from './StepTwoContext';
import { useTimers } from './useTimers';

const NAVIGATE_AFTER_MS = 150;

const report = (canProceed: boolean) =>
  MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_NEXT_STEP_TWO, {
    'Can Proceed': canProceed,
  });

/** The position of the first item that fails, or -1. If one does, all fields show their errors. */
const checkItems: AppThunk<number> = (dispatch, getState) => {
  const { maritime } = getState();
  const failing = read.selectGoodItems(maritime).findIndex((item) => !formSchema.isValid(item));
  if (failing >= 0) {
    report(false);
    // A count, not a flag: a press with errors already showing still changes the value, so the
    // fields react again.
    dispatch(setForceValidationFlag(read.selectForceValidation(maritime) + 1));
  }
  return failing;
};

/** Whether the form has a draft to go on with. */
const holdDraft: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  // Reads the store at each call, since the state from before the creation would not show the new
  // draft.
  const hasDraft = () => Boolean(read.selectDraftBooking(getState().maritime));
  dispatch(openLoading());
  // A draft from an earlier press is kept, so going back and pressing Next again creates no second
  // booking.
  if (!hasDraft()) await dispatch(createBooking());
  // An answer that is no booking leaves the form without a draft, too.
  const isHeld = hasDraft();
  if (isHeld) dispatch(endLoading());
  else dispatch(showError(CANNOT_CREATE));
  report(isHeld);
  return isHeld;
};

const loadStepThree: AppThunk = (dispatch, getState) => {
  dispatch(fetchInitialStepThree({ isD2d: read.selectIsD2D(getState().maritime) }));
};

export const NextStepButton = ({ scrollRef }: { scrollRef: RefObject<CardList | null> }) => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const later = useTimers();
  const isLeaving = useRef(false);

  const next = async () => {
    if (isLeaving.current) return;
    const index = dispatch(checkItems);
    if (index >= 0) return scrollRef.current?.scrollToIndex({ index, animated: true });

    // Set before the wait, so a second tap during the request is dropped. Each way out below has
    // to release it, or Next would stay dead.
    isLeaving.current = true;
    const hasDraft = await dispatch(holdDraft);
    // Without a list the customer has gone back meanwhile.
    if (!hasDraft || !scrollRef.current) {
      isLeaving.current = false;
      return;
    }
    later(() => {
      isLeaving.current = false;
      navigation.navigate(BOOKING_STACK.BOOKING_STEP_3);
    }, NAVIGATE_AFTER_MS);
    // Not awaited: the data for step three is already loading during the 150 ms before the screen
    // changes.
    dispatch(loadStepThree);
  };

  return (
    <PrimaryButton
      title={translate('next')}
      containerStyle={fieldStyles.fill}
      onPressNextStep={next}
      testID="btnNextStepTwo"
    />
  );
};
