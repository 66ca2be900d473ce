import { openRoute, openRoutes } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { logoutAction } from '@common/state/actions';
import type { AppThunk } from '@common/state/types';
import { delay } from '@common/utils/delay';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { signOut } from '@profile/state/operations';

/** Signs out on this phone whatever the server answers. */
export const signOutAndLeave = (): AppThunk<Promise<void>> => async (dispatch) => {
  const [first] = openRoutes();
  await dispatch(signOut());
  // The token goes with this action.
  dispatch(logoutAction());
  await delay(200);
  ProfileHostBridge.onUserSignedOut({});
  if (first === Modules.PORTAL_MODULE || first === Modules.CREATION_STACK) openRoute(first);
};
