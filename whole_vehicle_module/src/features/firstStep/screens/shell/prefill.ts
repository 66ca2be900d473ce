import type { AppThunk } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { delay } from '@common/utils/delay';
import { isSameAccount } from '@vehicle/core/account';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import {
  getLastCompletedBooking,
  hasSamePickup,
} from '@vehicle/features/createBooking/stops/findPickup';

const latestPrefill = createLatest();

/** Gives a new booking its pickup, unless the customer or a link is quicker. */
export const fetchLastCompletedBooking: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const before = getState();
  const isWanted = latestPrefill.begin(() => hasSamePickup(before, getState()));

  const retry = () => void dispatch(fetchLastCompletedBooking);
  const { isLostConnection } = await checkNetworkToShowPopup(retry);
  if (isLostConnection || before.vehicle.app.bookingMode !== BOOKING_MODE.CREATE) return;

  await delay(500);
  while (isWanted()) {
    const { user } = getState();
    await dispatch(getLastCompletedBooking());
    // The host may tell only now who is signed in: the last pickup is that customer's.
    if (isSameAccount({ user }, getState())) return;
  }
};

/** A link fills the form itself, but what can be booked at its pickup takes the network. */
export const checkNetworkForLink: AppThunk<Promise<void>> = async (dispatch) => {
  await checkNetworkToShowPopup(() => void dispatch(checkNetworkForLink));
};

/** The first step has closed: a pickup that is still looked for belongs to nothing. */
export const cancelPrefill = latestPrefill.cancel;
