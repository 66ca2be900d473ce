import { NativeFunction } from '@common/host/NativeFunction';
import type { Id } from '@common/state/types';
import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationAction,
  type NavigationProp,
  StackActions,
  useNavigation,
} from '@react-navigation/native';

type Params = Record<string, unknown> | undefined;

/** What booking creation can be opened with. Its module adds the rest. */
export interface CreationStackParams {
  stack?: string;
  newBooking?: Record<string, unknown>;
  duplicateBookingId?: Id;
}

/** What sea freight can be opened with. Its module adds the rest. */
export interface MaritimeModuleParams {
  /** Not read: the first screen is the `stack` of `navigationConfig`. */
  stack?: string;
}

/** Parameters of the root routes. Modules refine theirs by declaration merging. */
export interface RootParams {
  portal_module: Params;
  maritime_module: MaritimeModuleParams | undefined;
  user_profile_module: { stack?: string; options?: Record<string, unknown> } | undefined;
  whole_vehicle_module:
    | {
        stack?: string;
        isLiveMapLoading?: boolean;
        booking?: {
          bookingId: Id;
          isInbound?: boolean;
          isEditFlow?: boolean;
          openExpRating?: boolean;
          needPayMore?: boolean;
          previousScreen?: string;
        };
        notification?: Record<string, unknown>;
        /** The root route that opens the booking. */
        navigationFromModule?: string;
        customerService?: { defaultMessage?: string };
      }
    | undefined;
  creation_stack: CreationStackParams | undefined;
  web_view: { uri?: string; title?: string; leftIconPress?: () => void };
  /** Without parameters it edits the booking that is being created. */
  document_return: { navigateFromDetail?: boolean; mode?: 'editable' | 'view' } | undefined;
  customer_service: { defaultMessage?: string } | undefined;
  fresh_chat: undefined;
  wallet: Params;
  notification_center: undefined;
}
export type RootRoute = keyof RootParams;

// React Navigation wants a type alias with an index signature.
type RootParamList = { [Route in RootRoute]: RootParams[Route] };

export const navigationRef = createNavigationContainerRef<RootParamList>();
export const getNavigationRef = () => navigationRef;

type Arguments<Route extends RootRoute> = undefined extends RootParams[Route]
  ? [params?: RootParams[Route]]
  : [params: RootParams[Route]];

/**
 * A route that is already open is returned to, never opened a second time. All code navigates
 * through this file: the library's own `navigate` would push another copy.
 */
const toRoute = (name: string, params?: object) =>
  CommonActions.navigate(name, params, { pop: true });

const rootState = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

// Without a target an action goes to the innermost stack, which may know a route of the same name.
const dispatchToRoot = (action: NavigationAction) => {
  const target = rootState()?.key;
  if (target) navigationRef.dispatch({ ...action, target });
};

/** Opens a root route from anywhere, also from outside the screens. */
export const openRoute = <Route extends RootRoute>(name: Route, ...[params]: Arguments<Route>) =>
  dispatchToRoot(toRoute(name, params));

/** Opens one more copy of a root route, for the few that may lie over themselves. */
export const pushRoute = <Route extends RootRoute>(name: Route, ...[params]: Arguments<Route>) =>
  dispatchToRoot(StackActions.push(name, params));

/** As `pushRoute`, but not over itself: a double tap opens one copy. */
export const openOnTop = <Route extends RootRoute>(name: Route, ...params: Arguments<Route>) => {
  if (openRoutes().at(-1) !== name) pushRoute(name, ...params);
};

/** Puts a root route in the place of the one that is shown. */
export const replaceRoute = <Route extends RootRoute>(name: Route, ...[params]: Arguments<Route>) =>
  dispatchToRoot(StackActions.replace(name, params));

/**
 * For the modules that read their parameters once: an open copy would go on showing what it was
 * opened with. A new one takes its place, and what lay over it goes.
 */
export const openAnew = <Route extends RootRoute>(name: Route, ...params: Arguments<Route>) => {
  const isOpen = openRoutes().includes(name);
  openRoute(name, ...params);
  if (isOpen) replaceRoute(name, ...params);
};

export type RootRouteState = {
  [Route in RootRoute]: { name: Route; params?: RootParams[Route] };
}[RootRoute];

/** Replaces the whole root stack; the last route is shown. */
export const resetRoutes = (...routes: RootRouteState[]) =>
  dispatchToRoot(CommonActions.reset({ index: routes.length - 1, routes }));

/** The names of the open root routes, the shown one last. */
export const openRoutes = () => (rootState()?.routes ?? []).map(({ name }) => name as RootRoute);

/** What a root route's own navigator has on top, if it has one: the shown route's, or the named one's. */
export const innerScreen = (route?: RootRoute): string | undefined => {
  const root = rootState();
  const outer = route
    ? root?.routes.findLast(({ name }) => name === route)
    : root?.routes[root.index];
  const inner = outer?.state;
  return inner?.routes[inner.index ?? 0]?.name;
};

/** Whether the shown root route's own navigator knows a screen. */
export const hasInnerScreen = (name: string) => {
  const root = rootState();
  return Boolean(root?.routes[root.index]?.state?.routeNames?.includes(name));
};

/** Brings a screen of the shown root route's own navigator to its top. */
export const openInnerScreen = (name: string, params?: object) => {
  const root = rootState();
  const target = root?.routes[root.index]?.state?.key;
  if (target) navigationRef.dispatch({ ...toRoute(name, params), target });
};

export const backToRoot = () => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popToTop());
};

/** Unlike `backToRoot`, this doesn't stop at the first screen of a module's own stack. */
export const backToFirstRoute = () => dispatchToRoot(StackActions.popToTop());

/** The navigation of the current screen, for the screens of a module's own stack. */
export const useAppNavigation = <Screens extends object = RootParamList>() => {
  const navigation = useNavigation<NavigationProp<Record<string, object | undefined>>>();
  return {
    navigate: <Name extends keyof Screens & string>(name: Name, params?: Screens[Name]) =>
      navigation.dispatch(toRoute(name, params as object | undefined)),
    push: <Name extends keyof Screens & string>(name: Name, params?: Screens[Name]) =>
      navigation.dispatch(StackActions.push(name, params as object | undefined)),
    replace: <Name extends keyof Screens & string>(name: Name, params?: Screens[Name]) =>
      navigation.dispatch(StackActions.replace(name, params as object | undefined)),
    reset: (routes: { name: string; params?: object }[]) =>
      navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes })),
    /** Back to a screen of the same stack. One that isn't there replaces them all. */
    returnTo: (name: keyof Screens & string) =>
      navigation.dispatch(
        navigation.getState().routes.some((screen) => screen.name === name)
          ? toRoute(name)
          : CommonActions.reset({ index: 0, routes: [{ name }] }),
      ),
    goBack: () => {
      if (navigation.canGoBack()) navigation.goBack();
    },
    canGoBack: () => navigation.canGoBack(),
    /** Of the screens that have a side menu. */
    openDrawer: () => navigation.dispatch(DrawerActions.openDrawer()),
    setParams: (params: object) => navigation.setParams(params),
    addListener: navigation.addListener,
  };
};

/** Back one screen, or out to the host's own screens when there is none (iOS only). */
export const useBackRN = () => {
  const navigation = useNavigation();
  return {
    goBack: () => {
      if (navigation.canGoBack()) navigation.goBack();
      else NativeFunction.exitRN();
    },
  };
};
