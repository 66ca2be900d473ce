import {
  navigationRef,
  openRoute,
  openRoutes,
  type RootRoute,
} from '@common/navigation/navigation';
import { provideHost } from '@common/platform/hostModules';
import { provideNetworkStatus } from '@common/platform/network';
import { provideAddressOpener } from '@common/platform/openAddress';
import { providePermissions } from '@common/platform/permissions';
import { providePhoneBook } from '@common/platform/phoneBook';
import { providePosition } from '@common/platform/position';
import { getStore } from '@common/state/store';
import { addListener, type UnknownAction } from '@reduxjs/toolkit';
import type { Trouble } from '@sandbox/backend/sandbox';
import { createHost } from '@sandbox/host/host';
import { news } from '@sandbox/host/news';
import deployment from 'deployment-settings';
import { AppRegistry, Linking } from 'react-native';
import { backend, hostOptions, query, redirect } from './address';
import { HostScreens } from './HostScreens';
import { createRootViews, elementFor, show } from './rootViews';

const tell = (path: string, body?: unknown) =>
  fetch(`${backend}/control/${path}`, {
    method: body === undefined ? 'GET' : 'POST',
    body: JSON.stringify(body),
  }).then((reply) => reply.json() as Promise<unknown>);

/** Launch values open only the first screens: the address can lead on to any other. */
const openAskedRoute = () => {
  const route = query.get('route') as RootRoute | null;
  if (!route) return;
  if (navigationRef.isReady()) openRoute(route, JSON.parse(query.get('params') ?? '{}'));
  else setTimeout(openAskedRoute, 50);
};

/** The phone: a host, and the app that it mounts. */
export const startPhone = () => {
  redirect(deployment);
  const host = createHost(hostOptions);
  provideHost(host);
  providePermissions(host.permissions);
  providePosition(async () => host.position());
  providePhoneBook(async () => host.contact());
  // For "tel:" and the like a browser asks a question of its own, and the page gets no input meanwhile.
  provideAddressOpener({
    open: async (address) =>
      /^(https?|blob):/i.test(address)
        ? Linking.openURL(address)
        : host.change({ screen: 'app', address }),
  });
  require('@app/main');

  const views = createRootViews(host);

  // A view that was opened for the profile alone has nowhere to go after a sign-out, nor on Android
  // after a forgotten password: it is closed.
  let heard = 0;
  host.watch(() => {
    const calls = host.calls.slice(heard);
    heard = host.calls.length;
    const isDone = calls.some(
      ({ operation }) =>
        ['onUserSignedOut', 'onAccountDeleted'].includes(operation) ||
        (host.state.platform === 'android' && operation === 'onUserChangedPasswordAfterForgot'),
    );
    if (isDone && openRoutes()[0] === 'user_profile_module') host.change({ screen: 'outside' });
  });

  const phone = {
    host,
    news,
    ...views,
    /** Reads or sets something in the back end: `tell('trouble', { status: 500 })`. */
    tell,
    /** Sends an action into the app's state, as another module would. */
    dispatch: (action: UnknownAction) => getStore().dispatch(action),
    shownRoute: (): { name: string; params?: object } | undefined =>
      navigationRef.getCurrentRoute(),
    openBookingId: () => getStore().getState().vehicle.booking.detail?.id,
    openShipmentId: () => getStore().getState().maritime.bookingDetail.id,
    /** Opens a root route. */
    openRoute,
    /** Tells of every action in the app's state, until the returned function is called. */
    onAction: (effect: (action: UnknownAction) => void) =>
      getStore().dispatch(addListener({ predicate: () => true, effect })) as unknown as () => void,
    trouble: async (trouble: Partial<Trouble>) => {
      await tell('trouble', trouble);
      provideNetworkStatus(trouble.offline ? async () => false : undefined);
    },
  };
  Object.assign(window, { sandbox: phone });

  views.open(JSON.parse(query.get('launch') ?? '{}') as Record<string, unknown>);
  openAskedRoute();
  AppRegistry.registerComponent('host', () => HostScreens);
  const screens = elementFor('host');
  Object.assign(screens.style, { zIndex: 100_000, pointerEvents: 'none' });
  show('host', screens, { phone });

  const frame = window.parent as unknown as { phoneStarted?: (started: Phone) => void };
  if (window.parent !== window) frame.phoneStarted?.(phone);
  return phone;
};

export type Phone = ReturnType<typeof startPhone>;
