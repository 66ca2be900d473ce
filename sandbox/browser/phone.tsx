import { navigationRef, openRoute } from '@common/navigation/navigation';
import { provideHost } from '@common/platform/hostModules';
import { provideNetworkStatus } from '@common/platform/network';
import { providePermissions } from '@common/platform/permissions';
import { providePhoneBook } from '@common/platform/phoneBook';
import { providePosition } from '@common/platform/position';
import { getStore } from '@common/state/store';
import { addListener, type UnknownAction } from '@reduxjs/toolkit';
import type { Trouble } from '@sandbox/backend/sandbox';
import { createHost } from '@sandbox/host/host';
import { news } from '@sandbox/host/news';
import deployment from 'deployment-settings';
import { AppRegistry, type RootTag } from 'react-native';
import { backend, hostOptions, query, redirect } from './address';
import { HostScreens } from './HostScreens';

const elementFor = (id: string) => {
  const element = document.createElement('div');
  element.id = id;
  Object.assign(element.style, { position: 'fixed', inset: 0, display: 'flex', zIndex: 100_000 });
  document.body.append(element);
  return element;
};

type View = { unmount: () => void };
const show = (name: string, element: HTMLElement, initialProps: Record<string, unknown>) =>
  AppRegistry.runApplication(name, {
    rootTag: element as unknown as RootTag,
    initialProps,
  }) as unknown as View;

const tell = (path: string, body?: unknown) =>
  fetch(`${backend}/control/${path}`, {
    method: body === undefined ? 'GET' : 'POST',
    body: JSON.stringify(body),
  }).then((reply) => reply.json() as Promise<unknown>);

/** The phone: a host, and the app that it mounts. */
export const startPhone = () => {
  redirect(deployment);
  const host = createHost(hostOptions);
  provideHost(host);
  providePermissions(host.permissions);
  providePosition(async () => host.position());
  providePhoneBook(async () => host.contact());
  require('@app/main');

  const appRoot = document.getElementById('root') as HTMLElement;
  let app: View | undefined;
  const open = (values: Record<string, unknown> = {}) => {
    app?.unmount();
    host.change({ screen: null });
    app = show('Freimondra', appRoot, host.launchValues(values));
  };
  host.watch(() => {
    if (host.state.screen !== 'outside' || !app) return;
    const left = app;
    app = undefined;
    // The app may still be drawing when it asks to leave.
    setTimeout(() => left.unmount());
  });

  const phone = {
    host,
    news,
    open,
    /** Reads or sets something in the back end: `tell('trouble', { status: 500 })`. */
    tell,
    /** Sends an action into the app's state, as another module would. */
    dispatch: (action: UnknownAction) => getStore().dispatch(action),
    /** Opens a root route. */
    openRoute,
    /** Tells of every action in the app's state, until the returned function is called. */
    onAction: (effect: (action: UnknownAction) => void) =>
      getStore().dispatch(addListener({ predicate: () => true, effect })) as unknown as () => void,
    /** Tells with which parameters each next route is shown. */
    onRoute: (listener: (params: object) => void) =>
      navigationRef.addListener('state', () =>
        listener(navigationRef.getCurrentRoute()?.params ?? {}),
      ),
    trouble: async (trouble: Partial<Trouble>) => {
      await tell('trouble', trouble);
      provideNetworkStatus(trouble.offline ? async () => false : undefined);
    },
  };
  Object.assign(window, { sandbox: phone });

  open(JSON.parse(query.get('launch') ?? '{}') as Record<string, unknown>);
  AppRegistry.registerComponent('host', () => HostScreens);
  const screens = elementFor('host');
  screens.style.pointerEvents = 'none';
  show('host', screens, { phone });

  const frame = window.parent as unknown as { phoneStarted?: (started: Phone) => void };
  if (window.parent !== window) frame.phoneStarted?.(phone);
  return phone;
};

export type Phone = ReturnType<typeof startPhone>;
