/*
 * Runs the notification request against a provided permission service, for each status, earlier
 * request and answer. Besides the result it checks that the system is asked, and the flag
 * dispatched, just where the row has an answer.
 */
import { type PermissionStatus, providePermissions } from '@common/platform/permissions';
import { setDidShowNotificationPermissionPopup } from '@common/state/actions';
import { showNotificationPermissionPopup } from './notificationPermission';

const [granted, shown, blocked] = ['isGranted', 'isPopupShown', 'isBlocked'];

// The last column lists the flags that are true, in the order in which the result declares them. A
// "denied" that was asked before gives none: nothing is granted, shown or blocked.
test.each<[PermissionStatus, boolean, PermissionStatus | undefined, (string | undefined)[]]>([
  ['granted', false, undefined, [granted]],
  ['blocked', false, undefined, [blocked]],
  ['unavailable', false, undefined, [blocked]],
  ['denied', true, undefined, []],
  ['denied', false, 'granted', [granted, shown]],
  ['denied', false, 'denied', [shown]],
  ['denied', false, 'blocked', [shown, blocked]],
])('%s, asked before: %s, answered %s', async (status, wasAsked, answer, expected) => {
  const request = jest.fn(async () => answer ?? 'denied');
  providePermissions({ check: async () => status, request });
  const dispatch = jest.fn();
  const result = await showNotificationPermissionPopup(dispatch, wasAsked);
  expect(Object.entries(result).flatMap(([key, value]) => (value ? key : []))).toEqual(expected);
  expect(request).toHaveBeenCalledTimes(answer ? 1 : 0);
  expect(dispatch.mock.calls).toEqual(
    answer ? [[setDidShowNotificationPermissionPopup(true)]] : [],
  );
});
