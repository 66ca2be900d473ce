// Popups that follow a change of the booking.
import type { FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { isIOS } from '@common/platform/os';
import type { AppThunk } from '@common/state/types';
import { setIsEditFlow, setNeedConfirmation } from '@vehicle/booking/state/actions';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { isBookingPayByOnlinePayment } from '@vehicle/booking/stops';
import { closeLayer, openLayer, setForceChangeConfirmPopUp } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { NO_COLLAPSE } from './shared';

type Consent = VehicleBookingRecord['driver_accept_changed_request'];

const hasCarrier = oneOf<FtlStatus>('driver_accept_booking', 'fleet_accept_booking');

/** A major edit needs the carrier's consent; a minor one holds by itself. */
const isConfirmed = (booking: VehicleBookingRecord, formerConsent: Consent) => {
  const { status, is_major, driver_accept_changed_request: consent } = booking;
  return hasCarrier(status) && is_major
    ? Boolean(consent) && consent !== formerConsent
    : is_major === false;
};

const endEdit: AppThunk = (dispatch) => {
  if (!isIOS) dispatch(setNeedConfirmation(false));
  dispatch(setIsEditFlow(false));
};

/** Says that an edit has gone through, if this change of the booking means that. */
export const openChangeConfirmPopup =
  (booking: VehicleBookingRecord, formerConsent?: Consent): AppThunk =>
  (dispatch, getState) => {
    const { app, booking: open } = getState().vehicle;
    const { detail, isEditFlow, needPayMore } = open;
    const show = () =>
      dispatch(openLayer({ name: LAYER_NAME.CHANGES_CONFIRMED, modalProps: NO_COLLAPSE }));

    if (app.forceChangeConfirmPopUp) {
      laterForBooking(show, 1000);
      if (isEditFlow) dispatch(endEdit);
      dispatch(setForceChangeConfirmPopUp(false));
      return;
    }
    const isHostAsked = isIOS && isEditFlow && detail && isBookingPayByOnlinePayment(detail);
    const mustPay = isHostAsked ? app.navigationEditFlowIOS?.action === 'needPayMore' : needPayMore;
    if (!detail?.is_major && !(isEditFlow && !mustPay)) return;
    if (!isConfirmed(booking, formerConsent)) return;
    laterForBooking(show, 300);
    dispatch(endEdit);
  };

/** The search has begun anew, which makes every popup stale but the tip's. */
export const closePopupIfNeed: AppThunk = (dispatch, getState) => {
  const { name } = getState().vehicle.app.layerFullScreen;
  if (name !== LAYER_NAME.VENDOR_TIPPING) dispatch(closeLayer());
};
