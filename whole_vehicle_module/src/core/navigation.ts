import { beginAtHome, resetToCreation } from '@common/navigation/home';
import {
  getNavigationRef,
  openRoute,
  type RootRouteState,
  resetRoutes,
} from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';

export {
  getNavigationRef as getAppNavigationRef,
  useAppNavigation,
  useAppNavigation as useModulesNavigation,
} from '@common/navigation/navigation';
export { CREATE_STACK } from '@common/navigation/routes';

export const backToRootThunkAction: AppThunk = () => beginAtHome();

/**
 * Leads to the first step of booking creation. With `force` nothing else stays open; without it,
 * the customer can go back to the screen that is shown now.
 */
export const resetToFirstStep =
  (force = false): AppThunk =>
  () => {
    const navigation = getNavigationRef();
    const root = navigation.isReady() ? navigation.getRootState() : undefined;
    if (!root) return;

    if (force) return resetToCreation();
    const { routes, index } = root;
    if (routes.some(({ name }) => name === Modules.CREATION_STACK)) {
      // With its key and state the shown route goes on where it is.
      return resetRoutes(routes[index] as RootRouteState, { name: Modules.CREATION_STACK });
    }
    openRoute(Modules.CREATION_STACK, { stack: CREATE_STACK.FIRST_STEP_SCREEN });
  };

/** Whether the innermost screen that is shown has this route name. */
export const isRouteShown = (name: string) => {
  const navigation = getNavigationRef();
  return navigation.isReady() && String(navigation.getCurrentRoute()?.name) === name;
};
