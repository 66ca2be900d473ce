import { homeRoute } from '@common/navigation/home';
import { navigationRef, openRoute, openRoutes, resetRoutes } from '@common/navigation/navigation';
import { CREATE_STACK, Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { getStore } from '@common/state/store';

const MY_BOOKINGS = {
  name: Modules.GENERAL_MODULE,
  params: { stack: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN },
} as const;

/** Where back leads from the booking screens. */
export const useBackDetail = () => {
  const home = homeRoute();

  const onBack = () => {
    const routes = navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined;
    if (!routes) return;
    const [first = home] = openRoutes();
    // Asked when it is pressed: the notification may have come while the screen was open.
    const hasEvent = Boolean(getStore().getState().vehicle.app.navigationEvent?.event);
    const innerRoutes = (position: number) => routes.at(position)?.state?.routes ?? [];

    // Opened by a notification: the customer may never have seen what lies below.
    if (hasEvent) {
      if (innerRoutes(-1).length > 1) navigationRef.goBack();
      else if (first === home) openRoute(home);
      else resetRoutes({ name: home });
      return;
    }
    if (!navigationRef.canGoBack()) return resetRoutes({ name: home }, MY_BOOKINGS);

    // A booking that was just made must not be made again.
    const wasJustMade =
      routes.at(-2)?.name === Modules.CREATION_STACK &&
      innerRoutes(-2).at(-1)?.name === CREATE_STACK.BOOKING_STEP_THREE;
    if (wasJustMade) resetRoutes({ name: first }, MY_BOOKINGS);
    else navigationRef.goBack();
  };
  return { onBack };
};
