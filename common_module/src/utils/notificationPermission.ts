/*
 * Maps the system's notification status to one of three actions and, where asking can still help,
 * opens the system's dialog. The check always comes first: a granted, blocked or unavailable
 * status ends the call without a dialog or a dispatch. Otherwise the answer to the request decides
 * the result.
 */
import {
  checkPermission,
  type PermissionStatus,
  requestPermission,
} from '@common/platform/permissions';
import { setDidShowNotificationPermissionPopup } from '@common/state/actions';
import type { AppDispatch } from '@common/state/types';

export const PERMISSION_REQUEST_ACTIONS = {
  DENIED: 0,
  SHOW_CUSTOM_TOOLTIP: 1,
  GOOD_TO_GO: 2,
} as const;
type PermissionRequestAction =
  (typeof PERMISSION_REQUEST_ACTIONS)[keyof typeof PERMISSION_REQUEST_ACTIONS];

export type PermissionPopupResult = {
  isGranted: boolean;
  /** The system's dialog was shown by this call. */
  isPopupShown: boolean;
  /** Only the system settings can help. */
  isBlocked: boolean;
};

/**
 * "unavailable" counts as blocked, both before and after the dialog.
 */
const isOutOfReach = (status: PermissionStatus) => status === 'blocked' || status === 'unavailable';

export const checkNotificationPermission = async (): Promise<PermissionRequestAction> => {
  const status = await checkPermission('notifications');
  if (status === 'granted') return PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO;
  return isOutOfReach(status)
    ? PERMISSION_REQUEST_ACTIONS.SHOW_CUSTOM_TOOLTIP
    : PERMISSION_REQUEST_ACTIONS.DENIED;
};

/** Asks the customer at most once in a run of the application. */
export const showNotificationPermissionPopup = async (
  dispatch: AppDispatch,
  wasShownBefore: boolean,
): Promise<PermissionPopupResult> => {
  const action = await checkNotificationPermission();
  // Nothing is remembered here: the limit of one request holds only if the caller passes the
  // dispatched flag back in as `wasShownBefore`.
  if (action !== PERMISSION_REQUEST_ACTIONS.DENIED || wasShownBefore) {
    return {
      isGranted: action === PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO,
      isPopupShown: false,
      isBlocked: action === PERMISSION_REQUEST_ACTIONS.SHOW_CUSTOM_TOOLTIP,
    };
  }
  const status = await requestPermission('notifications');
  // Set after the answer, whatever it is; a request that rejects leaves the flag unset.
  dispatch(setDidShowNotificationPermissionPopup(true));
  return { isGranted: status === 'granted', isPopupShown: true, isBlocked: isOutOfReach(status) };
};
