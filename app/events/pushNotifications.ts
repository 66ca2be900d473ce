import {
  openAnew,
  openRoute,
  openRoutes,
  pushRoute,
  type RootParams,
  type RootRoute,
  replaceRoute,
  resetRoutes,
} from '@common/navigation/navigation';
import { MARITIME_STACK, Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { toggleFullScreenView, updateFeeReciveThunk } from '@common/state/actions';
import { globalVariableService } from '@common/state/globalVariables';
import { getStore } from '@common/state/store';
import type { Id } from '@common/state/types';
import { readBooking, readNavigation, readRecord } from '../launchProps';

type NotificationFields = {
  booking_id?: Id;
  object_id?: Id;
  is_inbound?: boolean;
  event?: string;
  tabSelected?: number;
};

const READ_PARAMS_ONCE: RootRoute[] = [
  Modules.MARITIME_MODULE,
  Modules.GENERAL_MODULE,
  Modules.USER_PROFILE_MODULE,
];

/**
 * Opens a root route for a push. What lies over the front page is replaced, so that pushes don't
 * pile up.
 */
export const navigate = <Route extends RootRoute>(name: Route, params: RootParams[Route]) => {
  const open = openRoutes();
  const isOverFrontPage = open[0] === Modules.PORTAL_MODULE && open.length > 1;
  // Sea freight's state holds one shipment: a second copy would take it from the first.
  if (name === Modules.MARITIME_MODULE && open.includes(name))
    return openAnew<RootRoute>(name, params);
  if (open.at(-1) === name || isOverFrontPage) return replaceRoute<RootRoute>(name, params);
  const show = READ_PARAMS_ONCE.includes(name) ? openAnew : openRoute;
  show<RootRoute>(name, params);
};

/**
 * A push about a sea-freight booking names the module that it opens. Nothing but its own values goes
 * along: others would choose a web page, or who is signed in.
 */
export const handleLCLNotifications = ({
  navigationConfig,
  notification,
  booking,
}: Record<string, unknown>) => {
  const { module, stack } = readNavigation(navigationConfig);
  const { booking_id: id, vesk_number: number } = readBooking(booking);
  // What shows a booking would wait for one for good.
  const isFirstStep = !stack || stack === MARITIME_STACK.BOOKING_STEP_1;
  const isShipmentMissing = module === Modules.MARITIME_MODULE && !isFirstStep && !id && !number;
  if (isShipmentMissing || module === Modules.WHOLE_VEHICLE_MODULE) return;
  if (module && (id || globalVariableService.getIsTurnOnFP())) {
    navigate<RootRoute>(module as RootRoute, { navigationConfig, notification, booking });
  }
};

/** A push about a whole-vehicle booking. */
export const handleFTLNotifications = (payload: Record<string, unknown>) => {
  const { dispatch, getState } = getStore();
  const { stack, options } = readNavigation(payload.navigationConfig);
  const notification =
    readRecord<NotificationFields>(readRecord(payload.notification)?.object) ?? {};
  const { event, is_inbound: isInbound, tabSelected } = notification;

  if (stack === MY_BOOKING_STACK.MY_BOOKINGS_SCREEN) {
    return pushRoute(Modules.GENERAL_MODULE, { stack, tabSelected, notification });
  }

  const bookingId = Number(notification.booking_id || notification.object_id);
  if (!bookingId) return;

  if (event === 'fees_received' && !options?.clicked) {
    return dispatch(updateFeeReciveThunk(bookingId, notification));
  }
  const isTracking = openRoutes().at(-1) === Modules.WHOLE_VEHICLE_MODULE;
  if (event === 'booking_canceled_by_assign_driver' && !isTracking) {
    return dispatch(toggleFullScreenView({ name: 'BOOKING_CANCELED', modalProps: { bookingId } }));
  }

  // After a cold start the push can come before the settings.
  const hasFrontPage =
    getState().setting.serverConfig.turn_on_front_page ?? globalVariableService.getIsTurnOnFP();
  const openExpRating = Boolean(readBooking(payload.booking).open_rate_exp);
  resetRoutes(
    { name: hasFrontPage ? Modules.PORTAL_MODULE : Modules.CREATION_STACK },
    {
      name: Modules.WHOLE_VEHICLE_MODULE,
      params: {
        stack: stack ?? undefined,
        booking: { bookingId, isEditFlow: false, isInbound, openExpRating },
        notification,
      },
    },
  );
};
