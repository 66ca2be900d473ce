// A stand-in for a phone's native side. It takes every call, and answers those that the app needs.
import vm from 'node:vm';
import { createAnimations } from './animations.mjs';
import { createNetwork, PICKED_FILE } from './network.mjs';
import { createScreen, WINDOW } from './screen.mjs';

/** What Node's engine has, but not the phones'. */
const NOT_IN_HERMES = [
  ...['Array.prototype.toSorted', 'Array.fromAsync', 'Intl.PluralRules'],
  ...['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator'].map((one) => `globalThis.${one}`),
];

/** Modules of development builds, which a release doesn't have. */
const ABSENT = /^(Expo|EXDevLauncher|NativeUnimoduleProxy|DevSettings|LogBox|RedBox)/;
/**
 * Names that begin with Expo, but for ExpoGo itself and whatever begins with ExpoUpdates or
 * ExpoObserve.
 */
const IN_A_RELEASE = /^Expo(?!Go$|Updates|Observe)/;

/** What the customer chooses in the system's pickers. */
export const PICKED_PHOTO = 'file:///picked/photo.jpg';
const PHOTO = { path: PICKED_PHOTO, mime: 'image/jpeg', size: PICKED_FILE.length };
const DOCUMENT = {
  uri: 'file:///picked/invoice.pdf',
  name: 'invoice.pdf',
  mimeType: 'application/pdf',
  size: PICKED_FILE.length,
};

/** A native module that takes any call, and answers some. */
const takesAll = (answers = {}, other = () => undefined) =>
  new Proxy(answers, {
    // An answer listed as undefined stays undefined, so the app can find a function missing.
    // `then` is never made up: `await` would take the module for a promise and wait for it without
    // end.
    get: (own, key) => (key in own || typeof key !== 'string' || key === 'then' ? own[key] : other),
  });
const withConstants = (constants) => takesAll({ getConstants: () => constants });

class Emitter {
  addListener = () => ({ remove() {} });
  removeAllListeners() {}
}

/** On iOS the map's lines and zones are views of the older kind, which the native side describes. */
const describeOlderViews = () =>
  Object.fromEntries(
    ['AIRGoogleMapPolyline', 'AIRGoogleMapCircle'].map((name) => [
      name,
      { NativeProps: {}, bubblingEventTypes: {}, directEventTypes: {} },
    ]),
  );

const createExpo = (host) => {
  const modules = {
    ExpoApplication: {
      applicationId: 'unknown',
      applicationName: 'Unknown',
      nativeApplicationVersion: '1.0',
      nativeBuildVersion: '1',
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {} },
    ExpoAsset: { downloadAsync: async (address) => address },
    ExpoDocumentPicker: { getDocumentAsync: async () => ({ canceled: false, assets: [DOCUMENT] }) },
    ExpoImage: { Image: Emitter },
    ExpoLocation: { getCurrentPositionAsync: async () => ({ coords: host.position() }) },
    // Only analytics go through `fetch`: they stay unanswered.
    ExpoFetchModule: {
      NativeResponse: Emitter,
      NativeRequest: class {
        start = () => new Promise(() => {});
        cancel() {}
      },
    },
  };
  return {
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    uuidv4: () => crypto.randomUUID(),
    getViewConfig: () => ({
      validAttributes: { source: true, contentFit: true, backgroundColor: true },
      directEventTypes: {},
    }),
    modules: new Proxy(modules, {
      // A module of a release that isn't listed above begins empty and is kept, so it takes any
      // call. For other unlisted names the app gets undefined, as if the module weren't installed.
      get: (own, name) => {
        if (IN_A_RELEASE.test(name)) own[name] ??= {};
        return own[name] && takesAll(own[name]);
      },
    }),
  };
};

/** Timers that can be ended all at once. */
const createClock = () => {
  // `running` and `isOn` are shared by all that the clock gives out, so one `stop` reaches the
  // app's timers, the animations' frames and the scheduler's tasks.
  const running = new Set();
  let isOn = true;
  const noted =
    (start) =>
    (task, ...rest) => {
      // After `stop` nothing new begins, even if work that is still under way asks for it.
      if (!isOn) return 0;
      const timer = start(task, ...rest);
      running.add(timer);
      // Node's timers are objects, but the app expects a number, as on a phone. Node's
      // `clearTimeout` finds the timer by that number too.
      return Number(timer);
    };
  const later = noted(setTimeout);
  let asideTime = 0;
  return {
    later,
    /** For what a phone does outside the app's script: its processor time is kept apart. */
    aside: (work) => {
      // In microseconds: 300 of user time and 50 of system time add 350. Only what `work` does
      // before it returns is counted, not what it leaves for later. If it throws, nothing is
      // added.
      const before = process.threadCpuUsage();
      const result = work();
      const { user, system } = process.threadCpuUsage(before);
      asideTime += user + system;
      return result;
    },
    asideTime: () => asideTime,
    /** The next turn, without a timer's least wait. */
    soon: (task) => setImmediate(() => isOn && task()),
    globals: {
      setTimeout: later,
      setInterval: noted(setInterval),
      clearTimeout,
      clearInterval,
      // It goes through `later`, so its number is a timer's and `clearTimeout` can cancel the
      // frame.
      requestAnimationFrame: (draw) => later(() => draw(performance.now()), 16),
      cancelAnimationFrame: clearTimeout,
      performance: { now: () => performance.now() },
    },
    stop: () => {
      isOn = false;
      // In Node `clearTimeout` ends intervals as well, so both kinds can share one set.
      running.forEach(clearTimeout);
    },
  };
};

/** React's work runs through this on a phone. A task may give its continuation. */
const createScheduler = (soon) => {
  // Each run waits for a turn of its own, so a continuation goes behind the tasks that are already
  // queued.
  const work = (task) =>
    soon(() => {
      // A task cancelled before its turn has no `run` left, so the turn passes without effect. The
      // argument tells React that the task hasn't timed out.
      const next = task.run?.(false);
      // `task.run` is looked at again because the task may have been cancelled while it ran. Then
      // its continuation is dropped.
      task.run = task.run && typeof next === 'function' ? next : undefined;
      if (task.run) work(task);
    });
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    // The priority isn't used: tasks run in the order in which they were scheduled. The task
    // itself is handed back, since `unstable_cancelCallback` works by emptying it.
    unstable_scheduleCallback: (_priority, run) => {
      const task = { run };
      work(task);
      return task;
    },
    unstable_cancelCallback: (task) => {
      task.run = undefined;
    },
    unstable_getCurrentPriorityLevel: () => 3,
    // React is never asked to pause, so a piece of work isn't split by the time it takes.
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => {},
    unstable_now: () => performance.now(),
  };
};

/** A phone with an engine of its own, on which the sandbox's host mounts a bundle. */
export const createDevice = ({ host, answer, database, onDrawn, onFault }) => {
  const isIOS = host.state.platform === 'ios';
  const engine = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  vm.runInContext(NOT_IN_HERMES.map((name) => `delete ${name};`).join(''), engine);

  const clock = createClock();
  const screen = createScreen({ isIOS, clock, onDrawn, onFault });
  // The emitter is looked up when the turn comes, not when the event is made, as it exists only
  // once the bundle has set it.
  const emit = (...event) => clock.soon(() => engine.__rctDeviceEventEmitter.emit(...event));
  const network = createNetwork({ isIOS, answer, database, emit });
  const granted = async (names) => Object.fromEntries(names.map((name) => [name, 'granted']));

  // The host's modules come first, so a module listed below replaces one of the same name. Within
  // each, the host's own operations win over the two empty listener functions.
  const modules = {
    ...Object.fromEntries(
      Object.entries(host.modules).map(([name, operations]) => [
        name,
        { addListener() {}, removeListeners() {}, ...operations },
      ]),
    ),
    Networking: takesAll(network.Networking),
    WebSocketModule: takesAll(network.WebSocketModule),
    PlatformConstants: withConstants({
      reactNativeVersion: { major: 0, minor: 0, patch: 0 },
      osVersion: '18',
      Version: 34,
    }),
    DeviceInfo: withConstants({
      Dimensions: { window: WINDOW, screen: WINDOW },
    }),
    SourceCode: withConstants({ scriptURL: 'file:///main.bundle' }),
    NativeDOMCxx: takesAll(screen.measuring),
    NativeMicrotasksCxx: takesAll({ queueMicrotask }),
    NativeIdleCallbacksCxx: takesAll({
      // The task is told that 50 milliseconds are left however often it asks, so it has no reason
      // to put off part of its work.
      requestIdleCallback: (task) => clock.later(() => task({ timeRemaining: () => 50 })),
      cancelIdleCallback: clearTimeout,
    }),
    ExceptionsManager: takesAll({
      // The frames are joined to the message as lines of a stack, so `onFault` gets a single text,
      // as it does from the animations' engine.
      reportException: ({ message, stack }) => {
        const frames = stack.map(
          (at) => `${at.methodName} ${at.file}:${at.lineNumber}:${at.column}`,
        );
        onFault([message, ...frames].join('\n    at '));
      },
    }),
    PlatformLocalStorage: takesAll({
      // The storage is empty: for the keys a and b the app gets the pairs [a, null] and [b, null].
      // The first null says that there was no error.
      multiGet: (keys, done) =>
        clock.soon(() =>
          done(
            null,
            keys.map((key) => [key, null]),
          ),
        ),
    }),
    ToastAndroid: takesAll({ getConstants: () => ({ SHORT: 0, LONG: 1 }), show: screen.toast }),
    WorkletsModule: takesAll({
      // The second engine is made only when the app installs the module, and the app finds its
      // native side in the global set here. An app that never asks runs without one.
      installTurboModule: () => {
        const { move } = screen;
        engine.__workletsModuleProxy = takesAll(createAnimations({ engine, clock, move, onFault }));
        return true;
      },
    }),
    [isIOS ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: takesAll({
      queueAndExecuteBatchedOperations: undefined,
      // React Native's own animations are over at once.
      startAnimatingNode: (_id, _node, { toValue: value }, done) =>
        clock.soon(() => done({ finished: true, value })),
    }),
    ReanimatedModule: takesAll({ installTurboModule: () => true }),
    RNGestureHandlerModule: takesAll({ installUIRuntimeBindings: () => true }),
    RNCImageCropPicker: takesAll({ openPicker: async () => PHOTO }),
    ReactNativeBlobUtil: takesAll({
      getConstants: () => ({ DocumentDir: '/documents', LegacyDownloadDir: '/downloads' }),
      // The callback is the last argument, however many come before it. Its null stands for no
      // error.
      fetchBlob: (...call) => clock.soon(() => call.at(-1)(null, 'path', '', { status: 200 })),
    }),
    RNMapsAirModule: takesAll({
      // A map that has been drawn only once asks with the tag -1.
      getPointForCoordinate: async (tag, { latitude, longitude }) => {
        if (tag < 0) throw new Error('AirMapView not found');
        // A flat map with 20 points to a degree, measured from latitude 12 and longitude 104.
        // Latitude 13 and longitude 106 give x 40 and y -20, as y grows downwards and north is up.
        return { x: 20 * (longitude - 104), y: -20 * (latitude - 12) };
      },
    }),
    RNCNetInfo: takesAll({
      getCurrentState: async () => ({ isConnected: true, isInternetReachable: true }),
    }),
    RNPermissions: takesAll({
      checkMultiple: granted,
      requestMultiple: granted,
      checkNotifications: async () => ({ status: 'granted' }),
    }),
  };
  // Null tells the app that a module isn't there. Any other unknown name gets a module without
  // constants, kept in `modules` so that the next request finds the same one.
  const nativeModule = (name) => {
    if (typeof name !== 'string' || ABSENT.test(name)) return null;
    modules[name] ??= withConstants({});
    return modules[name];
  };

  // The bundle registers loaders here, not modules. `start` calls the loader of `AppRegistry`,
  // which is there only after the script has run.
  const callable = {};
  Object.assign(engine, clock.globals, {
    atob,
    btoa,
    TextEncoder,
    HermesInternal: { hasPromise: () => true },
    nativeFabricUIManager: takesAll(screen.manager),
    nativeRuntimeScheduler: createScheduler(clock.soon),
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: isIOS ? describeOlderViews : undefined,
    RN$registerCallableModule: (name, load) => {
      callable[name] = load;
    },
    nativeModuleProxy: new Proxy({}, { get: (_, name) => nativeModule(name) }),
    __turboModuleProxy: nativeModule,
    // Every component counts as known to the native side, so the app doesn't turn to a fallback
    // for lack of one.
    __nativeComponentRegistry__hasComponent: () => true,
    __reanimatedModuleProxy: takesAll(),
    nativeLoggingHook: (line) => process.env.PHONE_LOG && console.log(line),
    expo: createExpo(host),
  });
  const CHANNEL = 'NativeCommunicationEvent';
  // What the host tells the app arrives a turn later, like the network's events, so never in the
  // middle of the call that caused it.
  host.events().addListener(CHANNEL, (event) => emit(CHANNEL, event));

  return {
    engine,
    screen,
    // The script must come first: it registers `AppRegistry`, through which the app is then
    // mounted with the host's launch values.
    start: (script) => {
      script.runInContext(engine);
      callable.AppRegistry().runApplication('Freimondra', {
        rootTag: 1,
        initialProps: host.launchValues(),
        fabric: true,
      });
    },
    asideTime: clock.asideTime,
    // With the clock stopped first, nothing that closing the screen sets off can start a new
    // timer.
    stop: () => {
      clock.stop();
      screen.close();
    },
  };
};
