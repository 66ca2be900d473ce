/*
 * Decides what a press on Next leads to: marked ends, a fresh load of sailings, a refusal or step
 * two. What the store holds is tried first, and the host is asked only while an end lacks its
 * `checkedOSA`. The host's verdicts go back into the store, so a later press with the same
 * addresses is settled by the sailings alone. Each press that reaches a verdict is tracked, and
 * only a positive one navigates.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { showError } from '@maritime/core/fullScreen';
import { MaritimeHostBridge, readLocationCheck } from '@maritime/core/MaritimeHostBridge';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { setOSAForAddresses } from '@maritime/state/createBooking/createBookingSlice';
import { useActiveSchedules, useShipSchedules } from '@maritime/state/createBooking/hooks';
import {
  selectDestinationAddress,
  selectPickUpAddress,
} from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

/** Whether the host serves both ends. Nothing when it fails, or when they are others by then. */
const checkWithHost: AppThunk<Promise<boolean | undefined>> = async (dispatch, getState) => {
  const form = () => getState().maritime.createBooking;
  const { pickUpAddress: pickupData, destinationAddress: destinationData } = form();
  try {
    // The bridge answers through a callback; wrapping it in a promise lets a throw from the call
    // itself land in the catch below.
    const answer = await new Promise((resolve) =>
      MaritimeHostBridge.checkLocationOSA({ pickupData, destinationData }, resolve),
    );
    // Compared by reference: an address replaced during the wait ends in `undefined`, so old
    // verdicts are not written onto new addresses.
    if (form().pickUpAddress !== pickupData || form().destinationAddress !== destinationData)
      return;
    const verdicts = readLocationCheck(answer);
    dispatch(setOSAForAddresses(verdicts));
    return verdicts.isValidPickup && verdicts.isValidDestination;
  } catch (failure) {
    dispatch(showError(failure));
  }
};

/** After a failure `loadSailings` asks for them again, in place of the way on. */
export const useNext = (areSailingsBusy: boolean, loadSailings?: () => void) => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const screen = useNavigation();
  const pickup = useSelector(selectPickUpAddress);
  const destination = useSelector(selectDestinationAddress);
  const isOffered = useShipSchedules().data.length > 0;
  const isChosen = useActiveSchedules().length > 0;
  const [hasErrors, setHasErrors] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const areChecked = Boolean(pickup?.checkedOSA && destination?.checkedOSA);

  const conclude = (canProceed: boolean) => {
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_NEXT_STEP_ONE, {
      'Can Proceed': canProceed,
    });
    if (canProceed) navigation.navigate(BOOKING_STACK.BOOKING_STEP_2);
  };

  const handleNextPress = async () => {
    // Only an explicit `false` counts as outside; an end whose `isInside` is undefined goes on to
    // the host.
    const isWanting = [pickup, destination].some((end) => !end || end.isInside === false);
    setHasErrors(isWanting);
    if (isWanting) return conclude(false);
    if (loadSailings) return loadSailings();
    if (areChecked) return conclude(isOffered);
    setChecking(true);
    // `checkWithHost` catches its own failures and gives `undefined`, so the next line still ends
    // the checking state.
    const isServed = await dispatch(checkWithHost);
    setChecking(false);
    // The customer may have gone back, or into the address picker, while the host was thinking.
    if (isServed !== undefined && screen.isFocused()) conclude(isServed);
  };

  // Before both ends are checked, or while a reload is on offer, the button stays enabled, because
  // the press itself does that work.
  return {
    handleNextPress,
    hasErrors,
    isChecking,
    isDisabled: !loadSailings && areChecked && (areSailingsBusy || !isChosen),
  };
};
