// Starts the phones' bundles without a phone. A stand-in for the native side takes every call and
// keeps what would stand on the screen. So it shows what no other check can: the order in which a
// release build loads its modules, the files that only phones have, and what their engine lacks.
//   node scripts/phone.mjs android
import { readFileSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import vm from 'node:vm';
import { run } from './tools.mjs';

const PATIENCE = 20_000;
const FIRST_TEXT = 'Pesanan Baru';

/** What the browser's world has, and this one, but not the phones' engine. */
const MISSING =
  'URL URLSearchParams fetch structuredClone Buffer navigator WebSocket TextDecoder AbortController AbortSignal Event EventTarget CustomEvent Blob File FormData Headers Request Response crypto MessageChannel BroadcastChannel ReadableStream WritableStream TransformStream EventSource DOMException WebAssembly localStorage sessionStorage SharedArrayBuffer Atomics Iterator PerformanceObserver'.split(
    ' ',
  );

const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };
const HEADER = { 'Accept-Language': 'id', Authorization: 'token' };

const mount = (platform, file) => {
  const isIOS = platform === 'ios';
  const cross = (value) => (isIOS ? value : JSON.stringify(value));
  const { log } = console;
  const later = setTimeout;
  const microtask = queueMicrotask;
  const clock = performance;
  const { exit } = process;
  const fail = (reason) => {
    log(reason);
    exit(1);
  };
  process.on('uncaughtException', (error) => fail(error.stack));
  process.on('unhandledRejection', (error) => fail(error?.stack ?? error));
  later(() => fail('The first screen never came'), PATIENCE);

  /** A native module that takes any call, and answers some. */
  const takesAll = (answers = {}, other = () => undefined) =>
    new Proxy(answers, {
      get: (own, key) =>
        key in own || typeof key !== 'string' || key === 'then' ? own[key] : other,
    });
  const withConstants = (constants, more) => takesAll({ getConstants: () => constants, ...more });

  const modules = {
    PlatformConstants: withConstants({
      reactNativeVersion: { major: 0, minor: 0, patch: 0 },
      osVersion: '18',
      Version: 34,
    }),
    DeviceInfo: withConstants({
      Dimensions: { window: WINDOW, screen: WINDOW, windowPhysicalPixels: WINDOW },
    }),
    SourceCode: withConstants({ scriptURL: 'file:///main.bundle' }),
    NativeMicrotasksCxx: takesAll({ queueMicrotask: (task) => microtask(task) }),
    ExceptionsManager: takesAll({
      reportException: ({ message, stack }) =>
        fail([message, ...stack.map((at) => `  ${at.methodName}:${at.lineNumber}`)].join('\n')),
    }),
    PlatformLocalStorage: takesAll({
      multiGet: (keys, done) =>
        later(() =>
          done(
            null,
            keys.map((key) => [key, null]),
          ),
        ),
    }),
    ReanimatedModule: takesAll({ installTurboModule: () => true }),
    RNGestureHandlerModule: takesAll({ installUIRuntimeBindings: () => true }),
    RNCNetInfo: takesAll({
      getCurrentState: async () => ({ isConnected: true, isInternetReachable: true }),
    }),
    RNPermissions: takesAll({ checkMultiple: async () => ({}) }),
    HostBridge: takesAll({
      getUserInfo: (answer) => answer(cross({ id: 1, access_token: 'token' })),
      getAllSettings: (answer) => answer(cross({ current_country_code: 'ID' })),
    }),
  };
  const ABSENT = /^(Expo|EXDevLauncher|NativeUnimoduleProxy|DevSettings|LogBox|RedBox)/;
  const nativeModule = (name) => {
    if (typeof name !== 'string' || ABSENT.test(name)) return null;
    modules[name] ??= withConstants({});
    return modules[name];
  };

  class Emitter {
    addListener = () => ({ remove() {} });
  }
  const expoModules = {
    ExpoApplication: {
      applicationId: 'unknown',
      applicationName: 'Unknown',
      nativeApplicationVersion: '1.0',
      nativeBuildVersion: '1',
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {} },
    ExpoAsset: { downloadAsync: async (address) => address },
    ExpoImage: { Image: Emitter },
  };

  const shows = ({ props, children }) => props.text === FIRST_TEXT || children.some(shows);
  const screen = {
    createNode: (tag, name, _root, props) => ({ tag, name, props, children: [] }),
    cloneNode: (node) => ({ ...node }),
    cloneNodeWithNewChildren: (node, children = []) => ({ ...node, children }),
    cloneNodeWithNewProps: (node, props) => ({ ...node, props: { ...node.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (node, children, props) => ({
      ...node,
      children,
      props: { ...node.props, ...props },
    }),
    createChildSet: () => [],
    appendChild: (parent, child) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => set.push(child),
    completeRoot: (_root, nodes) => {
      // A moment longer, for what the first drawing sets off.
      if (nodes.some(shows)) later(() => exit(0), 500);
    },
  };

  const callable = {};
  for (const name of MISSING) delete globalThis[name];
  Object.assign(globalThis, {
    performance: { now: () => clock.now() },
    nativeFabricUIManager: takesAll(screen),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, load) => {
      callable[name] = load;
    },
    nativeModuleProxy: new Proxy({}, { get: (_, name) => nativeModule(name) }),
    __turboModuleProxy: nativeModule,
    __nativeComponentRegistry__hasComponent: () => true,
    __workletsModuleProxy: takesAll({}, () => ({})),
    __reanimatedModuleProxy: takesAll({}, () => ({})),
    nativeLoggingHook: () => {},
    requestAnimationFrame: (draw) => later(() => draw(clock.now()), 16),
    expo: {
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      uuidv4: () => 'one',
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      modules: new Proxy(expoModules, {
        get: (own, name) => {
          if (/^Expo(?!Updates|Observe)/.test(name)) own[name] ??= {};
          return own[name] && takesAll(own[name]);
        },
      }),
    },
  });

  vm.runInThisContext(readFileSync(file, 'utf8'), { filename: file });
  callable.AppRegistry().runApplication('Freimondra', {
    rootTag: 1,
    initialProps: { header: cross(HEADER) },
    fabric: true,
  });
};

/** Bundles the app as a release, and waits for its first screen. */
export const startPhone = async (platform) => {
  const directory = await mkdtemp(join(tmpdir(), 'phone-'));
  const file = join(directory, 'main.js');
  try {
    const made = await run(
      'expo',
      [
        ['export:embed', '--platform', platform, '--entry-file', 'index.ts'],
        ['--bundle-output', file, '--assets-dest', directory],
        ['--dev', 'false', '--minify', 'false', '--bytecode', 'false'],
      ].flat(),
      { CI: '1' },
    );
    return made.ok ? await run('node', [fileURLToPath(import.meta.url), platform, file]) : made;
  } finally {
    await rm(directory, { recursive: true, force: true });
  }
};

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const [, , platform, file] = process.argv;
  if (file) {
    mount(platform, file);
  } else {
    const { ok, output } = await startPhone(platform);
    console.log(ok ? `The app starts on ${platform}` : output);
    process.exitCode = ok ? 0 : 1;
  }
}
