/*
 * Picks single values for the booking detail out of the `vehicle` branch of the state. The
 * selectors return what is stored or a primitive and build no new objects, so unchanged state
 * gives an identical result and causes no needless render.
 */
import type { RootState } from '@common/state/types';

const booking = ({ vehicle }: RootState) => vehicle.booking;

export const selectForceReload = (state: RootState) => booking(state).forceReload;
export const selectTabIndex = (state: RootState) => booking(state).tabIndex;
export const selectPayment = (state: RootState) => booking(state).payment;
export const selectBrisel = (state: RootState) => booking(state).brisel;
export const selectIsFetchingBrisel = (state: RootState) => booking(state).isFetchingBrisel;

/** Until when a driver is waited for, and until when the assistant looks for one; 0 for none. */
export const selectCustomerTimeoutAt = (state: RootState) =>
  booking(state).fireBaseData?.customerTimeoutAt ?? 0;
export const selectAssistantTimeoutAt = (state: RootState) =>
  booking(state).fireBaseData?.csFindingDriverTimeoutAt ?? 0;

/** Android counts in text. */
export const selectHasUnread = (state: RootState) =>
  Boolean(Number(booking(state).unreadMessage.total));

export const selectScrollToTop = ({ vehicle }: RootState) => vehicle.app.scrollToTopDetail;
export const selectIsEditToTell = ({ vehicle }: RootState) => vehicle.app.forceChangeConfirmPopUp;
export const selectForceOpenReimbursement = ({ vehicle }: RootState) =>
  vehicle.app.forceOpenReimbursement;
/**
 * `deeplinkEvent` is read without a guard and so must exist from the start. `navigationEvent` may
 * be absent, which gives an empty text.
 */
export const selectDeeplinkEvent = ({ vehicle }: RootState) => vehicle.app.deeplinkEvent.event;
export const selectNotificationEvent = ({ vehicle }: RootState) =>
  vehicle.app.navigationEvent?.event || '';

/**
 * Decides whether the tag card is shown at all.
 */
export const selectHasTags = ({ vehicle }: RootState) => vehicle.subAccounts.ids.length > 0;
/**
 * An unset flag comes out as `false`.
 */
export const selectTouchAddTip = ({ vehicle }: RootState) =>
  Boolean(vehicle.vendorTipping.touchAddTip);
