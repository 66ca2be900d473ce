// Popups that follow a change of the booking.
import type { FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { isIOS } from '@common/platform/os';
import type { AppThunk } from '@common/state/types';
import { setNeedConfirmation } from '@vehicle/booking/state/actions';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { closeLayer, openLayer, setForceChangeConfirmPopUp } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { NO_COLLAPSE } from './shared';

type Consent = VehicleBookingRecord['driver_accept_changed_request'];

const hasCarrier = oneOf<FtlStatus>('driver_accept_booking', 'fleet_accept_booking');

const isAgreedTo = (booking: VehicleBookingRecord, formerConsent: Consent) => {
  const { status, is_major, driver_accept_changed_request: consent } = booking;
  return hasCarrier(status) && is_major && consent && consent !== formerConsent;
};

/** Says that an edit has gone through: it has been paid, or the carrier has agreed to it. */
export const openChangeConfirmPopup =
  (booking: VehicleBookingRecord, formerConsent?: Consent): AppThunk =>
  (dispatch, getState) => {
    const isPaidFor = getState().vehicle.app.forceChangeConfirmPopUp;
    if (!isPaidFor && !isAgreedTo(booking, formerConsent)) return;
    const request = openLayer({ name: LAYER_NAME.CHANGES_CONFIRMED, modalProps: NO_COLLAPSE });
    laterForBooking(() => dispatch(request), isPaidFor ? 1000 : 300);
    dispatch(setForceChangeConfirmPopUp(false));
    if (!isIOS) dispatch(setNeedConfirmation(false));
  };

/** The search has begun anew, which makes every popup stale but the tip's. */
export const closePopupIfNeed: AppThunk = (dispatch, getState) => {
  const { name } = getState().vehicle.app.layerFullScreen;
  if (name !== LAYER_NAME.VENDOR_TIPPING) dispatch(closeLayer());
};
