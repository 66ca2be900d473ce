import type { Host } from '@sandbox/host/host';
import type { ReactElement } from 'react';
import { AppRegistry, type RootTag } from 'react-native';

type Values = Record<string, unknown>;
type Root = { render: (element: ReactElement) => void; unmount: () => void };
type RootView = { number: number; element: HTMLElement; root: Root };

const NAME = 'Freimondra';

/** The browser's registry also gives what it would draw. */
const registry = AppRegistry as unknown as {
  getApplication: (name: string, given: { initialProps: Values }) => { element: ReactElement };
};

/** An element that covers the page. */
export const elementFor = (id: string) => {
  const element = document.createElement('div');
  element.id = id;
  Object.assign(element.style, { position: 'fixed', inset: 0, display: 'flex' });
  document.body.append(element);
  return element;
};

export const show = (name: string, element: HTMLElement, initialProps: Values) =>
  AppRegistry.runApplication(name, {
    rootTag: element as unknown as RootTag,
    initialProps,
  }) as unknown as Root;

/** The app's root views as the host stacks them. All of them run in one engine, as on a phone. */
export const createRootViews = (host: Host) => {
  const first = document.getElementById('root') as HTMLElement;
  let views: RootView[] = [];
  let mounted = 0;

  const stack = (next: RootView[]) => {
    views = next;
    for (const view of views) view.element.style.visibility = view === views.at(-1) ? '' : 'hidden';
  };

  const find = (number?: number) => {
    const view = number ? views.find((one) => one.number === number) : views.at(-1);
    if (!view) throw new Error('There is no such root view');
    return view;
  };

  /** Mounts one more over those that stand, and gives its number. The first ever has the 1. */
  const mount = (values: Values = {}) => {
    host.change({ screen: null });
    mounted += 1;
    const element = views.length ? elementFor(`root-${mounted}`) : first;
    const root = show(NAME, element, host.launchValues(values));
    stack([...views, { number: mounted, element, root }]);
    return mounted;
  };

  const remove = (view: RootView) => {
    if (!views.includes(view)) return;
    stack(views.filter((one) => one !== view));
    view.root.unmount();
    if (view.element !== first) view.element.remove();
  };

  // Leaving the app takes the top view away, and shows what stands below.
  host.watch(() => {
    const top = views.at(-1);
    if (host.state.screen !== 'outside' || !top) return;
    if (views.length > 1) host.change({ screen: null });
    // The app may still be drawing when it asks to leave.
    setTimeout(() => remove(top));
  });

  return {
    mount,
    /** Starts anew with a single view. */
    open: (values: Values = {}) => {
      views.forEach(remove);
      mount(values);
    },
    /** Removes a view: the top one, unless a number is given. */
    unmount: (number?: number) => {
      remove(find(number));
      host.change(views.length ? {} : { screen: 'outside' });
    },
    /** Hands new launch values to a view that stays mounted. */
    update: (values: Values = {}, number?: number) => {
      const initialProps = host.launchValues(values);
      find(number).root.render(registry.getApplication(NAME, { initialProps }).element);
    },
    /** The numbers of the mounted views, from the bottom up. */
    rootViews: () => views.map(({ number }) => number),
  };
};
