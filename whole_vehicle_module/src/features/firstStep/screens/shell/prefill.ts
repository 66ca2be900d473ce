import { createLatest } from '@common/state/latest';
import type { AppThunk } from '@common/state/types';
import { delay } from '@vehicle/core/bookingConversion';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { getLastCompletedBooking, isUntouched } from '../../findPickup';

const latestPrefill = createLatest();

/** Gives a new booking its pickup, unless the customer or a link is quicker. */
export const fetchLastCompletedBooking: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const isNewest = latestPrefill.begin();
  const before = getState();
  const retry = () => void dispatch(fetchLastCompletedBooking);
  const { isLostConnection } = await checkNetworkToShowPopup(retry);
  if (isLostConnection || before.vehicle.app.bookingMode !== BOOKING_MODE.CREATE) return;

  await delay(500);
  if (isNewest() && isUntouched(before, getState())) await dispatch(getLastCompletedBooking());
};

/** The first step is closed: nothing may arrive there any more. */
export const cancelPrefill = latestPrefill.cancel;
