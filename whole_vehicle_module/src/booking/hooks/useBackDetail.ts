import { beginAtHome, homeRoute } from '@common/navigation/home';
import { navigationRef, openRoute, openRoutes, resetRoutes } from '@common/navigation/navigation';
import { CREATE_STACK, Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { onBackButton } from '@common/platform/backButton';
import { getStore } from '@common/state/store';
import { useEffect } from 'react';

const MY_BOOKINGS = {
  name: Modules.GENERAL_MODULE,
  params: { stack: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN },
} as const;

const routeAt = (position: number) =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(position) : undefined;
const innerRoutes = (position: number) => routeAt(position)?.state?.routes ?? [];

/** Whether the form in which the booking was made lies under it. Back must not make it again. */
export const wasJustMade = () =>
  routeAt(-2)?.name === Modules.CREATION_STACK &&
  innerRoutes(-2).at(-1)?.name === CREATE_STACK.BOOKING_STEP_THREE;

const leaveJustMade = () => resetRoutes({ name: openRoutes()[0] ?? homeRoute() }, MY_BOOKINGS);

/** For the screens without a back control: the phone's own button would uncover step three. */
export const useBackPastStepThree = () =>
  useEffect(
    () =>
      onBackButton(() => {
        const isLeaving =
          routeAt(-1)?.name === Modules.WHOLE_VEHICLE_MODULE && innerRoutes(-1).length <= 1;
        if (!isLeaving || !wasJustMade()) return false;
        leaveJustMade();
        return true;
      }),
    [],
  );

/** Where back leads from the booking screens. */
export const useBackDetail = () => {
  const home = homeRoute();

  const onBack = () => {
    if (!routeAt(-1)) return;
    const [first = home] = openRoutes();
    // Asked when it is pressed: the notification may have come while the screen was open.
    const hasEvent = getStore().getState().vehicle.app.navigationEvent?.event;

    // Opened by a notification: the customer may never have seen what lies below.
    if (hasEvent) {
      if (innerRoutes(-1).length > 1) navigationRef.goBack();
      else if (first === home) openRoute(home);
      else beginAtHome();
      return;
    }
    if (!navigationRef.canGoBack()) return beginAtHome(MY_BOOKINGS);

    if (wasJustMade()) leaveJustMade();
    else navigationRef.goBack();
  };
  return { onBack };
};
