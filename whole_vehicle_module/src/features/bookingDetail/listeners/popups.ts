/*
 * Makes the popups of the booking detail, which the listeners beside it dispatch. Each is a named
 * layer opened through openLayer, with the same modal settings. The one for an unavailable driver
 * is a thunk, as it has to load the driver first.
 */
import { whenIdle } from '@common/platform/idle';
import type { AppThunk } from '@common/state/types';
import { fetchCustomerAssignedDriver } from '@vehicle/booking/state/loads';
import { forThisBooking, laterForBooking } from '@vehicle/booking/state/timers';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';

/**
 * Shared by all the popups here, so a change affects each of them.
 */
const modalProps = { allowCollapse: false };

/** A popup that comes during a transition would stutter, or be lost. */
export const afterInteractions = (act: () => void) =>
  whenIdle(forThisBooking(() => laterForBooking(act, 100)));

export const openCanceled = () => openLayer({ name: LAYER_NAME.CANCELED_BOOKING, modalProps });

export const openChangesConfirmed = () =>
  openLayer({ name: LAYER_NAME.CHANGES_CONFIRMED, modalProps });

export const openDriverAssigned = (isReplacement: boolean) =>
  openLayer({
    name: LAYER_NAME.DRIVER_ASSIGNED,
    childProps: { title: translate(isReplacement ? 'newDriverAssigned' : 'bookingAssigned') },
    modalProps,
  });

type Refusal = { isBlockingTime?: boolean; forceCancelToEdit?: boolean };

/** The popup names the driver, and doesn't open without. */
export const openDriverNotAvailable =
  (childProps?: Refusal, wait = 0): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const outcome = await dispatch(fetchCustomerAssignedDriver());
    // Without the driver's data nothing opens, and the caller isn't told.
    if (!fetchCustomerAssignedDriver.fulfilled.match(outcome)) return;
    const request = openLayer({ name: LAYER_NAME.DRIVER_NOT_AVAIBLE, childProps, modalProps });
    // A wait is counted from the end of the load, not from the dispatch. The default of 0 opens
    // the popup at once.
    if (wait) laterForBooking(() => dispatch(request), wait);
    else dispatch(request);
  };
